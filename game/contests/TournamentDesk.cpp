/*
 * Holds the player's ticket for the running tournament and pays what he has won in finished ones.
 * A timer calls refreshTournamentTicket, which ends, creates, saves or fetches the ticket as its
 * state demands; an answer from the backend counts only if it still fits the ticket or the
 * entrant. Leaving a tournament starts another timer for its results. These lead through nextPrize
 * to payPrize, and a prize is deleted at the backend only after the player's record is saved.
 */
#include "game/contests/TournamentDesk.h"

#include "game/ZumoraGame.h"
#include "game/contests/TournamentTicket.h"
#include "game/record/State.h"
#include "platform/android/CurrentDevice.h"
#include "platform/android/UserDefaults.h"
#include "remote/Defaults.h"
#include "remote/RefreshTime.h"
#include "shell/PopUpManager.h"
#include "stage/Timers.h"

#include <algorithm>

namespace {

constexpr const char* refreshTimer = "ZumoraGame::RefreshTournament";
constexpr const char* endTimer = "ZumoraGame::invalidateTournamentTicket";
constexpr const char* resultsTimer = "ZumoraGame::checkForWonTournaments";
constexpr const char* resultsPopUp = "TournamentsResults";
constexpr const char* resultsKey = "CheckTournamentResults"; // some are still to be looked for

int playersIn(ParseHandle tournament) { return parse_GetValue(tournament, "playerCount").asInt(); }

// The answers of the backend come late, when the ticket may be gone or replaced. Comparing ids
// tells whether an answer is still about the present one.
bool isTicket(TournamentTicket* ticket, const std::string& id)
{
    return ticket && parse_GetObjectId(ticket->serverObject()) == id;
}

// The other players and the player himself go through this one form, so that setPlayersData gets
// equal entries.
ValueMap playerOf(ParseHandle ticket)
{
    ValueMap player;
    for (const char* key : {"win", "bet", "userId", "game"})
        player[key] = parse_GetValue(ticket, key);
    return player;
}

// The player has changed his account in the middle of a tournament. When he changes back nothing
// counts twice: of his two tickets it is the better one that counts, as with his records.
void carryWinOver(const TournamentTicket& from, TournamentTicket& to)
{
    // Only the difference is added: 500 on the old ticket and 300 on the new one give 200 more, so
    // 500. With 300 and 500 nothing changes. Tickets of different tournaments are left alone.
    const std::int64_t lead = std::int64_t{from.win()} - to.win();
    if (lead > 0
        && parse_GetObjectId(from.getActiveTournament())
            == parse_GetObjectId(to.getActiveTournament()))
        to.reportWin(lead);
}

// A won tournament as the player's record keeps it.
ValueMap prizeOf(ParseHandle result)
{
    // hasWonTournament compares and addWonTournament stores this same form. A field added or
    // changed here could make prizes that are already recorded look new.
    return {{"prize", parse_GetValue(result, "amount").asInt()},
            {"rank", parse_GetValue(result, "rank").asInt()},
            {"game", parse_GetValue(result, "game").asInt()},
            {"name", parse_GetValue(parse_GetObject(result, "info"), "name").asString()},
            {"date", DateTime{parse_GetObjectCreatedAt(result)}}};
}

}

TournamentDesk::TournamentDesk(ZumoraGame& game): game(game) {}

// The functions of the timers hold `this`, so none of them may run after the desk is gone.
TournamentDesk::~TournamentDesk() { stage::timers().cancelAll(this); }

// --- the ticket

void TournamentDesk::tournamentsWinReported(std::int64_t win)
{
    if (!game.tournamentsEnabled() || win <= 0 || !ticket)
        return;
    ticket->reportWin(win);
    // Marks the ticket as not yet saved; the next refresh sends it.
    tournamentTicketUpdating = true;
}

void TournamentDesk::tournamentsBetReported(int bet)
{
    // A bet alone doesn't mark the ticket for saving.
    if (game.tournamentsEnabled() && bet > 0 && ticket)
        ticket->reportBet(bet);
}

// Marks the ticket as unsaved, so that the refresh saves an existing one rather than only
// fetching. An interval of 0 or less leaves it at this single refresh.
void TournamentDesk::startUpdatingTournamentTicket()
{
    tournamentTicketUpdating = true;
    refreshTournamentTicket();
    stage::timers().cancel(this, refreshTimer);
    if (const float interval = Defaults::getInstance().tournamentRefreshRate(); interval > 0)
        stage::timers().set(
            this, refreshTimer, [this](float) { refreshTournamentTicket(); },
            refreshTime(interval));
}

void TournamentDesk::stopUpdatingTournamentTicket()
{
    // The timer goes first; otherwise its next turn would find no ticket and ask for a new one.
    stage::timers().cancel(this, refreshTimer);
    leaveTournament();
}

// Tournaments can be switched, their clock corrected and the player changed at any time.
void TournamentDesk::refreshTournamentTicket()
{
    if (!game.tournamentsEnabled()) {
        leaveTournament();
        return;
    }
    // May drop the ticket, so it has to come before the test below, which then asks for the next
    // tournament in the same turn.
    endTournamentWhenDue();
    // An old ticket of another entrant stays until the new one arrives, because carryWinOver needs
    // its win.
    if (!ticket || entrant != currentEntrant())
        createTournamentTicket();
    else if (tournamentTicketUpdating)
        saveTournamentTicket();
    else if (!Defaults::getInstance().tournamentRefreshOnlyDirty())
        fetchTournamentTicket();
}

TournamentDesk::Entrant TournamentDesk::currentEntrant() const
{
    // The second part is also what the backend is told as "testing". A change of either part calls
    // for another ticket.
    return {State::getInstance().userId(), !game.showTournaments()};
}

void TournamentDesk::saveTournamentTicket()
{
    const ParseHandle object = ticket->serverObject();
    if (parse_GetValue(object, "game").asInt() != game.currentGame)
        parse_SetValue(object, "game", game.currentGame);
    // The id and the win are those of the moment of saving. If the win was 300 then and is 450
    // when the answer comes, the ticket stays marked and is saved again at the next turn. After a
    // failure the mark isn't touched, so that is tried again as well.
    const auto saved = [this, id = parse_GetObjectId(object),
                        win = ticket->win()](bool succeeded, const ParseError* error) {
        if (error)
            parse_log(error, "ZumoraGame::refreshTournamentTicket");
        // He may have won more meanwhile. And who holds a prize tells the others at every turn that
        // he is still there.
        if (succeeded && isTicket(ticket.get(), id))
            tournamentTicketUpdating = ticket->win() != win || isTournamentWinner(ticket->rank());
        // The others are fetched after the save, whether it has succeeded or not. If the ticket is
        // gone by then, fetchTournamentTicket returns by itself.
        fetchTournamentTicket();
    };
    parse_SaveEventually(object, saved);
}

void TournamentDesk::createTournamentTicket()
{
    // An answer for an entrant who has changed meanwhile is dropped. After that, as after an
    // error, the next refresh finds the ticket still missing or of the wrong entrant and asks
    // again.
    const auto answered
        = [this, asking = currentEntrant()](ParseHandle answer, const ParseError* error) {
              if (error)
                  parse_log(error, "ZumoraGame::createTournamentTicket");
              else if (game.tournamentsEnabled() && asking == currentEntrant())
                  takeTournamentTicket(parse_AsVector(answer));
          };
    parse_CallFunc("createTournamentTicket",
                   {{"userId", game.tournamentsUserId()},
                    {"xp", game.xp()},
                    {"game", game.currentGame},
                    {"testing", !game.showTournaments()}},
                   answered);
    queryPrizeSchemes();
}

// The ticket and its tournament.
void TournamentDesk::takeTournamentTicket(const std::vector<ParseHandle>& objects)
{
    // The backend's clock may lag behind: it gives the old ticket once more.
    if (objects.size() < 2 || secondsLeft(objects[1]) <= 0)
        return;
    // Set even when the ticket turns out to be the same. Otherwise every refresh would see a
    // difference and ask for a ticket again.
    entrant = currentEntrant();
    if (isTicket(ticket.get(), parse_GetObjectId(objects[0])))
        return; // this one may have wins that the backend doesn't know yet
    auto taken = std::make_unique<TournamentTicket>(objects[0]);
    taken->setActiveTournament(objects[1]);
    // The old ticket must still exist here, as the assignment below destroys it.
    if (ticket)
        carryWinOver(*ticket, *taken);
    ticket = std::move(taken);
    // Stored on the device, so that the results are still looked for when the program ends before
    // the tournament does. endResultsCheck takes it back.
    userDefaults_SetValueForKey(resultsKey, true);
    userDefaults_Synchronize();
    // Leads back into the refresh, which now finds ticket and entrant in order, sets the timer for
    // the end and saves.
    startUpdatingTournamentTicket();
}

void TournamentDesk::fetchTournamentTicket()
{
    if (!ticket || !ticket->getActiveTournament())
        return;
    constexpr int most = 1000;
    const int wanted = Defaults::getInstance().tournamentQueryLimit();
    // A wanted 200 becomes 201; from 1000 on it stays at 1000.
    const int limit = wanted < most ? wanted + 1 : most;

    const std::string id = parse_GetObjectId(ticket->serverObject());
    const ParseHandle query = parse_Query("TournamentTicket");
    // The own ticket is left out because takeTournamentPlayers adds it from the object held here,
    // which may be ahead of the backend.
    parse_WhereKeyIsNotEqualTo(query, "objectId", id);
    parse_WhereKeyIsEqualTo(query, "tournamentId",
                            parse_GetObjectId(ticket->getActiveTournament()));
    parse_IncludeKey(query, "tournament");
    parse_IncludeKey(query, "tournament.info");
    parse_SetLimit(query, limit);
    parse_SelectKeys(query, {"userId", "bet", "win", "tournament", "game"});
    // When not all players fit into the limit, the ones with the highest wins must be among those
    // that come. Below it everybody comes and the order doesn't matter.
    if (playersIn(ticket->getActiveTournament()) >= limit)
        parse_OrderByDescending(query, "win");
    parse_FindObjects(query,
                      [this, id](const std::vector<ParseHandle>& found, const ParseError* error) {
                          if (error)
                              parse_log(error, "ZumoraGame::fetchTournamentTicket");
                          else if (isTicket(ticket.get(), id))
                              takeTournamentPlayers(found);
                      });
}

// One of the tickets has no player: it brings the tournament up to date.
void TournamentDesk::takeTournamentPlayers(const std::vector<ParseHandle>& tickets)
{
    ValueList players;
    ParseHandle tournament = nullptr;
    for (const ParseHandle found : tickets) {
        if (!parse_GetValue(found, "userId").asString().empty())
            players.emplace_back(playerOf(found));
        else if (const ParseHandle news = parse_GetObject(found, "tournament"))
            tournament = news;
    }
    // Added last and in any case, so the list has at least the player himself.
    players.emplace_back(playerOf(ticket->serverObject()));
    ticket->setPlayersData(players);
    if (tournament)
        ticket->setActiveTournament(tournament);
}

// --- the end of a tournament

double TournamentDesk::secondsLeft(ParseHandle tournament) const
{
    return game.timeLeftAndProgressForActiveTournament(tournament).first;
}

void TournamentDesk::registerTournamentFinishedCallbacks()
{
    // The restart brings about a refresh, which looks at the end and sets its timer anew. Without
    // a ticket there is no end to wait for.
    if (ticket)
        startUpdatingTournamentTicket();
}

// It looks again when the end should have come: that may have been put off.
void TournamentDesk::endTournamentWhenDue()
{
    // Every refresh comes through here, so the old timer has to go before one with the present
    // time left is set. An end that was moved is followed that way.
    stage::timers().cancel(this, endTimer);
    if (!ticket)
        return;
    const double left = secondsLeft(ticket->getActiveTournament());
    if (left > 0) {
        stage::timers().setOnce(this, endTimer, static_cast<float>(left),
                                [this] { endTournamentWhenDue(); });
        return;
    }
    // The event comes when the ticket is already gone, so whoever answers it no longer finds the
    // old tournament.
    leaveTournament();
    CurrentDevice::forceDispatchEvent("TOURNAMENT_OVER");
}

// What he has won so far counts, and its results are looked for when they are there.
void TournamentDesk::leaveTournament()
{
    if (!ticket)
        return;
    // Read before the reset, since the tournament is reached through the ticket.
    const double left = secondsLeft(ticket->getActiveTournament());
    parse_SaveEventually(ticket->serverObject(), [](bool, const ParseError*) {});
    ticket.reset();
    stage::timers().cancel(this, resultsTimer);
    // With 120 seconds left and a delay of 30 the look comes after 150 seconds; a tournament that
    // is over adds nothing or a little less than nothing to the delay. Leaving another tournament
    // before that replaces the timer.
    stage::timers().setOnce(this, resultsTimer,
                            static_cast<float>(left)
                                + Defaults::getInstance().tournamentCheckResultsDelay(),
                            [this] { checkForWonTournaments(); });
}

// --- what can be won

void TournamentDesk::queryPrizeSchemes()
{
    // The rows are asked for once, however many tickets are created. A failure resets the flag, so
    // the next createTournamentTicket asks again.
    if (std::exchange(prizeSchemesRequested, true))
        return;
    const ParseHandle query = parse_Query("TournamentPrizeScheme");
    parse_SetLimit(query, 1000);
    // addPrize gets the maxRank of a row but not its minRank, so the rows are handed over sorted
    // by it within their minPlayers.
    parse_OrderByAscending(query, "minPlayers");
    parse_AddAscendingOrder(query, "minRank");
    parse_FindObjects(query, [this](const std::vector<ParseHandle>& rows, const ParseError* error) {
        if (error) {
            parse_log(error, "ZumoraGame::queryPrizeSchemes");
            prizeSchemesRequested = false;
            return;
        }
        for (const ParseHandle row : rows)
            addPrize(schemes, parse_GetValue(row, "minPlayers").asInt(),
                     parse_GetValue(row, "maxPlayers").asInt(),
                     {parse_GetValue(row, "maxRank").asInt(),
                      parse_GetValue(row, "percentage").asFloat()});
    });
}

// False without a ticket or its tournament. The number of players matters, as the schemes differ
// by it.
bool TournamentDesk::isTournamentWinner(std::int64_t rank) const
{
    return ticket && ticket->getActiveTournament()
        && isPrizeRank(schemes, playersIn(ticket->getActiveTournament()), rank);
}

// --- what was won

bool TournamentDesk::pendingCheckForTournamentResults() const
{
    return userDefaults_GetValueForKey(resultsKey) == Value(true);
}

void TournamentDesk::checkForWonTournaments()
{
    // The backend isn't asked when tournaments aren't shown. The pop-up gets its answer at once
    // all the same.
    if (!game.showTournaments()) {
        PopUpManager::getInstance().setConditionsFulfilled(resultsPopUp, false);
        return;
    }
    parse_CallFunc("findWonTournaments", {}, [this](ParseHandle answer, const ParseError* error) {
        if (error)
            parse_log(error, "ZumoraGame::checkForWonTournaments");
        // An error counts as an empty list: nothing is paid, and the check stays pending for
        // another time.
        const auto pay = nextPrize(error ? std::vector<ParseHandle>() : parse_AsVector(answer));
        PopUpManager& popUps = PopUpManager::getInstance();
        // While pop-ups are being collected the payment waits as the action of its pop-up, which
        // is set before the condition is declared fulfilled. Otherwise it happens right now.
        if (!popUps.isCollecting()) {
            pay();
            return;
        }
        popUps.setPopUpAction(resultsPopUp, pay);
        popUps.setConditionsFulfilled(resultsPopUp, true);
    });
}

// Pays the first prize that the player hasn't had; the next one waits for the next look.
std::function<bool()> TournamentDesk::nextPrize(const std::vector<ParseHandle>& results)
{
    std::vector<KeptParseObject> paid; // and not forgotten yet
    std::vector<ParseHandle> due;
    for (const ParseHandle result : results) {
        if (parse_GetValue(result, "amount").asInt() < 1)
            continue;
        // A prize that is recorded here but still known to the backend was paid without being
        // deleted there. It is only to be forgotten, not paid again.
        if (State::getInstance().hasWonTournament(prizeOf(result)))
            paid.push_back(parse_Keep(result));
        else
            due.push_back(result);
    }
    // With two due prizes this is false: the first is paid, the check stays pending, and the next
    // look finds the second as the last one.
    const bool isLast = due.size() == 1 && paid.empty();
    // When nothing is due, this also ends the check, even if `paid` is empty because all amounts
    // were below 1. An empty list of results doesn't end it.
    if (!results.empty() && (due.empty() || !paid.empty()))
        forgetPrizes(std::move(paid), due.empty());
    if (due.empty())
        return [] { return false; };
    // The function may run long after the answer has been handled, so it keeps the result itself.
    return [this, result = parse_Keep(due.front()), isLast] { return payPrize(result, isLast); };
}

bool TournamentDesk::payPrize(const KeptParseObject& result, bool isLast)
{
    State& state = State::getInstance();
    const ValueMap prize = prizeOf(result.get());
    if (state.hasWonTournament(prize)) // another look was faster
        return false;
    // Recorded before anything else happens, because this is what the test above looks at. A
    // second function for the same prize then pays nothing.
    state.addWonTournament(prize);
    const int amount = prize.at("prize").asInt();
    game.addCredits(amount, "Tournament", true);
    forgetPrizes({result}, isLast);
    return game.showTournamentWonDialogWithRank(
        prize.at("rank").asInt(), amount, prize.at("game").asInt(), prize.at("name").asString());
}

// The backend knows of a prize until it has the player's record with the coins: the record on this
// device may still be exchanged for a richer one.
void TournamentDesk::forgetPrizes(std::vector<KeptParseObject> paid, bool areLast)
{
    // The deletion waits for the save. If the program ends in between, the next look finds the
    // prize at the backend and in the record, puts it among the paid ones and tries the deletion
    // again.
    State::getInstance().saveThen([this, paid = std::move(paid), areLast] {
        for (const KeptParseObject& prize : paid)
            parse_DeleteObjects({prize.get()});
        if (areLast)
            endResultsCheck();
    });
}

// Unless another tournament is running, whose results will be looked for.
void TournamentDesk::endResultsCheck()
{
    // A pending results timer means that a tournament was left whose results haven't been looked
    // for yet. The key then stays, also for the next run.
    if (!ticket && !stage::timers().isPending(this, resultsTimer))
        userDefaults_SetValueForKey(resultsKey, false);
}
