// What wants to show after log-in and on coming back, in the order of its priority.

#include "base/Formats.h"
#include "edition/AppInfo.h"
#include "game/Screens.h"
#include "game/ZumoraDovelGame.h"
#include "game/record/State.h"
#include "platform/android/CurrentDevice.h"
#include "remote/CampaignManager.h"
#include "remote/Defaults.h"
#include "remote/StorageNames.h"
#include "shell/PopUpManager.h"
#include "shell/dialogs/UpdateAppDialog.h"
#include "shell/scenes/SceneProtocol.h"
#include "stage/Scenes.h"
#include "stage/Timers.h"

namespace {

// The second argument of registerPopUp. The calls below don't follow this order:
// TournamentsResults, 100, is registered before GDPRConsent, 0.
enum Priority {
    GDPRConsent = 0,
    RequestUpdate = 30,
    TermsConsent = 40,
    UpdateAppGift = 70,
    TournamentsResults = 100,
    DailySpin = 110,
    ParseDataRead = 140,
};

constexpr bool waiting = true;
// collectPopUps sets the timer under this key and isAboutToRegisterPopUps asks for it, so both
// must use the same one.
constexpr const char* registrationTimer = "ZumoraGame::registerPopUps";

// A comparison of exactly zero doesn't count as older.
bool isOlderThan(const std::string& wanted)
{
    return compareVersions(wanted, AppInfo::getInstance().appVersion) > 0;
}

// An update that must be is asked for every time, one that would be nice once in a run.
bool checkForNewVersion()
{
    // Lives as long as the process, so it outlasts every new registration on coming back.
    static bool wasAsked = false;
    Defaults& tuning = Defaults::getInstance();
    const bool isRequired = isOlderThan(tuning.minVersionAllowed());
    const bool isRecommended = isOlderThan(tuning.minVersionRecommended());
    // With the app at 1.5, 1.4 allowed and 1.6 recommended, the first call asks and later ones
    // return false. With 1.6 allowed, no call stops here.
    if (!isRequired && (!isRecommended || wasAsked))
        return false;
    // Set before the dialog is tried, so an attempt that opens nothing counts as well, and so does
    // a required one.
    wasAsked = true;
    return screens::showUpdateApp(isRequired);
}

bool askForTermsConsent()
{
    // Without a content node there is nothing to open on. A dialog that is already open counts as
    // shown, which keeps a second one from being laid over it.
    const stage::Node* content = SceneProtocol::contentNode();
    return content
        && (Dialog::isDialogOpenedOn(content, "TermsOfServiceDialog")
            || screens::showTermsOfService());
}

}

void ZumoraGame::collectPopUps(bool fromForeground)
{
    stage::timers().setOnce(this, registrationTimer, stage::Timers::nextFrame,
                            [this, fromForeground] {
                                // Asked when the timer fires, not when it is set. After log-in the
                                // age gate doesn't matter; on coming back a running gate means
                                // that nothing is registered.
                                if (!fromForeground || !screens::isAgeGateRunning())
                                    registerPopUps(fromForeground);
                            });
    // Called in this same pass, while registerPopUps still waits for the next frame.
    PopUpManager::getInstance().start([] { CurrentDevice::forceDispatchEvent("POPUPS_READY"); });
}

bool ZumoraGame::isAboutToRegisterPopUps() const
{
    return stage::timers().isPending(this, registrationTimer);
}

void ZumoraGame::registerPopUps(bool fromForeground)
{
    PopUpManager& popUps = PopUpManager::getInstance();
    popUps.registerPopUp("RequestUpdate", RequestUpdate, waiting);
    // The action's result tells whether something was shown. The name must match the one that
    // fileDownloaded releases.
    popUps.setPopUpAction("RequestUpdate", checkForNewVersion);
    State& state = State::getInstance();
    if (state.isSynching())
        popUps.registerPopUp("ParseDataRead", ParseDataRead, waiting);
    registerGiftNotices();
    if (pendingCheckForTournamentResults()) {
        popUps.registerPopUp("TournamentsResults", TournamentsResults, waiting);
        checkForWonTournaments();
    }
    if (!fromForeground) {
        popUps.registerPopUp("GDPRConsent", GDPRConsent, waiting);
        queryLocation();
    }
    // Equal dates don't ask again: terms of day 200 ask a player who agreed on day 100, but not
    // one who agreed on day 200.
    if (Defaults::getInstance().termsMinAcceptanceDate() > state.readTermsConsentDate()) {
        popUps.registerPopUp("TermsConsent", TermsConsent, !waiting);
        popUps.setPopUpAction("TermsConsent", askForTermsConsent);
    }
    if (shouldRegisterCampaignPopUps())
        CampaignManager::getInstance().registerPopUp();
}

// New tuning values may ask for a newer version, or no longer. They often come before the log-in is
// done.
void ZumoraGame::fileDownloaded(const ValueMap& file)
{
    const std::string name = required(file, "FileName").asString();
    // Only the file with exactly this name releases the pop-up; the withdrawal below follows any
    // file that isTuningFile accepts.
    if (name == tuningFileName)
        PopUpManager::getInstance().fulfilConditionsNowOrAhead("RequestUpdate");
    // While the app is still below the allowed minimum, an open update dialog has to stay.
    if (!isTuningFile(name) || isOlderThan(Defaults::getInstance().minVersionAllowed()))
        return;
    for (Dialog* dialog : Dialog::openDialogsFor(SceneProtocol::contentNode()))
        if (auto* const notice = dynamic_cast<UpdateAppDialog*>(dialog))
            notice->withdraw();
}

bool ZumoraGame::shouldRegisterCampaignPopUps() { return !newPlayer; }

void ZumoraDovelGame::registerPopUps(bool fromForeground)
{
    ZumoraGame::registerPopUps(fromForeground);
    PopUpManager& popUps = PopUpManager::getInstance();
    if (!fromForeground && appUpdated) {
        popUps.registerPopUp("UpdateAppGift", UpdateAppGift, !waiting);
        popUps.setPopUpAction("UpdateAppGift", [this] { return giveUpdateGift(); });
    }
    // A first launch offers no spin after log-in, but coming back during it does.
    if (dailySpinEnabled() && (fromForeground || !firstLaunch)) {
        // Waits only as long as the date and time aren't verified.
        popUps.registerPopUp("DailySpin", DailySpin, !dateTimeVerified());
        popUps.setPopUpAction("DailySpin", [this] { return openDailySpin(); });
    }
}

bool ZumoraDovelGame::giveUpdateGift()
{
    keepVersion();
    Defaults& tuning = Defaults::getInstance();
    const std::int64_t coins
        = valueWithSlope(tuning.updateAppCoins(), static_cast<float>(tuning.updateAppCoinsSlope()));
    const OwedCoins gift(coins, "UpdateAppGift");
    State::getInstance().writeState();
    // False doesn't mean that the gift is still owed: when no dialog opens, showGift has already
    // called pay.
    return screens::showUpdateGift(gift);
}

bool ZumoraDovelGame::openDailySpin()
{
    // Asked again because time may have passed since the registration. A scene that can't be made
    // gives false too.
    stage::Scene* wheel = dailySpinEnabled() ? screens::makeDailySpin() : nullptr;
    if (wheel)
        stage::scenes().push(wheel);
    return wheel != nullptr;
}
