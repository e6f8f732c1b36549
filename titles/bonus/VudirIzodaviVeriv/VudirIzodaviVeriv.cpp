// Coins show credits or one of five pots, and enough of them pay at once. With the scatter they
// lock in a grid instead, whose other cells spin for more.

#include "slot/engine/Capped.h"
#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/Title.h"
#include "titles/common/cells/PotCellBonus.h"
#include "titles/common/cells/WithCellBonus.h"
#include "titles/common/pots/DigitalPotBox.h"
#include "titles/common/prizes/PrintedPrizes.h"
#include "titles/common/symbols/PrintedSymbol.h"
#include "titles/common/symbols/SymbolMarks.h"

#include <algorithm>

namespace {

// Ids count from 1 in the order of `symbols` below: the coin is ninth and the scatter tenth.
constexpr std::uint8_t CreditsSymbol = 9;
constexpr std::uint8_t ScatterSymbol = 10;
// The position is the number of the pot. The pictures, the pot boxes and the count all follow this
// order.
constexpr std::array JackpotNames{"mini", "minor", "major", "grand", "mega"};
constexpr int potCount = JackpotNames.size();
// Marks the line that InstantWin adds, so that lineAction can tell it from the lines of the slot.
constexpr int instantLine = ZDReelsNode::ownLine(1);
constexpr const char* coinsSound = "nbw_instant_coins_symbol.caf";
constexpr const char* jackpotSound = "nbw_jackpot_symbol.caf";

using ZDNBWPrizeType = PrintedPrize;

// Only for pot prizes, whose number indexes JackpotNames: pot 0 gives "fjackpotmini", pot 4
// "fjackpotmega".
std::string pictureOfPot(const ZDNBWPrizeType& prize)
{
    return std::string("fjackpot") + JackpotNames[prize.number()];
}

TIP(ZDNBWFeature,
    {.name = "NBW.Feature", .width = {490, 222}, .y = {65, 30}, .title = "otitlefeature",
     .content = {Text{.key = "HOTTIP_NBW_FEATURE", .size = {54, 24.3}, .at = {{0, 66}, {0, 35}}}}})

PAY_TABLE(ZDVudirIzodaviVerivPayTableDialog,
          {.singles = {{.when = {.withOneOf = {CreditsSymbol}}, .show = Show::nothing}},
           .multipliers = {.rows = Multipliers::together,
                           .row = {.text = "PAYTABLE_MANY_MULTIPLIERS_2LINES", .symbolsScale = 0.9,
                                   .layout = Arranged::overText, .gap = 6, .height = 95,
                                   .place = 0}},
           .rows = {{.symbols = {ScatterSymbol}, .text = "PAYTABLE_NBW_BONUS"}}})

CELEBRATION(ZDNBWCelebrationNode,
            {.sound = "nbw_total_bonus_win.caf", .delay = Delay::of(0), .titleDown = {30, 10},
             .youveWonAbove = {80, 36}, .coinsBelow = {140, 63}, .baseScale = 1.25f})

class ZDNBWSymbolSprite: public PrintedSymbol {
public:
    SYMBOL_LABEL_DESIGN({.font = "fcoinsfont", .formatter = sizeFormatter(), .maxWidth = {140, 60},
                         .whileSpinning = SymbolLabel::keptSharp})

    void setSymbol(std::uint8_t id) override
    {
        // Comes first, so that the prize read below belongs to the new symbol.
        PrintedSymbol::setSymbol(id);
        // A symbol may have no prize, so the pointer is tested before its kind.
        const bool isPot = getPrize() && getPrize()->kind == PrintedPrize::pot;
        potCoins.show(*reelsNode, *this, isPot ? pictureOfPot(*getPrize()) : "");
    }

private:
    SymbolMarks potCoins; // over the plain coin
};

// --- the bonus

const CellBonusDesign bonusDesign{
    .rules = {.fullGrid = CellRules::endsWithEmptyCounter, .kinds = {.pots = potCount}},
    .lastCellSpinsLong = true,
    .line = {.alsoCellsOf = isInstantPrize, .sound = "nbw_scatter_symbol.caf"},
    .game = {.transitionSound = "nbw_transition.caf", .music = "nbw_bonus_music.m4a",
             .touchToStart = "VEDADARIZO_TOUCH_TO_START",
             .firstMessage = "VEDADARIZO_LOCK_ALL_CELLS",
             .celebration = celebrationOf<ZDNBWCelebrationNode>},
    .covers = {.pictures = {"freelcovershadow", "freelcover", "freelcovertopshadow"}},
    .columns = {.middleShadow = "breelshadowl"},
    .faces = {.blank = "fidle", .prize = "fcoinsbase", .font = "fcoinsfont", .scale = 1,
              .maxWidth = {140, 60}},
    .counter = {.base = "bfsrbase", .active = "brbig%d", .inactive = "brinactive%d"},
    .sounds = {.bounce = "zd_reel_stop.caf"}};

// Carries the coins of the reels over into the grid, where they start as locked prizes, and gives
// pots their own picture and sound.
class ZDNBWBonus: public PotCellBonus {
public:
    // Those of the reels' coins: the first is prize 1 of the grid, and so on.
    const PrizeTable* coinPrizes = nullptr;

private:
    // Finds the coin by its printed text and returns its position plus one, since prize 0 of the
    // grid is the empty cell. The third coin gives prize 3.
    int startPrize(int, const PrintedPrize& printed, std::int64_t) const override
    {
        const auto& coins = coinPrizes->values;
        const auto prize = std::ranges::find(coins, printed.text, &PrintedPrize::text)
            - coins.begin() + 1;
        // A text that is not found gives the number of coins plus one. With 12 coins that is 13,
        // and readDefinition allows the grid at most 13 prizes, 0 to 12, so it becomes 0. So does
        // a coin that the grid does not have.
        return prize < grid->config().prizes.size() ? static_cast<int>(prize) : 0;
    }
    void dress(stage::Node* face, int cell, int prize) override
    {
        if (isPot(prize))
            face->addChild(picture(pictureOfPot(prizeNumbered(prize))));
        else
            CellBonus::dress(face, cell, prize);
    }
    void cellStopped(int cell) override
    {
        // An empty cell stops without this sound.
        if (const int prize = grid->prizeAt(cell); prize != 0)
            playTitleSound(*reels, isPot(prize) ? jackpotSound : coinsSound);
    }
};

// --- coins that pay at once

// The slot pays their credits; this shows them as one more line, and pays the pots among them.
class InstantWin: public Mechanism {
public:
    InstantWin(Pots& pots, const PrintedPrizes& printed)
        : Mechanism(pots.title()), pots(pots), printed(printed)
    {
    }

    // Holds from the didPlay that found coins until the next willPlay. The other hooks rely on it
    // or on `cells` to know whether there is anything to show.
    bool isMatched() const { return !cells.empty(); }

    // The amount paid has to go as well as the cells, or visualWonCredits would count the last win
    // again.
    void willPlay() override
    {
        cells.clear();
        paid = 0;
    }
    void didPlay() override
    {
        // With a bonus prize the coins go to the grid instead. `cells` then stays empty, and the
        // rest of this class does nothing for the play.
        if (!matchedPrizes(reels, isBonusPrize).empty())
            return;
        cells = cellsOfPrizes(reels, isInstantPrize);
        // The pots are taken as soon as the play is settled, but paid only when the line has been
        // shown.
        for (const int pot : printed.potsAt(cells))
            pots.take(pot, owed);
    }
    void linesGathered(MatchedPaylines& lines) override
    {
        if (isMatched())
            lines.addMatching(instantLine, cells);
    }
    Action* lineAction(const MatchedPaylines::MP& line, Action* shown) override
    {
        // Lines of the slot keep their action unchanged.
        if (line.line != instantLine)
            return shown;
        // The payment comes last, after the sounds and the line itself.
        return reels.holding(stage::sequence({soundFor(PrintedPrize::credits, coinsSound),
                                              soundFor(PrintedPrize::pot, jackpotSound), shown,
                                              stage::call([this] { payInstantCredits(); })}));
    }
    bool celebratesPlay() const override { return isMatched(); }
    std::optional<std::int64_t> visualWonCredits() const override
    {
        // Until the pots are paid there is nothing to add, and the empty result says so.
        if (paid == 0)
            return {};
        // What the slot won and what the pots paid: 500 and 2000 show as 2500, unless the sum
        // reaches the cap.
        return cappedSum(reels.lastPlayedSlot()->wonCredits(), paid);
    }

private:
    bool shows(Cell cell, PrintedPrize::Kind kind) const
    {
        // Null for a cell without a printed prize, which then counts as neither kind.
        const PrintedPrize* const prize = printed.prizeAt(cell);
        return prize && prize->kind == kind;
    }
    Action* soundFor(PrintedPrize::Kind kind, const char* sound) const
    {
        const bool any = std::ranges::any_of(cells, [&](Cell cell) { return shows(cell, kind); });
        return titleSoundAction(reels, any ? sound : "");
    }
    void payInstantCredits()
    {
        // Only pots are owed here. Coins with credits alone stop at this point, as the slot has
        // paid them.
        if (!owed.isDue())
            return;
        // Has to be set before the win is updated below, since visualWonCredits reads it for both
        // the amount and the length of the tune.
        paid = owed.pay();
        pots.showEmptied();
        reels.updateWinAndCredits(
            ZDReelsNode::getWinTuneDuration(reels.visualWonCredits(), reels.getSlot()->totalBet()));
        openCelebration<ZDNBWCelebrationNode>(reels);
    }

    Pots& pots;
    const PrintedPrizes& printed;
    std::vector<Cell> cells;
    // Filled by didPlay with the pots among the coins and emptied by payInstantCredits.
    OwedCoins owed;
    std::int64_t paid = 0;
};

// --- the machine

DigitalPotBoxDesign potBoxDesign()
{
    // Where the amount goes, measured from the pot's own place. The four side pots share it; the
    // mega pot has its own, underneath.
    const Place beside{{143, 0}, {62, 0}};
    const auto atSide = [&](int pot, Place at, stage::Color color) {
        return DigitalPotBoxDesign::Pot{JackpotNames[pot], at, color, beside};
    };
    // The columns are measured from the middle, so they keep their distance on any width. If a
    // layout 1024 wide takes the first values, the middle is 512, the left column 134 and the
    // right one 698.
    const float middle = layoutSize().width / 2;
    const float left = middle - pick(378.0f, 166.0f);
    const float right = middle + pick(186.0f, 84.0f);
    return {.base = "fbarjackpots",
            .pots = {atSide(0, {{right, 148}, {right, 65}}, {107, 225, 244}),
                     atSide(1, {{right, 183}, {right, 80}}, {255, 248, 11}),
                     atSide(2, {{left, 148}, {left, 65}}, {156, 34, 186}),
                     atSide(3, {{left, 183}, {left, 80}}, {106, 214, 66}),
                     {.name = JackpotNames[4], .at = {{middle, 183}, {middle, 80}},
                      .color = {255, 0, 0}, .amountAt = Place{{0, -29}, {0, -13}},
                      .amountScale = Measure{0.55, 0.45}}},
            .amountScale = {0.3, 0.25}, .digits = 8, .amountColor = {255, 0, 0}};
}

class ZDVudirIzodaviVerivReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild_x4", "wild_x3", "wild_x2", "pic1", "pic2", "pic3", "pic4",
                              "bar", "fcoinsbase", "scatter"},
                  .rows = {.firstUp = {-94, -47}, .furtherApart = {-48, -24}},
                  .tunes = {2},
                  .tips = {tipOf<ZDNBWFeature>},
                  .payTable = payTableOf<ZDVudirIzodaviVerivPayTableDialog>,
                  .lineSounds = {{{.ids = {1, 2, 3}}, "nbw_wild_symbol.caf",
                                  LineSound::beforeLine}}})

    ZDVudirIzodaviVerivReelsNode()
    {
        bonus.make = [this](const auto& design, const auto& config) {
            auto* const made = stage::create<ZDNBWBonus>(pots, design, config);
            // Set once create has returned, so nothing that runs during init may call startPrize.
            // It points at the machine's own table, which has to stay unchanged while the bonus
            // runs.
            made->coinPrizes = &coinPrizes;
            return made;
        };
        // The boxes show the pots won in the grid as emptied only when the bonus is over.
        bonus.finished = [this] { pots.showEmptied(); };
    }

    void readDefinition(const Definition& definition) override
    {
        DeclaredReelsNode::readDefinition(definition);
        const Definition feature = definition.part("feature");
        // Has to be read before the two checks below, which use it. The kinds are those of the
        // bonus, so both tables know the same pots.
        coinPrizes = readPrizeTable(feature, "I1", bonusDesign.rules.kinds);
        feature.require(printed.print(CreditsSymbol, coinPrizes), "I1", "has no prize");
        // The extra one is prize 0 of the grid, the empty cell, which no coin shows: 12 coins
        // allow 13 prizes. startPrize relies on this to turn an unknown coin into 0.
        feature.require(bonus.config.prizes.size() <= coinPrizes.size() + 1, "I1",
                        "has fewer prizes than the bonus");
    }

    SymbolNode* createSymbolNode(int reel, int row) override
    {
        return stage::create<ZDNBWSymbolSprite>(this, &printed, cellAt(reel, row));
    }
    // With coins that pay at once, the update of the win waits until the prizes have been shown.
    float getUpdateWinDelay() override { return instant.isMatched() ? prizeSequenceDuration() : 0; }

private:
    // The coins printed on the reels. A running bonus holds a pointer to it.
    PrizeTable coinPrizes;

    // The order of these members matters: the box, the instant win and the bonus each take a
    // reference or pointer to one declared before them.
    Pots pots{*this, {.count = potCount, .totalBetsIn = "PotBases"}};
    DigitalPotBox box{pots, potBoxDesign()};
    PrintedPrizes printed{*this, {.ofInstantSymbols = false, .bonusVoidsSum = true}};
    InstantWin instant{pots, printed};
    WithCellBonus bonus{*this, bonusDesign, &printed};
};
IN_CATALOGUE(ZDVudirIzodaviVerivReelsNode)

}
