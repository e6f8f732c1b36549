// What the player does in one machine, as the backend hears it, and the machines' definitions.

#include "base/Strings.h"
#include "edition/AppInfo.h"
#include "game/ZumoraGame.h"
#include "platform/android/CurrentDevice.h"
#include "remote/Defaults.h"
#include "shell/scenes/SceneProtocol.h"
#include "slot/engine/DefinitionMacros.h"
#include "slot/engine/Game.h"
#include "stage/Stage.h"
#include "stage/device/Files.h"

#include <algorithm>

// The session gets the bet with its ante, but tournaments and the backend's statistics get the
// stake without it: a bet of 100 with an ante of 20 counts there as 80. With a bet of 0 the stake
// is 0 as well, so that an ante can't make it negative.
void ZumoraGame::reportBet(int bet, std::int64_t, int ante)
{
    session.addBet(bet, ante, Game::sharedGame().bet(), AppInfo::getInstance().targetPayout);
    const int stake = bet > 0 ? bet - ante : 0;
    tournamentsBetReported(stake);
    reportGameStatAtOnce(0, stake);
}

void ZumoraGame::reportWin(std::int64_t win)
{
    session.addWin(win, Game::sharedGame().bet());
    tournamentsWinReported(win);
    reportGameStatAtOnce(win, 0);
}

// Sends one event by itself, beside the sums of `dumpGameSessionStats`. The callers fill in either
// the win or the bet and leave the other at 0, so adding up the events counts nothing twice.
void ZumoraGame::reportGameStatAtOnce(std::int64_t win, int bet)
{
    const std::string game = shortNameForGame(currentGame);
    // Tuning turns this on by machine: the short code must be an entry of the comma-separated
    // list. A machine without a short code isn't reported.
    const auto listed = tokenize(Defaults::getInstance().reportGameStatAtOnce(), ",");
    if (game.empty() || std::ranges::find(listed, game) == listed.end())
        return;
    const SceneProtocol* scene = SceneProtocol::runningScene();
    parse_CallFunc("registerDetailedGameStat",
                   {{"game", game},
                    {"bet", bet},
                    {"win", win},
                    {"betPerLine", Game::sharedGame().bet()},
                    {"IDFA", CurrentDevice::deviceID()},
                    {"platform", CurrentDevice::platform()},
                    {"version", AppInfo::getInstance().appVersion},
                    {"scene", scene ? scene->sceneName() : std::string()}},
                   [](ParseHandle, const ParseError*) {});
}

void ZumoraGame::dumpGameSessionStats()
{
    // Taking the session and emptying it is one step, so a second call finds 0 spins and sends
    // nothing. It is emptied also when there was no spin to report.
    const SessionStatistics played = std::exchange(session, {});
    if (played.spins == 0)
        return;
    parse_CallFunc("registerGameSessionStats",
                   {{"game", shortNameForGame(currentGame)},
                    {"bet", played.stakes},
                    {"win", played.wins},
                    {"bet1", played.normalisedStakes},
                    {"win1", played.normalisedWins},
                    {"spins", played.spins},
                    {"platform", CurrentDevice::platform()},
                    {"version", AppInfo::getInstance().appVersion}},
                   [](ParseHandle, const ParseError*) {});
    // A new player plays with the coins that he was given.
    trackMIMO(newPlayer ? "InitialCredits" : "RTP", played.wins - played.stakes, played.spins);
    // The antes go out as a loss of their own with a count of 1, however many spins they came
    // from.
    trackMIMO(newPlayer ? "InitialCredits" : "Jackpot", -played.antes, 1);
}

// `dumpGameSessionStats` empties the session, so this and the next two must be read before it.
double ZumoraGame::gameSessionPayout() const { return session.payout(); }

double ZumoraGame::gameSessionVolatility() const { return session.volatility(); }

std::pair<double, double> ZumoraGame::gameSessionConfidenceInterval(double z) const
{
    return session.confidenceInterval(z, AppInfo::getInstance().targetPayout);
}

ValueMap ZumoraGame::mathInfoForGame(int id)
{
    const std::string file = gameName(id) + "-math.plist";
    // A downloaded definition replaces the one of the same name as a whole; the two aren't merged.
    const std::string downloaded = udocs(file);
    ValueMap definition
        = stage::files().readMap(stage::files().exists(downloaded) ? downloaded : file);

    // Tuned values replace whole top-level entries, so a tuned "Define" must bring all the names
    // that the definition uses. They go in before the names are expanded and can therefore use
    // them too.
    ValueMap overrides;
    map_get(Defaults::getInstance().gameParameters(), shortNameForGame(id), overrides);
    for (auto& [key, value] : overrides)
        definition.insert_or_assign(key, std::move(value));

    ValueMap defines;
    if (!map_get(definition, "Define", defines))
        return definition;
    Value expanded(std::move(definition));
    replaceDefines(expanded, defines);
    return expanded.asMap();
}

void ZumoraGame::pruneMemoryUsage() { stage::Stage::current().purgeCachedData(); }
