/*
 * Feeds bets and wins into a session by hand and checks the totals, the spread around the payout
 * aimed at and the confidence interval.
 */
#include "game/record/SessionStatistics.h"

#include <gtest/gtest.h>

TEST(SessionStatistics, CompareEachSpinWithThePayoutAimedAt)
{
    SessionStatistics session;
    for (const std::int64_t win : {0, 50, 0}) {
        session.addBet(100, 0, 10, 0.9);
        session.addWin(win, 10);
    }
    session.addBet(0, 0, 10, 0.9); // a free spin
    EXPECT_EQ(session.spins, 3);
    EXPECT_EQ(session.stakes, 300);
    EXPECT_EQ(session.normalisedStakes, 30);
    EXPECT_EQ(session.wins, 50);
    // Wins of 0, 50 and 0 on stakes of 100 pay back 0, 0.5 and 0; their squared distances from 0.9
    // are 0.81, 0.16 and 0.81.
    EXPECT_NEAR(static_cast<double>(session.squaredDeviations), 1.78, 1e-9);
    const auto [low, high] = session.confidenceInterval(0, 0.9);
    EXPECT_NEAR(high - low, 2 * 1.644853 * session.volatility() / 1.7320508, 1e-6);
    EXPECT_NEAR(low + high, 1.8, 1e-9);
}

TEST(SessionStatistics, TheJackpotsPartOfABetIsNoStake)
{
    SessionStatistics session;
    session.addBet(110, 10, 0, 0.9);
    session.addBet(10, 10, 1, 0.9);
    EXPECT_EQ(session.stakes, 100);
    EXPECT_EQ(session.antes, 20);
    EXPECT_EQ(SessionStatistics().confidenceInterval(0, 0.9), std::make_pair(0.0, 0.0));
}
