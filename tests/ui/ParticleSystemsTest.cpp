/*
 * Runs the particle systems in steps of 0.05 seconds and checks where their particles are born,
 * which way they fly and that they show in a drawn picture. The helper add gives a system a life
 * of one second and an emission rate equal to its capacity, so in runs shorter than a second no
 * particle dies and the list keeps its order of birth. Tests that compare places rely on this: the
 * first entry is the first step of the path. Settings changed after add replace the ones it made.
 */
#include "stage/Scenes.h"
#include "tests/support/DrawnStage.h"
#include "ui/particles/BezierToParticleSystem.h"
#include "ui/particles/CircleParticleSystem.h"
#include "ui/particles/CustomizableParticleSystem.h"
#include "ui/particles/ExpandingFromCenterParticleSystem.h"
#include "ui/particles/NonCollidingParticleSystem.h"
#include "ui/particles/PolyLinePathParticleSystem.h"
#include "ui/particles/RadialParticleSystem.h"
#include "ui/particles/RainbowColorParticleSystem.h"
#include "ui/particles/RectParticleSystem.h"
#include "ui/particles/StaticRectParticleSystem.h"

#include <cmath>
#include <numbers>

namespace {

using namespace stage;

// A soft white dot.
Image glow()
{
    Image image = solidImage(32, 32, Color::white);
    for (int y = 0; y < 32; ++y)
        for (int x = 0; x < 32; ++x) {
            // The centre lies between the middle pixels, at 15.5. Pixel (15, 15) is 0.71 away,
            // which gives 1 - 0.71 / 16 = 0.956 and an alpha of 243; the corners are 21.9 away,
            // come out negative and are cut to 0.
            const float part
                = 1 - std::hypot(static_cast<float>(x) - 15.5f, static_cast<float>(y) - 15.5f) / 16;
            image.pixels[(y * 32 + x) * 4 + 3]
                = static_cast<std::uint8_t>(std::max(part, 0.0f) * 255);
        }
    return image;
}

class ParticleShapes: public DrawnStage {
protected:
    template<class System>
    System* add(System* system, Vec2 position = {})
    {
        // A pair holds a value and how far it may vary, so with 0 all particles live equally long
        // and start at the same size.
        system->settings.life = {1, 0};
        system->settings.startSize = {12, 0};
        // A system of 20 thus has one birth in each step of run.
        system->settings.emissionRate = static_cast<float>(system->getTotalParticles());
        system->setTexture(create<Texture>(glow()));
        system->setBlend(Blend::Additive);
        system->setPosition(position);
        scene->addChild(system);
        return system;
    }
    void run(float seconds)
    {
        // The half rounds to the nearest step, since a product such as 0.45f * 20 may fall just
        // short of 9 and would lose a step.
        for (int i = 0; i < static_cast<int>(seconds * 20 + 0.5f); ++i)
            step(0.05f);
    }
    static std::vector<Vec2> places(Particles* system)
    {
        std::vector<Vec2> found;
        for (const Particle& particle : system->getParticles())
            found.push_back(particle.position);
        return found;
    }
};

// Compares only as many places as are expected, so a system may have gone on further. The size
// check leaves this helper before an index could run past the end.
void expectNear(const std::vector<Vec2>& found, const std::vector<Vec2>& expected)
{
    ASSERT_GE(found.size(), expected.size());
    for (std::size_t i = 0; i < expected.size(); ++i)
        EXPECT_LT(found[i].distanceTo(expected[i]), 0.01f)
            << i << ": " << found[i].x << ", " << found[i].y;
}

TEST_F(ParticleShapes, FollowTheirPathsOneAfterTheOther)
{
    auto* circle = add(create<CircleParticleSystem>(20));
    circle->radius = 10;
    circle->steps = 4;
    auto* sparse = add(create<CircleParticleSystem>(20));
    sparse->radius = 10;
    sparse->steps = 12;
    // Twelve steps taken three at a time are quarter turns, the same places as the four steps of
    // the other circle.
    sparse->stride = 3;
    auto* frame = add(RectParticleSystem::createWithTotalParticles(20));
    // The rectangle hangs down from y 100 to 0. Its outline is 600 long, so six steps are 100
    // apart, clockwise from the top left corner.
    frame->rect = {0, 100, 200, 100};
    frame->steps = 6;
    run(0.45f);
    for (PathParticleSystem* each : {circle, sparse})
        expectNear(places(each), {{10, 0}, {0, 10}, {-10, 0}, {0, -10}, {10, 0}});
    expectNear(places(frame),
               {{0, 100}, {100, 100}, {200, 100}, {200, 0}, {100, 0}, {0, 0}, {0, 100}});
}

TEST_F(ParticleShapes, APathThatDoesNotLoopEndsAfterItsSteps)
{
    auto* system = add(create<CircleParticleSystem>(100));
    system->steps = 7;
    system->loop = false;
    // Time enough for 90 births, so it is the seven steps that stop it. Those born are still
    // within their second of life.
    run(0.9f);
    EXPECT_EQ(system->getLiveCount(), 7);
    EXPECT_FALSE(system->isActive());
}

TEST_F(ParticleShapes, ANewLineGoesOnWhereTheOldOneWas)
{
    auto* system = add(create<PolyLinePathParticleSystem>(20));
    system->closed = false;
    system->steps = 10;
    system->setPoints({{0, 0}, {60, 0}, {60, 40}});
    // The line is 60 + 40 = 100 long, so 0.8 is 80 along it: 60 to the corner and 20 up.
    EXPECT_EQ(system->getPosForProgress(0.8f), (Vec2{60, 20}));
    system->lastPosition = {60, 20};
    system->setPoints({{60, 0}, {60, 100}});
    // (60, 20) lies on the new line, 20 of its 100 along, which is step 2 of 10.
    EXPECT_EQ(system->step, 2);
    system->lastPosition = {45, 20};
    system->setPoints({{0, 0}, {50, 0}, {50, 50}});
    // (45, 20) is off the line, so the nearest of the given points counts: (50, 0), halfway along.
    // The nearest place on the line itself would be (50, 20), which is step 7.
    EXPECT_EQ(system->step, 5) << "from the nearest point";
}

TEST_F(ParticleShapes, AParticleHalfwayThroughItsLifeIsCyan)
{
    auto* system = add(create<RainbowColorParticleSystem>(1));
    // The rate from add would be one a second, too slow for a birth within 0.1 seconds.
    system->settings.emissionRate = 20;
    run(0.1f);
    system->getParticles()[0].life = 0.5f;
    // The life was changed by hand after the last step, so the colour can only follow it while
    // drawing and is read afterwards.
    picture();
    EXPECT_EQ(system->getParticles()[0].color.r, 0);
    EXPECT_EQ(system->getParticles()[0].color.g, 1);
    EXPECT_EQ(system->getParticles()[0].color.b, 1);
}

TEST_F(ParticleShapes, AnOutlineHasItsParticlesOnItsEdges)
{
    auto* system = add(create<StaticRectParticleSystem>(200));
    system->width = 100;
    system->height = 50;
    run(0.9f);
    int upright = 0;
    for (const Vec2 place : places(system)) {
        // The outline lies around the system's position, so its sides are half a width away.
        // Particles sit exactly on the line, which is why == is enough.
        const bool side = std::abs(place.x) == 50;
        EXPECT_TRUE(side || std::abs(place.y) == 25);
        upright += side;
    }
    // The upright sides make up 100 of the outline's 300, so about 60 of the 180 particles belong
    // there; the bounds leave room for chance.
    EXPECT_GT(upright, 20);
    EXPECT_LT(upright, 110);
}

TEST_F(ParticleShapes, AllKindsShow)
{
    setDesign({568, 320}, 2);
    auto* circle = add(create<CircleParticleSystem>(120), {70, 250});
    circle->radius = 45;
    circle->steps = 120;
    circle->settings.startColor = {1, 0.8f, 0.2f, 1};
    circle->settings.endSize = {0, 0};
    auto* frame = add(RectParticleSystem::createWithTotalParticles(120), {140, 205});
    frame->rect = {0, 90, 120, 90};
    frame->steps = 160;
    frame->settings.endSize = {0, 0};
    auto* rainbow = add(create<RainbowColorParticleSystem>(100), {300, 210});
    rainbow->settings.speed = {80, 20};
    rainbow->settings.angle = {90, 25};
    auto* outline = add(create<StaticRectParticleSystem>(300), {430, 250});
    outline->width = 80;
    outline->height = 60;
    outline->thickness = 6;
    outline->settings.startSize = {5, 2};
    auto* radial = add(create<RadialParticleSystem>(200), {520, 250});
    radial->radius = 12;
    radial->speed = 35;
    radial->settings.startSize = {5, 0};
    radial->settings.startColor = {0.3f, 0.6f, 1, 1};

    auto* line = add(create<PolyLinePathParticleSystem>(150), {20, 40});
    line->steps = 150;
    line->setPoints({{0, 0}, {50, 90}, {100, 0}});
    auto* wave = add(create<CustomizableParticleSystem>(
                         150,
                         [](float progress) {
                             return Vec2{progress * 120, 25 * std::sin(progress * 12)};
                         }),
                     {150, 80});
    wave->steps = 150;
    auto* curve
        = add(create<BezierToParticleSystem>(100, 1.0f, Curve{{320, 160}, {360, 20}, {400, 120}}),
              {290, 40});
    curve->settings.positionVariance = {2, 2};
    auto* expanding = add(create<ExpandingFromCenterParticleSystem>(150), {440, 80});
    expanding->speed = 30;
    expanding->settings.positionVariance = {15, 15};
    expanding->settings.startSize = {5, 0};
    auto* ring = add(create<NonCollidingParticleSystem>(150), {520, 80});
    ring->settings.positionVariance = {10, 10};
    ring->settings.speed = {25, 4};
    ring->settings.startSize = {5, 0};
    ring->settings.startColor = {1, 0.4f, 0.4f, 1};
    // Just short of the one second of life, so the systems are nearly full and nothing has died
    // yet.
    run(0.95f);
    const Image shown = picture();
    keepPicture(shown, "particle-systems");
    // The list needs its type spelled out, as the pointers are to different classes.
    for (Particles* system : std::initializer_list<Particles*>{
             circle, frame, rainbow, outline, radial, line, wave, curve, expanding, ring}) {
        SCOPED_TRACE(typeid(*system).name());
        ASSERT_GT(system->getLiveCount(), 0);
        // The last in the list is the newest, so it has had the least time to shrink or fade.
        const Vec2 newest = system->getPosition() + places(system).back();
        // The picture has two pixels to a point and counts y from the top, hence 2 * (320 - y).
        EXPECT_FALSE(isNear(
            pixelAt(shown, static_cast<int>(2 * newest.x), static_cast<int>(2 * (320 - newest.y))),
            {0, 0, 0, 255}));
    }
    // The curve's goal was given in the scene's coordinates, while its places are relative to the
    // system.
    EXPECT_LT((curve->getPosition() + curve->getPosForProgress(1)).distanceTo({400, 120}), 3);
    // Flying straight away from the centre keeps position and direction parallel, so this holds at
    // whatever age a particle has reached.
    const auto fliesOutward = [](const Particle& particle, float speed) {
        return particle.direction.distanceTo(particle.position.unit() * speed) < 0.01f;
    };
    for (const Particle& particle : radial->getParticles())
        EXPECT_TRUE(fliesOutward(particle, 35) && particle.position.distanceTo({}) > 11.99f);
    for (const Particle& particle : expanding->getParticles())
        EXPECT_TRUE(fliesOutward(particle, 30));
    // Speeds vary by 4 around 25, and a particle at 29 covers 29 * 0.05 = 1.45 in one step, so
    // distances from 19.55 to 30.45 pass.
    EXPECT_NEAR(places(ring).back().distanceTo({}), 25, 4 + 29 * 0.05f) << "born on the ring";
}

}
