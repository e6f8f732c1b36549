// Whom a campaign is for.

#include "base/Formats.h"
#include "edition/AppInfo.h"
#include "game/ZumoraGame.h"
#include "game/record/State.h"
#include "platform/android/CurrentDevice.h"
#include "remote/CampaignManager.h"
#include "remote/GameDownloader.h"
#include "slot/engine/Game.h"

#include <algorithm>

namespace {

// One entry of a condition map. What it says is read in the type that it is compared with.
struct Condition {
    // Both the map and the campaign name are borrowed from the caller, so a condition must not
    // outlive the call that it is made for.
    const ValueMap& map;
    const char* key;
    const std::string& campaign;

    // The argument is both the fallback and the place that map_get writes to, so it comes back
    // unchanged when nothing is read.
    template<class T>
    T said(T missing = {}) const
    {
        map_get(map, key, missing);
        return missing;
    }
};

ZumoraGame& game() { return ZumoraGame::getInstance(); }

std::int64_t xp() { return game().xp(); }
std::int64_t zrPoints() { return game().zrPoints(); }
std::int64_t coins() { return Game::sharedGame().credits(); }
int level() { return game().level(); }
float spent() { return game().moneySpent(); }
float spentAtOnce() { return game().avgSpentByIAP(); }
float daysSinceInstall() { return game().daysSinceInstall(); }
float daysSinceLastIAP() { return game().daysSinceLastIAP(); }

// The limit is read in the type that the measure returns, so large counts are compared as 64-bit
// integers and money as float. The limit itself is included: "LevelAbove" 10 holds from level 10
// on.
template<auto measure>
bool isAbove(const Condition& condition)
{
    return measure() >= condition.said<decltype(measure())>();
}

// The exact opposite of isAbove, so with the same limit one of the two holds for a player and
// never both: "LevelBelow" 10 holds up to level 9.
template<auto measure>
bool isBelow(const Condition& condition)
{
    return !isAbove<measure>(condition);
}

// The entry's value isn't read here or in isLoggedOut: "FBLoggedIn" with false still asks for a
// player who is logged in.
bool isLoggedIn(const Condition&) { return game().isLoggedInWithFacebook(); }
bool isLoggedOut(const Condition&) { return !game().isLoggedInWithFacebook(); }

bool hasTag(const Condition& condition) { return game().hasTag(condition.said<std::string>()); }
bool hasNoTag(const Condition& condition) { return !hasTag(condition); }

// Goes by the name of the campaign that is being evaluated, not by the entry's value.
bool isGiftLeft(const Condition& condition)
{
    return !State::getInstance().hasPromoGiftCollected(condition.campaign);
}

bool wasStoreClosed(const Condition&)
{
    return CampaignManager::getInstance().buyDialogManuallyClosed();
}

bool isStoreOpen(const Condition&) { return game().checkBeforeBuy(false); }

bool isGameDownloaded(const Condition& condition)
{
    const int id = game().gameForShortName(condition.said<std::string>());
    // Progress must be exactly 1, so a game that is half there, at 0.5, doesn't count.
    return GameDownloader::getInstance().downloadProgressForGame(id) == 1;
}

// A known address counts as a subscription. The entry's value gives the wanted state: false holds
// for players without an address, and a value that can't be read asks for one.
bool isSubscribedToEmail(const Condition& condition)
{
    return condition.said(true) == !game().getUserEmail().empty();
}

bool isSubscribedToNotifications(const Condition& condition)
{
    return condition.said(true) == CurrentDevice::isRegisterForRemoteNotifications();
}

bool hasApp(const Condition& condition)
{
    return CampaignManager::isAppInstalled(condition.said<ValueMap>());
}

// The version that is named counts as higher.
bool isHigherVersion(const Condition& condition)
{
    return compareVersions(AppInfo::getInstance().appVersion, condition.said<std::string>()) >= 0;
}
bool isLowerVersion(const Condition& condition) { return !isHigherVersion(condition); }

// Goes back through the manager, so parts may themselves be "And" or "Or" to any depth, and an
// override of evaluateCondition applies to them too. The campaign's name goes along because
// "PromoGiftNotCollected" needs it inside a list as well.
bool holds(const Value& part, const std::string& campaign)
{
    return CampaignManager::getInstance().evaluateCondition(part.asMap(), campaign);
}

// Stops at the first part that fails. An empty list holds for everybody.
bool allHold(const Condition& condition)
{
    return std::ranges::all_of(condition.said<ValueList>(), [&condition](const Value& part) {
        return holds(part, condition.campaign);
    });
}

// Stops at the first part that holds. An empty list holds for nobody, unlike in allHold.
bool anyHolds(const Condition& condition)
{
    return std::ranges::any_of(condition.said<ValueList>(), [&condition](const Value& part) {
        return holds(part, condition.campaign);
    });
}

bool isPlatform(const Condition& condition)
{
    return condition.said<std::string>() == CurrentDevice::platform();
}

struct Test {
    const char* key;
    // Gets the whole entry rather than its value, since some tests need the campaign and others
    // read nothing.
    bool (*holds)(const Condition&);
};

// The first one that a map has decides.
constexpr Test tests[] = {
    {"FBLoggedIn", isLoggedIn},
    {"FBLoggedOut", isLoggedOut},
    {"XPAbove", isAbove<xp>},
    {"XPBelow", isBelow<xp>},
    {"ZRPointsAbove", isAbove<zrPoints>},
    {"ZRPointsBelow", isBelow<zrPoints>},
    {"CoinsAbove", isAbove<coins>},
    {"CoinsBelow", isBelow<coins>},
    {"LevelAbove", isAbove<level>},
    {"LevelBelow", isBelow<level>},
    {"SpendAbove", isAbove<spent>},
    {"SpendBelow", isBelow<spent>},
    {"AvgSpentByIAPAbove", isAbove<spentAtOnce>},
    {"AvgSpentByIAPBelow", isBelow<spentAtOnce>},
    {"DaysSinceInstallAbove", isAbove<daysSinceInstall>},
    {"DaysSinceInstallBelow", isBelow<daysSinceInstall>},
    {"DaysSinceLastIAPAbove", isAbove<daysSinceLastIAP>},
    {"DaysSinceLastIAPBelow", isBelow<daysSinceLastIAP>},
    {"HasTag", hasTag},
    {"DoesNotHaveTag", hasNoTag},
    {"PromoGiftNotCollected", isGiftLeft},
    {"BuyDialogManuallyClosed", wasStoreClosed},
    {"StoreKitAck", isStoreOpen},
    {"GameDownloaded", isGameDownloaded},
    {"SubscribedToEmail", isSubscribedToEmail},
    {"SubscribedToNotifications", isSubscribedToNotifications},
    {"HasAppInstalled", hasApp},
    {"HigherVersion", isHigherVersion},
    {"LowerVersion", isLowerVersion},
    {"And", allHold},
    {"Or", anyHolds},
    {"Platform", isPlatform},
};

}

bool CampaignManager::evaluateCondition(const ValueMap& condition, const std::string& campaign)
{
    // The order of the table decides, not that of the map: with both "LevelAbove" and "HasTag"
    // only the level is tested. To ask for both, a schedule has to put them as two maps into an
    // "And". A map with none of these keys holds, also when it isn't empty.
    for (const Test& test : tests)
        if (condition.contains(test.key))
            return test.holds({condition, test.key, campaign});
    return true;
}

// "State" says whether the app should be there; without it the app must be absent. An entry
// without "URLScheme" fails whichever state is wanted.
bool CampaignManager::isAppInstalled(const ValueMap& app)
{
    std::string scheme;
    bool isWanted = false;
    map_get(app, "State", isWanted);
    return map_get(app, "URLScheme", scheme) && CurrentDevice::canOpenURL(scheme) == isWanted;
}
