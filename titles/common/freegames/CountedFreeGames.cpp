/*
 * Counts the free games of a series and keeps the message window in step with them. A settled play
 * yields `won`, which joins `totalFreeSpins` only when the prizes are about to show, so the window
 * doesn't give away a win early. A paid play starts the count afresh.
 */
#include "titles/common/freegames/CountedFreeGames.h"

#include "slot/machine/ZDReelsNode.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

namespace {

constexpr float messageTime = 10;
constexpr float clearDelay = 1;

}

CountedFreeGames::CountedFreeGames(ZDReelsNode& reels, Design design)
    : Mechanism(reels), design(design)
{
}

void CountedFreeGames::willPlay()
{
    if (reels.isFreePlay())
        return;
    // The exchange stands first so that the count is reset in every design, not only where the
    // message goes now.
    if (std::exchange(totalFreeSpins, 0) > 0 && design.cleared == Design::atNextBet)
        clearMessage();
}

void CountedFreeGames::playSettled()
{
    // A free game uses up one: with 5 at its start and 7 now, it won 7 - 4 = 3. A paid play that
    // starts with none uses none, hence the floor of 0.
    won = reels.freeSpins() - std::max(reels.freeSpinsAtSpinStart() - 1, 0);
}

void CountedFreeGames::didPlay()
{
    if (!reels.isFreePlay())
        return;
    show(getFSMessage(), ZDMessageWindow::Instant);
    if (design.cleared == Design::whenLastStarts && reels.freeSpins() == 0)
        clearMessage();
}

void CountedFreeGames::willShowPrizes()
{
    totalFreeSpins += won;
    if (design.cleared == Design::whenLastStops && reels.isFreePlay() && reels.freeSpins() == 0)
        clearMessage();
}

std::string CountedFreeGames::getFSMessage() const
{
    const int remaining = reels.freeSpinsAtSpinStart();
    if (design.last == Design::asItBegan ? remaining == 1 : reels.freeSpins() == 0)
        return LocalizedString("FREE_SPINS_LAST_MSG");
    // With 5 in all and 4 left at the start, this is game 2 of 5. The sum fits only while
    // `totalFreeSpins` leaves out what this game itself won.
    return fillText(LocalizedString("FREE_SPINS_X_OF_Y"),
                    {totalFreeSpins - remaining + 1, totalFreeSpins});
}

void CountedFreeGames::announce(const std::string& key,
                                ZDMessageWindow::TransitionStyle style) const
{
    show(fillText(LocalizedString(key), {won}), style);
    reels.runAction(reels.holding(stage::wait(ZDMessageWindow::readingTime)));
}

void CountedFreeGames::pulse(Cell cell, std::function<void()> then) const
{
    const auto [reel, row] = cell;
    reels.runAction(stage::sequence(
        {stage::on(reels.symbolSpriteAt(reel, row), reels.getMatchAction(reel, row)),
         stage::call(std::move(then))}));
}

void CountedFreeGames::show(const std::string& text, ZDMessageWindow::TransitionStyle style) const
{
    if (style == ZDMessageWindow::Instant)
        reels.mainScene()->setClearMessageStyle(style);
    reels.mainScene()->showActiveMessage(text, style, messageTime);
}

void CountedFreeGames::clearMessage() const
{
    reels.mainScene()->setClearMessageStyle(ZDMessageWindow::Slide);
    reels.mainScene()->clearActiveMessage(clearDelay);
}
