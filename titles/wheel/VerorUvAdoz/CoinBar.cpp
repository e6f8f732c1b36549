/*
 * Draws a meter whose level is the height of a clipping rectangle over a tall fill picture, and
 * flies confetti from a symbol on the reels to the meter's foot. Both showProgress and tease end
 * in setLevel, which changes that rectangle; the preview runs on the bar and the level's change on
 * the clip, so one can be stopped without the other. showCoinFrom leaves the level alone: its
 * caller pairs it with a timed showProgress.
 */
#include "titles/wheel/VerorUvAdoz/CoinBar.h"

#include "base/Random.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/ClipNode.h"
#include "titles/common/art/TitlePictures.h"
#include "titles/common/meters/MeterSteps.h"
#include "titles/wheel/VerorUvAdoz/Confetti.h"
#include "ui/Nodes.h"
#include "ui/actions/EffectActions.h"

#include <algorithm>

using namespace stage;

namespace {

constexpr Place foot{{914, 65}, {420, 30}};
constexpr float hiddenByIcon = 0.12f; // of the fill's height

ParticleSettings trailing(float seconds)
{
    return {.duration = seconds, .emissionRate = 4, .life = {0.8f, 0.1f}, .angle = {0, 360},
            .startSize = {20, 4}, .startSpin = {0, 360}, .endSpin = {450, 45},
            .gravity = {-70, -70}, .speed = {40, 20}};
}

ParticleSettings outward()
{
    return {.mode = ParticleSettings::Mode::Radius, .duration = 0.33f, .emissionRate = 15,
            .life = {0.66f, 0.1f}, .angle = {0, 360}, .startSize = {26, 4},
            .startSpin = {0, 360}, .endSpin = {720, 45}, .startRadius = {10, 5},
            .endRadius = {88, 20}};
}

ParticleSettings inward()
{
    return {.mode = ParticleSettings::Mode::Radius, .duration = 0.4125f, .emissionRate = 30,
            .life = {0.825f, 0.1f}, .angle = {0, 360}, .startSize = {26, 4},
            .startSpin = {0, 360}, .endSpin = {450, 45}, .startRadius = {100, 20},
            .endRadius = {12, 6}, .turnPerSecond = {360, 0}};
}

}

bool CoinBar::init(ZDReelsNode& reels)
{
    if (!Node::init())
        return false;
    setName("Coin bar");
    title = &reels;
    const auto add = [&](const char* name, Vec2 place, Vec2 anchor = {0.5f, 0.5f}, int z = 0) {
        Sprite* const picture = titlePicture(reels, name, place, anchor);
        addChild(picture, z);
        return picture;
    };
    Sprite* const base = add("fbarbase", foot, {0.5f, 0});
    const Vec2 head{base->getPositionX(), base->getBoundingBox().maxY()};
    const float wheelY = add("bartitleframe", head, {0.5f, 1}, 1)->getBoundingBox().minY();
    add("filltowin", head, {0.5f, 1.2f}, 1);
    add("fbarwof", {head.x, wheelY}, {0.5f, 0.5f}, 1);

    Sprite* const fill = titlePicture(reels, "fbarfill", foot, {0.5f, 0});
    // The range starts 12% up the fill and ends at the middle of the wheel picture. For a fill
    // from y 65 with height 400 and a wheelY of 440, the region starts at 113 and fullHeight is
    // 327.
    Rect level = fill->getBoundingBox();
    level.origin.y += hiddenByIcon * level.size.height;
    level.size.height = fullHeight = wheelY - level.origin.y;
    clip = clippedNode(fill, level);
    addChild(clip);
    // fbarscatter is added after the clip, so it is drawn over the fill's lowest part.
    greyParts = {base, fill, add("fbarscatter", foot)};

    Rect visible = reels.mainScene()->getPlayArea();
    // The shift is worked out once, so the reels must have their position before init.
    visible.origin = visible.origin - reels.getPosition();
    emitters = create<RectClip>(visible);
    addChild(emitters, 2, "Emitters Container");
    glow = titlePicture(reels, "scatterglow", foot);
    glow->setOpacity(0);
    emitters->addChild(glow);
    return true;
}

void CoinBar::showProgress(float share, float seconds)
{
    stopAllActions(); // the tease
    // A delayed change still waiting on the clip would otherwise overwrite the level set at once.
    if (seconds <= 0)
        clip->stopAllActions();
    setLevel(share, seconds);
}

void CoinBar::tease(float share)
{
    stopAllActions();
    runAction(meterPreview(share, [this](float to, float seconds) { setLevel(to, seconds); }));
}

void CoinBar::setLevel(float share, float seconds)
{
    Rect region = clip->getClippingRegion();
    // A share of 0 still leaves 1% of the height; shares above 1 stop at the full height.
    region.size.height = std::clamp(share, 0.01f, 1.0f) * fullHeight;
    // A timed change of 0.66 s waits 0.44 s, then moves for 0.66 s, overshooting a little before
    // it settles.
    if (seconds <= 0)
        clip->setClippingRegion(region);
    else
        clip->runAction(actionWithDelay(easeBackOut(create<ChangeClippingAction>(seconds, region)),
                                        0.66f * seconds));
}

void CoinBar::showCoinFrom(int reel, int row)
{
    const WheelArt art{*title, title->gameAtlas()};
    const Vec2 start = title->symbolSpriteAt(reel, row)->getPosition();
    const Vec2 end = foot;
    const Curve path{start + Vec2(points(randf(160, 240)), points(randf(0, 60))),
                     end - Vec2(points(randf(160, 240)), 0), end};
    // Reels count from 0 and get 30, 19 and 8 flyers; a fourth reel would give -3 and so no trail.
    const int count = 30 - 11 * reel;
    for (int k = 0; k < count; ++k) {
        // The flyers start together on one path. The first takes flightSeconds, which times
        // showArrival; the last of 30 takes 0.66 * (1 + 58 / 30), about 1.94 s, so the trail
        // stretches out.
        const float seconds
            = flightSeconds * (1 + 2 * static_cast<float>(k) / static_cast<float>(count));
        Node* const flyer = WheelArt::addLayer(emitters, "Coin trail", start);
        for (Particles* scraps : addConfettiTo(flyer, art, 20, trailing(seconds)))
            scraps->positions = Particles::Positions::Grouped;
        if (k == count - 1)
            addConfettiTo(flyer, art, 60, outward());
        flyer->runAction(sequence({easeInOut(curveTo(seconds, path), 2), removeSelf()}));
    }
    emitters->runAction(actionWithDelay(call([this] { showArrival(); }), flightSeconds));
}

void CoinBar::showArrival()
{
    for (Particles* scraps : addConfettiTo(emitters, {*title, title->gameAtlas()}, 60, inward())) {
        scraps->setPosition(foot);
        // The container outlives the burst, so spent emitters must remove themselves; a flyer's
        // emitters go with the flyer.
        scraps->removesAtEnd = true;
    }
    if (glow->getRunningActionCount() > 0)
        return;
    // The scale jumps back to 1 at 0.35 s, just when the fade has ended, so the jump is not seen.
    glow->runAction(together(
        {sequence({wait(0.1f), easeIn(scaleTo(0.25f, 2.5f), 2), scaleTo(0.01f, 1), wait(0.1f)}),
         sequence({easeIn(fadeTo(0.1f, 196), 2), easeIn(fadeOut(0.25f), 2)})}));
}
