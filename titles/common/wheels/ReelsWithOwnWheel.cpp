/*
 * Places a machine's own wheel on the scene and steers its coming and going by the declared
 * placement. `addWoF` parks it hidden, `getSlideAction` shows it and brings it in, then
 * `wofArrived` and `offerWoFSpin` pass the events on to it. The overrides for wins and credits
 * hold back the usual displays as the placement asks. `wofEnded` takes it away.
 */
#include "titles/common/wheels/ReelsWithOwnWheel.h"

#include "slot/engine/PayTable.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "slot/scenes/tournament/ZDTournamentNode.h"
#include "stage/actions/Actions.h"
#include "titles/common/art/TitlePictures.h"
#include "ui/Nodes.h"

using namespace stage;

namespace {

constexpr float slideSeconds = 2;

}

void ReelsWithOwnWheel::addWoF(ZDWheelOfFortuneNode* made)
{
    const float height = layoutSize().height;
    Node* parent = mainScene()->contentNode();
    Rect screen = screenArea();
    // The region ends at the top of the play area, which leaves the top bar uncovered.
    if (placement().covers == WheelPlacement::allButTopBar)
        screen.size.height = mainScene()->getPlayArea().maxY();
    made->setClippingRegion(screen);
    switch (placement().way) {
    case WheelPlacement::risesInColumn:
        made->setClippingRegion(mainScene()->getMachineArea());
        // One layout height below its goal, from where it rises.
        made->setPosition(0, -height);
        break;
    case WheelPlacement::dropsBehindBars:
        made->setClippingRegion(mainScene()->getMachineArea());
        // As a child of the reels it would be shifted with them, so their x is taken off.
        made->setPosition(-getPositionX(), height);
        parent = this;
        break;
    case WheelPlacement::slidesOverScreen: made->setPosition(0, height); break;
    case WheelPlacement::appearsOverScreen: break;
    }
    // `getSlideAction` shows it again.
    made->setVisible(false);
    const int barZ = mainScene()->bottomBar()->getLocalZ();
    // One below the bottom bar's z keeps the bar in front, one above covers it. This compares only
    // with nodes of the same parent, so not for a wheel that hangs on the reels.
    parent->addChild(made, barZ + (placement().covers == WheelPlacement::allButBottomBar ? -1 : 1));
}

FiniteTimeAction* ReelsWithOwnWheel::getSlideAction()
{
    const WheelPlacement& declared = placement();
    // For a child of the reels the goal undoes their position: with reels at (30, 80) it is (-30,
    // -80).
    const Vec2 goal = declared.way == WheelPlacement::dropsBehindBars
        ? Vec2{-getPositionX(), -getPositionY()}
        : Vec2{};
    FiniteTimeAction* coming = declared.way == WheelPlacement::appearsOverScreen
        ? ownWheel()->getTransitionAction()
        : easeElasticInOut(moveTo(slideSeconds, goal), 1.5f);
    return together(
        {show(), coming,
         actionWithDelay(titleSoundAction(*this, declared.sound), declared.soundDelay)});
}

FiniteTimeAction* ReelsWithOwnWheel::surroundingsAction(bool shown, float delay) const
{
    if (placement().panels == WheelPlacement::hidden)
        return ZDReelsNodeWithWoF::surroundingsAction(shown, delay);
    // The panel is put away only when the surroundings are to go; their return doesn't open it
    // again.
    const bool putsAway = !shown && placement().panels == WheelPlacement::tournamentPutAway;
    return call([putsAway, panel = mainScene()->tournamentNode()] {
        // `toggleVisibility` would open a panel that is closed, hence the check when the action
        // runs.
        if (putsAway && panel->isShown())
            panel->toggleVisibility();
    });
}

void ReelsWithOwnWheel::wofArrived()
{
    ownWheel()->arrived();
    ZDReelsNodeWithWoF::wofArrived();
}

void ReelsWithOwnWheel::offerWoFSpin()
{
    ownWheel()->offerButton();
    // A wheel that covers the bottom bar and has its own button needs no other offer. Without that
    // button the usual one is still made, or nothing could start the spin.
    if (placement().covers != WheelPlacement::allButTopBar || !wheel->spinButton())
        ZDReelsNodeWithWoF::offerWoFSpin();
}

FiniteTimeAction* ReelsWithOwnWheel::getMatchedPrizeAction(const MatchedPaylines::MP& line)
{
    FiniteTimeAction* const shown = ZDReelsNode::getMatchedPrizeAction(line);
    // The line's sound is added only while there is a wheel.
    return wheel ? together({titleSoundAction(*this, placement().lineSound), shown}) : shown;
}

bool ReelsWithOwnWheel::wonBigWin()
{
    // While a wheel is there, the reels' win counts as a big one only if the placement shows wins
    // as usual.
    return (!wheel || placement().win == WheelPlacement::shownAsUsual) && ZDReelsNode::wonBigWin();
}

void ReelsWithOwnWheel::updateWinAndCredits(float seconds) const
{
    if (!wheel || placement().win != WheelPlacement::notCountedUp)
        ZDReelsNode::updateWinAndCredits(seconds);
}

void ReelsWithOwnWheel::udpateWonCredits(float delay)
{
    if (placement().countsUp)
        mainScene()->updateWinLabelWithDuration(delay);
    else
        ZDReelsNodeWithWoF::udpateWonCredits(delay);
    // A wheel that has credited nothing hasn't brought the reels' win to the top bar either.
    if (placement().win == WheelPlacement::notCountedUp)
        mainScene()->updateCreditsWithDuration(delay);
}

void ReelsWithOwnWheel::wofEnded(float delay)
{
    // The other ways leave as the base does; this one sinks back to where `addWoF` had parked it.
    if (placement().way != WheelPlacement::risesInColumn)
        return ZDReelsNodeWithWoF::wofEnded(delay);
    dismissWoF(easeElasticInOut(moveTo(slideSeconds, {0, -layoutSize().height}), 1.25f), delay);
}
