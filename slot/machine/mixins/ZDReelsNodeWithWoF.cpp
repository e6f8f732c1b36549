/*
 * Brings a prize wheel over the machine when the reels stop on a bonus, and takes it away again at
 * the end. allReelsStopped creates the wheel and the hold, gatherMatchedPrizesActions adds its
 * slide after the play's own actions, and wofArrived offers the spin. The wofPrize methods give
 * the slices their worth; wofEnded then leads through dismissWoF to wofReturnToMain, where wheel
 * and hold are given up. The other steps take a non-null wheel as the sign that one is up.
 */
#include "slot/machine/mixins/ZDReelsNodeWithWoF.h"

#include "base/Strings.h"
#include "slot/engine/Capped.h"
#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "slot/scenes/tournament/ZDTournamentNode.h"
#include "stage/actions/Actions.h"
#include "ui/Layout.h"
#include "ui/Nodes.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

using namespace stage;

// --- the definition

void ZDReelsNodeWithWoF::readDefinition(const Definition& definition)
{
    ZDReelsNode::readDefinition(definition);
    readWoFDefinition(definition);
}

void ZDReelsNodeWithWoF::readWoFDefinition(const Definition& definition)
{
    const Definition bonus = definition.part("bonus");
    prizeEntries = readWoFPrizes(bonus, wofSliceCount());
    prizeMultiplier = bonus.wholeOr("WoFMultiplier", 0);
}

Weighted<std::string> ZDReelsNodeWithWoF::readWoFPrizes(const Definition& bonus, int sliceCount)
{
    constexpr const char* key = "WoFPrizes";
    std::vector<std::string> entries = bonus.list(key);
    bonus.require(std::ssize(entries) == sliceCount, key,
                  "needs " + std::to_string(sliceCount) + " entries");
    for (std::string& entry : entries) {
        bonus.require(entry.find('-') == std::string::npos, key, "has a negative number");
        bonus.require(!entry.starts_with("FG") || utils::atoi(entry.substr(2)) > 0, key,
                      "has a slice of no free games");
        // An entry without a weight gets 1, so "50" becomes "50:1".
        if (entry.find(':') == std::string::npos)
            entry += ":1";
    }
    return bonus.weighted(key, entries);
}

// --- the wheel comes

bool ZDReelsNodeWithWoF::showWoF() { return getSlot()->outcome().bonus; }

void ZDReelsNodeWithWoF::allReelsStopped()
{
    if (showWoF()) {
        buildWoFNode();
        // Cleared so that the wheel takes the place of the bonus; wofPrizeFreeSpins sets it again
        // if a slice wins games.
        getSlot()->outcome().bonus = false;
    }
    ZDReelsNode::allReelsStopped();
}

void ZDReelsNodeWithWoF::buildWoFNode()
{
    wheel = createWoF();
    if (!wheel)
        return;
    wheelHold = hold();
    addWoF(wheel.get());
}

ZDWheelOfFortuneNode* ZDReelsNodeWithWoF::createWoF() { return create<ZDWheelOfFortuneNode>(this); }

void ZDReelsNodeWithWoF::addWoF(ZDWheelOfFortuneNode* made)
{
    const Rect between = mainScene()->getPlayArea();
    // Widened by the margin on both sides: a margin of 40 moves the left edge by 40 and adds 80 to
    // the width.
    made->setClippingRegion({between.minX() - sideMargin(), between.minY(),
                             between.size.width + 2 * sideMargin(), between.size.height});
    made->setPosition(0, layoutSize().height);
    mainScene()->contentNode()->addChild(made);
}

void ZDReelsNodeWithWoF::gatherMatchedPrizesActions(Actions& actions)
{
    ZDReelsNode::gatherMatchedPrizesActions(actions);
    if (!wheel)
        return;
    float pause = 0;
    if (FiniteTimeAction* matched = getWoFMatchedAction()) {
        actions.push_back(matched);
        pause = matched->getDuration();
    }
    FiniteTimeAction* slide = getSlideAction();
    // The panels vanish halfway through the slide: with the usual 2 seconds and no announcement,
    // after 1 second.
    actions.push_back(together(
        {surroundingsAction(false, pause + slide->getDuration() / 2),
         on(wheel.get(), sequence({wait(pause), slide, call([this] { wofArrived(); })}))}));
}

FiniteTimeAction* ZDReelsNodeWithWoF::getSlideAction()
{
    // Measured from where the wheel is when the action is made, so addWoF must have placed it
    // before; the slide ends at height 0.
    return easeElasticInOut(moveBy(2, {0, -wheel->getPositionY()}), 1.5f);
}

FiniteTimeAction* ZDReelsNodeWithWoF::surroundingsAction(bool shown, float delay) const
{
    const auto change = [scene = mainScene(), shown] {
        scene->tournamentNode()->setVisible(shown);
        scene->messageWindow()->setVisible(shown);
    };
    return actionWithDelay(call(change), delay);
}

void ZDReelsNodeWithWoF::wofArrived()
{
    // A wheel that has been spun by the time it arrives must not be offered a second spin.
    if (!wheel || wheel->hasBeenSpun())
        return;
    offerWoFSpin();
    mainScene()->askPlayer(LocalizedString("WOF_PRESS_SPIN"), ZDMessageWindow::Slide, 1);
}

void ZDReelsNodeWithWoF::offerWoFSpin()
{
    offerSpin([this] { wheel->spin(); });
}

// --- its prizes

std::int64_t ZDReelsNodeWithWoF::wofPrizeWonMultiplier(int times) const
{
    return std::int64_t{times} * getSlot()->totalBet();
}

std::int64_t ZDReelsNodeWithWoF::wofPrizeWonCredits(std::int64_t value) const
{
    return cappedProduct(value, wheel->getMultiplier());
}

std::int64_t ZDReelsNodeWithWoF::wofPrizeWonJackpot(std::int64_t value) const
{
    return cappedProduct(value, wheel->getMultiplier());
}

void ZDReelsNodeWithWoF::wofPrizeFreeSpins(int spins, int multiplier)
{
    Outcome& outcome = getSlot()->outcome();
    if (outcome.bonuses.empty())
        outcome.bonuses.emplace_back();
    // Goes last because ZDReelsNodeWithBonus::awardedFreeGames takes the last argument as the
    // number of games.
    outcome.bonuses.front().args.push_back(spins);
    outcome.bonus = true;
    wofMessage = fillText(LocalizedString(multiplier > 1 ? "WOF_FS_MULTIPLIER" : "WOF_FS"),
                          {spins, multiplier});
}

// --- it leaves

void ZDReelsNodeWithWoF::wofEnded(float delay)
{
    const Vec2 away{wheel->getPositionX(), layoutSize().width};
    dismissWoF(easeElasticInOut(moveTo(1, away), 1.25f), delay);
}

void ZDReelsNodeWithWoF::dismissWoF(FiniteTimeAction* out, float delay)
{
    // Runs on the machine, as the wheel is removed at the end of its own sequence. With a delay of
    // 2 seconds and an action of 1, the panels return after 2.5.
    runAction(surroundingsAction(true, delay + out->getDuration() / 2));
    udpateWonCredits(delay);
    wheel->runAction(sequence({wait(delay), out, call([this] { wofReturnToMain(); })}));
}

// Here the delay is ignored and the label changes at once.
void ZDReelsNodeWithWoF::udpateWonCredits(float)
{
    mainScene()->updateWinLabelWithValue(wheel->wonCredits());
}

void ZDReelsNodeWithWoF::removeWoF(ZDWheelOfFortuneNode* leaving) { leaving->removeFromParent(); }

void ZDReelsNodeWithWoF::wofReturnToMain()
{
    holdForThisFrame(wheel.get()); // one of its own actions calls this
    removeWoF(wheel.get());
    // Cleared before the hold ends, so that isWoFStarted is already false when the machine goes
    // on.
    wheel = nullptr;
    wheelHold.release();
}
