#pragma once

#include "base/Value.h"
#include "shell/scenes/CommonScene.h"

// Follows the movie of a promoted app: its picture, which leads to the app's page in the store, and
// a corner that leads back. Either way the player gets the reward for the movie, once.
class VideoStillScene: public CommonScene {
public:
    static VideoStillScene* create();
    bool init() override;

    void downloadPayAndReturn();
    void payAndReturn();

private:
    ValueMap app;
    bool isLeaving = false;
};
