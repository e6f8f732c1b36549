/*
 * Answers the game's questions about Facebook while leaving out nearly all the work: sign-in and
 * linking report failure at once, and permissions, friends and the plugin's callbacks are ignored.
 * What still gives a real answer is whether the plugin has a session, whether the backend's user
 * is linked, and which id and email are known. The email lives in the player's State, as does the
 * id that ZumoraDovelGame returns.
 */
#include "game/State.h"
#include "game/ZumoraDovelGame.h"
#include "platform/android/PluginFacebook.h"

bool ZumoraGame::fbSessionOpened() { return PluginFacebook::isLoggedIn(); }
// Asks the backend's user, not the plugin, so it can differ from fbSessionOpened. Without a
// current user it is false.
bool ZumoraGame::isLoggedInWithFacebook()
{
    const ParseHandle user = parse_CurrentUser();
    return user && parse_IsLinkedUserWithFB(user);
}
bool ZumoraGame::checkFBSession(bool) { return fbSessionOpened(); }
// The completion runs before this returns, so the caller has to be ready for the answer when it
// calls.
void ZumoraGame::loginWithFacebook(const SignInCompletion& completion) { completion(false); }
void ZumoraGame::linkCurrentUserWithFacebook(const SignInCompletion& completion, bool)
{
    completion(false);
}
void ZumoraGame::loginWithCallback(const SignInCompletion& completion) { completion(false); }
void ZumoraGame::linkWithCallback(const SignInCompletion& completion, bool) { completion(false); }
void ZumoraGame::toggleFacebook(const SignInCompletion& completion) { completion(false); }
void ZumoraGame::facebookUnlinkUser(ParseHandle) {}
bool ZumoraGame::linkedWithFacebook() { return false; }
void ZumoraGame::fbSessionStarted() {}
void ZumoraGame::fbSessionRestartedTasks() {}
void ZumoraGame::refreshPermissionList() {}
// An empty list means that nothing is missing.
std::vector<std::string> ZumoraGame::missingReadPermissions() { return {}; }
void ZumoraGame::requestMissingReadPermissions() {}
void ZumoraGame::requestReadPermissions(const std::vector<std::string>&) {}
void ZumoraGame::showFBReadPermissionNeededMessage(const std::vector<std::string>&) {}
void ZumoraGame::requestFBUserInfo() {}
void ZumoraGame::showFBLoginNeededMessage() {}
std::string ZumoraGame::fbUserId() { return PluginFacebook::getUserID(); }
// Empty means that no address is known; takeGift fills it in just then.
std::string ZumoraGame::getUserEmail() { return State::getInstance().email; }
void ZumoraGame::setUserEmail(const std::string& email) { State::getInstance().email = email; }
void ZumoraGame::onLogin(bool, const std::string&) {}
void ZumoraGame::onAPI(const std::string&, const std::string&) {}
void ZumoraGame::onPermission(bool, const std::string&) {}
void ZumoraGame::onFetchFriends(bool, const std::string&) {}
void ZumoraGame::onRequestInvitableFriends(const FBInvitableFriendsInfo&) {}
void ZumoraGame::onInviteFriendsWithInviteIdsResult(bool, const std::string&) {}
void ZumoraGame::onInviteFriendsResult(bool, const std::string&) {}
void ZumoraGame::onGetUserInfo(const FBGraphUser&) {}

void ZumoraDovelGame::requestFBUserInfo() {}
void ZumoraDovelGame::onAPI(const std::string& tag, const std::string& body)
{
    ZumoraGame::onAPI(tag, body);
}
void ZumoraDovelGame::showFBLoginNeededMessage() {}
std::vector<std::string> ZumoraDovelGame::readPermissions() { return {"public_profile", "email"}; }
// Comes from the record, so it needs no session of the plugin, and it is empty once the personal
// data are deleted.
std::string ZumoraDovelGame::fbUserId() { return State::getInstance().facebookId; }
