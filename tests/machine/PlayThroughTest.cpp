/*
 * Plays a hundred spins on each title that has a factory and compares the player's coins with a
 * running balance built from bets and wins. Then it leaves the machine and checks that none of its
 * nodes is still held elsewhere. The balance carries over from spin to spin, so the first mismatch
 * ends the test.
 */
#include "slot/catalogue/TitleFactory.h"
#include "slot/catalogue/Titles.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "tests/support/AtMachine.h"
#include "ui/ButtonSprite.h"
#include "ui/Nodes.h"

namespace {

constexpr int spins = 100;

std::vector<std::string> writtenTitles()
{
    std::vector<std::string> classes;
    for (const Title& title : titles)
        if (titleFactoryFor(title.reelsClass))
            classes.emplace_back(title.reelsClass);
    return classes;
}

// Every title that exists is played, left, and gone.
class PlayThrough: public AtMachine, public testing::WithParamInterface<std::string> {};

TEST_P(PlayThrough, PaysWhatItShowsAndIsReadyForTheNextBet)
{
    ASSERT_TRUE(sitDownAt(GetParam()));
    std::int64_t expected = coins();
    int wins = 0;
    for (int i = 0; i < spins; ++i) {
        machine->spinButton()->click();
        expected -= slot().outcome().bet;
        std::int64_t won = slot().wonCredits();
        // Free spins that a prize brings play themselves.
        ASSERT_TRUE(waitUntil([&] {
            if (slot().outcome().bet == 0 && !reels().spinning())
                won += slot().wonCredits();
            return isIdle();
        })) << "spin "
            << i;
        expected += won;
        ASSERT_EQ(coins(), expected) << "spin " << i;
        EXPECT_TRUE(waitUntil([&] { return shownWin() == std::to_string(won); }))
            << "spin " << i << " won " << won << " and shows " << shownWin();
        wins += won > 0;
    }
    EXPECT_GT(wins, 0);

    std::vector<stage::Ref<stage::Node>> nodes;
    applyToHierarchy(machine.get(), [&](stage::Node* node) { nodes.emplace_back(node); });
    leave();
    // The fixture's reference would otherwise count as a second holder.
    machine = nullptr;
    const auto onlyHeldHere = [](const auto& node) { return node->holderCount() == 1; };
    // A parent holds its children too, so a pass frees the outermost nodes and the next pass finds
    // their children held just here. What remains when a pass removes nothing has another holder.
    while (std::erase_if(nodes, onlyHeldHere) > 0) {}
    EXPECT_EQ(nodes.size(), 0u);
}

INSTANTIATE_TEST_SUITE_P(Titles, PlayThrough, testing::ValuesIn(writtenTitles()),
                         [](const auto& title) { return title.param; });

}
