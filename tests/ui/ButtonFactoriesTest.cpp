/*
 * Makes buttons from packed content through the factory functions and checks where they stand,
 * what they do when frames are missing and how they look in each state. It also measures the
 * bounce action over time. The fixture sets the design first, then packs the content, lays a dark
 * background and adds the batch node of the sheet, in which mkButton places its buttons.
 */
#include "stage/Scenes.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/DrawNode.h"
#include "tests/support/DrawnStage.h"
#include "ui/buttons/Buttons.h"

namespace {

using namespace stage;

class ButtonFactories: public DrawnStage {
protected:
    Ref<TextureManager> manager;

    ButtonFactories()
    {
        setDesign({568, 320}, 2);
        packContent();
        scene->addChild(create<ColorBox>(Color{20, 30, 70}, 255, Size{568, 320}));
        manager = TextureManager::textureManagerWithAsset("zd_t_general");
        scene->addChild(manager->getBatchNode());
    }
    ~ButtonFactories() override { AtlasTextureReader::forgetAll(); }
};

TEST_F(ButtonFactories, buttonsStandWhereTheyWerePut)
{
    int clicks = 0;
    const auto clicked = [&](ButtonSprite*) { ++clicks; };
    // The %s in the name is filled in for each state. The given point is the top left corner,
    // hence the checks of the smallest x and the largest y.
    ButtonSprite* const added = mkButton(manager.get(), {20, 300}, "zd_b_close_%s.png", clicked, 7);
    EXPECT_EQ(added->getParent(), manager->getBatchNode());
    EXPECT_EQ(added->getBoundingBox().minX(), 20);
    EXPECT_EQ(added->getBoundingBox().maxY(), 300);
    EXPECT_EQ(added->clickSound, 7);
    added->click();
    step(0.1f);
    step(0.1f);
    EXPECT_EQ(clicks, 1);

    // GetButton differs from mkButton in that the button has no parent yet: adding it is up to the
    // caller.
    EXPECT_EQ(GetButton(manager.get(), {0, 0}, "zd_b_close_%s.png", clicked, 7)->getParent(),
              nullptr);
    // Frames that cannot be found give null, for the text button too, so callers have to check.
    EXPECT_EQ(mkButton(manager.get(), {0, 0}, "zd_b_missing_%s.png", clicked, 7), nullptr);
    EXPECT_EQ(mkTextButton(manager.get(), {0, 0}, "zd_b_missing_%s.png", clicked, 7,
                           TextLine("OK", "RobotoCondensed-Bold.ttf", 40, {0, 0}), Color::white),
              nullptr);
}

// To be looked at: normal, disabled and pressed, with and without text.
TEST_F(ButtonFactories, eachStateHasItsOwnLook)
{
    const auto nothing = [](ButtonSprite*) {};
    float left = 20;
    for (const auto state : {ButtonSprite::Normal, ButtonSprite::Disabled, ButtonSprite::Pressed}) {
        ButtonSprite* const close
            = mkButton(manager.get(), {left, 300}, "zd_b_close_%s.png", nothing, noSound);
        TTFButtonSprite* const text = mkTextButton(
            manager.get(), {left, 240}, "zd_b_dcollect_%s.png", nothing, noSound,
            TTFButtonSprite::Lines{{"COLLECT", "RobotoCondensed-Bold.ttf", 36, {0, 4}},
                                   {"and share", "Roboto-Regular.ttf", 20, {0, -9}}},
            Color::white);
        ASSERT_NE(text, nullptr);
        // Unlike the result of mkButton, the text button is added to the scene by hand. The check
        // for null above stops the test before this and setState use the pointer.
        scene->addChild(text);
        close->setState(state);
        text->setState(state);
        left += 150;
    }
    const Image shown = picture();
    keepPicture(shown, "buttons");
    // There are two pixels to a point, so 2 * x + 14 lies 7 points inside the left edge. Row 60 is
    // 30 points below the top of the scene, at 320 - 30 = 290, and so 10 points below the top edge
    // of the button.
    const auto closeButtonAt = [&](int x) { return pixelAt(shown, 2 * x + 14, 60); };
    EXPECT_FALSE(isNear(closeButtonAt(20), closeButtonAt(170)));
    EXPECT_FALSE(isNear(closeButtonAt(170), closeButtonAt(320)));
    EXPECT_FALSE(isNear(closeButtonAt(20), closeButtonAt(320)));
}

TEST_F(ButtonFactories, aBounceEndsAtTheScaleItBeganWith)
{
    // The limits are shares of the starting scale of 0.5: the weak bounce goes from 0.9 to 1.2
    // times that, or 0.45 to 0.6, the strong one from 0.85 to 1.15 times.
    const struct {
        const char* what;
        bool byNode;
        bool strong;
        float smallest;
        float largest;
    } bounces[] = {{"weak", true, false, 0.45f, 0.6f},
                   {"weak, for any node", false, false, 0.45f, 0.6f},
                   {"strong", true, true, 0.425f, 0.575f},
                   {"strong, for any node", false, true, 0.425f, 0.575f}};
    for (const auto& [what, byNode, strong, smallest, largest] : bounces) {
        SCOPED_TRACE(what);
        auto* const node = create<Node>();
        scene->addChild(node);
        node->setScale(0.5f);
        // Without a node the action cannot know the scale beforehand, yet it has to reach the same
        // limits and end at the same scale.
        node->runAction(bounceActionFor(byNode ? node : nullptr, strong));
        // The start values lie beyond what the bounce reaches, so the first step replaces both.
        float least = 1;
        float most = 0;
        // A hundred steps of 0.01 make one second, by which time the bounce must be over.
        for (int frame = 0; frame < 100; ++frame) {
            step(0.01f);
            least = std::min(least, node->getScale());
            most = std::max(most, node->getScale());
        }
        EXPECT_NEAR(least, smallest, 0.01f);
        EXPECT_NEAR(most, largest, 0.01f);
        EXPECT_NEAR(node->getScale(), 0.5f, 1e-5f);
    }
}

}
