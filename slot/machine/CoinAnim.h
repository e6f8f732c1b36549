#pragma once

#include "stage/Geometry.h"
#include "stage/actions/Action.h"

// A coin that is thrown out of a pot: it rises to `travel.y` above its start, falls past it and out
// of the picture, and moves `travel.x` sideways on the whole.
class CoinAnim: public stage::IntervalAction {
public:
    bool init(float duration, stage::Vec2 travel);
    void startWithTarget(stage::Node* target) override;
    void update(float t) override;
    stage::Action* clone() const override;

protected:
    stage::Vec2 travel;
    stage::Vec2 start;
};

// One that flies by `travel` on a wavy line.
class ZigZagCoinAnim: public CoinAnim {
public:
    void update(float t) override;
    stage::Action* clone() const override;
};
