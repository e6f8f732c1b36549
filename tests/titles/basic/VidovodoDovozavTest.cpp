/*
 * Opens a title with six visible rows and turns each of its lines into a number, so that a set can
 * show that none occurs twice. Three reels of six rows allow 6 * 6 * 6 = 216 ways, so 216
 * different lines in view must be all of them.
 */
#include "slot/engine/PayLine.h"
#include "slot/engine/PayTable.h"
#include "slot/engine/Slot.h"
#include "tests/support/players/AtOwnDefinition.h"

#include <set>

namespace {

using SixRows = AtOwnDefinition;

TEST_F(SixRows, EveryWayThroughTheVisibleRowsIsOneLine)
{
    // Three bits stand for a row, the top row lowest. Bits 3 to 20 remain set, which are rows 1 to
    // 6 of 8.
    constexpr int withoutFirstAndLastRow = (1 << 21) - (1 << 3);
    const std::string strip = "A,B,C,D,E,F,A,B";
    TestDefinition definition({strip, strip, strip});
    definition.values.erase("paylines"); // these would replace the title's
    definition.with("lines", 216)
        .with("window", ValueMap{{"width", 3}, {"height", 8}, {"mask", withoutFirstAndLastRow}});
    ASSERT_TRUE(open("bry", definition));
    std::vector<int> ways; // a digit for each reel
    for (const auto& line : slot().payTable()->prizeSets().front().lines) {
        int& way = ways.emplace_back();
        for (const auto& [reel, row] : line->coords()) {
            EXPECT_TRUE(slot().window().notMaskedOut(reel, row));
            // Rows 1, 2 and 3 on the reels from left to right become 123.
            way = 10 * way + row;
        }
    }
    ASSERT_EQ(ways.size(), 216u);
    EXPECT_EQ(std::set(ways.begin(), ways.end()).size(), 216u);
    EXPECT_EQ((std::vector{ways[0], ways[6], ways[82], ways[215]}),
              (std::vector{333, 123, 124, 653}));
}

}
