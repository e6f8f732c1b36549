#pragma once

#include "stage/Geometry.h"

#include <string>

namespace stage {
class Label;
class Node;
class Sprite;
}

class ButtonSprite;
class TextureManager;

// What the screens of the daily spin and of the jackpot wheel have in common.

// A text that reads towards the hub, its middle so far from it. At the angle 0 it lies level, left
// of the hub.
stage::Label* addSpokeLabel(stage::Node* wheel, const std::string& text, const std::string& font,
                            float scale, float angle, float radius);

// A light behind a button's face; out until it is started.
stage::Sprite* addBacklight(ButtonSprite* button, TextureManager* sheet, const std::string& frame);
