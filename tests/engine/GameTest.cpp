/*
 * A Game is checked for its random engine, its bet steps and its credits. The draws are compared
 * with exact numbers, so a change in the seed, the order of draws or the way words are combined
 * shows up at once.
 */
#include "slot/engine/Game.h"

#include <gtest/gtest.h>
#include <limits>

namespace {

TEST(Game, DrawsThePublishedSequence)
{
    Game game;
    // A new game starts as if seeded with 0. This is draw one, the double below uses up draws two
    // and three, and draw four is expected after the other engine has been used.
    EXPECT_EQ(game.mtrand(), 2357136044u);
    // The low word comes first.
    EXPECT_DOUBLE_EQ(game.mtrandf(10, 20),
                     10 + 10 * (2546248239.0 / 0x1p64 + 3071714933.0 / 0x1p32));
    Game::Engine other(0);
    game.mtrandf(0, 1, &other);
    EXPECT_EQ(game.mtrand(), 3626093760u) << "another engine must leave the game's own alone";
    // 5489 is the default seed of std::mt19937, and the number below is its well-known
    // ten-thousandth draw.
    game.setSeed(5489);
    std::uint32_t drawn = 0;
    for (int i = 0; i < 10000; i++)
        drawn = game.mtrand();
    EXPECT_EQ(drawn, 4123659995u);
}

// Every machine that opens is tried out at a game of its own; the daily spin draws with `rand`.
TEST(Game, AGameForTrialsDoesNotRepeatTheDrawsOfTheApplication)
{
    // The same seed is set twice with a new Game in between; a constructor that called rand would
    // shift the second value.
    std::srand(7);
    const int next = std::rand();
    std::srand(7);
    const Game trials;
    EXPECT_EQ(std::rand(), next);
}

TEST(Game, AStepBeyondTheLastBetIsTheFirst)
{
    Game game;
    EXPECT_EQ(game.bet(), 1);
    game.prevBet();
    EXPECT_EQ(game.bet(), 5);
    game.nextBet();
    EXPECT_EQ(game.bet(), 1);
    // 7 is not in the first sequence, so the index falls back to 0. With {5, 7, 7} the first
    // match, index 1, is taken, while the highest bet is the last place, 2.
    game.setBetPerLine(7);
    EXPECT_EQ(game.betIndex(), 0);
    game.setBetSequence({5, 7, 7});
    game.setBetPerLine(7);
    EXPECT_EQ(game.betIndex(), 1);
    game.setMaxBet();
    EXPECT_EQ(game.betIndex(), 2);
    game.setBetSequence({});
    EXPECT_EQ(game.bet(), 7) << "without any bet there is nothing to play for";
}

TEST(Game, SettlesOnlyWhatTheCreditsCover)
{
    Game game;
    game.addCredits(9);
    // The stake of 10 is more than the 9 credits, so nothing is settled and the win of 100 isn't
    // paid either.
    EXPECT_FALSE(game.play(10, 100));
    EXPECT_EQ(game.credits(), 9);
    EXPECT_TRUE(game.play(9, 0));
    EXPECT_EQ(game.credits(), 0);
    EXPECT_TRUE(game.play(0, 50));
    EXPECT_EQ(game.credits(), 50);
    // Adding to the 50 credits would overflow; the sum stops at the largest value.
    game.addCredits(std::numeric_limits<std::int64_t>::max());
    EXPECT_EQ(game.credits(), std::numeric_limits<std::int64_t>::max());
}

TEST(Game, WeighsItsDraws)
{
    // Weights 1, 0 and 3 add up to 4, so index 0 gets about a quarter of 4000 draws and index 1
    // gets none. When every weight is 0 the last index is returned.
    Game game;
    std::vector<int> hits(3);
    for (int i = 0; i < 4000; i++)
        hits[game.mtwrand({1, 0, 3}, 0)]++;
    EXPECT_NEAR(hits[0], 1000, 100);
    EXPECT_EQ(hits[1], 0);
    EXPECT_EQ(game.mtwrand({0, 0, 0}, 0), 2);
    // The running sums are 0, 0 and 1.
    EXPECT_EQ(wrand({0.5, 0.5, 1.5}, 0), 2);
    for (int i = 0; i < 100; i++)
        EXPECT_LT(mtrand(3), 3u);
}

}
