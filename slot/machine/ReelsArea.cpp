// What stands about the reels: the title's background, the frames, and the title's borders.

#include "slot/machine/TitleFiles.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/Sprite.h"
#include "ui/Layout.h"
#include "ui/Nodes.h"
#include "ui/pictures/Images.h"
#include "ui/pictures/SpriteNoStretch.h"
#include "ui/sheets/AssetNames.h"

namespace {

constexpr int framedReels = 3; // titles with another number draw their own

// Of a sheet, standing on its bottom left or right corner.
template<class Picture>
Picture* standing(Picture* picture, stage::Vec2 position, bool onRight = false)
{
    // Null passes through, so callers need no test before. The anchor in a bottom corner lets them
    // give edges instead of centres.
    if (picture) {
        picture->setAnchorPoint({onRight ? 1.0f : 0.0f, 0});
        picture->setPosition(position);
    }
    return picture;
}

void stretch(stage::Node* picture, float width)
{
    // A picture of no width is left alone, as it would mean a division by zero. One 50 wide that
    // must fill 200 gets scale 4.
    if (picture && picture->getContentSize().width > 0)
        picture->setScaleX(width / picture->getContentSize().width);
}

float widthOf(const stage::Node* picture) { return picture ? picture->getContentSize().width : 0; }

stage::Node* unseen(stage::Node* node)
{
    // Cascading lets one opacity hide or fade the node with all its children.
    node->setOpacity(0);
    node->setCascadeOpacity(true);
    return node;
}

// A picture file that fills the machine, cut to its inside.
stage::Node* backdrop(const std::string& file, const stage::Rect& area, const std::string& name)
{
    stage::Node* picture = createSprite(file);
    // An empty node takes a missing picture's place, so that callers still get one to name, hide
    // and fade.
    if (!picture)
        picture = stage::create<stage::Node>();
    picture->setAnchorPoint({0, 0});
    stage::Node* const clipped = clippedNode(picture, area);
    clipped->setName(name);
    return clipped;
}

}

std::string ZDReelsNode::backgroundFileName() const
{
    return titleFile(HDname(replaceShort("%s_s_background.jpg")));
}

// The main background is only kept here; the alternative one, if the title names a file, is put
// into the scene by addBonusBackground, unseen.
void ZDReelsNode::mkBackground()
{
    background = backdrop(backgroundFileName(), scene->getMachineArea(), "background");
    if (const std::string file = alternativeBackgroundFileName(); !file.empty())
        alternativeLook.background = addBonusBackground(file);
}

stage::Node* ZDReelsNode::addBonusBackground(const std::string& file)
{
    stage::Node* const picture
        = unseen(backdrop(file, scene->getMachineArea(), "alternative background"));
    scene->addChild(picture, -1);
    return picture;
}

// The border parts hang on one node, so that a single fade can bring in the whole set.
stage::Node* ZDReelsNode::addBonusBorders(const std::string& side, const std::string& top,
                                          const std::string& bottom)
{
    stage::Node* const borders = unseen(stage::create<stage::Node>());
    addChild(borders);
    addReelBorders(borders, side, top, bottom);
    return borders;
}

stage::FiniteTimeAction* ZDReelsNode::alternativeBackgroundFadeAction(bool in, float seconds) const
{
    return alternativeLook.fadeAction(in, seconds);
}

// posForReel already holds the margin, so it is taken off again: reelsX 20, width 100, gap 10 and
// margin 4 put reel 1 at 134 and its centre at 134 + 50 - 4 = 180.
float ZDReelsNode::centerOfReel(int reel) const
{
    return posForReel(reel).x + reelWidth / 2 - reelMargin;
}

stage::Vec2 ZDReelsNode::posForReel(int reel) const
{
    return {reelMargin + reelsX + static_cast<float>(reel) * (reelWidth + reelGap),
            reelsBaseY + pick(9.0f, 3.75f)};
}

void ZDReelsNode::mkReelsArea() { mkReelsArea(baseSheet.get(), frameSheet.get(), reelPictures); }

// Builds the reels and then sets reelsAreaSize, on which the symbols and pay lines depend, so it
// must run before them. Three reels of 100 with gaps of 10 make 320; the height is that of the
// last reel's centre piece, or 0 without it.
void ZDReelsNode::mkReelsArea(TextureManager* bases, TextureManager* frames,
                              const ReelPictures& pictures)
{
    const float width = reelWidth - 2 * reelMargin;
    const FrameSide left{pictures.frameLeft, false};
    const FrameSide right{pictures.frameRight, false};
    // Where two reels meet, both sides show the picture of the right side, mirrored for the left
    // one; frameLeft is for the outer edges.
    const FrameSide innerLeft{pictures.frameRight, true};
    const FrameSide outerRight{pictures.frameLeft, true};
    mkReel(bases, frames, posForReel(0), width, pictures, left, right);
    mkReel(bases, frames, posForReel(1), width, pictures, innerLeft, right);
    const stage::Sprite* const last
        = mkReel(bases, frames, posForReel(2), width, pictures, innerLeft, outerRight);
    reelsAreaSize = {framedReels * reelWidth + (framedReels - 1) * reelGap,
                     last ? last->getContentSize().height : 0};
}

// Builds the base and the frame by the same plan and returns the frame's centre piece, which may
// be null; mkReelsArea measures it.
stage::Sprite* ZDReelsNode::mkReel(TextureManager* bases, TextureManager* frames,
                                   stage::Vec2 position, float width, const ReelPictures& pictures,
                                   const FrameSide& left, const FrameSide& right)
{
    const stage::Vec2 rightEnd = position + stage::Vec2(width, 0);
    // The middle is stretched between the two ends.
    const auto build = [&](TextureManager* sheet, const std::string& middle, const FrameSide& from,
                           const FrameSide& to) {
        stage::Sprite* const start = standing(ImageAt(sheet, {}, from.picture), position);
        stage::Sprite* const end = standing(ImageAt(sheet, {}, to.picture), rightEnd, true);
        if (start)
            start->setFlippedX(from.mirrored);
        if (end)
            end->setFlippedX(to.mirrored);
        // Ends of 10 in a width of 92 leave 72 for the middle. A missing end counts as 0, and the
        // middle fills its place.
        const float inner = width - widthOf(start) - widthOf(end);
        stage::Sprite* const center
            = standing(ImageAt(sheet, {}, middle), position + stage::Vec2(widthOf(start), 0));
        stretch(center, inner);
        return std::array{start, end, center};
    };
    build(bases, pictures.baseCenter, {pictures.baseLeft, false}, {pictures.baseLeft, true});
    const auto frame = build(frames, pictures.frameCenter, left, right);
    for (stage::Sprite* part : frame)
        if (part)
            part->setScaleY(pick(1.0f, 1.002f));
    return frame.back();
}

void ZDReelsNode::mkReelsBorders()
{
    // The standing set goes into the sheet's batch node, the alternative one under a node of its
    // own that starts unseen.
    addReelBorders(titleSheet->getBatchNode(), reelPictures.borderSide, reelPictures.borderTop,
                   reelPictures.borderBottom);
    if (!reelPictures.altBorderTop.empty())
        alternativeLook.borders = addBonusBorders(
            reelPictures.altBorderSide, reelPictures.altBorderTop, reelPictures.altBorderBottom);
}

void ZDReelsNode::addReelBorders(stage::Node* parent, const std::string& side,
                                 const std::string& top, const std::string& bottom)
{
    // Borders take the full reel width, while mkReel gets it without the margins. The names lose
    // their "%s" here, so mkReelBorder needs finished ones.
    for (int reel = 0; reel < framedReels; ++reel)
        mkReelBorder(titleSheet.get(), parent,
                     {reelsX + static_cast<float>(reel) * (reelWidth + reelGap), reelsBaseY},
                     reelWidth, replaceShort(side), replaceShort(top), replaceShort(bottom));
}

void ZDReelsNode::mkReelBorder(TextureManager* sheet, stage::Node* parent, stage::Vec2 position,
                               float width, const std::string& side, const std::string& top,
                               const std::string& bottom)
{
    const auto add = [&](const std::string& frame, stage::Vec2 place, bool onRight = false) {
        SpriteNoStretch* const picture
            = standing(GetImageNoStretch(sheet, {}, frame), place, onRight);
        parent->addChild(picture);
        return picture;
    };
    SpriteNoStretch* const left = add(side, position);
    // One side picture serves both edges.
    if (left)
        left->setFlippedX(true);
    const stage::Node* const right = add(side, position + stage::Vec2(width, 0), true);
    const float inner = width - widthOf(left) - widthOf(right);
    const stage::Vec2 start = position + stage::Vec2(widthOf(left), 0);
    const float height = right ? right->getContentSize().height : 0;

    SpriteNoStretch* const upper = add(top, start + stage::Vec2(0, height));
    // Hangs down from the height of the right side piece, so that their top edges are level.
    if (upper)
        upper->setAnchorPoint({0, 1});
    stretch(upper, inner);
    stretch(add(bottom, start), inner);
}

stage::Sprite* ZDReelsNode::getGameSprite(const std::string& frame, stage::Vec2 position) const
{
    // The name goes to the title's sheet as given, without replaceShort.
    return GetImage(titleSheet.get(), position, frame);
}

stage::Animation* ZDReelsNode::getGameAnimation(const std::string& frames, int first, int last,
                                                float framesPerSecond) const
{
    return loadAnim(titleSheet.get(), frames, first, last, framesPerSecond);
}
