/*
 * Checks the arithmetic behind the pay table without any dialog: the order of rows, their places
 * on a page, and the strip of pages under a finger. The order and the strip are plain values,
 * while the places depend on the device and so need the stage fixture.
 */
#include "slot/machine/paytable/PayTableLayout.h"

#include "tests/support/OnStage.h"

#include <gmock/gmock.h>

namespace {

using stage::Size;
using stage::Vec2;
using testing::ElementsAre;

using PayTableLayout = OnStage;

// Returns a result instead of a bool, so that a failure tells the actual place. The tolerance
// covers float rounding.
testing::AssertionResult isAt(Vec2 place, Vec2 expected)
{
    if (place.distanceTo(expected) < 0.01f)
        return testing::AssertionSuccess();
    return testing::AssertionFailure() << "it is at " << place.x << ", " << place.y;
}

TEST(PayTableOrder, APlaceCountsAmongTheRowsBeforeItAndOneOutsideThemAppends)
{
    // Rows with -1 keep their order. Row 3 goes to place 0, giving 3 0 1 2, and then row 4 to
    // place 2, giving 3 0 4 1 2. In the second list, 5 and -7 lie outside and append.
    EXPECT_THAT(orderOfRows({-1, -1, -1, 0, 2}), ElementsAre(3, 0, 4, 1, 2));
    EXPECT_THAT(orderOfRows({-1, 5, -7, 3, -1}), ElementsAre(0, 1, 2, 3, 4));
}

TEST_F(PayTableLayout, RowsFollowEachOtherByTheirHeightsAndBreakIntoColumns)
{
    use(tablet);
    const std::vector<Size> rows{{145, 80}, {145, 120}, {375, 80}};
    // Centres are half of both heights and the gap apart: 40 + 60 + 20 = 120, from 580 down to
    // 460. The divider lies in the middle of the gap between 540 and 520. A row that starts a
    // column has none.
    const auto places = layOutPage(rows, {.rowsPerColumn = 2, .gapX = 420, .gapY = 20});
    EXPECT_TRUE(isAt(places[0].position, {180, 580}));
    EXPECT_TRUE(isAt(places[1].position, {180, 460}));
    EXPECT_TRUE(isAt(places[1].dividerAbove.value(), {300, 530}));
    EXPECT_TRUE(isAt(places[2].position, {485, 580}));
    EXPECT_EQ(places[2].column, 1);
    EXPECT_FALSE(places[0].dividerAbove || places[2].dividerAbove);

    const auto paged = layOutPage(rows, {.rowsPerColumn = 3, .gapY = 20, .paged = true});
    EXPECT_TRUE(isAt(paged[1].position, {390, 474})) << "one column, packed closer";
}

TEST_F(PayTableLayout, APhoneShowsThePageSmallerAboutItsMiddle)
{
    use(phone);
    EXPECT_TRUE(isAt(layOutPage({{145, 80}}, {.gapY = 20})[0].position, {226.96f, 266.02f}));
}

TEST(PayTablePages, FollowAFingerAtHalfTheSpeedBeyondTheirEnds)
{
    PageStrip strip{.count = 3, .pageWidth = 800};
    EXPECT_EQ(strip.draggedX(-100), -100);
    EXPECT_EQ(strip.draggedX(100), 50);
    strip.current = 2;
    // Page 2 rests at -1600, and the 100 beyond the end count half.
    EXPECT_EQ(strip.draggedX(-100), -1650);
}

TEST(PayTablePages, ASwipeTurnsOneAtMost)
{
    // Page 0 rests at 0 and page 1 at -800. Slow drags turn past half a page, so -450 does and -50
    // doesn't; a fast throw turns even from -50. However high the speed, stepTowards goes one page
    // at most, and at either end a throw outwards changes nothing.
    const struct {
        int from;
        float x, speed;
        int to;
    } cases[] = {{0, -50, -100, 0},  {0, -50, -2100, 1}, {0, -450, 0, 1},     {0, -50, -1e12f, 1},
                 {1, -750, 2100, 0}, {0, 40, 3000, 0},   {2, -1650, -3000, 2}};
    for (const auto& [from, x, speed, to] : cases) {
        PageStrip strip{.count = 3, .pageWidth = 800, .current = from};
        strip.stepTowards(strip.pageThrownTo(x, speed));
        EXPECT_EQ(strip.current, to) << x << " at " << speed;
    }
}

}
