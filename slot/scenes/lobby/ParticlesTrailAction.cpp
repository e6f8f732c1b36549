/*
 * Moves a particle system by turning the action's progress from 0 to 1 into a time from 0 to
 * rested, and picking one of four stretches by it. The place follows from that time and the start
 * noted in startWithTarget. The target must be a stage::Particles, because update casts it
 * unchecked.
 */
#include "slot/scenes/lobby/ParticlesTrailAction.h"

#include "slot/scenes/lobby/LobbyLook.h"
#include "ui/Design.h"
#include "ui/Nodes.h"

using design::halved;

namespace {

// When each part of the way ends, on a scale of its own.
constexpr float risen = 0.6f;
// Each end builds on the last: 0.6, 1.7, 2.1, 3.6. A duration of 7.2 seconds therefore doubles
// every stretch.
constexpr float swirled = risen + 1.1f;
constexpr float dashed = swirled + 0.4f;
constexpr float rested = dashed + 1.5f;

}

bool ParticlesTrailAction::init(float duration, stage::Vec2 gathering, stage::Vec2 goal)
{
    this->gathering = gathering;
    this->goal = goal;
    return IntervalAction::init(duration);
}

void ParticlesTrailAction::startWithTarget(stage::Node* target)
{
    IntervalAction::startWithTarget(target);
    start = target->getPosition();
}

void ParticlesTrailAction::update(float t)
{
    stage::ParticleSettings& sparks = static_cast<stage::Particles*>(target)->settings;
    const float time = t * rested;
    const float swirl = halved(40);
    if (time < risen) {
        const float part = time / risen;
        const stage::Vec2 wiggle{posForAngle(-540 * part, swirl).x, part * swirl};
        target->setPosition(start + (gathering - start) * part + wiggle);
    } else if (time < swirled) {
        const float part = (time - risen) / (swirled - risen);
        // The radius shrinks slowly, then fast: 0.75 of swirl halfway, 0 at the end, so the dash
        // starts exactly at gathering.
        target->setPosition(gathering + posForAngle(720 * part, swirl * (1 - part * part)));
        sparks.life.base = part + 0.4f;
        sparks.speed.variance = halved(200);
    } else if (time < dashed) {
        const float part = (time - swirled) / (dashed - swirled);
        target->setPosition(gathering + (goal - gathering) * part);
        sparks.life.base = 0.3f;
        sparks.emissionRate = 3000;
        sparks.startColor.a = 1;
    } else {
        target->setPosition(goal);
        sparks.life.base = 0.4f;
        sparks.emissionRate = 800;
        sparks.startColor.a = 0.7f;
    }
}
