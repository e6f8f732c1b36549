#pragma once

#include "stage/nodes/Particles.h"

// The lights about pots and meters. None is added to a parent.

stage::Particles* rainbowParticles(); // behind a flying coin; stopped
stage::Particles* barParticles(stage::Size tube); // in a meter's tube
stage::Particles* barBubbles(); // on what fills it, in the colour that the meter gives them
stage::Particles* potParticles(const stage::Rect& pot); // a flash over it, which removes itself

// Of a celebration.
stage::Particles* trailParticles();
stage::Particles* screenParticles();
stage::Particles* wordParticles();
