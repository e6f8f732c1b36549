/*
 * Compares the calculated return of small machines with figures worked out by hand, and with long
 * runs of random plays. `machine` builds a definition with equal reels, which the tests then alter
 * to add free spins, bonus games, wilds, weighted stops or cascades. exactReturn goes through the
 * stops and measuredReturn plays, so where both are used they check each other. The last tests
 * force the reels to known positions and look at a single play.
 */
#include "devtools/player/Return.h"

#include "devtools/player/Report.h"

#include <gtest/gtest.h>

namespace {

// `prizes` is indexed by the number of matching symbols from the left, less one. {6, 6, 6} thus
// pays 6 as soon as the first reel shows the symbol.
ValueMap prize(const ValueList& symbols, const ValueList& prizes)
{
    return {{"symbols", symbols}, {"prizes", prizes}};
}

// Three reels, one row and one line, on which A, B, C and the rest of the alphabet stand once each.
ValueMap machine(int symbolsOnReel, const ValueList& payTable)
{
    std::string strip;
    // Two symbols give "A,B". Ten is the limit, since SymbolNames ends at J.
    for (int i = 0; i < symbolsOnReel; i++)
        strip += (i ? "," : "") + std::string(1, static_cast<char>('A' + i));
    return {
        {"SymbolNames", "A,B,C,D,E,F,G,H,I,J"},
        {"window", ValueMap{{"width", 3}, {"height", 1}}},
        {"paylines", "7"},
        {"paytable", payTable},
        {"reels",
         ValueMap{{"ManualReelSortAlgorithm", true}, {"1", strip}, {"2", strip}, {"3", strip}}}};
}

double exactShare(const ValueMap& definition)
{
    Machine machine(definition, 0);
    const auto result = exactReturn(machine, 1e6);
    // -1 can't be a real share, so a missing result fails the comparison instead of passing for a
    // machine that pays nothing.
    return result ? result->share : -1;
}

TEST(Return, CountsWhatFollowsFromAPlay)
{
    // One stop in ten pays 6.
    const ValueMap credits{{"P", prize({"A"}, {6, 6, 6})}};
    // A on the first reel is enough, so 1 / 10 * 6 = 0.6.
    EXPECT_NEAR(exactShare(machine(10, {credits})), 0.6, 1e-9);
    // One in ten gives two free spins, so a round has 1 / (1 - 0.2) plays.
    ValueMap spins{{"FREE", prize({"B"}, {2, 2, 2})}};
    spins["FREE"].editMap()["action"] = "AddFreeSpins";
    // The two free spins at one in ten add 0.2 plays per play: 0.6 / 0.8 = 0.75.
    EXPECT_NEAR(exactShare(machine(10, {credits, spins})), 0.75, 1e-9);
    // One in ten opens three games on a machine that pays 0.6 each.
    ValueMap bonus{{"GAMES", prize({"B"}, {3, 3, 3})}};
    bonus["GAMES"].editMap()["action"] = "GoToBonus";
    ValueMap withBonus = machine(10, {credits, bonus});
    withBonus["bonus"] = ValueMap{{"WoFPrizes", "10,20"}};
    Machine withWheel(withBonus, 1);
    // The wheel's rate is reported on its own because its pay is missing from the share. 20,000
    // plays scatter by about 0.002, well inside the tolerance.
    EXPECT_NEAR(measuredReturn(withWheel, 20'000).ownBonusRate, 0.1, 0.01);
    EXPECT_NEAR(exactReturn(withWheel, 1e6)->ownBonusRate, 0.1, 1e-9);
    EXPECT_NEAR(exactShare(withBonus), 0.6, 1e-9) << "only the title knows what its wheel pays";
    // A full machine in place of the wheel can be played, so its pay now counts: 0.1 * 3 games at
    // 0.6 add 0.18 and make 0.78.
    withBonus["bonus"] = machine(10, {credits});
    EXPECT_NEAR(exactShare(withBonus), 0.6 + 0.3 * 0.6, 1e-9);
    Machine played(withBonus, 1);
    EXPECT_NEAR(measuredReturn(played, 200'000).share, 0.78, 0.02);
}

// The sample has a doubling wild, a scatter that pays the total bet and one that gives free spins.
TEST(Return, TenMillionPlaysAgreeWithEveryStop)
{
    ValueMap definition = machine(8, {});
    definition["window"] = ValueMap{{"width", 3}, {"height", 3}};
    // Each line is a mask of window cells counted row by row. 7, 56 and 448 are the three rows,
    // 273 has bits 0, 4 and 8 and 84 has bits 2, 4 and 6, the diagonals.
    definition["paylines"] = "56,7,448,273,84";
    // A is listed beside the symbol itself, so it completes the prize, and the multipliers entry
    // doubles what it helps to win.
    const auto withWild = [](const char* name, const char* symbol, int pays) {
        return ValueMap{
            {name, prize({symbol, "A"}, {0, 0, pays})},
            {"multipliers", ValueMap{{"symbols", ValueList{"A"}}, {"times", ValueList{2}}}}};
    };
    definition["paytable"] = ValueList{
        withWild("LARGE", "B", 20),
        withWild("MIDDLE", "C", 9),
        withWild("SMALL", "D", 4),
        ValueMap{{"SCATTER-CREDITS", prize({"E"}, {0, 0, 3})}},
        ValueMap{{"SCATTER", prize({"F"}, {0, 0, 4})}},
    };
    Machine machine(definition, 7);
    const auto exact = exactReturn(machine, 1e6);
    ASSERT_TRUE(exact);
    const Return measured = measuredReturn(machine, 10'000'000);
    EXPECT_LT(measured.deviation, 0.002);
    // Four deviations leave room for chance but not for a systematic difference between the two
    // methods.
    EXPECT_NEAR(measured.share, exact->share, 4 * measured.deviation);
    EXPECT_NEAR(measured.hitRate, exact->hitRate, 0.2) << "free spins add to the rounds' wins";
}

TEST(Return, WeighsStopsAndFollowsCascades)
{
    ValueMap stepper = machine(2, {ValueMap{{"P", prize({"A"}, {4, 4, 4})}}});
    // The number after # is the stop's weight. Reel 1 shows A with weight 1 of 8, and that alone
    // pays 4, so the share is 4 / 8 = 0.5.
    stepper["reels"] = ValueMap{
        {"ManualReelSortAlgorithm", true}, {"1", "A#1,B#7"}, {"2", "A#3,B#1"}, {"3", "B#1"}};
    EXPECT_NEAR(exactShare(stepper), 0.5, 1e-9);
    stepper["reels"].editMap()["PairedReels"] = ValueList{Value(ValueList{1, 2})};
    EXPECT_NEAR(exactShare(stepper), 0.5, 1e-9) << "a paired reel's weights have no say";
    stepper["reels"] = ValueMap{{"ManualReelSortAlgorithm", true},
                                {"1", "A#1000,B#7000"},
                                {"2", "A#3000,B#1000"},
                                {"3", "B#1000"}};
    EXPECT_NEAR(exactShare(stepper), 0.5, 1e-9) << "only the weights' proportions count";

    ValueMap cascades = machine(10, {ValueMap{{"P", prize({"A", "B"}, {1, 1, 1})}}});
    // The multipliers go by the step of the cascade: a first win counts once, the one that follows
    // it three times.
    cascades["cascading"] = ValueMap{{"bet", 1}, {"multipliers", "1,3"}};
    // After B comes A for three times its pay; after A comes J.
    const double expected = 0.1 * 1 + 0.1 * (1 + 3);
    Machine played(cascades, 0);
    EXPECT_NEAR(measuredReturn(played, 100'000).share, expected, 0.02);
    EXPECT_NEAR(exactReturn(played, 1e6)->share, expected, 1e-9);
}

TEST(Return, TheLastRowOfALargeWindowPays)
{
    ValueMap definition = machine(10, {ValueMap{{"P", prize({"A"}, {6, 6, 6, 6})}}});
    definition["window"] = ValueMap{{"width", 4}, {"height", 8}};
    definition["reels"].editMap()["4"] = "B";
    // This is 15 * 2^28, bits 28 to 31: the eighth row of a window four wide, and the topmost bits
    // that 32 can hold.
    definition["paylines"] = "4026531840";
    Machine machine(definition, 0);
    machine.game().addCredits(1);
    // Reel 1 stands at 3, and seven rows further down (3 + 7) % 10 = 0 brings A into the last row,
    // past the end of the strip.
    machine.slot().forceReelPosition({3, 0, 0, 0});
    machine.slot().play();
    EXPECT_EQ(machine.slot().wonCredits(), 6);
}

TEST(Report, TellsAPlayInRowsPrizesAndCredits)
{
    ValueMap definition = machine(
        5,
        {ValueMap{{"LINE", prize({"A", "B"}, {0, 3})}}, ValueMap{{"SCATTER", prize({"C"}, {10})}}});
    Machine machine(definition, 0);
    machine.game().addCredits(100);
    // The stops 0, 1 and 2 show A B C: A and B make the line prize of 3, C gives the 10 free
    // spins. Of 100 credits 1 is bet and 3 are won, which leaves 102.
    machine.slot().forceReelPosition({0, 1, 2});
    machine.slot().play();
    EXPECT_EQ(reportPlay(machine.slot()),
              "Bet 1, reels at 0 1 2\n"
              "  A B C\n"
              "  SCATTER, 1 on line 2: 10 free spins, with 3/1\n"
              "  LINE, 2 on line 1: 3 credits, with 1/1 2/1\n"
              "  Won 3 credits, 10 free spins left; 102 credits\n");
}

}
