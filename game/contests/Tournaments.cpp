// Tournaments: who takes part, and the clock of the running one. The ticket and the prizes are the
// business of the TournamentDesk.

#include "game/Screens.h"
#include "game/ZumoraDovelGame.h"
#include "game/account/FBFileDownloader.h"
#include "game/contests/TournamentDesk.h"
#include "platform/android/CurrentDevice.h"
#include "remote/Defaults.h"

#include <algorithm>

bool ZumoraGame::tournamentsEnabled()
{
    // A new player is kept out whatever the setting says.
    return !newPlayer && Defaults::getInstance().tournamentsEnable() > 0;
}

// Needs a higher setting than `tournamentsEnabled`: at 1 they are enabled, but this is still
// false. It doesn't ask whether the player is new.
bool ZumoraGame::showTournaments() { return Defaults::getInstance().tournamentsEnable() > 1; }

// A device's id is told to the backend alone: others see a digest.
std::string ZumoraGame::tournamentsUserId()
{
    const std::string account = fbSessionUserId();
    // `tournamentPictureId` tells the two kinds of players apart by these prefixes, so both places
    // must change together.
    return account.empty() ? "dv" + CurrentDevice::deviceID() : "fb" + account;
}

std::pair<double, double> ZumoraGame::timeLeftAndProgressForActiveTournament(ParseHandle tournament)
{
    // A tournament without an id has no time left and no progress, and none of its values are
    // read.
    if (parse_GetObjectId(tournament).empty())
        return {0, 0};
    const double start = parse_GetValue(tournament, "date").asDouble();
    const double duration
        = parse_GetValue(parse_GetObject(tournament, "info"), "duration").asFloat();
    // The device's clock is shifted by its difference from the server's, since the start is in the
    // server's time. Of 3600 seconds, 900 after the start, 2700 are left and the progress is 0.25.
    // Past the end the results stay at 0 and 1.
    const double elapsed = currentTime() + parseServerTimeDiff() - start;
    return {std::max(0.0, duration - elapsed), std::min(1.0, elapsed / duration)};
}

void ZumoraGame::queryActiveTournaments(
    std::function<void(const std::vector<ParseHandle>& found)> callback)
{
    // The callback isn't called without a user, nor after an error or when nothing is found, so a
    // caller can't take it as the sign that the query is over.
    if (!parse_CurrentUser())
        return;
    const ParseHandle query = parse_Query("ActiveTournament");
    parse_SelectKeys(query, {"games", "pot", "playerCount", "date", "info"});
    // Brings the "info" object along with each tournament;
    // `timeLeftAndProgressForActiveTournament` reads the duration from it.
    parse_IncludeKey(query, "info");
    parse_FindObjects(query,
                      [callback](const std::vector<ParseHandle>& found, const ParseError* error) {
                          if (error)
                              parse_log(error, "ZumoraGame::queryActiveTournaments");
                          else if (!found.empty())
                              callback(found);
                      });
}

// --- what the desk does

TournamentTicket* ZumoraGame::tournamentTicket() const { return tournaments->tournamentTicket(); }

void ZumoraGame::tournamentsWinReported(std::int64_t win)
{
    tournaments->tournamentsWinReported(win);
}

void ZumoraGame::tournamentsBetReported(int bet) { tournaments->tournamentsBetReported(bet); }

void ZumoraGame::startUpdatingTournamentTicket() { tournaments->startUpdatingTournamentTicket(); }

void ZumoraGame::stopUpdatingTournamentTicket() { tournaments->stopUpdatingTournamentTicket(); }

void ZumoraGame::registerTournamentFinishedCallbacks()
{
    tournaments->registerTournamentFinishedCallbacks();
}

void ZumoraGame::queryPrizeSchemes() { tournaments->queryPrizeSchemes(); }

void ZumoraGame::prizeSchemeForPlayers(
    int players, const std::function<void(const TournamentPrizeScheme&)>& callback)
{
    // The callback runs before this returns, or not at all while no scheme fits, as before the
    // schemes have arrived. Its argument points into the desk's own list: copy what has to last.
    if (const TournamentPrizeScheme* scheme = prizeSchemeFor(tournaments->prizeSchemes(), players))
        callback(*scheme);
}

bool ZumoraGame::isTournamentWinner(std::int64_t rank)
{
    return tournaments->isTournamentWinner(rank);
}

bool ZumoraGame::pendingCheckForTournamentResults()
{
    return tournaments->pendingCheckForTournamentResults();
}

void ZumoraGame::checkForWonTournaments() { tournaments->checkForWonTournaments(); }

// --- this edition

bool ZumoraDovelGame::showTournamentWonDialogWithRank(int rank, int prize, int game,
                                                      const std::string&)
{
    return screens::showTournamentsResult(rank, prize, game);
}

std::string ZumoraDovelGame::tournamentPictureId(const std::string& userId, int game)
{
    // The account is the id without its prefix. An "fb" id that is no account ends up with an
    // empty string below.
    if (userId.starts_with("fb") && FBFileDownloader::isAccount(userId.substr(2)))
        return userId.substr(2);
    // A player known by his device alone is shown with the picture of the game he plays.
    return userId.starts_with("dv") ? gamePictureId(game) : std::string();
}

std::string ZumoraDovelGame::gamePictureId(int game)
{
    // Numbers below 0 or from `noGame` on have no picture.
    return game >= 0 && game < noGame
        ? Defaults::getInstance().shareImagePath() + gameFeedImage(game)
        : std::string();
}
