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

// What all prize wheels are put together from.

// A frame of a sheet, added to any node. A frame that the sheet lacks gives an empty sprite, so
// that a wheel with a picture missing still turns and pays.
stage::Sprite* addPicture(stage::Node* parent, TextureManager* sheet, const std::string& frame,
                          stage::Vec2 position = {}, stage::Vec2 anchor = {0.5f, 0.5f}, int z = 0);

// A round thing around a centre, from the one quarter that its frame shows and three mirror images.
enum class Quarter { UpperLeft, UpperRight };
void addQuarters(stage::Node* parent, TextureManager* sheet, const std::string& frame,
                 Quarter shown, stage::Vec2 centre = {}, int z = 0);

// A picture file that fills the screen, also the margins of a tall phone. To be added first.
void addWheelBackground(stage::Node* parent, const std::string& file);

// A text in a bitmap font, at a scale as for a tablet; empty when the font is missing.
stage::Label* addFontLabel(stage::Node* parent, const std::string& text, const std::string& font,
                           float scale, stage::Vec2 position, stage::Vec2 anchor = {0.5f, 0.5f});

// A plain node to hold or turn others.
stage::Node* addGroup(stage::Node* parent, const std::string& name, stage::Vec2 position = {},
                      int z = 0);

// A light that fades in and out without end, each in so many seconds; and its going out.
void startGlowing(stage::Node* glow, float seconds, float delay = 0);
void stopGlowing(stage::Node* glow);

// A button that wants to be pressed, and one that has been.
void enableGlowingButton(ButtonSprite* button, stage::Node* glow);
void disableGlowingButton(ButtonSprite* button, stage::Node* glow);

// For a machine that may bring the standard wheel, when it opens: the wheel's pictures are in no
// title's resource list, and decoding them as it comes would cost many frames.
void preloadStandardWheel();
