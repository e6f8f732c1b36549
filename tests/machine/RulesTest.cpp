/*
 * Checks single rules of the machine's drawing code without playing: how symbol pictures are
 * packed, how a pay line becomes a band, how long symbols are split on a strip, and how the
 * digital display formats and rolls its amounts. The display tests share a fixture whose label
 * fetches its amount from a field, so they set the field first and then ask for an update.
 */
#include "slot/engine/Reel.h"
#include "slot/machine/SymbolPictures.h"
#include "slot/machine/ZDPayLine.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/scenes/labels/DigitalLabel.h"
#include "stage/device/Files.h"
#include "tests/support/Folders.h"
#include "tests/support/OnStage.h"
#include "ui/numbers/LabelFormatters.h"

#include <gmock/gmock.h>

namespace {

TEST(SymbolSheet, RowsAreAsWideAsAllowedAndNothingOverlaps)
{
    const std::vector<stage::Size> pictures(5, {30, 20});
    // A picture takes 30 + 1 across and 20 + 50 in height. Three fill 93 of the 100 allowed, a
    // fourth would not fit, so it opens a row at 70.
    const PackedPictures packed = packPictures(pictures, {1, 50}, 100);
    EXPECT_EQ(packed.places[2], stage::Rect(62, 0, 30, 70));
    EXPECT_EQ(packed.places[3], stage::Rect(0, 70, 30, 70));
    EXPECT_EQ(packed.size, stage::Size(93, 140));
}

void expectNear(const BandPiece& piece, const std::vector<stage::Vec2>& corners)
{
    for (std::size_t i = 0; i < corners.size(); ++i)
        EXPECT_LT(piece[i].distanceTo(corners[i]), 0.01f)
            << i << ": " << piece[i].x << " " << piece[i].y;
}

TEST(PayLineBand, KeepsItsThicknessAroundBends)
{
    const auto band = payLineBand({{0, 0}, {100, 0}, {100, 100}}, 10, true, true);
    ASSERT_EQ(band.size(), 2u);
    // Half the thickness lies on each side of the line. At the bend both pieces end in the same
    // slanted edge, from (95, 5) to (105, -5), so no gap opens.
    expectNear(band[0], {{0, 5}, {95, 5}, {105, -5}, {0, -5}});
    expectNear(band[1], {{95, 5}, {95, 100}, {105, 100}, {105, -5}});
}

TEST(PayLineBand, StopsShortWhereItHasNoNumber)
{
    // Without a number the start moves in by 25, and below the end by 4, from 100 to 96.
    expectNear(payLineBand({{0, 0}, {100, 0}}, 10, false, true)[0],
               {{25, 5}, {100, 5}, {100, -5}, {25, -5}});
    expectNear(payLineBand({{0, 0}, {100, 0}}, 10, true, false)[0],
               {{0, 5}, {96, 5}, {96, -5}, {0, -5}});
    // A bend that is none.
    expectNear(payLineBand({{0, 0}, {50, 0}, {100, 0}}, 10, true, true)[1],
               {{50, 5}, {100, 5}, {100, -5}, {50, -5}});
}

TEST(LongSymbols, StandWhereTheStripHasRoom)
{
    Reel reel;
    mkStrip(reel, {1, 1, 9, 1, 1, 1, 1, 1, 9, 1});
    // The 9 at index 2 has two places after it and becomes 2, 3, 4. The one at index 8 has a
    // single place left and stays, as the strip isn't continued at its start.
    ZDReelsNode::replaceLongSymbol(reel, 9, 2, 3, 4);
    std::vector<int> strip;
    for (int i = 0; i < reel.length(); ++i)
        strip.push_back(reel.symbolAt(i));
    EXPECT_THAT(strip, testing::ElementsAre(1, 1, 2, 3, 4, 1, 1, 1, 9, 1));
}

class Displays: public OnStage {
protected:
    Displays()
    {
        stage::files().addSearchFolder(contentFolder());
        display = stage::create<NumericDigitalLabel>(
            "zd_f_digital80.fnt", 9,
            composeFormatters(alignRightFormatter<11>, labelFormatterWithSeparator),
            [this] { return value; });
        scene->addChild(display);
        eights = static_cast<stage::Label*>(display->getChildren().front().get());
    }
    std::int64_t value = 0;
    NumericDigitalLabel* display;
    stage::Label* eights;
};

TEST_F(Displays, AnAmountThatIsTooLongHidesTheDimSegments)
{
    EXPECT_EQ(eights->getString(), "888,888,888");
    display->setValue(999'999'999);
    EXPECT_TRUE(eights->isVisible());
    // With separators this takes 13 characters, two more than the 11 of the display.
    display->setValue(1'000'000'000);
    EXPECT_FALSE(eights->isVisible());
    display->setValue(5);
    EXPECT_TRUE(eights->isVisible());
    EXPECT_EQ(display->string(), "          5");
}

TEST_F(Displays, RollToTheNewestValueAndStopThere)
{
    value = 1000;
    display->updateWithDuration(2);
    // One second of a two second ramp, so half of 1000 is shown.
    frames(10, 0.1f);
    EXPECT_EQ(display->string(), "        500");
    display->stop();
    EXPECT_EQ(display->string(), "      1,000");
    value = 2000;
    display->setUpdateWithRamp(false);
    display->update();
    EXPECT_EQ(display->string(), "      2,000");
}

}
