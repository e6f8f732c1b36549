// The social network: signing in, linking the player with his account there, and what it may tell
// of him.

#include "base/Json.h"
#include "base/Lookup.h"
#include "base/Strings.h"
#include "edition/AppInfo.h"
#include "game/Screens.h"
#include "game/ZumoraDovelGame.h"
#include "game/record/Overdue.h"
#include "game/record/State.h"
#include "platform/android/AlertView.h"
#include "platform/android/Analytics.h"
#include "platform/android/CurrentDevice.h"
#include "platform/android/PluginFacebook.h"
#include "platform/android/PushNotifications.h"
#include "shell/Config.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

#include <algorithm>

namespace {

constexpr const char* permissionsTag = "ZumoraGame::refreshPermissionList";
constexpr const char* profileTag = "ZumoraDovelGame::requestFBUserInfo";

// The account there, or its address, belongs to another player already.
bool isTaken(const ParseError& error) { return error.code == 208 || error.code == 203; }

bool isForbiddenByDevice(const ParseError& error)
{
    return textOf(error.userInfo, "com.facebook.sdk:ErrorLoginFailedReason")
        == "com.facebook.sdk:SystemLoginDisallowedWithoutError";
}

// A record without the key would leave it there.
void forgetAtBackend(const char* key)
{
    const ParseHandle user = parse_CurrentUser();
    if (user && !parse_GetValue(user, key).isNone())
        parse_UnsetValue(user, key);
}

}

bool ZumoraGame::fbSessionOpened() { return PluginFacebook::isLoggedIn(); }

bool ZumoraGame::isLoggedInWithFacebook()
{
    const ParseHandle user = parse_CurrentUser();
    return user && parse_IsLinkedUserWithFB(user) && fbSessionOpened();
}

bool ZumoraGame::checkFBSession(bool showMessage)
{
    const bool isOpen = isLoggedInWithFacebook();
    if (!isOpen && showMessage)
        showFBLoginNeededMessage();
    return isOpen;
}

// --- signing in and out

void ZumoraGame::loginWithFacebook(const SignInCompletion& completion)
{
    if (isLoggedInWithFacebook()) {
        completion(true);
        return;
    }
    State::getInstance().saveBefore([this, completion] {
        if (parse_CurrentUser())
            linkWithCallback(completion, false);
        else
            loginWithCallback(completion);
    });
}

void ZumoraGame::linkCurrentUserWithFacebook(const SignInCompletion& completion, bool flag)
{
    linkWithCallback(completion, flag);
}

void ZumoraGame::loginWithCallback(const SignInCompletion& completion)
{
    enterWithFacebook(whenAnswered(completion));
}

void ZumoraGame::enterWithFacebook(const ParseResult& answered)
{
    parse_LogInWithFacebook(readPermissions(), [answered](bool ok, const ParseError* error) {
        parse_log(error, "ZumoraGame::loginWithCallback");
        answered(ok, error);
    });
}

void ZumoraGame::linkWithCallback(const SignInCompletion& completion, bool flag)
{
    const auto linked
        = [this, answered = whenAnswered(completion)](bool ok, const ParseError* error) {
              if (error && isTaken(*error))
                  offerOtherPlayer(answered);
              else if (error && isForbiddenByDevice(*error))
                  showQuestion("FB_DIALOG_SETTING_OFF_TITLE",
                               fillText(LocalizedString("FB_DIALOG_SETTING_OFF_MESSAGE"),
                                        {AppInfo::getInstance().appName}),
                               {"FB_DIALOG_SETTING_OFF_BUTTON"},
                               [answered](int) { answered(false, nullptr); });
              else
                  answered(ok, error);
          };
    parse_LinkUser(parse_CurrentUser(), readPermissions(), linked, flag);
}

// The present player stays logged in until the other one is: he may still think better of it.
void ZumoraGame::offerOtherPlayer(const ParseResult& answered)
{
    showQuestion("FB_DIALOG_ALREADY_LINKED_TITLE", "FB_DIALOG_ALREADY_LINKED_MESSAGE",
                 {"FB_DIALOG_ALREADY_LINKED_NO", "FB_DIALOG_ALREADY_LINKED_YES"},
                 [this, answered](int button) {
                     if (button == 1)
                         State::getInstance().saveBefore(
                             [this, answered] { enterWithFacebook(answered); });
                     else
                         answered(false, nullptr);
                 });
}

// An answer can be lost although its work is done, or come when nobody waits for it any more.
ParseResult ZumoraGame::whenAnswered(const SignInCompletion& completion)
{
    const auto lookFor = [this](const SignInCompletion& waiting) {
        return [this, waiting](bool, const ParseError*) { takeUpFacebook(waiting); };
    };
    return orWhenOverdue(this, "ZumoraGame::loginWithFacebook", lookFor(completion),
                         lookFor([](bool) {}));
}

void ZumoraGame::takeUpFacebook(const SignInCompletion& completion)
{
    if (!isLoggedInWithFacebook()) {
        completion(false);
        return;
    }
    State& state = State::getInstance();
    facebookSessionOwner = state.userId();
    // First: it may be another player's record, which gets his names; or he was to be forgotten.
    state.readParseState([this, completion] {
        if (!isLoggedInWithFacebook()) {
            completion(false);
            return;
        }
        linkedWithFacebook();
        takeUpLateUser();
        completion(true);
    });
}

void ZumoraGame::toggleFacebook(const SignInCompletion& completion)
{
    if (!isLoggedInWithFacebook()) {
        loginWithFacebook(completion);
        return;
    }
    showQuestion("FB_DIALOG_LOGOUT_TITLE", "FB_DIALOG_LOGOUT_MESSAGE",
                 {"FB_DIALOG_LOGOUT_NO", "FB_DIALOG_LOGOUT_YES"},
                 [this, completion, user = parse_Keep(parse_CurrentUser())](int button) {
                     if (button == 1)
                         facebookUnlinkUser(user.get());
                     completion(button == 0);
                 });
}

void ZumoraGame::facebookUnlinkUser(ParseHandle user)
{
    parse_UnlinkUserFromFB(user);
    closeFacebookSession();
}

// Another player's would give him that one's names. When nobody can tell, he connects once more.
bool ZumoraGame::isFacebookSessionHis()
{
    const State& state = State::getInstance();
    return facebookSessionOwner == state.userId()
        || (!state.facebookId.empty() && state.facebookId == fbSessionUserId());
}

void ZumoraGame::closeFacebookSession()
{
    PluginFacebook::logout();
    facebookSessionStarted = false;
    facebookSessionOwner.clear();
    tellSignInsChanged();
}

void ZumoraGame::linkedWithFacebook()
{
    tellSignInsChanged();
    fbSessionStarted();
    googleAnalytics_login("Facebook");
}

void ZumoraGame::fbSessionStarted()
{
    if (std::exchange(facebookSessionStarted, true))
        fbSessionRestartedTasks();
    else
        refreshPermissionList();
}

void ZumoraGame::fbSessionRestartedTasks() {}

void ZumoraGame::onLogin(bool loggedIn, const std::string& message)
{
    parse_OnFacebookLogin(loggedIn, message);
}

// --- what the player lets the game read

void ZumoraGame::refreshPermissionList()
{
    PluginFacebook::api("me", "GET", {{"fields", "permissions"}}, permissionsTag);
}

void ZumoraGame::onAPI(const std::string& tag, const std::string& body)
{
    if (tag != permissionsTag)
        return;
    ValueMap permissions;
    if (!map_get(parseValueFromJsonString(body), "permissions", permissions))
        return;
    ValueList answers;
    map_get(permissions, "data", answers);
    grantedPermissions.clear();
    for (const Value& answer : answers)
        if (textOf(answer.asMap(), "status") == "granted")
            grantedPermissions.insert(textOf(answer.asMap(), "permission"));

    if (missingReadPermissions().empty())
        requestFBUserInfo();
    else
        requestMissingReadPermissions();
}

std::vector<std::string> ZumoraGame::missingReadPermissions()
{
    std::vector<std::string> missing = readPermissions();
    std::erase_if(missing,
                  [this](const std::string& name) { return grantedPermissions.contains(name); });
    return missing;
}

void ZumoraGame::requestMissingReadPermissions()
{
    requestReadPermissions(missingReadPermissions());
}

void ZumoraGame::requestReadPermissions(const std::vector<std::string>& permissions)
{
    if (Config::getInstance().askForMissingFBReadPermissions && !permissions.empty())
        showFBReadPermissionNeededMessage(permissions);
}

void ZumoraGame::showFBReadPermissionNeededMessage(const std::vector<std::string>& permissions)
{
    showQuestion("FB_DIALOG_READ_PERMISSION_TITLE",
                 fillText(LocalizedString("FB_DIALOG_READ_PERMISSION_MESSAGE"),
                          {componentsJoinedByString(permissions, ", ")}),
                 {"FB_DIALOG_READ_PERMISSION_NO", "FB_DIALOG_READ_PERMISSION_YES"},
                 [this](int button) {
                     Config::getInstance().askForMissingFBReadPermissions = false;
                     if (button == 1)
                         PluginFacebook::requestReadPermissions(missingReadPermissions());
                     else
                         requestFBUserInfo();
                 });
}

void ZumoraGame::onPermission(bool, const std::string&)
{
    requestFBUserInfo();
    refreshPermissionList();
}

void ZumoraGame::requestFBUserInfo() {}

// --- who the player is

std::string ZumoraGame::fbSessionUserId() { return PluginFacebook::getUserID(); }

std::string ZumoraGame::getUserEmail() { return State::getInstance().email; }

void ZumoraGame::setUserEmail(const std::string& email)
{
    State::getInstance().email = email;
    if (email.empty())
        forgetAtBackend("email");
    else
        OneSignal_setEmail(email);
}

void ZumoraGame::setUserName(const std::string& first, const std::string& last)
{
    State& state = State::getInstance();
    state.firstName = first;
    if (first.empty())
        forgetAtBackend("firstname");
    state.lastName = last;
    if (last.empty())
        forgetAtBackend("lastname");
}

void ZumoraGame::showFBLoginNeededMessage()
{
    showQuestion("FB_DIALOG_LOGIN_NEEDED_TITLE", "FB_DIALOG_LOGIN_NEEDED_MESSAGE",
                 {"FB_DIALOG_LOGIN_NEEDED_NO", "FB_DIALOG_LOGIN_NEEDED_YES"}, [this](int button) {
                     if (isLoggedInWithFacebook())
                         return;
                     if (button == 1)
                         loginWithFacebook([](bool) {});
                     else
                         Config::getInstance().setShareStories(false);
                 });
}

// Friends and invites have no part in this game.
void ZumoraGame::onFetchFriends(bool, const std::string&) {}
void ZumoraGame::onRequestInvitableFriends(const FBInvitableFriendsInfo&) {}
void ZumoraGame::onInviteFriendsWithInviteIdsResult(bool, const std::string&) {}
void ZumoraGame::onInviteFriendsResult(bool, const std::string&) {}
void ZumoraGame::onGetUserInfo(const FBGraphUser&) {}

// --- this edition

std::vector<std::string> ZumoraDovelGame::readPermissions() { return {"public_profile", "email"}; }

void ZumoraDovelGame::requestFBUserInfo()
{
    PluginFacebook::api("me", "GET", {{"fields", "id,first_name,last_name,email"}}, profileTag);
}

void ZumoraDovelGame::onAPI(const std::string& tag, const std::string& body)
{
    ZumoraGame::onAPI(tag, body);
    if (tag != profileTag)
        return;
    const ValueMap profile = parseValueFromJsonString(body);
    if (!profile.contains("id"))
        return;
    State& state = State::getInstance();
    setUserName(textOf(profile, "first_name"), textOf(profile, "last_name"));
    state.facebookId = textOf(profile, "id");
    setUserEmail(textOf(profile, "email"));
    state.writeState();
    CurrentDevice::forceDispatchEvent("FB_USERINFO_DOWNLOADED");
}

std::string ZumoraDovelGame::fbUserId() { return State::getInstance().facebookId; }

void ZumoraDovelGame::showFBLoginNeededMessage() { screens::showWhyConnect(); }
