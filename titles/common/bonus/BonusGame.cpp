/*
 * Runs the course of a bonus game from its entering transition to its exit, and keeps count of its
 * winnings. Amounts are first owed, then shown on the win label, then credited, either prize by
 * prize or all at the end. The subclass supplies the play and must call end, which leads through
 * the celebration to the exit and the finished callback.
 */
#include "titles/common/bonus/BonusGame.h"

#include "shell/SoundManager.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "titles/common/art/TitlePictures.h"
#include "ui/text/LocalizedString.h"

namespace {

constexpr float pauseAtEnd = 1;

}

bool BonusGame::init(ZDReelsNode& title, const BonusGameDesign& design)
{
    reels = &title;
    course = design;
    return Node::init();
}

void BonusGame::begin(std::function<void()> finished)
{
    this->finished = std::move(finished);
    playTitleSound(*reels, course.transitionSound);
    runAction(stage::sequence({transitionAction(true), stage::call([this] { started(); })}));
}

void BonusGame::started()
{
    fadeInTitleMusic(*reels, course.music);
    reels->mainScene()->updateWinLabel();
    const auto play = [this] {
        say(course.firstMessage, 2);
        spinClicked();
    };
    // Without a message to wait on, play starts at once and the spin button is not offered.
    if (course.touchToStart.empty())
        return play();
    reels->mainScene()->askPlayer(LocalizedString(course.touchToStart),
                                  ZDMessageWindow::InstantBlink, 10);
    reels->offerSpin(play);
}

void BonusGame::owe(std::int64_t more)
{
    if (more > 0)
        reels->oweWin(owed, more);
}

void BonusGame::showWon(float seconds)
{
    // What was credited earlier still counts: 100 paid and 50 owed show 150.
    won = paid + owed.coins();
    if (seconds > 0)
        reels->mainScene()->updateWinLabelWithDuration(seconds);
    else
        reels->mainScene()->updateWinLabel();
}

void BonusGame::payWon(float seconds)
{
    showWon(seconds);
    // Moves the credited amount into paid, so that the next showWon still includes it.
    paid += owed.pay();
    reels->mainScene()->updateCreditsWithDuration(seconds);
}

void BonusGame::end()
{
    // A second call does nothing, so the game can't celebrate or leave twice.
    if (std::exchange(over, true))
        return;
    // Must come before the payment, as paid is not raised here and the total is taken from won
    // below.
    showWon();
    owed.pay();
    reels->mainScene()->updateCredits();
    reels->mainScene()->clearActiveMessage(pauseAtEnd);
    endMusic(BonusGameDesign::withPayment);

    // The total is copied now, so later changes to won don't reach the celebration.
    const Occasion total{.prize = [all = won] { return all; },
                         .delay = course.celebrationDelay,
                         .then = [this] { ended(); }};
    // A celebration that answers true is left to run the last step; in every other case the game
    // leaves after a pause.
    if (!course.celebration || !celebrates() || !course.celebration(*reels, total))
        after(pauseAtEnd, total.then);
}

void BonusGame::ended()
{
    endMusic(BonusGameDesign::afterCelebration);
    runAction(stage::sequence({transitionAction(false),
                               stage::call([this] { endMusic(BonusGameDesign::afterExit); }),
                               stage::call(finished)}));
}

void BonusGame::endMusic(BonusGameDesign::MusicEnds moment) const
{
    // Called at three points of the ending, of which the design picks one.
    if (moment == course.musicEnds)
        SoundManager::getInstance().fadeOutBackgroundMusic();
}

void BonusGame::showMoreWon(std::int64_t part, float seconds)
{
    // Leaves owed alone; the next showWon sets the label to the full sum, whatever parts were
    // shown.
    won += part;
    reels->mainScene()->updateWinLabelWithDuration(seconds);
}

void BonusGame::say(const std::string& key, float seconds) const
{
    if (!key.empty())
        reels->mainScene()->showActiveMessage(LocalizedString(key), ZDMessageWindow::InstantBlink,
                                              seconds);
}

void BonusGame::after(float seconds, std::function<void()> step)
{
    runAction(stage::sequence({stage::wait(seconds), stage::call(std::move(step))}));
}
