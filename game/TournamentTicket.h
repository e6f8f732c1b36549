#pragma once

#include "base/Value.h"
#include "platform/android/Backend.h"

#include <cstdint>
#include <string>

// The player's place in a running tournament.
class TournamentTicket {
public:
    // Keeps the backend's ticket.
    explicit TournamentTicket(ParseHandle ticket);
    ~TournamentTicket();
    TournamentTicket(const TournamentTicket&) = delete;
    TournamentTicket& operator=(const TournamentTicket&) = delete;

    ParseHandle serverObject() const { return ticketObject; }

private:
    ParseHandle ticketObject;
};
