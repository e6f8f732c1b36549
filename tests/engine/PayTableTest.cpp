/*
 * A pay table holds sets of lines and patterns; matching asks the patterns on the prepared lines
 * and hands the hits to a table of matched prizes, which keeps and orders them. The first tests
 * use a window whose content is fixed, so the prizes can be worked out by hand. A test on random
 * machines compares the pay table with a plain loop over every line and pattern. The last test
 * runs the actions themselves and reads the slot's outcome.
 */
#include "Machine.h"

#include <gtest/gtest.h>

namespace {

// The pattern counts a run from the first cell and pays only for exactly `count` matches. The
// index tells equal prizes apart later.
std::shared_ptr<PrizePattern> credits(int index, const std::string& letters, int count, int pays)
{
    auto pattern = std::make_shared<FirstPrizePattern>(index, setOf(letters), "");
    pattern->addAction(count, std::make_unique<PayCreditsTimesBetAction>(pays));
    return pattern;
}

// Matches anew and lists the prizes in the order of the table, the best first. The prizes belong
// to the slot's table, so just the numbers are handed out.
std::vector<std::int64_t> worths(Slot& slot)
{
    std::vector<std::int64_t> list;
    for (const MatchedPrize* prize : slot.matchPrizes()->prizes())
        list.push_back(prize->action->value(1, 1) * prize->multiplier);
    return list;
}

// A 3 x 3 machine that shows ABC in each row, with a line on each.
struct PayTableTest: testing::Test {
    // Each reel holds a single letter, so the window looks the same at every stop. Cells are
    // numbered row by row, three to a row: 7 << 3 * row sets bits 0 to 2, 3 to 5 or 6 to 8.
    PayTableTest(): slot(3, 3, "")
    {
        fill(slot.reelAt(0), "AAA");
        fill(slot.reelAt(1), "BBB");
        fill(slot.reelAt(2), "CCC");
        for (int row = 0; row < 3; row++)
            rows.push_back(mkPayLine(row, slot, 7 << 3 * row, 1));
        slot.setPayTable(std::make_unique<PayTable>());
    }

    Slot slot;
    std::vector<std::shared_ptr<PayLine>> rows;
};

TEST_F(PayTableTest, ALinePaysItsBestPrizeOnly)
{
    // On ABC the set AB runs for 2 cells and pays 40, while ABC runs for 3 and pays 60, so the
    // line is worth 60. The second line gives 10 over 5, the third has two prizes of 20.
    slot.payTable()->addPrizeSet({rows[0]}, {credits(0, "AB", 2, 40), credits(1, "ABC", 3, 60)});
    slot.payTable()->addPrizeSet({rows[1]}, {credits(2, "ABC", 3, 10), credits(3, "A", 1, 5)});
    slot.payTable()->addPrizeSet({rows[2]}, {credits(4, "ABC", 3, 20), credits(5, "A", 1, 20)});
    EXPECT_EQ(worths(slot), (std::vector<std::int64_t>{60, 20, 10}));
    EXPECT_EQ(slot.getMatchedPrizes()->prizes()[1]->pattern->index(), 4)
        << "between equals the first found stays";
    EXPECT_EQ(slot.betForLines(), 3);
    slot.getMatchedPrizes()->clear();
    EXPECT_TRUE(slot.getMatchedPrizes()->prizes().empty());
}

// The shared `spins` pattern stands in both sets, at the front of one and at the back of the
// other, so the place in the list can't decide the winner.
TEST_F(PayTableTest, FreeSpinsBeatCreditsAndABonusBeatsBoth)
{
    auto spins = std::make_shared<FirstPrizePattern>(1, setOf("A"), "");
    spins->addAction(1, std::make_unique<AddFreeSpinsAction>(10));
    auto bonus = std::make_shared<FirstPrizePattern>(2, setOf("A"), "");
    bonus->addAction(1, std::make_unique<GoToBonusAction>(1));
    slot.payTable()->addPrizeSet({rows[0]}, {spins, credits(0, "ABC", 3, 5000)});
    slot.payTable()->addPrizeSet({rows[1]}, {credits(3, "ABC", 3, 5000), bonus, spins});
    slot.matchPrizes();
    ASSERT_EQ(slot.getMatchedPrizes()->prizes().size(), 2u);
    EXPECT_EQ(slot.getMatchedPrizes()->prizes()[0]->action->kind(), PrizeAction::Bonus);
    EXPECT_EQ(slot.getMatchedPrizes()->prizes()[1]->action->kind(), PrizeAction::FreeSpins);
    // This counts what the sets offer and not what was won: `spins` is in two sets, although the
    // bonus beat it on the second line.
    EXPECT_EQ(slot.payTable()->getPrizesWithAction(PrizeAction::FreeSpins).size(), 2u);
}

TEST_F(PayTableTest, AllWaysKeepsOnePrizeOfEachExclusiveKind)
{
    // The multiway table replaces the usual one before matching. Patterns 0 and 2 share kind 3, so
    // 10 pushes out 7; pattern 1 has kind 1 to itself and its 30 stays.
    slot.setMatchedPrizes(std::make_unique<MultiWayMatchedPrizeTable>(slot));
    const std::vector<std::shared_ptr<PrizePattern>> patterns{
        credits(0, "ABC", 3, 10), credits(1, "AB", 2, 30), credits(2, "A", 1, 7)};
    const int kinds[] = {3, 1, 3};
    for (std::size_t i = 0; i < patterns.size(); i++)
        patterns[i]->setExclusiveKind(kinds[i]);
    slot.payTable()->addPrizeSet({rows[0]}, patterns);
    EXPECT_EQ(worths(slot), (std::vector<std::int64_t>{30, 10}));
}

// The table skips patterns that can't pay. Here every pattern is asked, on machines made at random.
TEST(PayTable, FindsWhatAskingEveryPatternFinds)
{
    // The game has its fixed starting seed, so a failing machine number points to the same machine
    // on each run.
    Game random;
    // Gives 1 to `limit`, both included; callers that need 0 subtract one.
    const auto upTo = [&](int limit) { return static_cast<int>(random.mtrand() % limit) + 1; };
    for (int machine = 0; machine < 60; machine++) {
        Slot slot(upTo(5), upTo(4), "");
        // The full mask is taken before cells are hidden, so that the lines drawn from it also
        // cross hidden cells.
        const CellSet all = slot.window().mask();
        // A bit survives three ANDed draws one time in eight, so about an eighth of the cells are
        // hidden.
        slot.window().setMask(all & ~CellSet(random.mtrand() & random.mtrand() & random.mtrand()));
        for (Reel& reel : slot.reels())
            for (int i = upTo(12); i > 0; i--)
                reel.add(upTo(5), 1);
        std::vector<std::shared_ptr<PayLine>> lines;
        for (int i = upTo(6); i > 0; i--)
            lines.push_back(mkPayLine(i, slot, random.mtrand() & all.to_ullong(), 1));
        std::vector<std::shared_ptr<PrizePattern>> patterns;
        for (int i = upTo(80); i > 0; i--) {
            // 0x3e sets bits 1 to 5, the symbols A to E that the reels carry. The set can come out
            // empty, which is a case worth asking too.
            const SymbolSet symbols(random.mtrand() & 0x3e);
            std::shared_ptr<PrizePattern> pattern;
            switch (upTo(6)) {
            case 1: pattern = std::make_shared<FirstPrizePattern>(i, symbols, ""); break;
            case 2: pattern = std::make_shared<LastPrizePattern>(i, symbols, ""); break;
            case 3: pattern = std::make_shared<ScatterPrizePattern>(i, symbols, ""); break;
            case 4: pattern = std::make_shared<FstScatterPrizePattern>(i, symbols, ""); break;
            case 5: pattern = std::make_shared<LstScatterPrizePattern>(i, symbols, ""); break;
            case 6: pattern = std::make_shared<FirstColumnPrizePattern>(i, symbols, ""); break;
            }
            // One pattern in four gives a symbol a weight of 0, 1 or 2, so the number of matching
            // cells and the count paid for can differ. Skipping by cells alone would then miss
            // prizes.
            if (upTo(4) == 1)
                pattern->setMatchingsFor(upTo(3) - 1, upTo(5));
            if (upTo(4) == 1)
                pattern->setMaxMatchingsPerReel(upTo(3));
            // Each pattern pays from a random count of 1 to 4 up to 5, with a gap below it that
            // the shortcut has to respect.
            for (int count = upTo(4); count <= 5; count++)
                pattern->addAction(count, std::make_unique<PayCreditsTimesBetAction>(upTo(1000)));
            patterns.push_back(pattern);
        }
        PayTable payTable;
        payTable.addPrizeSet(lines, patterns);

        for (int spin = 0; spin < 50; spin++) {
            for (Reel& reel : slot.reels())
                reel.spin(random);
            // Both tables start empty for every spin and apply the same rules of preference, so
            // they differ only if the pay table skipped a pattern that pays, or asked in an order
            // that changes ties.
            PayLineMatchedPrizeTable found(slot);
            payTable.matchPrizes(found, slot);
            PayLineMatchedPrizeTable expected(slot);
            MatchedPrize prize;
            for (const auto& line : lines) {
                // matchOn reads the symbols that the line took from the window, so each spin needs
                // a new prepare.
                line->prepare(slot.window());
                for (const auto& pattern : patterns)
                    if (pattern->matchOn(*line, prize))
                        expected.addPrize(prize);
            }
            // The sizes must agree before the loop indexes both lists, hence ASSERT and not
            // EXPECT.
            ASSERT_EQ(found.prizes().size(), expected.prizes().size()) << "machine " << machine;
            for (std::size_t i = 0; i < found.prizes().size(); i++)
                ASSERT_EQ(found.prizes()[i]->pattern, expected.prizes()[i]->pattern);
        }
    }
}

TEST(PrizeAction, PaysByTheBetAndTheMultiplier)
{
    Slot slot(5, 3, "");
    OwnGame own(slot);
    own.game.setBetPerLine(3);
    slot.setPayTable(std::make_unique<PayTable>());
    std::vector<std::shared_ptr<PayLine>> lines;
    // The lines cover the same five cells and have no patterns. They are here for the total bet:
    // 20 lines at 3 credits make 60.
    for (int i = 0; i < 20; i++)
        lines.push_back(mkPayLine(i, slot, 31, 1));
    slot.payTable()->addPrizeSet(lines, {});

    // 50 credits times the bet of 3 times the multiplier 2 give 300. The next action adds 5 times
    // 60 to that, as wins accumulate.
    PayCreditsTimesBetAction(50).executeOn(slot, 2);
    EXPECT_EQ(slot.wonCredits(), 300);
    PayCreditsTimesTotalBetAction(5).executeOn(slot, 1);
    EXPECT_EQ(slot.wonCredits(), 600);
    AddFreeSpinsAction(10).executeOn(slot, 3);
    EXPECT_EQ(slot.outcome().freeSpins, 30);

    // The arguments start as {4} and become {4, 2}. Setting index 5 is ignored because there is no
    // such place. The multiplier 2 then doubles both to {8, 4}.
    GoToBonusAction bonus(4);
    bonus.addArg(2);
    bonus.setArg(5, 1);
    bonus.setBonusIndex(1);
    // The copy is the one that runs, so it must carry the arguments and the bonus index with it.
    bonus.clone()->executeOn(slot, 2);
    EXPECT_TRUE(slot.outcome().bonus);
    ASSERT_EQ(slot.outcome().bonuses.size(), 1u);
    EXPECT_EQ(slot.outcome().bonuses[0].bonusIndex, 1);
    EXPECT_EQ(slot.outcome().bonuses[0].args, (std::vector<int>{8, 4}));

    // Credits rank by their amount, but ten free spins rank the same as fifteen, so between them
    // the order of finding decides.
    EXPECT_GT(PayCreditsTimesBetAction(101).priority(slot, 1),
              PayCreditsTimesBetAction(100).priority(slot, 1));
    EXPECT_EQ(AddFreeSpinsAction(10).priority(slot, 1), AddFreeSpinsAction(15).priority(slot, 1));
}

}
