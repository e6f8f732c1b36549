/*
 * Windows are written as rows of letters and turned into slots; a line then takes its cells from
 * the window in prepare, and a pattern counts on that line. Each counting rule is checked for its
 * count, its multiplier and the cells it marks. The other tests cover caps and weights, the exact
 * count a prize needs, and lines over hidden cells or two windows. Cell numbers run row by row
 * from the top left.
 */
#include "Machine.h"

#include <gtest/gtest.h>

namespace {

// Hides the concrete type, so that the rows of one table can hold different rules. The pattern has
// no actions and can be used for counting only.
template<class Pattern>
std::shared_ptr<PrizePattern> patternOf(const std::string& letters)
{
    return std::make_shared<Pattern>(0, setOf(letters), "");
}

// The rows of a window, from the top.
std::unique_ptr<Slot> showing(const std::vector<std::string>& rows)
{
    // The first row sets the width, so there must be one and the others must be as long. Each reel
    // gets just the symbols of its column, from the top, and a new reel stands at its first
    // symbol.
    auto slot = std::make_unique<Slot>(static_cast<int>(rows[0].size()),
                                       static_cast<int>(rows.size()), "");
    for (std::size_t i = 0; i < rows[0].size(); i++)
        for (const std::string& row : rows)
            slot->reelAt(static_cast<int>(i)).add(letter(row[i]), 1);
    return slot;
}

TEST(PrizePattern, EveryRuleCountsItsOwnWay)
{
    // Five cells to a row: bits 5 to 9 are the middle row, and the 15 bits of 0x7fff the whole
    // window.
    const std::uint64_t middle = 0b11111 << 5;
    const std::uint64_t all = 0x7fff;
    struct Row {
        const char* what;
        std::shared_ptr<PrizePattern> pattern;
        std::vector<std::string> window;
        std::uint64_t line;
        int count;
        int multiplier;
        std::uint64_t cells;
    };
    const std::vector<std::string> run{".....", "AWABD", "....."};
    const std::vector<std::string> scattered{"S....", ".....", "S..S."};
    const std::vector<std::string> ways{"A..A.", "AA...", "....."};
    // A, W and A run from the left before B stops them, and W doubles the prize. From the right D
    // counts 1 and B nothing. "Ways" counts columns: two A in column 0 and one in column 1 make 2
    // columns and 2 ways, and column 3 is out of reach behind an empty one. In the last row column
    // 2 has a B, so two columns are whole; the two W in column 1 double just once.
    const Row rows[] = {
        {"first", patternOf<FirstPrizePattern>("AW"), run, middle, 3, 2, 7 << 5},
        {"last", patternOf<LastPrizePattern>("D"), run, middle, 1, 1, 1 << 9},
        {"last", patternOf<LastPrizePattern>("B"), run, middle, 0, 1, 0},
        {"scatter", patternOf<ScatterPrizePattern>("S"), scattered, all, 3, 2,
         1 | 1 << 10 | 1 << 13},
        {"scatter in line", patternOf<ScatterInLinePrizePattern>("A"), run, middle, 2, 1,
         1 << 5 | 1 << 7},
        {"ways", patternOf<FstScatterPrizePattern>("A"), ways, all, 2, 2, 1 | 1 << 5 | 1 << 6},
        {"ways from the last", patternOf<LstScatterPrizePattern>("D"), run, all, 1, 1, 1 << 9},
        {"whole columns",
         patternOf<FirstColumnPrizePattern>("AW"),
         {"AWABD", "AWBBA", "AAAAA"},
         all,
         2,
         2,
         3 | 3 << 5 | 3 << 10},
    };
    for (const Row& row : rows) {
        const auto slot = showing(row.window);
        row.pattern->setMultiplierFor(2, letter('W'));
        const auto line = mkPayLine(0, *slot, row.line, 1);
        line->prepare(slot->window());
        CellSet cells;
        // Starts at 1 because a rule that finds nothing leaves it there.
        int multiplier = 1;
        EXPECT_EQ(row.pattern->matchingsOn(*line, cells, multiplier), row.count) << row.what;
        EXPECT_EQ(multiplier, row.multiplier) << row.what;
        EXPECT_EQ(cells, CellSet(row.cells)) << row.what;
        // A copy of the pattern keeps its kind and rule.
        CellSet again;
        // The copy is made after the multiplier was set, but just its count is compared.
        EXPECT_EQ(row.pattern->clone()->matchingsOn(*line, again), row.count) << row.what;
    }
}

TEST(PrizePattern, CapsAndWeightsChangeTheCount)
{
    const auto slot = showing({"SX...", "SA...", "S..S."});
    const auto all = mkPayLine(0, *slot, 0x7fff, 1);
    all->prepare(slot->window());
    CellSet cells;

    ScatterPrizePattern scatter(0, setOf("S"), "");
    // Column 0 shows three S but may count 2; with the S in column 3 that makes 3 and not 4. The
    // other cap holds the multiplier at 1.
    scatter.setMaxMatchingsPerReel(2);
    scatter.setMaxMultiplierPerReel(1);
    int multiplier = 1;
    EXPECT_EQ(scatter.matchingsOn(*all, cells, multiplier), 3);
    EXPECT_EQ(multiplier, 1);

    FirstPrizePattern run(0, setOf("XA"), "");
    run.setMatchingsFor(2, letter('X'));
    // Cells 1 and 6 are X above A in one column. X counts twice and A once, so two cells give a
    // count of 3.
    const auto column = mkPayLine(0, *slot, 1 << 1 | 1 << 6, 1);
    column->prepare(slot->window());
    EXPECT_EQ(run.matchingsOn(*column, cells), 3);
}

TEST(PrizePattern, OnlyAnExactCountPays)
{
    const auto slot = showing({"AAB"});
    const auto line = mkPayLine(0, *slot, 7, 1);
    line->prepare(slot->window());
    FirstPrizePattern pattern(0, setOf("A"), "");
    pattern.addAction(3, std::make_unique<PayCreditsTimesBetAction>(50));
    MatchedPrize prize;
    // Two A are counted but only three would pay. The count is still written to the prize, even
    // though the answer is no.
    EXPECT_FALSE(pattern.matchOn(*line, prize));
    EXPECT_EQ(prize.matchings, 2);
    pattern.addAction(2, std::make_unique<PayCreditsTimesBetAction>(5));
    EXPECT_TRUE(pattern.matchOn(*line, prize));
    EXPECT_EQ(prize.action->value(1, 1), 5);
    // With no match at all the prize isn't written to, so its pattern stays null.
    MatchedPrize untouched;
    FirstPrizePattern other(0, setOf("B"), "");
    EXPECT_FALSE(other.matchOn(*line, untouched));
    EXPECT_EQ(untouched.pattern, nullptr);
}

TEST(PayLine, LeavesOutWhatTheWindowHides)
{
    const auto slot = showing({"ABCDE", "FGHIJ"});
    // Hides the C. The symbols and matchings close up, so index 2 is now D with bit 3, while the
    // coordinates still list all five cells.
    slot->window().setMask(defaultMask(5, 2) & ~CellSet(1 << 2));
    const auto line = mkPayLine(0, *slot, 0b11111, 1);
    line->prepare(slot->window());
    EXPECT_EQ(lettersOf(line->symbols()), "ABDE");
    EXPECT_EQ(line->matchings()[2], CellSet(1 << 3));
    EXPECT_EQ(line->coords().size(), 5u);

    // Two windows in one numbering.
    const auto other = showing({"KLMNO", "PQRST"});
    // The second window is numbered on from the first. K takes bit 9 and not 10, as the first
    // window has ten cells and shows nine.
    line->prepare({&slot->window(), &other->window()});
    EXPECT_EQ(lettersOf(line->symbols()), "ABDEKLMNO");
    EXPECT_EQ(line->matchings()[4], CellSet(1 << 9));
    // A line can be prepared again; the symbols of the second window must be gone.
    line->prepare(slot->window());
    EXPECT_EQ(lettersOf(line->symbols()), "ABDE");
}

}
