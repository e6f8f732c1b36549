#pragma once

#include "game/ZumoraGame.h"

// One slot machine of the catalogue. Its id is its place in the table.
struct Title {
    const char* shortName; // its key wherever something is kept or tuned: never changes
    const char* title; // as players see it
    const char* reelsClass; // the class of its reels, and its set of sounds
};

constexpr int titleCount = ZumoraGame::noGame;
extern const Title titles[titleCount];
