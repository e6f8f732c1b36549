/*
 * Checks that texts in braces become vectors, sizes and rectangles, with spaces allowed around the
 * numbers, and that a malformed text gives the default value and not the part that could be read.
 */
#include "stage/Geometry.h"

#include <gtest/gtest.h>

namespace {

TEST(GeometryTexts, OnlyWellFormedTextsCount)
{
    EXPECT_EQ(stage::vec2FromText("{1.5,-2}"), (stage::Vec2{1.5f, -2}));
    EXPECT_EQ(stage::sizeFromText(" { 10, 20 }\n"), (stage::Size{10, 20}));
    EXPECT_EQ(stage::rectFromText("{{1,2},{3,4.25}}"), stage::Rect(1, 2, 3, 4.25f));
    for (const char* bad : {"", "{1,2", "{1 2}", "{1,2}x", "1,2", "{1,nan}", "{{1,2},{3,4}}"})
        EXPECT_EQ(stage::vec2FromText(bad), stage::Vec2()) << bad;
    for (const char* bad : {"", "{{1,2},{3,4}", "{{1,2}{3,4}}", "{1,2,3,4}", "{1,2}"})
        EXPECT_EQ(stage::rectFromText(bad), stage::Rect()) << bad;
}

}
