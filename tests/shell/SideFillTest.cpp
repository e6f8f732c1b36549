/*
 * Draws a screen wider than its background and reads single pixels back to see how its sides are
 * filled, then checks, without any drawing, the sums of blur weights.
 */
#include "shell/scenes/CommonScene.h"
#include "stage/nodes/Sprite.h"
#include "tests/support/DrawnStage.h"

#include <numeric>

namespace {

TEST_F(DrawnStage, ATallPhonesMarginsGoOnWithTheBackground)
{
    setDesign({693, 320}, 2);
    pack("back.png", solidImage(1136, 640, stage::Color::green));
    pack("shade.png", solidImage(250, 2, stage::Color::black));
    auto* screen = stage::create<CommonScene>();
    auto* background = stage::create<stage::Sprite>("back.png");
    background->setAnchorPoint({0, 0});
    screen->addChild(background, 0);
    stage::scenes().replace(screen);
    step(0);
    EXPECT_EQ(pixelAt(picture(), 60, 300).g, 0);
    CommonScene::addBackgroundGradients(screen, background->getTexture(), "shade.png", 0, {0, 0});
    const stage::Image shown = picture();
    // The picture is 693 * 2 = 1386 pixels wide and the background 1136, which leaves 125 on each
    // side. So 123 and 1263 lie just outside the background, and 130 just inside.
    for (const int x : {2, 60, 123, 1263, 1300, 1383})
        for (const int y : {2, 320, 637})
            EXPECT_TRUE(isNear(pixelAt(shown, x, y), {0, 115, 0, 255}, 6)) << x << ", " << y;
    EXPECT_TRUE(isNear(pixelAt(shown, 130, 320), {0, 255, 0, 255}));
}

TEST(Blur, KeepsTheLight)
{
    for (const int count : {1, 2, 40}) {
        const std::vector<float> weights = CommonScene::calculateGaussianWeights(count);
        // The first weight counts once and the others twice, as for neighbours on both sides. With
        // a count of 1 there are none, and the first alone must be 1.
        const float neighbours = std::accumulate(weights.begin() + 1, weights.end(), 0.0f);
        EXPECT_NEAR(weights[0] + 2 * neighbours, 1, 1e-5) << count;
        EXPECT_EQ(weights.size(), count);
    }
}

}
