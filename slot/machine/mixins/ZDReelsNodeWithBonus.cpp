/*
 * Switches the machine between its main slot and a slot for free games, and keeps count of those
 * games. doShowPrizes drives it: after the prizes of a play, updateBonusState moves from the main
 * slot to the chosen bonus slot, or back once no games are left. The bonus slot's outcome holds
 * the games that remain, while totalFreeSpins holds the sum for the messages.
 */
#include "slot/machine/mixins/ZDReelsNodeWithBonus.h"

#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "slot/machine/definition/SlotRecord.h"
#include "slot/machine/features/Features.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

#include <algorithm>

namespace {

constexpr int mostBonuses = 10;

}

void ZDReelsNodeWithBonus::initializeSlot()
{
    ZDReelsNode::initializeSlot();
    mainSlot = getSlot();
    const Definition definition(mathInfo(), mainSlot->symbolNames());
    // Stops at the first number without a part: with bonus1 and bonus3, only bonus1 is read.
    for (int number = 1; number <= mostBonuses; ++number) {
        const Definition bonus = definition.part("bonus" + std::to_string(number));
        if (bonus.values().empty())
            break;
        bonusSlots.push_back(addSlot(bonus));
    }
    if (bonusSlots.empty())
        bonusSlots.push_back(addSlot(definition.part("bonus")));
    for (const Slot* games : bonusSlots) {
        definition.require(games->window().width() <= mainSlot->window().width(), "bonus",
                           "has more reels than the machine");
        definition.require(games->window().height() <= mainSlot->window().height(), "bonus",
                           "has more rows than the machine");
        definition.require(freeSpinsCanEnd(*games), "bonus", "wins free games at every stop");
    }
    bonusSlot = selectBonusSlot();
}

Slot* ZDReelsNodeWithBonus::selectBonusSlot()
{
    const auto& bonuses = getSlot()->outcome().bonuses;
    const int last = static_cast<int>(bonusSlots.size()) - 1;
    // The outcome counts from 1 and the list from 0, and numbers out of range are pulled in. With
    // three slots, 2 gives index 1, 5 gives 2 and 0 gives 0.
    bonusIndex = bonuses.empty() ? 0 : std::clamp(bonuses.front().bonusIndex, 1, last + 1) - 1;
    return bonusSlots[bonusIndex];
}

bool ZDReelsNodeWithBonus::bonusActive() const
{
    return bonusSlot && bonusSlot->outcome().freeSpins > 0;
}

// A bonus flag won in a free game starts nothing here, since the current slot must be the main
// one.
bool ZDReelsNodeWithBonus::bonusWillStart() const
{
    return getSlot() == mainSlot && mainSlot->outcome().bonus;
}

bool ZDReelsNodeWithBonus::bonusWillEnd() const { return getSlot() == bonusSlot && !bonusActive(); }

int ZDReelsNodeWithBonus::awardedFreeGames() const
{
    const auto& bonuses = mainSlot->outcome().bonuses;
    return bonuses.empty() || bonuses.front().args.empty() ? 0 : bonuses.front().args.back();
}

void ZDReelsNodeWithBonus::bonusStarted() { bonusSlot->addFreeSpins(awardedFreeGames()); }

int ZDReelsNodeWithBonus::wonFreeSpins() const
{
    const int left = bonusSlot->outcome().freeSpins;
    // The game itself has used up one, hence the + 1: with 8 at its start and 12 left, 12 - 8 + 1
    // = 5 were won. After a play of the main slot, all the games that are left count as won.
    return isBonusPlay() ? left - freeSpinsAtSpinStart() + 1 : left;
}

bool ZDReelsNodeWithBonus::newFreeSpins() const
{
    return isBonusPlay() && bonusActive() && wonFreeSpins() > 0;
}

void ZDReelsNodeWithBonus::doShowPrizes()
{
    ZDReelsNode::doShowPrizes();
    if (newFreeSpins())
        totalFreeSpins += wonFreeSpins();
    updateBonusState();
}

void ZDReelsNodeWithBonus::updateBonusState()
{
    if (bonusWillStart())
        startBonus();
    else if (bonusWillEnd())
        finishBonus();
    mainScene()->updateButtons();
}

void ZDReelsNodeWithBonus::startBonus()
{
    features().hideAllTips();
    // Must come before setSlot, because it reads the outcome of the current slot.
    bonusSlot = selectBonusSlot();
    setSlot(bonusSlot);
    mainScene()->setClearMessageStyle(ZDMessageWindow::Instant);
    bonusStarted();
    // Otherwise bonusWillStart would be true again once the main slot is back.
    mainSlot->outcome().bonus = false;
    totalFreeSpins = bonusSlot->outcome().freeSpins;
    // A bonus of no games: the next bet must not be played on its slot.
    if (bonusWillEnd())
        finishBonus();
}

void ZDReelsNodeWithBonus::finishBonus()
{
    setSlot(mainSlot);
    mainScene()->setClearMessageStyle(ZDMessageWindow::Slide);
    mainScene()->clearActiveMessage(1);
    totalFreeSpins = 0;
    bonusFinished();
}

std::string ZDReelsNodeWithBonus::getFSMessage() const
{
    if (freeSpins() <= 0)
        return LocalizedString("FREE_SPINS_LAST_MSG");
    // With 10 in total and 8 left when the game began, this is 10 - 8 + 1 = 3 of 10.
    return fillText(LocalizedString("FREE_SPINS_X_OF_Y"),
                    {totalFreeSpins - freeSpinsAtSpinStart() + 1, totalFreeSpins});
}

std::string ZDReelsNodeWithBonus::getSBMessage() const
{
    return fillText(LocalizedString("FREE_SPINS_MORE_MSG"), {wonFreeSpins()});
}

std::string ZDReelsNodeWithBonus::getBonusStartedMessage() const
{
    return fillText(LocalizedString("FREE_SPINS_COUNT_MSG"), {bonusSlot->outcome().freeSpins});
}

void ZDReelsNodeWithBonus::showFSMessage()
{
    mainScene()->showActiveMessage(getFSMessage(), ZDMessageWindow::Instant, 10);
}

void ZDReelsNodeWithBonus::showSBMessage() { showAward(getSBMessage()); }

void ZDReelsNodeWithBonus::showBonusStartedMessage() { showAward(getBonusStartedMessage()); }

void ZDReelsNodeWithBonus::showAward(const std::string& text)
{
    mainScene()->showActiveMessage(text, ZDMessageWindow::Slide, 1);
    runAction(holding(stage::wait(ZDMessageWindow::readingTime)));
}
