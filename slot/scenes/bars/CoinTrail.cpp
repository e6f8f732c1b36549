/*
 * Keeps a fixed set of hidden coins and builds one action that sends them all from one point to
 * another. `init` gives each coin its own spin; `flight` pairs that spin with a path from `wayOf`,
 * where the coin's index sets its start, its wait at the goal and its swing. The coins are shown
 * and hidden by the path itself, so the same set serves flight after flight.
 */
#include "slot/scenes/bars/CoinTrail.h"

#include "base/Random.h"
#include "stage/actions/Actions.h"
#include "stage/actions/Animation.h"
#include "stage/nodes/Sprite.h"
#include "ui/Layout.h"
#include "ui/Nodes.h"
#include "ui/actions/Animations.h"
#include "ui/pictures/Images.h"

#include <cmath>

using namespace stage;

namespace {

constexpr int coinCount = 14;
constexpr int framesOfATurn = 22;
constexpr float framesPerSecond = 24;
constexpr float secondsBetweenCoins = 1.0f / 15;

// The first coins wait longest for the last ones, and the last ones swing out furthest.
FiniteTimeAction* wayOf(int index, Vec2 from, Vec2 to, float pace, float turnSeconds)
{
    // The chance in the second control point gives each coin a path of its own to the same goal.
    const Curve approach{{from.x, to.y}, {to.x + randf(-100, 100), from.y - randf(-100, 100)}, to};
    const auto before = static_cast<float>(index);
    // Grows from 1 time for coin 0 to about 1.93 times for coin 13.
    const float reach = randf(25, 35) * pick(2.0f, 1.0f) * (before / coinCount + 1);
    const Vec2 outside = to + posForAngle(randf(0, 360), reach);
    // A turn lasts 22 / 24, about 0.92 seconds, so coin 0 swings for some 1.35 seconds and coin 13
    // for 0.66. This makes up for most of the difference in their starts, and they vanish close
    // together.
    const float swingSeconds
        = 0.8f * (coinCount - before) * secondsBetweenCoins + 0.66f * turnSeconds;
    return sequence({wait(before * secondsBetweenCoins), show(),
                     curveTo(2 * pace * turnSeconds, approach),
                     curveTo(swingSeconds, oneCurvePath(to, outside, false)),
                     moveTo(0.33f * turnSeconds, to), hide()});
}

}

// Defined here, where `Animation` is a complete type; the header only declares it, and the coins
// hold references to it.
CoinTrail::CoinTrail() = default;
CoinTrail::~CoinTrail() = default;

bool CoinTrail::init()
{
    if (!Node::init())
        return false;
    TextureManager* const sheet = TextureManager::textureManagerWithAsset("zd_t_jackpottransition");
    addChild(sheet->getBatchNode());
    const Animation* const turn
        = loadAnim(sheet, "zk_a_coinparticle_%02d.png", 1, framesOfATurn, framesPerSecond);
    for (int i = 0; i < coinCount; ++i) {
        // Starting from different frames keeps the coins from spinning in unison. The reference
        // stored below keeps the animation for later flights.
        Animation* const ownTurn = fromAnyFrame(turn, framesPerSecond);
        Sprite* const coin = getSpriteForAnim(ownTurn);
        coin->setScale(0.6f);
        coin->setVisible(false);
        sheet->getBatchNode()->addChild(coin);
        coins.push_back({coin, Ref<Animation>(ownTurn)});
    }
    return true;
}

FiniteTimeAction* CoinTrail::flight(Vec2 from, Vec2 to, float pace)
{
    ActionList all;
    for (int i = coinCount - 1; i >= 0; --i) {
        const auto& [sprite, turn] = coins[i];
        // Happens when the action is built, not when it runs, so a call during a flight would move
        // the coins already on their way.
        sprite->setPosition(from);
        FiniteTimeAction* const way = wayOf(i, from, to, pace, turn->getDuration());
        // Rounded up to whole turns, so that a coin doesn't stop spinning before it is hidden. At
        // a pace of 1, coin 0 is under way for about 3.8 turns and gets 4.
        const auto turns = static_cast<int>(std::ceil(way->getDuration() / turn->getDuration()));
        all.push_back(on(sprite, way));
        all.push_back(on(sprite, repeat(playFrames(turn.get()), turns)));
    }
    return together(all);
}
