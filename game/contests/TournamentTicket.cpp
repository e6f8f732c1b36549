/*
 * Holds the backend's ticket beside a sorted copy of everybody's results. The player's own amounts
 * are read from the ticket and reports go there, while his rank comes from the copy alone and
 * stays as it is until the next `setPlayersData`.
 */
#include "game/contests/TournamentTicket.h"

#include "base/Lookup.h"

#include <algorithm>
#include <tuple>

namespace {

std::int64_t amountOf(const Value& player, const char* key)
{
    return valueOr(player.asMap(), key, std::int64_t{0});
}

std::string idOf(const Value& player) { return textOf(player.asMap(), "userId"); }

}

bool comparePlayers(const Value& a, const Value& b)
{
    // Amounts are swapped between the sides so that the larger comes first, while ids ascend: at
    // equal win and bet "dv1" precedes "fb1".
    return std::tuple(amountOf(b, "win"), amountOf(b, "bet"), idOf(a))
        < std::tuple(amountOf(a, "win"), amountOf(a, "bet"), idOf(b));
}

TournamentTicket::TournamentTicket(ParseHandle ticket): ticketObject(parse_Keep(ticket)) {}

void TournamentTicket::setActiveTournament(ParseHandle tournament)
{
    activeTournament = parse_Keep(tournament);
}

int TournamentTicket::win() const { return parse_GetValue(serverObject(), "win").asInt(); }

int TournamentTicket::bet() const { return parse_GetValue(serverObject(), "bet").asInt(); }

std::string TournamentTicket::userId() const
{
    return parse_GetValue(serverObject(), "userId").asString();
}

void TournamentTicket::reportWin(std::int64_t amount)
{
    parse_IncrementValue(serverObject(), "win", amount);
}

void TournamentTicket::reportBet(int amount)
{
    parse_IncrementValue(serverObject(), "bet", amount);
}

void TournamentTicket::setPlayersData(const ValueList& data)
{
    players = data;
    std::ranges::sort(players, comparePlayers);
    // Without a match this is the end: among three others the player's rank is 4.
    const auto own = std::ranges::find(players, userId(), idOf);
    localPlayerIndex = static_cast<int>(own - players.begin());
}
