// The jackpot that all players share. Its record is read from the backend every so often; how it
// grows and what it pays stands in JackpotInfo.h.

#include "base/Lookup.h"
#include "base/Random.h"
#include "base/Strings.h"
#include "edition/AppInfo.h"
#include "game/Screens.h"
#include "game/ZumoraDovelGame.h"
#include "game/contests/JackpotInfo.h"
#include "platform/android/CurrentDevice.h"
#include "remote/Defaults.h"
#include "remote/RefreshTime.h"
#include "stage/Stage.h"
#include "stage/Timers.h"

#include <algorithm>

namespace {

// Stored in the note of an owed jackpot, by which paidFromEarlierRun knows it again. Notes outlive
// the run, so with another text here the older ones would no longer be reported.
constexpr const char* jackpotSource = "Jackpot";
constexpr const char* refreshTimer = "ZumoraGame::RefreshJackpot";

std::unique_ptr<JackpotInfo> readJackpot(ParseHandle object, ZumoraGame& game)
{
    const auto whole = [object](const char* key) { return parse_GetValue(object, key).asInt64(); };
    const auto real = [object](const char* key) { return parse_GetValue(object, key).asFloat(); };
    auto info = std::make_unique<JackpotInfo>();
    info->incrementRate = whole("incrementRate");
    info->startValue = whole("startValue");
    info->maxValue = whole("maxValue");
    // The order of the text is kept, and it matters: the place in the list is the number of the
    // level, and levelOdds counts on the highest being first.
    for (const std::string& part : tokenize(parse_GetValue(object, "levels").asString(), ","))
        info->levels.push_back(Value(utils::atof(part)).asFloat());
    info->betCorrelation = real("betCorrelation");
    info->betContribution = real("betContribution");
    info->minBetWinPercentage = real("minBetWinPercentage");
    info->winOdds = whole("winOdds");
    info->startTime = parse_GetValue(object, "startTime").asDouble();
    info->winAmount = whole("winAmount");
    info->winLevel = parse_GetValue(object, "winLevel").asInt();
    info->game = game.gameForShortName(parse_GetValue(object, "game").asString());
    return info;
}

// "Ann S."
std::string shownName(ParseHandle user)
{
    const std::string last = parse_GetValue(user, "lastname").asString();
    std::string name = parse_GetValue(user, "firstname").asString();
    if (last.empty())
        return name;
    // One letter, however many bytes it has.
    std::size_t length = 1;
    // In UTF-8 the bytes that continue a letter have the form 10xxxxxx. "É" is 0xC3 0x89, so the
    // length becomes 2; a plain "S" stays at 1.
    while (length < last.size() && (static_cast<unsigned char>(last[length]) & 0xC0) == 0x80)
        ++length;
    return name + " " + last.substr(0, length) + ".";
}

}

// Reads the jackpot at once and then at every interval. An interval of 0 or less means that
// nothing is started and nothing read. The timer is cancelled first, so that a repeated start
// takes over the new interval.
void ZumoraGame::startUpdatingJackpots()
{
    const float interval = Defaults::getInstance().jackpotRefreshRate();
    if (interval <= 0)
        return;
    stage::timers().cancel(this, refreshTimer);
    stage::timers().set(
        this, refreshTimer, [this](float) { refreshJackpots(); }, refreshTime(interval));
    refreshJackpots();
}

void ZumoraGame::stopUpdatingJackpots() { stage::timers().cancel(this, refreshTimer); }

// Does nothing by itself; the query is in ZumoraDovelGame's method of the same name.
void ZumoraGame::refreshJackpots() {}

// Asks for one record together with its last winner, whose name and id takeJackpot needs. After an
// error or an empty answer the former record stays in use.
void ZumoraDovelGame::refreshJackpots()
{
    const ParseHandle query = parse_Query("Jackpot");
    parse_IncludeKey(query, "lastWinner");
    parse_SetLimit(query, 1);
    parse_FindObjects(query,
                      [this](const std::vector<ParseHandle>& found, const ParseError* error) {
                          if (error)
                              parse_log(error, "ZumoraDovelGame::refreshJackpots");
                          else if (!found.empty())
                              takeJackpot(found.front());
                      });
}

void ZumoraDovelGame::takeJackpot(ParseHandle object)
{
    // The first look after an absence doesn't tell old news.
    const bool wasHere = sessionActive;
    // Set only after `wasHere` has kept the old value, so the first record taken while the stage
    // is animating still counts as old news.
    if (stage::Stage::current().isAnimating())
        sessionActive = true;

    auto fresh = readJackpot(object, *this);
    // A later start time means that a new round has begun since the last look, so somebody has
    // won. This needs the former record, which is why it is replaced only afterwards.
    if (wasHere && jackpots && jackpots->startTime < fresh->startTime) {
        const ParseHandle winner = parse_GetObject(object, "lastWinner");
        screens::showWonJackpot(parse_GetValue(winner, "facebookId").asString(), shownName(winner),
                                fresh->winAmount, std::min(fresh->game, noGame));
    }
    jackpots = std::move(fresh);
    // Comes after the exchange, so whoever answers it by asking for values gets the new ones.
    CurrentDevice::forceDispatchEvent("JACKPOT_INFO_UPDATED");
}

std::int64_t ZumoraDovelGame::jackpotValueForLevel(int level)
{
    if (!jackpots)
        return 0;
    // parseServerTimeDiff corrects the device's clock. A negative result does no harm to the sum,
    // as valueForLevel counts it as 0.
    const double elapsed = currentTime() - jackpots->startTime + parseServerTimeDiff();
    return jackpots->valueForLevel(level, elapsed, Defaults::getInstance().jackpotMultiplier());
}

bool ZumoraDovelGame::jackpotsBetReported(int bet)
{
    // No record means no win. A chance of 1 or more beats practically every draw, and 0.01 about
    // one in a hundred.
    return jackpots && jackpots->chanceOfBet(bet) > randf(0, 1);
}

std::vector<float> ZumoraDovelGame::levelsWinOddsWithTotalBet(std::int64_t totalBet)
{
    // Without a record the odds are empty; drawnJackpotLevel then gives -1 and the amount owed is
    // 0.
    return jackpots ? jackpots->levelOdds(totalBet, jackpotValueForLevel(0)) : std::vector<float>();
}

// Until the wheel has stopped the player is owed what it might give.
OwedCoins ZumoraDovelGame::oweJackpot(std::int64_t totalBet)
{
    // The level is drawn here, before the wheel is shown. The level and the game go into the
    // details because paidFromEarlierRun has nothing else to tell the backend from if the coins
    // are paid in a later run.
    const int level = drawnJackpotLevel(levelsWinOddsWithTotalBet(totalBet), randf(0, 1));
    return {jackpotValueForLevel(level),
            jackpotSource,
            {{"level", level}, {"game", shortNameForGame(currentGame)}}};
}

// Notes with other sources need no report. The game comes from the note, since currentGame may be
// another one by now.
void ZumoraDovelGame::paidFromEarlierRun(const OwedCredits::Owed& owed)
{
    if (owed.source == jackpotSource)
        reportJackpot(owed.coins, valueOr(owed.details, "level", 0), textOf(owed.details, "game"));
}

void ZumoraDovelGame::payJackpot(std::int64_t totalBet, OwedCoins owed)
{
    screens::playJackpotWheel(totalBet, owed);
}

void ZumoraDovelGame::payJackpotLevel(int level, OwedCoins owed, bool notify)
{
    // A win that is no longer due is neither paid nor announced nor reported a second time.
    if (!owed.isDue())
        return;
    // The event and the report both use the amount that was really paid.
    const std::int64_t amount = owed.pay();
    if (notify) {
        ValueMap won{{"winAmount", amount}, {"level", level}};
        CurrentDevice::forceDispatchEvent("JACKPOT_WON", &won);
    }
    reportJackpot(amount, level, shortNameForGame(currentGame));
}

void ZumoraDovelGame::reportJackpot(std::int64_t amount, int level, const std::string& shortName)
{
    parse_CallFunc("jackpotWon",
                   {{"winAmount", amount},
                    {"game", shortName},
                    {"level", level},
                    {"version", AppInfo::getInstance().appVersion},
                    {"platform", CurrentDevice::platform()}},
                   [this](ParseHandle, const ParseError* error) {
                       // An error is only logged, and the rest happens all the same. The start
                       // lies a minute ahead: set at 1000 it is 1060, so a fresh record that
                       // starts at 1005 isn't later and takeJackpot doesn't show the player his
                       // own win.
                       if (error)
                           parse_log(error, "ZumoraDovelGame::payJackpotLevel");
                       // The pot starts anew here, too, and the own win is no news.
                       if (jackpots)
                           jackpots->startTime = currentTime() + 60;
                       // Asked for last, so that its answer is compared with the start time set
                       // above.
                       refreshJackpots();
                   });
}
