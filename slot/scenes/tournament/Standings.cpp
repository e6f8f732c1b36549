/*
 * Turns a tournament's player list and prize scheme into the ranks, points and coins to show,
 * keeping numbers from outside within range.
 */
#include "slot/scenes/tournament/Standings.h"

#include "game/ZumoraDovelGame.h"

#include <algorithm>

namespace {

// The numbers are other players' and the backend's: any of them has to fit.
std::int64_t wholePart(float number)
{
    // Converting a float beyond the integer's range is undefined, hence the cap below its limit of
    // about 9.2e18. NaN fails the comparison and gives 0.
    return number > 0 ? static_cast<std::int64_t>(std::min(number, 1e18f)) : 0;
}

}

std::string TPlayerInfo::pointsText() const
{
    return ZumoraGame::fmt_size(wholePart(points), true, -1);
}

std::string TPlayerInfo::pictureId() const
{
    return ZumoraDovelGame::getInstance().tournamentPictureId(userId, gameId);
}

std::optional<TPlayerInfo> playerAtRank(const ValueList& players, int rank, int coinsPerPoint)
{
    if (rank < 1 || rank > std::ssize(players))
        return std::nullopt;
    ValueMap player = players[rank - 1].asMap();
    const float points
        = coinsPerPoint > 0 ? player["win"].asFloat() / static_cast<float>(coinsPerPoint) : 0;
    return TPlayerInfo{rank, points, player["userId"].asString(), player["game"].asInt()};
}

int firstShownRank(int ownRank, int listedPlayers)
{
    const bool isLast = listedPlayers >= 3 && ownRank == listedPlayers;
    // Rank 5 of 10 starts at 4, the last of 10 at 8, and rank 1 stays at 1.
    return std::max(1, ownRank - (isLast ? 2 : 1));
}

std::vector<PrizeBand> prizeBands(const TournamentPrizeScheme& scheme, std::int64_t pot)
{
    std::vector<PrizeBand> bands;
    int previous = 0;
    for (const auto& [maxRank, percentage] : scheme.prizes) {
        // Drops bands without new ranks, which would divide by zero or less.
        if (maxRank <= previous)
            continue;
        const auto ranks = static_cast<float>(maxRank - previous);
        // 30 percent of 1000 over ranks 2 to 4 gives each 100.
        bands.push_back(
            {previous + 1, maxRank, wholePart(percentage * static_cast<float>(pot) / ranks / 100)});
        previous = maxRank;
    }
    return bands;
}
