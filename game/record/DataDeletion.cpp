// The player's right to be forgotten: he asks, has two days to think again, and confirms.

#include "base/Dates.h"
#include "base/KeptTime.h"
#include "game/ZumoraGame.h"
#include "game/account/FBFileDownloader.h"
#include "game/record/State.h"
#include "platform/android/CurrentDevice.h"
#include "platform/android/UserDefaults.h"
#include "shell/StoredValue.h"

namespace {

// The moment of the request is kept on the device under this key.
// `cancelDeletePersonalDataRequest` writes 0, which `requestTime` reads just like a missing key.
constexpr const char* requestKey = "DeletePersonalDataRequestTime";
constexpr double timeToThink = 2 * 86400;

double requestTime() { return keptTime(getUserDefaults(requestKey, 0.0), currentDate()); }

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

// Becomes true only once more than 172800 seconds have passed since the request. While the time
// isn't verified it stays false, so the device's clock alone can't end the wait.
bool ZumoraGame::deletePersonalDataReady()
{
    return deletePersonalDataRequested() && dateTimeVerified()
        && requestTime() < currentTime() - timeToThink;
}

// One call serves both steps. The first notes the time and answers `Requested`; one made after the
// two days erases. A call in between notes the time again, so the wait starts anew.
void ZumoraGame::deletePersonalData(const std::function<void(Deletion)>& completion)
{
    if (!deletePersonalDataReady()) {
        if (dateTimeVerified()) {
            userDefaults_SetValueForKey(requestKey, currentTime());
            userDefaults_Synchronize();
        }
        completion(dateTimeVerified() ? Deletion::Requested : Deletion::Failed);
        return;
    }
    // The backend goes first. If it fails, nothing on the device has been touched yet and the
    // player can confirm once more.
    State::getInstance().eraseIdentityAtBackend([this, completion](bool erased) {
        if (erased)
            forgetPlayer();
        completion(erased ? Deletion::Done : Deletion::Failed);
    });
}

void ZumoraGame::forgetPlayer()
{
    // Unlinking needs the user's handle, so it comes before the log-out.
    if (const ParseHandle user = parse_CurrentUser()) {
        unlinkFromServices(user);
        parse_LogOutCurrentUser(false);
    }
    const UserDefaultsTogether oneWrite; // or a kill would leave some of him
    State& state = State::getInstance();
    // This needs the Facebook ID, which the next line empties.
    FBFileDownloader::getInstance().forget(state.facebookId);
    // `reset` leaves the identity as it is, so it has to be emptied separately, and before the
    // record is saved.
    state.takeIdentity({});
    owedCredits.forgetAll();
    paidPurchases.forgetCredited();
    state.reset();
    state.saveParseState(false);
    playerChanged();
    CurrentDevice::forceDispatchEvent("STATE_UPDATED");
    replaceLostUser();
}

void ZumoraGame::cancelDeletePersonalDataRequest()
{
    userDefaults_SetValueForKey(requestKey, 0);
    userDefaults_Synchronize();
}
