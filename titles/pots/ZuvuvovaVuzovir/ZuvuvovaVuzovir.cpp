// Paid plays feed three pots; in the free games coins pay what they show, and some show a pot.

#include "base/Formats.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PayLine.h"
#include "slot/engine/PrizePattern.h"
#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "stage/actions/Actions.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/pots/PotBox.h"
#include "titles/common/prizes/Patterns.h"
#include "titles/common/prizes/PrintedPrizes.h"
#include "titles/common/symbols/PrintedSymbol.h"
#include "titles/common/symbols/SymbolMarks.h"
#include "ui/numbers/NumericLabelSprite.h"

namespace {

// Runs three pots beside a free games feature in which coins carry amounts, factors or pot names.
// Definition data gives the amounts to the symbols, and each symbol sprite turns its id and prize
// into a label or caption. After a play in the games, didPlay takes the stored part of a matched
// pot into owed coins, and showPrizes moves them into the games' total before the prizes appear.
// The pot's index ties captions, patterns and boxes together, so their order must agree.
constexpr int potCount = 3;
// Index 0 belongs to the symbol named J1, 1 to J2 and 2 to J3. The names also complete the
// captions, so "mini" becomes "txtmini".
const std::string JackpotNames[potCount] = {"mini", "major", "grand"};

TIP(ZDLKFFeature,
    {.name = "LKF.Feature", .width = {400, 180}, .y = {120, 55},
     .content = {Column{.items = {Text{.key = "HOTTIP_LKF_FEATURE", .size = {46, 20.7},
                                       .onMarkers = {{.name = "obonus", .scale = 0.4}}},
                                  Image{.name = "otitlefg"}},
                        .y = {92, 43}, .gap = {8, 4}}}})

PAY_TABLE(ZDZuvuvovaVuzovirPayTableDialog,
          {.bonus = {.row = {.text = "PAYTABLE_FREE_GAMES", .layout = Arranged::overText,
                             .overSymbols = {"txtbonus", usualScale, {0.5f, 0.2f}},
                             .height = 90},
                     .lastArgument = true},
           .prizeRowHeight = 73,
           .rows = {{.symbols = bonusSymbol, .text = "PAYTABLE_LKF_FEATURE", .symbolsScale = 0.7,
                     .textScale = 0.9, .layout = Arranged::onMarker, .lineMarker = '|',
                     .height = 110}}})

CELEBRATION(ZDLKFCelebrationNode,
            {.sound = "lkf_awesomesign.m4a", .delay = Delay::afterPrizes(3), .titleDown = {100, 42},
             .labelUp = {10, 8}, .youveWonAbove = {80, 37}, .coinsBelow = {130, 60}})

// All coins are one picture; what stands on it tells them apart.
class ZDLKFSymbolSprite: public PrintedSymbol {
public:
    SYMBOL_LABEL_DESIGN({.font = "coinsfont", .share = {0.5f, 0.6f}, .maxWidth = {130, 55},
                         .whileSpinning = SymbolLabel::keptSharp})

protected:
    // A coin with a printed prize shows that prize. Without one, the number after "x" in the
    // symbol's name is used, so "x3" gives 3.
    std::int64_t valueOf(std::uint8_t id) override
    {
        const std::int64_t coins = PrintedSymbol::valueOf(id);
        return getPrize() ? coins : numberInName(*reelsNode, id, "x");
    }

    void updateLabel() override
    {
        // The formatter has to be in place before the inherited call refreshes the label. It is
        // set anew on each update because one sprite shows many symbols in turn, and isFactor is
        // copied so that it stays as it was for this value.
        if (getLabel() && getValue() > 0)
            getLabel()->setFormatter([isFactor = !getPrize()](std::int64_t value) {
                return isFactor ? "x" + std::to_string(value) : sizeFormatter()(value);
            });
        PrintedSymbol::updateLabel();
        captions.show(*reelsNode, *this, captionOf(symbol), design().share);
    }

private:
    // Picks the words for coins that show no number. The names J1 to J3 give pots 0 to 2, so J2
    // becomes "txtmajor"; a number outside that range gives an empty caption.
    std::string captionOf(std::uint8_t id) const
    {
        if (id == reelsNode->getBonusSymbol())
            return "txtbonus";
        if (reelsNode->symbolName(id) == "FG")
            return "txtfreegames";
        const int pot = numberInName(*reelsNode, id, "J") - 1;
        return pot >= 0 && pot < potCount ? "txt" + JackpotNames[pot] : "";
    }

    SymbolMarks captions;
};

class ZDZuvuvovaVuzovirReelsNode: public FreeGamesReelsNode<> {
public:
    // Every coin uses "bonusbase", so the sprite's label or caption is the only thing that tells
    // them apart. The names starting with I, J and x come from the definition.
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "pic5", "bonusbase",
                              "bonusbase", forEachName("I", "bonusbase"),
                              forEachName("J", "bonusbase"), forEachName("x", "bonusbase")},
                  .tunes = {3, 5, 1, 6, 2},
                  .tips = {tipOf<ZDLKFFeature>},
                  .payTable = payTableOf<ZDZuvuvovaVuzovirPayTableDialog>,
                  .bigWin = celebratedBy<ZDLKFCelebrationNode>})
    FREE_GAMES_DESIGN({.startMessage = {atOnce, withAward}, .moreMessage = {withAward},
                       .awardSound = "lkf_bonus_symbol.m4a", .look = {.mainBorders = "main"},
                       .bigWinsInGames = false,
                       .celebration = celebrationOf<ZDLKFCelebrationNode>})

    void readDefinition(const Definition& definition) override
    {
        FreeGamesReelsNode::readDefinition(definition);
        for (const std::uint8_t symbol : WhichSymbols{.startingWith = {"I"}}.of(*this))
            printed.print(symbol, readPrizeTable(definition.part("feature"), symbolName(symbol)));
    }

    SymbolNode* createSymbolNode(int reel, int row) override
    {
        return stage::create<ZDLKFSymbolSprite>(this, &printed, cellAt(reel, row));
    }

    // Of several pots the last one wins; the others pay their bases.
    void didPlay() override
    {
        std::optional<int> won;
        // A later match overwrites an earlier one. If mini and grand both match, in that order,
        // grand's stored coins are taken and mini is left with the base that its pattern pays.
        for (const MatchedPrize* prize : getSlot()->getMatchedPrizes()->prizes())
            for (int pot = 0; pot < potCount; ++pot)
                if (prize->pattern->name() == potPatternName(pot))
                    won = pot;
        // A pot pattern counts in the free games only; in a paid play nothing is taken.
        if (won && isBonusPlay())
            pots.takeStored(*won, owed);
    }

    void showPrizes() override
    {
        // Runs before the inherited call, so the total already holds the pot when the prizes are
        // shown. The coins go to the games' total, and the box is emptied on screen at the same
        // moment.
        if (owed.isDue()) {
            freeGames.addToTotal(owed.pay(false));
            pots.showEmptied();
        }
        FreeGamesReelsNode::showPrizes();
    }

    // In the games every prize shows, a line's for the second time.
    void gatherMatchedPaylines() override
    {
        FreeGamesReelsNode::gatherMatchedPaylines();
        // Added after the inherited lines, so these come last. In a paid play just the award is
        // added.
        for (const MatchedPrize* prize : getSlot()->getMatchedPrizes()->prizes())
            if (isBonusPlay() || isAward(*prize))
                matchedPaylines.addMatching(prize->payLine->index(), cellsOf(prize));
    }

    stage::FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line) override
    {
        if (!isBonusPlay())
            return FreeGamesReelsNode::getMatchedPrizeAction(line);
        // A single coin and the award do not move, but they still take their half second, so the
        // lines follow each other evenly.
        const bool moves = line.cells.size() >= 2 && !freeGames.isAwardLine(line);
        return stage::sequence(
            {moves ? getMatchedActionForOneLine(line) : nullptr, stage::wait(0.5f)});
    }

private:
    // Read from the free games' slot, where the pot patterns are won, at a factor of 1. A pot's
    // base is therefore the same amount that its pattern pays.
    std::int64_t potBase(int pot) const { return patternPay(*bonusSlot, potPatternName(pot), 1); }

    // Counts are summed only while a slot other than the main one is in play.
    PrintedPrizes printed{*this, {.ofInstantSymbols = false,
                                  .sumCounts = [this] { return getSlot() != mainSlot; }}};
    // Just the paid plays feed the pots, though they are won in the free games. The box below
    // refers to this member, so it has to come first.
    Pots pots{*this, {.count = potCount, .fed = PotsDesign::byPaidPlays,
                      .showsFeedWithPrizes = true,
                      .base = [this](int pot) { return potBase(pot); }}};
    // The name of each pot fills the %s, so "mini" gives "potminilabel". The entries must keep the
    // order of JackpotNames, because pots are addressed by index.
    PotBox box{pots, {.pots = {{.name = "mini", .reel = 2, .moved = {{20, 0}, {9, 0}}},
                               {.name = "major", .reel = 0, .moved = {{-20, 0}, {-9, 0}}},
                               {.name = "grand", .z = 1, .titleUp = {10, 5}}},
                      .plate = "pot%slabel", .title = "pottitle%s", .font = "potfont%s",
                      .ornaments = {{"potgrandcoinsl", {{382, 50}, {185, 23}}, 2},
                                    {"potgrandcoinsr", {{642, 50}, {295, 23}}, 2},
                                    {"potmajorcoins", {{112, 54}, {55, 24}}, -1},
                                    {"potminicoins", {{912, 54}, {425, 24}}, -1}}}};
    OwedCoins owed;
};
IN_CATALOGUE(ZDZuvuvovaVuzovirReelsNode)

}
