/*
 * Checks the development dates and component states that the game keeps for its titles. The dates
 * are read title by title and compared with their neighbours, the overlay is read as a list of
 * texts, and the problems are gathered from the alerts that a check opens.
 */
#include "devtools/DevelopmentTracker.h"
#include "tests/support/Alerts.h"
#include "tests/support/Finger.h"
#include "tests/support/InGame.h"

#include <set>

using Tracker = InGame;

TEST_F(Tracker, NoTwoTitlesShareADateAndEachIsDueAfterTheOneBefore)
{
    // Title 106 has no deadline, and its 0 is what the first round of the loop, for 107, is
    // compared with.
    EXPECT_EQ(game->developmentState(106).deadline, 0);
    EXPECT_EQ(game->developmentState(251).deadline, tracker::parseDate("20260316"));
    EXPECT_EQ(tracker::parseDate("26x316"), 0);
    std::set<double> starts;
    for (int id = 107; id < ZumoraGame::noGame; ++id) {
        const GameDevelopmentState state = game->developmentState(id);
        EXPECT_GT(state.startDate, 0) << id;
        EXPECT_LT(state.startDate, state.deadline) << id;
        EXPECT_GT(state.deadline, game->developmentState(id - 1).deadline) << id;
        EXPECT_TRUE(starts.insert(state.startDate).second) << id;
    }
}

TEST_F(Tracker, TheOverlayTellsEachComponentAndTheSize)
{
    use(phone);
    game->currentGame = 121;
    // The captions all come first and the values after them in the same order, so "N/A" belongs to
    // "Theoretical:".
    EXPECT_EQ(
        textsOn(game->createDevelopmentStateNode()),
        (std::vector<std::string>{
            game->gameTitle(121) + " state:", "Audio:", "Functionality:", "Helps:", "Simulations:",
            "Theoretical:", "Resources Size:", "YES", "YES", "YES", "YES", "N/A", "0.0 MB"}));
}

TEST_F(Tracker, EachProblemHasAnAlert)
{
    Alerts alerts;
    const auto problemsOf = [&](int id, bool components) {
        game->checkGameState(id, components);
        std::vector<std::string> messages;
        // The alert on top is the one opened last, so each is put in front to restore the order in
        // which they were raised.
        for (; alerts.isOpen(); alerts.press(0))
            messages.insert(messages.begin(), alerts.top().message);
        return messages;
    };
    EXPECT_TRUE(problemsOf(5, true).empty());
    EXPECT_EQ(problemsOf(5, false),
              std::vector{"StartDate/Deadline is not set on game '" + game->gameTitle(5) + "'!"});
    EXPECT_EQ(problemsOf(ZumoraGame::noGame, true).size(), 5u);
    EXPECT_TRUE(problemsOf(200, false).empty());
    const std::string used = " on game '" + game->gameTitle(200) + "' is already used!";
    // The check remembers the dates it has seen, so asking about the same title again is enough to
    // find them taken.
    EXPECT_EQ(problemsOf(200, false), (std::vector{"StartDate" + used, "Deadline" + used}));
}
