/*
 * Builds the table of schemes row by row and looks a number of players up in it, where the first
 * scheme that fits counts.
 */
#include "game/contests/TournamentPrizeScheme.h"

#include <algorithm>

const TournamentPrizeScheme* prizeSchemeFor(const std::vector<TournamentPrizeScheme>& schemes,
                                            int players)
{
    const auto found = std::ranges::find_if(schemes, [players](const auto& scheme) {
        // With schemes of 2 to 10 and 10 to 50, ten players get the second.
        return scheme.minPlayers <= players && players < scheme.maxPlayers;
    });
    return found == schemes.end() ? nullptr : &*found;
}

bool isPrizeRank(const std::vector<TournamentPrizeScheme>& schemes, int players, std::int64_t rank)
{
    const auto found = std::ranges::find_if(schemes, [players](const auto& scheme) {
        return scheme.minPlayers <= players && players <= scheme.maxPlayers;
    });
    // The last prize has the lowest paid rank. `back()` needs a prize in each scheme, which
    // `addPrize` sees to.
    return found != schemes.end() && rank <= found->prizes.back().maxRank;
}

void addPrize(std::vector<TournamentPrizeScheme>& schemes, int minPlayers, int maxPlayers,
              TournamentPrize prize)
{
    // Rows with the same `minPlayers` join the last scheme, so they must come one after another.
    if (schemes.empty() || minPlayers > schemes.back().minPlayers)
        schemes.push_back({minPlayers, maxPlayers, {}});
    schemes.back().prizes.push_back(prize);
}
