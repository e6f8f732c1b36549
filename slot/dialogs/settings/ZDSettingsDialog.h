#pragma once

#include "shell/dialogs/ZDDialog.h"

#include <memory>
#include <vector>

class TTFButtonSprite;
struct SignInProvider;

namespace stage {
class EventListener;
}

// The player's accounts, sound, rating and help, a row for each, over the version and the legal
// links. Signing in or out closes it.
class ZDSettingsDialog: public ZDDialog {
public:
    ~ZDSettingsDialog() override;
    bool init() override;
    const char* dialogName() const override { return "ZDSettingsDialog"; }

    // Effects and music together.
    void toggleSound();
    // The help page takes the dialog's place.
    void support();

private:
    struct RowContents;
    struct SignInButton {
        const SignInProvider* provider;
        TTFButtonSprite* button; // a child
    };

    void addRows();
    TTFButtonSprite* addRow(const RowContents& row, int index, int count);
    void addFooter();
    void toggleSignIn(const SignInProvider& provider);
    void refreshSignInButtons();

    std::vector<SignInButton> signInButtons;
    TTFButtonSprite* soundButton = nullptr; // a child
    stage::Ref<stage::EventListener> fbStateListener;
    // An answer may come when the dialog is long gone. It must not hold the dialog, which takes the
    // back key for as long as it lives.
    const std::shared_ptr<Dialog*> alive = std::make_shared<Dialog*>(this);
};
