/*
 * Assembles boxes from a stretched middle and caps that are not stretched to fill the width. The
 * functions that take frame names create all their sprites first and attach them only when none is
 * missing, so a failed call leaves nothing on the parent. They then take the caps off the total
 * length and scale the middle to cover the rest. Pieces carries this for the mkBoxWith functions,
 * addRoundedBox does it for the two rounded ones, and assembleBox works on sprites its caller has
 * already made.
 */
#include "ui/pictures/Boxes.h"

#include "stage/nodes/Sprite.h"
#include "ui/pictures/Images.h"
#include "ui/pictures/SpriteNoStretch.h"

namespace {

// The pictures of a box; without a cap's name there are no caps.
struct Pieces {
    stage::Sprite* start = nullptr; // left or top
    stage::Sprite* end = nullptr;
    stage::Sprite* middle = nullptr;
    // Has to be checked before the middle is used, since the layout code dereferences it without a
    // test of its own.
    bool isComplete = false;

    // The make function decides where frames come from. It is called twice for the cap, because
    // each end needs a sprite of its own to place and mirror.
    template<class Make>
    Pieces(const Make& make, const std::string& middleFrame, const std::string& capFrame)
        : middle(make(middleFrame))
    {
        if (!capFrame.empty()) {
            start = make(capFrame);
            end = make(capFrame);
        }
        // Missing caps are an error only if a cap was asked for by name.
        isComplete = middle && (capFrame.empty() || (start && end));
    }

    // Visits the middle last, so it is added to the parent after the caps; absent caps are
    // skipped.
    template<class Function>
    void forEach(const Function& function) const
    {
        for (stage::Sprite* piece : {start, end, middle})
            if (piece)
                function(piece);
    }
};

// A missing piece counts as 0 wide, so the same layout sums hold with and without caps.
float widthOf(const stage::Sprite* piece) { return piece ? piece->getContentSize().width : 0; }
float heightOf(const stage::Sprite* piece) { return piece ? piece->getContentSize().height : 0; }

void place(stage::Sprite* piece, stage::Vec2 position, stage::Vec2 anchor)
{
    if (!piece)
        return;
    piece->setPosition(position);
    piece->setAnchorPoint(anchor);
}

}

stage::Sprite* mkBoxWithSides(stage::Node* parent, TextureManager* manager, stage::Vec2 position,
                              float width, const std::string& middleFrame,
                              const std::string& capFrame, bool centerHorizontally,
                              bool centerVertically, float scaleY)
{
    // GetImage only creates the sprites, so returning early below leaves the parent unchanged.
    const Pieces box([&](const std::string& frame) { return GetImage(manager, position, frame); },
                     middleFrame, capFrame);
    if (!box.isComplete)
        return nullptr;
    const float left = centerHorizontally ? position.x - width / 2 : position.x;
    const float anchorY = centerVertically ? 0.5f : 1;
    // The length left for the middle: a width of 200 with two caps of 20 leaves 160.
    const float inner = width - widthOf(box.start) - widthOf(box.end);
    place(box.start, {left, position.y}, {0, anchorY});
    // The right cap hangs from its right edge, so it ends exactly at the full width whatever its
    // own size.
    place(box.end, {left + width, position.y}, {1, anchorY});
    if (box.end)
        box.end->setFlippedX(true);
    place(box.middle, {left + widthOf(box.start), position.y}, {0, anchorY});
    // The pieces stay where they were on screen and only their anchors change: each cap now hangs
    // from its inner edge and the middle from its centre.
    if (centerHorizontally) { // whoever moves a piece later counts from the box's middle
        place(box.start, {left + widthOf(box.start), position.y}, {1, anchorY});
        place(box.end, {left + width - widthOf(box.end), position.y}, {0, anchorY});
        place(box.middle, position, {0.5f, anchorY});
    }
    box.forEach([&](stage::Sprite* piece) { piece->setScaleY(scaleY); });
    // The scale is relative to the frame's own width, so a middle 8 wide that has to cover 160
    // gets 20.
    box.middle->setScaleX(inner / widthOf(box.middle));
    box.forEach([&](stage::Sprite* piece) { parent->addChild(piece); });
    return box.middle;
}

stage::Sprite* mkBoxWithSides(TextureManager* manager, stage::Vec2 position, float width,
                              const std::string& middleFrame, const std::string& capFrame,
                              bool centerHorizontally, bool centerVertically)
{
    // The batch node serves as the parent, and the height is left unscaled.
    return mkBoxWithSides(manager->getBatchNode(), manager, position, width, middleFrame, capFrame,
                          centerHorizontally, centerVertically, 1);
}

stage::Sprite* mkBoxWithTop(TextureManager* manager, stage::Vec2 position, float height,
                            const std::string& middleFrame, const std::string& capFrame,
                            bool centerHorizontally, bool centerVertically)
{
    const Pieces box([&](const std::string& frame) { return GetImage(manager, position, frame); },
                     middleFrame, capFrame);
    if (!box.isComplete)
        return nullptr;
    // The y axis points up, so a centred box starts half its height above the position, and
    // everything below is reached by subtracting.
    const float top = centerVertically ? position.y + height / 2 : position.y;
    const float anchorX = centerHorizontally ? 0.5f : 0;
    const float inner = height - heightOf(box.start) - heightOf(box.end);
    place(box.start, {position.x, top}, {anchorX, 1});
    // The lower cap stands on the bottom edge, anchored at its own lower side.
    place(box.end, {position.x, top - height}, {anchorX, 0});
    if (box.end)
        box.end->setFlippedY(true);
    place(box.middle, {position.x, top - heightOf(box.start)}, {anchorX, 1});
    // Only the height is stretched; the width remains that of the frame. An inner length of 70
    // over a middle 10 high gives a scale of 7.
    box.middle->setScaleY(inner / heightOf(box.middle));
    box.forEach([&](stage::Sprite* piece) { manager->getBatchNode()->addChild(piece); });
    return box.middle;
}

stage::Sprite* mkBoxWithSidesTopAndBottom(stage::SpriteBatch* batchNode, AtlasTextureReader* reader,
                                          stage::Vec2 position, stage::Size size,
                                          const std::string& topFrame,
                                          const std::string& bottomFrame,
                                          const std::string& capFrame)
{
    const auto make
        = [&](const std::string& frame) { return GetImage(batchNode, reader, position, frame); };
    const Pieces box(make, topFrame, capFrame);
    // Pieces has room for one middle, which is the top strip here, so the bottom strip is made and
    // checked separately.
    stage::Sprite* const bottom = make(bottomFrame);
    if (!box.isComplete || !bottom)
        return nullptr;
    const float inner = size.width - widthOf(box.start) - widthOf(box.end);
    const float innerLeft = position.x + widthOf(box.start);
    // Only the right cap needs placing: the left one already has the position and the top left
    // anchor from GetImage.
    place(box.end, {position.x + size.width, position.y}, {1, 1});
    if (box.end)
        box.end->setFlippedX(true);
    place(box.middle, {innerLeft, position.y}, {0, 1});
    // Anchored at its lower left corner, so the strip rests on the box's bottom edge however high
    // its frame is.
    place(bottom, {innerLeft, position.y - size.height}, {0, 0});
    // Each strip is scaled by its own width, as the two frames may differ.
    for (stage::Sprite* strip : {box.middle, bottom})
        strip->setScaleX(inner / widthOf(strip));
    box.forEach([&](stage::Sprite* piece) { batchNode->addChild(piece); });
    batchNode->addChild(bottom);
    return bottom;
}

namespace {

// Null, with nothing added, when a frame is missing.
SpriteNoStretch* addRoundedBox(stage::Node* parent, stage::SpriteBatch* batchNode,
                               AtlasTextureReader* reader, const std::string& capFrame,
                               const std::string& middleFrame, stage::Vec2 position, float width,
                               bool leftCap, float scaleY, float capScaleX)
{
    const auto make = [&](const std::string& frame) {
        return GetImageNoStretch(batchNode, reader, position, frame);
    };
    // The left cap is created even for an open left end, because its width also stands for that of
    // the right cap.
    SpriteNoStretch* const left = make(capFrame);
    SpriteNoStretch* const right = make(capFrame);
    SpriteNoStretch* const middle = make(middleFrame);
    if (!left || !right || !middle)
        return nullptr;
    // Caps can be scaled sideways, so the room they take is their scaled width.
    const float capWidth = widthOf(left) * capScaleX;
    const float innerLeft = leftCap ? capWidth : 0;
    place(right, {position.x + width, position.y}, {1, 1});
    right->setFlippedX(true);
    place(middle, {position.x + innerLeft, position.y}, {0, 1});
    left->setScale(capScaleX, scaleY);
    right->setScale(capScaleX, scaleY);
    // With width 100, caps of 20 at capScaleX 0.5 and a middle 8 wide, two caps leave 80 and a
    // scale of 10; an open left end leaves 90 and 11.25.
    middle->setScale((width - innerLeft - capWidth) / widthOf(middle), scaleY);
    if (leftCap)
        parent->addChild(left);
    parent->addChild(right);
    parent->addChild(middle);
    return middle;
}

}

SpriteNoStretch* mkRoundedBox(stage::SpriteBatch* batchNode, AtlasTextureReader* reader,
                              const std::string& capFrame, const std::string& middleFrame,
                              stage::Vec2 position, float width, bool leftCap, float scaleY,
                              float capScaleX)
{
    // The batch node is both the source of the frames and the parent of the pieces.
    return addRoundedBox(batchNode, batchNode, reader, capFrame, middleFrame, position, width,
                         leftCap, scaleY, capScaleX);
}

stage::Node* mkRoundedBoxNode(stage::SpriteBatch* batchNode, AtlasTextureReader* reader,
                              const std::string& capFrame, const std::string& middleFrame,
                              stage::Vec2 position, float width, bool leftCap, float scaleY,
                              float capScaleX)
{
    // The pieces are placed relative to this node, which itself stays at its default position; the
    // position argument is applied to them instead.
    auto* const node = stage::create<stage::Node>();
    const bool made = addRoundedBox(node, batchNode, reader, capFrame, middleFrame, position, width,
                                    leftCap, scaleY, capScaleX);
    // Without its left cap the whole box is hidden.
    for (const auto& piece : node->getChildren())
        piece->setVisible(leftCap);
    return made ? node : nullptr;
}

stage::Node* assembleBox(float width, stage::Sprite* middle, stage::Sprite* leftCap,
                         stage::Sprite* rightCap)
{
    if (!middle)
        return nullptr;
    auto* const box = stage::create<stage::Node>();
    // Here the pieces stand on the node's lower left corner, unlike the other boxes, which hang
    // from their top left.
    place(leftCap, {0, 0}, {0, 0});
    place(rightCap, {width, 0}, {1, 0});
    if (rightCap)
        rightCap->setFlippedX(true);
    place(middle, {widthOf(leftCap), 0}, {0, 0});
    // Without caps both widths are 0 and the middle covers everything.
    middle->setScaleX((width - widthOf(leftCap) - widthOf(rightCap)) / widthOf(middle));
    for (stage::Sprite* piece : {leftCap, rightCap, middle})
        box->addChild(piece); // none for a missing cap
    // A plain node does not take its size from its children, so it is set here; the height is the
    // middle's alone, even if a cap is higher.
    box->setContentSize({width, heightOf(middle)});
    return box;
}
