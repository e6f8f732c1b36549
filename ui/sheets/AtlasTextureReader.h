#pragma once

#include "stage/drawing/SpriteFrame.h"

#include <string>

namespace stage {
class Sprite;
class SpriteBatch;
}

// The frames of one sheet, read once and shared by everyone who uses it. They hold no texture:
// whoever draws one gives its copy the texture of the batch that draws it.
class AtlasTextureReader: public stage::FrameTable, public stage::Counted {
public:
    // By the property list's name, which stays known until the list is replaced. One that isn't
    // there yet gives an empty reader and is looked for again next time: titles arrive while the
    // game runs.
    static AtlasTextureReader* readerFor(const std::string& propertyList);
    // Whoever holds the reader keeps it.
    static void forget(const std::string& propertyList);
    // For tests, which have new files under old names.
    static void forgetAll();

    bool hasSprite(const std::string& frameName) const { return find(frameName) != nullptr; }
    // A copy to do with as one likes; null when the sheet has no such frame.
    stage::SpriteFrame* getSpriteFrame(const std::string& frameName) const;
    // A sprite of the frame that takes its texture later; null when there is no such frame.
    stage::Sprite* getSprite(const std::string& frameName) const;
    // Zeros when the sheet has no such frame.
    stage::Rect getSpriteRect(const std::string& frameName) const;
    stage::Vec2 getSpriteOffset(const std::string& frameName) const;

    // Makes a sheet name the picture that lies beside it. Throws std::out_of_range when it names
    // none.
    static void fixPlistMetadata(const std::string& path);
};

// The copy of a sheet's frame that this batch can draw; null when either is missing.
stage::SpriteFrame* bindFrame(const stage::SpriteBatch* batchNode, const AtlasTextureReader* reader,
                              const std::string& frameName);

// For whoever has to do without a picture that he counted on.
void logMissingFrame(const std::string& frameName);
