/*
 * Keeps two pictures of every symbol: the sharp one from the sheet and a blurred one for turning
 * reels. make looks up the frames, packs reduced copies into rows, draws them into one texture and
 * blurs that downwards. Frames and blurred places share the index of the names, so rectFor and
 * getTexture, asked with the same flag, belong together.
 */
#include "slot/machine/SymbolPictures.h"

#include "shell/scenes/CommonScene.h"
#include "stage/drawing/RenderTexture.h"
#include "stage/nodes/Sprite.h"
#include "ui/sheets/TextureManager.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr int blurRadius = 50;
// Half of it above and half below, where the blur runs out.
constexpr stage::Size gap{1, 50};

stage::RenderTexture* paint(stage::Size size, stage::Node* content)
{
    // Null when the texture cannot be created; the content is then not drawn.
    auto* const painted = stage::create<stage::RenderTexture>(size.width, size.height);
    if (painted)
        painted->paint(content);
    return painted;
}

// A picture like any other: it outlives the drawing context.
stage::Texture* blurredDownwards(const stage::RenderTexture* sheet)
{
    const stage::Size size = sheet->getTexture()->getContentSize();
    auto* const picture = stage::create<stage::Sprite>(sheet->getTexture());
    picture->setAnchorPoint({0, 0});
    picture->setProgram(
        CommonScene::getBlurShader({0.5f / size.width, 0.5f / size.height}, {0, 1}, blurRadius,
                                   CommonScene::calculateGaussianWeights(blurRadius)));
    // The pixels are read back into an image, and the texture is made from that instead of from
    // the render target.
    return stage::create<stage::Texture>(paint(size, picture)->toImage());
}

}

// Fills rows from left to right and starts a new one when the limit would be passed. With a gap of
// 1 by 50 and a limit of 100, pictures of 40 by 30 and 50 by 20 share the first row, which is 80
// high; a third, 60 wide, starts at 0, 80.
PackedPictures packPictures(const std::vector<stage::Size>& pictures, stage::Size gap, float limit)
{
    PackedPictures packed;
    stage::Vec2 corner;
    float rowHeight = 0;
    for (const stage::Size& picture : pictures) {
        // A picture wider than the limit still gets its place at the start of a row, rather than
        // leaving an empty row before it.
        if (corner.x > 0 && corner.x + picture.width + gap.width > limit)
            corner = {0, corner.y + rowHeight};
        const stage::Rect place(corner, {picture.width, picture.height + gap.height});
        packed.places.push_back(place);
        rowHeight = std::max(rowHeight, place.size.height);
        corner.x = place.maxX() + gap.width;
        packed.size = {std::max(packed.size.width, corner.x), corner.y + rowHeight};
    }
    packed.size = {std::ceil(packed.size.width), std::ceil(packed.size.height)};
    return packed;
}

SymbolPictures::SymbolPictures() = default;
SymbolPictures::~SymbolPictures() = default;

void SymbolPictures::make(TextureManager* sheet, const std::vector<std::string>& names)
{
    sharpTexture = sheet->getBatchNode() ? sheet->getBatchNode()->getTexture() : nullptr;
    frames.clear();
    std::vector<stage::Size> sizes;
    for (const std::string& name : names) {
        frames.emplace_back(bindFrame(sheet->getBatchNode(), sheet->getReader(), name));
        if (!frames.back())
            logMissingFrame(name);
        // A missing frame gets an empty size instead of being left out, or all later places would
        // belong to the wrong names.
        sizes.push_back(frames.back() ? frames.back()->getRect().size / blurredScale
                                      : stage::Size());
    }
    const auto limit = static_cast<float>(stage::textures().getLargestSize() / 2);
    const PackedPictures packed = packPictures(sizes, gap, limit);
    blurredPlaces = packed.places;

    auto* const content = stage::create<stage::Node>();
    for (std::size_t i = 0; i < frames.size(); ++i) {
        if (!frames[i])
            continue;
        // The middle of the place includes the gap, so half of the gap lies on either side of the
        // picture.
        const stage::Vec2 middle = packed.places[i].center();
        auto* const picture = stage::create<stage::Sprite>(frames[i].get());
        picture->setScale(1 / blurredScale);
        // Places count down from the top, nodes up from the bottom: in a sheet 170 high, a middle
        // at 40 is drawn at 130.
        picture->setPosition(middle.x, packed.size.height - middle.y);
        content->addChild(picture);
    }
    const stage::RenderTexture* const sharp = paint(packed.size, content);
    blurredTexture = sharp ? blurredDownwards(sharp) : nullptr;
}

stage::Rect SymbolPictures::rectFor(int index, bool blurred) const
{
    // An unknown index or a missing frame gives an empty rectangle, which shows nothing.
    if (index < 0 || index >= static_cast<int>(frames.size()) || !frames[index])
        return {};
    return blurred ? blurredPlaces[index] : frames[index]->getRect();
}

bool SymbolPictures::areMissing() const
{
    // Also true when there are no frames at all, as before the first make.
    return std::ranges::all_of(frames, [](const auto& frame) { return !frame; });
}

stage::Texture* SymbolPictures::getTexture(bool blurred) const
{
    return blurred ? blurredTexture.get() : sharpTexture.get();
}
