/*
 * Starts the game and passes on what the device does to it: background, foreground, end and the
 * back key. Launch sets up the stage, then the game's instances and the outside services, and the
 * game itself runs only when Facebook's start calls back. Going to the background and coming back
 * work as a pair, joined by purchaseWaitAtBackground. A released back key goes to the registered
 * handlers, and sends the game to the background when none takes it.
 */
#include "shell/ApplicationShell.h"

#include "game/ZumoraGame.h"
#include "platform/android/Analytics.h"
#include "platform/android/CurrentDevice.h"
#include "platform/android/PluginFacebook.h"
#include "platform/android/Store.h"
#include "shell/RatingPrompt.h"
#include "shell/SoundManager.h"
#include "stage/Events.h"
#include "stage/Stage.h"
#include "stage/device/View.h"
#include "ui/Layout.h"

stage::App& stage::gameApp() { return ApplicationShell::getInstance(); }

ApplicationShell::ApplicationShell() = default;
ApplicationShell::~ApplicationShell() = default;

bool ApplicationShell::launch()
{
    stage::Stage& stage = stage::Stage::current();
    stage.setFrameInterval(1.0f / 60);
    stage::view().setDesignSize(screenArea().size);
    stage::view().setContentScaleFactor(CurrentDevice::retinaDisplay() ? 2 : 1);

    ZumoraGame::getInstance().createInstances();
    iaps_init(nullptr);
    adjust_Init();
    PluginFacebook::initializeFacebook([] {
        ZumoraGame::getInstance().run();
        RatingPrompt_SetSignificantEventsUntilPrompt(-1);
        RatingPrompt_SetTimeBeforeReminding(2);
        RatingPrompt_SetUsesUntilPrompt(1);
        RatingPrompt_SetDaysUntilPrompt(1);
    });

    keyboardListener = stage::create<stage::KeyListener>();
    keyboardListener->released = [this](stage::KeyEvent& event) { onKeyReleased(event); };
    stage::events().add(keyboardListener.get(), 1);
    return true;
}

void ApplicationShell::enterBackground()
{
    ZumoraGame& game = ZumoraGame::getInstance();
    // Remembered for the return, as the purchase may have ended by then: a game that wasn't told
    // of the background mustn't be told of the foreground.
    purchaseWaitAtBackground = game.purchaseInProgress;
    if (purchaseWaitAtBackground)
        game.finishIAPTransactionWait();
    else
        CurrentDevice::forceDispatchEvent("ApplicationDidEnterBackground");
    stage::Stage::current().stopAnimation();
    SoundManager::getInstance().appGoesToBackground();
}

void ApplicationShell::enterForeground()
{
    // While the stage still animates there is nothing to resume, and a second foreground event
    // would have no background event before it.
    if (stage::Stage::current().isAnimating())
        return;
    stage::Stage::current().startAnimation();
    SoundManager::getInstance().appGoesToForeground();
    if (!purchaseWaitAtBackground)
        CurrentDevice::forceDispatchEvent("ApplicationWillEnterForeground");
}

void ApplicationShell::terminate()
{
    // Sent whatever enterBackground did before, so listeners may get this event twice in a row and
    // must bear it.
    CurrentDevice::forceDispatchEvent("ApplicationDidEnterBackground");
    stage::Stage::current().end();
}

void ApplicationShell::onKeyReleased(stage::KeyEvent& event)
{
    if (event.key != stage::Key::Back)
        return;
    if (backBtnHandlers.press())
        event.stop();
    else
        moveToBackground();
}
