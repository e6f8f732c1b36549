/*
 * Puts a lobby on the stage for the tests and moves time and finger together. A test calls
 * enter(), then taps, drags or lets time pass; each step moves the device's clock and the stage by
 * the same amount, so that timers on either agree.
 */
#pragma once

#include "slot/scenes/lobby/ZDLobbyScene.h"
#include "stage/Events.h"
#include "tests/support/InGame.h"
#include "ui/Layout.h"

// A player on the first page of the lobby, on a phone. Places are in the layout's points.
class InLobby: public InGame {
protected:
    static constexpr float frameTime = 1.0f / 60;

    InLobby() { use(phone); }
    void TearDown() override
    {
        // The fixture lets go of the lobby before the app around it is taken down.
        lobby = nullptr;
        InGame::TearDown();
    }

    void enter()
    {
        lobby = stage::create<ZDLobbyScene>();
        // The page last viewed outlives a lobby, so page 0 has to be asked for.
        lobby->changePage(0, 0);
        stage::scenes().replace(lobby.get());
        pass(0.1f);
    }
    // On the stage and on the device's clock.
    void pass(float seconds)
    {
        for (; seconds > 0; seconds -= frameTime) {
            now += frameTime;
            frame(frameTime);
        }
    }
    void drag(stage::Vec2 from, float distance, float seconds)
    {
        constexpr int steps = 20;
        // The layout starts behind a side margin, while touches count from the screen's edge.
        stage::Vec2 finger = from + stage::Vec2(sideMargin(), 0);
        stage::events().beginTouch(0, finger);
        for (int step = 0; step < steps; ++step) {
            now += seconds / steps;
            frame(seconds / steps);
            finger.x += distance / steps;
            stage::events().moveTouch(0, finger);
        }
        stage::events().endTouch(0, finger);
        frame();
    }
    void tap(stage::Vec2 place) { drag(place, 0, 0.1f); }
    bool isHome() const { return stage::scenes().getTop() == lobby.get(); }

    stage::Ref<ZDLobbyScene> lobby;
};
