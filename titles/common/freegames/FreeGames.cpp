/*
 * Runs the title's side of free games around one running total, `won`. `start` sets it, each
 * settled game adds to it, and `finish` may celebrate it. Messages set for `atOnce` are shown by
 * `start` and `prizesStarted`, while those tied to the award are built into its line's action by
 * `lineAction`. The look follows the same moments through `look`.
 */
#include "titles/common/freegames/FreeGames.h"

#include "shell/dialogs/Dialog.h"
#include "slot/engine/Capped.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PayLine.h"
#include "slot/engine/Slot.h"
#include "slot/machine/mixins/ZDReelsNodeWithBonus.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "titles/common/art/TitlePictures.h"

#include <algorithm>

namespace {

constexpr const char* totalTimer = "FreeGames::celebrateTotal";

bool isAmong(const std::vector<games::When>& moments, games::When moment)
{
    return std::ranges::count(moments, moment) > 0;
}

}

FreeGames::FreeGames(ZDReelsNodeWithBonus& title, FreeGamesLook::Fade fade)
    : Mechanism(title), look(title, std::move(fade)), title(title)
{
}

void FreeGames::setUp(const FreeGamesDesign& declared)
{
    design = declared;
    look.setUp(design.look);
}

// --- from the start to the end

void FreeGames::start(int count)
{
    // With the trigger's win as the base the label carries on from what it shows; otherwise the
    // sum begins at 0.
    won = design.total == games::withTrigger ? title.visualWonCredits() : 0;
    awaitsFirstGame = true;
    title.bonusSlot->addFreeSpins(count);
    if (isAmong(design.startMessage, games::atOnce))
        title.showBonusStartedMessage();
    playTitleSound(title, design.startSound);
    look.gamesStarted();
}

void FreeGames::willPlay()
{
    // Until now the label has shown the win of the play that brought the games.
    if (std::exchange(awaitsFirstGame, false) && design.total != games::withTrigger)
        title.mainScene()->updateWinLabelWithValue(0);
}

void FreeGames::playSettled()
{
    // Plays on the main slot are left out, so the trigger's win isn't added a second time.
    if (title.isBonusPlay())
        addToTotal(title.lastPlayedSlot()->wonCredits());
}

void FreeGames::didPlay()
{
    if (title.isBonusPlay() && !title.getFSMessage().empty())
        title.showFSMessage();
}

void FreeGames::prizesStarted()
{
    if (!title.newFreeSpins())
        return;
    if (isAmong(design.moreMessage, games::atOnce))
        title.showSBMessage();
    playTitleSound(title, design.moreSound);
}

void FreeGames::finish(bool celebrated)
{
    look.gamesFinished();
    if (!celebrated || !design.celebration)
        return;
    if (Dialog::openDialogs() == 0)
        return celebrateTotal(design.celebrationDelay);
    // Another dialog is still open, so the total waits for it. The hold is released only after the
    // celebration has been opened, which leaves no gap between the two, and the delay is 0 because
    // the wait has already passed.
    celebratesLater = title.hold();
    title.schedule(
        totalTimer,
        [this](float) {
            if (Dialog::openDialogs() > 0)
                return;
            title.unschedule(totalTimer);
            celebrateTotal(Delay::of(0));
            celebratesLater.release();
        },
        0);
}

void FreeGames::celebrateTotal(std::optional<Delay> delay)
{
    // The sum is copied into the answer, so a later `start` that resets `won` can't change the
    // figure being celebrated.
    design.celebration(title, {.prize = [all = won] { return all; }, .delay = delay});
}

// --- the win

void FreeGames::addToTotal(std::int64_t coins) { won = cappedSum(won, coins); }

std::optional<std::int64_t> FreeGames::visualWonCredits() const
{
    // Empty rather than 0, since 0 is a real total before the first win.
    if (design.total == games::noTotal || !title.isBonusPlay())
        return {};
    return won;
}

bool FreeGames::celebratesBigWin() const { return design.bigWinsInGames || !title.isBonusPlay(); }

// --- the award's line

bool FreeGames::isAwardLine(const MatchedPaylines::MP& line) const
{
    for (const MatchedPrize* prize : matchedPrizes(title, design.award))
        if (title.matchedPaylines.hasPayline(prize->payLine->index()))
            return prize == prizeOfLine(title, line);
    return false;
}

Mechanism::Action* FreeGames::lineAction(const MatchedPaylines::MP& line, Action* shown)
{
    if (!isAwardLine(line))
        return shown;
    // The sound comes first, then the line together with the `withAward` steps, and `afterAward`
    // waits for both to end.
    return stage::sequence({titleSoundAction(title, design.awardSound),
                            stage::together({shown, stepsAt(games::withAward)}),
                            stepsAt(games::afterAward)});
}

// Asked before the slots are switched: only then can a first award be told from a further one.
Mechanism::Action* FreeGames::stepsAt(games::When moment)
{
    return stage::sequence(
        {messageAt(moment), title.bonusWillStart() ? look.stepAt(moment) : nullptr});
}

Mechanism::Action* FreeGames::messageAt(games::When moment) const
{
    // The choice is made while the action is built; only the showing is put off until the step
    // runs.
    if (title.bonusWillStart() && isAmong(design.startMessage, moment))
        return stage::call([this] { title.showBonusStartedMessage(); });
    if (title.newFreeSpins() && isAmong(design.moreMessage, moment))
        return stage::call([this] { title.showSBMessage(); });
    return nullptr;
}
