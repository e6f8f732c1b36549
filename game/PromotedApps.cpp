// The sibling apps that the lobby tells of, and the movies that pay an hourly bonus.

#include "base/KeptTime.h"
#include "base/Lookup.h"
#include "game/Screens.h"
#include "game/ZumoraDovelGame.h"
#include "game/record/State.h"
#include "platform/android/CurrentDevice.h"
#include "platform/android/Movie.h"
#include "remote/CampaignManager.h"
#include "remote/Defaults.h"
#include "slot/engine/Game.h"
#include "stage/Scenes.h"
#include "stage/device/Files.h"
#include "stage/device/View.h"
#include "ui/sheets/AssetNames.h"

#include <algorithm>

namespace {

// Either spelling of the key may be in the list; "UrlScheme" wins when both have a text.
std::string schemeOf(const ValueMap& app)
{
    const std::string scheme = textOf(app, "UrlScheme");
    return scheme.empty() ? textOf(app, "URLScheme") : scheme;
}

bool isInstalled(const ValueMap& app)
{
    const std::string scheme = schemeOf(app);
    // An app without a scheme counts as not installed. The query uses "URLScheme" whichever key
    // the scheme came from.
    return !scheme.empty()
        && CampaignManager::isAppInstalled({{"URLScheme", scheme}, {"State", true}});
}

bool isDownloaded(const std::string& file)
{
    return !file.empty() && stage::files().exists(udocs(file));
}

}

// What the player doesn't have yet comes first, in any order.
void ZumoraGame::orderPromotedApps(const ValueList& apps)
{
    // Appends, so promotedOrder must be empty on entry; promotedApp sees to that. Places in the
    // list are kept, not the apps themselves.
    for (int app = 0; app < static_cast<int>(apps.size()); ++app)
        promotedOrder.push_back(app);
    // Shuffles from the back: with three apps, place 2 is swapped with one of 0 to 2, then place 1
    // with one of 0 to 1. This needs mtrand(n) to stay below n.
    for (std::size_t left = promotedOrder.size(); left > 1; --left)
        std::swap(promotedOrder[left - 1], promotedOrder[mtrand(static_cast<std::uint32_t>(left))]);
    // The shuffled order survives within both groups: 2, 0, 1 with app 0 installed becomes 2, 1,
    // 0.
    std::ranges::stable_partition(promotedOrder,
                                  [&apps](int app) { return !isInstalled(apps[app].asMap()); });
}

ValueMap ZumoraGame::promotedApp()
{
    const ValueList& apps = Defaults::getInstance().promotedApps();
    if (promotedOrder.empty())
        orderPromotedApps(apps);
    // Still empty when the tuning lists no apps; the index below would then be out of range.
    if (promotedOrder.empty())
        return {};
    // The list is read anew on each call while the order is kept. Should the list shrink to three
    // apps, a kept place 3 gives an empty map instead of a read past the end.
    const auto app = static_cast<std::size_t>(promotedOrder[promotedPlace]);
    return app < apps.size() ? apps[app].asMap() : ValueMap();
}

bool ZumoraGame::isPromotedAppInstalled() { return isInstalled(promotedApp()); }

std::string ZumoraGame::promotedAppURLFrom(const ValueMap& app)
{
    return textOf(app, "AppURL-google");
}

std::string ZumoraGame::promotedAppURL() { return promotedAppURLFrom(promotedApp()); }

void ZumoraGame::openPromotedApp() { stage::view().openUrl(schemeOf(promotedApp())); }

void ZumoraGame::playPromotedApp()
{
    if (promotedApp().empty())
        return;
    if (isPromotedAppInstalled())
        openPromotedApp();
    else
        stage::view().openUrl(promotedAppURL());
}

bool ZumoraGame::isLocalMovieAvailable()
{
    const ValueMap app = promotedApp();
    // The still is needed as well as the movie, because a picture follows when the movie ends.
    return isDownloaded(textOf(app, "FileAdVideo"))
        && isDownloaded(dname(textOf(app, "FileAdStill")));
}

void ZumoraGame::playLocalMovie()
{
    constexpr float closeButtonDelay = 10;
    playMovie(
        udocs(textOf(promotedApp(), "FileAdVideo")), [this] { postLocalMovieWatched(); },
        closeButtonDelay);
}

// The leading :: picks the free function; without it the method would call itself without end.
void ZumoraGame::playMovie(const std::string& file, Completion completion, float closeButtonDelay)
{
    ::playMovie(file, std::move(completion), closeButtonDelay);
}

void ZumoraGame::postLocalMovieWatched()
{
    stage::scenes().replace(screens::makeVideoStill());

    // Without a device ID only the report is left out; the turn still passes to the next app.
    if (const std::string device = CurrentDevice::deviceID(); !device.empty())
        parse_CallFunc("registerVideoView",
                       {{"IDFA", device}, {"app", textOf(promotedApp(), "ShortName")}},
                       [](ParseHandle, const ParseError* error) {
                           parse_log(error, "ZumoraGame::postLocalMovieWatched");
                       });
    // Comes last, as the report above must name the app whose movie was watched. After the last
    // app the first follows: with three, place 2 goes to 0. The check also avoids a division by
    // zero.
    if (!promotedOrder.empty())
        promotedPlace = (promotedPlace + 1) % promotedOrder.size();
}

void ZumoraGame::videoWatched(bool watched)
{
    if (watched)
        CurrentDevice::forceDispatchEvent("VIDEO_WATCHED");
}

// --- this edition

bool ZumoraDovelGame::shouldPlayLocalMovie()
{
    const int hours = Defaults::getInstance().hourlyBonusVideoFrequency();
    const double last = keptTime(lastLocalMovieTime, currentTime());
    // A last time of 0 means never. With 4 hours set, a movie 3 hours ago is too recent, 10800
    // against 14400 seconds. With 0 hours there is no wait, and a negative number turns the movies
    // off.
    const bool wasLately = last != 0 && currentTime() - last < hours * 3600.0;
    return hours >= 0 && State::getInstance().iapsBought.empty() && !wasLately
        && !isPromotedAppInstalled() && isLocalMovieAvailable();
}

void ZumoraDovelGame::postLocalMovieWatched()
{
    lastLocalMovieTime = currentTime();
    ZumoraGame::postLocalMovieWatched();
}

void ZumoraDovelGame::videoWatched(bool watched)
{
    // The bonus is collected before the event goes out, so listeners are told afterwards.
    if (watched)
        collectHourlyBonus(true);
    ZumoraGame::videoWatched(watched);
}
