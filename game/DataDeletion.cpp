// The player's right to be forgotten: he asks, has two days to think again, and confirms.

#include "game/State.h"
#include "game/ZumoraGame.h"
#include "platform/android/CurrentDevice.h"
#include "platform/android/UserDefaults.h"
#include "shell/StoredValue.h"

namespace {

constexpr const char* requestKey = "DeletePersonalDataRequestTime";
constexpr double timeToThink = 2 * 86400;

// Zero means that there is no request; cancelling writes it too.
double requestTime() { return getUserDefaults(requestKey, 0.0); }

// Each link is tested first, so a service that the user never joined is left alone.
void unlinkFromServices(ParseHandle user)
{
    if (parse_IsLinkedUserWithFB(user))
        parse_UnlinkUserFromFB(user);
    if (parse_IsLinkedUserWithApple(user))
        parse_UnlinkUserFromApple(user);
    if (parse_IsLinkedUserWithGoogle(user))
        parse_UnlinkUserFromGoogle(user);
    if (parse_IsLinkedUserWithAmazon(user))
        parse_UnlinkUserFromAmazon(user);
}

}

bool ZumoraGame::deletePersonalDataRequested() const { return requestTime() > 0; }

bool ZumoraGame::deletePersonalDataReady()
{
    // The first test is needed: without a request the time is 0, and the last comparison would
    // hold at once. With a request made at 1,000,000 the answer turns true when the time has
    // passed 1,172,800.
    return deletePersonalDataRequested() && dateTimeVerified()
        && requestTime() < currentTime() - timeToThink;
}

bool ZumoraGame::deletePersonalData()
{
    // Asking and confirming are the same call. While the request isn't ripe it notes the present
    // time and returns false, so a call within the two days starts them anew. With an unverified
    // clock nothing is noted.
    if (!deletePersonalDataReady()) {
        if (dateTimeVerified()) {
            userDefaults_SetValueForKey(requestKey, currentTime());
            userDefaults_Synchronize();
        }
        return false;
    }
    State& state = State::getInstance();
    setUserEmail("");
    state.firstName.clear();
    state.lastName.clear();
    state.facebookId.clear();
    if (const ParseHandle user = parse_CurrentUser()) {
        unlinkFromServices(user);
        // The record's own save leaves out what is empty. Without the device's id nobody gets this
        // user back at the next start.
        for (const char* key : {"firstname", "lastname", "facebookId", "email", "IDFA"})
            parse_UnsetValue(user, key);
        // Queued before the logout, while this is still the current user.
        parse_SaveEventually(user, [](bool, const ParseError*) {});
        parse_LogOutCurrentUser(false);
    }
    // Notes of owed coins would otherwise be paid to whoever plays here next.
    owedCredits.forgetAll();
    paidPurchases.forgetCredited();
    state.reset();
    cancelDeletePersonalDataRequest();
    state.saveParseState(false);
    CurrentDevice::forceDispatchEvent("STATE_UPDATED");
    return true;
}

void ZumoraGame::cancelDeletePersonalDataRequest()
{
    userDefaults_SetValueForKey(requestKey, 0);
    userDefaults_Synchronize();
}
