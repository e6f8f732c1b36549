/*
 * Builds pay table dialogs and their single rows and checks what they say and whether it fits.
 * Wording tests add prizes and read the opened table as lines; layout tests compare the boxes of
 * labels, symbols and columns; the paging test drives the table by touches and a clock that it
 * moves itself. The last test opens the tables of three titles by their info button, on both
 * devices, and keeps pictures. The fixture starts on a tablet, so a phone needs use and another
 * sitting first.
 */
#include "slot/machine/paytable/PrizeRows.h"
#include "slot/machine/paytable/TextRows.h"
#include "stage/Events.h"
#include "stage/drawing/Painter.h"
#include "tests/paytable/AtPayTable.h"
#include "tests/support/DrawnStage.h"
#include "tests/support/Finger.h"
#include "ui/text/LabelText.h"

#include <gmock/gmock.h>

namespace {

using stage::create;
using stage::Rect;
using testing::ElementsAre;

using PayTableDialog = AtPayTable;

// A node's box is in its parent's coordinates, so the parent's transform takes it to the world.
// The node must have a parent.
Rect extentOf(const stage::Node* node)
{
    return node->getParent()->getNodeToWorldTransform().apply(node->getBoundingBoxOfAll());
}

TEST_F(PayTableDialog, TellsEveryPrizeFromItsHighestCountAtTheCurrentBet)
{
    // The bet of 2 doubles the coins, so 40 shows as 80 and 4 as 8. The wild 1 drops out of this
    // prize, which leaves 2 by itself, but it shows in the next one, where it is the only symbol.
    // Of its two multipliers, 3 and 7, the table tells the first.
    pays({1, 2}, {{2, 4}, {3, 40}}).setMultiplierFor(3, 1);
    pays({1}, {{3, 90}}).setMultiplierFor(7, 1);
    pays({1, 3, 4}, {{3, 5}});
    // The bonus gives no row here: the 5 shows just its coins for two. The free spins of the 6
    // don't show either.
    pays<ScatterPrizePattern>({5}, {{2, 1}}).addAction(3, std::make_unique<GoToBonusAction>(8));
    pays({6}, {}).addAction(3, std::make_unique<AddFreeSpinsAction>(5));
    // Set after the prizes and before the table opens, since the rows have to follow the bet of
    // that moment.
    machine->setBetPerLine(2);
    EXPECT_THAT(read(open()),
                ElementsAre("<2> <2> <2> 80", "<2> <2> - 8", "<1> <1> <1> 180", "Any 3 <3> <4> 10",
                            "<5> <5> 2", "<1> multiplies the win by 3"));
}

TEST_F(PayTableDialog, AShortenedPrizeKeepsItsLetter)
{
    pays({2}, {{2, 1'500}, {3, 2'000'000}});
    for (const auto& row : open()->getRows()) {
        // The coins are the last label of the row.
        const std::string& coins = labelsOn(row.get()).back()->getString();
        EXPECT_THAT(coins, testing::AnyOf("1.5k", "2M"));
        // The font is an atlas with a fixed set of glyphs, so a "k" or "M" that it lacks couldn't
        // be drawn even though the string is right.
        EXPECT_TRUE(atlasFontSupportsText("diapnumbers.fnt", coins)) << coins;
    }
}

TEST_F(PayTableDialog, ManySymbolsOfAPrizeStayBetweenItsTextAndItsCoins)
{
    // Twelve symbols and a six-digit prize leave the middle of the row as little room as possible.
    const ZDPayTableDialog::Symbols many{2, 3, 4, 5, 6, 7, 2, 3, 4, 5, 6, 7};
    ZDPayTableDialog* table = open();
    auto* any = create<AnyPayTablePrizeRow>(table, many, 125'000, 3, true);
    auto* split = create<ZDSplitSymbolPayTablePrizeRow>(table, ZDPayTableDialog::Symbols{2}, 99, 7);
    for (const AnyPayTablePrizeRow* row : {any, static_cast<AnyPayTablePrizeRow*>(split)}) {
        const Rect symbols = row->symbolsNode->getBoundingBoxOfAll();
        EXPECT_GE(symbols.minX(), row->textLabel->getBoundingBox().maxX());
        EXPECT_LE(symbols.maxX(), row->coinsLabel->getBoundingBox().minX());
    }
    // The row keeps its height of 100 however many symbols it has to squeeze in.
    EXPECT_EQ(any->rowContentsSize().height, 100);
    // Reading goes by places on the screen, so the row joins the table first.
    table->addChild(split);
    EXPECT_EQ(read(split), "Seven <2> 99");
}

TEST_F(PayTableDialog, NoSymbolOfAPrizeHidesAnother)
{
    ZDPayTableDialog* table = open();
    for (const ZDPayTableDialog::Symbols& symbols :
         {ZDPayTableDialog::Symbols{2, 3}, {2, 3, 4}, {2, 3, 4, 5, 6}}) {
        const auto* row = create<AnyPayTablePrizeRow>(table, symbols, 5, 3, true);
        EXPECT_LT(row->symbolsNode->getBoundingBoxOfAll().size.height, 100);
        for (const auto& one : row->symbolsNode->getChildren())
            for (const auto& other : row->symbolsNode->getChildren()) {
                const stage::Vec2 way = other->getPosition() - one->getPosition();
                const stage::Size size = one->getBoundingBox().size;
                // Two symbols count as apart if they are 0.9 of a width apart sideways or 0.9 of a
                // height up or down: at a width of 100, 90 is the limit. One direction is enough,
                // which allows staggered symbols. The first condition excuses a symbol from being
                // compared with itself.
                EXPECT_TRUE(one == other || std::abs(way.x) > 0.9f * size.width
                            || std::abs(way.y) > 0.9f * size.height)
                    << "of " << symbols.size();
            }
    }
}

TEST_F(PayTableDialog, OneMarkerGivesAPictureItsLineAndItsGapInEitherOrder)
{
    ZDPayTableDialog* table = open();
    const auto makeRow = [&] {
        return create<ZDSymbolAndTextPayTablePrizeRow>(table, 2, "Free games\nA long way to | win");
    };
    auto* lineFirst = makeRow();
    // One call takes the height from the marker's line, the other puts a gap in the marker's
    // place. Both look for the same character, so neither may spoil it for the one that follows.
    lineFirst->placeSymbolsOnTextYMarker('|');
    lineFirst->placeSymbolsOnTextMarker('|');
    auto* gapFirst = makeRow();
    gapFirst->placeSymbolsOnTextMarker('|');
    gapFirst->placeSymbolsOnTextYMarker('|');
    for (const auto* row : {lineFirst, gapFirst}) {
        const Rect text = row->textLabel->getBoundingBox();
        const Rect picture = row->getSymbols()->getBoundingBoxOfAll();
        // The marker is gone and at least eight spaces hold the picture's place.
        EXPECT_THAT(row->textLabel->getString(), testing::MatchesRegex(".*way to {8,}win"));
        // The marker is on the second of two lines, so the picture lies below the middle of the
        // text. It is also right of the middle, but "win" still follows it.
        EXPECT_LT(picture.center().y, text.center().y);
        EXPECT_GT(picture.center().x, text.center().x);
        EXPECT_LT(picture.maxX(), text.maxX());
    }
}

TEST_F(PayTableDialog, ALongTranslationShrinksToItsColumn)
{
    struct Wordy: ZDPayTableDialog {
        void createPayTableRows() override
        {
            // Row 0 is short and must keep its scale. The 70 letters of the others are too wide
            // for a column and have to shrink.
            for (int row = 0; row < 7; ++row)
                addRow(
                    create<ZDTextOnlyPayTablePrizeRow>(this, std::string(row == 0 ? 5 : 70, 'n')));
            addRow(create<ZDSymbolAndTextPayTablePrizeRow>(this, 2, std::string(70, 'n')));
        }
    };
    use(phone);
    sitDown();
    const Wordy* table = open<Wordy>();
    const auto& rows = table->getRows();
    EXPECT_EQ(rows[0]->getScale(), 1);
    constexpr float rim = 13; // with the line inside it
    EXPECT_GT(extentOf(rows[1].get()).minX(), table->getBox().minX() + rim);
    // Rows 1 and 5 stand in neighbouring columns, so the first must end before the second begins.
    EXPECT_LT(extentOf(rows[1].get()).maxX(), extentOf(rows[5].get()).minX());
    EXPECT_LT(extentOf(rows[5].get()).maxX(), table->getBox().maxX() - rim);
    EXPECT_LT(extentOf(rows[7].get()).maxX(), table->getBox().maxX() - rim);
}

TEST_F(PayTableDialog, ATallLastRowStaysAboveTheFrame)
{
    struct Wordy: ZDPayTableDialog {
        void createPayTableRows() override
        {
            // Five rows of one line and a last one of six lines, which reaches much further down
            // than its place suggests.
            for (int row = 0; row < 6; ++row)
                addRow(
                    create<ZDTextOnlyPayTablePrizeRow>(this, row < 5 ? "n" : "1\n2\n3\n4\n5\n6"));
        }
    };
    const Wordy* table = open<Wordy>();
    EXPECT_GT(extentOf(table->getRows().back().get()).minY(), table->getBox().minY());
}

TEST_F(PayTableDialog, TheFifteenthRowIsReachedBySwipeOrDot)
{
    // Each prize makes one row. Fourteen still fit on one page, and the prize added below starts
    // the second.
    for (int prize = 0; prize < 14; ++prize)
        pays({2}, {{3, 1}});
    ZDPayTableDialog* table = open();
    EXPECT_EQ(table->pageCount(), 1);
    table->close();
    pays({3}, {{3, 1}});
    table = open();
    const auto lastIsInView = [&] {
        // Twenty steps of 0.05 make one second, enough for a page to come to rest before the look.
        frames(20, 0.05f);
        return table->getBox().contains(table->getRows().back()->toWorld({}));
    };
    // The clock moves between the two moves, which sets the speed: 100 in one second is slow, 100
    // in 0.04 seconds is 2500 a second.
    const auto swipe = [&](float way, double seconds) {
        stage::events().beginTouch(1, {500, 400});
        stage::events().moveTouch(1, {470, 400});
        now += seconds;
        stage::events().moveTouch(1, {470 + way, 400});
        stage::events().endTouch(1, {470 + way, 400});
    };
    EXPECT_FALSE(lastIsInView());
    swipe(-100, 1);
    EXPECT_FALSE(lastIsInView()) << "slow and short";
    swipe(-100, 0.04);
    // Just a hundredth of a second, so the tap below meets the page while it is still turning.
    frames(2, 0.005f);
    tapAt({500, 400});
    EXPECT_TRUE(lastIsInView()) << "fast and short; a touch doesn't call it back";
    tapAt({495, 141});
    EXPECT_FALSE(lastIsInView()) << "the first dot";
}

// Leaves their pictures, too.
TEST_F(PayTableDialog, TheInfoButtonShowsRowsInsideTheBox)
{
    openDrawingContext();
    stage->attachPainter();
    for (const auto& [name, device] : {std::pair("phone", phone), std::pair("tablet", tablet)})
        for (const char* title :
             {"ZD3ZurodReelsNode", "ZDZivozeraZadoReelNode", "ZDDuv5ODavoReelNode"}) {
            // The device comes first, because the title is laid out for the screen in use when the
            // player sits down.
            use(device);
            ASSERT_TRUE(sitDownAt(title));
            machine->helpClicked();
            frame();
            // The cast gives null if no such dialog is open, and the assertion then ends the test
            // before the rows are touched.
            auto* table = dynamic_cast<ZDPayTableDialog*>(openDialog("ZDPayTableDialog"));
            ASSERT_TRUE(table) << title;
            keepPicture(stage->getPainter()->readFrame(),
                        "paytable-" + std::string(name) + "-" + title);
            for (const auto& row : table->getRows()) {
                const Rect content = row->getBoundingBoxOfAll();
                // Two opposite corners are enough, as both boxes are upright rectangles.
                EXPECT_TRUE(table->getBox().contains(content.origin)
                            && table->getBox().contains({content.maxX(), content.maxY()}))
                    << title << " on a " << name << ": " << read(row.get());
            }
        }
}

}
