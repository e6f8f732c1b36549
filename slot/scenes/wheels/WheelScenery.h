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

// Makes a picture one of the four searchlights, numbered from the left. It points `turnedBy`
// degrees off its own direction and sweeps without end, `reach` times as far as usual.
void makeSearchlight(stage::Sprite* beam, int number, float turnedBy, float reach);

// A text that reads towards the hub, its middle so far from it. At the angle 0 it lies level, left
// of the hub.
stage::Label* addSpokeLabel(stage::Node* wheel, const std::string& text, const std::string& font,
                            float scale, float angle, float radius);

// A light behind a button's face; out until it is started.
stage::Sprite* addButtonGlow(ButtonSprite* button, TextureManager* sheet, const std::string& frame);
