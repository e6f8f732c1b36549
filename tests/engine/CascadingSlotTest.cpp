/*
 * Plays a slot with one short reel to check how won symbols vanish, how others drop into their
 * places and what each step pays. `play()` gives the reel a new strip, forces the stop and makes
 * the paid play; each further `slot.play()` is a cascade step while wins remain. The strip itself
 * shrinks as symbols win, and a new paid play brings it back.
 */
#include "slot/engine/CascadingSlot.h"

#include "Machine.h"

#include <gtest/gtest.h>

namespace {

// One column of three rows; every A in sight pays one credit.
struct CascadingSlotTest: testing::Test {
    CascadingSlotTest(): slot(1, 3, ""), own(slot, 1000)
    {
        auto prize = std::make_shared<ScatterPrizePattern>(0, setOf("A"), "");
        for (int count = 1; count <= 3; count++)
            prize->addAction(count, std::make_unique<PayCreditsTimesBetAction>(count));
        prize->setMaxMultiplierPerReel(1);
        auto payTable = std::make_unique<PayTable>();
        payTable->addPrizeSet({wholeWindowLine(0, slot, 1)}, {prize});
        slot.setPayTable(std::move(payTable));
    }

    void play(const std::string& strip, int stop)
    {
        fill(slot.reelAt(0), strip);
        slot.restoreReels(true);
        slot.forceReelPosition({stop});
        slot.play();
    }

    // Declared before `own`, which is built on it.
    CascadingSlot slot;
    OwnGame own;
};

TEST_F(CascadingSlotTest, SymbolsFallIntoTheGapsOfAWin)
{
    struct Row {
        const char* strip;
        int stop;
        const char* shown;
        const char* afterwards;
        const char* sticky;
    };
    // `AABCDE` at 0 shows AAB. Both A's go, B stays at the bottom, and the strip's end, E and then
    // D, comes in above it: DEB.
    const Row rows[] = {
        // The strip above the window moves in from the top.
        {"BADCFE", 0, "BAD", "EBD", ""},
        {"AABCDE", 0, "AAB", "DEB", ""},
        {"BBACDE", 0, "BBA", "EBB", ""},
        // Around the end of the strip.
        {"ADBCEF", 5, "FAD", "EFD", ""},
        {"ABDCEF", 4, "EFA", "CEF", ""},
        {"AABCDE", 5, "EAA", "CDE", ""},
        // What sticks stays where it is, won or not, and the others fall past it.
        {"BSADEF", 0, "BSA", "FSB", "S"},
        {"SBAFED", 0, "SBA", "SDB", "S"},
        {"ASBCDE", 0, "ASB", "ESB", "S"},
        {"ABCDES", 5, "SAB", "SEB", "S"},
        {"AABCDE", 0, "AAB", "AAB", "A"},
    };
    for (const Row& row : rows) {
        std::set<std::uint8_t> sticky;
        for (const char c : std::string(row.sticky))
            sticky.insert(letter(c));
        slot.setStickySymbols(sticky);
        play(row.strip, row.stop);
        EXPECT_EQ(column(slot, 0), row.shown);
        EXPECT_TRUE(slot.shouldCascade());
        slot.play();
        EXPECT_EQ(column(slot, 0), row.afterwards) << row.strip << " at " << row.stop;
        EXPECT_EQ(slot.outcome().bet, 0) << "the win pays for the cascade";
        // Rows with a sticky symbol skip this loop, since a sticky A would win without end; they
        // are played out once `setStickySymbols({})` has freed it.
        while (slot.shouldCascade() && !*row.sticky)
            slot.play();
        slot.clearFreeSpins();
        slot.setStickySymbols({});
        while (slot.shouldCascade())
            slot.play();
    }
}

TEST_F(CascadingSlotTest, EachStepPaysMoreUntilNothingWins)
{
    slot.setCascadeMultipliers({1, 2, 5});
    play("ABCDAAAA", 7);
    std::vector<std::int64_t> wins{slot.wonCredits()};
    while (slot.outcome().freeSpins > 0) {
        slot.play();
        wins.push_back(slot.wonCredits());
    }
    // AAB, AAB, ADB, CDB.
    EXPECT_EQ(wins, (std::vector<std::int64_t>{2, 4, 5, 0}));
    // One credit is bet once; the cascades win 2 x 1 + 2 x 2 + 1 x 5 = 11.
    EXPECT_EQ(own.game.credits(), 1000 - 1 + 11);
    EXPECT_FALSE(slot.shouldCascade());
    // Five of the eight symbols were A's that won.
    EXPECT_EQ(slot.reelAt(0).length(), 3);
    slot.play();
    EXPECT_EQ(lettersOf(slot.reelAt(0)), "ABCDAAAA") << "a new play starts from the full strip";
    EXPECT_EQ(slot.cascadeIndex(), 0);
}

TEST_F(CascadingSlotTest, AReelCanRunDry)
{
    play("AAAB", 0);
    slot.play();
    EXPECT_TRUE(slot.emptyReels());
    EXPECT_EQ(slot.reelAt(0).length(), 3);
    // Three A's left only B, so symbol 0 fills the two places that the window still needs.
    EXPECT_EQ(slot.reelAt(0).instancesOf(0), 2);
    slot.play();
    EXPECT_FALSE(slot.emptyReels());
}

}
