#pragma once

#include "base/Value.h"
#include "platform/android/Backend.h"

#include <cstdint>
#include <string>

// Whether a player ranks before another: by coins won, then coins bet, then the id. Players are
// maps of "win", "bet", "userId" and "game".
bool comparePlayers(const Value& a, const Value& b);

// The player's place in a running tournament: his ticket at the backend, and everybody's results
// when they were last asked for.
class TournamentTicket {
public:
    explicit TournamentTicket(ParseHandle ticket);

    ParseHandle serverObject() const { return ticketObject.get(); }
    // Null until it is set.
    ParseHandle getActiveTournament() const { return activeTournament.get(); }
    void setActiveTournament(ParseHandle tournament);

    int win() const;
    int bet() const;
    std::string userId() const;
    // These change the ticket; the ranking knows of them when the players' data come anew.
    void reportWin(std::int64_t amount);
    void reportBet(int amount);

    void setPlayersData(const ValueList& data);
    const ValueList& playersData() const { return players; } // the best first
    // From 1; after everybody else while the player isn't among them.
    int rank() const { return localPlayerIndex + 1; }

private:
    ValueList players;
    KeptParseObject activeTournament;
    KeptParseObject ticketObject;
    int localPlayerIndex = 0;
};
