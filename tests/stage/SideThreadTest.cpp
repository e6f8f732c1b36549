/*
 * Checks that work given to the side thread runs off the game thread while its answers come back
 * on the game thread in the order asked, and that answers outstanding when the stage ends are
 * dropped.
 */
#include "stage/SideThread.h"

#include "stage/GameThread.h"
#include "tests/support/OnStage.h"

using SideThreadTest = OnStage;

TEST_F(SideThreadTest, LongWorkIsDoneAsideAndAnsweredInOrder)
{
    std::vector<bool> answers;
    const auto ask = [&answers](std::function<bool()> work) {
        stage::sideThread().run(std::move(work), [&answers](bool answer) {
            EXPECT_TRUE(stage::isGameThread());
            answers.push_back(answer);
        });
    };
    ask([] { return !stage::isGameThread(); });
    // Work that throws still has to answer, with false, so the second of the three answers stays
    // in its place.
    ask([]() -> bool { throw std::runtime_error("broken"); });
    ask([] { return true; });
    waitFor([&answers] { return answers.size() == 3; });
    EXPECT_EQ(answers, (std::vector{true, false, true}));
}

TEST_F(SideThreadTest, NothingIsAnsweredAfterTheStageHasEnded)
{
    int answers = 0;
    for (int i = 0; i < 100; ++i)
        stage::sideThread().run([] { return true; }, [&answers](bool) { ++answers; });
    stage.reset();
    stage = std::make_unique<stage::Stage>(stage::Stage::Setup{folder, folder, true});
    frame();
    EXPECT_EQ(answers, 0);
}
