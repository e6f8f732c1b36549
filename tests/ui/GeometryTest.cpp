/*
 * Checks the overlap of rectangles and sends made-up touches to a node on three screen sizes. A
 * listener notes where each touch begins and ends, which shows both the place and the time of the
 * lifting.
 */
#include "ui/Geometry.h"

#include "stage/Events.h"
#include "stage/Touch.h"
#include "tests/support/OnStage.h"

#include <gmock/gmock.h>

namespace {

using stage::Rect;

TEST(IntersectRectTest, TellsHowFarRectanglesLieApart)
{
    EXPECT_EQ(intersectRect({0, 0, 10, 10}, {0, 0, 10, 10}), Rect(0, 0, 10, 10));
    EXPECT_EQ(intersectRect({0, 0, 10, 10}, {4, -5, 10, 10}), Rect(4, 0, 6, 5));
    EXPECT_EQ(intersectRect({0, 0, 10, 10}, {10, 0, 10, 10}), Rect(10, 0, 0, 10));
    // A gap gives a negative size: the second rectangle starts at 13 and the first ends at 10, so
    // the width is 10 - 13 = -3. Touching edges give 0.
    EXPECT_EQ(intersectRect({0, 0, 10, 10}, {13, 0, 10, 10}), Rect(13, 0, -3, 10));
}

using SyntheticTouchTest = OnStage;

TEST_F(SyntheticTouchTest, HitsTheMiddleOfWhatItAimsAt)
{
    for (const stage::Size device : {phone, tallPhone, tablet}) {
        use(device);
        auto* button = stage::create<stage::Node>();
        button->setContentSize({40, 20});
        button->setPosition(100, 50);
        scene->addChild(button);
        std::vector<stage::Vec2> touched;
        const stage::Ref<stage::TouchListener> listener = stage::create<stage::TouchListener>();
        listener->began = [&](stage::Touch* touch) {
            touched.push_back(touch->getLocation());
            // Only a listener that accepts the beginning of a touch is told of its end.
            return true;
        };
        listener->ended = [&](stage::Touch* touch) { touched.push_back(touch->getLocation()); };
        stage::events().add(listener.get(), 1);

        // Without a delay the touch begins and ends within this call, both times at (100 + 40 / 2,
        // 50 + 20 / 2).
        generateTouchAt(midPoint(button), 0, this);
        EXPECT_THAT(touched, testing::ElementsAre(stage::Vec2{120, 60}, stage::Vec2{120, 60}));
        // With a delay the finger goes down at once, the third entry, and is lifted when half a
        // second has passed.
        generateTouchAt(midPoint(button), 0.5f, this);
        EXPECT_EQ(touched.size(), 3u);
        frame(0.5f);
        EXPECT_EQ(touched.size(), 4u);
        // The listener refers to the vector of this round, so it must be removed before the next
        // device.
        stage::events().remove(listener.get());
    }
}

}
