// A title's own wheel in each of its places, with an end panel, in the hands of an impatient
// player.

#include "slot/engine/Slot.h"
#include "slot/scenes/tournament/ZDTournamentNode.h"
#include "tests/support/players/AtTestMachine.h"
#include "tests/wheels/AtWheel.h"
#include "titles/common/wheels/ReelsWithOwnWheel.h"
#include "titles/common/wheels/WheelEndPanel.h"
#include "ui/buttons/ButtonSprite.h"
#include "ui/numbers/NumericLabelSprite.h"

namespace {

// Its first turn draws a multiplier and its second a prize; their product is paid in the end.
struct SummingWheel: DeclaredWheel {
    WHEEL_DESIGN({.slices = 22,
                  .startSlice = 2,
                  .sheet = "zd_t_wheel_of_fortune.png",
                  .base = {"wo_s_wofrim.png"},
                  .slicePictures = {"wo_s_wofslice1.png", "wo_s_wofslice2.png"},
                  .lamps = {.count = 44, .radius = {344, 192}, .on = "wo_s_woflight.png"},
                  .pointer = {"wo_s_wofarrow.png", {344, 192}, {0.5f, 1}},
                  .button = {.frames = "wo_s_wofcenter.png"}})

    void initPrizes() override
    {
        // The slices are all alike, so the result does not depend on the one that is drawn; the
        // amounts come from sum.
        for (int slice = 0; slice < sliceCount; ++slice)
            addPrize<WoFPayCredits>(1);
    }
    // The first draw just raises the count to 1. The second one books the whole sum as owed at
    // once, although it is credited later, when the panel of wofEnded has shown it.
    void sliceDrawn() override
    {
        if (++turns == 2)
            reels->oweWin(owed, sum.total);
    }
    void wofEnded(float) override
    {
        // Relies on sliceDrawn having counted the turn already: after the first one the count is 1
        // and the wheel is offered again, after the second it is 2 and the panel comes.
        if (turns < 2)
            return allowAnotherSpin();
        const WheelNumber number{.font = "zd_f_wof_multiplier.fnt", .scale = 0.5};
        auto* panel = stage::create<WheelEndPanel>(
            *this,
            EndPanelDesign{.plate = {.name = "wo_s_wofcenter.png", .scale = 3},
                           .base = {number, 0.22f, {{-80, 0}, {-40, 0}}},
                           .multiplier = {number, 0.22f, {{80, 0}, {40, 0}}},
                           .total = {number}},
            sum);
        // The credit is given from within the action of the panel, and the wheel leaves by that
        // same action, so it is not gone before the sum is paid.
        leaveAfter(panel->showAction([this] { credit(sum.total); }));
    }

    // The total is written out and not worked out, so it has to stay the product of the other two:
    // 1000 times 6 is 6000. The test expects the same number in the payment and, as "6,000", on
    // the panel.
    const WheelEndPanel::Sum sum{.base = 1000, .multiplier = 6, .total = 6000};
    int turns = 0;
};

// The placement that the next machine is to use. Placed returns a reference to it, so it is set
// before the machine is opened.
WheelPlacement tried;

struct Placed: ReelsWithOwnWheel {
    const WheelPlacement& placement() const override { return tried; }
    void readWoFDefinition(const Definition&) override {}
    DeclaredWheel* createWoF() override { return stage::create<SummingWheel>(this); }
    // Leaves a mark in the name of the node in place of a dialog. Nothing takes the mark away
    // again, so each case needs reels of its own.
    void showBigWinDialog(long long, float) override { setName("celebrated"); }
};

class OwnWheel: public AtTestMachine {
protected:
    // Three of "A" bring the wheel, and a big win of 30 bets.
    void open(const WheelPlacement& placement)
    {
        const std::string strip = "D,E,A,F,D,B,E,F";
        tried = placement;
        ASSERT_TRUE(AtTestMachine::open<Placed>(TestDefinition({strip, strip, strip})
                                                    .withPrize("A", "A", {0, 0, 30})
                                                    .withPrize("BONUS", "A", {0, 0, 1})));
    }
    // Null while there is no wheel, which the caller has to check. The cast is to a reference and
    // throws if other reels are open.
    ZDWheelOfFortuneNode* wheel() const { return dynamic_cast<Placed&>(reels()).getWoF(); }
};

TEST_F(OwnWheel, ComesToItsPlaceAndPaysItsSumOnce)
{
    using enum WheelPlacement::Way;
    using enum WheelPlacement::Panels;
    using enum WheelPlacement::Win;
    // Fields that a row does not name keep their defaults. The last two rows name no manner of win
    // and expect the celebration; the first two choose another manner and expect none.
    const struct {
        WheelPlacement placement;
        bool machineSpins, panelInView, celebrated;
    } cases[]
        = {{{.way = risesInColumn, .panels = left, .win = notCelebrated}, true, true, false},
           {{.way = dropsBehindBars, .win = notCountedUp, .countsUp = true}, true, false, false},
           {{.way = appearsOverScreen}, true, false, true},
           {{.way = slidesOverScreen,
             .covers = WheelPlacement::allButTopBar,
             .panels = tournamentPutAway},
            false,
            false,
            true}};
    for (const auto& row : cases) {
        SCOPED_TRACE(row.placement.way);
        open(row.placement);
        int offers = 0;
        std::string panelTotal;
        // Looks at the wheel throughout the round, also before it comes and after it has gone. The
        // sideways check holds for the whole way, the later ones just for the time when the wheel
        // can be spun.
        const auto look = [&] {
            if (!wheel())
                return;
            EXPECT_NEAR(wheel()->toWorld({}).x, 0, 1) << "it comes or goes sideways";
            // The last text seen is kept outside the function, so that it can be compared when the
            // round is over.
            if (auto* panel = dynamic_cast<WheelEndPanel*>(nodeNamed(wheel(), "End panel")))
                panelTotal = panel->totalLabel->getString();
            if (!wheel()->spinButton()->isEnabled())
                return;
            // Counts looks and not turns, so the test asks just for more than none. Without that,
            // a wheel that was never offered would pass all the checks below unnoticed.
            ++offers;
            EXPECT_TRUE(wheel()->isVisible());
            EXPECT_EQ(wheel()->getOpacity(), 255);
            EXPECT_LT(wheel()->toWorld({}).distanceTo({}), 2) << "it can be spun out of its place";
            EXPECT_EQ(reels().isSpinOffered(), row.machineSpins);
            const ZDTournamentNode* panel = machine->tournamentNode();
            EXPECT_EQ(panel->isVisible() && panel->isShown(), row.panelInView);
        };
        const Round::Start start = startWith(1, [](ZDReelsNode& at) {
            at.getSlot()->forceReelPosition({0, 0, 0});
        });
        const Round round = playPatiently(start, look);
        EXPECT_GT(offers, 0);
        // The line gives 30 bets and the wheel its 6000. A sum that was credited twice would make
        // it 30 bets and 12000.
        EXPECT_EQ(round.paid, 30 * round.bet + 6000);
        EXPECT_EQ(panelTotal, "6,000");
        EXPECT_EQ(reels().getName() == "celebrated", row.celebrated);
        disturb(start, round);
    }
}

}
