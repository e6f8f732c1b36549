#pragma once

#include <cstdint>
#include <vector>

// The part of a tournament's pot for the ranks down to this one.
struct TournamentPrize {
    int maxRank = 0;
    float percentage = 0;
};

// How the pot is shared among so many players.
struct TournamentPrizeScheme {
    int minPlayers = 0;
    int maxPlayers = 0;
    std::vector<TournamentPrize> prizes; // the best rank first
};

// The scheme for a number of players, from `minPlayers` on and below `maxPlayers`; null without.
const TournamentPrizeScheme* prizeSchemeFor(const std::vector<TournamentPrizeScheme>& schemes,
                                            int players);

// Whether a rank wins anything. Here `maxPlayers` still belongs to a scheme.
bool isPrizeRank(const std::vector<TournamentPrizeScheme>& schemes, int players, std::int64_t rank);

// Adds a row of the backend's table, which comes sorted by players and ranks.
void addPrize(std::vector<TournamentPrizeScheme>& schemes, int minPlayers, int maxPlayers,
              TournamentPrize prize);
