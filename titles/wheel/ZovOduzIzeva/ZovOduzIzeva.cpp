// Wilds and free-games symbols carry a small wheel; the last one of a win runs its light to the
// multiplier or the number of games that it gives.

#include "stage/actions/Actions.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/wheels/WinningWheels.h"

namespace {

// The first of four each.
constexpr std::uint8_t WildSymbol = 1;
constexpr std::uint8_t FreeGamesSymbol = 5;

TIP(ZDBFGFeature0,
    {.name = "BFG.Feature0", .width = {410, 180}, .y = {55, 20},
     .title = "otitlefg", .titleAt = {{0, -66}, {0, -33}},
     .content = {Text{.key = "HOTTIP_BFG_FEATURE0", .size = {54, 24.3}, .at = {{0, 140}, {0, 70}},
                      .onMarkers = {{.name = "oiconfg"}}}}})

TIP(ZDBFGFeature1,
    {.name = "BFG.Feature1", .width = {380, 180}, .y = {55, 20},
     .content = {Text{.key = "HOTTIP_BFG_FEATURE1", .size = {54, 24.3}, .at = {{0, 52}, {0, 30}}},
                 Image{.name = "oiconwild", .at = {{0, 120}, {0, 62}}}}})

PAY_TABLE(ZDZovOduzIzevaPayTableDialog,
          {.anyOf = {{.when = {.firstIsWild = true}, .show = Show::firstSymbol}},
           .multipliers = noMultiplierRows,
           .rowsBefore = {{.gap = {40, 20},
                           .halves = {{.symbols = {WildSymbol}, .text = "PAYTABLE_BFG_MULTIPLIERS"},
                                      {.symbols = {FreeGamesSymbol},
                                       .text = "PAYTABLE_BFG_FREEGAMES"}}}},
           .rowsPerColumn = 6, .rowsPerPage = 12})

CELEBRATION(ZDBFGCelebrationNode,
            {.sound = "bfg_total_bonus_win.caf", .duration = 5, .titleDown = {90, 40},
             .youveWonAbove = {90, 38}, .coinsBelow = {160, 70}, .coins = "bfg_s_bfgoins.png"})

struct WheelKind {
    std::uint8_t firstSymbol;
    // The array has the length of SymbolWheel::segments, so a kind with more prizes than the wheel
    // has segments doesn't compile; with fewer, the rest would be null.
    const char* prizes[SymbolWheel::segments];
    const char* centre;
};
constexpr WheelKind wildKind{WildSymbol, {"wild2x", "wild3x", "wild4x", "wild5x"}, "wildcenter"};
constexpr WheelKind gamesKind{FreeGamesSymbol, {"fg6", "fg10", "fg12", "fg16"}, "fgcenter"};

// The kind is a template argument, which makes the wild's wheel and the free games' wheel two
// types. createSymbolNode() can thus name both, and init() needs nothing but the reels. A
// reference can be an argument here because the kinds are constants with static storage.
template<const WheelKind& kind>
class ZDBGPrizesWheel: public SymbolWheel {
public:
    bool init(ZDReelsNode* reels)
    {
        if (!SymbolWheel::init(reels))
            return false;
        // Puts the wheel's origin in the middle of the cell: in one of 200 by 180 that is (100,
        // 90).
        setPosition(reels->symbolSize.width / 2, reels->symbolSize.height / 2);
        // The pictures are numbered from 1 and the list from 0: dimmed1 is the overlay of segment
        // 0.
        for (int number = 1; number <= segments; ++number) {
            overlays.push_back(titlePicture(*reels, "dimmed" + std::to_string(number)));
            addChild(overlays.back());
        }
        for (const char* prize : kind.prizes)
            addChild(titlePicture(*reels, prize));
        addChild(titlePicture(*reels, kind.centre));
        // Comes after the overlays are in their list, as it goes through that list to hide them.
        resetGlows();
        return true;
    }

    std::optional<int> segmentOf(std::uint8_t id) const override
    {
        return segmentFrom(kind.firstSymbol, id);
    }

    stage::FiniteTimeAction* spinAction(int laps) override
    {
        constexpr float chaseSeconds = 2;
        // The light makes four steps a lap and then goes on to the target, so the time is shared
        // out over all of them. With 3 laps and target 2 that is 2 / 14, about 0.14 seconds a
        // step; a farther target makes the steps shorter and not the run longer. The divisor must
        // not be zero, so laps has to be at least 1.
        const float step = chaseSeconds / static_cast<float>(laps * segments + target);
        return stage::sequence({titleSoundAction(*reelsNode, "bfg_wild_feature.caf"), dimInTurn(),
                                chase({.step = step}, laps)});
    }

    // At rest no segment is dimmed and the four prizes can be read. Calling light() with false for
    // each segment would do the opposite and cover them all.
    void resetGlows() override
    {
        for (stage::Node* overlay : overlays)
            overlay->setVisible(false);
    }

private:
    // Works the other way round from a lamp: a segment is lit by taking its dark overlay away.
    void light(int segment, bool lit) override { overlays[segment]->setVisible(!lit); }

    std::vector<stage::Node*> overlays;
};

using ZDBGSymbolSprite = WheelSymbol;

class ZDZovOduzIzevaReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "wild", "wild", "wild", "freegames", "freegames", "freegames",
                              "freegames", "7", "bar3", "bar2", "bar1"},
                  .tunes = {2, 6},
                  .tips = {tipOf<ZDBFGFeature0>, tipOf<ZDBFGFeature1>},
                  .payTable = payTableOf<ZDZovOduzIzevaPayTableDialog>,
                  .bigWin = celebratedBy<ZDBFGCelebrationNode>})
    FREE_GAMES_DESIGN({.startMessage = {}})

    Slot* selectBonusSlot() override { return bonusSlots.front(); }
    SymbolNode* createSymbolNode(int, int) override
    {
        return ZDBGSymbolSprite::with<ZDBGPrizesWheel<wildKind>, ZDBGPrizesWheel<gamesKind>>(this);
    }
    float getUpdateWinDelay() override { return wheels.duration(); }

private:
    // Of the wheels that won, the last one alone is spun, with a fixed 3 laps; the others stay as
    // they are. back() requires that the list isn't empty.
    WinningWheels wheels{*this, [](const auto& won) { return won.back()->spinAction(3); }};
};
IN_CATALOGUE(ZDZovOduzIzevaReelsNode)

}
