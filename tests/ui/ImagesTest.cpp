/*
 * Builds sprites, animations and stretched frames from a tiny atlas made in memory, and checks
 * their places, their failures and their hit areas. The fixture packs one picture and a frame list
 * in which four names share the same rectangle, then lets a texture manager read both. Helpers
 * that find no frame must return null and leave no child behind. The last tests read single
 * pixels, first of a sprite's picture and then of a render target.
 */
#include "ui/pictures/Images.h"

#include "stage/Scenes.h"
#include "stage/actions/Animation.h"
#include "stage/drawing/RenderTexture.h"
#include "stage/nodes/SpriteBatch.h"
#include "tests/support/DrawnStage.h"
#include "ui/gestures/HitTest.h"
#include "ui/gestures/PixelReadNode.h"
#include "ui/pictures/SpriteNoStretch.h"

namespace {

using namespace stage;

class Images: public DrawnStage {
protected:
    TextureManager* manager = nullptr;

    // Frames of 40 x 40 points, red with transparent corners.
    Images()
    {
        constexpr int side = 40;
        Image disc = solidImage(side, side, Color::red);
        // Pixels whose centre is more than 20 from the middle lose their alpha, the fourth byte.
        // The one at 0, 0 has its centre 27.6 away and turns transparent, while its red stays.
        for (int y = 0; y < side; ++y)
            for (int x = 0; x < side; ++x)
                if (Vec2{x + 0.5f, y + 0.5f}.distanceTo({side / 2, side / 2}) > side / 2)
                    disc.pixels[(y * side + x) * 4 + 3] = 0;
        pack("disc.png", disc);
        std::string frames;
        // The name a_03.png is left out on purpose, as the animation test needs a gap.
        for (const char* name : {"disc.png", "a_01.png", "a_02.png", "a_04.png"})
            frames += std::string("<key>") + name
                + "</key><dict><key>rect</key><string>{{0,0},{40,40}}</string></dict>";
        pack("disc.plist",
             "<plist><dict><key>frames</key><dict>" + frames + "</dict></dict></plist>");
        // The manager reads the atlas here, so picture and frame list have to be packed before
        // this.
        manager = TextureManager::textureManagerWithFilename("disc.png");
        scene->addChild(manager->getBatchNode());
    }
    ~Images() override { AtlasTextureReader::forgetAll(); }
};

TEST_F(Images, picturesLieBelowAndRightOfTheirPlace)
{
    Sprite* const got = GetImage(manager, {10, 50}, "disc.png");
    // The given place is the top left corner: a frame 40 high placed at 50 has its lower edge at
    // 10.
    EXPECT_EQ(got->getBoundingBox(), Rect(10, 10, 40, 40));
    EXPECT_EQ(got->getParent(), nullptr);
    Sprite* const added = ImageAt(manager, {10, 50}, "disc.png");
    EXPECT_EQ(added->getParent(), manager->getBatchNode());
    EXPECT_EQ(ImageAt(manager->getBatchNode(), manager->getReader(), "disc.png", {0, 0}, 2, {0, 0})
                  ->getBoundingBox(),
              Rect(0, 0, 80, 80));

    // The child count is taken before the failing calls, so that a half-made sprite left in the
    // batch would show up below.
    const std::size_t before = manager->getBatchNode()->getChildren().size();
    EXPECT_EQ(ImageAt(manager, {0, 0}, "missing.png"), nullptr);
    EXPECT_EQ(ImageAtNoStretch(manager, {0, 0}, "missing.png"), nullptr);
    EXPECT_EQ(Add9SliceSprite(scene, manager->getBatchNode(), manager->getReader(), "missing.png",
                              {10, 10}, {1, 1}, {0, 0}, {0, 0}),
              nullptr);
    EXPECT_EQ(SpriteAt(scene, "missing.png", {0, 0}), nullptr);
    EXPECT_EQ(manager->getBatchNode()->getChildren().size(), before);
}

TEST_F(Images, missingFramesOfAnAnimationRepeatTheOneBefore)
{
    // Numbers 1 to 4 at ten frames a second last 0.4 seconds. The gap at 3 is filled with frame 2,
    // which keeps the timing of the frames after it.
    const Animation* const animation = loadAnim(manager, "a_%02d.png", 1, 4, 10);
    std::vector<std::string> shown;
    for (const Ref<SpriteFrame>& frame : animation->getFrames())
        shown.push_back(frame->getName());
    EXPECT_EQ(shown, (std::vector<std::string>{"a_01.png", "a_02.png", "a_02.png", "a_04.png"}));
    EXPECT_FLOAT_EQ(animation->getDuration(), 0.4f);
    EXPECT_EQ(loadAnim(manager, "a_%02d.png", 3, 4, 10), nullptr) << "the first has none before it";
}

TEST_F(Images, stretchedFramesKeepTheirCorners)
{
    Sprite* const box = Add9SliceSprite(scene, manager->getBatchNode(), manager->getReader(),
                                        "disc.png", {200, 60}, {10, 10}, {0, 100}, {0, 1});
    // Anchor 0, 1 hangs the box from its top left corner, so at y 100 and 60 high it starts at 40.
    EXPECT_EQ(box->getBoundingBox(), Rect(0, 40, 200, 60));
    // The centre is a fraction of the frame: corners of 10 out of 40 leave 0.25 on each side and
    // 0.5 in between.
    EXPECT_EQ(box->getCenterRect(), Rect(0.25f, 0.25f, 0.5f, 0.5f));
}

// Buttons with holes: the touch has to meet the picture itself.
TEST_F(Images, aHitIsAPixelNotABox)
{
    auto* holder = create<Node>();
    scene->addChild(holder);
    holder->setPosition(100, 100);
    holder->setScale(2);
    // GetImage returns a sprite without a parent, so the reference keeps it alive whatever the
    // holder does.
    const Ref<Sprite> disc = GetImage(manager, {0, 40}, "disc.png");
    holder->addChild(disc.get());
    // The last two arguments are the colour channel, 3 for alpha, and the value it has to exceed.
    // That is why a full alpha of 255 misses with a limit of 255.
    const auto hits = [&](Vec2 point) { return hitTest(disc.get(), point, 3, 0); };
    // Moved by 100 and doubled, the disc covers 100 to 180 both ways, with its middle at 140, 140.
    // The point 103, 103 is 1.5 into the frame, in a cleared corner.
    EXPECT_TRUE(hits({140, 140}));
    EXPECT_FALSE(hits({103, 103})) << "a transparent corner";
    EXPECT_FALSE(hits({190, 140})) << "beside it";
    EXPECT_FALSE(hitTest(disc.get(), {140, 140}, 1, 0)) << "red has no green";
    EXPECT_FALSE(hitTest(disc.get(), {140, 140}, 3, 255));
    // The sprite turns clockwise about its top left corner, 100, 180 on the stage. Its middle, 40
    // right and 40 down from there, moves to 40 left and 40 down: 60, 140.
    disc->setRotation(90);
    EXPECT_FALSE(hits({140, 180})) << "turned away about its top left corner";
    EXPECT_TRUE(hits({60, 140}));
}

TEST_F(Images, thePixelProbeReadsWhatWasDrawnBeforeIt)
{
    Sprite* const block = blankSpriteWithSize({4, 4});
    block->setColor(Color::red);
    auto* const probe = create<PixelReadNode>(Vec2{1, 1});
    const Ref<RenderTexture> target = create<RenderTexture>(4.0f, 4.0f);
    // Order matters here: the probe reads the target at the moment it is visited, so the block has
    // to be painted first.
    target->paint([&](Canvas& canvas) {
        block->visit(canvas);
        probe->visit(canvas);
    });
    EXPECT_EQ(probe->pixel, (std::array<std::uint8_t, 4>{255, 0, 0, 255}));
}

}
