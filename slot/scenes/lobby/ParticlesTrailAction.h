#pragma once

#include "stage/Geometry.h"
#include "stage/actions/Action.h"

// Leads a particle system along with a shower of coins: it wiggles up to where they gather, spirals
// in, dashes to where they are counted, and rests there.
class ParticlesTrailAction: public stage::IntervalAction {
public:
    bool init(float duration, stage::Vec2 gathering, stage::Vec2 goal);
    void startWithTarget(stage::Node* target) override;
    void update(float t) override;

private:
    stage::Vec2 start;
    stage::Vec2 gathering;
    stage::Vec2 goal;
};
