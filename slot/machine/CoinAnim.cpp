/*
 * Sets a node's position afresh in each update from its start and the time t, 0 to 1.
 * startWithTarget must note the start first, so a clone carries only duration and travel.
 */
#include "slot/machine/CoinAnim.h"

#include "stage/Node.h"

#include <cmath>
#include <numbers>

namespace {

constexpr float riseTime = 0.3f; // of the whole flight

}

bool CoinAnim::init(float duration, stage::Vec2 travel)
{
    this->travel = travel;
    return IntervalAction::init(duration);
}

void CoinAnim::startWithTarget(stage::Node* target)
{
    IntervalAction::startWithTarget(target);
    start = target->getPosition();
}

void CoinAnim::update(float t)
{
    // A parabola: the height is 0 at t = 0, 1 at 0.3, 0 again at 0.6 and about -4.4 at 1.
    const float fromTop = (t - riseTime) / riseTime;
    const float height = 1 - fromTop * fromTop;
    target->setPosition(start + stage::Vec2(t * travel.x, height * travel.y));
}

stage::Action* CoinAnim::clone() const { return stage::create<CoinAnim>(duration, travel); }

void ZigZagCoinAnim::update(float t)
{
    constexpr float pi = std::numbers::pi_v<float>;
    // The wave is 0 at both ends, so the coin arrives exactly at `travel`; at t = 0.25 it is 0.89
    // and pulls the coin back by 0.3 of travel.x.
    const float wave = std::sin(2 * pi * t) * std::sin(pi * (t + 0.1f));
    target->setPosition(start + travel * t - stage::Vec2(travel.x / 3 * wave, 0));
}

stage::Action* ZigZagCoinAnim::clone() const
{
    return stage::create<ZigZagCoinAnim>(duration, travel);
}
