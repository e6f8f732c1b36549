/*
 * Checks which layout a window size leads to, how far the art is scaled and where it is placed,
 * and when that choice becomes final. The first test asks layoutFor() directly; the second goes
 * through CurrentDevice and a real view.
 */
#include "platform/android/DeviceLayout.h"

#include "platform/android/CurrentDevice.h"
#include "tests/support/OnStage.h"

namespace {

TEST(DeviceLayout, EveryWindowGetsTheLayoutThatFitsItBest)
{
    enum Kind { Phone, TallPhone, Tablet };
    struct Case {
        stage::Size window;
        Kind kind;
        float artScale;
        stage::Vec2 offset;
    };
    // For 1280 x 800 the scale is 1280 / 1136 = 1.1268. The art is then 640 * 1.1268 = 721.1 high,
    // and half of the remaining 78.9 gives the offset of 39.44. An upright window gets the same as
    // one lying on its side.
    const Case cases[] = {
        {{2048, 1536}, Tablet, 1, {0, 0}},
        {{2732, 2048}, Tablet, 1.3333f, {0.667f, 0}},
        {{2560, 1600}, Tablet, 1.0417f, {213.33f, 0}},
        {{1280, 800}, Phone, 1.1268f, {0, 39.44f}}, // the same shape, but smaller
        {{1920, 1080}, Phone, 1.6875f, {1.5f, 0}},
        {{1080, 1920}, Phone, 1.6875f, {1.5f, 0}},
        {{2340, 1080}, TallPhone, 1.6875f, {0.5625f, 0}},
        {{2400, 1080}, TallPhone, 1.6875f, {30.5625f, 0}},
        {{1136, 640}, Phone, 1, {0, 0}},
    };
    for (const Case& test : cases) {
        const DeviceLayout layout = layoutFor(test.window);
        const auto name = testing::Message() << test.window.width << " x " << test.window.height;
        EXPECT_EQ(layout.chosen.isTablet, test.kind == Tablet) << name;
        EXPECT_EQ(layout.isTallPhone, test.kind == TallPhone) << name;
        EXPECT_FALSE(layout.isWideTablet) << name;
        EXPECT_NEAR(layout.chosen.artScale, test.artScale, 0.0001) << name;
        EXPECT_NEAR(layout.windowOffset.x, test.offset.x, 0.01) << name;
        EXPECT_NEAR(layout.windowOffset.y, test.offset.y, 0.01) << name;
    }
}

using DeviceOnStage = OnStage;

TEST_F(DeviceOnStage, TheLayoutIsDecidedOnceTheWindowHasASize)
{
    // An earlier test may have decided the layout already, and it would then stay.
    forgetDeviceLayout();
    stage::view().setWindowPixels({0, 0});
    EXPECT_FALSE(CurrentDevice::isRunningOniPad());
    EXPECT_FALSE(CurrentDevice::retinaDisplay());
    // Without a window size nothing is decided yet, and the scale is 0.
    EXPECT_EQ(CurrentDevice::artScale(), 0);

    stage::view().setWindowPixels({2048, 1536});
    EXPECT_TRUE(CurrentDevice::isRunningOniPad());
    EXPECT_TRUE(CurrentDevice::retinaDisplay());
    stage::view().setWindowPixels({1136, 640});
    EXPECT_TRUE(CurrentDevice::isRunningOniPad()) << "a screen built later must fit the others";
}

}
