#pragma once

#include "game/ZumoraGame.h"

#include <vector>

// An account elsewhere that the player can link his own with.
struct SignInProvider {
    const char* icon; // a frame of the general sheet
    const char* label; // keys
    const char* labelWhenLinked = label;
    bool (*isSupported)();
    bool (ZumoraGame::*isLoggedIn)();
    // Without `unlink` it goes both ways, and asks the player before it unlinks.
    void (ZumoraGame::*logIn)(const ZumoraGame::SignInCompletion&);
    void (ZumoraGame::*unlink)(ParseHandle user) = nullptr;

    bool isLinked() const { return (ZumoraGame::getInstance().*isLoggedIn)(); }
};

// Those that are linked; when none is, all that this device can sign in with.
std::vector<const SignInProvider*> signInProvidersToShow();
