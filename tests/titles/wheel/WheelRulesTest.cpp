// What the titles' wheels pay. Weights leave them few ways to turn, or only one.

#include "platform/android/CurrentDevice.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PrizeAction.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "stage/device/Files.h"
#include "tests/support/players/Player.h"
#include "tests/wheels/AtWheel.h"
#include "titles/common/StoredState.h"

#include <bit>

namespace {

constexpr const char* potKey = "accumulated_jackpot_credits";

// Opens a machine with a changed definition, forces the stops that a test needs and plays one
// round to its end. The tests then compare the round's extra coins and the stored pots with sums
// worked out by hand.
class WheelRules: public Player {
protected:
    // The shipped machine with other keys in its "bonus" and beside it, at 10 coins a line.
    bool open(const std::string& code, const ValueMap& inBonus, const ValueMap& beside = {})
    {
        const int id = game->gameForShortName(code);
        // A definition left by an earlier open() is deleted first, so that sitting down loads the
        // shipped one. Without this the changes of several calls would pile up, and a refused
        // definition would spoil the next call.
        const std::string file = udocs(game->gameName(id) + "-math.plist");
        std::filesystem::remove(file);
        EXPECT_TRUE(sitDown(id));
        // A copy, because it is still needed after leave().
        ValueMap definition = reels().mathInfo();
        leave();
        ValueMap bonus = definition["bonus"].asMap();
        // Only the given keys are replaced; the rest of the bonus stays as shipped.
        for (const auto& [key, value] : inBonus)
            bonus[key] = value;
        definition["bonus"] = bonus;
        for (const auto& [key, value] : beside)
            definition[key] = value;
        std::filesystem::create_directories(udocs(""));
        stage::files().writeMap(file, definition);
        // Sitting down again is what reads the changed file. False means that the machine refused
        // the definition, which the last test relies on; the bet is then left alone.
        if (!sitDown(id))
            return false;
        machine->setBetPerLine(10);
        return true;
    }

    Round playWhere(const std::function<bool()>& fits, int seed = 1,
                    const std::function<bool()>& watch = {})
    {
        // A failed ASSERT in a lambda leaves only the lambda. The round is still played, with
        // whatever stops it has, and the test is marked as failed.
        const auto arrange = [&](ZDReelsNode& at) { ASSERT_TRUE(at.forceStops(fits, 1, 200'000)); };
        const Round round = play(startWith(seed, arrange), {.step = 0.5f, .watch = watch});
        EXPECT_TRUE(round.cameToRest);
        return round;
    }

    // Looks at what a prize does and not at its name, so it serves all titles whatever they call
    // their bonus line.
    bool startsBonus() const
    {
        return std::ranges::any_of(slot().getMatchedPrizes()->prizes(), [](const auto* prize) {
            return prize->action->kind() == PrizeAction::Bonus;
        });
    }
    Round playWheel(int seed = 1, const std::function<bool()>& watch = {})
    {
        return playWhere([this] { return startsBonus(); }, seed, watch);
    }

    // All that the wheel pays in so many rounds.
    std::set<std::int64_t> wheelWins(int rounds)
    {
        // Equal wins fall together, so the tests compare which amounts occur and not how often.
        std::set<std::int64_t> wins;
        for (int seed = 1; seed <= rounds; ++seed)
            wins.insert(playWheel(seed).extraCoins());
        return wins;
    }

    std::int64_t stored(const char* key) const { return storedValue(reels(), key).asInt64(); }

    // Every entry gets a comma in front, so the result is meant to follow a first entry: "x2" and
    // repeated("x2", 2) make "x2,x2,x2". Zero times gives an empty string.
    static std::string repeated(const std::string& entry, int times)
    {
        std::string list;
        while (times-- > 0)
            list += "," + entry;
        return list;
    }
};

TEST_F(WheelRules, CloversAddToAMultiplierOfOneAndTheFirstNumberEndsTheWheel)
{
    // Only the 7 and one x3 have a weight. The 7 at once pays 70; after one x3 the multiplier is 1
    // + 3 = 4 and the win 280, after two it is 7 and the win 490. Each step adds 210, hence the
    // remainder below.
    ASSERT_TRUE(
        open("ls", {{"WoFPrizes", "x1:0,x1:0,7:1,9:0,x2:0,x2:0,9:0,9:0,x3:0,x3:1,9:0,9:0"}}));
    const auto wins = wheelWins(12);
    EXPECT_TRUE(wins.contains(70) && wins.contains(280));
    for (const std::int64_t win : wins)
        EXPECT_EQ(win % 210, 70) << "is not 70 times 1, 4, 7, ...";
}

TEST_F(WheelRules, EachLandingPaysOnceMoreThanTheLastUntilAnEmptiedSliceComes)
{
    // At a total bet of 100: one of the two slices, or both in either order.
    ASSERT_TRUE(
        open("wh",
             {{"WoFPrizes", "(50,20" + repeated("9:0", 8) + "):1;(1" + repeated("1", 9) + "):0"}}));
    // The second landing counts double: 20 and then 50 gives 2000 + 2 * 5000, while 50 and then 20
    // gives 5000 + 2 * 2000. Landing on the same slice again ends the bonus with the first amount
    // alone.
    EXPECT_EQ(wheelWins(30), (std::set<std::int64_t>{2000, 5000, 5000 + 4000, 2000 + 10'000}));
}

TEST_F(WheelRules, TheSliceJustWonGrowsWhileTheOthersEndTheBonus)
{
    // Only the first slice stays, and gives 2, 5, 8, ... total bets of 100.
    ASSERT_TRUE(
        open("rir", {{"WoFPrizes", "x2" + repeated("x2", 7)}, {"Increments", "-1:1000000,3:1"}}));
    const auto wins = wheelWins(30);
    EXPECT_TRUE(wins.contains(200) && wins.contains(700));
    // The landings add up: 200, then 500 more, then 800, then 1100. The test asks for the first
    // two sums and allows no others than these four.
    EXPECT_TRUE(std::ranges::includes(std::set<std::int64_t>{200, 700, 1500, 2600}, wins));
}

TEST_F(WheelRules, TheSlicesBelowTheLitMarkersAddUp)
{
    // Each slice is a different power of two, so the sum tells how many slices went into it. x2,
    // x8 and x32 give 42, which has three bits set; a slice counted twice would leave fewer.
    ASSERT_TRUE(open("sv",
                     {{"WoFPrizes", "x1,x2,x4,x8,x16,x32,x64,x128"},
                      {"WoFMultiplier", 3},
                      {"WoFMarkersWeights", "0,0,1"}}));
    for (int seed = 1; seed <= 5; ++seed) {
        std::int64_t shown = 0;
        const auto addUp = [&] {
            const stage::Node* ring = nodeNamed(machine.get(), "Outer Wheel container");
            if (!ring)
                return true;
            const stage::Node* disc = nodeNamed(machine.get(), "Wheel container");
            // Starts afresh in every frame, so what remains is the last reading before the ring
            // disappeared and not a sum over frames.
            shown = 0;
            // Behind the ring's four quarters each marker has four pictures; the last is its light.
            for (std::size_t light = 7; light < ring->getChildren().size(); light += 4) {
                // Children 0 to 3 are the quarters and 4 to 7 the first marker, which puts the
                // lights at 7, 11, 15 and so on. A marker's rotation is relative to the ring, so
                // the two are added to find the slice below it.
                const auto& marker = ring->getChildren()[light];
                const std::string text = textAt(disc, ring->getRotation() + marker->getRotation());
                if (marker->isVisible() && !text.empty())
                    shown += utils::atoi(text.substr(1));
            }
            return true;
        };
        const Round round = playWheel(seed, addUp);
        EXPECT_EQ(std::popcount(static_cast<unsigned>(shown)), 3);
        // Total bet of 100 times the multiplier of 3 set above: 42 shown pays 12,600.
        EXPECT_EQ(round.extraCoins(), 10 * 3 * 10 * shown);
    }
}

TEST_F(WheelRules, AMultiplierSlicePaysTheWinOfItsSpinAgain)
{
    const std::pair<const char*, std::string> wheels[]
        = {{"zk", "x7" + repeated("x2:0", 11)}, {"ci", "90x:0,7x" + repeated("2x:0", 6)}};
    for (const auto& [code, slices] : wheels) {
        ASSERT_TRUE(open(code, {{"WoFPrizes", slices}})) << code;
        const Round round = playWheel();
        // A spin without a win would make the next check 0 = 7 * 0, which proves nothing.
        EXPECT_GT(round.playWins.front(), 0) << code;
        EXPECT_EQ(round.extraCoins(), 7 * round.playWins.front()) << code;
        leave();
    }
}

TEST_F(WheelRules, TheLargestMultiplierIsThePotAndNeedsTheMinimumBet)
{
    ASSERT_TRUE(open("ci", {{"WoFPrizes", "90x:1000000,7x" + repeated("2x:0", 6)}},
                     {{"MinimumBet", 100}, {"PotContribution", 0.5}}));
    storeValue(reels(), potKey, 1000);
    machine->setBetPerLine(5);
    const Round low = playWheel();
    // Despite its weight the 90x does not come up at a total bet of 50, and the 7x pays instead.
    // The pot still takes its half of the bet, 25.
    EXPECT_EQ(low.extraCoins(), 7 * low.playWins.front());
    EXPECT_EQ(stored(potKey), 1025);

    machine->setBetPerLine(10);
    // The bet of 100 adds 50 before the wheel pays, so the pot stands at 1075 when it is won on
    // top of the 90 bets.
    EXPECT_EQ(playWheel().extraCoins(), 90 * 100 + 1075);
    EXPECT_EQ(stored(potKey), 0);
}

TEST_F(WheelRules, AFullBarPaysAShareOfOnePotAndEmptiesTheSecondaryOne)
{
    struct Case {
        std::string slices;
        std::int64_t paid;
        std::int64_t mainPotAfter;
    };
    // The bet of 50 brings the pots to 12,000 and 800.
    for (const Case& each : {Case{"JJ100:0,JC50" + repeated("JC9:0", 6), 400, 12'000},
                             Case{"XX1,JC9:0,JJ75" + repeated("JC9:0", 6), 9000, 800}}) {
        // JC50 takes half of the secondary pot, 400 of 800, and leaves the main one alone. JJ75
        // takes three quarters of the main pot, 9000 of 12,000, after which the main pot holds the
        // 800 of the secondary one.
        ASSERT_TRUE(open("cm", {{"WoFPrizes", each.slices}},
                         {{"PotContribution", 0.75},
                          {"PotContributionSecondary", 0.25},
                          {"CoinsToAccumulate", 20}}));
        // One coin short of a full bar, and symbol 1 in the centre brings it. The running bar
        // keeps its length of 3; the 20 from the definition applies once it has been emptied.
        reels().setGameState(ValueMap{{"max_coins", 3},
                                      {"accumulated_coins", 2},
                                      {potKey, 11'975},
                                      {"accumulated_prize_credits", 788}});
        const Round round = playWhere([this] { return slot().window().symbolAt(1, 2) == 1; });
        EXPECT_EQ(round.extraCoins(), each.paid);
        EXPECT_EQ(stored(potKey), each.mainPotAfter);
        EXPECT_EQ(stored("accumulated_prize_credits"), 0);
        EXPECT_EQ(stored("accumulated_coins"), 0);
        EXPECT_EQ(stored("max_coins"), 20);
        leave();
    }
}

TEST_F(WheelRules, TheJackpotSymbolChoosesThePotWhichHasThisBetsShareInIt)
{
    ASSERT_TRUE(open("vud", {}, {{"PotContributions", "0.5,0.5,0.5,0.5,0.5"}}));
    storeValue(reels(), potKey, ValueList{100, 200, 300, 400, 500});
    const Round round = playWhere([this] { return slot().window().symbolAt(0, 2) >= 7; });
    // Symbols 7 to 11 stand for pots 0 to 4. With symbol 9 it is pot 2, which pays 300 + 15; the
    // others keep their 15 as well.
    const int pot = slot().window().symbolAt(0, 2) - 7;
    ASSERT_TRUE(pot >= 0 && pot < 5);
    EXPECT_EQ(round.extraCoins(), 100 * (pot + 1) + 15);
    const ValueList left = storedValue(reels(), potKey).asList();
    for (int each = 0; each < 5; ++each)
        EXPECT_EQ(left[each].asInt(), each == pot ? 0 : 100 * (each + 1) + 15);
}

TEST_F(WheelRules, TheGamesOfASlicePayItsMultiplierTimesThePlainOnes)
{
    std::vector<std::vector<std::int64_t>> wins;
    for (const std::string slice : {"FG12", "FG12x3"}) {
        ASSERT_TRUE(open("cp", {{"WoFPrizes", slice + repeated("5:0", 21)}}));
        // Both wheels are played with the same seed, so the free games can be compared one by one.
        // Entry 0 is the spin that won the wheel, which leaves the games at 1 to 12.
        wins.push_back(playWheel().playWins);
        leave();
    }
    ASSERT_GE(std::min(wins[0].size(), wins[1].size()), 13u);
    EXPECT_GT(*std::max_element(wins[0].begin() + 1, wins[0].begin() + 13), 0);
    for (int game = 1; game <= 12; ++game)
        EXPECT_EQ(wins[1][game], 3 * wins[0][game]) << "game " << game;
}

TEST_F(WheelRules, AWheelThatCannotBePlayedKeepsItsMachineShut)
{
    EXPECT_FALSE(open("rir", {{"Increments", "1:5,2:5"}})) << "never ends";
    EXPECT_FALSE(open("ls", {{"WoFPrizes", "30:0" + repeated("x1", 11)}})) << "only clovers";
    // Every third of the twelve slices gives another turn, so three pointers side by side have one
    // of them in each position.
    const ValueMap alwaysAgain{{"WoFPrizes", "s,1,2" + repeated("s,1,2", 3)}};
    EXPECT_TRUE(open("dud", {}, {{"bonus2", alwaysAgain}})) << "two pointers can miss every third";
    EXPECT_FALSE(open("dud", {}, {{"bonus3", alwaysAgain}})) << "three cannot";
    EXPECT_FALSE(open("wh", {{"WoFPrizes", "(1,2,3):1"}})) << "three slices of ten";
    EXPECT_FALSE(open("cm", {{"WoFPrizes", "JJ1,JJ1" + repeated("JC9", 6)}})) << "two main pots";
    EXPECT_FALSE(open("ci", {{"WoFPrizes", "90x" + repeated("2x:0", 7)}})) << "only the pot";
    EXPECT_FALSE(open("sv", {{"WoFMarkersWeights", "0"}})) << "no marker";
    EXPECT_FALSE(open("bmm", {}, {{"wheels", ValueList{"2,3,4,5"}}})) << "no face with 10";
}

}
