// What the grids and pickers with rules of their own pay.

#include "tests/support/players/AtOwnDefinition.h"

namespace {

constexpr int bet = 10;
constexpr const char* potKey = "accumulated_jackpot_credits";
// Weights inside prize tables. Set against each other they differ by a factor of 10^15, so the
// draw is as good as certain while both entries stay in the table.
const std::string almostAlways = "1000000000";
const std::string almostNever = "0.000001";

class GridsAndPots: public AtOwnDefinition {
protected:
    // Plays one round from a fully fixed state: seed, pots, bet and stops. comeBackTo has to run
    // before play, since it gets the same start that the round is then played from.
    Round playTo(const std::vector<int>& stops, const Value& inPots, int seed = 1)
    {
        const Round::Start start{.seed = seed,
                                 .stored = ValueMap{{potKey, inPots}},
                                 .arrange = [this, stops](ZDReelsNode& reels) {
                                     machine->setBetPerLine(bet);
                                     reels.getSlot()->forceReelPosition(stops);
                                 }};
        comeBackTo(start);
        return play(start, {});
    }
};

// The prize is taken by value, so the added key does not reach the caller's map. The entry is
// appended, which leaves the pay table's earlier prizes in place.
void addPrize(TestDefinition& definition, const std::string& name, ValueMap prize)
{
    prize["maxMultiplierPerReel"] = 1;
    definition.values["paytable"].editList().push_back(ValueMap{{name, prize}});
}

// Entry n - 1 belongs to n symbols in view: nothing for one or two, the prize for three up to the
// nine that three reels of three cells can show.
ValueList fromThree() { return {0, 0, 1, 1, 1, 1, 1, 1, 1}; }

// The key chooses how the prizes are given: "Prizes" takes one table, "PrizeSets" a list of them.
ValueMap gridWith(const std::string& key, Value prizes, int spins = 3)
{
    const ValueMap window{{"width", 3}, {"height", 3}};
    return {{"feature", ValueMap{{"window", window}, {"Spins", spins}, {key, prizes}}}};
}

// --- multipliers

// Stop 0 fills a reel with prize symbols, stop 2 shows the last of them, stop 4 none.
TestDefinition withMultipliers(const std::string& prizes)
{
    // The strips differ only in their fourth symbol, the one left in view at stop 2. So the second
    // reel brings x2 and the third x10.
    TestDefinition definition(
        {"D,IC,IC,IC,E,F,D,E,F", "D,IC,IC,ICx2,E,F,D,E,F", "D,IC,IC,ICx10,E,F,D,E,F"});
    definition.with("SymbolNames", "A,B,C,D,E,F,IC,ICx2,ICx10")
        .with("PotBases", "500")
        .with("bonus", gridWith("Prizes", prizes));
    addPrize(definition, "BONUS",
             {{"symbols", ValueList{"IC", "ICx2", "ICx10"}}, {"prizes", fromThree()}});
    return definition;
}

TEST_F(GridsAndPots, MultipliersMultiplyEachOtherAndTheCreditsButNotThePot)
{
    // The multipliers have weight 0 in the table, so they come from the symbols on the reels and
    // not from a draw. A cell with IC gets 2.5 bets, which is 25.
    ASSERT_TRUE(
        open("pws", withMultipliers("0:" + almostAlways + ",2.5:" + almostNever + ",x2:0,x10:0")));
    // Three IC on the first reel and ICx2 on the second: 75 * 2 = 150. In the next round ICx10
    // joins them and makes it 1500.
    EXPECT_EQ(playTo({0, 2, 4}, 77).paid, 3 * 25 * 2);
    EXPECT_EQ(playTo({0, 2, 2}, 77).paid, 3 * 25 * 2 * 10);
    const Round full = playTo({0, 0, 0}, 77);
    // Nine locked cells fill the grid: seven credits of 25 times 20 are 3500. The pot adds its
    // base of 5000 and the 77 collected, both without the factor, and is left with 0.
    EXPECT_EQ(full.paid, 7 * 25 * 2 * 10 + 500 * bet + 77);
    EXPECT_EQ(coinsInPots(full.storedAfter), 0);
}

TEST_F(GridsAndPots, AMultiplierSymbolWithoutItsEntryIsRefused)
{
    // The table has an entry for x2 but none for x10, while ICx10 is on the third strip.
    EXPECT_FALSE(open("pws", withMultipliers("0:9,1:1,x2:1")));
}

// --- the centre cell

TEST_F(GridsAndPots, TheCentrePaysAllLockedPrizesOnceMoreOrThePotEachTimeItLands)
{
    // Once more all prizes means 3 cells * 2 * 10 = 60; the pot's base is 100 * 10 = 1000.
    const std::tuple<std::string, std::int64_t> cases[] = {{"ALL", 3 * 2 * bet}, {"J", 100 * bet}};
    for (const auto& [prize, eachTime] : cases) {
        const std::string strip = "D,N,N,N,E,F,D,E,F";
        // The first set lets its prize land once in three draws. The second keeps the other cells
        // blank, so that whatever is paid beyond the start cells comes from the centre.
        const ValueList sets{"0:2," + prize + ":1", "0:" + almostAlways + ",2:" + almostNever};
        TestDefinition definition({strip, strip, strip});
        definition.with("SymbolNames", "A,B,C,D,E,F,N")
            .with("PotBases", "100")
            .with("feature", ValueMap{{"I1", "2:1"}})
            .with("bonus", gridWith("PrizeSets", sets, 1));
        addPrize(definition, "BONUS", {{"symbols", ValueList{"N"}}, {"prizes", fromThree()}});
        ASSERT_TRUE(open("mnm", definition));

        std::set<std::int64_t> landings;
        for (int seed = 1; seed <= 25; ++seed) {
            // With 0 collected in the pot, a second payment is as large as the first, and the
            // division by eachTime below works for both cases.
            const Round round = playTo({0, 4, 4}, 0, seed);
            const std::int64_t more = round.paid - 3 * 2 * bet;
            EXPECT_EQ(more % eachTime, 0) << prize;
            EXPECT_EQ(more > 0, round.sounds.contains("mnm_orpc_credits_symbol.m4a")) << prize;
            landings.insert(more / eachTime);
        }
        // The feature grants a single spin, so two landings in one round also show that a landing
        // earns another spin.
        for (const int times : {0, 1, 2})
            EXPECT_TRUE(landings.contains(times)) << prize << " never paid " << times << " times";
    }
}

// --- coins

// Stop 0 shows three coins, stop 4 nothing, and stop 7 the scatter.
TestDefinition withCoins(const std::string& onReels, const std::string& inGrid)
{
    const std::string strip = "D,COIN,COIN,COIN,E,F,D,E,S,F";
    TestDefinition definition({strip, strip, strip});
    // I1 has a single entry, so each coin on the reels is worth onReels. A coin worth inGrid must
    // have been drawn from the bonus table, which tells the two ways of paying apart.
    definition.with("SymbolNames", "A,B,C,D,E,F,G,H,COIN,S")
        .with("PotBases", "10,20,30,40,50")
        .with("feature", ValueMap{{"I1", onReels + ":1"}})
        .with("bonus", gridWith("Prizes", "0:" + almostAlways + "," + inGrid + ":" + almostNever));
    addPrize(definition, "RERARAD ARO",
             {{"symbols", ValueList{"COIN"}},
              {"prizes", fromThree()},
              {"distribution", "Scatter"},
              {"set", "RERARAD ARO"}});
    addPrize(definition, "BONUS", {{"symbols", ValueList{"S"}}, {"prizes", ValueList{1, 1, 1}}});
    return definition;
}

TEST_F(GridsAndPots, CoinsPayAtOnceOrInTheGridAndASecondOfOnePotOnlyItsBase)
{
    struct Case {
        std::string onReels, inGrid;
        int lastStop;
        std::int64_t paid, leftInPots;
    };
    // Without the scatter the coins pay 3 * 5 * 10 = 150, with it 3 * 7 * 10 = 210 and not both.
    // Three coins of J3 pay the base of 300 three times but the collected 300 once, 1200 in all,
    // and 1500 - 300 stay in the pots.
    const Case cases[] = {{"5", "7", 4, 3 * 5 * bet, 1500},
                          {"5", "7", 7, 3 * 7 * bet, 1500},
                          {"J3", "J3", 4, 3 * 30 * bet + 300, 1200},
                          {"J3", "J3", 7, 3 * 30 * bet + 300, 1200}};
    for (const auto& [onReels, inGrid, lastStop, paid, leftInPots] : cases) {
        ASSERT_TRUE(open("nbw", withCoins(onReels, inGrid)));
        const Round round = playTo({0, 4, lastStop}, ValueList{100, 200, 300, 400, 500});
        EXPECT_EQ(round.paid, paid) << onReels << " at stop " << lastStop;
        EXPECT_EQ(coinsInPots(round.storedAfter), leftInPots);
    }
}

// --- the picker

TestDefinition withPickerFor(int bonusIndex)
{
    // Stop 0 shows one "A" on each reel, together the three that the prize asks for.
    const std::string strip = "D,A,E,F,D,E,F";
    TestDefinition definition({strip, strip, strip});
    definition.with("PotBases", "10,20,30");
    addPrize(definition, "BONUS",
             {{"symbols", ValueList{"A"}}, {"prizes", fromThree()}, {"bonusIndex", bonusIndex}});
    return definition;
}

// The pots hold 1, 2 and 3, so the sum left over tells which was emptied: pot 2 pays 20 * 10 + 2 =
// 202 and leaves 4.
TEST_F(GridsAndPots, ThePickerPaysThePotThatThePrizeNames)
{
    for (const int pot : {1, 2, 3}) {
        ASSERT_TRUE(open("otl", withPickerFor(pot)));
        const Round round = playTo({0, 0, 0}, ValueList{1, 2, 3});
        EXPECT_EQ(round.paid, 10 * pot * bet + pot);
        EXPECT_EQ(coinsInPots(round.storedAfter), 6 - pot);
    }
    // There are three pot bases, so a fourth pot cannot be named.
    EXPECT_FALSE(open("otl", withPickerFor(4)));
}

}
