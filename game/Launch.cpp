// What the game does each time that the player comes and goes.

#include "base/Dates.h"
#include "edition/AppInfo.h"
#include "game/Screens.h"
#include "game/ZumoraDovelGame.h"
#include "game/contests/JackpotInfo.h"
#include "game/record/State.h"
#include "platform/android/AlertView.h"
#include "platform/android/Analytics.h"
#include "platform/android/CurrentDevice.h"
#include "remote/CampaignManager.h"
#include "remote/Defaults.h"
#include "remote/GameDownloader.h"
#include "shell/Config.h"
#include "shell/PopUpManager.h"
#include "shell/RatingPrompt.h"
#include "slot/scenes/wheels/DailySpinPrizes.h"
#include "stage/Timers.h"
#include "stage/device/Files.h"
#include "ui/text/LocalizedString.h"

#include <algorithm>

namespace {

constexpr const char* catchUpTimer = "ZumoraGame::catchUp";

void removeStaleCampaignFiles()
{
    const CampaignManager& campaigns = CampaignManager::getInstance();
    const std::vector<std::string> available = campaigns.availableCampaigns();
    // The name made from an empty campaign is the part that all schedule files end with. Cutting
    // it off a file's name gives the campaign; a file with just this name has none and is skipped.
    const std::string ending = CampaignManager::schedulleFileNameFrom("");
    for (const std::string& file : CurrentDevice::getFolderContent(udocs(""))) {
        if (!file.ends_with(ending) || file == ending)
            continue;
        const std::string campaign = file.substr(0, file.size() - ending.size());
        if (std::ranges::count(available, campaign) > 0)
            continue;
        // The schedule file is how a campaign is recognized, but all the campaign's files go with
        // it, as far as they are there.
        for (const std::string& stale : campaigns.allFileNamesFrom(campaign))
            if (stage::files().exists(udocs(stale)))
                stage::files().remove(udocs(stale));
    }
}

// Deals the prizes only to see whether there are any, so that nobody is called back to a wheel
// that doesn't exist.
bool isThereADailySpin()
{
    Defaults& tuning = Defaults::getInstance();
    return DailySpinPrizes::deal(
               {.prizes = tuning.dailySpinPrizes(), .maxDays = tuning.dailySpinMaxDays()})
        .has_value();
}

void remind(const char* text, double seconds, const std::string& sound)
{
    // With no time left the bonus is waiting already, and there is nothing to announce.
    if (seconds > 0)
        CurrentDevice::scheduleNotificationWithMessage(LocalizedString(text),
                                                       static_cast<float>(seconds), sound,
                                                       NotificationCategory::Reminder);
}

}

void ZumoraGame::performLaunchTasks(bool fromForeground)
{
    // The reminders were for a player who is away.
    CurrentDevice::cancelAllNotifications();
    // Makes catchUp ask for the server's time again, as the device's clock may have been changed
    // meanwhile.
    isClockCompared = false;
    catchUp();
    State& state = State::getInstance();
    if (fromForeground)
        state.readParseState([] {}); // gifts wait for it
    // Set by the first real start and never cleared here. A return to the foreground before that
    // leaves the gift's code where it is.
    canTakeGifts |= !fromForeground;
    // A gift that came with a notification or link goes first; the backend is asked for another
    // only when there was none to take.
    if (!checkNotificationData())
        askForAddressedGift();

    if (fromForeground) {
        registerTournamentFinishedCallbacks();
        RatingPrompt_AppEnteredForeground();
    } else {
        RatingPrompt_AppLaunched();
        state.whenMerged([this] {
            resumePurchases(); // which must still see the gifts that are owed for them
            payOwedCredits();
        });
        // Purchases don't wait for the merge. They are resumed once more after it, ahead of the
        // owed coins.
        resumePurchases();
    }
    state.saveParseState(false);
    CurrentDevice::requestTrackingAuthorizationWithCompletionHandler([](bool) {});
    checkAppAllowed();
}

// What the start had to do without: it is fetched as soon as there is a network, and asked for
// again when no answer comes.
void ZumoraGame::catchUp()
{
    if (GameDownloader::getInstance().internetConnectionStatus()) {
        if (!isClockCompared)
            queryParseServerTime();
        if (isWithoutUser)
            logInLate();
    }
    constexpr float untilAskedAgain = 60;
    // Each return to the foreground comes through here too, so the old timer goes first and no
    // more than one is pending. Without a network, setting the timer is all that happens. It rings
    // after 60 seconds and goes on only while the clock or the user is still missing.
    stage::timers().cancel(this, catchUpTimer);
    stage::timers().setOnce(this, catchUpTimer, untilAskedAgain, [this] {
        if (!isClockCompared || isWithoutUser)
            catchUp();
    });
}

void ZumoraGame::appWillEnterForeground()
{
    // Must precede the launch tasks: until the clock is verified again, whatever depends on
    // dateTimeVerified has to wait.
    clockVerified = false;
    sessionStartTime = currentTime();
    performLaunchTasks(true);
    collectPopUps(true);
    // The connection dialog would get in the way of a running age gate.
    if (!screens::isAgeGateRunning())
        showConnectionDialog(nullptr);
    googleAnalytics_appOpen();
}

void ZumoraGame::appDidEnterBackground()
{
    CurrentDevice::cancelAllNotifications();
    dumpGameSessionStats();
    closeAppSession();
    sessionActive = false;
    deepLinkPending = false;
    googleAnalytics_appClose();
}

void ZumoraGame::closeAppSession()
{
    // Without a verified clock the duration would mean nothing. A start at 1,000 and a close at
    // 1,300 report 300 seconds.
    if (!dateTimeVerified() || sessionStartTime <= 0)
        return;
    parse_CallFunc("closeAppSession",
                   {{"duration", currentTime() - sessionStartTime},
                    {"platform", CurrentDevice::platform()},
                    {"store", CurrentDevice::store()},
                    {"version", AppInfo::getInstance().appVersion}},
                   [](ParseHandle, const ParseError*) {});
    // A second close reports nothing until the next return sets a new start.
    sessionStartTime = 0;
}

// The backend may want a newer version of the game before it saves anything.
void ZumoraGame::unableToSave(const ParseError* error)
{
    // Null means that the save went well.
    if (!error)
        return;
    showNotice("Unable to save", error->message, "OK");
    PopUpManager::getInstance().setConditionsFulfilled("RequestUpdate", true);
}

void ZumoraGame::optimizeSpace(int keepRecent)
{
    removeStaleCampaignFiles();

    const auto& played = Config::getInstance().lastPlayedGames();
    // Keeps the end of the list, where the newest games are. Of five played games, 2 keeps the
    // last two, 10 keeps all five, and -1 counts as 0 and keeps none.
    const auto kept = std::min<std::size_t>(std::max(keepRecent, 0), played.size());
    const std::set<std::string> keep(played.end() - static_cast<std::ptrdiff_t>(kept),
                                     played.end());
    GameDownloader& downloader = GameDownloader::getInstance();
    // A game that is being fetched is left alone, but a partial download that has stopped goes
    // like a complete one, if it is removable.
    for (int id = 0; id < noGame; ++id)
        if (!keep.contains(shortNameForGame(id)) && !downloader.isDownloadInProgress(id)
            && downloader.isRemovable(id) && downloader.downloadProgressForGame(id) > 0)
            downloader.removeGame(id);
    CurrentDevice::forceDispatchEvent("STATE_UPDATED");
}

// --- this edition

void ZumoraDovelGame::performLaunchTasks(bool fromForeground)
{
    // Runs at each return as well, but queryHotGames itself sees to it that one good answer a day
    // is enough.
    ZumoraGame::performLaunchTasks(fromForeground);
    queryHotGames();
    if (!fromForeground)
        startUpdatingTournamentTicket();
}

void ZumoraDovelGame::appDidEnterBackground()
{
    // Has to come first: it cancels all notifications, and would take the reminders below with
    // them.
    ZumoraGame::appDidEnterBackground();
    if (!owedCredits.owes("Jackpot")) // the wheel needs it when the player is back
        jackpots.reset();
    remind("HOURLYBONUS_NOTIFICATION", hourlyBonusRemainingSeconds(), notificationSoundFile());
    if (isThereADailySpin())
        remind("DAILYSPIN_NOTIFICATION", dailySpinRemainingSeconds(), notificationSoundFile());
}

void ZumoraDovelGame::gameChanged(const ValueMap& change)
{
    // The stats belong to the game that is being left, so they are dumped before currentGame
    // changes.
    dumpGameSessionStats();
    currentGame = required(change, "game").asInt();
}
