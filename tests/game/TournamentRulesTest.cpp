/*
 * Checks how prize rows are gathered into schemes, which scheme and prize ranks a number of
 * players gets, and how players are ranked.
 */
#include "game/contests/TournamentPrizeScheme.h"
#include "game/contests/TournamentTicket.h"

#include <algorithm>
#include <gtest/gtest.h>

TEST(TournamentRules, TheBackendsRowsBecomeSchemes)
{
    std::vector<TournamentPrizeScheme> schemes;
    addPrize(schemes, 1, 20, {1, 60});
    addPrize(schemes, 1, 20, {3, 40});
    addPrize(schemes, 20, 50, {10, 100});
    // The two lookups differ where ranges meet or end: 20 players get the scheme from 20, but
    // prizes stop at rank 3 as in the one up to 20; 50 players get no scheme, yet rank 10 has a
    // prize.
    const struct {
        int players;
        int scheme; // by its lowest number of players, 0 for none
        int lastPrizeRank;
    } cases[]
        = {{0, 0, 0}, {1, 1, 3}, {19, 1, 3}, {20, 20, 3}, {21, 20, 10}, {50, 0, 10}, {51, 0, 0}};
    for (const auto& test : cases) {
        const TournamentPrizeScheme* scheme = prizeSchemeFor(schemes, test.players);
        EXPECT_EQ(scheme ? scheme->minPlayers : 0, test.scheme) << test.players;
        EXPECT_EQ(isPrizeRank(schemes, test.players, test.lastPrizeRank), test.lastPrizeRank > 0)
            << test.players;
        EXPECT_FALSE(isPrizeRank(schemes, test.players, test.lastPrizeRank + 1)) << test.players;
    }
}

TEST(TournamentRules, PlayersRankByWinsThenBetsThenIds)
{
    const auto player = [](std::int64_t win, int bet, const char* id) {
        return Value(ValueMap{{"win", win}, {"bet", bet}, {"userId", id}});
    };
    // Equal wins and bets fall back to the ids by character code, so "B" stands before "ab"; a row
    // without win and bet comes last.
    const ValueList ranked{player(5'000'000'000, 0, "a"),   player(500, 200, "c"),
                           player(500, 100, "B"),           player(500, 100, "ab"),
                           player(500, 100, "abc"),         player(500, 100, "b"),
                           Value(ValueMap{{"userId", "x"}})};
    ValueList players(ranked.rbegin(), ranked.rend());
    std::ranges::sort(players, comparePlayers);
    EXPECT_EQ(players, ranked);
}
