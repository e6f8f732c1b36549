#pragma once

#include "stage/nodes/Sprite.h"

#include <functional>

// A sprite that calls its owner right before it is painted, in every frame in which it shows: the
// place to give its program the numbers of the moment.
class CustomCommandSprite: public stage::Sprite {
public:
    std::function<void()> drawHook;

    void draw(stage::Canvas& canvas) override;
};
