#pragma once

#include "stage/nodes/Particles.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/Placing.h"
#include "titles/common/art/TitleParticles.h"
#include "titles/common/wheels/WheelArt.h"

// Lengths of this title's effects are those of a tablet; a phone has half of them.
inline float points(float onTablet) { return pick(onTablet, onTablet / 2); }

// A red, a green and a yellow emitter of so many scraps each, at the parent's origin.
inline std::vector<stage::Particles*> addConfettiTo(stage::Node* parent, const WheelArt& art,
                                                    int count, stage::ParticleSettings settings)
{
    settings.startColor = settings.endColor = {1, 1, 1, 1};
    std::vector<stage::Particles*> emitters;
    for (const char* name : {"particler", "particleg", "particley"}) {
        auto* const emitter = stage::create<stage::Particles>(count);
        emitter->settings = forLayout(settings);
        emitter->setSpriteFrame(
            art.add(stage::create<stage::Node>(), {.name = name})->getSpriteFrame());
        parent->addChild(emitter);
        emitters.push_back(emitter);
    }
    return emitters;
}
