// The titles' own rules for which reel slides how far.

#include "tests/support/players/AtOwnDefinition.h"

namespace {

struct Case {
    const char* name;
    const char* code;
    // Row 2 is the middle one, where the line runs.
    std::vector<std::string> windows; // five rows of each reel; A is the first symbol
    // Positive when the reel moves down, which lowers its position: 1 row down from stop 0 is stop
    // 7 on a strip of 8.
    std::vector<int> rowsDown;
    // In coins, of which 10 make a bet.
    int pays = 0;
};

const Case cases[] = {
    {"EachWildGoesItsOwnWay", "nw", {"D,B,D,D,D", "D,D,D,A,D", "D,B,D,A,D"}, {1, -1, 1}},
    {"NoWildGoesAwayFromTheMiddle", "nw", {"D,A,D,D,D", "D,D,D,B,D", "B,D,A,D,A"}, {0, 0, 0}},
    {"BlanksDropForAWild", "lc", {"G,C,G,D,G", "D,G,A,G,D", "D,G,C,G,D"}, {1, 0, 0}, 20},
    {"BlanksStayWithoutOne", "lc", {"G,C,G,D,G", "G,A,G,D,G", "D,G,C,G,D"}, {0, 0, 0}},
    {"OnlyTheMiddleReelSlides", "ggt", {"D,A,C,D,D", "D,D,D,A,D", "D,D,C,A,D"}, {0, -1, 0}, 20},
    {"AndNotForNothing", "ggt", {"D,D,C,D,D", "D,D,D,A,D", "D,D,E,D,D"}, {0, 0, 0}},
    {"ReelsBetweenSymbolsSlideToWin", "mt", {"H,C,H,D,H", "D,H,C,H,D", "H,C,H,E,H"}, {1, 0, 1}, 20},
    {"WildsComeFromOutOfView", "dr", {"A,D,D,D,D", "D,D,E,D,D", "D,A,D,D,A"}, {2, 0, -2}},
};

class WhichReelsSlide: public AtOwnDefinition, public testing::WithParamInterface<Case> {};

TEST_P(WhichReelsSlide, AndTheMovedWindowPays)
{
    const Case& given = GetParam();
    std::vector<std::string> strips;
    // The window starts at stop 0 and no window contains F, so a symbol that slides onto the line
    // comes from the five rows given and not from round the end of the strip.
    for (const std::string& window : given.windows)
        strips.push_back(window + ",F,F,F");
    const ValueMap prize{{"symbols", ValueList{"A", "C"}}, {"prizes", ValueList{0, 0, 2}}};
    ASSERT_TRUE(open(given.code,
                     TestDefinition(strips)
                         .with("SymbolNames", "A,B,C,D,E,F,G,H")
                         .with("paytable", ValueList{ValueMap{{"C", prize}}})));
    // The bet is taken off beforehand, so that the difference after the spin is the win alone.
    const std::int64_t before = coins() - slot().totalBet();
    spinTo({0, 0, 0});
    for (int reel = 0; reel < 3; ++reel)
        EXPECT_EQ(slot().reelAt(reel).position(),
                  slot().reelAt(reel).normalize(-given.rowsDown[reel]))
            << "reel " << reel;
    EXPECT_EQ(coins() - before, given.pays);
}
// The test library wants these names unique and made of letters, digits and underscores.
INSTANTIATE_TEST_SUITE_P(Nudges, WhichReelsSlide, testing::ValuesIn(cases),
                         [](const auto& each) { return each.param.name; });

}
