#pragma once

#include "game/ZumoraDovelGame.h"
#include "tests/support/OnStage.h"

// A game without its start-up: the singletons are there, with the shipped tuning values read and
// the record of a new player. Nothing outside answers.
class InGame: public OnStage {
protected:
    InGame();
    void TearDown() override;

    // The game runs again, with what it has kept on the device.
    void restart();

    double now = 1'800'000'000; // the device's clock
    ZumoraDovelGame* game = nullptr;
};
