// Symbols that show coins or one of three pots, and whose line pays all that it shows. In the free
// games they slide to the centre row when every reel has one.

#include "base/Formats.h"
#include "slot/engine/Capped.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "stage/actions/Actions.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/pots/PatternPots.h"
#include "titles/common/pots/PotBox.h"
#include "titles/common/prizes/PrintedPrizes.h"
#include "titles/common/reels/FeatureNudge.h"
#include "titles/common/symbols/PrintedSymbol.h"

#include <algorithm>

namespace {

// `printed` holds what the symbols show, coins or pots, and the rest of the title reads it: the
// sprites for their faces, `adjustPrizes` for what a line pays, and `potsOf` for the pots that
// `jackpots` hands out. In the free games `withNudge` may move the reels first and then has the
// pots taken for the stops that result. Coins won from pots during those games are added to their
// total. A pot is known by its number throughout, which is its place in `JackpotNames`.
constexpr std::uint8_t WildSymbol = 1;
// The box and the cheats count the pots in this order as well: 0 is the mini one, 2 the grand one.
const std::string JackpotNames[] = {"mini", "major", "grand"};

TIP(ZDVHRFeature0,
    {.name = "VHR.Feature0", .width = {450, 210}, .y = {115, 50},
     .title = "otitleic", .titleAt = {{0, 0}, {0, -3}},
     .content = {Row{.items = {Image{.name = "oimgic"}, Text{.key = "HOTTIP_VHR_NUDGE"}},
                     .y = {80, 40}, .gap = {12, 6}}}})

TIP(ZDVHRFeature1,
    {.name = "VHR.Feature1", .width = {410, 190}, .y = {115, 50},
     .title = "otitlefg", .titleAt = {{0, -80}, {0, -42}},
     .content = {Row{.items = {Text{.key = "3", .size = {54, 24.3}},
                               Image{.name = "bonus", .scale = 0.4},
                               Text{.key = "HOTTIP_VHR_BONUS", .size = {54, 24.3}}},
                     .y = {129, 66}, .gap = {4, 2}}}})

TIP(ZDVHRFeature2,
    {.name = "VHR.Feature2", .width = {380, 180}, .y = {115, 50},
     .title = "otitlejackpots", .titleAt = {{0, -80}, {0, -43}},
     .content = {Image{.name = "oimgjackpots", .at = {{0, 154}, {0, 72}}}}})

PAY_TABLE(ZDRaruvazuZuvaduPayTableDialog,
          {.anyOf = {{.when = {.atLeast = 4}, .show = Show::nothing}},
           .bonus = {.row = {.text = "PAYTABLE_VHR_FREEGAMES", .layout = Arranged::onMarker},
                     .oneSymbol = true},
           .rows = {{.pictures = {{.name = "oimgic"}, {.name = "oimgjackpots", .scale = 0.71}},
                     .text = "PAYTABLE_VHR_FEATURE", .textScale = 0.9,
                     .layout = Arranged::nextToText, .gap = {14, 7}, .height = {110, 100},
                     .centredOnPage = true, .place = 0},
                    {.height = {110, 100}, .place = 4},
                    {.symbols = {WildSymbol}, .text = "PAYTABLE_SYMBOL_IS_WILD"}},
           .columnDivider = {.level = 0.42, .scale = {1, 2}}})

CELEBRATION(ZDVHRCelebrationNode,
            {.sound = "vhr_total_bonus_win.m4a", .titleDown = {110, 46}, .labelUp = {0, 3},
             .youveWonAbove = {80, 35}, .coinsBelow = {150, 64}})

class ZDVHRSymbolSprite: public PrintedSymbol {
public:
    SYMBOL_LABEL_DESIGN({.font = "instantcreditsfont",
                         .formatter = sizeFormatter(),
                         .maxWidth = {150, 63}, .whileSpinning = SymbolLabel::keptSharp})

    void updateLabel() override
    {
        // The base class goes first, and a pot's face is then put over its result. A symbol
        // without a prize, or with coins, stays as the base class left it.
        PrintedSymbol::updateLabel();
        const PrintedPrize* const shown = getPrize();
        if (!shown || shown->kind != PrintedPrize::pot)
            return;
        const std::string face = "jackpot" + JackpotNames[shown->number()];
        // The picture is made just for its texture rect and isn't added to the title.
        setTextureRect(titlePicture(*reelsNode, face)->getTextureRect());
    }
};

// Not in the last game: that one has no games left when its stops are drawn.
class VHRWithNudge: public FeatureNudge {
public:
    // `.symbols` starts empty because the symbols that slide aren't known until `readDefinition`
    // finds them in the machine's definition.
    VHRWithNudge(ZDReelsNodeWithBonus& title, PatternPots& jackpots)
        : FeatureNudge(title, {.symbols = {}, .goal = Design::lowestToCentre,
                               .reelSound = "vhr_nudge.m4a"}),
          title(title), jackpots(jackpots)
    {
    }

    void readDefinition(const Definition& definition) override
    {
        // These are added to the base class's own set, from which it was given none at
        // construction.
        for (const std::uint8_t symbol : definition.part("bonus").symbols("NudgeSymbol"))
            nudgeSymbols.insert(symbol);
    }

private:
    bool calculateNudgeAmounts() override
    {
        // Outside the free games this is false before the base class calculates anything, so no
        // reel moves there.
        return title.bonusActive() && FeatureNudge::calculateNudgeAmounts();
    }

    void promiseNudgedPrizes() override
    {
        // The base class deals with the prizes of the moved reels first, and the pots are taken
        // after that. Turned round, `takeAhead` would run before those prizes are promised.
        FeatureNudge::promiseNudgedPrizes();
        jackpots.takeAhead();
    }

    // This and `jackpots` are references, so both must outlive the nudge. They do: the title owns
    // it, and declares it after `jackpots`.
    ZDReelsNodeWithBonus& title;
    PatternPots& jackpots;
};

class ZDRaruvazuZuvaduReelsNode: public FreeGamesReelsNode<> {
public:
    // "wild" has to stay first, as `WildSymbol` is 1.
    TITLE_DESIGN({.symbols = {"wild", "7blue", "7green", "7red", "bonus",
                              forEachName("I", "instantcreditsbase")},
                  .tunes = {6, 3},
                  .tips = {tipOf<ZDVHRFeature0>, tipOf<ZDVHRFeature1>, tipOf<ZDVHRFeature2>},
                  .payTable = payTableOf<ZDRaruvazuZuvaduPayTableDialog>,
                  .bigWin = celebratedBy<ZDVHRCelebrationNode>,
                  .extraLines = {isScatterPrize}})
    FREE_GAMES_DESIGN({.bigWinsInGames = false,
                       .celebration = celebrationOf<ZDVHRCelebrationNode>})

    SymbolNode* createSymbolNode(int reel, int row) override
    {
        // All sprites get the address of the one `printed`, along with their cell, so that what a
        // symbol shows and what its line pays come from the same place.
        return stage::create<ZDVHRSymbolSprite>(this, &printed, cellAt(reel, row));
    }

    // Each cell with a pot adds that pot's base, in line bets.
    void adjustPrizes(MatchedPrizeTable& prizes) const override
    {
        // Changes the multipliers in place and builds on the value found there, so a second pass
        // over the same table would multiply the sum in again. Prizes of other kinds stay as they
        // are.
        for (MatchedPrize* prize : prizes.prizes()) {
            if (!isInstantPrize(*prize))
                continue;
            // Everything is added up in line bets. With coins worth 5 and 10 and a pot whose base
            // is 2000 at 20 a line, the sum is 15 + 2000 / 20 = 115, and a multiplier of 1 becomes
            // 115.
            std::int64_t sum = printed.sumAt(cellsOf(prize));
            for (const int pot : printed.potsAt(cellsOf(prize)))
                sum = cappedSum(sum, pots.base(pot) / getSlot()->betPerLine());
            // The sum has 64 bits and the multiplier takes an int, so it is cut to the largest int
            // before the cast; otherwise a huge pot could turn into a wrong or negative number.
            prize->multiplier = cappedProduct(
                prize->multiplier,
                static_cast<int>(std::min<std::int64_t>(sum, std::numeric_limits<int>::max())));
        }
    }

    stage::FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line) override
    {
        // Looks at all prizes of the play, not just at this line, so an ordinary line that wins
        // beside an instant prize gets the same chime.
        const bool instantCreditsWon = !matchedPrizes(*this, isInstantPrize).empty();
        // Lines count from 0, so with 9 lines the paylines are 0 to 8, and 9 is the extra one that
        // shows the scatter prize. It is tested first and keeps its sound even if instant credits
        // are won too.
        const char* const chime = line.line == getLineCount() ? "vhr_bonus_symbol.m4a"
            : instantCreditsWon                               ? "vhr_instant_credits.m4a"
                                                              : "";
        return stage::sequence(
            {titleSoundAction(*this, chime), FreeGamesReelsNode::getMatchedPrizeAction(line)});
    }

    std::vector<Cheat> customCheats() override
    {
        return {{"WIN JACKPOT MINI", [this] { forceJackpot(0); }},
                {"WIN JACKPOT MAJOR", [this] { forceJackpot(1); }},
                {"WIN JACKPOT GRAND", [this] { forceJackpot(2); }}};
    }

private:
    // The celebration of a pot in the last game shows the total already.
    bool celebratesTotal() override
    {
        // One pot won is enough to leave out the celebration of the total.
        return jackpots.won().empty() && FreeGamesReelsNode::celebratesTotal();
    }

    // Empty for prizes that aren't instant ones, even if their cells happen to show a pot.
    // `jackpots` and the cheats both ask here, so they agree on what wins a pot.
    std::vector<int> potsOf(const MatchedPrize& prize) const
    {
        return isInstantPrize(prize) ? printed.potsAt(cellsOf(&prize)) : std::vector<int>{};
    }

    // Called with what a pot has paid. Outside the free games there is no total to add to, so
    // nothing happens.
    void addToTotal(std::int64_t coins)
    {
        if (isBonusPlay())
            freeGames.addToTotal(coins);
    }

    // Draws prizes and stops until they fit, and plays those.
    void forceJackpot(int pot)
    {
        const auto winsIt = [&] {
            // New prizes are drawn for each try, since the stops alone don't decide which pot a
            // symbol shows.
            printed.redraw();
            for (const MatchedPrize* prize : getSlot()->getMatchedPrizes()->prizes())
                if (std::ranges::count(potsOf(*prize), pot) > 0)
                    return 1;
            return 0;
        };
        // If no fit is found, nothing is kept and no bet is made.
        if (!forceStops(winsIt, 1, 1'000'000))
            return;
        // Must come before the bet: the play would otherwise draw other prizes than those the
        // stops were chosen for.
        printed.keepForNextPlay();
        repeatBet();
    }

    // The members below build on one another: the box and `jackpots` take the pots, the callbacks
    // of `jackpots` read `printed`, and `withNudge` takes `jackpots`. Keep this order.
    Pots pots{*this, {.count = 3, .totalBetsIn = "PotBases"}};
    PotBox box{pots, {.pots = {{.name = "mini", .reel = 2},
                               {.name = "major", .reel = 0},
                               {.name = "grand", .font = "potgrandfont"}},
                      .plate = "pot%slabel",
                      .font = "potmajorminifont", .labelAnchor = {0.5f, -0.05f}, .labelWidth = 0.8f,
                      .ornaments = {{"potgrandcoinsl", {{380, 56}, {183, 26}}},
                                    {"potgrandcoinsr", {{650, 56}, {300, 26}}},
                                    {"potmajorcoins", {{894, 56}, {400, 26}}},
                                    {"potminicoins", {{130, 56}, {80, 26}}}},
                      .z = 0, .onScene = true}};
    // The sum is left out of the count here because `adjustPrizes` multiplies it in together with
    // the pots' bases.
    PrintedPrizes printed{*this, {.kinds = {.pots = 3}, .sameForEqualSymbols = true,
                                  .sumCounts = [] { return false; }}}; // see `adjustPrizes`
    // A line can show several pots, and `all` pays for that case. What it wins is read from the
    // cells by `potsOf`, not from patterns.
    PatternPots jackpots{pots, {.celebration = celebrationOf<ZDVHRCelebrationNode>,
                                .ofSeveral = PatternPotsDesign::all,
                                .potsOf = [this](const auto& prize) { return potsOf(prize); },
                                .paid = [this](std::int64_t coins) { addToTotal(coins); }}};
    VHRWithNudge withNudge{*this, jackpots};
};
IN_CATALOGUE(ZDRaruvazuZuvaduReelsNode)

}
