// The course of a play, on small machines of every kind and in the hands of an impatient player.

#include "base/Files.h"
#include "game/Screens.h"
#include "game/ZDConfig.h"
#include "game/record/State.h"
#include "platform/android/CurrentDevice.h"
#include "platform/android/UserDefaults.h"
#include "shell/dialogs/Dialog.h"
#include "slot/engine/Game.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "slot/machine/features/Features.h"
#include "slot/machine/mixins/ZDReelsNodeWithBonus.h"
#include "slot/machine/mixins/ZDReelsNodeWithCumulative.h"
#include "slot/machine/mixins/ZDReelsNodeWithNudge.h"
#include "slot/scenes/bars/ZDHotTip.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Particles.h"
#include "tests/support/players/AtTestMachine.h"
#include "ui/buttons/ButtonSprite.h"

namespace {

// The line shows the symbol two places after the stop.
const std::string strip = "D,E,B,F,D,C,E,F,A,D,E,F";
// Stop 0 shows place 2, stop 3 place 5, stop 6 place 8 and stop 9 place 11, an "F". "A", "B" and
// "C" stand once each on the strip, so moving one of them means changing its stop here.
constexpr int showsB = 0;
constexpr int showsC = 3;
constexpr int showsA = 6;
constexpr int showsNothing = 9;

TestDefinition threeReels() { return TestDefinition({strip, strip, strip}); }

auto stopsAt(std::vector<int> stops)
{
    // Captured by value, because the arrangement runs after stopsAt() has returned.
    return [stops](ZDReelsNode& reels) { reels.getSlot()->forceReelPosition(stops); };
}

class OneRule: public AtTestMachine {
protected:
    // The arrangement travels in the Start, so disturb() gets the same beginning together with the
    // patient round to hold against. The win label is read between the two, before anything that
    // follows can change it, and `look` goes to the patient play alone.
    Round tryOut(std::function<void(ZDReelsNode&)> arrange, const std::function<void()>& look = {})
    {
        const Round::Start start = startWith(1, std::move(arrange));
        const Round round = playPatiently(start, look);
        shown = shownWin();
        disturb(start, round);
        return round;
    }
    template<class Reels>
    Reels& as() const
    {
        // A cast to a reference throws if the open machine is of another class, so a wrong type
        // fails the test at once.
        return dynamic_cast<Reels&>(reels());
    }

    std::string shown; // on the win label after the patient round
};

// --- free games

TEST_F(OneRule, FreeGamesArePlayedOnTheirOwnSlotAndCanBeWonAgain)
{
    // Every stop of this slot shows three "B"s, so each free game wins 10 bets whatever is drawn.
    // The strips of the main slot would not give that, which tells the two slots apart.
    const TestDefinition games({"B,B,B,B,B,B", "B,B,B,B,B,B", "B,B,B,B,B,B"});
    struct Retriggered: ZDReelsNodeWithBonus {
        void didPlay() override
        {
            // One message so far means that this is the second free game. The games grow from 3 to
            // 3 + 2 = 5 before its own message is taken.
            if (isBonusPlay() && messages.size() == 1)
                bonusSlot->addFreeSpins(2);
            if (isBonusPlay())
                messages.push_back(getFSMessage());
        }
        void doShowPrizes() override
        {
            // There is one string for all awards, so a later one replaces an earlier one and the
            // two added games are what remains.
            if (newFreeSpins())
                more = getSBMessage();
            ZDReelsNodeWithBonus::doShowPrizes();
        }
        std::vector<std::string> messages;
        std::string more;
    };
    ASSERT_TRUE(open<Retriggered>(
        threeReels().withPrize("BONUS", "A", {0, 0, 3}).with("bonus", games.values)));
    std::vector<std::string> messages;
    std::string more;
    const Round round = tryOut(stopsAt({showsA, showsA, showsA}), [&] {
        // Nothing empties the fields of the machine, so further plays would add to them; these
        // copies hold what the patient round left.
        messages = as<Retriggered>().messages;
        more = as<Retriggered>().more;
    });
    EXPECT_EQ(round.freePlays(), 5);
    EXPECT_EQ(round.paid, 5 * 10 * round.bet);
    ASSERT_EQ(messages.size(), 5u);
    std::string numbers;
    for (const std::string& message : {messages[0], more, messages[2], messages[4]}) {
        // Keeping the digits alone makes the check independent of the wording: "1 of 3" becomes
        // "13", and the last message, which has no number, becomes nothing.
        std::ranges::copy_if(message, std::back_inserter(numbers), ::isdigit);
        numbers += ' ';
    }
    EXPECT_EQ(numbers, "13 2 35  ") << "1 of 3; 2 more; 3 of 5; the last one";
}

TEST_F(OneRule, ABonusOfNoGamesLeavesThePlayerAtTheMainSlot)
{
    struct Stingy: ZDReelsNodeWithBonus {
        // Left empty, so that no games are granted when the bonus begins and it has to end without
        // a play.
        void bonusStarted() override {}
        void gatherMatchedPrizesActions(Actions& actions) override
        {
            ZDReelsNodeWithBonus::gatherMatchedPrizesActions(actions);
            // Holds the machine for a second, so the way back to the main slot is tried both with
            // and without something to wait for.
            if (announces)
                actions.push_back(holding(stage::wait(1)));
        }
        bool announces = false;
    };
    ASSERT_TRUE(open<Stingy>(
        threeReels().withPrize("BONUS", "A", {0, 0, 3}).with("bonus", threeReels().values)));
    for (const bool announces : {false, true}) {
        as<Stingy>().announces = announces;
        play(startWith(1, stopsAt({showsA, showsA, showsA})), {});
        // Both slots have the same strips, so their symbols couldn't tell them apart; the address
        // does.
        EXPECT_EQ(&slot(), as<Stingy>().mainSlot) << "announced: " << announces;
    }
}

// --- nudges

TEST_F(OneRule, ANudgedWindowIsPaidOnceAndOwedFromTheDraw)
{
    // "A" stands in row 1 and moves to row 3, which brings the "B" above it to the line.
    const std::string nudged = "D,E,F,B,A,D,E,F,D,E";
    ASSERT_TRUE(open<ZDReelsNodeWithNudge>(TestDefinition({nudged, strip, strip})));
    // Stop 3 has "B" in place 3 and "A" in place 4, which is row 1. Moving down by 2 gives stop 1,
    // whose line shows place 3, the "B". The list of wins has a single entry, so neither the
    // window before the nudge nor a second count may pay.
    const Round round = tryOut(stopsAt({3, showsB, showsB}));
    EXPECT_EQ(round.playWins, std::vector{10 * round.bet}) << "counted when it is settled";
    EXPECT_EQ(shown, std::to_string(round.paid));
}

TEST_F(OneRule, NudgesGoToTheFarEndOfTheBand)
{
    const std::string two = "D,A,E,A,D,E,F,D,E,F";
    ASSERT_TRUE(open<ZDReelsNodeWithNudge>(TestDefinition({strip, strip, two})));
    // A positive amount moves the band down and lowers the position. On the first reel stop 7 has
    // "A" in row 1, and 7 - 2 = 5 puts it in row 3; stop 5 has it in row 3, and 5 + 2 = 7 puts it
    // in row 1. With "A" at both ends, or with none, a reel stays.
    const std::pair<std::vector<int>, std::vector<int>> cases[] = {
        {{7, 6, 0}, {2, 1, 0}}, // in row 1, in row 2, in rows 1 and 3
        {{5, 0, 5}, {-2, 0, 0}}, // in row 3, and nowhere
    };
    for (const auto& [stops, amounts] : cases) {
        play(startWith(1, stopsAt(stops)), {});
        EXPECT_EQ(as<ZDReelsNodeWithNudge>().nudge.getNudgeAmounts(), amounts);
        for (int reel = 0; reel < 3; ++reel)
            EXPECT_EQ(slot().reelAt(reel).position(), stops[reel] - amounts[reel]);
    }
}

// --- what is pending

// Counts the "A"s on its line and pays for them when the lines have been shown; feeds a pot.
struct Collector: ZDReelsNodeWithCumulative {
    void didPlay() override
    {
        // A named object, declared before both writes, so that it spans the coin for the pot and
        // the debt of the prize until the method returns.
        const UserDefaultsTogether oneSave;
        setGameState(ValueMap{{"accumulated_credits", coinsInPots(getGameState()) + 1}});
        // With fewer symbols than the smallest prize asks for the credits are 0, and nothing is
        // owed.
        if (const auto credits = creditsForAccumulatedSymbols(cumulativeSymbolsMatchedCount()))
            oweWin(prize, credits);
    }
    void gatherMatchedPrizesActions(Actions& actions) override
    {
        // Calls the base of the mixin directly, and passes over whatever the mixin itself would
        // add here. The payment below is then the one under test.
        ZDReelsNode::gatherMatchedPrizesActions(actions);
        // Runs two seconds into the held action, long after didPlay() has noted the debt. In
        // between the prize is owed but not paid, which is the state that the tests below
        // interrupt.
        const auto pay = [this] {
            prize.pay(false);
            updateWinAndCredits(0);
        };
        if (prize.isDue())
            actions.push_back(holding(stage::sequence({stage::wait(2), stage::call(pay)})));
    }
    void playEnd() override
    {
        ++ends;
        ZDReelsNode::playEnd();
    }
    OwedCoins prize;
    int ends = 0;
};

TestDefinition collecting()
{
    // Two "A"s pay 5 bets and three pay 20.
    return threeReels().with(
        "cumulative", ValueMap{{"symbols", ValueList{"A"}}, {"prizes", ValueList{"2:5", "3:20"}}});
}

TEST_F(OneRule, APrizeThatWaitsForTheLinesIsPaidAtTheBetOfItsPlay)
{
    ASSERT_TRUE(open<Collector>(collecting()));
    // One "A" is below the smallest prize. The second case has a "B" between its two "A"s, which
    // shows that they are counted and needn't be neighbours.
    const std::pair<std::vector<int>, int> bets[] = {{{showsA, showsB, showsB}, 0},
                                                     {{showsA, showsB, showsA}, 5},
                                                     {{showsA, showsA, showsA}, 20}};
    for (const auto& [stops, multiplier] : bets) {
        const Round round = tryOut(stopsAt(stops));
        EXPECT_EQ(round.paid, multiplier * round.bet);
    }
}

TEST_F(OneRule, APlayEndsOnceHoweverOftenAutoplayIsStopped)
{
    ASSERT_TRUE(open<Collector>(collecting()));
    // Returns true whenever it is consulted, and stops autoplay again each time. If a stop ended
    // the play by itself, the counter would go beyond 1.
    const auto stop = [&] {
        machine->endAutoplay();
        return true;
    };
    play(startWith(1, stopsAt({showsA, showsA, showsA})),
         {.begin = [&] { machine->activateAutoplay(); }, .watch = stop});
    EXPECT_EQ(as<Collector>().ends, 1);
}

TEST_F(OneRule, ARefusedRequestFeedsNoPot)
{
    ASSERT_TRUE(open<Collector>(collecting()));
    Game::sharedGame().cashout();
    // didPlay() is what adds a coin to the pot, so an empty pot also shows that no click without
    // credits got that far.
    for (int i = 0; i < 3; ++i)
        machine->spinClicked();
    EXPECT_EQ(coinsInPots(reels().getGameState()), 0);
    EXPECT_EQ(State::getInstance().spinsDone, 0);
}

TEST_F(OneRule, TheNextStartPaysWhatAKilledGameHadDecided)
{
    ASSERT_TRUE(open<Collector>(collecting()));
    const std::int64_t before = coins();
    const std::int64_t bet = slot().totalBet();
    forceStops({showsA, showsA, showsA});
    machine->spinClicked();
    // Half a second into the spin the result is decided but not yet paid, and the file read below
    // is what a killed game would leave behind.
    frames(5, 0.1f);
    const std::string file = getUserDefaultsFilename();
    const std::string left = readFile(file);
    // The play costs 1 bet and three "A"s pay 20, which leaves 19 more than before.
    EXPECT_EQ(coinsAfterKill(), before + 19 * bet);

    leave();
    machine = nullptr;
    EXPECT_EQ(coins(), before + 19 * bet) << "a machine that is closed pays at once";
    // Leaving the machine has settled the prize, so the earlier file is put back to stand for the
    // kill.
    writeFile(file, left);
    // The first start pays the debt. The second must find it cleared, or the same prize would be
    // paid twice.
    for (int run = 0; run < 2; ++run) {
        restart();
        game->performLaunchTasks(false);
        EXPECT_EQ(coins(), before + 19 * bet) << "in run " << run;
        EXPECT_EQ(State::getInstance().spinsDone, 1);
    }
}

TEST_F(OneRule, ARespinInWhichNoReelTurnsEnds)
{
    struct AllHeld: ZDReelsNode {
        void willPlay() override
        {
            // Draws the positions that the reels already have, so the result agrees with reels
            // that won't move.
            if (isFreePlay())
                getSlot()->forceReelPosition(getReelsPositions());
        }
        void spinReels() override
        {
            ZDReelsNode::spinReels();
            // The base class has started the reels by now, and each is stilled again. No reel is
            // left whose stop could end the play, so the respin has to end without one.
            for (int reel = 0; reel < 3 && isFreePlay(); ++reel)
                keepReelStill(reel);
        }
        void adjustPrizes(MatchedPrizeTable& prizes) const override
        {
            // Written in both cases, so that a tripled prize can't carry over from a respin into
            // an ordinary play.
            for (MatchedPrize* prize : prizes.prizes())
                prize->multiplier = isFreePlay() ? 3 : 1;
        }
        // The paid play adds one free spin and the respin adds none, or the round would never end.
        void didPlay() override { getSlot()->addFreeSpins(isFreePlay() ? 0 : 1); }
    };
    ASSERT_TRUE(open<AllHeld>(threeReels()));
    const Round round = tryOut(stopsAt({showsC, showsC, showsC}));
    EXPECT_EQ(round.playWins, (std::vector{2 * round.bet, 6 * round.bet}));
}

TEST_F(OneRule, EachOfTwoCelebrationsClosesItselfAndTellsSoWhileItFades)
{
    struct Party: Dialog {
        const char* dialogName() const override { return "Party"; }
        // Puts off the real closing by half a second, in which the dialog still counts as open
        // although its celebration is over.
        void close() override
        {
            runAction(
                stage::sequence({stage::wait(0.5f), stage::call([this] { Dialog::close(); })}));
        }
    };
    ASSERT_TRUE(open<ZDReelsNode>(threeReels()));
    std::vector<std::function<void()>> ends;
    std::string ended;
    // `name` is captured by value, since the callback runs after this turn of the loop; `ended` is
    // shared, so it records the order of the endings.
    for (const char name : {'a', 'b'})
        reels().celebrate(
            [&](const auto& end) {
                ends.push_back(end);
                return stage::create<Party>();
            },
            [&ended, name] { ended += name; });
    // After 0.3 s the callback has run while both dialogs are still open. After 0.8 s the first is
    // gone, and the second keeps the machine from being left.
    ends[0]();
    frames(3, 0.1f);
    EXPECT_EQ(ended, "a");
    EXPECT_EQ(Dialog::openDialogs(), 2);
    frames(5, 0.1f);
    EXPECT_EQ(Dialog::openDialogs(), 1);
    EXPECT_FALSE(machine->mayLeave());
    ends[1]();
    frames(3, 0.1f);
    EXPECT_EQ(ended, "ab");
    EXPECT_FALSE(machine->mayLeave()) << "a dialog is still over the machine";
    frames(5, 0.1f);
    EXPECT_TRUE(isIdle());
}

TEST_F(OneRule, AnOfferedSpinTakesOnePressAndNoBet)
{
    ASSERT_TRUE(open<ZDReelsNode>(threeReels()));
    const std::int64_t before = coins();
    // Must be a named variable: the hold lasts until the end of the test and keeps the machine
    // busy apart from the offer.
    const Hold wheel = reels().hold();
    int presses = 0;
    reels().offerSpin([&] { ++presses; });
    for (int i = 0; i < 3; ++i) {
        // A frame before each tap lets the button take on its state after the last press.
        frame();
        tap(machine->spinButton());
    }
    frame();
    EXPECT_EQ(presses, 1);
    EXPECT_EQ(coins(), before);
    EXPECT_FALSE(machine->spinButton()->isEnabled());
}

TEST_F(OneRule, AutoplayGoesOnWhenItsDialogHasClosedUnderAnotherScene)
{
    struct Notice: Dialog {
        const char* dialogName() const override { return "Notice"; }
    };
    ASSERT_TRUE(open<ZDReelsNode>(threeReels()));
    // The Ref keeps the notice alive while its closing is called from under another scene.
    const stage::Ref<Notice> notice = stage::create<Notice>();
    notice->open();
    reels().beginAutoplay();
    // The notice closes while this scene covers the machine. Autoplay must notice that after the
    // pop, or it would wait for good.
    stage::scenes().push(stage::create<stage::Scene>());
    frames(2, 0.1f);
    notice->close();
    stage::scenes().pop();
    EXPECT_TRUE(waitUntil([&] { return reels().spinning(); }));
}

TEST_F(OneRule, AutoplayBetsNothingBehindANoticeThatLiesAboveAllScreens)
{
    stage::scenes().setNotificationNode(stage::create<stage::Node>());
    ASSERT_TRUE(open<ZDReelsNode>(threeReels()));
    // A reference, so the conditions below read the live counter.
    const int& plays = State::getInstance().spinsDone;
    reels().beginAutoplay();
    ASSERT_TRUE(waitUntil([&] { return plays == 2; }));
    ASSERT_TRUE(screens::showSessionAlreadyOpen("You play on another device"));
    // A minute passes. The second play may finish in it, but a third must not start.
    frames(600, 0.1f);
    EXPECT_EQ(plays, 2);
    CurrentDevice::forceDispatchEvent("STATE_DATA_SAVED"); // which closes it
    EXPECT_TRUE(waitUntil([&] { return plays > 2; }));
}

TEST_F(OneRule, APlayThatStartsByItselfWaitsUntilAWinHasBeenReadAndAfterALossForNothing)
{
    const auto expectPause = [&](float afterLines) {
        waitUntil([&] { return reels().isShowingPrizes(); });
        // Starts below zero by the length of the prize sequence, so the count ends at the time
        // beyond it: 2 s of lines and 2.5 s until the next spin would give 0.5.
        float pause = -reels().prizeSequenceDuration();
        float reading = 0;
        // Adds up the steps in which the label shows the full win, as opposed to one still
        // counting up. The loop ends when the next spin begins by itself.
        for (; !reels().spinning(); pause += 0.05f, frame(0.05f))
            reading += shownWin() == std::to_string(slot().wonCredits()) ? 0.05f : 0;
        EXPECT_NEAR(pause, afterLines, 0.11f);
        EXPECT_GT(reading, 0.45f);
    };
    const std::tuple<const char*, const char*, float> machines[]
        = {{"C,C,C,C", "C,C,C,C", 0.5f}, {"D,D,D,D", "E,E,E,E", 0}};
    for (const auto& [outerReels, middleReel, afterLines] : machines) {
        SCOPED_TRACE(outerReels);
        ASSERT_TRUE(open<ZDReelsNode>(TestDefinition({outerReels, middleReel, outerReels})));
        // The free spins make the second play follow by itself; further down autoplay does the
        // same, and both must keep the same pause.
        slot().addFreeSpins(2);
        machine->spinClicked();
        expectPause(afterLines);
        waitUntilIdle();
        reels().beginAutoplay();
        expectPause(afterLines);
    }
}

TEST_F(OneRule, WhoHoldsTheSpinButtonHasSeenEnoughOfTheLastWin)
{
    ASSERT_TRUE(open<ZDReelsNode>(threeReels()));
    stopsAt({showsC, showsC, showsC})(reels());
    machine->spinClicked();
    ASSERT_TRUE(waitUntilIdle());
    reels().beginAutoplay();
    // Checked without a frame in between. The half second that follows a win in the test above
    // must not apply once the machine is idle.
    EXPECT_TRUE(reels().spinning());
}

TEST_F(OneRule, TheStopButtonIsBackOnceAutoplayIsToEndAfterTheFreeSpins)
{
    ASSERT_TRUE(open<ZDReelsNode>(threeReels()));
    reels().beginAutoplay();
    // Added while the first play is running, so the click below comes with free spins still to be
    // played.
    slot().addFreeSpins(3);
    machine->stopAutoplayClicked();
    ASSERT_TRUE(waitUntil([&] { return reels().freeSpins() == 1; }));
    EXPECT_TRUE(machine->stopButton()->isVisible() && machine->stopButton()->isEnabled());
}

// --- expectant reels

// Its first reel always promises something.
struct Expecting: ZDReelsNode {
    void drawWithTournament() override
    {
        ZDReelsNode::drawWithTournament();
        addExpectantParticlesForReel(1);
    }
    // Makes the first reel announce the second, whatever it shows.
    bool isNextReelExpectant(int reel) override { return reel == 0; }
    bool burns() { return std::ranges::any_of(column(1).flames, &stage::Particles::isActive); }
};

TEST_F(OneRule, AnExpectantReelBurnsForItsLapsAndTheNextOneWaitsForIt)
{
    ASSERT_TRUE(open<Expecting>(threeReels()));
    // Each call runs the clock until its reel stops, so the next call measures from there. The
    // calls must follow the order of the reels.
    const auto lapsUntilStopOf = [&](int reel) {
        int hundredths = 0;
        for (; reels().isSpinningReel(reel); ++hundredths)
            frame(0.01f);
        // Seconds times laps per second. 8 laps take about 2.35 s, or 235 frames, and the
        // tolerance of 0.2 laps is about 6 frames.
        return 0.01f * static_cast<float>(hundredths) * 3.4f;
    };
    machine->spinClicked();
    // The particles are added with the draw, but they must not burn before the first reel has
    // stopped.
    EXPECT_FALSE(as<Expecting>().burns());
    lapsUntilStopOf(0);
    EXPECT_TRUE(as<Expecting>().burns());
    EXPECT_NEAR(lapsUntilStopOf(1), 8, 0.2f);
    EXPECT_FALSE(as<Expecting>().burns());
    // Counted from the stop of the burning reel: the third comes 2 laps later, so the long spin
    // has moved it back too.
    EXPECT_NEAR(lapsUntilStopOf(2), 2, 0.2f);
}

TEST_F(OneRule, AReelAtRestCatchesNoFire)
{
    ASSERT_TRUE(open<Expecting>(threeReels()));
    machine->spinClicked();
    reels().keepReelStill(1);
    ASSERT_TRUE(waitUntilIdle());
    EXPECT_FALSE(as<Expecting>().burns());
}

// --- features

TEST_F(OneRule, ABetThatTheMachineRaisesIsNotThePlayersOwn)
{
    ASSERT_TRUE(open<ZDReelsNode>(threeReels()));
    // This follows the live setting, while `chosen` below keeps a copy of its value from before
    // the raise.
    const int& remembered = ZDConfig::getInstance().betIndex;
    const int chosen = remembered;
    Features& features = reels().features();
    features.banners.buildBanner({.raiseImage = "cs_s_pic1.png", .lowerImage = "cs_s_pic1.png"});
    for (const int id : {0, 1})
        features.setMinBetForFeature(200, id);
    const auto hasBanner = [&banners = features.banners] {
        return banners.isShown(BetBanners::Raised) || banners.isShown(BetBanners::Lowered);
    };

    EXPECT_FALSE(features.isFeatureEnabled(0));
    features.getFeature(0)->riseBetToEnableFeature();
    EXPECT_TRUE(features.isFeatureEnabled(0));
    // The bets go in steps, and 250 meets the minimum of 200.
    EXPECT_EQ(shownBet(), "250");
    EXPECT_EQ(remembered, chosen) << "the next machine would open at this one's bet";
    EXPECT_FALSE(hasBanner());

    // This raise is the player's own, so it is remembered and announced, unlike the one before.
    machine->betUp();
    EXPECT_EQ(remembered, Game::sharedGame().betIndex());
    EXPECT_TRUE(hasBanner());

    features.setMinBetForFeature(1'000'000, 0);
    features.getFeature(0)->riseBetToEnableFeature();
    EXPECT_EQ(shownBet(), "2500") << "as far as the bets go";
}

TEST_F(OneRule, TipsTakeTurnsAndWaitForAResultThatWinsNothing)
{
    ASSERT_TRUE(open<ZDReelsNode>(threeReels()));
    Features& features = reels().features();
    std::vector<HotTip*> tips;
    for (const int id : {0, 1}) {
        // A minimum of 0 enables the feature at every bet, so the bet can't keep a tip away.
        features.setMinBetForFeature(0, id);
        features.getFeature(id)->buildInitial({}, "cs_s_pic1.png");
        tips.push_back(features.getFeature(id)->getHotTipInitial());
    }
    std::string shownTips;
    for (int result = 0; result < 28; ++result) {
        // The first result and the one numbered 26 win, and the others win nothing.
        const int stop = result == 0 || result == 26 ? showsC : showsNothing;
        play(startWith(1, stopsAt({stop, stop, stop})), {.step = 0.5f});
        for (const int id : {0, 1})
            if (tips[id]->isVisible())
                shownTips += std::to_string(id) + " after " + std::to_string(result) + "; ";
    }
    // The win at 0 delays the first tip to 1. Results 2 to 25 bring none, and if the next is due
    // at 26, the win there puts it off to 27.
    EXPECT_EQ(shownTips, "0 after 1; 1 after 27; ");
}

TEST_F(OneRule, NoTipFlashesUpBetweenTwoPlaysOfAnAutoplay)
{
    // The line shows "D", "E" and "F", so no play wins and no win can be what keeps the tip away.
    ASSERT_TRUE(open<ZDReelsNode>(TestDefinition({"D,D,D,D", "E,E,E,E", "F,F,F,F"})));
    Features& features = reels().features();
    features.setMinBetForFeature(0, 0);
    features.getFeature(0)->buildInitial({}, "cs_s_pic1.png");
    const HotTip* const tip = features.getFeature(0)->getHotTipInitial();
    reels().beginAutoplay();
    // Ends at the first sight of the tip or with the third play, and the check below tells which
    // it was.
    waitUntil([&] { return tip->isVisible() || State::getInstance().spinsDone == 3; });
    EXPECT_FALSE(tip->isVisible());
    reels().endAutoplay();
    EXPECT_TRUE(waitUntil([&] { return tip->isVisible(); })) << "there is time to read it now";
}

// --- definitions and cheats

TEST_F(OneRule, ADefinitionThatCannotBePlayedOpensNoMachine)
{
    // In order: nothing at all, no prizes, a symbol that the reels lack, a prize without its pay,
    // and a negative pay.
    const ValueMap damaged[] = {{},
                                {{"symbols", "A"}},
                                {{"symbols", "Z"}, {"prizes", "2:5"}},
                                {{"symbols", "A"}, {"prizes", "2"}},
                                {{"symbols", "A"}, {"prizes", "2:-5"}}};
    for (const ValueMap& cumulative : damaged)
        EXPECT_FALSE(open<Collector>(threeReels().with("cumulative", cumulative)));
    EXPECT_FALSE(open<ZDReelsNodeWithBonus>(threeReels())) << "it has no bonus";
    const TestDefinition taller
        = threeReels().with("window", ValueMap{{"width", 3}, {"height", 6}, {"mask", 4088}});
    EXPECT_FALSE(open<ZDReelsNodeWithBonus>(threeReels().with("bonus", taller.values)))
        << "its free games need rows that the machine hasn't";
}

TEST(Definition, TablesOfWeightsCanAlwaysBeDrawn)
{
    const auto table = [](const char* text) {
        return Definition({{"prizes", text}}, {}).weightedWholes("prizes");
    };
    // In order: no entry, no weight, weights that add up to nothing, a negative weight, no value,
    // a negative value, and one that 32 bits can't hold.
    for (const char* damaged : {"", "5", "5:0,6:0", "5:-1,6:3", ":4", "-5:1", "99999999999:1"})
        EXPECT_THROW(table(damaged), std::out_of_range) << damaged;
    // 5 is the one value with a weight above zero, so each draw must give it. Blanks, a fraction
    // as weight and a comma at the end are accepted.
    for (int i = 0; i < 100; ++i)
        ASSERT_EQ(table("4:0, 5:2.5 ,6:0,").draw(), 5);
    // Shares that the text doesn't give are filled up with 0.
    EXPECT_EQ(Definition({{"shares", "0.5"}}, {}).reals("shares", 3), (std::vector{0.5, 0.0, 0.0}));
}

TEST_F(OneRule, ACheatFindsItsPrizeOrChangesNothing)
{
    ASSERT_TRUE(open<ZDReelsNode>(TestDefinition({"B,C,D,E,F", "B,C,D,E,F", "B,A,D,E,F"})));
    const auto cheats = reels().paytableCheats();
    ASSERT_EQ(cheats.size(), 2u);
    const std::vector<int> before = reels().getReelsPositions();
    cheats[1].action(); // the last reel has no "C"
    // A cheat that fails must leave no forced stops behind, or the next ordinary spin would use
    // them.
    EXPECT_FALSE(reels().isBusy());
    EXPECT_EQ(reels().getReelsPositions(), before);
    EXPECT_TRUE(slot().forceReelPosition().empty());

    cheats[0].action();
    // The win is known as soon as the spin has begun, before a reel has stopped.
    EXPECT_EQ(slot().wonCredits(), 10 * slot().totalBet());
    EXPECT_FALSE(reels().forceSymbol(1, 2)) << "not while the reels turn";

    ASSERT_TRUE(waitUntilIdle());
    // "A" stands on the last reel alone, so the same request fails for the first reel and succeeds
    // for the last.
    const std::uint8_t rare = reels().symbolNamed("A");
    EXPECT_FALSE(reels().forceSymbol(rare, 0));
    EXPECT_TRUE(reels().forceSymbol(rare, 2));
    EXPECT_FALSE(reels().isBusy()) << "it only prepares the stops";
    // One symbol was asked for, yet a stop is prepared for each of the three reels.
    EXPECT_EQ(slot().forceReelPosition().size(), 3u);
    machine->spinClicked();
    EXPECT_TRUE(reels().hasSymbolOnReel(rare, 2));
}

}
