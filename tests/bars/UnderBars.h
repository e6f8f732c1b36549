/*
 * Provides the fixture for tests that play at a machine and look at its bars. openMachine builds
 * the scene from the game's state at that moment, and pass then moves it on frame by frame.
 */
#pragma once

#include "slot/scenes/bars/ZDTopBar.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "tests/bars/Looking.h"
#include "tests/support/InGame.h"
#include "tests/support/InstalledTitles.h"

#include <gmock/gmock.h>

// A new player on a phone, who can go to a machine.
class UnderBars: public InGame {
protected:
    UnderBars()
    {
        use(phone);
        stage::scenes().setNotificationNode(stage::create<stage::Node>());
    }

    void openMachine()
    {
        game->currentGame = game->gameForShortName("cs");
        installTitle(game->currentGame);
        machine = stage::create<ZDMainScene>(game->currentGame);
        top = machine->topBar();
        stage::scenes().replace(machine);
        pass(0.1f);
    }
    void leaveMachine()
    {
        stage::scenes().replace(stage::create<stage::Scene>());
        pass(0.1f);
    }
    void pass(float seconds)
    {
        // The count of steps is rounded: 0.1 seconds give 2 and 1.1 give 22. The clock moves
        // before each frame, so the two agree.
        for (int steps = static_cast<int>(seconds * 20 + 0.5f); steps > 0; --steps) {
            now += 0.05;
            frame(0.05f);
        }
    }
    static stage::Node* banners() { return stage::scenes().getNotificationNode(); }

    // Both are null until openMachine sets them, and own nothing.
    ZDMainScene* machine = nullptr;
    ZDTopBar* top = nullptr;
};
