#pragma once

#include "stage/Geometry.h"
#include "ui/sheets/TextureManager.h"

#include <string>

namespace stage {
class Node;
class Sprite;
}

class SpriteNoStretch;

// Bars, panels and backgrounds of any width: a middle frame that is stretched, between two caps
// that keep their size. Both caps are one frame, the right one mirrored. The top left corner lies
// on the position. Each returns its middle, or null when a frame is missing.

// Without a cap's name the middle fills the whole width. Centred, the position is the box's middle
// in that direction.
stage::Sprite* mkBoxWithSides(stage::Node* parent, TextureManager* manager, stage::Vec2 position,
                              float width, const std::string& middleFrame,
                              const std::string& capFrame, bool centerHorizontally = false,
                              bool centerVertically = false, float scaleY = 1);
// Added to the sheet's own batch node.
stage::Sprite* mkBoxWithSides(TextureManager* manager, stage::Vec2 position, float width,
                              const std::string& middleFrame, const std::string& capFrame,
                              bool centerHorizontally = false, bool centerVertically = false);
// The same upright: a cap at the top and its mirror image at the bottom.
stage::Sprite* mkBoxWithTop(TextureManager* manager, stage::Vec2 position, float height,
                            const std::string& middleFrame, const std::string& capFrame,
                            bool centerHorizontally = false, bool centerVertically = false);
// A strip along the top and one along the bottom between the caps; returns the one at the bottom.
stage::Sprite* mkBoxWithSidesTopAndBottom(stage::SpriteBatch* batchNode, AtlasTextureReader* reader,
                                          stage::Vec2 position, stage::Size size,
                                          const std::string& topFrame,
                                          const std::string& bottomFrame,
                                          const std::string& capFrame);

// A box whose left end may be open.
SpriteNoStretch* mkRoundedBox(stage::SpriteBatch* batchNode, AtlasTextureReader* reader,
                              const std::string& capFrame, const std::string& middleFrame,
                              stage::Vec2 position, float width, bool leftCap, float scaleY,
                              float capScaleX);
// The same in a node of its own, which it returns.
stage::Node* mkRoundedBoxNode(stage::SpriteBatch* batchNode, AtlasTextureReader* reader,
                              const std::string& capFrame, const std::string& middleFrame,
                              stage::Vec2 position, float width, bool leftCap, float scaleY,
                              float capScaleX);

// A node of this width that holds ready-made pictures side by side; the caps may be missing. Null
// without the middle.
stage::Node* assembleBox(float width, stage::Sprite* middle, stage::Sprite* leftCap,
                         stage::Sprite* rightCap);
