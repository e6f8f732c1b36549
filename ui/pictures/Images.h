#pragma once

#include "stage/Geometry.h"
#include "ui/sheets/TextureManager.h"

#include <string>
#include <vector>

namespace stage {
class Animation;
class Node;
class Sprite;
}

class MultipackedTextureManager;
class SpriteNoStretch;

// The pictures of every screen. Positions are points in the parent's space; without an anchor the
// picture's top left corner lies there. "Get" makes a picture, "At" and "Add" also add it: to its
// sheet's batch node where no parent is named. What is missing gives null and adds nothing.

// A frame of a sheet.
stage::Sprite* GetImage(TextureManager* manager, stage::Vec2 position, const std::string& frame);
stage::Sprite* GetImage(stage::SpriteBatch* batchNode, AtlasTextureReader* reader,
                        stage::Vec2 position, const std::string& frame, float scale = 1,
                        stage::Vec2 anchor = {0, 1});
stage::Sprite* ImageAt(TextureManager* manager, stage::Vec2 position, const std::string& frame);
stage::Sprite* ImageAt(stage::SpriteBatch* batchNode, AtlasTextureReader* reader,
                       const std::string& frame, stage::Vec2 position, float scale = 1,
                       stage::Vec2 anchor = {0, 1});

// The same shown to the outermost pixel, for frames that stand edge to edge.
SpriteNoStretch* GetImageNoStretch(TextureManager* manager, stage::Vec2 position,
                                   const std::string& frame);
SpriteNoStretch* GetImageNoStretch(stage::SpriteBatch* batchNode, AtlasTextureReader* reader,
                                   stage::Vec2 position, const std::string& frame);
SpriteNoStretch* ImageAtNoStretch(TextureManager* manager, stage::Vec2 position,
                                  const std::string& frame);
SpriteNoStretch* ImageAtNoStretch(stage::SpriteBatch* batchNode, AtlasTextureReader* reader,
                                  const std::string& frame, stage::Vec2 position);

// A frame stretched to a size; its edges, as wide and high as `insets`, keep theirs.
stage::Sprite* Add9SliceSprite(stage::Node* parent, stage::SpriteBatch* batchNode,
                               AtlasTextureReader* reader, const std::string& frame,
                               stage::Size size, stage::Size insets, stage::Vec2 position,
                               stage::Vec2 anchor);

// A whole picture file.
stage::Sprite* SpriteAt(stage::Node* parent, const std::string& file, stage::Vec2 position);
stage::Sprite* createSprite(const std::string& file);

// A white block, to be coloured.
stage::Sprite* blankSpriteWithSize(stage::Size size);
// A picture of nothing.
stage::SpriteFrame* blankSpriteFrameWithSize(stage::Size size);

// The frames that the pattern ("zd_a_coins_%02d.png") names from the first number to the last,
// played once. A missing one is replaced by the one before it; null without the first.
stage::Animation* loadAnim(TextureManager* manager, const std::string& pattern, int first, int last,
                           float framesPerSecond);
stage::Animation* loadAnim(stage::SpriteBatch* batchNode, AtlasTextureReader* reader,
                           const std::string& pattern, int first, int last, float framesPerSecond);
stage::Animation* loadAnimMultipacked(MultipackedTextureManager* manager,
                                      const std::string& pattern, int first, int last,
                                      float framesPerSecond);
stage::Animation* loadAnimMultipacked(const std::string& texturePattern,
                                      const std::string& propertyListPattern,
                                      const std::string& pattern, int first, int last,
                                      float framesPerSecond);
// Shows the first frame of an animation.
stage::Sprite* getSpriteForAnim(const stage::Animation* animation);
// The frames of these names, without a texture.
std::vector<stage::Ref<stage::SpriteFrame>> getSymbolRects(const AtlasTextureReader* reader,
                                                           const std::vector<std::string>& names);
