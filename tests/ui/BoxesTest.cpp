/*
 * Builds boxes from a stretched middle and caps of fixed size and compares the area they cover,
 * and once the drawn pixels, with sums done by hand. The fixture packs a tiny sheet with two
 * frames, loads it through a texture manager and puts its batch node into the scene. The pieces
 * land in that batch node, so clear() has to run between two boxes or boxOfAll() would measure
 * both.
 */
#include "ui/pictures/Boxes.h"

#include "stage/Scenes.h"
#include "stage/nodes/Sprite.h"
#include "tests/support/DrawnStage.h"
#include "ui/pictures/Images.h"

namespace {

using namespace stage;

// A cap of 20 x 30 points and a middle of 10 x 30.
class Boxes: public DrawnStage {
protected:
    Ref<TextureManager> manager;

    Boxes()
    {
        Image sheet = solidImage(40, 30, Color::green);
        // The halves of the cap differ so that a mirrored cap can be told from a plain one. Of the
        // four bytes of a pixel, offset 0 adds red to the green and offset 2 adds blue.
        for (int y = 0; y < 30; ++y)
            for (int x = 0; x < 20; ++x)
                sheet.pixels[(y * 40 + x) * 4 + (x < 10 ? 0 : 2)] = 255; // yellow, then cyan
        pack("box.png", sheet);
        pack("box.plist", R"(<plist><dict><key>frames</key><dict>
            <key>cap.png</key><dict><key>rect</key><string>{{0,0},{20,30}}</string></dict>
            <key>middle.png</key><dict><key>rect</key><string>{{22,0},{10,30}}</string></dict>
            </dict></dict></plist>)");
        // Both files must be packed before the manager looks for them by name.
        manager = TextureManager::textureManagerWithFilename("box.png");
        scene->addChild(manager->getBatchNode());
    }
    ~Boxes() override { AtlasTextureReader::forgetAll(); }

    Rect boxOfAll() const
    {
        // The empty rectangle to start with does not count in the union; otherwise the origin
        // would be part of each result.
        Rect all;
        for (const Ref<Node>& piece : manager->getBatchNode()->getChildren())
            all = all.unitedWith(piece->getBoundingBox());
        return all;
    }
    void clear() { manager->getBatchNode()->removeAllChildren(); }
};

TEST_F(Boxes, capsKeepTheirSizeAndTheMiddleFillsTheRest)
{
    const Sprite* middle = mkBoxWithSides(manager.get(), {100, 100}, 300, "middle.png", "cap.png");
    // Two caps of 20 leave 260 of the 300 points, and the middle is 10 wide: 260 / 10 = 26. The
    // given point is the top left corner, so 30 points of height reach from 100 down to 70.
    EXPECT_FLOAT_EQ(middle->getScaleX(), 26);
    EXPECT_EQ(boxOfAll(), Rect(100, 70, 300, 30));
    const Image shown = picture();
    keepPicture(shown, "box-with-sides");
    // Rows are counted from the top: 320 - 85 = 235 is the middle of the box.
    EXPECT_TRUE(isNear(pixelAt(shown, 104, 235), {255, 255, 0, 255}));
    EXPECT_TRUE(isNear(pixelAt(shown, 116, 235), {0, 255, 255, 255}));
    EXPECT_TRUE(isNear(pixelAt(shown, 250, 235), {0, 255, 0, 255}));
    EXPECT_TRUE(isNear(pixelAt(shown, 396, 235), {255, 255, 0, 255})) << "the mirrored cap";

    clear();
    middle = mkBoxWithSides(manager.get(), {200, 100}, 300, "middle.png", "cap.png", true, true);
    // With both flags set the point is the centre: 200 - 150 = 50 and 100 - 15 = 85.
    EXPECT_EQ(boxOfAll(), Rect(50, 85, 300, 30));
    EXPECT_EQ(middle->getPosition(), (Vec2{200, 100}));
    clear();
    // An empty cap name means no caps, so the middle fills all 300 points: 300 / 10 = 30. This
    // differs from a name that is not in the sheet, which makes no box.
    EXPECT_FLOAT_EQ(mkBoxWithSides(manager.get(), {0, 0}, 300, "middle.png", "")->getScaleX(), 30);
    clear();
    mkBoxWithTop(manager.get(), {100, 100}, 200, "middle.png", "cap.png", true, true);
    EXPECT_EQ(boxOfAll(), Rect(90, 0, 20, 200));
    clear();
    mkBoxWithSidesTopAndBottom(manager->getBatchNode(), manager->getReader(), {0, 100}, {200, 90},
                               "middle.png", "middle.png", "cap.png");
    EXPECT_EQ(boxOfAll(), Rect(0, 10, 200, 90));
    clear();
    mkRoundedBox(manager->getBatchNode(), manager->getReader(), "cap.png", "middle.png", {0, 100},
                 200, true, 2, 0.5f);
    EXPECT_EQ(boxOfAll(), Rect(0, 40, 200, 60));
}

TEST_F(Boxes, aMissingFrameMakesNoBox)
{
    EXPECT_EQ(mkBoxWithSides(manager.get(), {0, 0}, 300, "missing.png", "cap.png"), nullptr);
    EXPECT_EQ(mkBoxWithSides(manager.get(), {0, 0}, 300, "middle.png", "missing.png"), nullptr);
    EXPECT_EQ(mkBoxWithTop(manager.get(), {0, 0}, 300, "middle.png", "missing.png"), nullptr);
    // A failed box leaves nothing behind, not even a middle that was found before its cap turned
    // out to be missing.
    EXPECT_TRUE(manager->getBatchNode()->getChildren().empty());
}

TEST_F(Boxes, readyPicturesAreAssembled)
{
    Sprite* const middle = blankSpriteWithSize({10, 20});
    const Node* const box = assembleBox(200, middle, blankSpriteWithSize({30, 20}), nullptr);
    EXPECT_EQ(box->getContentSize(), (Size{200, 20}));
    // The left cap takes 30 points and the right one is null, which is allowed, so the middle gets
    // 200 - 30 = 170. Without a middle there is no box.
    EXPECT_EQ(middle->getBoundingBox(), Rect(30, 0, 170, 20));
    EXPECT_EQ(assembleBox(200, nullptr, blankSpriteWithSize({30, 20}), nullptr), nullptr);
}

}
