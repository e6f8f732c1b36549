/*
 * Gives dialog tests a running game, a way to set tuning values and a simulated finger. The
 * constructor sets up the notification node, then `freshScreen()` clears it and starts an empty
 * scene. Taps, complete drags and the back key run a few frames afterwards, so that dialogs can
 * open or leave before the next check.
 */
#pragma once

#include "edition/AppInfo.h"
#include "game/Screens.h"
#include "game/record/State.h"
#include "platform/android/CurrentDevice.h"
#include "remote/CampaignManager.h"
#include "remote/Defaults.h"
#include "shell/dialogs/ZDDialog.h"
#include "shell/scenes/CommonScene.h"
#include "slot/engine/Game.h"
#include "stage/Events.h"
#include "stage/device/Files.h"
#include "tests/support/Finger.h"
#include "tests/support/InGame.h"

// A game on a phone with an empty screen for dialogs to open on.
class WithDialogs: public InGame {
protected:
    WithDialogs()
    {
        AppInfo::getInstance().appName = "Zumora Dovel"; // the Java side tells these
        AppInfo::getInstance().appVersion = "1.2.3";
        // `freshScreen()` empties this node, so it has to exist first.
        stage::scenes().setNotificationNode(stage::create<stage::Node>());
        stage::view().urlOpener = [this](const std::string& url) {
            openedUrls.push_back(url);
            return true;
        };
        freshScreen(phone);
    }

    void freshScreen(stage::Size device)
    {
        use(device);
        stage::scenes().getNotificationNode()->removeAllChildren();
        stage::scenes().replace(scene = stage::create<CommonScene>());
        frames(2, 0);
    }
    void tell(const std::string& key, const Value& value)
    {
        // The file is written whole from `told`, so values set earlier in a test stay. The cache
        // is dropped last, or old values could still be read.
        told.insert_or_assign(key, value);
        stage::files().writeMap(udocs("zumoradovel-defaults.plist"), told);
        Defaults::getInstance().readDefaults();
        Defaults::getInstance().invalidateCache();
    }

    // The one on top, open or about to leave.
    static ZDDialog* dialog()
    {
        // Dialogs on the notification node come before those of the scene, which are looked at
        // only if it has none. The result is null too when the last dialog isn't a `ZDDialog`.
        auto all = Dialog::openDialogsFor(stage::scenes().getNotificationNode());
        if (all.empty())
            all = Dialog::openDialogsFor(SceneProtocol::contentNode());
        return all.empty() ? nullptr : dynamic_cast<ZDDialog*>(all.back());
    }
    static std::string dialogName() { return dialog() ? dialog()->dialogName() : ""; }
    static bool shows(const std::string& key) { return labelOn(dialog(), key) != nullptr; }
    void tap(const stage::Node* node)
    {
        tapOn(node);
        frames(4, 0.05f);
    }
    void tap(stage::Vec2 point)
    {
        tapAt(point);
        frames(4, 0.05f);
    }
    void tap(const std::string& key) { tap(labelOn(dialog(), key)); }
    void back()
    {
        pressBackKey();
        frames(4, 0.05f);
    }
    // In steps of a sixtieth of a second.
    void dragWithoutLifting(stage::Vec2 from, stage::Vec2 to, int steps)
    {
        stage::events().beginTouch(0, from);
        for (int step = 1; step <= steps; ++step) {
            // The clock and the frame advance before each move. From x = 500 to 300 in 6 steps the
            // first move reaches 466.7; the finger stays down until the caller ends touch 0.
            now += 1.0 / 60;
            frame(1.0f / 60);
            stage::events().moveTouch(
                0, from + (to - from) * static_cast<float>(step) / static_cast<float>(steps));
        }
    }
    void drag(stage::Vec2 from, stage::Vec2 to, int steps)
    {
        dragWithoutLifting(from, to, steps);
        stage::events().endTouch(0, to);
        frames(4, 0.5f);
    }
    static std::int64_t coins() { return Game::sharedGame().credits(); }

    ValueMap told; // tuning values
    std::vector<std::string> openedUrls;
};
