// What one round pays and leaves in the pots, at the titles whose own rules decide that. Each plays
// a small definition at 100 coins a line, with all reels stopped at the start of their strips.

#include "base/Strings.h"
#include "game/ZumoraDovelGame.h"
#include "platform/android/CurrentDevice.h"
#include "slot/engine/Game.h"
#include "slot/engine/Slot.h"
#include "stage/device/Files.h"
#include "tests/support/AtMachine.h"
#include "tests/support/GuestTitle.h"
#include "tests/support/players/ImpatientPlayer.h"
#include "tests/support/players/TestMachine.h"
#include "titles/common/StoredState.h"
#include "ui/buttons/ButtonSprite.h"

#include <filesystem>

namespace {

constexpr const char* potsKey = "accumulated_jackpot_credits";

// "Z" wins nothing.
std::string inCentre(const std::string& symbol) { return "Z,Z," + symbol + ",Z,Z,Z"; }
// The same symbol at all six places of a strip, so a reel shows nothing else wherever it stops.
std::string allOver(const std::string& symbol)
{
    return componentsJoinedByString(std::vector(6, symbol), ",");
}

// As many reels as there are strips. The paytable starts as an empty list, so a round pays by the
// prizes that its own case adds, and withScatter has a list to append to.
TestDefinition machineOf(const std::string& names, const std::vector<std::string>& strips)
{
    return TestDefinition(strips).with("SymbolNames", names).with("paytable", ValueList{});
}

// Anywhere in view, for exactly so many symbols.
TestDefinition withScatter(TestDefinition machine, const std::string& name,
                           const ValueList& symbols, int count, int pay, const std::string& set)
{
    // The place in the list is the number of symbols: for a count of 6 and a pay of 50 it is 0, 0,
    // 0, 0, 0, 50, so five symbols pay nothing. The count must be at least 1, since back() needs
    // an element.
    ValueList pays(count, 0);
    pays.back() = pay;
    const ValueMap prize{{"symbols", symbols},
                         {"prizes", pays},
                         {"distribution", "Scatter"},
                         {"set", set},
                         {"maxMultiplierPerReel", 1}};
    // The machine came in by value, so the caller's definition stays as it was and calls can be
    // nested to add several scatters.
    machine.values["paytable"].editList().push_back(ValueMap{{name, prize}});
    return machine;
}

// Free games on the other machine.
TestDefinition leadingTo(const std::string& names, const TestDefinition& game, int games = 1)
{
    // Three S on the centre line start the free games, as many as the third number of the prize
    // says. The other machine travels whole, with strips and prizes of its own, under the key
    // "bonus".
    return machineOf(names, std::vector(3, inCentre("S")))
        .withPrize("BONUS", "S", {0, 0, games})
        .with("bonus", game.values);
}

// The shares differ, 2 and 3 coins of a bet of 100, so that a mix-up of the two pots shows in the
// sums. The pay of the mini line is left open, because the cases try it on both sides of a big
// win: 21 takes the pot along and 20 doesn't.
TestDefinition twoPots(const std::string& strip, int miniPay)
{
    return machineOf("A,MAXI,MINI,Z", std::vector(3, strip))
        .withPrize("A", "A", {0, 0, 1})
        .withPrize("JACKPOT MAXI", "MAXI", {0, 0, 100})
        .withPrize("JACKPOT MINI", "MINI", {0, 0, miniPay})
        .with("PotContributionMaxi", 0.02)
        .with("PotContributionMini", 0.03);
}

// Symbol 2 may release the pot.
TestDefinition chancePot(const std::vector<std::string>& strips, int minimumBet = 100)
{
    // The bet is 100 on one line, so the default minimum is just met and a minimum of 500 is
    // missed. A share of 0.015 makes 1.5 coins, of which the pot gets 1; the base prize of 8 comes
    // to 800 coins.
    return machineOf("A,KEY,Z", strips)
        .withPrize("A", "A", {0, 0, 1})
        .with("SymbolToAccumulate", "KEY")
        .with("MinimumBet", minimumBet)
        .with("PotContribution", 0.015)
        .with("BasePrize", 8)
        .with("InitialChance", 10)
        .with("ChanceStep", 3);
}

// Three dynamites in each of so many games, which have a line more than the bet.
TestDefinition dynamiteGames(int games)
{
    // The paid play has one line and costs 100, so it adds 1 coin to the pot (0.015 of 100, cut to
    // a whole number). Each free game pays 1 times 100 on two lines, 200 coins: four games make
    // 800 and three make 600. The pot grows from 1000 to 1001 in both cases, which shows that the
    // free games add nothing to it.
    const std::string names = "A,TNT,C,D,E,Z,S";
    const TestDefinition game
        = machineOf(names, std::vector(3, allOver("TNT")))
              .withPrize("TNT", "TNT", {0, 0, 1})
              .with("paylines", "448,56")
              .with("cumulative", ValueMap{{"prizes", ValueList{"3:5", "10:50"}}});
    return leadingTo(names, game, games).with("PotContributions", "0.015,0.02");
}

// A share of 0.2 adds 20 coins at a bet of 100, so a pot of 700 becomes 720 whether or not the
// play brings a point. With 4 points stored, one more reaches the 5 that are needed.
TestDefinition nymphs(const std::vector<std::string>& strips)
{
    return machineOf("A,N1,N2,N3,Z", strips)
        .withPrize("A", "A", {0, 0, 1})
        .with("PotContribution", 0.2)
        .with("CoinsToAccumulate", 5);
}

// Two free games whose symbols stand on three rows; in a line they show 5, 5 and the major pot.
TestDefinition slidingPrizes()
{
    // The three symbols stand in the top, centre and bottom row of their reels, so no line holds
    // them unless they slide. I1 shows 5, which is 500 coins at this bet, and I2 stands for the
    // second pot, whose base of 50 adds 5000.
    const std::string names = "A,Z,C,D,S,I1,I2";
    const ValueMap line{{"symbols", ValueList{"I1", "I2"}}, {"prizes", ValueList{0, 0, 1}}};
    const TestDefinition game = machineOf(names, {"Z,I2,Z,Z,Z,Z", inCentre("I1"), "Z,Z,Z,I1,Z,Z"})
                                    .with("paytable", ValueList{ValueMap{{"RERARAD ARO", line}}})
                                    .with("NudgeSymbol", "I1,I2");
    return leadingTo(names, game, 2)
        .with("PotContributions", "0.01,0.02,0.03")
        .with("PotBases", "10,50,200")
        .with("feature", ValueMap{{"I1", "5:1"}, {"I2", "J2:1"}});
}

// One round: the title and its small definition, what is stored before the bet, the coins that the
// whole round must pay, and what must be stored afterwards.
struct Case {
    // Becomes the last part of the test's name, so it must be unique and made of letters and
    // digits.
    const char* name;
    const char* reelsClass;
    // The beginning of the file name under which the definition is written, so it has to fit the
    // reels class.
    const char* asset;
    TestDefinition definition;
    ValueMap before;
    // All winnings, including those of the free games, without the bet being taken off.
    std::int64_t paid;
    // Only the keys named here are compared; a key left out may hold anything.
    ValueMap after;
};

std::vector<Case> cases()
{
    // Three clearly different sums, so that the coins paid tell which pot was won.
    const ValueMap filled{{potsKey, ValueList{1000, 2000, 3000}}};
    const auto pots = [](int first, int second, int third) {
        return ValueMap{{potsKey, ValueList{first, second, third}}};
    };
    const auto maxiMini = [](int maxi, int mini) {
        return ValueMap{{"accumulated_jackpot_maxi_credits", maxi},
                        {"accumulated_jackpot_mini_credits", mini}};
    };
    // At a bet of 100 these add 1, 2 and 3 coins, so the filled pots stand at 1001, 2002 and 3003
    // when a play is paid. Where free games feed them too, the shares add up: after three plays
    // the first pot holds 1003.
    const std::string shares = "0.01,0.02,0.03";
    const std::string tickets = "A,Z,C,D,E,F,G,S,GRAND,MAJOR,MINOR";
    const std::string coins = "A,Z,C,D,E,F,S,FG,I1,J1,J2,J3";
    const std::string nothing = allOver("Z");
    // With the reels stopped at 0, the places 1, 2 and 3 of a strip are in the top, centre and
    // bottom row, while places 0 and 4 are out of view.
    const std::string onTop = "Z,KEY,Z,Z,Z,Z";
    // What a title with a chancePot stores. The pot has a key of its own for each of the two
    // titles, while the count's key is made from the thing: "key" gives chest_prize and key_count,
    // "sword" gives sword_prize and sword_count. With oneIn at 1 the release is sure; at
    // 2'000'000'003 it practically never happens, and a key that counts lowers it by the step of 3
    // to 2'000'000'000.
    const auto chance = [](const std::string& thing, int prize, int count, int oneIn) {
        return ValueMap{{thing == "key" ? "chest_prize" : "sword_prize", prize},
                        {thing + "_count", count},
                        {"current_chance", oneIn}};
    };
    // Points and pot are stored apart, so a case can tell a pot that only grew from a point that
    // was won.
    const auto points = [](int count, int prize) {
        return ValueMap{{"accumulated_jackpot_points", count}, {potsKey, prize}};
    };

    // The sums are left in parts to show where the coins come from: a line or scatter pays its
    // number times 100, and a pot pays what was stored plus its share of the bet. In the second
    // pot's badge case, 2500 is the number 25 shown, 5000 the base of 50, and 2002 the pot. Two
    // paylines double the bet and thus the shares: 0.02 of 200 takes a pot from 50 to 54. The
    // average bet in the case of the sure step is (60 + 100) / 4 = 40, as this play is counted
    // too, and the base of 7 makes 280 of it.
    return {
        {"ASureKeyPaysTheChestWithItsBase", "ZDZedivavAzediReelsNode", "zedivavazedi",
         chancePot({nothing, nothing, inCentre("KEY")}), chance("key", 700, 3, 1), 701 + 800,
         chance("key", 0, 0, 10)},
        {"TwoKeysCountOnceAndRaiseTheChance", "ZDZedivavAzediReelsNode", "zedivavazedi",
         chancePot({inCentre("KEY"), nothing, inCentre("KEY")}), chance("key", 7, 1, 2'000'000'003),
         0, chance("key", 8, 2, 2'000'000'000)},
        {"AKeyOffTheCentreRowDoesntCount", "ZDZedivavAzediReelsNode", "zedivavazedi",
         chancePot({nothing, nothing, onTop}), chance("key", 7, 3, 1), 0, chance("key", 8, 3, 1)},
        {"BelowTheMinimumTheChestStaysAsItIs", "ZDZedivavAzediReelsNode", "zedivavazedi",
         chancePot({nothing, nothing, inCentre("KEY")}, 500), chance("key", 7, 3, 1), 0,
         chance("key", 7, 3, 1)},

        {"ASwordCountsInAnyRow", "ZDVudidUvIrezorozoReelsNode", "vudiduvirezorozo",
         chancePot({nothing, onTop, nothing}), chance("sword", 700, 3, 1), 701 + 800,
         chance("sword", 0, 0, 10)},
        {"BelowTheMinimumTheSwordsPotOnlyGrows", "ZDVudidUvIrezorozoReelsNode", "vudiduvirezorozo",
         chancePot({nothing, onTop, nothing}, 500), chance("sword", 7, 3, 1), 0,
         chance("sword", 8, 3, 1)},

        {"TwelveDynamitesPayThePotThatOnlyTheBetHasFed",
         "ZDRuviZiravReelsNode",
         "ruvizirav",
         dynamiteGames(4),
         {{potsKey, 1000}},
         800 + 5000 + 1001,
         {{potsKey, 0}}},
        {"NineDynamitesLeaveThePot",
         "ZDRuviZiravReelsNode",
         "ruvizirav",
         dynamiteGames(3),
         {{potsKey, 1000}},
         600,
         {{potsKey, 1001}}},

        {"TheLastPointPaysThePot", "ZDReruroRuvavaReelsNode", "reruroruvava",
         nymphs({"Z,N3,Z,N1,Z,Z", nothing, inCentre("N2")}), points(4, 700), 720, points(0, 0)},
        {"TwoNymphsTwiceAndOneOutOfViewAreNoPoint", "ZDReruroRuvavaReelsNode", "reruroruvava",
         nymphs({"N3,N1,N2,Z,N3,Z", inCentre("N1"), inCentre("N2")}), points(4, 700), 0,
         points(4, 720)},

        {"TheLaterPureLineWinsItsSymbolsPot",
         "ZDVedizeVuvorReelsNode",
         "vedizevuvor",
         machineOf("W,B,C,D,E,Z", std::vector(3, std::string("Z,E,C,Z,Z,Z")))
             .withPrize("C", "C", {0, 0, 9})
             .withPrize("E", "E", {0, 0, 4})
             .with("paylines", "448,56")
             .with("PotContributions", "0,0,0.01,0,0.02"),
         {{potsKey, ValueList{10, 20, 30, 40, 50, 60}}},
         900 + 400 + 54,
         {{potsKey, ValueList{10, 20, 32, 40, 0, 60}}}},

        {"SixOfSymbolTwoWinTheThirdPot", "ZDRozezuduzReelsNode", "rozezuduz",
         withScatter(machineOf("A,P,C,D,Z", {allOver("P"), nothing, allOver("P")})
                         .withPrize("A", "A", {0, 0, 1}),
                     "JACKPOT J3", {"P"}, 6, 50, "POTS")
             .with("PotContributions", shares),
         filled, 5000 + 3003, pots(1001, 2002, 0)},

        {"NineScattersWinTheFirstPot", "ZDRadoruvOdodirReelsNode", "radoruvododir",
         withScatter(machineOf("A,B,C,D,E,F,Z,P", std::vector(3, allOver("P")))
                         .withPrize("A", "A", {0, 0, 1}),
                     "JACKPOT 1", {"P"}, 9, 50, "POTS")
             .with("PotContributions", shares),
         filled, 5000 + 1001, pots(0, 2002, 3003)},

        // Each of the three plays feeds the pots; the first game has won the major one.
        {"PrizesSlideIntoALineButNotInTheLastGame", "ZDRaruvazuZuvaduReelsNode", "raruvazuzuvadu",
         slidingPrizes(), filled, 500 + 500 + 5000 + 2004, pots(1003, 2, 3009)},

        {"TwoLinesOfWildsWinThePotOnceWithATenthOfTheirPay",
         "ZDDurizezidUrIduvReelsNode",
         "durizeziduriduv",
         machineOf("W,Z", std::vector(3, allOver("W")))
             .withPrize("W", "W", {0, 0, 50})
             .with("paylines", "448,56")
             .with("PotContributions", 0.1),
         {{potsKey, 700}},
         10'000 + 700 + 1000,
         {{potsKey, 0}}},

        {"TwoFullReelsWinTheMajorPot", "ZDVarozaRazizad2ReelsNode", "varozarazizad2",
         withScatter(
             machineOf("A,J1,J2,J3,Z",
                       {allOver("J1"), allOver("Z"), allOver("Z"), allOver("J2"), allOver("Z")}),
             "JACKPOT J2", {"J1", "J2"}, 6, 20, "POTS")
             .withPrize("A", "A", {0, 0, 1})
             .with("window", ValueMap{{"width", 5}, {"height", 5}, {"mask", 0xFFFE0}})
             .with("paylines", "31744")
             .with("PotContributions", shares),
         filled, 2000 + 2002, pots(1001, 0, 3003)},

        {"ASureStepPaysTheBaseAtTheAverageBet",
         "ZDRoderArovazavReelsNode",
         "roderarovazav",
         machineOf("A,B,C,D,E,F,G,H,I,Z,S,SPECIAL",
                   {inCentre("SPECIAL"), allOver("Z"), allOver("Z")})
             .withPrize("A", "A", {0, 0, 1})
             .with("bonus", TestDefinition(std::vector(3, allOver("A"))).values)
             .with("PotContributions", shares)
             .with("feature",
                   ValueMap{{"PotBases", "5,6,7"},
                            {"Triggers", "9,9,5"},
                            {"ProgressiveForReel", "2,1,0"},
                            {"InverseProbPower", 9}}),
         {{potsKey, ValueList{1000, 2000, 3000}},
          {"counters", ValueList{1, 2, 3}},
          {"bets", ValueList{10, 20, 60}}},
         7 * (60 + 100) / 4 + 3003,
         {{potsKey, ValueList{1001, 2002, 0}},
          {"counters", ValueList{1, 2, 0}},
          {"bets", ValueList{10, 20, 0}}}},

        {"OnlyTheMatchedReelsPayTheirPots", "ZDVoduvizEdazizReelsNode", "voduvizedaziz",
         withScatter(machineOf("A,B,Z,J1,J2,J3", {inCentre("J1"), allOver("Z"), inCentre("J3")})
                         .withPrize("A", "A", {0, 0, 1}),
                     "JACKPOT:TWO", {"J1", "J2", "J3"}, 2, 4, "POTS")
             .with("PotContributions", shares),
         filled, 400 + 1001 + 3003, pots(0, 2002, 0)},

        {"BetsFillTheMeterWhoseLimitsAreThenRenewed",
         "ZDRudurazuZirezevReelsNode",
         "rudurazuzirezev",
         machineOf("A,B,C,D,Z,P", {inCentre("P"), allOver("Z"), allOver("Z")})
             .withPrize("A", "A", {0, 0, 1})
             .with("SymbolToAccumulate", "P")
             .with("CoinsToAccumulate", 30)
             .with("BetToAccumulate", 9000)
             .with("PotContribution", 0.25),
         {{"accumulated_credits", 600}, {"accumulated_bet", 400}, {"max_bet", 500}},
         625,
         {{"accumulated_credits", 0},
          {"accumulated_bet", 0},
          {"accumulated_coins", 0},
          {"max_bet", 9000}}},

        {"GorillasThatAreNoBigWinLeaveThePot",
         "ZDZevurovUriduReelsNode",
         "zevurovuridu",
         machineOf("A,B,C,D,E,Z,W", std::vector(3, allOver("W")))
             .withPrize("W", "W", {0, 0, 20})
             .with("PotContribution", 0.05),
         {{potsKey, 700}},
         2000,
         {{potsKey, 705}}},

        {"CoinsPayTheirSumAndOnlyTheLastPotItsStoredCoins", "ZDZuvuvovaVuzovirReelsNode",
         "zuvuvovavuzovir",
         leadingTo(coins,
                   withScatter(withScatter(withScatter(machineOf(coins,
                                                                 {allOver("I1"), allOver("J1"),
                                                                  allOver("J3")}),
                                                       "RERARAD ARO", {"I1"}, 3, 1, "A"),
                                           "JACKPOT J1", {"J1"}, 3, 10, "B"),
                               "JACKPOT J3", {"J3"}, 3, 50, "C"))
             .with("PotContributions", shares)
             .with("feature", ValueMap{{"I1", "7:1"}}),
         filled, 2100 + 1000 + 5000 + 1001, pots(0, 2002, 3003)},

        {"ChipsPayWhatTheyShowBesideBothPots", "ZDVariZivAzuvaReelsNode", "varizivazuva",
         withScatter(withScatter(machineOf("Y,Z,B,FG,J1,J2,J3",
                                           {"Z,J1,Y,Z,Z,Z", "Z,J2,Y,Z,Z,Z", inCentre("Y")})
                                     .withPrize("Y", "Y", {0, 0, 2}),
                                 "JACKPOT J1", {"J1"}, 1, 10, "B"),
                     "JACKPOT J2", {"J2"}, 1, 30, "C")
             .with("bonus", TestDefinition(std::vector(3, allOver("A"))).values)
             .with("PotContributions", shares)
             .with("feature", ValueMap{{"Y", "5:1"}}),
         filled, 2 * 1500 + 1000 + 3000 + 1001 + 2002, pots(0, 0, 3003)},

        {"ABadgeAddsItsPotWithTheBaseAndAWildAddsNothing", "ZDVediDarididuReelsNode",
         "vedidarididu",
         withScatter(machineOf("W,I1,I2,Z", {inCentre("I1"), inCentre("I2"), inCentre("W")}),
                     "RERARAD ARO", {"W", "I1", "I2"}, 3, 1, "A")
             .with("PotContributions", shares)
             .with("PotBases", "10,50,200")
             .with("feature", ValueMap{{"I1", "25:1"}, {"I2", "J2:1"}}),
         filled, 2500 + 5000 + 2002, pots(1001, 0, 3003)},

        {"ASurplusTicketPaysTheBaseOnceMore", "ZDViverAvizaVaruReelsNode", "viveravizavaru",
         leadingTo(
             tickets,
             machineOf(tickets, std::vector(3, allOver("MAJOR"))).withPrize("A", "A", {0, 0, 1}))
             .with("PotContributions", shares)
             .with("PotBases", "500,40,10")
             .with("JackpotTriggers", "5,2,3"),
         filled, 2 * 4000 + 2002, pots(1001, 0, 3003)},

        {"AWonPotStartsAnewWithThisPlaysShare", "ZDZazeDidaVedovirReelsNode", "zazedidavedovir",
         twoPots(inCentre("MINI"), 21), maxiMini(500, 700), 2100 + 700, maxiMini(502, 3)},
        {"ALineThatIsNoBigWinLeavesThePot", "ZDZazeDidaVedovirReelsNode", "zazedidavedovir",
         twoPots(inCentre("MINI"), 20), maxiMini(500, 700), 2000, maxiMini(502, 703)},

        {"BothPotsAreWonEvenWhenGrey", "ZDZedodaVovivReelsNode", "zedodavoviv",
         twoPots("Z,MAXI,MINI,Z,Z,Z", 30).with("paylines", "448,56").with("MinimumBetMaxi", 1000),
         maxiMini(500, 700), 10'000 + 3000 + 500 + 700, maxiMini(4, 6)},
    };
}

// GoogleTest finds this by the type of its argument, so it must stay in the namespace of Case.
// Without it a failure would print the bytes of the struct.
void PrintTo(const Case& round, std::ostream* out) { *out << round.reelsClass; }

// Brings a single number and a list into one form, and all numbers to one type, so that what a
// title stored can be compared with what a case wrote down. A value without list entries counts as
// a single number, so the result is never empty.
std::vector<std::int64_t> numbersIn(const Value& stored)
{
    std::vector<std::int64_t> numbers;
    for (const Value& each : stored.asList().empty() ? ValueList{stored} : stored.asList())
        numbers.push_back(each.asInt64());
    return numbers;
}

// Seats the player at a title with a given definition and given stored values, then plays one
// round with fixed stops. A test calls open first and playUntil after it.
class PotRound: public ImpatientPlayer {
protected:
    // The assertions in here end only this method, so callers wrap it in ASSERT_NO_FATAL_FAILURE
    // to stop the test as well.
    void open(const char* reelsClass, const std::string& asset, const TestDefinition& definition,
              const ValueMap& stored)
    {
        Game::sharedGame().setBetSequence({1, 100});
        std::filesystem::create_directories(udocs(""));
        // The definition has to be in place before the title is first sat down at.
        stage::files().writeMap(udocs(asset + "-math.plist"), definition.values);
        ASSERT_TRUE(sitDownAt(reelsClass));
        frames(4, 0.5f);
        machine->setBetPerLine(100);
        // The state is set in a first sitting, and the title is then left and entered again, so
        // the round starts from what the title itself has kept and loaded.
        reels().setGameState(stored);
        leave();
        ASSERT_TRUE(sitDownAt(reelsClass));
        frames(4, 0.5f);
        // Set again for the new sitting, because every expected sum is worked out for 100 coins a
        // line.
        machine->setBetPerLine(100);
    }

    bool playUntil(const std::function<bool()>& condition)
    {
        // One stop for each reel, taken from the window, so a machine with five reels gets five.
        // Stop 0 is the start of the strip.
        const std::vector stops(slot().window().width(), 0);
        forceStops(stops);
        reels().repeatBet();
        // The stops are forced anew at every look at the condition, as a free game may begin
        // between two of them. Callers must check the result, since the condition may not come
        // true in time.
        return waitUntil([&] {
            forceStops(stops); // of the next free game
            return condition();
        });
    }

private:
    // A member, so it is there before open writes a file and lasts until the test is over.
    const GuestTitle guest{"cts"};
};

// The round is cut off in a free game, before the slide has shown the win. The player must still
// get all of it, and the pot must not remain in store to be won again.
TEST_F(PotRound, APotThatASlideWillWinSurvivesAKillWhileTheReelsTurn)
{
    ASSERT_NO_FATAL_FAILURE(open("ZDRaruvazuZuvaduReelsNode", "raruvazuzuvadu", slidingPrizes(),
                                 {{potsKey, ValueList{1000, 2000, 3000}}}));
    // What the player has once the bet is paid, taken before the play starts; all that exceeds it
    // later is winnings.
    const std::int64_t afterBet = coins() - slot().totalBet();
    ASSERT_TRUE(playUntil([this] { return reels().isFreePlay() && reels().spinning(); }));
    // The second pot has had two shares of 2 by then, from the bet and from the first free game,
    // which makes 2004.
    EXPECT_EQ(coinsAfterKill() - afterBet, 500 + 500 + 5000 + 2004);
    EXPECT_EQ(storedValue(reels(), potsKey).asList()[1].asInt(), 0);
}

// B, C and B make no line of one symbol, but the scatter pays 30 times 100. So the celebration is
// due while the pots pay nothing, and the round brings 3000 coins.
TEST_F(PotRound, ABigWinWithoutAPureLineGetsThePotsCelebrationAfterThreeSeconds)
{
    const TestDefinition mixed
        = machineOf("W,B,C,D,E,Z", {inCentre("B"), inCentre("C"), inCentre("B")});
    ASSERT_NO_FATAL_FAILURE(open("ZDVedizeVuvorReelsNode", "vedizevuvor",
                                 withScatter(mixed, "MIXED", {"B", "C"}, 3, 30, "A"),
                                 {{potsKey, ValueList{1, 2, 3, 4, 5, 6}}}));
    const std::int64_t afterBet = coins() - slot().totalBet();
    // The time is counted only from the moment the result is there, so the turning of the reels
    // isn't part of it.
    ASSERT_TRUE(playUntil([this] { return !reels().awaitsResult(); }));
    float seconds = 0;
    // Steps of a tenth of a second keep the error small against the tolerance of half a second.
    // The limit of 60 ends the loop if the reels stay busy, and the check below then fails.
    for (; reels().isBusy() && seconds < 60; seconds += 0.1f)
        frame(0.1f);
    EXPECT_NEAR(seconds, 3 + 6 + 0.5, 0.5) << "it waits, shows and fades";
    EXPECT_EQ(coins() - afterBet, 3000);
}

using StopButton = AtMachine;

TEST_F(StopButton, LeavesTheReelsOfSomePotsTurning)
{
    struct Press {
        const char* reelsClass;
        bool winsPot;
        bool stops;
    };
    // The first title ignores the button even in a plain play; the second obeys it, except in a
    // play that wins a pot.
    for (const auto& [reelsClass, winsPot, stops] :
         {Press{"ZDRozezuduzReelsNode", false, false},
          Press{"ZDVarozaRazizad2ReelsNode", false, true},
          Press{"ZDVarozaRazizad2ReelsNode", true, false}}) {
        SCOPED_TRACE(std::string(reelsClass) + (winsPot ? " with a pot" : ""));
        ASSERT_TRUE(sitDownAt(reelsClass));
        frames(4, 0.5f);
        // Counts the frames in which the reels turn, in one play with or without a press of the
        // button.
        const auto framesOfSpin = [&](bool pressed) {
            if (winsPot) {
                // Relies on the title's first cheat being one that starts a play with a pot.
                reels().customCheats().front().action();
            } else {
                forceStops(stopsThatWin(0));
                reels().repeatBet();
            }
            // The button can be pressed in all three cases, also where the press has no effect on
            // the reels.
            EXPECT_TRUE(machine->stopButton()->isEnabled());
            if (pressed)
                machine->stopClicked();
            int count = 0;
            for (; reels().spinning() && count < 1000; ++count)
                frames(1, 0.05f);
            // The play must be over before the next one can be started and measured.
            EXPECT_TRUE(waitUntilIdle());
            return count;
        };
        const int patient = framesOfSpin(false);
        // A press counts as obeyed only if it saves more than two frames: against 40 patient
        // frames, 37 are a stop and 38 are not. Small differences between two plays thus don't
        // matter.
        EXPECT_EQ(framesOfSpin(true) < patient - 2, stops);
        leave();
    }
}

class PotPayouts: public PotRound, public testing::WithParamInterface<Case> {};

// Plays the round of one case to its end, free games included, and compares the coins, the win
// shown and the stored values with the case.
TEST_P(PotPayouts, AreAsWorkedOutByHand)
{
    const Case& round = GetParam();
    ASSERT_NO_FATAL_FAILURE(open(round.reelsClass, round.asset, round.definition, round.before));
    const std::int64_t afterBet = coins() - slot().totalBet();
    ASSERT_TRUE(playUntil([this] { return reels().mayBeLeft(); }));
    EXPECT_EQ(coins() - afterBet, round.paid);
    // The sum shown to the player has to agree with the coins he got, pots included.
    EXPECT_EQ(reels().visualWonCredits(), round.paid);
    for (const auto& [key, value] : round.after)
        EXPECT_EQ(numbersIn(storedValue(reels(), key)), numbersIn(value)) << key;
}

// The prefix is left empty and each test takes the name of its case, so a failure names the rule
// that was broken.
INSTANTIATE_TEST_SUITE_P(, PotPayouts, testing::ValuesIn(cases()),
                         [](const auto& each) { return each.param.name; });

using PotCheats = AtMachine;

// Stores a huge sum in one pot, runs the cheat with the given name, and expects at least that sum
// to be paid.
TEST_F(PotCheats, WinThePotThatTheyName)
{
    struct Cheat {
        const char* reelsClass;
        const char* name;
        const char* key;
        Value stored;
    };
    // Far more than the other prizes of a play would bring, so only the right pot can satisfy the
    // check, and still within the range of an int.
    constexpr int rich = 900'000'000;
    for (const auto& [reelsClass, name, key, stored] :
         {Cheat{"ZDVudidUvIrezorozoReelsNode", "RELEASE SWORD", "sword_prize", rich},
          Cheat{"ZDRaruvazuZuvaduReelsNode", "WIN JACKPOT GRAND", potsKey,
                ValueList{0, 0, rich}}}) {
        ASSERT_TRUE(sitDownAt(reelsClass));
        frames(4, 0.5f);
        storeValue(reels(), key, stored);
        const std::int64_t before = coins();
        // If no cheat has this name, nothing is run and the check of the coins fails.
        for (const ZDReelsNode::Cheat& cheat : reels().customCheats())
            if (cheat.name == name)
                cheat.action();
        ASSERT_TRUE(waitUntil([this] { return reels().mayBeLeft(); })) << name;
        // At least, not exactly, because shares, a base or other wins may come on top.
        EXPECT_GE(coins() - before, rich) << name;
        leave();
    }
}

}
