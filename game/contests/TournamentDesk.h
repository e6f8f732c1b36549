#pragma once

#include "game/contests/TournamentPrizeScheme.h"
#include "platform/android/Backend.h"

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <vector>

class TournamentTicket;
class ZumoraGame;

// Where the player takes part in tournaments. It gets him a ticket for each, feeds it with his
// play, brings it up to date every so often, and pays the prizes of those that are over.
class TournamentDesk {
public:
    explicit TournamentDesk(ZumoraGame& game);
    ~TournamentDesk();

    // The operations of `ZumoraGame`.
    TournamentTicket* tournamentTicket() const { return ticket.get(); }
    void tournamentsWinReported(std::int64_t win);
    void tournamentsBetReported(int bet);
    void startUpdatingTournamentTicket();
    void stopUpdatingTournamentTicket();
    void registerTournamentFinishedCallbacks();
    void queryPrizeSchemes();
    const std::vector<TournamentPrizeScheme>& prizeSchemes() const { return schemes; }
    bool isTournamentWinner(std::int64_t rank) const;
    bool pendingCheckForTournamentResults() const;
    void checkForWonTournaments();

private:
    // Whom a ticket is given to, and whether it only tests the tournaments.
    struct Entrant {
        std::string user;
        bool testing = false;

        bool operator==(const Entrant&) const = default;
    };
    Entrant currentEntrant() const;

    void refreshTournamentTicket();
    void saveTournamentTicket();
    void fetchTournamentTicket();
    void takeTournamentPlayers(const std::vector<ParseHandle>& tickets);
    void createTournamentTicket();
    void takeTournamentTicket(const std::vector<ParseHandle>& objects);
    double secondsLeft(ParseHandle tournament) const;
    void endTournamentWhenDue();
    void leaveTournament();

    std::function<bool()> nextPrize(const std::vector<ParseHandle>& results);
    bool payPrize(const KeptParseObject& result, bool isLast);
    void forgetPrizes(std::vector<KeptParseObject> paid, bool areLast);
    void endResultsCheck();

    ZumoraGame& game;
    std::unique_ptr<TournamentTicket> ticket;
    Entrant entrant; // of the ticket
    bool tournamentTicketUpdating = false; // it has changes that the next refresh saves
    std::vector<TournamentPrizeScheme> schemes;
    bool prizeSchemesRequested = false;
};
