// Three scatters open curtains on seven cells. Those at the sides show credits; the tall one in
// the centre multiplies them, plays once more, or wins one of three pots.

#include "base/Random.h"
#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "slot/machine/definition/SlotRecord.h"
#include "titles/bonus/DuzaReDir/Bonus.h"
#include "titles/bonus/DuzaReDir/JackpotDisplay.h"
#include "titles/common/Title.h"
#include "titles/common/bonus/BonusLine.h"
#include "titles/common/bonus/RunningBonus.h"
#include "titles/common/prizes/Patterns.h"
#include "titles/common/reels/ReelDress.h"

namespace {

constexpr std::uint8_t scatterSymbol = 2;
// Pot 0 asks for 5 matchings, pot 1 for 4 and pot 2 for 3.
constexpr int megaMatchings = 5; // the other pots have one and two fewer

TIP(ZDJAFeature0,
    {.name = "JA.Feature0", .width = {490, 222},
     .content = {Text{.key = "HOTTIP_JA_FEATURE_L1", .size = {54, 24.3}, .at = {{0, 140}, {0, 68}},
                      .onMarkers = {{.name = "scatter", .scale = 0.33}}},
                 Image{.name = "otitlefeature", .at = {{0, 94}, {0, 45}}},
                 Text{.key = "HOTTIP_JA_FEATURE_L2", .at = {{0, 54}, {0, 26}}}}})

PAY_TABLE(ZDDuzaReDirPayTableDialog,
          {.rows = {{.gap = {48, 24},
                     .halves = {{.text = "PAYTABLE_JA_BONUS",
                                 .onMarker = {.name = "scatter", .scale = {0.3, 0.4}}},
                                {.text = "PAYTABLE_JA_BONUS_L2"}},
                     .centredOnPage = true, .place = 3}},
           .columnDivider = {.level = {0.63, 0.67}, .anchor = {0.37f, 0.5f}, .scale = {1, 2}},
           .wideDividers = {{.number = 3}}})

CELEBRATION(ZDJACelebrationNode,
            {.sound = "ja_total_bonus_win.caf", .titleDown = {100, 40}, .labelUp = {-20, 4},
             .youveWonAbove = {50, 33}, .coinsBelow = {170, 80}})

const BonusGameDesign bonusDesign{.music = "ja_bonus_music.m4a",
                                  .touchToStart = "VEDADARIZO_TOUCH_TO_START",
                                  .celebration = celebrationOf<ZDJACelebrationNode>,
                                  .celebrationDelay = Delay::of(0.1f)};

bool afterScatterOnFirstReel(ZDReelsNode& title, int stopped)
{
    // Looks at reel 0 alone, and only when stopped is 1; for other values the answer is false.
    return stopped == 1 && title.hasSymbolOnReel(scatterSymbol, 0);
}

class ZDDuzaReDirReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "scatter", "pic1", "pic2", "pic3", "pic4", "pic5"},
                  .tunes = {3, 6},
                  .tips = {tipOf<ZDJAFeature0>},
                  .payTable = payTableOf<ZDDuzaReDirPayTableDialog>,
                  .flames = {.reels = {2}, .color = stage::ColorF{0, 0.3f, 1, 0.5f},
                             .when = afterScatterOnFirstReel}})

    ZDDuzaReDirReelsNode() { useBorders(*this, "bonus"); }

    void readDefinition(const Definition& definition) override
    {
        // getJackpotBase dereferences this pointer, so it has to be set before a pot's base is
        // asked for. It is therefore filled ahead of the base class's reading.
        bonusSlot = addSlot(definition.part("bonus"));
        // ZDJABonus reads one reel of this slot for each of its cells, by the same index, so any
        // other width would not fit its array.
        definition.require(bonusSlot->window().width() == ZDJABonus::cellCount, "bonus",
                           "needs seven reels");
        // The bonus plays again by itself as long as an outcome holds free spins. A slot that won
        // them at every stop would never let it end.
        definition.require(freeSpinsCanEnd(*bonusSlot), "bonus", "plays again at every stop");
        DeclaredReelsNode::readDefinition(definition);
    }
    // Now and then the pots catch the eye.
    void doShowPrizes() override
    {
        DeclaredReelsNode::doShowPrizes();
        // Only a draw of 0 sets off the pulses. They run from pot to pot, with delays of 0, 0.075
        // and 0.15 seconds.
        if (randi(0, 3) == 0)
            for (int pot = 0; pot < pots.count(); ++pot)
                JackpotDisplay(*this, box, pot).animateTitle(0.075f * static_cast<float>(pot));
    }

private:
    std::int64_t getJackpotBase(int pot) const
    {
        // The bases come from the bonus slot's own pattern, so a change to that pay also changes
        // what the pots start from.
        return patternPay(*bonusSlot, "SCATTER-CREDITS", megaMatchings - pot);
    }
    void bonusStarted()
    {
        // The bonus takes a won pot while its cells are still about to turn. Showing the pot as
        // emptied is left to this callback, so that the plate does not give the result away.
        bonus.start(stage::create<ZDJABonus>(bonusDesign, *bonusSlot, pots, box),
                    [this] { pots.showEmptied(); });
    }

    // Null until readDefinition has run; bonusStarted and getJackpotBase rely on it.
    Slot* bonusSlot = nullptr;
    // Declared before the box, which takes it in its initializer, since members are built in the
    // order of their declaration. The base callback reads bonusSlot only when called, so the null
    // pointer does no harm during construction.
    Pots pots{*this, {.count = 3, .base = [this](int pot) { return getJackpotBase(pot); }}};
    // The order mega, grand, major is shared with JackpotNames and with the index that wonPot
    // returns. Reordering one without the others would light the wrong plate.
    PotBox box{pots, {.pots = {{.name = "mega", .z = 1, .titleUp = {8, 3}, .font = "potfontmega"},
                               {.name = "grand", .reel = 0, .moved = {{14, 0}, {4, 0}},
                                .color = {0, 255, 0}},
                               {.name = "major", .reel = 2, .moved = {{-14, 0}, {-4, 0}},
                                .color = {200, 150, 255}}},
                      .y = {54, 25}, .plate = "pot%slabel", .title = "pot%sword",
                      .font = "potfontgrandmajor", .labelOn = {0.5f, 0.45f},
                      .labelAnchor = {0.5f, 0.5f}, .labelWidth = 0.7f, .longestRoll = 1,
                      .ornaments = {{"potcoinpilebackl", {{147, 54}, {84, 25}}, -1},
                                    {"potcoinpilebackr", {{883, 54}, {398, 25}}, -1},
                                    {"potcoinpilefrontl", {{392, 54}, {186, 25}}, 2},
                                    {"potcoinpilefrontr", {{638, 54}, {296, 25}}, 2}}}};
    RunningBonus bonus{*this};
    // The callback ends up in bonusStarted, which uses the pots, the box and the running bonus
    // declared above.
    BonusLine line{*this, {.startsBeforeLine = true, .endsAutoplay = true},
                   [this](const auto&) { bonusStarted(); }};
};
IN_CATALOGUE(ZDDuzaReDirReelsNode)

}
