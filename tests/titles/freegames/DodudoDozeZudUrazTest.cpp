/*
 * Tests which backgrounds are visible while free games of one kind are joined by those of another.
 * The fixture builds a prize for each kind and counts the looks; the test wins the first kind,
 * waits for a game that matches the second, and sees the count go from one to two and back to
 * none.
 */
#include "slot/scenes/machine/ZDMainScene.h"
#include "tests/support/players/AtOwnFreeGames.h"

namespace {

class GoldAndGems: public AtOwnFreeGames {
protected:
    static ValueMap bonusOf(const std::string& symbol, int number)
    {
        return {{"BONUS",
                 ValueMap{{"symbols", ValueList{symbol}},
                          {"prizes", ValueList{0, 0, 3}},
                          {"bonusIndex", number}}}};
    }

    int looksShown()
    {
        // Lets 0.6 s pass before counting. A look that is still in the scene but fully transparent
        // is not counted.
        frames(6, 0.1f);
        return static_cast<int>(
            std::ranges::count_if(reels().mainScene()->getChildren(), [](const auto& child) {
                return child->getName() == "alternative background" && child->getOpacity() > 0;
            }));
    }
};

TEST_F(GoldAndGems, TheOtherKindsLookJoinsTheGamesAndLeavesWithThem)
{
    const ValueList prizes{bonusOf("G", 1), bonusOf("H", 2)};
    // This strip has H but no G, so during the games it is the prize with bonusIndex 2 that can
    // come.
    const TestDefinition onlyGems = machineOf("H,D,E").with("paytable", prizes);
    ASSERT_TRUE(open("gm",
                     machineOf("G,D,E")
                         .with("paytable", prizes)
                         .with("bonus1", onlyGems.values)
                         .with("bonus2", onlyGems.values)));

    spinTo({0, 0, 0});
    EXPECT_EQ(looksShown(), 1) << "of the gold games";
    ASSERT_TRUE(waitUntil([this] { return reels().freeSpins() == 1; }));
    EXPECT_EQ(looksShown(), 2) << "after a game that has matched the gems";
    ASSERT_TRUE(waitUntil([this] { return reels().mayBeLeft(); }));
    EXPECT_EQ(looksShown(), 0);
}

}
