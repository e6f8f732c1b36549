#pragma once

#include <string>

namespace stage {
class Program;
class SpriteFrame;
}

class CustomCommandSprite;

// Programs that show a sprite in another light. Each is made when it is first asked for and known
// by its name from then on; numbers that nobody has set are 0.

stage::Program* createBWShader(); // black and white
stage::Program* createInvertColorShader();
// Shifts the hue by `u_dH` degrees, the saturation by `u_dS` and the lightness by `u_dL`.
stage::Program* createHslShader();
stage::Program* createDesaturateShader(); // half way to black and white
// Old paper, as much as `u_intensity` says; shown at `u_alpha`.
stage::Program* createSepiaShader();
stage::Program* createFrozenShader(); // blue ice, as much as `u_intensity` says

// Makes a program and keeps it under a name; the first one of a name stays.
stage::Program* createFragShader(const std::string& fragmentSource, const std::string& name,
                                 const std::string& defines = "");

// A sprite over which a bright line runs from corner to corner: for the first time after the
// delay, then again and again with a rest between. Times are seconds; the line's thickness is a
// part of the picture's sheet.
CustomCommandSprite* spriteWithSweep(stage::SpriteFrame* frame, float startDelay,
                                     float sweepDuration, float thickness, float restDuration);
