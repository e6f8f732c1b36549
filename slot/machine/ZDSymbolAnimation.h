#pragma once

#include "stage/actions/Action.h"

namespace stage {
class Sprite;
}

// A winning symbol: it swells, flashes twice and shrinks back. Kept and run again for each win.
class ZDSymbolAnimation: public stage::IntervalAction {
public:
    ~ZDSymbolAnimation() override;
    bool init();

    void startWithTarget(stage::Node* target) override;
    void update(float t) override;
    void stop() override;

    void removeOverlay();

protected:
    float baseScale = 1;
    stage::Ref<stage::Sprite> overlay; // an additive copy of the symbol, beside it
};
