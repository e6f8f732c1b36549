/*
 * Checks how a declared design turns a machine's prizes into the rows of a pay table. Most tests
 * add prizes with pays, build a table from a small design through shown and compare its rows as
 * text, where a number in angle brackets is a symbol's id. The wild 1 normally drops out of a
 * prize's symbols, which many expected lines rely on. The last test opens two larger designs on a
 * phone and a tablet, keeps pictures of them and measures the rows that are centred on the page.
 */
#include "titles/common/paytable/DeclaredPayTable.h"

#include "slot/machine/ZDReelsNode.h"
#include "stage/drawing/Painter.h"
#include "tests/paytable/AtPayTable.h"
#include "tests/support/DrawnStage.h"

#include <gmock/gmock.h>

namespace {

using namespace paytable;
using testing::ElementsAre;
using testing::ElementsAreArray;

class DeclaredTable: public AtPayTable {
protected:
    // Takes its design at run time, so that one type serves every case of these tests.
    struct Table: DeclaredPayTable {
        using DeclaredPayTable::init;
        bool init(ZDReelsNode* reels, const PayTableDesign& declared)
        {
            // Has to come before the base init, which can then ask design() and get this table's
            // own rows instead of an empty design.
            own = declared;
            return init(reels);
        }
        // The reference points into this table, so the design lives as long as the table does.
        const PayTableDesign& design() const override { return own; }
        PayTableDesign own;
    };

    Lines shown(const PayTableDesign& design)
    {
        // The table is created but not opened: its rows exist after init, and reading them needs
        // no dialog on show.
        return read(stage::create<Table>(&reels(), design));
    }
};

TEST_F(DeclaredTable, TheFirstRuleThatFitsAPrizeSaysHowItShows)
{
    pays({1, 2, 3}, {{3, 20}});
    pays({4, 5, 6, 7}, {{3, 4}});
    const std::string two = "Any 3 <2> <3> 20";
    const std::string four = "Any 3 <4> <5> <6> <7> 4";
    // Without the wild, the first prize counts as two symbols and the second as four. So atLeast =
    // 4 hides the second, and atMost = 2 gives the first its last symbol, <3>, while the rule
    // without a condition catches the other. A prize for 3 isn't above countAbove = 3, and
    // firstIsWild takes neither prize. Symbols named in without leave the row: 2 and 3 are all
    // that the first prize has, so its row goes, too.
    const std::pair<std::vector<PrizeRule>, Lines> cases[] = {
        {{}, {two, four}},
        {{{.when = {.atLeast = 4}, .show = Show::nothing}}, {two}},
        {{{.when = {.atMost = 2}, .show = Show::lastSymbol}, {.show = Show::firstSymbol}},
         {"<3> <3> <3> 20", "<4> <4> <4> 4"}},
        {{{.when = {.exactly = 4}, .show = Show::split, .instead = {1}}}, {two, "Three <1> 4"}},
        {{{.when = {.withOneOf = {3, 9}}, .show = Show::nothing}}, {four}},
        {{{.when = {.countAbove = 3}, .show = Show::nothing},
          {.when = {.firstIsWild = true}, .show = Show::nothing}},
         {two, four}},
        {{{.without = {.ids = {3, 5}}}}, {"<2> <2> <2> 20", "Any 3 <4> <6> <7> 4"}},
        {{{.show = Show::firstSymbol, .without = {.ids = {2, 3}}}}, {"<4> <4> <4> 4"}},
    };
    for (const auto& [rules, lines] : cases)
        EXPECT_EQ(shown({.anyOf = rules}), lines);
}

TEST_F(DeclaredTable, ATitleSaysWhichSymbolsAreWild)
{
    pays({1, 2}, {{3, 20}});
    // With no wilds the 1 is a symbol like the others and shows. With 2 named as the wild, 1 is
    // left alone and the prize reads as three of a kind.
    EXPECT_THAT(shown({.wilds = {}}), ElementsAre("Any 3 <1> <2> 20"));
    EXPECT_THAT(shown({.wilds = {.named = {reels().symbolName(2)}}}),
                ElementsAre("<1> <1> <1> 20"));

    // One matching part is enough: "SC" starts with S, "P1G" ends with G and "Px3b" contains x3.
    // "GS" has both letters at the wrong ends, and an empty name matches none of them.
    const WhichSymbols test{.startingWith = {"S"}, .endingWith = {"G"}, .containing = {"x3"}};
    for (const char* name : {"SC", "P1G", "Px3b"})
        EXPECT_TRUE(test.takes(1, name)) << name;
    for (const char* name : {"GS", "x2", ""})
        EXPECT_FALSE(test.takes(1, name)) << name;
}

TEST_F(DeclaredTable, ScattersComeFirstAndPrizesFromTheRightShowSo)
{
    pays<LastPrizePattern>({2}, {{2, 7}}, "<P2");
    pays({2}, {{2, 7}}, ">P2");
    pays<ScatterPrizePattern>({5}, {{2, 2}, {3, 30}});
    // With bothWays the dash for the open reel shows the direction: it stands first for the
    // LastPrizePattern and last for the prize that counts from the left.
    EXPECT_THAT(shown({.bothWays = true, .scatterRowsFirst = true}),
                ElementsAre("<5> <5> <5> 30", "<5> <5> 2", "- <2> <2> 7", "<2> <2> - 7"));
    // Without bothWays the two prizes read alike. The rule hides the scatter's own rows, yet
    // scatterOfPrizes still finds symbol 5 for the explaining row.
    EXPECT_THAT(shown({.singles = {{.when = {.scattered = true}, .show = Show::nothing}},
                       .rows = {{.symbols = scatterOfPrizes, .text = "pays anywhere"}}}),
                ElementsAre("<2> <2> - 7", "<2> <2> - 7", "<5> pays anywhere"));
}

TEST_F(DeclaredTable, MultipliersShowBySymbolByValueTogetherOrNotAtAll)
{
    // No coins, so the pattern adds no prize row and the multipliers stand alone.
    PrizePattern& pattern = pays({1, 2, 3, 4}, {});
    for (const auto& [symbol, multiplier] : {std::pair(1, 1), {2, 5}, {3, 2}, {4, 5}})
        pattern.setMultiplierFor(multiplier, symbol);
    // Symbols 1 to 4 multiply by 1, 5, 2 and 5. By symbol, a limit of 5 leaves 2 and 4; by value,
    // these two share the x5 row and the values rise from row to row. Together, a limit of 2 drops
    // the 1, and a limit of 9 drops all four symbols but leaves the text.
    const std::pair<MultiplierRows, Lines> cases[] = {
        {{.atLeast = 5}, {"<2> multiplies the win by 5", "<4> multiplies the win by 5"}},
        {{.rows = Multipliers::perValue, .row = {.text = "x%d"}},
         {"<1> x1", "<3> x2", "<2> <4> x5"}},
        {{.rows = Multipliers::together, .atLeast = 2, .row = {.text = "multiply"}},
         {"<2> <3> <4> multiply"}},
        {{.rows = Multipliers::together, .atLeast = 9, .row = {.text = "multiply"}}, {"multiply"}},
    };
    for (const auto& [rows, lines] : cases)
        EXPECT_EQ(shown({.multipliers = rows}), lines);
    // Leaving out the multiplier rows doesn't lose the values: largestMultiplier still puts the 5
    // into the text.
    EXPECT_THAT(shown({.multipliers = noMultiplierRows,
                       .rows = {{.text = "up to x%d", .number = largestMultiplier}}}),
                ElementsAre("up to x5"));
}

TEST_F(DeclaredTable, BonusPrizesTellTheirFreeGames)
{
    PrizePattern& pattern = pays<ScatterPrizePattern>({6}, {});
    for (const int count : {2, 3}) {
        // Two symbols give 8 games and three give 12. The added argument is the count itself, so
        // the tests below can tell which of the two numbers a text took.
        auto bonus = std::make_unique<GoToBonusAction>(4 * count);
        bonus->addArg(count);
        pattern.addAction(count, std::move(bonus));
    }
    EXPECT_THAT(shown({.bonus = {.row = {.text = "%d games"}}}),
                ElementsAre("<6> <6> <6> 12 games", "<6> <6> 8 games"));
    // lastArgument fills in the 3 and the 2 instead of the 12 and the 8, oneSymbol shows a single
    // picture whatever the count, and textForTwo replaces the text for a count of two.
    EXPECT_THAT(shown({.bonus = {.row = {.text = "many: %d"},
                                 .textForTwo = "two: %d",
                                 .oneSymbol = true,
                                 .lastArgument = true}}),
                ElementsAre("<6> many: 3", "<6> two: 2"));
    // The count of 6 exceeds the three reels on purpose of the wording: it has to come out as
    // "Six".
    pays({2}, {{6, 50}});
    EXPECT_THAT(shown({.countWords = CountWordRows{.freeGamesText = "%d games"}}),
                ElementsAre("Three <6> 12 games", "Two <6> 8 games", "Six <2> 50"));
}

TEST_F(DeclaredTable, ExplainingRowsTakeTheirPlacesAndOutliveMissingPictures)
{
    pays({2}, {{2, 1}, {3, 2}});
    // Two prize rows come from the 2, with the highest count first. The row for place 0 goes ahead
    // of everything, even of rowsBefore, B slips in before the last prize row, and place 40 lies
    // beyond the end, so C is appended. The picture "lost" and the symbol 200 don't exist and are
    // left out without taking their rows along.
    EXPECT_THAT(shown({.rowsBefore = {{.pictures = {{"wild"}, {"lost"}}, .copies = 2, .text = "A"}},
                       .rows = {{.symbols = {3, 200}, .text = "B", .place = beforeLastRow},
                                {.text = "C", .place = 40},
                                {.place = 0}}}),
                ElementsAre("", "<1> <1> A", "<2> <2> <2> 2", "<3> B", "<2> <2> - 1", "C"));
}

// clang-format off
PAY_TABLE(TwoOverOne,
          {.anyOf = {{.height = 76}},
           .anyOfLayout = {.spread = {1.6f, 1.1f}},
           .bonus = {.row = {.text = "Three | start %d free games", .layout = Arranged::onMarker,
                             .centredOnPage = true, .place = 4},
                     .oneSymbol = true},
           .multipliers = noMultiplierRows,
           .prizeRowHeight = {76, 80},
           .rows = {{.gap = 110,
                     .halves = {{.symbols = {1}, .text = "gives a respin", .textScale = 0.8,
                                 .layout = Arranged::overText},
                                {.symbols = {2, 3, 4}, .text = "multiply the win", .textScale = 0.8,
                                 .layout = Arranged::overText}},
                     .height = 120, .centredOnPage = true, .place = 0},
                    {.height = 120, .place = 6},
                    {.height = 120}},
           .columnDivider = {.scale = {1.2f, 2}},
           .wideDividers = {{.number = 5}}})

PAY_TABLE(SixReels,
          {.anyOfLayout = {.zigzags = {{.step = 15, .second = 12.5}}},
           .countWords = CountWordRows{.freeGamesText = "%d free games"},
           .rows = {{.symbols = {1}, .text = "collects every |\nthat is in view",
                     .onMarker = {"bar1", 0.2}, .overSymbols = {"7r", 0.15}},
                    {.symbols = {5}, .text = "Whenever it shows\nthe | pays twice",
                     .symbolsScale = 0.6, .layout = Arranged::onMarker, .lineMarker = '|'},
                    {.text = "All ways pay"}},
           .rowsPerColumn = 5, .rowsPerPage = 10})
// clang-format on

// Leaves their pictures, too.
TEST_F(DeclaredTable, RowsThatReachAcrossThePageStandInItsMiddle)
{
    openDrawingContext();
    stage->attachPainter();
    for (const auto& [name, device] : {std::pair("phone", phone), std::pair("tablet", tablet)}) {
        use(device);
        // Sitting down anew empties the prize sets, so the prizes below don't pile up from one
        // device to the next.
        sitDown();
        for (const std::uint8_t symbol : {2, 3, 4})
            pays({1, symbol}, {{2, 5}, {3, 50}});
        pays({2, 3, 4}, {{3, 10}});
        pays({5, 6, 7}, {{3, 2}});
        pays<ScatterPrizePattern>({7}, {}).addAction(3, std::make_unique<GoToBonusAction>(8));

        Dialog* paged = open<SixReels>();
        keepPicture(stage->getPainter()->readFrame(), "declared-paged-" + std::string(name));
        static_cast<SixReels*>(paged)->dotClicked(1);
        // Lets time pass, so that the picture shows the page after its turn and not on the way.
        frames(3, 1);
        keepPicture(stage->getPainter()->readFrame(), "declared-turned-" + std::string(name));
        paged->close();

        const TwoOverOne* table = open<TwoOverOne>();
        keepPicture(stage->getPainter()->readFrame(), "declared-wide-" + std::string(name));
        // Counted because the loop would pass without checking anything if no row were centred.
        // TwoOverOne declares two such rows: the bonus row and the one with halves.
        int wideRows = 0;
        for (const auto& row : table->getRows())
            if (row->centredOnPage) {
                ++wideRows;
                EXPECT_NEAR(row->getBoundingBoxOfAll().center().x, device.width / 2, 2) << name;
            }
        EXPECT_EQ(wideRows, 2);
    }
}

}
