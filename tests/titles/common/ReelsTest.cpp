// Nudges, held reels and free games of the main slot, on small machines.

#include "slot/engine/Slot.h"
#include "tests/support/players/AtTestMachine.h"
#include "titles/common/freegames/CountedFreeGames.h"
#include "titles/common/reels/Nudge.h"
#include "titles/common/respins/FeatureReelRespin.h"
#include "titles/common/respins/LockingWilds.h"
#include "titles/common/respins/SeriesWin.h"
#include "ui/symbols/SymbolNode.h"

namespace {

constexpr std::uint8_t symbolA = 1;
constexpr std::uint8_t symbolB = 2;

// The line shows the symbol two places after the stop. Three of "B" pay 10 bets, three of "C" 2.
const std::string strip = "D,E,B,F,D,C,E,F,A,D,E,F";
// A stop is the place of the symbol on the strip less two: "B" is at index 2 and needs stop 0, "C"
// at 5 needs 3 and "A" at 8 needs 6. Stop 9 brings the "F" at 11.
constexpr int showsB = 0;
constexpr int showsC = 3;
constexpr int showsA = 6;
constexpr int showsNothing = 9;

using Stops = std::vector<int>;

// Draws the stops that the test wants, one play after the other.
struct Script: Mechanism {
    using Mechanism::Mechanism;

    void begin(const std::vector<Stops>& script)
    {
        plays = script;
        next = 0;
    }
    // Each play takes the next entry, free plays and respins too. A play beyond the end of the
    // script throws from at(), so a test has to list as many plays as it expects; entries left
    // over do no harm.
    void willPlay() override { reels.getSlot()->forceReelPosition(plays.at(next++)); }

private:
    std::vector<Stops> plays;
    std::size_t next = 0;
};

// Notes what becomes of the stops.
template<class Own>
struct Scripted: ZDReelsNode {
    // Writes a group for each play, with "o" for a reel that turns and "-" for one that is held.
    // "ooo oo- " is a full play and then one with the third reel held.
    void didPlay() override
    {
        played.push_back(getReelsPositions());
        for (int reel = 0; reel < 3; ++reel)
            turning += isSpinningReel(reel) ? 'o' : '-';
        turning += ' ';
    }

    Script script{*this}; // before the others change its stops
    Own own{*this};
    SeriesWin series{*this};
    std::vector<Stops> played;
    std::string turning;
};

template<class Own>
class ScriptedPlay: public AtTestMachine {
protected:
    bool open(const TestDefinition& definition)
    {
        return AtTestMachine::open<Scripted<Own>>(definition);
    }
    Round run(const std::vector<Stops>& script, const std::function<void()>& look = {})
    {
        // Starts the script and empties the notes, so played and turning tell of this run alone.
        // Notes that the mechanism under test keeps for itself, such as the numbers of NotedGames,
        // are not emptied and grow from run to run.
        const auto arrange = [this, script](ZDReelsNode&) {
            title().script.begin(script);
            title().played.clear();
            title().turning.clear();
        };
        return playPatiently(startWith(1, arrange), look);
    }
    Scripted<Own>& title() const { return dynamic_cast<Scripted<Own>&>(reels()); }
};

// --- nudges

struct ToTheLine: Nudge {
    explicit ToTheLine(ZDReelsNode& reels): Nudge(reels, {.symbols = {symbolB}, .onlyToWin = true})
    {
    }
    int amountFor(int reel) const override
    {
        // Positive is down. At stop 1 the "B" is in row 1, so 2 - 1 moves it one down to stop 0;
        // at stop 11 it is in row 3, and 2 - 3 moves it one up, to stop 0 as well. Without a "B"
        // in view the difference is 0 and the reel stays.
        return centreRow - lowestRow(reel).value_or(centreRow);
    }
};
using WinningNudge = ScriptedPlay<ToTheLine>;

TEST_F(WinningNudge, MovesOnlyTheReelsOfAPrizeThatItMakes)
{
    struct Case {
        Stops drawn;
        Stops after;
        int bets;
    };
    const Case cases[] = {
        {{1, 11, showsB}, {0, 0, 0}, 10}, // one down and one up
        {{1, 11, showsC}, {1, 11, showsC}, 0}, // it would win nothing
    };
    ASSERT_TRUE(open(TestDefinition({strip, strip, strip})));
    for (const auto& [drawn, after, bets] : cases) {
        const Round round = run({drawn});
        EXPECT_EQ(reels().getReelsPositions(), after);
        EXPECT_EQ(round.paid, bets * round.bet);
    }

    // "C" pays from the first reel alone, so the second one has no reason to move.
    ASSERT_TRUE(open(TestDefinition({strip, strip, strip}).withPrize("ONE", "C", {3, 0, 0})));
    // The second reel has a "B" in row 1 and could be nudged, but the prize of the "C" is there
    // without it.
    run({{showsC, 1, showsNothing}});
    EXPECT_EQ(reels().getReelsPositions(), (Stops{showsC, 1, showsNothing}));
}

struct Band: Nudge {
    explicit Band(ZDReelsNode& reels): Nudge(reels, {}) {}
};
using BandNudge = ScriptedPlay<Band>;

TEST_F(BandNudge, WhatSlidesInFromOutsideIsWhatStaysThere)
{
    ASSERT_TRUE(open(TestDefinition({"D,E,F,D,C,E,A,F,B,D,E,F", strip, strip})));
    // Two down bring the "C" to row 1, two up the "B" to row 3.
    for (const auto& [stop, comes] : {std::pair{5, 3}, {3, 2}}) {
        // Holds each symbol that the extra node had while it was visible. From stop 5 the window
        // A, F, B gives way to C, E, A, so 3 has to be the one id in it; from stop 3 it goes the
        // other way and brings "B", id 2. A wrong picture in a single frame would add a second id.
        std::set<int> slid;
        run({{stop, showsB, showsB}}, [&] {
            if (SymbolNode* extra = title().own.getExtraSymbols(0).at(0);
                extra->asNode()->isVisible())
                slid.insert(extra->symbol);
        });
        EXPECT_EQ(slid, std::set{comes}) << "from stop " << stop;
    }
}

// --- held reels

struct Locks: LockingWilds {
    explicit Locks(ZDReelsNode& reels): LockingWilds(reels, {.ids = {symbolA}}, {}) {}
    // A lock gets no display of its own here; the tests judge it by the stops and the wins.
    Action* showLockedReels(const std::vector<Cell>&) override { return nullptr; }
};
using LockChain = ScriptedPlay<Locks>;

TEST_F(LockChain, ANewWildTakesTheLockOverAndTheWinsAddUp)
{
    ASSERT_TRUE(open(TestDefinition({strip, strip, strip}).withPrize("TWO", "B", {0, 3, 0})));
    // The third reel is held on its "A" in the second play. There the first reel draws an "A",
    // takes over the lock and sets the third free, so the last play turns reels two and three.
    // What the script says for a held reel has no effect: the first reel ends on "A" although the
    // last entry names "B".
    const Round round = run(
        {{showsB, showsB, showsA}, {showsA, showsC, showsNothing}, {showsB, showsB, showsNothing}});
    EXPECT_EQ(title().turning, "ooo oo- -oo ");
    EXPECT_EQ(title().played.back(), (Stops{showsA, showsB, showsNothing}));
    EXPECT_EQ(round.playWins, (std::vector<std::int64_t>{3 * round.bet, 0, 0}));
    EXPECT_EQ(shownWin(), std::to_string(3 * round.bet));

    run({{showsC, showsC, showsC}});
    EXPECT_EQ(title().turning, "ooo ");
    EXPECT_EQ(shownWin(), std::to_string(2 * round.bet)) << "a paid play starts the sum anew";
}

TEST_F(LockChain, WithEveryReelLockedTheWindowPaysOnceMoreAndThePlayEnds)
{
    ASSERT_TRUE(open(TestDefinition({strip, strip, strip}).withPrize("A", "A", {0, 0, 4})));
    // Three of "A" pay 4 bets and lock all reels. The second play turns nothing and pays the same
    // window again, which makes 8; the "B" stops of the script would have paid 10.
    const Round round = run({{showsA, showsA, showsA}, {showsB, showsB, showsB}});
    EXPECT_EQ(title().turning, "ooo --- ");
    EXPECT_EQ(round.paid, 8 * round.bet);
}

TEST_F(LockChain, AHeldReelKeepsItsSymbolsWhileTheOthersAreChanged)
{
    // Every "F" is drawn anew for each play, and the held reel has one in view.
    TestDefinition definition({strip, strip, strip});
    // Has to be in the definition before the machine is opened. Both replacements weigh the same,
    // so a held symbol that was wrongly drawn anew would still match in about half of the plays.
    // That is why several seeds are tried.
    definition.values["reels"].editMap()["MutableSymbols"]
        = ValueList{ValueMap{{"Symbol", "F"}, {"Weights", "D:1,E:1"}}};
    ASSERT_TRUE(open(definition));
    for (int seed = 1; seed <= 8; ++seed) {
        const auto arrange = [this](ZDReelsNode&) {
            title().script.begin({{showsNothing, showsA, showsNothing}, {showsB, showsB, showsC}});
            title().played.clear();
        };
        play(startWith(seed, arrange), {});
        // Stop 6 puts the "F" of index 7 into row 1 of the held reel. The picture there and the
        // symbol in the slot's window have to agree after the second play.
        EXPECT_EQ(reels().getSymbolNodeAt(1, 1)->symbol, slot().window().symbolAt(1, 1));
    }
}

struct OneReelAgain: FeatureReelRespin {
    explicit OneReelAgain(ZDReelsNode& reels): FeatureReelRespin(reels, {.ids = {symbolA}}) {}
};
using FeatureReel = ScriptedPlay<OneReelAgain>;

TestDefinition withFeatureReel(const std::string& prizes)
{
    // The usual strip with "D" in the place of its "A". The stops keep their meaning, and the
    // middle reel is the one that can show the feature symbol.
    const std::string plain = "D,E,B,F,D,C,E,F,D,D,E,F";
    return TestDefinition({plain, strip, plain})
        .withPrize("SCATTER", "A", {1})
        .withPrize("ONE", "B", {3, 0, 0})
        .with("prizes", prizes);
}

TEST_F(FeatureReel, TurnsAloneOntoItsPrizeButOnlyAfterAWin)
{
    ASSERT_TRUE(open(withFeatureReel("B:1,C:0")));
    // The first "B" pays 3 bets, and the "A" turns its reel again. With weights of 1 and 0 that
    // reel has to land on "B", whatever the script says, and three of "B" pay 10 bets.
    const Round round = run({{showsB, showsA, showsB}, {showsC, showsC, showsC}});
    EXPECT_EQ(title().turning, "ooo -o- ");
    EXPECT_EQ(round.playWins, (std::vector{3 * round.bet, 10 * round.bet}));

    // The same "A" in view, but "C" and "B" beside it win nothing, so no respin follows.
    EXPECT_EQ(run({{showsC, showsA, showsB}}).freePlays(), 0);
}

TEST_F(FeatureReel, APrizeThatItCannotShowIsRefused)
{
    // The list is empty, then names a letter that is on none of the strips, then a "C" that the
    // first strip lacks. In each case the machine must not open.
    EXPECT_FALSE(open(withFeatureReel("")));
    EXPECT_FALSE(open(withFeatureReel("Q:1")));
    EXPECT_FALSE(open(TestDefinition({"A,B,D,E,F,D", strip, strip}).with("prizes", "C:1")));
}

// --- free games on the main slot

struct NotedGames: CountedFreeGames {
    explicit NotedGames(ZDReelsNode& reels): CountedFreeGames(reels, {}) {}
    void didPlay() override
    {
        // The base class does its counting first, and the note is taken from the result. A free
        // play adds the digits of its message, and each play adds the games that it won: "12+2 "
        // is game 1 of 2, which won 2 more.
        CountedFreeGames::didPlay();
        if (reels.isFreePlay())
            std::ranges::copy_if(getFSMessage(), std::back_inserter(numbers), ::isdigit);
        numbers += '+' + std::to_string(thisSpinFreeGames()) + ' ';
    }
    std::string numbers;
};
using CountedGames = ScriptedPlay<NotedGames>;

TEST_F(CountedGames, GamesThatAreWonAgainRaiseTheTotalFromTheNextGameOn)
{
    ASSERT_TRUE(open(TestDefinition({strip, strip, strip}).withPrize("SCATTER", "A", {0, 0, 2})));
    const Stops games{showsA, showsA, showsA};
    const Stops loss{showsB, showsC, showsB};
    // One paid play and four free ones. The second entry wins again, but its own message still
    // says 2 games; the total of 4 shows from the next one. The last game adds no digits.
    run({games, games, loss, loss, loss});
    EXPECT_EQ(title().own.numbers, "+2 12+2 24+0 34+0 +0 ") << "1 of 2, 2 of 4, 3 of 4, the last";
}

}
