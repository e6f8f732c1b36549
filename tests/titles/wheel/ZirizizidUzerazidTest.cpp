/*
 * Plays the wheel with two pointers and checks that the round pays what the slices under them
 * showed. A watcher runs along with each round: whenever the coins rise it reads both slices, adds
 * up their numbers and notes whether either gave another turn. Rounds with new seeds follow until
 * one has had at least two turns.
 */
#include "slot/catalogue/Titles.h"
#include "slot/engine/Slot.h"
#include "slot/machine/mixins/ZDReelsNodeWithWoF.h"
#include "tests/support/players/Player.h"
#include "tests/wheels/AtWheel.h"
#include "ui/numbers/NumericLabelSprite.h"

namespace {

class ZirizizidUzerazid: public Player {
protected:
    // The cast throws if the machine has no such wheel; the pointer itself may be null, which the
    // watcher checks.
    ZDWheelOfFortuneNode* wheel() const
    {
        return dynamic_cast<ZDReelsNodeWithWoF&>(reels()).getWoF();
    }
    // The number so many degrees from the top; none on the slice that gives another turn.
    std::optional<std::int64_t> numberAt(float degrees) const
    {
        // The remainder brings the difference to between -180 and 180, so angles on either side of
        // a full turn still match.
        const stage::Node* disc = nodeNamed(wheel(), "Wheel container");
        for (const auto& child : disc->getChildren())
            if (const auto* label = dynamic_cast<NumericLabelSprite*>(child.get()))
                if (std::abs(std::remainder(disc->getRotation() + label->getRotation() - degrees,
                                            360.0f))
                    < 1)
                    return label->lastValue();
        return {};
    }
};

TEST_F(ZirizizidUzerazid, TwoPointersPayTheSlicesBesideTheTopUntilNeitherGivesAnotherTurn)
{
    const auto title = std::ranges::find_if(
        titles, [](const auto& each) { return std::string(each.shortName) == "dud"; });
    ASSERT_TRUE(sitDown(static_cast<int>(title - std::begin(titles))));
    const auto twoPointers = [](ZDReelsNode& at) {
        const auto inCentre = [&] { return at.getSlot()->window().symbolAt(1, 2) == 7 ? 1 : 0; };
        ASSERT_TRUE(at.forceStops(inCentre, 1, 100'000));
    };
    std::size_t turns = 0;
    for (int seed = 1; seed < 60 && turns < 2; ++seed) {
        std::vector<bool> again;
        std::int64_t shown = 0;
        std::int64_t before = -1;
        const auto watch = [&] {
            // A rise since the last frame marks a turn's payment. The start value of -1 makes the
            // first comparison true, and hasBeenSpun() then keeps it from counting.
            if (wheel() && wheel()->hasBeenSpun() && coins() > before) {
                shown += numberAt(-30).value_or(0) + numberAt(30).value_or(0);
                again.push_back(!numberAt(-30) || !numberAt(30));
            }
            before = coins();
            return true;
        };
        const Round round = play(startWith(seed, twoPointers), {.step = 0.5f, .watch = watch});
        turns = again.size();
        ASSERT_GT(turns, 0u);
        EXPECT_EQ(round.extraCoins(), shown);
        // The first turn without a repeat must also be the last.
        EXPECT_EQ(std::ranges::find(again, false), again.end() - 1);
        frames(4, 0.5f);
        EXPECT_EQ(shownWin(), std::to_string(round.paid));
    }
    EXPECT_GE(turns, 2u) << "no slice gave another turn";
}

}
