#pragma once

#include "stage/Geometry.h"

#include <string>

namespace stage {
class Node;
class Particles;
}

class ButtonSprite;
class TextureManager;

// What draws the eye to the buttons that bring coins.

// Endless sparks all over an area of this size around the system's position.
stage::Particles* buttonsParticles(stage::Size size, stage::ColorF color);

// The sparks show while the button can be pressed, inside the outline of this frame of the sheet.
void addButtonGlow(ButtonSprite* button, TextureManager* sheet, const std::string& frame,
                   stage::Particles* sparks);

// Every twenty seconds a light runs around the button at the node's position and another sweeps
// over it. The frames of "buy" are "zd_a_buytrail_01.png" and "zd_a_buysweep_01.png" onwards.
stage::Node* mkButtonShine(TextureManager* sheet, const std::string& name);
