#pragma once

#include "base/Value.h"
#include "game/ZumoraGame.h"
#include "game/contests/TournamentPrizeScheme.h"

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

// What the screens tell of a running tournament, as numbers.

struct TPlayerInfo {
    std::int64_t rank = 0; // from 1
    float points = 0;
    std::string userId;
    int gameId = ZumoraGame::noGame;

    // The points as a display shows them: "1.23K".
    std::string pointsText() const;
    // For FBProfilePictureSprite.
    std::string pictureId() const;
};

// Of a ticket's players, the best first; nobody where the list has no such rank. Without coins for
// a point there are no points.
std::optional<TPlayerInfo> playerAtRank(const ValueList& players, int rank, int coinsPerPoint);

// The first of the three ranks that are shown around the player's own.
int firstShownRank(int ownRank, int listedPlayers);

// The ranks that win alike, and what each of them wins.
struct PrizeBand {
    int firstRank = 0;
    int lastRank = 0;
    std::int64_t coins = 0;

    bool operator==(const PrizeBand&) const = default;
};

std::vector<PrizeBand> prizeBands(const TournamentPrizeScheme& scheme, std::int64_t pot);
