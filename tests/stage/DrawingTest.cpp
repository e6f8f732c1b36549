/*
 * Builds small node trees, draws them and compares single pixels of the result. Tests place nodes
 * through add and addBox, call picture() for an image of the scene as it stands, and read it with
 * at, which takes points counted from the bottom left. An image already taken does not follow
 * later changes, so picture() is called again after each step. Exact comparison is used for plain
 * colours, isNear where blending or scaling may round. Sample points mostly lie a few points
 * inside or outside an expected edge, so a shifted or wrongly sized picture hits the wrong colour.
 */
#include "stage/Scenes.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/DrawNode.h"
#include "stage/nodes/ProgressPicture.h"
#include "stage/nodes/Sprite.h"
#include "stage/nodes/SpriteBatch.h"
#include "tests/support/DrawnStage.h"

#include <cmath>

namespace {

using namespace stage;

constexpr Pixel black{0, 0, 0, 255};
constexpr Pixel red{255, 0, 0, 255};
constexpr Pixel green{0, 255, 0, 255};
constexpr Pixel blue{0, 0, 255, 255};
constexpr Pixel white{255, 255, 255, 255};

class Drawing: public DrawnStage {
protected:
    // What shows at a point of the design area.
    Pixel at(const Image& shown, float x, float y) const
    {
        // Image rows count from the top and y from the bottom, so y = 0 reads the last row. One
        // point is taken as one pixel.
        return pixelAt(shown, static_cast<int>(x), shown.height - 1 - static_cast<int>(y));
    }

    // Returns the node with its own type, so that creating, placing and keeping it fit in one
    // expression. Without a parent it goes into the scene.
    template<class T>
    T* add(T* node, Vec2 position, Node* parent = nullptr)
    {
        node->setPosition(position);
        (parent ? parent : scene)->addChild(node);
        return node;
    }

    // The position is the box's lower left corner, unlike that of a sprite, which is centred on
    // its position unless its anchor is changed.
    ColorBox* addBox(Color color, Vec2 position, Size size, Node* parent = nullptr)
    {
        return add(create<ColorBox>(color, 255, size), position, parent);
    }
};

// Four colours, one in each quarter, so that a turned or mirrored picture gives itself away:
//   red   green
//   blue  white
Image quarters(int width, int height)
{
    Image image = solidImage(width, height, Color::white);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            const bool right = x >= width / 2;
            const bool low = y >= height / 2;
            std::uint8_t* pixel = &image.pixels[(y * width + x) * 4];
            // Red is set where right and low agree, which is top left and bottom right. With green
            // on the right and blue below, the top left gives (255, 0, 0) and the bottom right
            // (255, 255, 255). Alpha stays as solidImage set it.
            pixel[0] = right == low ? 255 : 0;
            pixel[1] = right ? 255 : 0;
            pixel[2] = low ? 255 : 0;
        }
    return image;
}

// Row y becomes column height - 1 - y, and column x becomes row x. In a picture 24 wide and 16
// high, the top left pixel (0, 0) lands at column 15, row 0, the top right of the turned one.
Image turnedClockwise(const Image& image)
{
    Image turned{image.height, image.width, std::vector<std::uint8_t>(image.pixels.size())};
    for (int y = 0; y < image.height; ++y)
        for (int x = 0; x < image.width; ++x)
            std::copy_n(&image.pixels[(y * image.width + x) * 4], 4,
                        &turned.pixels[(x * turned.width + turned.width - 1 - y) * 4]);
    return turned;
}

TEST_F(Drawing, opacityReachesChildrenOnlyWhereItIsPassedOn)
{
    auto* outer = add(create<Node>(), {0, 0});
    auto* inner = add(create<Node>(), {0, 0}, outer);
    auto* box = addBox(Color::white, {0, 0}, {10, 10}, inner);
    outer->setOpacity(128);
    inner->setOpacity(128);
    EXPECT_EQ(at(picture(), 5, 5), white) << "nobody passes it on";
    // A node's flag hands its opacity to its children. With inner's alone the box gets 128; with
    // outer's too it gets 128 * 128 / 255, about 64.
    inner->setCascadeOpacity(true);
    EXPECT_TRUE(isNear(at(picture(), 5, 5), {128, 128, 128, 255})) << "one level does";
    outer->setCascadeOpacity(true);
    EXPECT_TRUE(isNear(at(picture(), 5, 5), {64, 64, 64, 255})) << "both do";
    box->setVisible(false);
    EXPECT_EQ(at(picture(), 5, 5), black);
}

TEST_F(Drawing, whatIsDrawnLaterLiesAbove)
{
    auto* parent = addBox(Color::red, {0, 0}, {20, 20});
    auto* behind = addBox(Color::green, {-5, -5}, {20, 20}, parent);
    behind->setLocalZ(-1);
    EXPECT_EQ(at(picture(), 10, 10), red) << "a child below 0 stands behind its parent's picture";
    // The green box covers -5 to 15 in both directions. It therefore wins at (10, 10) even over
    // the blue box added after it, but does not reach (17, 17).
    behind->setGlobalZ(1);
    addBox(Color::blue, {0, 0}, {20, 20});
    EXPECT_EQ(at(picture(), 10, 10), green) << "a higher global z beats the order of the tree";
    EXPECT_EQ(at(picture(), 17, 17), blue);
}

// The sheet holds the same picture trimmed, turned, and as it is; all must look alike.
TEST_F(Drawing, picturesFromSheetsLookLikeTheOnesThatWentIn)
{
    constexpr int width = 24;
    constexpr int height = 16;
    const Image whole = quarters(width, height);
    auto* sheet = create<Texture>(solidImage(64, 64, Color::black, 0));
    sheet->write(whole, 2, 2);
    // The turned copy takes 16 by 24 pixels of the sheet, yet its frame below is given the upright
    // size of 24 by 16; the rotated flag accounts for the swap.
    sheet->write(turnedClockwise(whole), 30, 2);

    const Size untrimmed{40, 40};
    const struct {
        const char* what;
        Rect rect;
        bool rotated;
    } frames[] = {{"as it is", {2, 2, width, height}, false},
                  {"stored turned", {30, 2, width, height}, true}};
    for (const auto& [what, rect, rotated] : frames) {
        SCOPED_TRACE(what);
        // Its visible part lies 3 to the right of the middle and 5 above it.
        auto* frame = create<SpriteFrame>("", rect, rotated, Vec2{3, 5}, untrimmed, sheet);
        auto* sprite = add(create<Sprite>(frame), {50, 50});
        EXPECT_EQ(sprite->getContentSize(), untrimmed);

        // The sprite's box is centred on (50, 50), so the offset puts the visible part's middle at
        // (53, 55). It spans 41 to 65 across and 47 to 63 up, and the points 6 and 4 away from the
        // middle fall into the four quarters.
        Image shown = picture();
        EXPECT_TRUE(isNear(at(shown, 53 - 6, 55 + 4), red));
        EXPECT_TRUE(isNear(at(shown, 53 + 6, 55 + 4), green));
        EXPECT_TRUE(isNear(at(shown, 53 - 6, 55 - 4), blue));
        EXPECT_TRUE(isNear(at(shown, 53 + 6, 55 - 4), white));
        EXPECT_EQ(at(shown, 53 - 13, 55), black) << "left of it";
        EXPECT_EQ(at(shown, 53, 55 + 9), black) << "above it";

        // Mirroring happens about the middle of the untrimmed box, so the offset turns round too:
        // the visible middle moves from 53 to 47. Flipping vertically moves it from 55 to 45 in
        // the same way.
        sprite->setFlippedX(true);
        shown = picture();
        EXPECT_TRUE(isNear(at(shown, 47 + 6, 55 + 4), red)) << "mirrored within its box";
        EXPECT_TRUE(isNear(at(shown, 47 - 6, 55 - 4), white));

        sprite->setFlippedX(false);
        sprite->setFlippedY(true);
        shown = picture();
        EXPECT_TRUE(isNear(at(shown, 53 - 6, 45 - 4), red));
        EXPECT_EQ(sprite->getContentSize(), untrimmed);
        // Taken out so that the next frame's picture is not drawn over this one.
        sprite->removeFromParent();
    }
}

TEST_F(Drawing, cornersOfANineSlicePictureKeepTheirSize)
{
    Image image = solidImage(30, 30, Color::green);
    auto* texture = create<Texture>(std::move(image));
    texture->write(solidImage(10, 10, Color::red), 0, 0); // top left
    texture->write(solidImage(10, 10, Color::blue), 20, 20); // bottom right
    auto* sprite = create<Sprite>(texture);
    // The centre rectangle is given in fractions of the texture: a third of 30 leaves corners of
    // 10 by 10. Stretched evenly to 200 by 100, the red corner would be about 67 wide and 33 high
    // and would cover both green points beside it.
    sprite->setCenterRect({1.0f / 3, 1.0f / 3, 1.0f / 3, 1.0f / 3});
    sprite->setContentSize({200, 100});
    sprite->setAnchorPoint({0, 0});
    add(sprite, {0, 0});

    Image shown = picture();
    keepPicture(shown, "nine-slice");
    EXPECT_TRUE(isNear(at(shown, 5, 95), red));
    EXPECT_TRUE(isNear(at(shown, 14, 95), green)) << "the corner got wider";
    EXPECT_TRUE(isNear(at(shown, 5, 85), green)) << "the corner got higher";
    EXPECT_TRUE(isNear(at(shown, 195, 5), blue));
    EXPECT_TRUE(isNear(at(shown, 100, 50), green));
    EXPECT_EQ(at(shown, 201, 50), black);

    // A width below that of the two corners together must not leave them standing.
    sprite->setContentSize({0, 100});
    EXPECT_EQ(at(picture(), 0, 50), black) << "an empty loading bar";
}

TEST_F(Drawing, aBlockOfColorIsOnePixelRepeated)
{
    auto* sprite = create<Sprite>(textures().getWhite(), Rect(0, 0, 100, 60));
    sprite->setColor(Color::red);
    add(sprite, {100, 100});
    // Centred on (100, 100), the block covers 50 to 150 across and 70 to 130 up; the two points
    // lie just inside opposite corners.
    const Image shown = picture();
    EXPECT_EQ(at(shown, 52, 72), red);
    EXPECT_EQ(at(shown, 148, 128), red);

    // The smaller box, centred on the same point, starts at (95, 95). The picture keeps its 100 by
    // 60 and is laid from that corner, so it now reaches (195, 155) and covers (190, 150).
    sprite->setContentSize({10, 10});
    EXPECT_EQ(at(picture(), 100 + 90, 100 + 50), red) << "the box changes, not the picture";
    sprite->setTextureRect({});
    EXPECT_EQ(at(picture(), 100, 100), black) << "an empty rectangle draws nothing";
}

TEST_F(Drawing, theFrameShownCanBeGivenToAnotherSprite)
{
    auto* texture = create<Texture>(solidImage(40, 40, Color::red));
    auto* sprite = create<Sprite>(texture, Rect(10, 10, 20, 8));
    auto* other = create<Sprite>(sprite->getSpriteFrame());
    EXPECT_EQ(other->getTexture(), texture);
    EXPECT_EQ(other->getTextureRect(), Rect(10, 10, 20, 8));

    // Frames of a sheet come without a texture and are drawn from the sprite's own.
    auto* bare = create<SpriteFrame>("a.png", Rect(0, 0, 4, 4), false, Vec2{1, 0}, Size{8, 8});
    // The sprite must pair the frame with its own texture in a separate object. Writing the
    // texture into bare would change a frame that other sprites may share.
    sprite->setSpriteFrame(bare);
    EXPECT_EQ(sprite->getSpriteFrame()->getTexture(), texture);
    EXPECT_EQ(sprite->getSpriteFrame()->getName(), "a.png");
    EXPECT_EQ(sprite->getSpriteFrame()->getOffset(), (Vec2{1, 0}));
    EXPECT_EQ(bare->getTexture(), nullptr) << "the table's own frame was changed";

    sprite->setSpriteFrame(nullptr);
    EXPECT_EQ(sprite->getContentSize(), (Size{8, 8})) << "a missing frame changes nothing";
}

TEST_F(Drawing, aGlowThatHasFadedOutIsGone)
{
    addBox(Color::blue, {0, 0}, {100, 100});
    auto* glow = create<Sprite>(textures().getWhite(), Rect(0, 0, 100, 100));
    glow->setColor(Color::red);
    glow->setBlend(Blend::Additive);
    add(glow, {50, 50});
    // Additive blending sums the channels: red over blue gives (255, 0, 255). Opacity scales what
    // is added, so 128 adds about half the red and 0 adds nothing.
    EXPECT_EQ(at(picture(), 50, 50), (Pixel{255, 0, 255, 255}));
    glow->setOpacity(128);
    EXPECT_TRUE(isNear(at(picture(), 50, 50), {128, 0, 255, 255}));
    glow->setOpacity(0);
    EXPECT_EQ(at(picture(), 50, 50), blue);
}

TEST_F(Drawing, aBatchTakesItsOwnSpritesAndPassesOnItsLook)
{
    auto* texture = create<Texture>(solidImage(8, 8, Color::red));
    auto* batch = add(create<SpriteBatch>(texture), {100, 100});
    // Held by a Ref, because the sprite is later removed from the batch and must survive until it
    // is added to the scene.
    const Ref<Sprite> own = add(create<Sprite>(texture), {0, 0}, batch);
    // The batch refuses a sprite with another texture as well as a plain node, so one child
    // remains.
    batch->addChild(create<Sprite>(textures().getWhite()), 0);
    batch->addChild(create<Node>(), 0);
    EXPECT_EQ(batch->getChildren().size(), 1u);

    addBox(Color::blue, {90, 90}, {20, 20})->setLocalZ(-1);
    // Blend and opacity are set on the batch alone; its sprite follows both, without
    // setCascadeOpacity being called.
    batch->setBlend(Blend::Additive);
    EXPECT_EQ(at(picture(), 100, 100), (Pixel{255, 0, 255, 255}));
    batch->setOpacity(0);
    EXPECT_EQ(at(picture(), 100, 100), blue);

    batch->setOpacity(255);
    own->removeFromParent();
    add(own.get(), {10, 10});
    EXPECT_EQ(at(picture(), 10, 10), red) << "a sheet's sprite also draws alone";
}

TEST_F(Drawing, clipsHoldUnderScaledAndTurnedAncestors)
{
    auto* shaken = add(create<Node>(), {100, 100});
    shaken->setScale(2);
    auto* clip = add(create<RectClip>(Rect(0, 0, 20, 10)), {0, 0}, shaken);
    auto* batch = add(create<SpriteBatch>(textures().getWhite()), {0, 0}, clip);
    add(create<Sprite>(textures().getWhite(), Rect(0, 0, 200, 200)), {0, 0}, batch);

    // The doubled clip covers 100 to 140 across and 100 to 120 up, while the sprite is far larger.
    // The edges seen here therefore come from the clip.
    Image shown = picture();
    EXPECT_EQ(at(shown, 138, 118), white);
    EXPECT_EQ(at(shown, 142, 110), black);
    EXPECT_EQ(at(shown, 110, 122), black);
    EXPECT_EQ(at(shown, 98, 98), black);

    shaken->setRotation(45); // clockwise: the long side points down to the right
    shown = picture();
    keepPicture(shown, "turned-clip");
    const float half = std::sqrt(0.5f);
    // Scales a clip point by 2 and turns it 45 degrees clockwise about (100, 100), with half as
    // both sine and cosine. For example, (18, 5) shows at about (132.5, 81.6).
    const auto inClip = [&](float x, float y) { // in points of the clip, doubled by the scale
        return at(shown, 100 + (x + y) * 2 * half, 100 + (y - x) * 2 * half);
    };
    EXPECT_EQ(inClip(18, 5), white);
    EXPECT_EQ(inClip(22, 5), black);
    EXPECT_EQ(inClip(10, 12), black);

    shaken->setRotation(0);
    auto* inner = add(create<RectClip>(Rect(10, 0, 100, 100)), {0, 0}, clip);
    // Adding the batch here moves it out of clip. What shows is then the overlap of both
    // rectangles, 120 to 140 across.
    inner->addChild(batch);
    shown = picture();
    EXPECT_EQ(at(shown, 110, 110), black) << "outside the inner clip";
    EXPECT_EQ(at(shown, 130, 110), white);
    EXPECT_EQ(at(shown, 150, 110), black) << "outside the outer clip";

    inner->setClippingEnabled(false);
    EXPECT_EQ(at(picture(), 110, 110), white);
}

TEST_F(Drawing, aShapeLetsThroughWhereItIsOpaqueEnough)
{
    // Opaque in its left half, half transparent in its right half.
    auto* texture = create<Texture>(solidImage(40, 20, Color::white));
    texture->write(solidImage(20, 20, Color::white, 128), 20, 0);
    auto* shape = create<Sprite>(texture);
    shape->setScale(2);
    auto* faded = add(create<Node>(), {0, 0});
    faded->setCascadeOpacity(true);
    auto* clip = add(create<ShapeClip>(shape), {100, 100}, faded);
    addBox(Color::red, {-50, -50}, {100, 100}, clip);

    EXPECT_EQ(shape->getBoundingBox(), Rect(-40, -20, 80, 40));
    // The half transparent side has an alpha of 128 / 255, about 0.5: below 0.9 it is cut away,
    // above 0.3 it lets the red through.
    clip->setAlphaThreshold(0.9f);
    Image shown = picture();
    EXPECT_EQ(at(shown, 70, 100), red);
    EXPECT_EQ(at(shown, 130, 100), black) << "not opaque enough";
    EXPECT_EQ(at(shown, 55, 100), black) << "outside the shape";
    EXPECT_EQ(at(shown, 70, 125), black) << "outside the shape";

    clip->setAlphaThreshold(0.3f);
    EXPECT_EQ(at(picture(), 130, 100), red);

    clip->setAlphaThreshold(0.9f);
    clip->setCascadeOpacity(true);
    // The fade may reach the content but not the shape's own alpha. Halved, even the opaque side
    // would fall below 0.9 and the whole content would vanish.
    faded->setOpacity(128);
    EXPECT_TRUE(isNear(at(picture(), 70, 100), {128, 0, 0, 255}))
        << "a fading dialog loses what it clips";
}

TEST_F(Drawing, shapesNestAndManyFollowEachOther)
{
    const auto square = [](Vec2 from, float size) {
        auto* shape = create<DrawNode>();
        shape->drawPolygon(
            {from, from + Vec2{size, 0}, from + Vec2{size, size}, from + Vec2{0, size}},
            Color::black);
        return shape;
    };
    // The squares cover 0 to 20 and 10 to 30, so the red box may show only from 10 to 20. Their
    // own black is never meant to be seen; it just marks the area.
    auto* outer = add(create<ShapeClip>(square({0, 0}, 20)), {0, 0});
    auto* inner = add(create<ShapeClip>(square({10, 10}, 20)), {0, 0}, outer);
    addBox(Color::red, {0, 0}, {40, 40}, inner);
    // Each box is 40 wide behind a square of 10, with squares starting every 20 points. A clip
    // that failed to hold would paint the gap at 15 green.
    for (int place = 2; place < 12; ++place) {
        auto* clip = add(create<ShapeClip>(square({0, 0}, 10)), {place * 20.0f, 0});
        addBox(Color::green, {0, 0}, {40, 40}, clip);
    }
    const Image shown = picture();
    EXPECT_EQ(at(shown, 15, 15), red);
    EXPECT_EQ(at(shown, 5, 5), black) << "outside the inner shape";
    EXPECT_EQ(at(shown, 25, 25), black) << "outside the outer shape";
    for (int place = 2; place < 12; ++place) {
        EXPECT_EQ(at(shown, place * 20.0f + 5, 5), green) << "shape " << place;
        EXPECT_EQ(at(shown, place * 20.0f + 15, 5), black) << "shape " << place;
    }
}

TEST_F(Drawing, progressRunsClockwiseFromTheTopAndReversedTheOtherWay)
{
    auto* ring = create<ProgressPicture>(
        create<Sprite>(create<Texture>(solidImage(40, 40, Color::white))));
    add(ring, {50, 50});
    // The picture spans 30 to 70 both ways, so a quarter of the turn fills the upper right, or the
    // upper left when reversed.
    ring->setPercentage(25);
    Image shown = picture();
    EXPECT_EQ(at(shown, 60, 60), white);
    EXPECT_EQ(at(shown, 60, 40), black);
    EXPECT_EQ(at(shown, 40, 60), black);
    ring->setReversed(true);
    shown = picture();
    EXPECT_EQ(at(shown, 40, 60), white);
    EXPECT_EQ(at(shown, 60, 60), black);
    ring->setPercentage(100);
    shown = picture();
    for (const Vec2 corner : {Vec2{31, 31}, Vec2{68, 31}, Vec2{31, 68}, Vec2{68, 68}})
        EXPECT_EQ(at(shown, corner.x, corner.y), white);
    ring->setPercentage(0);
    EXPECT_EQ(at(picture(), 50, 60), black);

    ring->setReversed(false);
    ring->setShape(ProgressPicture::Shape::Bar);
    ring->setMidpoint({0, 0});
    // The bar grows along x only, starting from the midpoint at the left edge. Half of it fills 30
    // to 50, between the points at 45 and 55.
    ring->setBarChange({1, 0});
    ring->setPercentage(50);
    shown = picture();
    EXPECT_EQ(at(shown, 45, 50), white);
    EXPECT_EQ(at(shown, 55, 50), black);
}

TEST_F(Drawing, shapesAreDrawnWithTheirBorders)
{
    auto* shapes = add(create<DrawNode>(), {0, 0});
    shapes->drawPolygon({{10, 10}, {50, 10}, {50, 50}, {10, 50}}, Color::red, 4, Color::green);
    shapes->drawSegment({100, 20}, {140, 20}, 10, Color::blue);
    shapes->drawCircle({200, 30}, 20, Color::white);
    shapes->drawBox({250, 10, 40, 40}, Color::green);
    // No pixel below checks this shape or the next two; they show in the picture passed to
    // keepPicture.
    shapes->drawSegment({300, 10}, {340, 60}, 3, Color::yellow);
    shapes->drawSegment({360, 15}, {440, 60}, 12, {1, 0.5f, 0, 0.6f});
    shapes->drawPolygon({{20, 100}, {100, 110}, {60, 160}}, Color::blue, 3, Color::white);
    const Image shown = picture();
    keepPicture(shown, "shapes");
    EXPECT_EQ(at(shown, 30, 30), red);
    EXPECT_EQ(at(shown, 10, 30), green);
    EXPECT_EQ(at(shown, 120, 23), blue);
    EXPECT_EQ(at(shown, 97, 20), blue) << "ends are round";
    // The segment is 10 wide, so its end has a radius of 5. This point lies about 5.7 from the end
    // point at (100, 20), outside a round end but inside a square one.
    EXPECT_EQ(at(shown, 96, 24), black) << "ends are round";
    EXPECT_EQ(at(shown, 200, 48), white);
    EXPECT_EQ(at(shown, 185, 45), black);
    EXPECT_EQ(at(shown, 270, 30), black) << "an outline is empty inside";
    EXPECT_EQ(at(shown, 250, 30), green);
    shapes->clear();
    EXPECT_EQ(at(picture(), 30, 30), black);
}

}
