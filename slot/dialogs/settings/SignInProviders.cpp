/*
 * Lists the accounts a player can link and picks the ones to show. The table stores pointers to
 * ZumoraGame's methods, so the state is asked anew at each call. The pointers handed out lead into
 * this constant table and stay valid throughout the run.
 */
#include "slot/dialogs/settings/SignInProviders.h"

namespace {

// The order here is the order of the result. An entry without labelWhenLinked uses its label in
// both states.
constexpr SignInProvider providers[] = {
    {.icon = "zd_s_appleicon.png",
     .label = "DIALOG_SETTINGS_APPLE",
     .labelWhenLinked = "DIALOG_SETTINGS_APPLE_LOGOUT",
     .isSupported = parse_SupportsAppleLogin,
     .isLoggedIn = &ZumoraGame::isLoggedInWithApple,
     .logIn = &ZumoraGame::loginWithApple,
     .unlink = &ZumoraGame::appleUnlinkUser},
    {.icon = "zd_s_googleicon.png",
     .label = "DIALOG_SETTINGS_GOOGLE",
     .isSupported = parse_SupportsGoogleLogin,
     .isLoggedIn = &ZumoraGame::isLoggedInWithGoogle,
     .logIn = &ZumoraGame::loginWithGoogle,
     .unlink = &ZumoraGame::googleUnlinkUser},
    {.icon = "zd_s_damazonicon.png",
     .label = "DIALOG_SETTINGS_AMAZON",
     .isSupported = parse_SupportsAmazonLogin,
     .isLoggedIn = &ZumoraGame::isLoggedInWithAmazon,
     .logIn = &ZumoraGame::loginWithAmazon,
     .unlink = &ZumoraGame::amazonUnlinkUser},
    {.icon = "zd_s_dfacebookicon.png",
     .label = "DIALOG_SETTINGS_FACEBOOK",
     .isSupported = [] { return true; },
     .isLoggedIn = &ZumoraGame::isLoggedInWithFacebook,
     .logIn = &ZumoraGame::toggleFacebook},
};

}

std::vector<const SignInProvider*> signInProvidersToShow()
{
    std::vector<const SignInProvider*> linked;
    std::vector<const SignInProvider*> offered;
    for (const SignInProvider& provider : providers) {
        // Being linked is tested first, so a linked account shows up even where signing in with it
        // isn't supported.
        if (provider.isLinked())
            linked.push_back(&provider);
        else if (provider.isSupported())
            offered.push_back(&provider);
    }
    // With Google linked, Google alone is returned. The result is never empty: if nothing is
    // linked, Facebook is offered, as its isSupported() is always true.
    return linked.empty() ? offered : linked;
}
