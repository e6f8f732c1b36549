/*
 * Draws a bar that fills with the player's progress, a lantern beside it, and the coins and bats
 * that fly when special symbols land. init builds it all once. Later calls only move the clip over
 * the bar's fill, change the lantern's frames or send out coins. The bats are made ahead and used
 * again, while each coin and its embers are new and remove themselves. Lantern, coins and bats use
 * the title's coordinates, so this node is expected to stand at the title's origin.
 */
#include "titles/pots/RudurazuZirezev/LanternBar.h"

#include "base/Random.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/TitleParticles.h"
#include "titles/common/art/TitlePictures.h"
#include "titles/common/meters/MeterSteps.h"
#include "titles/common/pots/PotParticles.h"
#include "ui/Layout.h"
#include "ui/actions/EffectActions.h"
#include "ui/buttons/Buttons.h"

using namespace stage;

namespace {

constexpr Place barPlace{{920, 65}, {420, 30}};
constexpr Place lanternPlace{{899, 100}, {413, 46}};
constexpr const char* idleFrames = "idle/hj_a_jackobaridle_%02d.png";
// Marks the running preview, so that it can be stopped without touching the coins that are waiting
// on this same node.
constexpr int previewTag = 1;
constexpr ColorF yellow{1, 0.9f, 0, 1};

// The rate spreads the total over one life: 120 embers that live 0.6 seconds leave at 200 a
// second. The system comes back stopped, and emit starts it.
Particles* embers(int total, float life, float speed)
{
    Particles* const system = titleParticles(
        total, "zk_s_ball.png", Blend::Additive,
        {.emissionRate = static_cast<float>(total) / life, .life = {life, life / 3},
         .angle = {0, 360}, .positionVariance = {14, 14}, .startSize = {9, 4},
         .startColor = yellow, .endColor = {1, 0, 0, 0}, .speed = {speed, speed / 2}});
    system->stop();
    return system;
}

// They leave when they have burnt out.
void emit(Particles* system, float delay, FiniteTimeAction* meanwhile)
{
    // The system itself runs the middle action, so a curve passed there moves the source and
    // leaves a trail behind it. The wait after the stop gives embers in the air time to fade
    // before the node goes.
    system->runAction(sequence({wait(delay), call([system] { system->start(); }), meanwhile,
                                call([system] { system->stop(); }), wait(1), removeSelf()}));
}

}

bool LanternBar::init(ZDReelsNode* owner)
{
    if (!Node::init())
        return false;
    // Must be set before the build methods, which take their pictures and sizes from the title.
    title = owner;
    buildProgressBar();
    jack = titlePicture(*title, "idle/hj_a_jackobaridle_01.png", lanternPlace);
    addChild(jack);
    buildBats();
    return true;
}

void LanternBar::buildProgressBar()
{
    Node* const bar = create<Node>();
    bar->setPosition(barPlace);
    addChild(bar, 0, "Progress bar");
    Sprite* const base = titlePicture(*title, "barbase", {}, {0.5f, 0});
    bar->addChild(base);

    Sprite* const fill = titlePicture(*title, "bar", {}, {0.5f, 0});
    const Size size = fill->getContentSize();
    Particles* const glow = titleParticles(
        80, "et_s_flash1.png", Blend::Additive,
        {.emissionRate = 40, .life = {1, 0.3f}, .startSize = {10, 6}, .startColor = yellow,
         .endColor = {1, 0.9f, 0, 0.5f}});
    glow->settings.positionVariance = {size.width / 4, size.height * 0.4f};
    glow->setPosition(0, size.height / 2);
    bar->addChild(glow);
    // The clip starts as the whole fill. Only its height changes later, and as the fill stands on
    // the bar's origin, it is uncovered from the bottom up.
    clip = create<RectClip>(fill->getBoundingBox());
    clip->addChild(fill);
    bar->addChild(clip);

    const Vec2 top{0, base->getContentSize().height - pick(10.0f, 5.0f)};
    Sprite* const heading = titlePicture(*title, "bartopbase", top, {0.5f, 1});
    bar->addChild(heading);
    bar->addChild(titlePicture(*title, "bartopwin", {0, heading->getBoundingBox().center().y}));
    // This part of the fill stays visible even at a share of 0.
    emptyHeight = 0.16f * size.height;
    // Chosen so that a share of 1 ends just under the heading's lower edge. With a fill 300 high,
    // an edge at 260 and the larger pick, emptyHeight is 48 and span is 260 - 48 + 4 = 216, so a
    // full bar reaches 264.
    span = heading->getBoundingBox().minY() - emptyHeight + pick(4.0f, 2.0f);
}

void LanternBar::buildBats()
{
    // The machine's area is moved into the title's coordinates, and the clip hides bats that fly
    // out of it.
    Rect area = title->mainScene()->getMachineArea();
    area.origin = area.origin - title->getPosition();
    Node* const sky = create<RectClip>(area);
    addChild(sky, 1);
    // Every reel gets a list, so releaseBats can index by reel. From the fifth reel on the lists
    // stay empty and no bats fly.
    bats.resize(title->visualWindowWidth());
    // Reels further right get fewer bats: 25, 17, 9 and 1.
    for (int reel = 0; reel < std::min(title->visualWindowWidth(), 4); ++reel)
        while (std::ssize(bats[reel]) < 25 - 8 * reel) {
            Sprite* const bat = titlePicture(*title, "hj_a_batparticle_01.png");
            bat->setVisible(false);
            sky->addChild(bat);
            bats[reel].push_back(bat);
        }
}

// --- the meter

void LanternBar::showProgress(float share, float seconds)
{
    Rect region = clip->getClippingRegion();
    region.size.height = share * span + emptyHeight;
    // A change still running would go on moving the clip after the new height is set.
    clip->stopAllActions();
    if (seconds > 0)
        return void(clip->runAction(create<ChangeClippingAction>(seconds, region)));
    // Setting the bar at once also ends a preview, whose next step would move it again. Timed
    // changes leave the preview alone, since it makes them itself.
    stopActionsByTag(previewTag);
    clip->setClippingRegion(region);
}

void LanternBar::preview(float share)
{
    // Only one preview runs at a time, or two would pull the bar to and fro.
    stopActionsByTag(previewTag);
    runAction(meterPreview(share, [this](float to, float seconds) { showProgress(to, seconds); }))
        ->setTag(previewTag);
    playTitleSound(*title, "hj_progressbar.caf");
}

// --- the lantern

Node* LanternBar::lantern() const { return jack; }

void LanternBar::resetPotAnim()
{
    jack->stopAllActions();
    jack->setPosition(lanternPlace);
    // The sprite is made only to get at its frame. If there is no frame, the lantern keeps the
    // picture it has.
    if (SpriteFrame* const rest
        = titlePicture(*title, "idle/hj_a_jackobaridle_01.png")->getSpriteFrame())
        jack->setSpriteFrame(rest);
}

FiniteTimeAction* LanternBar::winFrames(float perSecond) const
{
    // Ends on the first idle frame, so the lantern doesn't stay stuck in the last frame of the
    // win.
    return sequence({titleAnimation(*title, "win/hj_a_jackobarwin_%02d.png",
                                    {.last = 33, .perSecond = perSecond}),
                     titleAnimation(*title, idleFrames, {.last = 1})});
}

void LanternBar::idle()
{
    // Leaves a lantern that is already moving alone, so this can be called again and again without
    // starting over.
    if (jack->getRunningActionCount() == 0)
        jack->runAction(titleAnimation(*title, idleFrames, {.last = 24, .perSecond = 15}));
}

void LanternBar::cheer()
{
    if (jack->getRunningActionCount() == 0)
        jack->runAction(winFrames(24));
}

void LanternBar::bounce()
{
    constexpr Place jump{{-4, 5}, {-1.7f, 2}};
    // Unlike idle and cheer, a bounce breaks in on whatever is running. The reset also brings back
    // a lantern that was stopped in mid jump.
    resetPotAnim();
    jack->runAction(
        sequence({place(lanternPlace.get() + jump), winFrames(15), place(lanternPlace)}));
    playTitleSound(*title, "hj_potbounce.caf");
}

void LanternBar::flash()
{
    Particles* const sparks = potParticles(jack->getBoundingBox());
    sparks->setPosition(lanternPlace);
    addChild(sparks);
}

// --- what flies

void LanternBar::showCoinsAnimationOfReel(int reel, int row, int count)
{
    // Three coins leave at 0, 0.1 and 0.2 seconds with 2, 1 and 0 still to come, which sets how
    // high each one flies.
    for (int coin = 0; coin < count; ++coin)
        runAction(sequence({wait(0.1f * static_cast<float>(coin)),
                            call([=, this] { flyCoin(reel, row, count - 1 - coin); })}));
}

void LanternBar::flyCoin(int reel, int row, int coinsAfter)
{
    Node* const symbol = title->symbolSpriteAt(reel, row);
    const Vec2 start = symbol->getPosition() + Place{{1, -7}, {0, -3}};
    const Vec2 end = lanternPlace;
    // Earlier coins rise higher, so their paths don't lie on top of each other: with 2 to come and
    // the larger pick, the arc is 200 plus a symbol's height.
    const float arc
        = static_cast<float>(coinsAfter) * pick(100.0f, 50.0f) + title->symbolSize.height;
    const Curve path{start, {end.x, start.y + arc}, end};

    Particles* const trail = embers(2000, 0.8f, 30);
    trail->setPosition(start);
    addChild(trail);
    Particles* const explosion = embers(120, 0.6f, 140);
    explosion->setPosition(end);
    addChild(explosion);
    Sprite* const coin = titlePicture(*title, "special", start);
    // Earlier coins are also drawn in front of later ones.
    addChild(coin, 1 + coinsAfter);

    FiniteTimeAction* const hop = bounceActionFor(coin, false);
    // Everything after the hop is timed by this, so the trail and the bats set out together with
    // the coin.
    const float hopTime = hop->getDuration();
    // The coin takes the symbol's place while it hops. The symbol comes back as soon as the coin
    // flies off.
    symbol->setVisible(false);
    coin->runAction(sequence({hop, on(symbol, show()),
                              titleSoundAction(*title, "hj_feature_pumpkin_flyes.caf"),
                              together({scaleTo(flightTime, 0.1f), curveTo(flightTime, path)}),
                              fadeOut(0.1f), removeSelf()}));
    // The same path and time as the coin, so the embers stay with it. The explosion waits for the
    // end of both.
    emit(trail, hopTime, curveTo(flightTime, path));
    emit(explosion, hopTime + flightTime, wait(1));
    releaseBats(reel, start, hopTime);
}

void LanternBar::releaseBats(int reel, Vec2 start, float delay)
{
    // The spread is given in phone points and doubled where pick takes its first value.
    const auto about = [](float phonePoints) {
        return randf(-phonePoints, phonePoints) * pick(2.0f, 1.0f);
    };
    for (Sprite* bat : bats[reel]) {
        const Vec2 end{layoutSize().width, randf(0, layoutSize().height)};
        const Curve path{start + Vec2(0, about(50)),
                         {end.x + about(20), start.y + title->symbolSize.height + about(20)}, end};
        const float size = randf(0.5f, 1);
        FiniteTimeAction* const flap
            = titleAnimation(*title, "hj_a_batparticle_%02d.png", {.last = 5, .perSecond = 10});
        // The same bats serve every coin of this reel, and coins may follow 0.1 seconds apart. A
        // bat still in the air is therefore taken back to the start first.
        bat->stopAllActions();
        bat->setVisible(false);
        bat->setPosition(start);
        bat->setScale(size);
        bat->runAction(sequence({wait(delay), show(),
                                 together({repeat(flap, 3), curveTo(flightTime, path),
                                           scaleTo(flightTime, size * randf(0.1f, 0.8f))}),
                                 hide()}));
        // The bats leave one after another: the last of 25 sets out 1.2 seconds after the first.
        delay += 0.05f;
    }
}
