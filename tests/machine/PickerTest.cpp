// The picker on a small machine, from the bet to the credited coins.

#include "slot/engine/Slot.h"
#include "slot/machine/mixins/ZDReelsNodeWithPicker.h"
#include "slot/machine/picker/ZDBonusPicker.h"
#include "slot/machine/picker/ZDPickerItem.h"
#include "slot/machine/picker/ZDPickerItemContent.h"
#include "stage/actions/Actions.h"
#include "tests/support/players/AtTestMachine.h"

#include <algorithm>

namespace {

using enum ZDPickerItemKind;

// Content without pictures: an area for tap() to hit, and two short waits in place of the
// animations.
struct Blank: ZDPickerItemContent {
    stage::Rect clickableArea() override { return {0, 0, 40, 40}; }
    stage::FiniteTimeAction* firstAction() override { return stage::wait(0.5f); }
    stage::FiniteTimeAction* secondAction() override { return stage::wait(0.1f); }
    void open() override {}
};

struct Picker: ZDBonusPicker {
    ZDPickerItem* createItem(TextureManager*, ZDPickerItemKind kind, std::int64_t value) override
    {
        auto* const item = ZDPickerItem::ofKind(kind, this, value, {}, stage::create<Blank>());
        // closed() finds an item by this number.
        item->kind = static_cast<int>(kind);
        return item;
    }
};

struct Picking: ZDReelsNodeWithPicker {
    ZDBonusPicker* createPicker(WithPicker* companion) override
    {
        return stage::create<Picker>(companion);
    }
};

class Picks: public AtTestMachine {
protected:
    // Every play goes to the bonus.
    bool open(const std::string& prizes, const std::string& actions)
    {
        // Every stop shows nothing but "A"s. The parentheses of the vector below matter: they make
        // nine entries of 1, where braces would make the two entries 9 and 1.
        const std::string strip = "A,A,A,A,A,A";
        return AtTestMachine::open<Picking>(
            TestDefinition({strip, strip, strip})
                .withPrize("BONUS", "A", std::vector(9, 1))
                .with("bonus", ValueMap{{"prizes", prizes}, {"actions", actions}}));
    }
    // Null until the bonus has begun, so spinToPicker() comes first.
    ZDBonusPicker* picker() const
    {
        return dynamic_cast<Picking&>(reels()).withPicker().getPicker();
    }
    ZDPickerItem* closed(ZDPickerItemKind kind) const
    {
        const auto items = picker()->closedItems();
        // An item of that kind must still be closed, because the result of the search is used
        // unchecked.
        return *std::ranges::find(items, static_cast<int>(kind), &ZDPickerItem::kind);
    }
    void spinToPicker()
    {
        machine->spinClicked();
        ASSERT_TRUE(waitUntil([&] { return picker() != nullptr; }));
        frames(10, 0.1f);
    }

    const std::string allThree = "3,3,3,3,3,3,3,3,3";
};

TEST_F(Picks, EachKindOfItemPaysItsOwnWayAndIsOwedFromTheTap)
{
    ASSERT_TRUE(open(allThree, "CC,CC,CC,CC,CC,EB,WA,UP,JJ"));
    // Each item is worth 3 bets, and 6 after a level up, which itself pays nothing. The jackpot
    // pays 3 even after two level ups. WinAll pays all nine items, the one already picked
    // included. There is one "UP" among the actions, so a second level up relies on a fresh set of
    // items.
    const std::pair<std::vector<ZDPickerItemKind>, int> cases[] = {
        {{Continue, End}, 3 + 3},
        {{Continue, LevelUp, Continue, End}, 3 + 6 + 6},
        {{LevelUp, LevelUp, Jackpot}, 3},
        {{LevelUp, Continue, WinAll}, 9 * 6},
    };
    for (const auto& [kinds, bets] : cases) {
        // Taken before the spin, hence one bet less than the win.
        const std::int64_t expected = coins() + (bets - 1) * slot().totalBet();
        spinToPicker();
        for (const ZDPickerItemKind kind : kinds) {
            // 2.5 s let the last item finish opening, since a tap during that time would pick
            // nothing.
            frames(25, 0.1f);
            tap(closed(kind)->getButton());
        }
        // Checked right after the last tap, before the machine has paid: the whole win must
        // already be owed.
        EXPECT_EQ(coinsAfterKill(), expected);
        ASSERT_TRUE(waitUntil([&] { return isIdle(); }));
        EXPECT_EQ(coins(), expected);
        EXPECT_EQ(shownWin(), std::to_string(bets * slot().totalBet()));
    }
}

TEST_F(Picks, NoPlayerCanChangeWhatItPaysAndItEndsWithItsLastItem)
{
    ASSERT_TRUE(open("1,2,3,4,5,6,7,8,9", "CC,CC,CC,CC,CC,CC,CC,CC,CC"));
    const Round::Start start = startWith(1);
    const Round round = playPatiently(start);
    // 1 + 2 + ... + 9 = 45, in whatever order the items are picked. No item ends the game, so it
    // has to stop when none is left.
    EXPECT_EQ(round.paid, 45 * round.bet);
    disturb(start, round);
}

TEST_F(Picks, ASecondFingerAndARefusedItemPickNothing)
{
    ASSERT_TRUE(open(allThree, "CC,CC,CC,CC,CC,CC,CC,CC,EB"));
    spinToPicker();
    closed(End)->choosable = [](const ZDPickerItem&) { return false; };
    closed(End)->clicked();
    EXPECT_EQ(picker()->getPicks(), 0);
    closed(Continue)->clicked();
    // No frame passes between the two clicks, so the first item is still opening and the second
    // click must not count.
    closed(Continue)->clicked();
    EXPECT_EQ(picker()->getPicks(), 1);
}

TEST_F(Picks, ADefinitionThatCannotBePlayedOpensNoMachine)
{
    // Three prizes, and below two actions, don't fill the nine items.
    EXPECT_FALSE(open("1,2,3", "CC,CC,CC,CC,CC,CC,CC,CC,EB"));
    EXPECT_FALSE(open(allThree, "CC,EB"));
    EXPECT_FALSE(open(allThree, "??,CC,CC,CC,CC,CC,CC,CC,EB"));
    EXPECT_FALSE(open(allThree, "CC,CC,CC,CC,CC,CC,CC,CC,UP")) << "it would never end";
}

}
