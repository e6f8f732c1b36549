#pragma once

#include "shell/dialogs/ZDDialog.h"

// Asks a player who wants to share a win to sign in with Facebook, and tells why on a second page.
class ZDWhyConnectDialog: public ZDDialog {
public:
    bool init() override;
    const char* dialogName() const override { return "ZDWhyConnectDialog"; }
    // Whoever leaves without signing in doesn't want to share: that option goes off.
    void close() override;

    void showWhyConnect();
    // Leaves at once, without waiting for the outcome.
    void loginWithFacebook();

private:
    void fillMainPage(design::Builder page);
    void fillReasonsPage(design::Builder page, const stage::Rect& glow);
    void addSignInButton(design::Builder& page);

    stage::Node* mainPage = nullptr; // these are children
    stage::Node* reasonsPage = nullptr;
};
