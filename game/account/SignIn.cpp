// Signing in with Google, Amazon and Apple: three services, one way.

#include "game/ZumoraGame.h"
#include "game/record/Overdue.h"
#include "game/record/State.h"
#include "platform/android/AlertView.h"
#include "platform/android/Analytics.h"
#include "platform/android/CurrentDevice.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

namespace {

using SignInData = ZumoraGame::SignInData;

// What differs between the services; the functions below take one of these and are otherwise the
// same for all. The instances live as long as the program, so callbacks may hold references to
// them.
struct Service {
    const char* name;
    const char* welcome;
    bool (*isLinked)(ParseHandle user);
    void (*logIn)(SignInAnswer answer);
    void (ZumoraGame::*keepUserData)(const SignInData& data);
};

constexpr const char* welcomeText = "Successfully logged in with %s";
const Service google{"Google", welcomeText, parse_IsLinkedUserWithGoogle, parse_LogInWithGoogle,
                     &ZumoraGame::googleSignInUserData};
const Service amazon{"Amazon", welcomeText, parse_IsLinkedUserWithAmazon, parse_LogInWithAmazon,
                     &ZumoraGame::amazonSignInUserData};
// Not on this platform: it never answers.
const Service apple{"Apple", "Successfully logged in with %s!", parse_IsLinkedUserWithApple,
                    parse_LogInWithApple, &ZumoraGame::appleSignInUserData};

// What the service doesn't know stays as it was.
bool keepIfKnown(std::string& known, const SignInData& data, const char* key)
{
    const auto found = data.find(key);
    const bool isKnown = found != data.end() && !found->second.empty();
    if (isKnown)
        known = found->second;
    return isKnown;
}

void keepUser(const SignInData& data, const char* firstNameKey)
{
    ZumoraGame& game = ZumoraGame::getInstance();
    State& state = State::getInstance();
    // The first name starts from the record, the last one only if the answer has a "lastname" key.
    // With "Ann Lee" recorded, an answer of just "Eva" gives "Eva" and an empty last name, while
    // an empty "lastname" beside it keeps "Lee".
    std::string first = state.firstName;
    // Where there is no last one, the one name is the whole one.
    std::string last = data.contains("lastname") ? state.lastName : "";
    const bool isFirstKnown = keepIfKnown(first, data, firstNameKey);
    const bool isLastKnown = keepIfKnown(last, data, "lastname");
    // Without this test an answer with no names would reach setUserName with the last name
    // emptied. takeUp passes such empty data when it runs before the service has answered.
    if (isFirstKnown || isLastKnown)
        game.setUserName(first, last);
    if (std::string email; keepIfKnown(email, data, "email"))
        game.setUserEmail(email);
    state.writeState();
}

bool isLoggedInWith(const Service& service)
{
    const ParseHandle user = parse_CurrentUser();
    return user && service.isLinked(user);
}

// The game looks for itself when an answer is overdue, so it may find the player twice.
struct SignIn {
    // Empty until the service answers. Both watchers in signInWith share this struct, so the flag
    // below tells the second one that the first has been there.
    SignInData told;
    bool isTakenUp = false;
};

// May run twice for one sign-in. The second pass still reads the record, stores the user data,
// which may have arrived only now, and calls its completion; the notice and the analytics event
// belong to the first.
void takeUp(const Service& service, const std::shared_ptr<SignIn>& signIn,
            const ZumoraGame::SignInCompletion& completion)
{
    const bool isNews = !std::exchange(signIn->isTakenUp, true);
    State::getInstance().readParseState([&service, signIn, isNews, completion] {
        ZumoraGame& game = ZumoraGame::getInstance();
        if (!isLoggedInWith(service)) { // he was to be forgotten, or his session had ended
            completion(false);
            return;
        }
        (game.*service.keepUserData)(signIn->told);
        game.tellSignInsChanged();
        if (isNews)
            showNotice(fillText(LocalizedString("Sign in with %s"), {service.name}),
                       fillText(LocalizedString(service.welcome), {service.name}), "OK");
        game.takeUpLateUser();
        completion(true);
    });
    if (isNews)
        googleAnalytics_login(service.name);
}

void signInWith(const Service& service, const ZumoraGame::SignInCompletion& completion)
{
    const auto signIn = std::make_shared<SignIn>();
    // An answer can be lost although its work is done, or come when the player is another one.
    const auto lookFor = [&service, signIn](const ZumoraGame::SignInCompletion& waiting) {
        // The answer's flag is ignored: what counts is whether the current user is linked to the
        // service at this moment. An error still ends as a sign-in if the link is there, and a
        // success without a link ends as false.
        return [&service, signIn, waiting](bool, const ParseError* error) {
            parse_log(error, std::string("ZumoraGame::loginWith") + service.name);
            if (isLoggedInWith(service))
                takeUp(service, signIn, waiting);
            else
                waiting(false);
        };
    };
    // The second watcher gets a completion that does nothing, so it can update the game without
    // calling the caller's again.
    const ParseResult answered = orWhenOverdue(&ZumoraGame::getInstance(), "ZumoraGame::logInWith",
                                               lookFor(completion), lookFor([](bool) {}));
    service.logIn([signIn, answered](const ParseError* error, const SignInData& data) {
        // Stored before the answer is passed on, as takeUp reads the user data from here.
        signIn->told = data;
        answered(!error, error);
    });
}

void logInWith(const Service& service, const ZumoraGame::SignInCompletion& completion)
{
    // When already linked, the completion runs before this method returns, with no notice, save or
    // new user data. Callers have to be ready for that.
    if (isLoggedInWith(service))
        completion(true);
    else
        State::getInstance().saveBefore(
            [&service, completion] { signInWith(service, completion); });
}

}

void ZumoraGame::loginWithGoogle(const SignInCompletion& completion)
{
    logInWith(google, completion);
}
void ZumoraGame::loginWithAmazon(const SignInCompletion& completion)
{
    logInWith(amazon, completion);
}
void ZumoraGame::loginWithApple(const SignInCompletion& completion)
{
    logInWith(apple, completion);
}

bool ZumoraGame::isLoggedInWithGoogle() { return isLoggedInWith(google); }
bool ZumoraGame::isLoggedInWithAmazon() { return isLoggedInWith(amazon); }
bool ZumoraGame::isLoggedInWithApple() { return isLoggedInWith(apple); }

void ZumoraGame::googleUnlinkUser(ParseHandle user)
{
    parse_UnlinkUserFromGoogle(user);
    tellSignInsChanged();
}

void ZumoraGame::amazonUnlinkUser(ParseHandle user)
{
    parse_UnlinkUserFromAmazon(user);
    tellSignInsChanged();
}

void ZumoraGame::appleUnlinkUser(ParseHandle user)
{
    parse_UnlinkUserFromApple(user);
    tellSignInsChanged();
}

// One event for signing in and unlinking, whichever the service, so a listener has to ask the
// isLoggedInWith methods what is true now.
void ZumoraGame::tellSignInsChanged() { CurrentDevice::forceDispatchEvent("FB_STATE_CHANGED"); }

void ZumoraGame::appleSignInUserData(const SignInData& data) { keepUser(data, "firstname"); }
void ZumoraGame::googleSignInUserData(const SignInData& data) { keepUser(data, "firstname"); }
// The first name is looked up under "name" here. When no "lastname" comes with it, keepUser clears
// the recorded last name.
void ZumoraGame::amazonSignInUserData(const SignInData& data) { keepUser(data, "name"); }
