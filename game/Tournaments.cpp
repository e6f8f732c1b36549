/*
 * Gives the answers of a game without tournaments: the switches and checks say no, reports of bets
 * and wins are dropped, and the text and times come back empty. The queries return without calling
 * their callbacks, so nothing a caller needs may wait for one. The dialog for a finished
 * tournament goes on to the screens.
 */
#include "game/Screens.h"
#include "game/TournamentPrizeScheme.h"
#include "game/ZumoraDovelGame.h"

bool ZumoraGame::tournamentsEnabled() { return false; }
bool ZumoraGame::showTournaments() { return false; }
void ZumoraGame::tournamentsWinReported(std::int64_t) {}
void ZumoraGame::tournamentsBetReported(int) {}
void ZumoraGame::startUpdatingTournamentTicket() {}
void ZumoraGame::stopUpdatingTournamentTicket() {}
void ZumoraGame::registerTournamentFinishedCallbacks() {}
void ZumoraGame::queryPrizeSchemes() {}
void ZumoraGame::prizeSchemeForPlayers(int,
                                       const std::function<void(const TournamentPrizeScheme&)>&)
{
}
bool ZumoraGame::isTournamentWinner(std::int64_t) { return false; }
std::pair<double, double> ZumoraGame::timeLeftAndProgressForActiveTournament(ParseHandle)
{
    // Both numbers are 0: no seconds left and no progress.
    return {};
}
bool ZumoraGame::pendingCheckForTournamentResults() { return false; }
void ZumoraGame::checkForWonTournaments() {}
std::string ZumoraGame::tournamentsUserId() { return {}; }
void ZumoraGame::queryActiveTournaments(std::function<void(const std::vector<ParseHandle>& found)>)
{
}

bool ZumoraDovelGame::showTournamentWonDialogWithRank(int rank, int prize, int game,
                                                      const std::string&)
{
    // The name isn't passed on; the answer is the screen's own.
    return screens::showTournamentsResult(rank, prize, game);
}
