/*
 * A Reel is a ring of symbols with a position, and a Window is a grid of cells laid over several
 * reels. The first tests cover positions that wrap, edits that keep the symbol counts right, and
 * empty reels. The window tests cover the numbering of cells and the masks that hide them.
 */
#include "Machine.h"
#include "slot/engine/Window.h"

#include <gtest/gtest.h>

namespace {

TEST(Reel, IsARing)
{
    Reel reel;
    fill(reel, "ABCDEFGHIJ");
    // With ten symbols -1 is the last place, and 23 leaves 3. From position 9 the symbol two below
    // the top is place 11, which wraps to 1, the B.
    EXPECT_EQ(reel.normalize(-1), 9);
    EXPECT_EQ(reel.normalize(23), 3);
    reel.setPosition(-1);
    EXPECT_EQ(reel.topSymbol(2), letter('B'));
    reel.setNextPos();
    EXPECT_EQ(reel.position(), 0);
    reel.setPrevPos();
    EXPECT_EQ(reel.position(), 9);
    // Position 9 disappears with its symbol, so the reel goes back to 0 and doesn't point past the
    // end.
    reel.removeSymbolAt(9);
    EXPECT_EQ(reel.position(), 0);
}

TEST(Reel, KnowsHowManyOfEachSymbolItHas)
{
    Reel reel;
    mkReel(reel, {2, 0, 1});
    // Puts two B in at place 1 of AAC. Below, index -1 means the last symbol, so C becomes A; then
    // one B goes and the first two change places.
    reel.insert(letter('B'), 2, 1);
    EXPECT_EQ(lettersOf(reel), "ABBAC");
    reel.setSymbolAt(-1, letter('A'));
    reel.removeSymbolAt(1);
    reel.swap(0, 1);
    EXPECT_EQ(lettersOf(reel), "BAAA");
    // Symbols that have gone have no entry, not one with a count of 0.
    EXPECT_EQ(reel.instanceCount(), (std::map<std::uint8_t, int>{{1, 3}, {2, 1}}));
    EXPECT_FALSE(reel.contains(letter('C')));
}

TEST(Reel, AnEmptyOneSpinsAndShowsNothing)
{
    Game game;
    Reel reel;
    // No length to take a remainder by: each call has to do nothing, and the symbol shown is 0.
    reel.spin(game);
    reel.setSymbolAt(0, 1);
    reel.removeSymbolAt(0);
    EXPECT_EQ(reel.topSymbol(1), 0);
    EXPECT_EQ(reel.length(), 0);
}

// The reels are declared first because the window is built on them. They stay empty, as cells and
// masks don't need symbols.
struct WindowTest: testing::Test {
    WindowTest(): reels(5), window(5, 3, reels) {}
    std::vector<Reel> reels;
    Window window;
};

TEST_F(WindowTest, ListsItsCellsColumnByColumn)
{
    std::vector<Cell> cells;
    window.coordsFor(window.mask(), cells);
    ASSERT_EQ(cells.size(), 15u);
    // The list runs down each column, while the bits run along the rows: column 1, row 2 is bit 2
    // * 5 + 1 = 11.
    EXPECT_EQ(cells[2], Cell(0, 2));
    EXPECT_EQ(cells[3], Cell(1, 0));
    EXPECT_EQ(window.matchingAt({1, 2}), CellSet(1 << 11));
    // 80 cells are still accepted. Row 16 of a window five wide would begin at bit 80, one past
    // the last, and symbol 256 doesn't fit a byte.
    EXPECT_FALSE(Window(8, 10, reels).maskedWindow());
    EXPECT_THROW(window.matchingAt({0, 16}), std::out_of_range);
    EXPECT_THROW(mkSymbolSet({1, 256}), std::out_of_range);
}

TEST_F(WindowTest, AMaskHidesCells)
{
    // Column 0 shows rows 0 and 2, column 1 none, all others row 1.
    window.setMask(CellSet(1 | 1 << 10 | 7 << 7));
    EXPECT_TRUE(window.maskedWindow());
    // The height spans from the first shown row to the last, so the hidden row 1 counts in column
    // 0.
    EXPECT_EQ(window.height(0), 3);
    EXPECT_EQ(window.height(1), 0);
    EXPECT_EQ(window.height(2), 1);
    window.addToMask(1, 0);
    EXPECT_TRUE(window.notMaskedOut(1, 0));
}

TEST_F(WindowTest, PairedColumnsShowAsManyRows)
{
    // Column 2 loses its bottom cell and column 3 its top one. As a pair, both show the rows of
    // column 2, the first, while column 4 is left alone.
    window.setMask(defaultMask(5, 3) & ~CellSet(1 << 12 | 1 << 3), {{2, 3}});
    EXPECT_EQ(window.height(2), 2);
    EXPECT_TRUE(window.notMaskedOut(3, 0));
    EXPECT_FALSE(window.notMaskedOut(3, 2));
    EXPECT_TRUE(window.notMaskedOut(4, 2));
}

}
