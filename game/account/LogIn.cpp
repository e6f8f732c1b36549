// How the player gets his user at the backend, and keeps it.

#include "base/Digest.h"
#include "base/Paths.h"
#include "edition/StoreRecords.h"
#include "game/Screens.h"
#include "game/ZumoraGame.h"
#include "game/record/Overdue.h"
#include "game/record/State.h"
#include "platform/android/AlertView.h"
#include "platform/android/Analytics.h"
#include "platform/android/CurrentDevice.h"
#include "platform/android/PushNotifications.h"
#include "remote/Defaults.h"
#include "shell/dialogs/Dialog.h"
#include "shell/dialogs/SupportDialog.h"
#include "stage/Events.h"
#include "stage/Scenes.h"
#include "stage/device/Http.h"
#include "ui/text/FillText.h"

namespace {

std::string authorization()
{
    return basicAuthorizationHeaderFor(AppInfo::getInstance().gameServerCredential);
}

// The game server stands beside the backend and knows who has played on this device.
std::string recoveryUrl()
{
    return stringByDeletingLastPathComponent(Defaults::getInstance().parseEndPoint())
        + "/game/recoverSessionToken?IDFA=" + CurrentDevice::deviceID();
}

constexpr int invalidSession = 209;

}

void ZumoraGame::logIn()
{
    if (parse_CurrentUser()) {
        runWithParseUser();
        return;
    }
    recoverSession([this](bool isRecovered) {
        if (isRecovered)
            runWithParseUser();
        else
            logInAsGuest();
    });
}

void ZumoraGame::recoverSession(const SignInCompletion& completion)
{
    const auto entered = [completion](bool succeeded, const ParseError*) { completion(succeeded); };
    const auto token = std::make_shared<std::string>();
    const auto told = orWhenOverdue(
        this, "recoverSession", [this, entered, token](bool isKnown, const ParseError*) {
            if (isKnown && !parse_CurrentUser())
                parse_Become(*token, orWhenOverdue(this, "parse_Become", entered));
            else
                entered(false, nullptr);
        });
    stage::http().send({.url = recoveryUrl(), .headers = {authorization()}},
                       [token, told](const stage::HttpAnswer& answer) {
                           *token = answer.body;
                           told(answer.status == 200 && !answer.body.empty(), nullptr);
                       });
}

void ZumoraGame::logInAsGuest()
{
    const auto logIn = [this] {
        stage::events().setEnabled(false);
        playAsGuest([this] {
            runWithParseUser();
            stage::events().setEnabled(true);
        });
    };
    if (stage::Scene* ageGate = screens::makeAgeGate(logIn))
        stage::scenes().replace(ageGate);
    else
        logIn();
}

void ZumoraGame::playAsGuest(const Completion& continuation)
{
    if (parse_CurrentUser()) {
        continuation();
        return;
    }
    const auto goOn = orWhenOverdue(this, "parse_LogInAsGuest",
                                    [continuation](bool, const ParseError*) { continuation(); });
    parse_LogInAsGuest([this, goOn](bool succeeded, const ParseError* error) {
        goOn(succeeded, error);
        takeUpLateUser();
    });
}

// The player is somewhere in the game by now, and stays there.
void ZumoraGame::logInLate()
{
    if (parse_CurrentUser()) { // he has signed in meanwhile
        takeUpLateUser();
        return;
    }
    if (std::exchange(isLoggingInLate, true))
        return;
    recoverSession([this](bool) {
        playAsGuest([this] {
            isLoggingInLate = false;
            takeUpLateUser();
        });
    });
}

void ZumoraGame::takeUpLateUser()
{
    if (isWithoutUser && parse_CurrentUser())
        takeUpUser();
}

void ZumoraGame::replaceLostUser()
{
    isWithoutUser = true;
    catchUp();
}

void ZumoraGame::renewSessionIfNeeded(const ParseError* error, const Completion& continuation)
{
    if (!error || error->code != invalidSession) {
        continuation();
        return;
    }
    if (!isLoggedInWithFacebook()) {
        parse_LogOutCurrentUser(false);
        // The same player as before, if the game server still knows him.
        recoverSession([this, continuation](bool) {
            playAsGuest([this, continuation] {
                runWithParseUser();
                continuation();
            });
        });
        return;
    }
    showQuestion("Invalid session",
                 "Your current session has expired. Please log in again to renew it.", {"OK"},
                 [this, continuation](int) {
                     parse_LogOutCurrentUser(false);
                     loginWithFacebook([this, continuation](bool signedIn) {
                         if (signedIn)
                             runWithParseUser();
                         else
                             replaceLostUser();
                         continuation();
                     });
                 });
}

void ZumoraGame::runWithParseUser()
{
    const State& state = State::getInstance();
    newPlayer = firstLaunch && state.isNew() && state.xp == 0;
    showMainScene();
    collectPopUps(false);
    takeUpUser();
}

void ZumoraGame::takeUpUser()
{
    isWithoutUser = !parse_CurrentUser();
    tellWhoPlays();

    const auto done = [this] {
        if (isLoggedInWithFacebook()) {
            tellSignInsChanged();
            fbSessionStarted();
        }
        performLaunchTasks(false);
    };
    State& state = State::getInstance();
    if (state.isNew()) {
        state.updateInitialCredits();
        state.writeParseState(done);
        registerInstall();
        trackMIMO("InitialCredits", Defaults::getInstance().initialCredits(), 1);
    } else {
        state.readParseState(done);
    }
}

// The services that reach the player by his id, or count what he does.
void ZumoraGame::tellWhoPlays()
{
    const std::string user = State::getInstance().userId();
    OneSignal_setExternalUserId(user);
    googleAnalytics_setUserId(user);
    if (CurrentDevice::isRegisterForRemoteNotifications())
        OneSignal_registerForPushNotifications(); // his record gets the device's id
}

void ZumoraGame::playerChanged()
{
    tellWhoPlays();
    OneSignal_setEmail(getUserEmail());
    SupportDialog::forgetMessage();
    CurrentDevice::forceDispatchEvent("PLAYER_CHANGED");
    cancelDeletePersonalDataRequest(); // this one hasn't asked for it
    if (isLoggedInWithFacebook() && isFacebookSessionHis())
        tellSignInsChanged();
    else
        closeFacebookSession(); // which is the former player's
}

// The servers of the sibling editions hear of a new player; nobody waits for their answers.
void ZumoraGame::registerInstall()
{
    const std::string device = CurrentDevice::deviceID();
    if (device.empty())
        return;
    const std::string& ownCode = AppInfo::getInstance().editionCode;
    const auto tell = [&](const AppInfo& edition) {
        if (edition.editionCode != ownCode)
            stage::http().send(
                {.url = fillText(edition.registerInstallUrlFormat, {device, ownCode}),
                 .headers = {authorization()}});
    };
    tell(ZKAppInfoSamsung());
    tell(ZDAppInfoSamsung());
    tell(ZOAppInfoSamsung());
    tell(ZTAppInfoSamsung());
    tell(ZFAppInfoSamsung());
}

void ZumoraGame::sessionAlreadyOpened(const ParseError* error)
{
    if (!error || error->message.empty()
        || Dialog::isDialogOpenedOn(stage::scenes().getNotificationNode(),
                                    "ZDSessionAlreadyOpenDialog"))
        return;
    screens::showSessionAlreadyOpen(error->message);
}
