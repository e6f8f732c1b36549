#pragma once

#include "base/Singleton.h"
#include "platform/android/DeviceListener.h"
#include "shell/BackKeyHandlers.h"
#include "stage/App.h"
#include "stage/Counted.h"

namespace stage {
class KeyEvent;
class KeyListener;
}

// The game as the phone or the desktop sees it: started, sent to the background, called back and
// ended. It prepares the stage, makes the game and starts the outside services.
class ApplicationShell: public stage::App, public Singleton<ApplicationShell> {
public:
    ApplicationShell();
    ~ApplicationShell() override;

    // What a push notification or a link left for the game, until the game has dealt with it.
    ValueMap& notificationData = ::notificationData();

    // The device's back key; see BackKeyHandlers. Scenes have priority 1, dialogs 2, the
    // automatic tests 4.
    void addBackBtnHandler(const void* owner, BackKeyHandlers::Handler handler, int priority)
    {
        backBtnHandlers.add(owner, std::move(handler), priority);
    }
    void removeBackBtnHandler(const void* owner) { backBtnHandlers.remove(owner); }
    void onKeyReleased(stage::KeyEvent& event);

    // For the automatic tests.
    void setSilentMode(bool) {}

    bool launch() override;
    // While a purchase is under way the game isn't told, only the wait for it ends; it is credited
    // all the same.
    void enterBackground() override;
    void enterForeground() override;
    void terminate() override;

private:
    BackKeyHandlers backBtnHandlers;
    bool purchaseWaitAtBackground = false;
    stage::Ref<stage::KeyListener> keyboardListener;
};
