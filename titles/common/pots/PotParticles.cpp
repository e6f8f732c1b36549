#include "titles/common/pots/PotParticles.h"

#include "stage/drawing/Texture.h"
#include "ui/Layout.h"
#include "ui/particles/RainbowColorParticleSystem.h"

using namespace stage;

namespace {

constexpr const char* ball = "zk_s_ball.png";
constexpr const char* star = "zk_s_bwparticle.png";

// Lengths are those of a tablet; a phone has half of them.
float points(float tablet) { return pick(tablet, tablet / 2); }
Varied points(float base, float variance) { return {points(base), points(variance)}; }
Vec2 spread(float x, float y) { return {points(x), points(y)}; }

template<class System = Particles>
Particles* make(int total, const char* texture, Blend blend, const ParticleSettings& settings)
{
    Particles* const system = create<System>(total);
    system->settings = settings;
    system->setTexture(textures().get(texture));
    system->setBlend(blend);
    return system;
}

}

Particles* rainbowParticles()
{
    Particles* const rainbow
        = make<RainbowColorParticleSystem>(2000, ball, Blend::Additive,
                                           {.emissionRate = 1000,
                                            .life = {1, 0},
                                            .angle = {0, 360},
                                            .positionVariance = spread(14, 14),
                                            .startSize = points(8, 3),
                                            .endSize = points(8, 2),
                                            .startColor = {0, 0, 0, 1},
                                            .endColor = {0, 0, 0, 0},
                                            .speed = points(20, 10),
                                            .radialAcceleration = points(40, 20),
                                            .tangentialAcceleration = points(40, 20)});
    rainbow->stop();
    return rainbow;
}

Particles* barParticles(Size tube)
{
    return make(400, ball, Blend::Normal,
                {.emissionRate = 200,
                 .life = {1, 0.3f},
                 .angle = {180, 180},
                 .positionVariance = {tube.width / 2, tube.height / 2},
                 .startSize = points(4, 4),
                 .endSize = points(2, 1),
                 .startColor = {0, 1, 0, 0.6f},
                 .startColorVariance = {0, 0.2f, 0, 0.3f},
                 .endColor = {0.2f, 1, 0.2f, 0.5f},
                 .endColorVariance = {0, 0.2f, 0, 0.4f},
                 .speed = points(8, 6)});
}

Particles* barBubbles()
{
    const ColorF variance{0.1f, 0.1f, 0.1f, 0.1f};
    Particles* const bubbles = make(400, ball, Blend::Normal,
                                    {.emissionRate = 400,
                                     .life = {0.6f, 0.3f},
                                     .angle = {180, 180},
                                     .positionVariance = spread(0, 2),
                                     .startSize = points(6, 4),
                                     .endSize = points(4, 1),
                                     .startColorVariance = variance,
                                     .endColorVariance = variance,
                                     .gravity = spread(0, 40),
                                     .speed = points(12, 6)});
    bubbles->positions = Particles::Positions::Grouped;
    return bubbles;
}

Particles* potParticles(const Rect& pot)
{
    const Size size = pot.size;
    Particles* const flash = make(80, "et_s_flash1.png", Blend::Additive,
                                  {.duration = 1,
                                   .emissionRate = 140,
                                   .life = {0.6f, 0.1f},
                                   .angle = {180, 180},
                                   .positionVariance = {size.width / 3, size.height / 5},
                                   .startSize = points(30, 14),
                                   .startColor = {1, 0.9f, 0, 1},
                                   .startColorVariance = {0, 0.1f, 0, 0},
                                   .endColor = {1, 0.9f, 0, 0.5f},
                                   .endColorVariance = {0, 0.1f, 0, 0},
                                   .speed = points(80, 20)});
    flash->setPosition(pot.origin + Vec2(size.width / 2, size.height * 5 / 6));
    flash->removesAtEnd = true;
    return flash;
}

Particles* trailParticles()
{
    return make(60, star, Blend::Additive,
                {.duration = 3,
                 .emissionRate = 200,
                 .life = {0.4f, 0.2f},
                 .angle = {0, 360},
                 .positionVariance = spread(20, 20),
                 .startSize = points(60, 20),
                 .endSize = points(20, 10),
                 .startColor = {1, 1, 1, 1},
                 .endColor = {1, 1, 1, 0.6f},
                 .radialAcceleration = points(0, 4),
                 .tangentialAcceleration = points(0, 4)});
}

Particles* screenParticles()
{
    return make(200, star, Blend::Additive,
                {.emissionRate = 100,
                 .life = {0.3f, 0.1f},
                 .angle = {0, 180},
                 .positionVariance = spread(400, 200),
                 .startSize = points(80, 20),
                 .endSize = points(32, 8),
                 .startColor = {1, 1, 1, 1},
                 .endColor = {1, 1, 1, 0.6f},
                 .speed = points(20, 6),
                 .radialAcceleration = points(10, 10),
                 .tangentialAcceleration = points(10, 10)});
}

Particles* wordParticles()
{
    return make(200, ball, Blend::Additive,
                {.emissionRate = 100,
                 .life = {1, 0.7f},
                 .angle = {0, 180},
                 .positionVariance = spread(300, 160),
                 .startSize = points(8, 4),
                 .endSize = points(2, 2),
                 .startColor = {1, 1, 0, 0.8f},
                 .endColor = {1, 1, 0, 0.6f},
                 .speed = points(20, 6),
                 .radialAcceleration = points(10, 10),
                 .tangentialAcceleration = points(10, 10)});
}
