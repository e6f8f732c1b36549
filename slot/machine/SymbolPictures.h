#pragma once

#include "stage/Counted.h"
#include "stage/Geometry.h"

#include <string>
#include <vector>

namespace stage {
class SpriteFrame;
class Texture;
}

class TextureManager;

// Where pictures lie that share one sheet. Rectangles count from the top left corner.
struct PackedPictures {
    std::vector<stage::Rect> places;
    stage::Size size;
};

// Puts pictures in rows that are no wider than the limit. The gap stands beside and below each; the
// lower one belongs to the picture's place, which holds it in its middle.
PackedPictures packPictures(const std::vector<stage::Size>& pictures, stage::Size gap, float limit);

// The pictures of a title's symbols: sharp in the title's own sheet, and blurred for the reels that
// spin, in a sheet that is drawn once.
class SymbolPictures {
public:
    using Frames = std::vector<stage::Ref<stage::SpriteFrame>>;

    // A blurred picture is drawn smaller; whoever shows it enlarges it by this.
    static constexpr float blurredScale = 4.0f / 3;

    SymbolPictures();
    ~SymbolPictures();
    void make(TextureManager* sheet, const std::vector<std::string>& names);

    // The place of a picture in its sheet; an empty one where there is none.
    stage::Rect rectFor(int index, bool blurred) const;
    stage::Texture* getTexture(bool blurred) const;
    const Frames& getFrames() const { return frames; }
    // The sheet has none of them.
    bool areMissing() const;

private:
    Frames frames;
    std::vector<stage::Rect> blurredPlaces;
    stage::Ref<stage::Texture> sharpTexture;
    stage::Ref<stage::Texture> blurredTexture;
};
