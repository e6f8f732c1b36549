#pragma once

#include "shell/scenes/CommonScene.h"

class ButtonSprite;

// The base of a screen that asks how the player wants to log in.
class FBLogInScene: public CommonScene {
public:
    int sceneKindMask() const override { return logInKind; }
    std::vector<TestData> getAvailableTests() override;

    void loginWithFacebook();
    void playAsGuest();
    ButtonSprite* playAsGuestBtn() const { return guestButton; }

protected:
    virtual int loggedInSnd() const = 0;

    ButtonSprite* guestButton = nullptr; // a child that the subclass makes
};
