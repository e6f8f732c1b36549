#pragma once

#include "game/ZumoraGame.h"

// The game of this edition.
class ZumoraDovelGame: public SingletonImpl<ZumoraDovelGame, ZumoraGame> {
public:
    void createInstances() override;
    void addRunTasks(std::vector<RunTask>& tasks) override;
};
