/*
 * Pins the exact texts that the number formatters and the padding helpers produce, edge cases
 * included.
 */
#include "ui/numbers/LabelFormatters.h"

#include <gtest/gtest.h>

namespace {

TEST(LabelFormatters, WriteNumbersAsTheScreensDo)
{
    EXPECT_EQ(labelFormatterWithSeparator(999), "999");
    EXPECT_EQ(labelFormatterWithSeparator(1234567), "1,234,567");
    EXPECT_EQ(labelFormatterWithSeparator(-123456), "-123,456");
    // The digits themselves are split, not a count of seconds: 12345 reads as 1, 23 and 45.
    EXPECT_EQ(timeLabelFormatter(12345), "1:23:45");
    EXPECT_EQ((multiplierLabelFormatter<2, 'x'>(5)), "x 5");
    EXPECT_EQ((multiplierLabelFormatter<2, 'x'>(125)), "x125");
    // The right-hand formatter runs first; its five characters are then padded to seven.
    EXPECT_EQ(composeFormatters(alignRightFormatter<7>, labelFormatterWithSeparator)(1234),
              "  1,234");
}

TEST(LabelFormatters, FillTextsToTheWidthOfADisplayAndNeverCutThem)
{
    EXPECT_EQ(alignLeftText("12", 5), "12   ");
    EXPECT_EQ(alignRightText("12", 5), "   12");
    EXPECT_EQ(alignRightText("123456", 5), "123456");
    EXPECT_EQ(alignCenterText("GOOD", 8), "  GOOD  ");
    EXPECT_EQ(alignCenterText("GOOD", 7), " GOOD  ");
    EXPECT_EQ(alignCenterText("GOOD", 5), " GOOD ");
    EXPECT_EQ(alignCenterText("", 5), "");
    // Width counts characters, not bytes: the accented letter takes two bytes but gets two spaces.
    EXPECT_EQ(alignRightText("\u00e9", 3), "  \u00e9");
}

}
