/*
 * Handles who is playing: guest and account sign-in, linking, unlinking and logging out. Guest,
 * session and Facebook requests wait in the tables of `backendRequests()` for an answer from Java,
 * while Google and Amazon sign-in is passed on to functions of their own with the completion.
 * `parse_Init` has to come before the Facebook calls, which rely on the library it sets up.
 */
#include "platform/android/BackendRequests.h"
#include "platform/android/JavaValues.h"
#include "platform/android/SignIn.h"

namespace {

constexpr const char* userClass = "com/parse/ParseUser";
constexpr const char* helperClass = "net/pellwyn/zumora/FbHelper";

// Apple is left out because its check gives false here. The first link found ends the search and
// saves the remaining calls.
bool isLinked(ParseHandle user)
{
    return parse_IsLinkedUserWithFB(user) || parse_IsLinkedUserWithGoogle(user)
        || parse_IsLinkedUserWithAmazon(user);
}

}

void parse_Init()
{
    jni::callStatic(helperClass, "ParseFacebookUtils_initialize", "(Landroid/content/Context;)V",
                    {jni::activity()});
}

ParseHandle parse_CurrentUser()
{
    return jni::callStatic(userClass, "getCurrentUser", "()Lcom/parse/ParseUser;").take().release();
}

bool parse_CurrentUserIsNew()
{
    // Takes over the handle that `parse_CurrentUser` released, so the reference is dropped on
    // return.
    const jni::Local user(parse_CurrentUser());
    return jni::call(user.get(), userClass, "isNew", "()Z").asBool();
}

void parse_LogInAsGuest(ParseResult completion)
{
    // Only the id goes to Java; the completion stays in the table until
    // `parseCallbackLogInAsGuest` brings the id back.
    backendRequests().callbackLoginAsGuest.ask(std::move(completion), [&](int id) {
        return jni::callActivity("parse_LogInAsGuest", "(I)V", {id});
    });
}

void parse_Become(const std::string& sessionToken, ParseResult completion)
{
    backendRequests().callbackBecome.ask(std::move(completion), [&](int id) {
        return jni::callActivity("parse_Become", "(ILjava/lang/String;)V", {id, sessionToken});
    });
}

void parse_LogInWithFacebook(const std::vector<std::string>& permissions, ParseResult completion)
{
    // The call goes to the helper object instead of the activity, but the id works the same way
    // and the answer still arrives through the activity's native method.
    backendRequests().callbackLoginWithFacebook.ask(std::move(completion), [&](int id) {
        return jni::call(getFbHelper().get(), helperClass, "parse_LogInWithFacebook",
                         "(ILjava/util/Collection;)V", {id, toJavaList(permissions)});
    });
}

void parse_LinkUser(ParseHandle user, const std::vector<std::string>& permissions,
                    ParseResult completion, bool)
{
    backendRequests().callbackLinkUser.ask(std::move(completion), [&](int id) {
        // The user is passed along explicitly, so the account is linked to that user and not to
        // whoever is current when Java gets to it.
        return jni::call(getFbHelper().get(), helperClass, "parse_LinkUser",
                         "(ILcom/parse/ParseUser;Ljava/util/Collection;)V",
                         {id, user, toJavaList(permissions)});
    });
}

// Only a guest without any account goes: whatever else is current then has an owner.
void parse_LogOutCurrentUser(bool deleteGuest)
{
    jni::callStatic(userClass, "logOut", "()V");
    if (!deleteGuest)
        return;
    // Asked for after the logout, because the current user may have changed or be null by then. A
    // user with a Facebook, Google or Amazon link is kept.
    const jni::Local user(parse_CurrentUser());
    if (user && !isLinked(user.get()))
        jni::call(user.get(), "com/parse/ParseObject", "delete", "()V");
}

void parse_OnFacebookLogin(bool, const std::string&) {}

// The completion isn't called, so callers have to ask `parse_SupportsAppleLogin` first, which says
// no.
void parse_LogInWithApple(SignInAnswer) {}

void parse_LogInWithGoogle(SignInAnswer completion) { googleSignIn_logInInBackground(completion); }

void parse_LogInWithAmazon(SignInAnswer completion) { amazonSignIn_logInInBackground(completion); }

bool parse_SupportsAppleLogin() { return false; }

// Depends on the device or build at hand, so it is asked each time and not remembered here.
bool parse_SupportsGoogleLogin() { return googleSignIn_isAvailable(); }

bool parse_SupportsAmazonLogin() { return amazonSignIn_isAvailable(); }

bool parse_IsLinkedUserWithFB(ParseHandle user)
{
    return jni::callStatic(helperClass, "ParseFacebookUtils_isLinked", "(Lcom/parse/ParseUser;)Z",
                           {user})
        .asBool();
}

bool parse_IsLinkedUserWithApple(ParseHandle) { return false; }

bool parse_IsLinkedUserWithGoogle(ParseHandle user) { return googleSignIn_isLinked(user); }

bool parse_IsLinkedUserWithAmazon(ParseHandle user) { return amazonSignIn_isLinked(user); }

void parse_UnlinkUserFromFB(ParseHandle user)
{
    // Runs in the background and its task is dropped, so `parse_IsLinkedUserWithFB` may still say
    // yes right after this returns.
    jni::callStatic(helperClass, "ParseFacebookUtils_unlinkInBackground",
                    "(Lcom/parse/ParseUser;)Lcom/parse/boltsinternal/Task;", {user});
}

void parse_UnlinkUserFromApple(ParseHandle) {}

void parse_UnlinkUserFromGoogle(ParseHandle user) { googleSignIn_unlink(user); }

void parse_UnlinkUserFromAmazon(ParseHandle user) { amazonSignIn_unlink(user); }
