// How campaigns reach the player: their files, their place among the start-up pop-ups, and the
// notifications that call him back.

#include "base/Dates.h"
#include "base/Lookup.h"
#include "base/Paths.h"
#include "base/Strings.h"
#include "edition/AppInfo.h"
#include "game/Screens.h"
#include "game/ZumoraGame.h"
#include "game/record/State.h"
#include "platform/android/CurrentDevice.h"
#include "remote/CampaignCalendar.h"
#include "remote/CampaignManager.h"
#include "remote/Defaults.h"
#include "remote/GameDownloader.h"
#include "remote/StorageNames.h"
#include "shell/PopUpManager.h"
#include "shell/dialogs/Dialog.h"
#include "shell/scenes/SceneProtocol.h"
#include "stage/Scenes.h"
#include "stage/Timers.h"
#include "stage/device/Files.h"
#include "stage/drawing/Texture.h"
#include "ui/sheets/AssetNames.h"

#include <algorithm>

namespace {

constexpr int popUpPriority = 120;

// Files lie in a folder per campaign: for "summer" the schedule is asked for as
// campaign/summer/summer-schedulle.plist.
void download(const std::string& campaign, const std::string& name)
{
    const std::string folder = stringByAppendingPathComponent("campaign", campaign);
    GameDownloader::getInstance().pushFileAtFront(
        {stringByAppendingPathComponent(folder, name), "promotions"});
}

bool isSet(const ValueMap& map, const char* key) { return valueOr(map, key, false); }

}

// --- their files

void CampaignManager::fileDownloaded(const ValueMap& file)
{
    const std::string name = required(file, "FileName").asString();
    if (isTuningFile(name))
        return tuningDownloaded(name);
    if (!isSchedule(name))
        return;
    // Must come before the artwork is asked for, since that reads the schedule again and would
    // otherwise go by the old dates and flags.
    scheduleCache.erase(name);
    const Names available = availableCampaigns();
    // Compares the file name with the one each campaign would have, so the name of the campaign
    // needn't be cut out of it.
    const auto campaign = std::ranges::find(available, name, schedulleFileNameFrom);
    if (campaign == available.end())
        return;
    downloadCampaignArtwork(*campaign);
    lookAnew();
}

void CampaignManager::tuningDownloaded(const std::string& file)
{
    // Comes first so that availableCampaigns below reads the new tuning values and not cached
    // ones.
    lookAnew();
    // Asks for each schedule, also for those already on the device, as they may have changed along
    // with the tuning.
    for (const std::string& campaign : availableCampaigns())
        download(campaign, schedulleFileNameFrom(campaign));
    tuningAnswered(file);
}

// Only all tuning files together tell which campaigns are gone: a gift whose mark is lost is given
// again. One that isn't in the storage has told, too, but not one that couldn't be asked for.
void CampaignManager::tuningAnswered(const std::string& file)
{
    answeredTuning.insert(file);
    // The file that has just answered counts without asking the downloader. Another one must have
    // answered before and must not be waiting for a download again, since its new content could
    // still name a campaign.
    const auto hasAnswered = [&](const std::string& name) {
        return name == file
            || (answeredTuning.contains(name)
                && !GameDownloader::getInstance().isFileSchedulle({name}));
    };
    if (!std::ranges::all_of(Defaults::getInstance().fileNames(), hasAnswered))
        return;
    answeredTuning.clear(); // next time all are asked again
    forgetGoneCampaigns();
}

// Takes the list of available campaigns as complete. A list that is empty or too short makes it
// drop the marks of gifts that still exist, so it may run only after tuningAnswered has heard from
// all tuning files.
void CampaignManager::forgetGoneCampaigns()
{
    const Names available = availableCampaigns();
    const auto isGone = [&available](const std::string& campaign) {
        return std::ranges::count(available, campaign) == 0;
    };
    State& state = State::getInstance();
    // Gifts with braces come from the backend and not from the tuning values, so their absence
    // from the list says nothing about them.
    std::erase_if(state.promoGiftCollected, [&isGone](const Value& gift) {
        return isGone(gift.asString()) && !isReengagePromo(gift.asString());
    });
    state.writeState();
    // A campaign that goes and later comes back counts as unseen again.
    std::erase_if(shownCampaigns, isGone);
}

void CampaignManager::downloadCampaignArtwork(const std::string& campaign)
{
    const ValueMap* schedule = getScheduleFor(campaign);
    if (!schedule)
        return;
    const double now = currentDate();
    const Occurrence time = currentOccurrence(*schedule);
    const int window = Defaults::getInstance().downloadCampaignsWindow();
    // The window is in seconds. With 86400, a campaign that starts in two days is left for later,
    // while one that starts in an hour or already runs is fetched. With repetitions it is the
    // current or next run that counts, not the first.
    if (time.end <= now || time.start >= addTimeOffset(window, now))
        return;

    // Files that are already here aren't fetched again, so this may be called for the same
    // campaign many times.
    const auto want = [&campaign](const std::string& name) {
        if (!name.empty() && !GameDownloader::getInstance().hasSoundCopy(name))
            download(campaign, name);
    };
    // Both pictures are fetched unless the schedule says no; the movie only when it says yes.
    if (!isSet(*schedule, "SkipBanner"))
        want(bannerFileNameFrom(campaign));
    if (!isSet(*schedule, "SkipThumb"))
        want(lobbyBannerFileNameFrom(campaign));
    if (isSet(*schedule, "HasVideo"))
        want(movieFileNameFrom(campaign));
}

std::string CampaignManager::movieFileNameFrom(const std::string& campaign) const
{
    return toLower(AppInfo::getInstance().editionCode) + "_m_" + campaign + ".mp4";
}

// Works from the name alone, without the schedule, so it also serves for a campaign whose schedule
// is gone. The result holds 14 names: the schedule, the movie, and three pictures for each of four
// sizes.
CampaignManager::Names CampaignManager::allFileNamesFrom(const std::string& campaign) const
{
    const std::string picture = toLower(AppInfo::getInstance().editionCode) + "_s_" + campaign;
    Names names{schedulleFileNameFrom(campaign), movieFileNameFrom(campaign)};
    // For edition code "ZD" and campaign "summer" this gives names such as zd_s_summertmp-hd.png
    // and zd_s_summerl-ipad.jpg.
    for (const std::string variant : {"", "-hd", "-ipad", "-ipad-hd"})
        for (const std::string& ending :
             {"tmp" + variant + ".png", "tmp" + variant + ".jpg", "l" + variant + ".jpg"})
            names.push_back(picture + ending);
    return names;
}

std::string ZDCampaignManager::bannerFileNameFrom(const std::string& campaign)
{
    // The widgets of the schedule decide the file type, so the name can change with a new
    // schedule.
    const bool isFullscreen = isSet(widgetsOf(campaign), "fullscreen");
    return Hdname("zd_s_" + campaign + (isFullscreen ? "tmp.jpg" : "tmp.png"));
}

std::string ZDCampaignManager::lobbyBannerFileNameFrom(const std::string& campaign)
{
    return Sname("zd_s_" + campaign + "l.jpg");
}

// --- their dialogs

// Prices must be known before an offer shows them.
void CampaignManager::registerPopUp()
{
    const bool isWaiting = !ZumoraGame::getInstance().inAppProductsAccepted();
    PopUpManager& popUps = PopUpManager::getInstance();
    popUps.registerPopUp("Campaign", popUpPriority, isWaiting);
    // Started as a pop-up, it forgets which sales were seen, so they are offered again.
    popUps.setPopUpAction("Campaign", [this] { return runCampaign(true); });
}

bool CampaignManager::runCampaign(bool forgetPurchaseCampaigns)
{
    if (forgetPurchaseCampaigns) {
        // Only kind 0, the sales of coin packs, is forgotten; other campaigns stay seen until they
        // are reset or gone.
        std::erase_if(shownCampaigns,
                      [this](const std::string& campaign) { return campaignKind(campaign) == 0; });
        // The condition "BuyDialogManuallyClosed" fails from here until the dialog is closed
        // again.
        buyDialogClosed = false;
    }
    return runNextCampaign();
}

bool CampaignManager::runNextCampaign()
{
    // No retry is needed here: the event for a closed campaign dialog calls this method again.
    if (Dialog::isDialogOpenedOn(SceneProtocol::contentNode(), "ZDCampaignDialog"))
        return false;
    // What he has won or is asked comes first: a campaign may lead him away.
    if (Dialog::openDialogs() > 0 || !screens::mayBeLeft()) {
        // Tries again frame by frame until the player is free. The false returned meanwhile
        // doesn't mean that nothing will open.
        stage::timers().setOnce(this, "CampaignManager::runNextCampaign", stage::Timers::nextFrame,
                                [this] { runNextCampaign(); });
        return false;
    }
    // Goes by priority and stops at the first dialog that opens, so a campaign without its picture
    // doesn't hold up the ones after it.
    return std::ranges::any_of(currentCampaign().unseen, [this](const std::string& campaign) {
        return showCampaign(campaign);
    });
}

// Expects a name from currentCampaign, which takes only campaigns that have a schedule; the
// schedule is used below without a check for null. An expiration of 0 means that no counted sale
// is shown any more, and only then may another take its place.
bool CampaignManager::showCampaign(const std::string& campaign)
{
    // The top bar counts down the first sale that was offered, as long as it runs.
    if (campaignKind(campaign) == 0 && currentIAPCampaignExpiration() == 0)
        countedSale = campaign;
    const std::string banner = udocs(bannerFileNameFrom(campaign));
    // The order matters: the picture must be on the device and load as a texture before a dialog
    // is opened with it.
    if (!stage::files().exists(banner) || !stage::textures().get(banner)
        || !screens::showCampaign(banner, campaign))
        return false;
    // Comes after the dialog, and a movie that hasn't arrived yet is left out without holding the
    // campaign back.
    const std::string movie = movieFileNameFrom(campaign);
    if (getScheduleFor(campaign)->contains("HasVideo")
        && GameDownloader::getInstance().hasSoundCopy(movie))
        ZumoraGame::getInstance().playMovie(
            udocs(movie), [] { stage::scenes().pop(); }, 1);
    return true;
}

// The text serves as the timer's key and is kept as a bare pointer until the next frame, so it
// must live that long, as a literal does.
void CampaignManager::tellNextFrame(const char* event)
{
    stage::timers().setOnce(this, event, stage::Timers::nextFrame,
                            [event] { CurrentDevice::forceDispatchEvent(event); });
}

void CampaignManager::setBuyDialogManuallyClosed()
{
    // Set before the next campaign is looked for, so that those with the condition
    // "BuyDialogManuallyClosed" can be found right now.
    buyDialogClosed = true;
    runNextCampaign();
}

// --- their notifications

void CampaignManager::registerCampaignNotifications()
{
    // Runs when the app goes to the background, so conditions are judged as they stand then, not
    // when the message appears.
    const double now = currentDate();
    for (const std::string& campaign : availableCampaigns()) {
        const ValueMap* schedule = getScheduleFor(campaign);
        if (!schedule)
            continue;
        // A missing date reads as 1970 and is sorted out below as past.
        const double time = readDate("MessageDateTime", *schedule);
        const std::string message = textOf(*schedule, "Message");
        const std::string sound = textOf(*schedule, "MessageSound");
        // Nobody is called back without being meant.
        const auto condition = schedule->find("Condition");
        // Stricter than currentCampaign, where a missing "Condition" holds for everybody: here it
        // must be present and a map, though an empty one will do. "ShowCondition" isn't asked, nor
        // whether the campaign runs at that time.
        if (time <= now || message.empty() || condition == schedule->end()
            || condition->second.kind() != Value::Kind::Map
            || !evaluateCondition(condition->second.asMap(), campaign))
            continue;
        // Takes a delay, not a date: a message due in an hour gets 3600.
        CurrentDevice::scheduleNotificationWithMessage(
            message, static_cast<float>(time - now),
            sound.empty() ? ZumoraGame::getInstance().notificationSoundFile() : sound,
            NotificationCategory::Campaign);
    }
}
