/*
 * Plays a round once undisturbed, then replays the same start under interference and expects the
 * same pay. The patient round also reads the player's file after each frame and compares it with
 * the coins he holds and finally gets. Each replay first restores the stored state, then runs
 * through `play` with a watcher that presses or leaves. Its result is compared with the patient
 * round, which therefore has to be played first.
 */
#include "tests/support/players/ImpatientPlayer.h"

#include "base/Files.h"
#include "game/record/State.h"
#include "platform/android/UserDefaults.h"
#include "shell/dialogs/Dialog.h"
#include "slot/engine/Game.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/scenes/bars/ZDTopBar.h"
#include "stage/Events.h"
#include "stage/device/Files.h"
#include "tests/support/Finger.h"
#include "ui/buttons/ButtonSprite.h"

#include <algorithm>

namespace {

constexpr int secondsToCountUp = 16;

// Draws from a copy, so that looking ahead doesn't advance the generator that the round itself
// uses.
std::uint32_t nextDraw()
{
    Game copy = Game::sharedGame();
    return copy.mtrand();
}

}

std::int64_t ImpatientPlayer::coinsAfterKill()
{
    const std::string file = getUserDefaultsFilename();
    // This runs after every frame, so the file is parsed only when its text has changed; otherwise
    // the last sum stands.
    if (std::string text = readFile(file); text != savedText) {
        savedText = std::move(text);
        ValueMap saved = stage::files().readMap(file);
        savedCoins = saved["state.cfg"].editMap()["Money"].asInt64();
        for (Value& note : saved["OwedCredits"].editList())
            savedCoins += note.editMap()["Coins"].asInt64();
    }
    return savedCoins;
}

Round ImpatientPlayer::playPatiently(const Round::Start& start, const std::function<void()>& look)
{
    comeBackTo(start);
    std::vector<std::int64_t> afterKills; // since the last thing that may have decided something
    std::int64_t most = 0;
    std::tuple<std::uint32_t, int, int> decisions;
    const auto watch = [&] {
        const std::tuple latest{nextDraw(), State::getInstance().spinsDone, picks};
        // A new draw, play or pick may change what the round is worth, so the earlier amounts no
        // longer count. The current one is added right after, so the list isn't empty when its
        // minimum is taken.
        if (std::exchange(decisions, latest) != latest)
            afterKills.clear();
        const std::int64_t kept = afterKills.emplace_back(coinsAfterKill());
        EXPECT_GE(kept, coins()) << "coins that the player has aren't saved";
        most = std::max(most, kept);
        if (look)
            look();
        // The first failure ends the round, and `play` then reports it as having come to rest.
        return !HasFailure();
    };
    const Round round = play(start, {.step = step, .watch = watch});
    EXPECT_TRUE(round.cameToRest) << "the machine hangs";
    const std::int64_t atRest = coins();
    // With 100 coins, a bet of 10 and a prize of 30, the file has to hold 120 from the deciding
    // draw on, though `coins()` may still say 90.
    EXPECT_EQ(most, atRest) << "a kill would pay more than the round does";
    EXPECT_EQ(std::ranges::min(afterKills), atRest)
        << "after the last draw or pick a kill would lose coins: they aren't owed yet";
    EXPECT_EQ(round.reported, round.paid) << "tournament and statistics hear another win";

    // 32 frames of half a second are the full 16 seconds.
    frames(2 * secondsToCountUp, 0.5f);
    EXPECT_EQ(coins(), atRest) << "coins come when the machine has been given back";
    EXPECT_EQ(shownCoins(), std::to_string(coins())) << "the top bar shows other coins";
    EXPECT_TRUE(isIdle() && stage::events().isEnabled()) << "the player can't go on";
    return round;
}

// What would rightly start another play or leave the machine he does elsewhere.
void ImpatientPlayer::pressEverything()
{
    // These could start a play or leave, so they are pressed only while the reels may not be left.
    // The ones below are pressed at any time, and the last two also end the autoplay asked for
    // here.
    if (!reels().mayBeLeft()) {
        machine->topBar()->homeButton()->click();
        machine->helpClicked();
        machine->activateAutoplay();
        machine->stopClicked();
        machine->spinClicked();
    }
    machine->betUp();
    machine->maxBetClicked();
    machine->betDown();
    machine->stopAutoplayClicked();
    machine->endAutoplay();
}

Round ImpatientPlayer::disturb(const Round::Start& start, const Round& patient,
                               const std::function<void()>& look)
{
    int frameCount = 0;
    const auto press = [&] {
        if (++frameCount % framesBetweenPresses == 0)
            pressEverything();
        // Ends the round once a press has led out of the machine; the check after the round then
        // fails.
        return stage::scenes().getRunning() == machine.get();
    };
    comeBackTo(start);
    expectTheSame(play(start, {.step = step, .watch = press}), patient, "with all buttons pressed");
    EXPECT_EQ(stage::scenes().getRunning(), machine.get()) << "he could leave during the play";

    const auto leaveSoon = [&] {
        // With a dialog open he doesn't press the back key, but leaves the dialog to the taps of
        // `play`.
        if (machine->mayLeave())
            leave();
        else if (Dialog::openDialogs() == 0)
            pressBackKey();
        return stage::scenes().getRunning() == machine.get();
    };
    comeBackTo(start);
    expectTheSame(play(start, {.step = step, .watch = leaveSoon}), patient, "left at once");

    for (int stop = 0; stop < autoplayStops; ++stop) {
        // With two stops and 90 patient steps, the moments are steps 0 and 45.
        const int moment = patient.steps * stop / autoplayStops;
        playInAutoplay(start, patient, "in autoplay, stopped at step " + std::to_string(moment),
                       [&](int step) {
                           // Here `step` is the number of the frame and hides the member of that
                           // name, which is in seconds.
                           if (step == moment)
                               machine->stopAutoplayClicked();
                       });
    }
    return walkAway(start, patient, look);
}

Round ImpatientPlayer::walkAway(const Round::Start& start, const Round& patient,
                                const std::function<void()>& look)
{
    return playInAutoplay(start, patient, "in autoplay", [&](int) {
        if (look)
            look();
    });
}

Round ImpatientPlayer::playInAutoplay(const Round::Start& start, const Round& patient,
                                      const std::string& how,
                                      const std::function<void(int step)>& look)
{
    comeBackTo(start);
    const std::int64_t stakesBefore = game->sessionStatistics().stakes;
    std::int64_t staked = 0;
    int frameCount = 0;
    const auto watch = [&] {
        look(frameCount++);
        const std::int64_t stakes = game->sessionStatistics().stakes - stakesBefore;
        // Keeps the first stake seen. With a bet of 10 the sum goes from 0 to 10; when it reaches
        // 20, autoplay has bet again, and the watcher ends the round.
        staked = staked == 0 ? stakes : staked;
        return stakes == staked;
    };
    Round round = play(
        start, {.step = step, .begin = [&] { machine->activateAutoplay(); }, .watch = watch});
    // No further bet was made, so the round can be compared in full.
    if (game->sessionStatistics().stakes - stakesBefore == staked) {
        expectTheSame(round, patient, how);
        return round;
    }
    // The next bet has just been made.
    round.paid += round.bet - round.playWins.back();
    // The new play's entry goes too, as its win was taken out above. With a bet of 10 and a round
    // that pays 30, `play` finds only 20 after the second stake, and adding the 10 restores the
    // 30.
    round.playWins.pop_back();
    // Reported wins and pots are left out here, since the new play may already have changed them.
    EXPECT_EQ(round.paid, patient.paid) << how;
    return round;
}

void ImpatientPlayer::expectTheSame(const Round& disturbed, const Round& patient,
                                    const std::string& how)
{
    EXPECT_TRUE(disturbed.cameToRest) << how << " the machine hangs";
    EXPECT_EQ(disturbed.paid, patient.paid) << how;
    EXPECT_EQ(disturbed.reported, patient.reported) << how << " tournament and statistics differ";
    EXPECT_EQ(coinsInPots(disturbed.storedAfter), coinsInPots(patient.storedAfter)) << how;
}
