// Coins, experience and levels.

#include "base/Formats.h"
#include "base/Random.h"
#include "edition/AppInfo.h"
#include "game/ZumoraDovelGame.h"
#include "game/coins/Claims.h"
#include "game/coins/Rounding.h"
#include "game/record/Levels.h"
#include "game/record/State.h"
#include "platform/android/Analytics.h"
#include "platform/android/CurrentDevice.h"
#include "platform/android/PluginFacebook.h"
#include "platform/android/UserDefaults.h"
#include "remote/Defaults.h"
#include "shell/Config.h"
#include "slot/engine/Capped.h"
#include "slot/engine/Game.h"
#include "slot/engine/Slot.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

void ZumoraGame::addCredits(std::int64_t amount, const std::string& source, bool notify)
{
    Game::sharedGame().addCredits(amount);
    State::getInstance().writeState();
    if (notify)
        CurrentDevice::forceDispatchEvent("ZK_CREDITS_CHANGED");
    // "RTP" coins are reported as a win, "Testing" coins not at all, and those of any other source
    // go to trackMIMO as one event.
    if (source == "RTP")
        reportWin(amount);
    else if (source != "Testing")
        trackMIMO(source, amount, 1);
}

// Nothing while the disk is full: what can't be crossed off there would be paid by each run.
void ZumoraGame::payOwedCredits()
{
    // Tries a save first, so that the loop's question is about the disk as it is now. It is asked
    // again before each note, so a disk that fills up midway leaves the remaining notes for
    // another run.
    userDefaults_Synchronize();
    while (!userDefaults_LastSaveFailed()) {
        const auto owed = owedCredits.takeFromEarlierRun();
        if (!owed)
            return;
        // The note is gone either way, but only coins that were really credited are reported as
        // paid.
        if (creditOwed(*owed, true))
            paidFromEarlierRun(*owed);
    }
}

bool ZumoraGame::creditOwed(const OwedCredits::Owed& owed, bool notify)
{
    // This comes first because addCredits writes the record: the spin, gift or points then go into
    // the same save as the coins.
    const bool isDue = claims::redeem(owed.details);
    if (isDue)
        addCredits(owed.coins, owed.source, notify);
    else
        State::getInstance().writeState(); // without the note
    return isDue;
}

void ZumoraGame::trackMIMO(const std::string& source, std::int64_t coins, int events)
{
    parse_CallFunc("trackMIMO",
                   {{"platform", CurrentDevice::platform()},
                    {"version", AppInfo::getInstance().appVersion},
                    {"source", source},
                    {"coins", coins},
                    {"events", events}},
                   [](ParseHandle, const ParseError* error) {
                       if (error)
                           parse_log(error, "ZumoraGame::trackMIMO");
                   });
}

std::int64_t ZumoraGame::xp() const { return State::getInstance().xp; }

float ZumoraGame::currentBetToXPRule()
{
    // Read once and kept; a table that comes out empty is read again on the next call.
    if (betToXPRules.empty())
        betToXPRules = readXPRules(Defaults::getInstance().betToXPRules());
    return xpFactor(betToXPRules, xp());
}

std::int64_t ZumoraGame::convertXPToBet(std::int64_t xp)
{
    // Called only to fill betToXPRules. Its result is for the player's own XP, while the factor
    // needed here is for the parameter. A factor of 0.5 turns 100 XP into a bet of 200. XP below
    // 1, or a factor that isn't positive, gives 0, which also prevents a division by zero.
    currentBetToXPRule();
    const float factor = xpFactor(betToXPRules, xp);
    return xp < 1 || factor <= 0 ? 0 : Value(static_cast<double>(xp) / factor).asInt64();
}

int ZumoraGame::level() { return levelForXP(xp()); }

int ZumoraGame::levelForXP(std::int64_t xp)
{
    return levelOf(xp, [this](int level) { return levelUpLimitAt(level); });
}

float ZumoraGame::levelProgress()
{
    // A level runs from the limit before it to its own: with limits of 1000 and 3000, 1500 XP
    // gives 0.25.
    const int reached = level();
    const auto start = static_cast<double>(levelUpLimitAt(reached - 1));
    const auto end = static_cast<double>(levelUpLimitAt(reached));
    const double done = (static_cast<double>(xp()) - start) / (end - start);
    // Asking whether it is below 1 also catches equal limits: their infinity or NaN fails the test
    // and ends as 1.
    return done < 1 ? static_cast<float>(done) : 1;
}

std::int64_t ZumoraGame::valueWithSlope(std::int64_t value, float slope)
{
    return coinsForLevel(value, slope, level());
}

std::int64_t ZumoraGame::round(std::int64_t value) { return roundedCoins(value); }

std::int64_t ZumoraGame::prob_rnd(double value) { return coinsRoundedByChance(value, randf(0, 1)); }

std::string ZumoraGame::fmt_time(double seconds, bool compact)
{
    // A result such as "45 secs" is read back as 45 and put into the localized text; other results
    // pass as they are.
    const std::string time = formatTime(seconds, compact);
    // The last minute is told in words.
    return time.ends_with(" secs") ? fillText(LocalizedString("%d secs"), {std::stoi(time)}) : time;
}
std::string ZumoraGame::fmt_num(std::int64_t value) { return formatNum(value); }
std::string ZumoraGame::fmt_money(std::int64_t value) { return formatNum(value); }
std::string ZumoraGame::fmt_size(std::int64_t value, bool label, int decimals)
{
    return formatSize(value, label, decimals);
}
std::string ZumoraGame::fmt_ord(int place) { return formatOrd(place); }

// --- this edition

std::int64_t ZumoraDovelGame::levelUpLimitAt(int index) { return levelUpLimit(index); }

std::int64_t ZumoraDovelGame::levelUpCoinsReward()
{
    Defaults& tuning = Defaults::getInstance();
    // Goes by the level of this moment, so reportBet has to raise the XP before it asks.
    return round(levelUpCoins(level(), tuning.levelUpFixedPrizes(),
                              tuning.levelUpPrizeXPPercentage(), levelUpLimit));
}

int ZumoraDovelGame::levelUpZRPointsReward(int status)
{
    Defaults& tuning = Defaults::getInstance();
    return Value(statusMultiplier(status) * static_cast<float>(tuning.zumoraRewardsLevelUpPoints()))
        .asInt();
}

BetRewards ZumoraDovelGame::reportBet(int bet, Slot& slot)
{
    BetRewards rewards;
    State& state = State::getInstance();
    // Taken before the bet is reported, so the level-up points go by the status the player had
    // until then.
    const int oldStatus = zrStatus();
    if (bet > 0 && jackpotsBetReported(bet))
        rewards.jackpot = oweJackpot(bet);

    const int oldLevel = level();
    state.xp = cappedSum(
        state.xp, xpForBet(bet, Defaults::getInstance().xpMultiplier(), currentBetToXPRule()));
    const int newLevel = level();
    if (newLevel > oldLevel) {
        // A bet that jumps several levels owes one reward, that of the level reached. Making the
        // note doesn't save it; writeState below does, so the new XP and the coins owed for it
        // reach the record together.
        rewards.levelUp = OwedCoins(levelUpCoinsReward(), "LevelUp",
                                    claims::level(levelUpZRPointsReward(oldStatus)));
        fbAppEvents_LogEvent("fb_mobile_level_achieved");
        adjust_LogEvent("Level Achieved");
        if (newLevel == 5) {
            fbAppEvents_LogEvent("fb_mobile_achievement_unlocked");
            adjust_LogEvent("Level 5 Reached");
        }
    }
    // Has to follow the note: coins() answers the reward only once it is owed, and 0 when there
    // was no level-up.
    ZumoraGame::reportBet(bet, rewards.levelUp.coins(), slot.anteBet());
    state.writeState();
    Config::getInstance().registerLastPlayedGame(shortNameForGame(currentGame), bet);
    return rewards;
}

void ZumoraDovelGame::reportWin(std::int64_t win) { ZumoraGame::reportWin(win); }
