// The server's time, and what the player may do where he is.

#include "base/Dates.h"
#include "base/Lookup.h"
#include "base/Patterns.h"
#include "game/Screens.h"
#include "game/ZumoraDovelGame.h"
#include "game/record/State.h"
#include "platform/android/AlertView.h"
#include "platform/android/CurrentDevice.h"
#include "remote/Defaults.h"
#include "shell/PopUpManager.h"
#include "shell/dialogs/AppNotAllowedBaseDialog.h"
#include "shell/dialogs/Dialog.h"
#include "shell/scenes/SceneProtocol.h"
#include "stage/Timers.h"

#include <cmath>

namespace {

constexpr int anyClock = -1; // the tolerance that switches the check off

std::string regionalRule(const char* key)
{
    return textOf(Defaults::getInstance().disableApp(), key);
}

}

double ZumoraGame::currentTime() { return currentDate(); }

bool ZumoraGame::dateTimeVerified()
{
    return clockVerified || Defaults::getInstance().clientTimeDiffTolerance() == anyClock;
}

void ZumoraGame::queryParseServerTime()
{
    parse_CallFunc("currentDate", {}, [this](ParseHandle answer, const ParseError* error) {
        // A failed call leaves isClockCompared and clockVerified as they were, so no notice
        // appears just because the server couldn't be reached.
        if (!answer || error)
            return;
        isClockCompared = true;
        compareClocks(parse_AsDate(answer));
    });
}

void ZumoraGame::compareClocks(double serverTime)
{
    // Positive when the server is ahead of the device. With a tolerance of 300, a server time of
    // 1000 against 800 here gives 200 and passes; a difference of exactly 300, either way,
    // doesn't. This method never clears clockVerified, so a later mismatch shows the notice but
    // doesn't take an earlier success back.
    serverTimeDiff = serverTime - currentTime();
    const int tolerance = Defaults::getInstance().clientTimeDiffTolerance();
    if (tolerance == anyClock || std::abs(serverTimeDiff) < tolerance) {
        clockVerified = true;
        CurrentDevice::forceDispatchEvent("DATE_TIME_CHECKED");
    } else {
        showNotice(
            "Date & Time mismatch",
            "Please open Settings > General > Date & Time and set the correct date and time. "
            "This might be affecting the download of new games.",
            "OK");
    }
}

void ZumoraGame::dateTimeVerifiedNotification()
{
    stopUpdatingJackpots();
    startUpdatingJackpots();
}

void ZumoraDovelGame::dateTimeVerifiedNotification()
{
    ZumoraGame::dateTimeVerifiedNotification();
    PopUpManager::getInstance().setConditionsFulfilled("DailySpin", dailySpinEnabled());
}

// --- where the player is

void ZumoraGame::queryLocation()
{
    parse_CallFunc("getLocationData", {}, [this](ParseHandle answer, const ParseError* error) {
        const ParseHandle user = parse_CurrentUser();
        // The order matters: takeLocation needs an answer and a user, and it also stores the
        // place, so it has to stand before the consent date. Put after it, a player whose consent
        // date is set would no longer get a new country or province recorded.
        const bool asksConsent = !error && answer && user
            && takeLocation(parse_AsValue(answer).asMap(), user)
            && State::getInstance().readGDPRConsentDate() == 0;
        PopUpManager& popUps = PopUpManager::getInstance();
        if (asksConsent)
            popUps.setPopUpAction("GDPRConsent", [this] { return showGDPRConsentRequestDialog(); });
        popUps.setConditionsFulfilled("GDPRConsent", asksConsent);
    });
}

// Answers whether the player is in the European Union.
bool ZumoraGame::takeLocation(const ValueMap& location, ParseHandle user)
{
    bool changed = false;
    const auto take = [&](const char* key, std::string& place) {
        std::string found;
        map_get(location, key, found);
        // An empty or unchanged value leaves the user, the member and the flag alone, so the same
        // answer twice causes no second save.
        if (found.empty() || found == parse_GetValue(user, key).asString())
            return;
        parse_SetValue(user, key, found);
        place = found;
        changed = true;
    };
    take("country", country);
    take("province", province);

    ValueList timezones;
    map_get(location, "timezones", timezones);
    if (!timezones.empty()
        && timezones.front().asInt() != parse_GetValue(user, "timezone").asInt()) {
        timezone = timezones.front().asInt();
        parse_SetValue(user, "timezone", timezone);
        changed = true;
    }
    if (changed)
        State::getInstance().saveParseState(false);

    bool isFromEU = false;
    map_get(location, "isFromEU", isFromEU);
    return isFromEU;
}

bool ZumoraGame::showGDPRConsentRequestDialog() { return screens::showGDPRConsent(); }

// --- what is allowed there

bool ZumoraGame::userMatchesLocation(const std::string& pattern) const
{
    const ParseHandle user = parse_CurrentUser();
    // Both callers read false as allowed, so a missing user, rule or country blocks nobody. The
    // province is optional: for "Canada" and "Quebec" the pattern is held against "Canada -
    // Quebec", without a province against "Canada - ".
    if (!user || pattern.empty())
        return false;
    const std::string place = parse_GetValue(user, "country").asString();
    return !place.empty()
        && matchesPattern(place + " - " + parse_GetValue(user, "province").asString(), pattern);
}

bool ZumoraGame::checkAppAllowed()
{
    // The member is emptied before the close, and the local Ref holds the dialog until that is
    // done. Naming Dialog::close calls the base version directly, past any override.
    if (const stage::Ref<Dialog> notice = std::exchange(notAllowedDialog, nullptr))
        notice->Dialog::close(); // the player can't
    // Spenders have a rule of their own: with moneySpent() at 0 the key is "Usage", above 0 it is
    // "UsageSpenders", and the other rule isn't looked at.
    if (!userMatchesLocation(regionalRule(moneySpent() > 0 ? "UsageSpenders" : "Usage")))
        return true;
    // Without a network the start gets here before the lobby is on the screen.
    if (!SceneProtocol::contentNode()) {
        // The retry starts from the top, so the rule is read again on the next frame. Its answer
        // goes nowhere; the caller already has false.
        stage::timers().setOnce(this, "ZumoraGame::checkAppAllowed", stage::Timers::nextFrame,
                                [this] { checkAppAllowed(); });
        return false;
    }
    notAllowedDialog = screens::makeAppNotAllowedDialog(AppNotAllowedMode::Usage);
    if (notAllowedDialog)
        notAllowedDialog->open();
    return false;
}

bool ZumoraGame::checkInAppPurchasesAllowed()
{
    if (!userMatchesLocation(regionalRule("InAppPurchases")))
        return true;
    // Unlike notAllowedDialog this notice isn't kept, so checkAppAllowed won't close it.
    if (Dialog* notice = screens::makeAppNotAllowedDialog(AppNotAllowedMode::Purchases))
        notice->open();
    return false;
}
