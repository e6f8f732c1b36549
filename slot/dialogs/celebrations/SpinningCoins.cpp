/*
 * Throws coins that need no care afterwards: each is a sprite in the sheet's batch node, with
 * actions that move it and finally remove it. The four ways to throw share addCoin and the one
 * animation loaded by init, and differ in path, size and time. Since a coin leaves the batch when
 * its flight ends, counting the batch's children gives the coins in flight.
 */
#include "slot/dialogs/celebrations/SpinningCoins.h"

#include "base/Random.h"
#include "slot/machine/CoinAnim.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "ui/Layout.h"
#include "ui/actions/Animations.h"
#include "ui/pictures/Images.h"

namespace {

constexpr int framesOfTurn = 22;

}

bool SpinningCoins::init()
{
    sheet = TextureManager::textureManagerWithAsset("zd_t_jackpottransition");
    // Without the sheet or its batch node there is nowhere to put a coin, so creation fails here,
    // before either is used.
    if (!Node::init() || !sheet || !sheet->getBatchNode())
        return false;
    addChild(sheet->getBatchNode());
    wholeTurn = loadAnim(sheet.get(), "zk_a_coinparticle_%02d.png", 1, framesOfTurn, 1);
    // An animation without frames fails too, as each coin is made from one.
    return wholeTurn && !wholeTurn->getFrames().empty();
}

void SpinningCoins::dropTwo()
{
    const stage::Size area = layoutSize();
    // Made once for the pair, so both coins turn in step.
    stage::Animation* turn = fromAnyFrame(wholeTurn.get(), 15);
    for (int count = 0; count < 2; ++count) {
        stage::Sprite* coin
            = addCoin(turn, {randf(0, area.width), area.height + pick(50.0f, 25.0f)});
        coin->runAction(stage::playFrames(turn));
        // Goes past the bottom by as much as it began above the top: on a tablet 768 high, from
        // 818 down by 868 to -50.
        coin->runAction(stage::sequence(
            {stage::moveBy(0.4f, {0, -area.height - pick(100.0f, 50.0f)}), stage::removeSelf()}));
    }
}

void SpinningCoins::tossOne()
{
    constexpr float flight = 1.5f;
    const stage::Size area = layoutSize();
    stage::Animation* turn = fromAnyFrame(wholeTurn.get(), 24);
    stage::Sprite* coin = addCoin(turn, {area.width / 2, 0.4f * area.height});
    const float landing = randf(0, area.width);
    // The coin ends at the last point; the two before it only bend the path, up from the middle
    // and then over to the landing place.
    const stage::Curve leap{
        {area.width / 2, area.height + pick(140.0f, 70.0f)}, {landing, area.height}, {landing, 0}};
    coin->runAction(stage::repeat(stage::playFrames(turn), 4));
    coin->runAction(stage::scaleTo(flight, randf(0.75f, 1.5f)));
    coin->runAction(
        stage::sequence({stage::easeOut(stage::curveTo(flight, leap), 2), stage::removeSelf()}));
}

void SpinningCoins::spoutOne(stage::Vec2 origin)
{
    constexpr float flight = 2.5f;
    const stage::Size area = layoutSize();
    stage::Animation* turn = fromAnyFrame(wholeTurn.get(), 24);
    stage::Sprite* coin = addCoin(turn, origin);
    const float side = randi(0, 1) ? 1.0f : -1.0f;
    // Half to a whole width sideways, so from the middle of the screen even the shortest throw
    // reaches its edge.
    const stage::Vec2 travel{side * area.width * randf(0.5f, 1),
                             area.height * randf(1 / 2.0f, 7 / 6.0f)};
    coin->runAction(stage::repeat(stage::playFrames(turn), 4));
    coin->runAction(stage::scaleTo(flight, randf(0.75f, 1.5f)));
    coin->runAction(
        stage::sequence({stage::create<CoinAnim>(flight, travel), stage::removeSelf()}));
}

void SpinningCoins::spillOne(stage::Vec2 origin)
{
    stage::Animation* turn = fromAnyFrame(wholeTurn.get(), 24);
    stage::Sprite* coin = addCoin(turn, origin);
    // Lands at most 120 points to either side on a tablet, 60 on a phone.
    const float landing = origin.x + randf(-60, 60) * pick(2.0f, 1.0f);
    const stage::Curve hop{origin + stage::Vec2(0, randf(0, 30) * pick(2.0f, 1.0f)),
                           {landing, layoutSize().height / 2},
                           {landing, 0}};
    // Stays at a quarter of its size, as no scaling runs here, unlike in the two throws above.
    coin->setScale(0.25f);
    coin->runAction(stage::repeat(stage::playFrames(turn), 4));
    coin->runAction(
        stage::sequence({stage::easeOut(stage::curveTo(1, hop), 2), stage::removeSelf()}));
}

int SpinningCoins::coinsInFlight() const
{
    return static_cast<int>(sheet->getBatchNode()->getChildren().size());
}

stage::Sprite* SpinningCoins::addCoin(const stage::Animation* turn, stage::Vec2 place)
{
    stage::Sprite* coin = getSpriteForAnim(turn);
    coin->setPosition(place);
    sheet->getBatchNode()->addChild(coin);
    return coin;
}
