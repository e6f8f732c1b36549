#pragma once

#include <vector>

// The part of a tournament's pot for the ranks down to this one.
struct TournamentPrize {
    int maxRank = 0;
    float percentage = 0;
};

// How the pot is shared among so many players: from `minPlayers` on, below `maxPlayers`.
struct TournamentPrizeScheme {
    int minPlayers = 0;
    int maxPlayers = 0;
    std::vector<TournamentPrize> prizes; // the best rank first
};
