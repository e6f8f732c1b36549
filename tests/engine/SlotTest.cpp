/*
 * Plays small slot machines with known reels and compares credits, wins and stops with numbers
 * worked out by hand. All tests but the stepper one start from the same machine, which the fixture
 * builds anew for each of them with a game of 1000 credits. Stops are either forced or predicted
 * by a second engine or game with the same seed, so a change in the number or order of the slot's
 * draws breaks those tests.
 */
#include "Machine.h"
#include "slot/engine/StepperSlot.h"
#include "tests/engine/Allocations.h"

#include <gtest/gtest.h>
#include <limits>

namespace {

// Three reels ABCDEFGH with one row; A on the first reel pays ten times the bet.
template<class Machine = Slot>
struct OneLiner {
    OneLiner(): slot(3, 1, ""), own(slot, 1000)
    {
        for (Reel& reel : slot.reels())
            fill(reel, "ABCDEFGH");
        prize = std::make_shared<FirstPrizePattern>(0, setOf("A"), "");
        prize->addAction(1, std::make_unique<PayCreditsTimesBetAction>(10));
        auto payTable = std::make_unique<PayTable>();
        // Mask 7 covers the three cells of the only row, and the line costs 5. The prize
        // multiplies the bet of 1, not that cost, so a play takes 5 and a win returns 10.
        payTable->addPrizeSet({mkPayLine(0, slot, 7, 5)}, {prize});
        slot.setPayTable(std::move(payTable));
    }

    // Must stay declared before own, whose constructor is handed the slot.
    Machine slot;
    OwnGame own;
    std::shared_ptr<PrizePattern> prize;
};

std::vector<int> stops(const Slot& slot)
{
    std::vector<int> positions;
    for (const Reel& reel : slot.reels())
        positions.push_back(reel.position());
    return positions;
}

struct Listener: SlotDelegate {
    void slotDidPlay(Slot&) override { plays++; }
    int plays = 0;
};

struct SlotTest: testing::Test, OneLiner<> {};

TEST_F(SlotTest, APlayTakesTheBetAndPaysThePrize)
{
    Listener listener;
    slot.setSlotDelegate(&listener);
    // Position 9 wraps to 1 on a reel of eight symbols. The third reel is not forced and uses up
    // one draw, which the discard below accounts for.
    slot.forceReelPosition({0, 9});
    slot.play();
    EXPECT_EQ(slot.outcome().bet, 5);
    EXPECT_EQ(slot.wonCredits(), 10);
    EXPECT_EQ(own.game.credits(), 1005);
    EXPECT_EQ(slot.reelAt(1).position(), 1);
    EXPECT_EQ(slot.matchingCells(), CellSet(1));
    EXPECT_EQ(listener.plays, 1);

    // The game draws the stops of all reels that are not forced.
    Game::Engine engine(0);
    engine.discard(1);
    slot.play();
    EXPECT_EQ(slot.reelAt(0).position(), static_cast<int>(engine() % 8));
}

TEST_F(SlotTest, WithoutEnoughCreditsNothingMoves)
{
    own.game.cashout();
    own.game.addCredits(4);
    slot.forceReelPosition({3, 4, 5});
    EXPECT_FALSE(slot.hasEnoughToSpin());
    slot.play();
    EXPECT_EQ(stops(slot), (std::vector<int>{0, 0, 0}));
    EXPECT_EQ(slot.outcome().bet, 5);
    EXPECT_EQ(own.game.credits(), 4);

    slot.addFreeSpins(3);
    EXPECT_TRUE(slot.hasEnoughToSpin());
    EXPECT_FALSE(slot.hasEnoughToMaxBet());
    slot.play();
    EXPECT_EQ(stops(slot), (std::vector<int>{3, 4, 5})) << "the forced stops wait for their spin";
    EXPECT_EQ(slot.outcome().bet, 0);
    EXPECT_EQ(slot.outcome().freeSpins, 2);
    EXPECT_EQ(own.game.credits(), 4);
}

TEST_F(SlotTest, ABetBeyond32BitsIsNeverAffordable)
{
    own.game.addCredits(std::numeric_limits<std::int64_t>::max());
    // At five times the bet, 500,000,000 makes 2,500,000,000, above the largest int of
    // 2,147,483,647, and -1 makes a negative total.
    for (const int bet : {500'000'000, -1}) {
        own.game.setBetSequence({bet});
        const std::int64_t before = own.game.credits();
        EXPECT_FALSE(slot.hasEnoughToSpin()) << bet;
        EXPECT_FALSE(slot.hasEnoughToMaxBet()) << bet;
        slot.play();
        EXPECT_EQ(own.game.credits(), before) << bet;
    }
    // Five times this bet is 2,147,483,645, and the ante of 2 brings it exactly to the largest
    // int, which is still accepted.
    own.game.setBetSequence({429'496'729});
    slot.setAnteBet(2);
    EXPECT_EQ(slot.totalBet(), std::numeric_limits<int>::max());
    EXPECT_TRUE(slot.hasEnoughToSpin());
    slot.forceReelPosition({1});
    const std::int64_t before = own.game.credits();
    slot.play();
    EXPECT_EQ(own.game.credits(), before - slot.totalBet());
}

TEST_F(SlotTest, APlayThatWinsNothingAllocatesNothing)
{
    // The first play is not measured, so what is allocated only once does not count. At 5 credits
    // each, the 101 plays take at most 505 of the 1000, so none is refused.
    slot.play();
    for (int i = 0; i < 100; i++) {
        const long before = allocations();
        slot.play();
        const long after = allocations();
        EXPECT_TRUE(slot.wonCredits() > 0 || after == before);
    }
}

TEST_F(SlotTest, PairedReelsStopTogether)
{
    // Reel 2 follows reel 0, so its own forced stop of 5 gives way to 3.
    slot.setPairedReelsInfo({{0, 2}});
    slot.forceReelPosition({3, 4, 5});
    slot.spin();
    EXPECT_EQ(stops(slot), (std::vector<int>{3, 4, 3}));
}

TEST_F(SlotTest, AVoidWinPlayIsDrawnAgainUntilItWinsNothing)
{
    slot.setVoidWinProb(1);
    for (int i = 0; i < 100; i++) {
        slot.play();
        EXPECT_EQ(slot.wonCredits(), 0);
    }
    // Where every stop pays it gives up after 50 spins of three draws each.
    fill(slot.reelAt(0), "AAA");
    fill(slot.reelAt(1), "BBBB");
    own.game.setSeed(9);
    Game expected;
    expected.setSeed(9);
    for (int i = 0; i < 150; i++)
        expected.mtrand();
    slot.play();
    EXPECT_EQ(slot.wonCredits(), 10);
    // Equal next numbers show that the play used exactly those 150 draws.
    EXPECT_EQ(own.game.mtrand(), expected.mtrand());
    // Forced stops hold for each of them.
    slot.forceReelPosition({1, 2, 3});
    slot.play();
    EXPECT_EQ(stops(slot), (std::vector<int>{1, 2, 3}));
}

TEST_F(SlotTest, AnOwnerCanFinishThePlay)
{
    slot.setAutoMatchPrize(false);
    slot.forceReelPosition({0});
    slot.play();
    EXPECT_EQ(own.game.credits(), 1000);
    // Without automatic matching the play has not even taken the bet yet. The tripled prize pays
    // 30, so processOutcome arrives at 1000 - 5 + 30 = 1025.
    slot.matchPrizes()->prizes().front()->multiplier = 3;
    slot.pay(slot.getMatchedPrizes());
    slot.processOutcome(slot.outcome());
    EXPECT_EQ(own.game.credits(), 1025);
}

TEST_F(SlotTest, ACopyLivesOnWithoutItsSource)
{
    auto source = std::make_unique<OneLiner<>>();
    source->slot.window().setMask(CellSet(3));
    // The source's own game is destroyed with it, so the slot gets the fixture's game before it is
    // cloned.
    source->slot.setGame(own.game);
    const auto copy = source->slot.clone();
    // If the copy shared its reels with the source, stop 0 would now show B and win nothing.
    fill(source->slot.reelAt(0), "B");
    source.reset();
    copy->forceReelPosition({0});
    copy->play();
    EXPECT_EQ(copy->wonCredits(), 10);
    EXPECT_EQ(copy->payTable()->prizeSets()[0].lines[0]->symbols().size(), 2u);
}

TEST_F(SlotTest, KnowsWhatOneMoreSpinOfAReelIsWorth)
{
    slot.forceReelPosition({5, 1, 2});
    slot.spin();
    EXPECT_DOUBLE_EQ(slot.respinAvgPay(0), 10 / 8.0);
    EXPECT_EQ(slot.respinAvgPay(1), 0) << "that reel wins nothing";
    EXPECT_EQ(slot.reelAt(0).position(), 5);
    auto spins = std::make_unique<AddFreeSpinsAction>(10);
    spins->setBonusAverage(4);
    prize->addAction(1, std::move(spins));
    // The new action takes the place of the credits for the same count: 4 times the bet of 5 on
    // one stop of eight is 2.5.
    EXPECT_DOUBLE_EQ(slot.respinAvgPay(0), 4 * 5 / 8.0);
    prize->addAction(1, std::make_unique<AddFreeSpinsAction>(10));
    EXPECT_EQ(slot.respinAvgPay(0), 0) << "nobody knows what the free spins are worth";
}

TEST(StepperSlot, DrawsByWeightIntoTheMiddleRow)
{
    StepperSlot slot(1, 3, "");
    OwnGame own(slot);
    fill(slot.reelAt(0), "ABA");
    slot.setStepperWeights({{1, 0, 3}});
    EXPECT_EQ(slot.weightForSymbol(0, letter('A')), 4);
    EXPECT_EQ(slot.sumWeightForReel(0), 4);
    std::vector<int> hits(3);
    Game::Engine engine(0);
    for (int i = 0; i < 4000; i++) {
        slot.spin();
        // The weights 1, 0 and 3 share four numbers: 0 picks stop 0, 1 to 3 pick stop 2, and stop
        // 1 is never drawn. The position names the top row, hence the + 1 for the middle one.
        const int place = engine() % 4 < 1 ? 0 : 2;
        ASSERT_EQ(slot.reelAt(0).normalize(slot.reelAt(0).position() + 1), place);
        ASSERT_EQ(slot.currentPosWeight(), place == 0 ? 1 : 3);
        hits[place]++;
    }
    EXPECT_NEAR(hits[0], 1000, 100);

    slot.setStepperWeights({{0, -5}});
    slot.spin();
    EXPECT_EQ(slot.reelAt(0).position(), 0) << "a reel without any weight stands still";
}

}
