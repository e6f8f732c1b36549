#pragma once

#include "shell/scenes/AgeSelectorScene.h"

// The age gate as this edition draws it.
class ZDAgeSelectorScene: public AgeSelectorScene {
protected:
    void createUI() override;
    int scrollAgeSnd() override;
};
