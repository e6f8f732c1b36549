/*
 * Builds a stone with a sword in it, and the effects with which the sword moves up. init works out
 * two points, the foot of the stone and the base of the sword, and hangs the pictures on them, so
 * it has to succeed before the sword is placed or animated. The position methods compute places
 * from that base; placeSword moves the sword there at once, while getSwordAction returns an action
 * that sends sparks to the stone, lights the glows and then moves the sword. That action uses this
 * node and its sprites, so the node must outlive it.
 */
#include "titles/pots/VudidUvIrezorozo/SwordInStone.h"

#include "slot/machine/ZDReelsNode.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/TitleParticles.h"
#include "titles/common/art/TitlePictures.h"
#include "ui/Layout.h"
#include "ui/Nodes.h"

using namespace stage;

namespace {

// The order in depth among this node's children. The mask lies above both the sword and the flying
// sparks, so that these seem to go into the stone and not in front of it.
enum Z { glowZ = 2, burstZ, stoneZ, swordZ = 6, flightZ, maskZ, innerGlowZ = 10, energyZ = 12 };

constexpr const char* ball = "zk_s_ball.png";
constexpr float flightTime = 0.5f;
const ColorF ice{0.6f, 0.9f, 1, 0.9f};
const ColorF iceVariance{0.1f, 0.1f, 0.1f, 0.2f};
const ColorF endVariance{0.1f, 0.1f, 0.1f, 0.1f};

Particles* swordParticles(bool bright)
{
    return titleParticles(800, ball, bright ? Blend::Additive : Blend::Normal,
                          {.duration = flightTime, .emissionRate = 600,
                           .life = {bright ? 0.1f : 0.3f}, .angle = {0, 60},
                           .positionVariance = {8, 8}, .startSize = {12, 2}, .endSize = {6, 4},
                           .startColor = bright ? ColorF{1, 1, 1, 1} : ice,
                           .startColorVariance = iceVariance,
                           .endColor = {1, 1, 1, 0.5f}, .endColorVariance = endVariance,
                           .speed = {100, 14}});
}

Particles* burstParticles(Vec2 place)
{
    Particles* const burst = titleParticles(
        150, ball, Blend::Additive,
        {.duration = 0.5f, .emissionRate = 150, .life = {0.5f, 0.25f}, .angle = {0, 180},
         .positionVariance = {80, 20}, .startSize = {6, 4}, .endSize = {8, 4},
         .startColor = ice, .startColorVariance = iceVariance,
         .endColor = {0.6f, 0.9f, 1, 0.3f}, .endColorVariance = endVariance,
         .gravity = {0, 160}, .radialAcceleration = {50}, .tangentialAcceleration = {10}});
    burst->positions = Particles::Positions::Grouped;
    // Nothing keeps a pointer to the burst, so it has to remove itself when its particles are
    // gone.
    burst->removesAtEnd = true;
    burst->setPosition(place);
    return burst;
}

FiniteTimeAction* glowing(const std::vector<Sprite*>& glows)
{
    ActionList all;
    for (Sprite* glow : glows)
        all.push_back(on(glow, sequence({fadeIn(0.99f), fadeOut(1.98f)})));
    return together(all);
}

}

bool SwordInStone::init(const ZDReelsNode& reels)
{
    if (!Node::init())
        return false;
    title = &reels;
    foot = {reels.centerOfReel(1), pick(55.0f, 26.0f)};
    swordBase = foot + pick(Vec2(2, -286), Vec2(1, -118));
    const auto add = [&](Node* parent, const char* name, Vec2 place, int z = 0) {
        Sprite* const picture = titlePicture(reels, name, place, {0.5f, 0});
        parent->addChild(picture, z);
        return picture;
    };
    add(this, "featstone", foot, stoneZ);
    add(this, "featstonemask", foot, maskZ);
    stoneGlows = {add(this, "featglow", foot, glowZ),
                  add(this, "featrockinnerglowscreen", foot, innerGlowZ)};

    // The blade is longer than the stone is high.
    auto* const aboveGround = create<RectClip>(Rect({0, foot.y + pick(10.0f, 4.0f)}, layoutSize()));
    addChild(aboveGround, swordZ);
    swordHolder = create<Node>();
    aboveGround->addChild(swordHolder, 0, "Sword");
    add(swordHolder, "featsword", {});
    swordGlows = {add(swordHolder, "featswordglowscreen", {0, pick(-8.0f, -3.5f)}),
                  add(swordHolder, "featswordinnerglowscreen", {})};
    stoneGlows.front()->setOpacity(0);
    for (Sprite* light : {stoneGlows.back(), swordGlows.front(), swordGlows.back()}) {
        light->setOpacity(0);
        light->setBlend(Blend::Additive);
    }

    energy = titlePicture(reels, "pe_a_nrg_01.png", foot + pick(Vec2(4, 86), Vec2(5, 35)));
    energy->setVisible(false);
    addChild(energy, energyZ);
    return true;
}

Vec2 SwordInStone::calculateSwordPosition(float share) const
{
    // Linear and not limited: with a rise of 33.996, a share of 0.5 lifts the sword by 16.998 and
    // moves it 1.5 to the right, and a share above 1 would go beyond the full rise.
    return swordBase + Vec2(3, pick(33.996f, 16.998f)) * share;
}

Vec2 SwordInStone::releasedPosition() const
{
    return swordBase + pick(Vec2(28, 314), Vec2(11, 131));
}

FiniteTimeAction* SwordInStone::flightAction(Vec2 from, bool bright)
{
    // The sparks are made when the action runs, not when it is built; otherwise they would burn
    // during the delay that getSwordAction puts before the second layer. The emitter's duration
    // equals the flight's, so it stops giving off sparks as it arrives.
    return call([this, from, bright] {
        Particles* const sparks = swordParticles(bright);
        sparks->removesAtEnd = true;
        sparks->setPosition(from);
        sparks->runAction(
            curveTo(flightTime, oneCurvePath(from, foot + Vec2(0, pick(20.0f, 10.0f)), false)));
        addChild(sparks, flightZ);
    });
}

FiniteTimeAction* SwordInStone::getSwordAction(Vec2 symbol, Vec2 swordTo)
{
    FiniteTimeAction* const crackle
        = titleAnimation(*title, "pe_a_nrg_%02d.png", {.last = 10, .perSecond = 12});
    // The times count from the common start. The bright sparks land after 0.5 s, and at that
    // moment the energy crackles and the sword begins its move, which ends at 1.5 s. The sword's
    // glow ends last, at 0.25 + 0.99 + 1.98 = 3.22 s, and what follows this action waits for it.
    return together(
        {glowing(stoneGlows), flightAction(symbol, true),
         actionWithDelay(flightAction(symbol, false), 0.05f),
         actionWithDelay(call([this] { addChild(burstParticles(foot), burstZ); }), 0.1f),
         actionWithDelay(glowing(swordGlows), 0.25f),
         actionWithDelay(on(energy, sequence({show(), crackle, hide()})), flightTime),
         actionWithDelay(on(swordHolder, easeInOut(moveTo(1, swordTo), 2)), flightTime)});
}
