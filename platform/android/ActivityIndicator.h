#pragma once

#include "stage/Geometry.h"

// The device's own busy spinner, at a place in the window. It stays when this object goes.
class ActivityIndicator {
public:
    explicit ActivityIndicator(stage::Vec2 position);

    void startAnimating();
    void stopAnimating();
};
