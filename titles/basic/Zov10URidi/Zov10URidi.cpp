// The wild in the centre is a small wheel: after a win a light circles it and rests on the
// multiplier.

#include "base/Random.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/Slot.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "titles/common/Title.h"
#include "titles/common/art/Placing.h"
#include "titles/common/reels/Stops.h"
#include "titles/common/wheels/DimmedSidesWheel.h"
#include "ui/Design.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

namespace {

using namespace stage;

// Ids 5 to 8 are the four wilds. They share the picture "wildmerged", so the id alone tells them
// apart. There are as many sides as wilds; a new one needs both.
constexpr std::uint8_t firstWheelWild = 5;
constexpr DimmedSidesWheel::Sides sides{{{"wilddimmed4", "2x", design::right, "bw_wild_01.caf"},
                                         {"wilddimmed3", "3x", design::bottom, "bw_wild_02.caf"},
                                         {"wilddimmed1", "5x", design::left, "bw_wild_03.caf"},
                                         {"wilddimmed2", "10x", design::top, "bw_wild_04.caf"}}};

PAY_TABLE(ZDZov10URidiPayTableDialog, {.multipliers = {.rows = Multipliers::listed}})

// It only shows the multiplier that the landed wild has had all along.
class MultiplierWheel: public Mechanism {
public:
    using Mechanism::Mechanism;

    void draw() override
    {
        wheel = create<DimmedSidesWheel>(&reels, firstWheelWild, sides);
        // The wheel is set back by half a symbol from the middle one: with symbols of 100 by 80
        // and a sprite at (150, 120) it goes to (100, 80).
        wheel->setPosition(reels.symbolSpriteAt(centreReel, centreRow)->getPosition()
                           - pointOf(reels.symbolSize, design::middle));
        wheel->arrived = [this] { showMultiplierMessage(); };
        reels.addToSymbolLayer(wheel);
    }

    void allReelsStopped(const std::function<void()>& stopped) override
    {
        // No target means that the centre holds none of the wheel's wilds.
        const std::optional<int> target = wheel->segmentOf(centreSymbol(reels));
        // Without such a wild or without a win the wheel stays still and stopped is called at
        // once. Otherwise stopped comes last in the sequence, after the spin and the reset of the
        // glows.
        if (!target || prizes().empty())
            return stopped();
        // The target is set before spinAction builds the spin.
        wheel->target = *target;
        reels.runAction(sequence({wheel->spinAction(randi(2, 4)),
                                  call([this] { wheel->resetGlows(); }), call(stopped)}));
    }

private:
    const std::vector<MatchedPrize*>& prizes() const
    {
        return reels.getSlot()->getMatchedPrizes()->prizes();
    }

    void showMultiplierMessage() const
    {
        // The first prize that multiplies by 2 or more gives the message, and the return ends the
        // search. Prizes with 1, 5 and 5 show one message, with 5; if all have 1, none appears.
        for (const MatchedPrize* prize : prizes())
            if (prize->multiplier >= 2)
                return reels.mainScene()->showActiveMessage(
                    fillText(LocalizedString("BW_MULTIPLIER_MSG"), {prize->multiplier}),
                    ZDMessageWindow::Slide, 1);
    }

    // Null until draw has run, so draw must come before allReelsStopped, which uses it unchecked.
    DimmedSidesWheel* wheel = nullptr; // in the symbol layer
};

class ZDZov10URidiReelNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"7", "bar3", "bar2", "bar1",
                              "wildmerged", "wildmerged", "wildmerged", "wildmerged"},
                  .tunes = {2},
                  .payTable = payTableOf<ZDZov10URidiPayTableDialog>})

private:
    // It keeps a reference to this node and lives as long as the node does.
    MultiplierWheel wheel{*this};
};
IN_CATALOGUE(ZDZov10URidiReelNode)

}
