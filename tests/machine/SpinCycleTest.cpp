/*
 * Plays a five-line machine through its buttons and checks the whole cycle of a bet: spinning,
 * stopping, autoplay, free spins, level rewards, bet limits and running out of coins. The tests
 * advance time in small frames and read the game's state, the shown labels and the open dialogs
 * between them. Results that matter are forced before the click, since the outcome is settled as
 * soon as a spin starts and the reels then just show it. Two last tests leave this cycle and check
 * that a machine with damaged files is refused.
 */
#include "game/record/State.h"
#include "platform/android/CurrentDevice.h"
#include "remote/CampaignManager.h"
#include "remote/Defaults.h"
#include "shell/SoundManager.h"
#include "shell/dialogs/Dialog.h"
#include "slot/engine/Game.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "stage/Events.h"
#include "stage/device/Files.h"
#include "stage/drawing/Texture.h"
#include "tests/support/AtMachine.h"
#include "tests/support/Finger.h"
#include "tests/support/FiveReels.h"
#include "ui/buttons/ButtonSprite.h"
#include "ui/sheets/AssetNames.h"

namespace {

// A dialog with no content of its own, enough to hold autoplay back.
struct Notice: Dialog {
    const char* dialogName() const override { return "Notice"; }
};

class SpinCycle: public AtMachine {
protected:
    SpinCycle() { EXPECT_TRUE(sitDownAt("ZD3ZurodReelsNode")); }

    // Bets that were made meanwhile.
    int betsIn(float seconds)
    {
        // The result is a difference, so bets from before the call don't count.
        const int before = State::getInstance().spinsDone;
        for (float time = 0; time < seconds; time += 0.05f)
            frame(0.05f);
        return State::getInstance().spinsDone - before;
    }
    void spinOnce()
    {
        machine->spinButton()->click();
        EXPECT_TRUE(waitUntilIdle());
    }
};

TEST_F(SpinCycle, AHeldSpinButtonPlaysOnUntilThePlayerHasEnough)
{
    // The bounding box is given in the parent's coordinates, so the parent converts it.
    const stage::Vec2 place = machine->spinButton()->getParent()->toWorld(
        machine->spinButton()->getBoundingBox().center());
    stage::events().beginTouch(0, place);
    // Holds the button for 1.05 seconds, which makes the touch a request for autoplay instead of a
    // single spin.
    frames(21, 0.05f);
    stage::events().endTouch(0, place);
    EXPECT_TRUE(reels().isAutoplayActive());
    EXPECT_GE(betsIn(20), 5);

    // Stopping has to hit a spin under way, so that the checks below see one that still must be
    // finished.
    waitUntil([&] { return reels().spinning(); });
    machine->stopAutoplayClicked();
    EXPECT_FALSE(reels().isAutoplayActive());
    EXPECT_FALSE(machine->mayLeave()) << "what this spin wins would be lost";
    EXPECT_EQ(betsIn(20), 0);
    EXPECT_TRUE(isIdle());
}

TEST_F(SpinCycle, FreeSpinsPlayThemselvesAndKeepThePlayerHere)
{
    slot().addFreeSpins(3);
    const std::int64_t before = coins();
    machine->spinButton()->click();
    EXPECT_FALSE(machine->mayLeave());
    // What the first spin wins is known right after the click, while the reels still turn.
    std::int64_t won = slot().wonCredits();
    int spins = 1;
    while (slot().outcome().freeSpins > 0) {
        // Both waits are needed: without the first, the second would be satisfied by the spin
        // still running, and its win would be counted twice.
        ASSERT_TRUE(waitUntil([&] { return !reels().spinning(); }));
        ASSERT_TRUE(waitUntil([&] { return reels().spinning(); }));
        won += slot().wonCredits();
        ++spins;
    }
    EXPECT_TRUE(waitUntilIdle());
    EXPECT_EQ(spins, 3);
    // Free spins cost nothing, so no bet is taken off.
    EXPECT_EQ(coins(), before + won);
    EXPECT_EQ(betsIn(10), 0);
}

TEST_F(SpinCycle, ACampaignWaitsForWhatThePlayerHasWon)
{
    CampaignManager& campaigns = CampaignManager::getInstance();
    // A campaign needs a schedule around the present time, its name in the list of available ones
    // and a banner on disk. The files are written before the defaults are read.
    stage::files().writeMap(udocs("offer-schedulle.plist"),
                            {{"StartDateTime", now - 60}, {"EndDateTime", now + 3600}});
    stage::files().writeMap(udocs("zumoradovel-defaults.plist"),
                            {{"AvailableCampaigns", ValueList{"offer"}}});
    Defaults::getInstance().readDefaults();
    stage::Image{1, 1, {0, 0, 0, 0}}.writePng(udocs(campaigns.bannerFileNameFrom("offer")));

    slot().addFreeSpins(3);
    // Free spins are still owed, so the campaign is put off; it opens by itself once they are
    // played.
    EXPECT_FALSE(campaigns.runCampaign(true));
    machine->spinButton()->click();
    EXPECT_TRUE(waitUntil([] { return openDialog("ZDCampaignDialog") != nullptr; }));
    EXPECT_TRUE(machine->mayLeave());
}

TEST_F(SpinCycle, AutoplayThatIsStoppedDuringFreeSpinsEndsAfterThem)
{
    slot().addFreeSpins(2);
    reels().beginAutoplay();
    // Autoplay ends at once, yet both free spins must still be played before the machine comes to
    // rest.
    machine->endAutoplay();
    ASSERT_TRUE(waitUntil([&] { return slot().outcome().freeSpins == 0 && isIdle(); }));
    const std::int64_t before = coins();
    EXPECT_EQ(betsIn(10), 0);
    EXPECT_EQ(coins(), before);
}

TEST_F(SpinCycle, AutoplayWaitsForEveryDialog)
{
    reels().beginAutoplay();
    const stage::Ref<Notice> first = stage::create<Notice>();
    const stage::Ref<Notice> second = stage::create<Notice>();
    first->open();
    second->open();
    betsIn(5); // the running spin ends
    EXPECT_EQ(betsIn(5), 0);
    // One closed dialog isn't enough while the other is open.
    second->close();
    EXPECT_EQ(betsIn(5), 0);
    first->close();
    EXPECT_GE(betsIn(10), 2);
}

TEST_F(SpinCycle, TheStopButtonShowsTheResultSooner)
{
    // Counts the frames of 0.02 seconds until the reels stand. It then waits for the machine to
    // rest, so that the next measurement can begin with a click that is accepted.
    const auto timeOf = [&](bool stopped) {
        machine->spinButton()->click();
        if (stopped)
            machine->stopClicked();
        int steps = 0;
        for (; reels().spinning(); ++steps)
            frame(0.02f);
        waitUntilIdle();
        return steps;
    };
    const int whole = timeOf(false);
    EXPECT_LT(timeOf(true), whole * 2 / 3);
}

TEST_F(SpinCycle, BetsStepWithinTheirBounds)
{
    // The pair says whether the bet can be lowered and whether it can be raised.
    const auto canStep = [&] {
        return std::pair(machine->betDecButton()->isEnabled(),
                         machine->betIncButton()->isEnabled());
    };
    EXPECT_EQ(shownBet(), "5"); // on five lines
    EXPECT_EQ(canStep(), std::pair(false, true));
    forceStops(stopsThatWin(1));
    spinOnce();
    // A win has to be on display first, or the reset to 0 after the change of bet would prove
    // nothing.
    EXPECT_TRUE(waitUntil([&] { return shownWin() != "0"; }));
    machine->betUp();
    EXPECT_EQ(shownBet(), "10");
    EXPECT_EQ(shownWin(), "0");
    EXPECT_EQ(canStep(), std::pair(true, true));
    machine->maxBetClicked();
    EXPECT_EQ(shownBet(), "50");
    EXPECT_EQ(canStep(), std::pair(true, false));

    machine->spinButton()->click();
    machine->betDown();
    EXPECT_EQ(shownBet(), "50") << "not during a spin";
    waitUntilIdle();
    leave();
    // The bet of 50 must come back from what the player last used, not from this value, which
    // would give 5.
    Game::sharedGame().setBetPerLine(1);
    ASSERT_TRUE(sitDownAt("ZD3ZurodReelsNode"));
    EXPECT_EQ(shownBet(), "50") << "the player's last bet";
}

TEST_F(SpinCycle, TooFewCoinsLowerTheBet)
{
    machine->maxBetClicked();
    // Emptying the account first makes the coins exactly 27.
    Game::sharedGame().cashout();
    Game::sharedGame().addCredits(27);
    machine->spinButton()->click();
    EXPECT_FALSE(reels().spinning());
    EXPECT_EQ(coins(), 27);
    tapOn(openDialog("ZDNotEnoughDialog")->getChildByName("Return to game"));
    frames(4, 0.1f);
    // Five lines allow multiples of 5, and 25 is the highest that 27 coins can pay.
    EXPECT_EQ(shownBet(), "25");
}

TEST_F(SpinCycle, WithoutCoinsAndOffersTheSpinButtonStillAnswers)
{
    Game::sharedGame().cashout();
    machine->spinButton()->click();
    ASSERT_TRUE(openDialog("ZDNotEnoughDialog"));
    tapOn(openDialog("ZDNotEnoughDialog")->getChildByName("Return to game"));
    frames(4, 0.1f);
    EXPECT_TRUE(isIdle());
}

TEST_F(SpinCycle, ANewLevelBringsItsCoinsOnce)
{
    // So close to the next level that a single bet reaches it.
    State::getInstance().xp = 4999;
    const std::int64_t before = coins();
    forceStops(stopsThatWin(0));
    spinOnce();
    const std::int64_t reward = game->levelUpCoinsReward();
    EXPECT_GT(reward, 0);
    // The spin is forced to win nothing, so just the bet of 5 and the reward change the coins.
    EXPECT_EQ(coins(), before - 5 + reward);
}

TEST_F(SpinCycle, WhileTheReelsTurnOnlyTheNewLevelsCoinsAreCountedUp)
{
    State::getInstance().xp = 4999;
    const std::int64_t before = coins();
    forceStops(stopsThatWin(50));
    machine->spinButton()->click();
    std::string shown;
    // Keeps the last text seen while the reels turn. The reward is in it by then, but the win
    // isn't, so that the display doesn't give the result away.
    for (; reels().spinning(); frame(0.05f))
        shown = shownCoins();
    EXPECT_EQ(shown, std::to_string(before - 5 + game->levelUpCoinsReward()));
    EXPECT_TRUE(waitUntilIdle());
    frames(20, 0.5f);
    EXPECT_EQ(shownCoins(), std::to_string(coins()));
}

TEST_F(SpinCycle, CountsUpLongerTheMoreIsWon)
{
    // With a bet of 10, a win of 50, five bets, begins the 4 seconds, and 210, twenty-one bets,
    // the 8. A win of 209 is twenty whole bets and still gets 4.
    const std::pair<int, float> seconds[]
        = {{0, 0}, {1, 2}, {49, 2}, {50, 4}, {209, 4}, {210, 8}, {100'000, 8}};
    for (const auto& [won, expected] : seconds)
        EXPECT_EQ(ZDReelsNode::getWinTuneDuration(won, 10), expected) << won;
    // A bet of 0, as in free spins, must not be divided by.
    EXPECT_EQ(ZDReelsNode::getWinTuneDuration(5, 0), 2);
}

TEST_F(SpinCycle, FeatureSymbolsAreAnnouncedWhileTheyCanStillBeEnough)
{
    // Makes the title known and so has to exist before the player sits down.
    const FiveReelsInCatalogue known;
    ASSERT_TRUE(sitDownAt(FiveReels::title));
    ASSERT_GT(reels().getBonusSymbol(), 0);
    // Three scatters start the free games, and each reel can show one.
    const auto showScatter = [&](int reel, bool shown) {
        Reel& strip = slot().reelAt(reel);
        // Turns the strip until the reel shows a scatter or none, as asked. The strip needs
        // positions of both kinds, or the loop doesn't end.
        while (reels().hasSymbolOnReel(reels().getBonusSymbol(), reel) != shown)
            strip.setNextPos();
    };
    showScatter(2, true);
    showScatter(3, false);
    const auto spinsFrom = [&](int first) {
        for (int reel = 0; reel < 5; ++reel)
            reels().setReelToStop(reel, reel >= first);
    };
    spinsFrom(2);
    // Reel 2 shows one and two more reels follow, so three can still be reached.
    EXPECT_TRUE(reels().shouldPreannouncePrize(2)) << "with the last two it may be three";
    spinsFrom(3);
    EXPECT_FALSE(reels().shouldPreannouncePrize(3)) << "it shows none";
    showScatter(3, true);
    // The scatter on reel 2 isn't counted, as that reel isn't among those marked to stop; reels 3
    // and 4 can bring two at most.
    EXPECT_FALSE(reels().shouldPreannouncePrize(3)) << "two are left, and none was seen";
    for (int seen = 0; seen < 7; ++seen) {
        const std::string file
            = "zd_bonus_symb_hit_0" + std::to_string(std::min(seen + 1, 5)) + ".caf";
        // The sounds rise from 01 to 05 and stay there: 4 seen gives 05, and so do 5 and 6.
        EXPECT_EQ(reels().preannounceSnd(seen), SoundManager::newSoundId("Menu", file.c_str()));
    }
}

// --- machines that can't be played

class ClosedMachine: public AtMachine {};

TEST_F(ClosedMachine, LeadsBackInsteadOfBreaking)
{
    stage::files().write(udocs("classic-math.plist"), "<plist><dict/></plist>");
    EXPECT_FALSE(sitDownAt("ZDClassicReelsNode")) << "its definition is damaged";
    EXPECT_EQ(game->createGameNode(ZumoraGame::noGame, nullptr), nullptr);
    EXPECT_EQ(game->createGameNode(-1, nullptr), nullptr);
}

TEST_F(ClosedMachine, TakesNoBetsWithoutItsSymbols)
{
    // The sheet can be read but lacks the symbols of this machine, so checking that the file
    // exists would not be enough.
    stage::files().write(udocs(Hdname("zd_t_classic.plist")),
                         stage::files().read(Hdname("zd_t_reels.plist")));
    EXPECT_FALSE(sitDownAt("ZDClassicReelsNode")) << "it has the sheet of something else";
}

}
