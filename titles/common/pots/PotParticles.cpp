/*
 * Makes the lights of pots, meters and celebrations, a new particle system with each call, from
 * settings that are fixed here. The rainbow is a class of its own, so it is created directly and
 * its settings go through forLayout; the others come from titleParticles. Where the spread depends
 * on the caller's tube or pot, it is written into the finished system afterwards. Placing a system
 * is left to the caller, except for the pot's flash, which gets its position from the pot's
 * rectangle.
 */
#include "titles/common/pots/PotParticles.h"

#include "stage/drawing/Texture.h"
#include "titles/common/art/TitleParticles.h"
#include "ui/particles/RainbowColorParticleSystem.h"

using namespace stage;

namespace {

// Shared by the rainbow, the tube, the bubbles and the words, so another picture here changes all
// four.
constexpr const char* ball = "zk_s_ball.png";
// Drawn by the trail and the screen lights.
constexpr const char* star = "zk_s_bwparticle.png";

}

// The caller has to start it again when the coin sets off.
Particles* rainbowParticles()
{
    Particles* const rainbow = create<RainbowColorParticleSystem>(2000);
    rainbow->setTexture(textures().get(ball));
    rainbow->setBlend(Blend::Additive);
    // Start and end colour are black, which adds no light in an additive blend, so the colours
    // that are seen have to come from the particle class. At 1000 a second and a life of 1 second,
    // about 1000 particles are alive at once.
    rainbow->settings = forLayout({.emissionRate = 1000,
                                   .life = {1, 0},
                                   .angle = {0, 360},
                                   .positionVariance = {14, 14},
                                   .startSize = {8, 3},
                                   .endSize = {8, 2},
                                   .startColor = {0, 0, 0, 1},
                                   .endColor = {0, 0, 0, 0},
                                   .speed = {20, 10},
                                   .radialAcceleration = {40, 20},
                                   .tangentialAcceleration = {40, 20}});
    rainbow->stop();
    return rainbow;
}

// Green sparks all over the tube, for an emitter that stands in the tube's middle.
Particles* barParticles(Size tube)
{
    Particles* const sparkles = titleParticles(400, ball, Blend::Normal,
                                               {.emissionRate = 200,
                                                .life = {1, 0.3f},
                                                .angle = {180, 180},
                                                .startSize = {4, 4},
                                                .endSize = {2, 1},
                                                .startColor = {0, 1, 0, 0.6f},
                                                .startColorVariance = {0, 0.2f, 0, 0.3f},
                                                .endColor = {0.2f, 1, 0.2f, 0.5f},
                                                .endColorVariance = {0, 0.2f, 0, 0.4f},
                                                .speed = {8, 6}});
    // The variance reaches to both sides of the emitter, hence the halves: a tube of 200 by 20
    // gives {100, 10}. Being set after the creation, it is used just as given, without anything
    // that titleParticles may do to its own settings.
    sparkles->settings.positionVariance = {tube.width / 2, tube.height / 2};
    return sparkles;
}

// Start and end colour are left out on purpose of the table, and only their variances are set; the
// colour itself has to be set on the result.
Particles* barBubbles()
{
    // Lets every channel, alpha too, stray by 0.1, so that bubbles of one colour still differ a
    // little.
    const ColorF variance{0.1f, 0.1f, 0.1f, 0.1f};
    Particles* const bubbles = titleParticles(400, ball, Blend::Normal,
                                              {.emissionRate = 400,
                                               .life = {0.6f, 0.3f},
                                               .angle = {180, 180},
                                               .positionVariance = {0, 2},
                                               .startSize = {6, 4},
                                               .endSize = {4, 1},
                                               .startColorVariance = variance,
                                               .endColorVariance = variance,
                                               .gravity = {0, 40},
                                               .speed = {12, 6}});
    // Ties the living bubbles to the emitter: when it is moved they go along, instead of staying
    // where they were born.
    bubbles->positions = Particles::Positions::Grouped;
    return bubbles;
}

// The rectangle's origin goes into the position, so it must be in the points of the node that
// becomes the parent.
Particles* potParticles(const Rect& pot)
{
    const Size size = pot.size;
    Particles* const flash = titleParticles(80, "et_s_flash1.png", Blend::Additive,
                                            {.duration = 1,
                                             .emissionRate = 140,
                                             .life = {0.6f, 0.1f},
                                             .angle = {180, 180},
                                             .startSize = {30, 14},
                                             .startColor = {1, 0.9f, 0, 1},
                                             .startColorVariance = {0, 0.1f, 0, 0},
                                             .endColor = {1, 0.9f, 0, 0.5f},
                                             .endColorVariance = {0, 0.1f, 0, 0},
                                             .speed = {80, 20}});
    flash->settings.positionVariance = {size.width / 3, size.height / 5};
    // Centred across the pot and high up on it. A pot of 120 by 60 at (10, 20) puts the emitter at
    // (70, 70) with a spread of {40, 12}, so sparks are born from 30 to 110 across and from 58 to
    // 82 in height, just past the upper edge at 80.
    flash->setPosition(pot.origin + Vec2(size.width / 2, size.height * 5 / 6));
    // Emission ends after 1 second and the last sparks fade within about 0.7 more; then the node
    // is gone, and a pointer to it must not be used any longer.
    flash->removesAtEnd = true;
    return flash;
}

// Emits for 3 seconds. With lives of about 0.4 seconds the tail behind a moving emitter stays
// short. Unlike the pot's flash it isn't set here to remove itself.
Particles* trailParticles()
{
    return titleParticles(60, star, Blend::Additive,
                          {.duration = 3,
                           .emissionRate = 200,
                           .life = {0.4f, 0.2f},
                           .angle = {0, 360},
                           .positionVariance = {20, 20},
                           .startSize = {60, 20},
                           .endSize = {20, 10},
                           .startColor = {1, 1, 1, 1},
                           .endColor = {1, 1, 1, 0.6f},
                           .radialAcceleration = {0, 4},
                           .tangentialAcceleration = {0, 4}});
}

// The spread of {400, 200} covers 800 by 400 points around the emitter, which therefore belongs in
// the middle of the area.
Particles* screenParticles()
{
    return titleParticles(200, star, Blend::Additive,
                          {.emissionRate = 100,
                           .life = {0.3f, 0.1f},
                           .angle = {0, 180},
                           .positionVariance = {400, 200},
                           .startSize = {80, 20},
                           .endSize = {32, 8},
                           .startColor = {1, 1, 1, 1},
                           .endColor = {1, 1, 1, 0.6f},
                           .speed = {20, 6},
                           .radialAcceleration = {10, 10},
                           .tangentialAcceleration = {10, 10}});
}

// Yellow dots over 600 by 320 points around the emitter. Their lives differ widely, from 0.3 to
// 1.7 seconds, so they don't go out in step.
Particles* wordParticles()
{
    return titleParticles(200, ball, Blend::Additive,
                          {.emissionRate = 100,
                           .life = {1, 0.7f},
                           .angle = {0, 180},
                           .positionVariance = {300, 160},
                           .startSize = {8, 4},
                           .endSize = {2, 2},
                           .startColor = {1, 1, 0, 0.8f},
                           .endColor = {1, 1, 0, 0.6f},
                           .speed = {20, 6},
                           .radialAcceleration = {10, 10},
                           .tangentialAcceleration = {10, 10}});
}
