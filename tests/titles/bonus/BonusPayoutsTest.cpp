// What a bonus pays and leaves in the pots, on small definitions that leave it no choice. Each is
// played on one line at 100 coins, with all reels stopped at the start of their strips.

#include "base/Strings.h"
#include "slot/engine/Game.h"
#include "slot/engine/Slot.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "tests/support/players/AtOwnDefinition.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

namespace {

// The game state holds a single number under this key for one pot and a list for several; cases()
// uses both.
constexpr const char* potsKey = "accumulated_jackpot_credits";

// "Z" wins nothing.
std::string inCentre(const std::string& symbol) { return "Z,Z," + symbol + ",Z,Z,Z"; }
// Stop 0 shows strip places 1 to 3, so this fills the whole reel in view, while inCentre() fills
// just the middle row.
std::string stackOf(const std::string& symbol)
{
    return "Z," + symbol + "," + symbol + "," + symbol + ",Z,Z";
}

// The empty paytable removes the prizes that TestDefinition brings along, so only those added
// afterwards can pay.
TestDefinition machineOf(const std::string& names, const std::vector<std::string>& strips)
{
    return TestDefinition(strips).with("SymbolNames", names).with("paytable", ValueList{});
}

// So many of "S" in the middle row start the bonus.
TestDefinition starting(const std::string& names, const ValueMap& bonus, int count = 3)
{
    // The first count reels get an "S" and resize() fills up the rest with "Z". Two are enough to
    // start a bonus, because the prize has a value for two as well as for three.
    std::vector strips(count, inCentre("S"));
    strips.resize(3, inCentre("Z"));
    return machineOf(names, strips)
        .withPrize("BONUS", "S", {0, 5, 5})
        .with("bonus", bonus)
        .with("PotContribution", 0.1)
        .with("PotContributions", "0.01,0.02,0.03");
}

// The line is a mask of cells, counted row by row from the top. For a window 1 wide and 3 high, 2
// is the middle cell; for one 6 wide and 5 high, 63 << 12 is the whole third row.
TestDefinition reelsOf(TestDefinition machine, int width, int height, int line)
{
    return machine.with("window", ValueMap{{"width", width}, {"height", height}})
        .with("paylines", std::to_string(line));
}

TestDefinition doors(const std::string& prizes, const std::string& actions)
{
    return starting("A,B,C,D,E,Z,S", {{"prizes", prizes}, {"actions", actions}});
}

// Takes over the bonus and pot settings of starting() but not its strips or prize. The paytable
// has to be emptied again before the new prize goes in, or the one for two and three "S" would
// remain beside it. The bet is always 100, so a minimum of 100 lets the pot be won and 101 does
// not.
TestDefinition gated(const ValueMap& bonus, int minimumBet)
{
    return starting("A,S,Z", bonus)
        .with("reels", TestDefinition({stackOf("S"), stackOf("S"), "S,S,Z,Z,Z,S"}).values["reels"])
        .with("paytable", ValueList{})
        .withPrize("BONUS", "S", {0, 0, 0, 0, 0, 0, 0, 0, 1})
        .with("MinimumBet", minimumBet);
}

// Only j50 has a weight other than 0, so the bonus comes to 50 bets, or 5000 coins, with or
// without the pot.
ValueMap onlyJackpots()
{
    return TestDefinition(std::vector(3, inCentre("A")))
        .with("prizes", "(x2:0,f5:0,j50:1):1")
        .values;
}

// "Y" is in view on the first reel and "B" on the last, but "R" on none, so the first and third
// pots are won and the second stays. Only the weight of J is not 0, which leaves each bonus no
// other result.
TestDefinition potsOnReels()
{
    TestDefinition machine = machineOf("A,Y,R,B,Z", {inCentre("Y"), inCentre("Z"), stackOf("B")})
                                 .with("bonus", ValueMap{{"prizes", "(J:1,2:0,5:0):1"}})
                                 .with("PotContributions", "0.01,0.02,0.03");
    int pot = 0;
    for (const char* symbol : {"Y", "R", "B"}) {
        // A braced list is evaluated from left to right, so pot is raised in "prizes" before
        // "bonusIndex" reads it. The first symbol gets prize 10 and pot 1, the third 30 and pot 3.
        // With one matching for each reel the stack of "B" counts once.
        const ValueMap prize{{"symbols", ValueList{symbol}}, {"prizes", ValueList{10 * ++pot}},
                             {"action", "GoToBonus"},        {"distribution", "Scatter"},
                             {"maxMatchingsPerReel", 1},     {"bonusIndex", pot}};
        machine.values["paytable"].editList().push_back(
            ValueMap{{"BONUS" + std::to_string(pot), prize}});
    }
    return machine;
}

// Two full reels give the six "S" that start the feature, on a grid of 18 cells. Those six are
// worth 2 bets each, and the weights make it all but certain that the other twelve become J2.
// These pay the second base of 5 bets each, 12 * 500, and the pot of 2002 is added once.
TestDefinition sixCoins()
{
    std::vector strips(2, stackOf("S"));
    strips.resize(6, inCentre("Z"));
    const ValueMap feature{{"window", ValueMap{{"width", 3}, {"height", 6}}},
                           {"Spins", 3},
                           {"Prizes", "0:0.000001,2:0,J2:1000000000"}};
    return reelsOf(machineOf("A,B,C,D,E,F,G,Z,S", strips), 6, 5, 63 << 12)
        .withPrize("BONUS", "S", {0, 0, 0, 0, 0, 1})
        .with("feature", ValueMap{{"I1", "2:1"}})
        .with("bonus", ValueMap{{"feature", feature}})
        .with("PotBases", "1,5,50")
        .with("PotContributions", "0.01,0.02,0.03");
}

// The caller's weights decide whether the grid stays empty or fills up. A full one pays 18 * 200
// for its cells and then the base of 50 bets with the pot.
TestDefinition eighteenCells(const std::string& prizes)
{
    const ValueMap feature{
        {"window", ValueMap{{"width", 3}, {"height", 6}}}, {"Spins", 2}, {"Prizes", prizes}};
    return starting("A,B,C,D,E,Z,S", {{"feature", feature}}).with("PotBases", "50");
}

// Five games, in each of which the wild completes the nine ways through the centre.
TestDefinition nineCells(const std::string& lastStrip)
{
    // Each reel is one cell. The first three show "A", the middle three only one "W" and the last
    // three "A" or "B", so there are 3 * 1 * 3 = 9 ways, each worth 2 bets. A "B" counts as "A" in
    // them and also brings two more games, so the strip given for the last cell decides how many
    // games there are.
    const std::string names = "W,A,B,C,D,E,Z,S";
    TestDefinition cells = machineOf(names, {"A", "A", "A", "Z", "W", "Z", "A", "A", lastStrip})
                               .with("window", ValueMap{{"width", 9}, {"height", 1}})
                               .with("lines", 27)
                               .withPrize("SCATTER", "B", {2});
    // The 27 lines apply only if the definition has no paylines of its own.
    cells.values.erase("paylines");
    cells.values["paytable"].editList().push_back(ValueMap{
        {"A", ValueMap{{"symbols", ValueList{"W", "A", "B"}}, {"prizes", ValueList{0, 0, 2}}}}});
    return starting(names, cells.values);
}

// Each string is the strip for one draw, of which the middle row counts. CR1 pays 7 bets and J2
// pays 20, and the scatter prize on both keeps the draws going until EOB, which wins nothing.
ValueMap drawing(const std::vector<std::string>& steps)
{
    TestDefinition draws = reelsOf(machineOf("EOB,J1,J2,J3,CR1", steps), 1, 3, 2)
                               .withPrize("JACKPOT J2", "J2", {20})
                               .withPrize("CR1", "CR1", {7});
    draws.values["paytable"].editList().push_back(
        ValueMap{{"SCATTER",
                  ValueMap{{"symbols", ValueList{"J2", "CR1"}}, {"prizes", ValueList{1, 1, 1}}}}});
    return draws.values;
}

// The centre shows the grand pot's symbol.
ValueMap sevenCells()
{
    std::vector<std::string> names;
    for (int id = 1; id <= 28; ++id)
        names.push_back("N" + std::to_string(id));
    // The strips have one symbol each, so any stop gives the same result: two N1 pay 6 bets, or
    // 600.
    TestDefinition cells = reelsOf(machineOf(componentsJoinedByString(names, ","),
                                             {"N1", "N1", "N28", "N28", "N28", "N28", "N22"}),
                                   7, 1, 127)
                               .withPrize("N1", "N1", {3, 6})
                               .withPrize("SCATTER-CREDITS", "N22", {0, 0, 10, 40, 90});
    // The single N22 counts as four, so it pays the fourth value, 40 bets or 4000. This changes
    // the last prize of the table and therefore has to follow directly on the withPrize() that
    // adds it.
    cells.values["paytable"].editList().back().editMap()["matchings"]
        = ValueMap{{"symbols", ValueList{"N22"}}, {"times", ValueList{4}}};
    return cells.values;
}

// N22 is always in view, so the added prize is won again in each game and the bonus could not come
// to an end.
ValueMap sevenCellsWithoutEnd()
{
    ValueMap cells = sevenCells();
    cells["paytable"].editList().push_back(
        ValueMap{{"SCATTER", ValueMap{{"symbols", ValueList{"N22"}}, {"prizes", ValueList{1}}}}});
    return cells;
}

// The nine cells of the grid get the same wheel. When only 2.5 has a weight, a full board pays 9 *
// 250.
ValueMap wheels(const std::string& each)
{
    return {{"feature",
             ValueMap{{"window", ValueMap{{"width", 3}, {"height", 3}}},
                      {"Prizes", ValueList(9, each)}}}};
}

// The strip decides whether the reel wins: three "A" pay 7 bets on the middle row and a scatter
// prize besides, while a strip of "B" gives nothing.
ValueMap giant(const std::string& strip)
{
    return reelsOf(machineOf("A,B", {strip}), 1, 3, 2)
        .withPrize("A", "A", {7})
        .withPrize("SCATTER", "A", {3, 3, 3})
        .values;
}

// The name becomes part of the test's name, so it must be unique and made of letters, digits and
// underscores. Paid covers the whole round, the spin that brings the bonus included.
struct Case {
    const char* name;
    const char* title;
    TestDefinition definition;
    Value before; // in the pots
    std::int64_t paid;
    std::int64_t left; // in all of them
};

std::vector<Case> cases()
{
    // The bet of 100 adds a tenth of itself before the pot is won or left, which makes 710.
    const ValueMap one{{potsKey, 700}};
    // The bet adds 1, 2 and 3 coins, so the pots stand at 1001, 2002 and 3003. If the second is
    // won, 4004 is left.
    const ValueMap three{{potsKey, ValueList{1000, 2000, 3000}}};
    const ValueMap red{{"multipliers", "(x2:0,x50:1,x5:0):1"}};
    // The draws give 700, then 2000 with the second pot, and then the end. Two boards repeat both
    // amounts, but the pot is paid once.
    const ValueMap steps = drawing({"CR1#1", "J2#1", "EOB#1"});
    // The sums are written as they come about. Doors 1 to 9 add up to 45 bets, or 4500; two doors
    // of 3 give 600 before the third pick ends the bonus. The Easter pot grows by a tenth of the
    // 200 won, from 700 to 720.
    return {
        {"WinAllPaysEveryDoorOnce",
         "bp",
         doors("1,2,3,4,5,6,7,8,9", "CC,CC,CC,CC,WA,WA,WA,WA,WA"),
         {},
         4500,
         0},
        {"TheEndDoorPaysNothingAndWaitsForTheThirdPick",
         "dp",
         doors("3,3,3,3,3,3,3,3,3", "CC,CC,EB,EB,EB,EB,EB,EB,EB"),
         {},
         600,
         0},
        {"RedWinsThePotFromTheMinimumBet", "da", gated(red, 100), one, 5000 + 710, 0},
        {"RedLeavesThePotBelowTheMinimumBet", "da", gated(red, 101), one, 5000, 710},
        {"TheJackpotItemsWinThePotFromTheMinimumBet", "jj", gated(onlyJackpots(), 100), one,
         5000 + 710, 0},
        {"TheJackpotItemsOnlyMultiplyBelowTheMinimumBet", "jj", gated(onlyJackpots(), 101), one,
         5000, 710},
        {"TwoReelsPayTheirOwnPots", "lu", potsOnReels(), three, 1000 + 1001 + 3000 + 3003, 2002},
        {"TheEasterPotHoldsATenthOfTheWinThatBroughtIt", "el",
         starting("S,Z", {{"prizes", "4,4,4"}, {"actions", "JJ,JJ,JJ"}})
             .withPrize("S", "S", {0, 0, 2}),
         ValueMap{{"accumulated_credits", 700}}, 200 + 4 * 500 + 720, 0},
        {"FurtherCellsOfAPotPayItsBase", "aol", sixCoins(), three, 6 * 200 + 12 * 500 + 2002, 4004},
        {"EachDrawTakesTheNextStep", "co", starting("A,B,C,D,Z,S", steps), three, 700 + 2000 + 2002,
         4004},
        {"EachBoardBeginsWithTheFirstStep", "lol", starting("A,B,C,D,Z,S", steps, 2), three,
         2 * (700 + 2000) + 2002, 4004},
        {"TheCentreCellAddsItsPot", "ja", starting("A,S,Z", sevenCells()), three, 600 + 4000 + 2002,
         4004},
        {"AFullBoardOfWheelsEnds",
         "kos",
         starting("A,S,Z", wheels("0:0,2.5:1,0:0,9:0")),
         {},
         9 * 250,
         0},
        {"AnEmptyGridStillLocksThreeAndLeavesThePot", "rcr", eighteenCells("0:100000000,2:1"), one,
         3 * 200, 710},
        {"AFullGridAddsThePot", "rcr", eighteenCells("0:0.000001,2:1000000000"), one,
         18 * 200 + 5000 + 710, 0},
        {"EachFreeGamePaysItsWaysThroughTheGrid", "le", nineCells("A"), {}, 5 * 9 * 200, 0},
        {"TheGiantReelSpinsOnceWhateverItWins", "gh", starting("S,Z", giant("A,A,A")), {}, 700, 0},
    };
}

class BonusPayouts: public AtOwnDefinition, public testing::WithParamInterface<Case> {};

TEST_P(BonusPayouts, AreAsWorkedOutByHand)
{
    const Case& expected = GetParam();
    ASSERT_TRUE(open(expected.title, expected.definition));
    frames(4, 0.5f);
    // The sequence comes first, so that 100 is one of the bets when it is chosen.
    Game::sharedGame().setBetSequence({1, 100});
    machine->setBetPerLine(100);
    // The definitions leave nothing to chance that matters, so other seeds must give the same
    // sums.
    for (int seed = 1; seed <= 3; ++seed) {
        // The pots are put back before each round, since the one before has raised or emptied
        // them.
        reels().setGameState(expected.before);
        const auto stop = [](ZDReelsNode& reels) {
            // A stop is needed for each reel, and the titles differ in width: most here have three
            // reels, sixCoins() has six.
            reels.getSlot()->forceReelPosition(std::vector(reels.visualWindowWidth(), 0));
        };
        const Round round = play(startWith(seed, stop), {.step = 0.5f});
        ASSERT_TRUE(round.cameToRest);
        EXPECT_EQ(round.bet, 100);
        EXPECT_EQ(round.paid, expected.paid);
        EXPECT_EQ(coinsInPots(round.storedAfter), expected.left);
    }
}

INSTANTIATE_TEST_SUITE_P(, BonusPayouts, testing::ValuesIn(cases()),
                         [](const auto& each) { return each.param.name; });

using FreeGamesOnCells = AtOwnDefinition;

// The last cell now holds a "B" at one place of four, so the number of games depends on the seed.
// The test counts the messages that announce two more and works out the pay from them, which ties
// the announced games to those played.
TEST_F(FreeGamesOnCells, ThoseThatTheyAnnounceAsWonArePlayed)
{
    ASSERT_TRUE(open("le", nineCells("A,A,A,B")));
    const std::string twoMore = fillText(LocalizedString("FREE_SPINS_MORE_MSG"), {2});
    int announcedInAll = 0;
    for (int seed = 1; seed <= 5; ++seed) {
        int announced = 0;
        bool wasShown = false;
        const auto read = [&] {
            const bool shown
                = machine->messageWindow()->getMessage().find(twoMore) != std::string::npos;
            // A message stays for several frames and counts only in the first of them. Two
            // announcements need a frame without it between them to count as two.
            announced += shown && !wasShown;
            wasShown = shown;
            return true;
        };
        const auto stop = [](ZDReelsNode& reels) { reels.getSlot()->forceReelPosition({0, 0, 0}); };
        const Round round = play(startWith(seed, stop), {.step = 0.25f, .watch = read});
        // Five games and one announcement make 7 games of 9 ways at 2 bets, so 126 bets.
        EXPECT_EQ(round.paid, (5 + 2 * announced) * 9 * 2 * round.bet);
        announcedInAll += announced;
    }
    // If no seed brought further games, the sums above would have held without testing them.
    EXPECT_GT(announcedInAll, 0);
}

class UnplayableBonus: public AtOwnDefinition,
                       public testing::WithParamInterface<std::pair<const char*, TestDefinition>> {
};

// The definition has to be refused on opening, before a player could start a bonus that has no end
// or no prize.
TEST_P(UnplayableBonus, KeepsItsTitleShut)
{
    EXPECT_FALSE(open(GetParam().first, GetParam().second));
}

// The title names the test, so it can appear only once in this list. With "B" as the only symbol
// of the last cell, for example, each free game would win two more and the round would go on
// forever.
INSTANTIATE_TEST_SUITE_P(
    , UnplayableBonus,
    testing::Values(std::pair("bp", doors("1,1,1,1,1,1,1,1,1", "CC,CC,CC,CC,CC,CC,CC,UP,EB")),
                    std::pair("co", starting("A,B,C,D,Z,S", drawing({"EOB#1", "CR1#1,EOB#0"}))),
                    std::pair("gh", starting("S,Z", giant("B,B,B"))),
                    std::pair("ja", starting("A,S,Z", sevenCellsWithoutEnd())),
                    std::pair("kos", starting("A,S,Z", wheels("0:1,2:1,3:1"))),
                    std::pair("le", nineCells("B"))),
    [](const auto& each) { return each.param.first; });

}
