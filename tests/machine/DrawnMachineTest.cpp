/*
 * Draws a slot machine for real and looks at the pixels. One test compares the reels before and
 * after a forced spin, the other saves a series of pictures of a winning spin for each device.
 * Both seat the player with sitDownAt(), fix the result with forceStops() and then press the spin
 * button, in this order.
 */
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "stage/drawing/Painter.h"
#include "tests/support/AtMachine.h"
#include "tests/support/DrawnStage.h"
#include "ui/buttons/ButtonSprite.h"

namespace {

constexpr float frameTime = 1.0f / 60;

class DrawnMachine: public AtMachine {
protected:
    DrawnMachine()
    {
        openDrawingContext();
        stage->attachPainter();
    }
    stage::Image picture()
    {
        // Draws first, so that the picture shows the changes made since the last frame.
        frame();
        return stage->getPainter()->readFrame();
    }
    // Of all points between the reels' frames, how many differ.
    static int differences(const stage::Image& one, const stage::Image& other)
    {
        int count = 0;
        // Every third point in both directions gives 200 * 117 = 23,400 samples; a point counts
        // when its colours are further apart than the tolerance of 8.
        for (int x = 270; x < 870; x += 3)
            for (int y = 100; y < 450; y += 3)
                count += !isNear(pixelAt(one, x, y), pixelAt(other, x, y), 8);
        return count;
    }
};

TEST_F(DrawnMachine, ReelsStandAfterASpinAsIfTheyHadNeverMoved)
{
    ASSERT_TRUE(sitDownAt("ZDClassicReelsNode"));
    frames(4, 10); // the tips for a newcomer have gone
    // Stops without a win, so no win display is left to change the second picture.
    const std::vector<int> stops = stopsThatWin(0);
    for (std::size_t reel = 0; reel < stops.size(); ++reel)
        slot().reelAt(static_cast<int>(reel)).setPosition(stops[reel]);
    reels().updateSymbols();
    const stage::Image before = picture();

    forceStops(stops);
    machine->spinButton()->click();
    frames(20, frameTime);
    // Guards the last check: if the pictures were alike even during the spin, finding no
    // difference afterwards would prove nothing.
    EXPECT_GT(differences(before, picture()), 1000) << "nothing spins";
    ASSERT_TRUE(waitUntilIdle());
    frame(5);
    frame(1); // the pay lines are back
    EXPECT_EQ(differences(before, picture()), 0);
}

// For people to look at: one winning spin on each kind of device.
TEST_F(DrawnMachine, AWinningSpinAsAStripOfPictures)
{
    struct Look {
        const char* name;
        stage::Size device;
        const char* title;
    };
    for (const auto& [name, device, title] : {Look{"phone", phone, "ZD3ZurodReelsNode"},
                                              Look{"tall-phone", tallPhone, "ZDClassicReelsNode"},
                                              Look{"tablet", tablet, "ZDZodaVezEvuReelsNode"}}) {
        use(device);
        ASSERT_TRUE(sitDownAt(title));
        forceStops(stopsThatWin(10));
        machine->spinButton()->click();
        for (int step = 0; step < 10; ++step) {
            // Counting from 10 to 19 keeps the numbers at two digits, so the files sort in the
            // order of the spin.
            keepPicture(picture(), "spin-" + std::string(name) + "-" + std::to_string(10 + step));
            frame(0.35f);
        }
        EXPECT_GE(reels().visualWonCredits(), 10);
    }
}

}
