// A play: the bet, the outcome, the reels that spin towards it and stop one after the other.

#include "game/ZumoraDovelGame.h"
#include "game/record/State.h"
#include "platform/android/UserDefaults.h"
#include "shell/SoundManager.h"
#include "slot/engine/Game.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/Slot.h"
#include "slot/machine/SpinAction.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/features/Features.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "ui/symbols/SymbolNode.h"

#include <algorithm>

namespace {

const int reelStopSnd = SoundManager::newSoundId("Menu", "zd_reel_stop.caf");

// Counts the spins of all machines, so that their tunes take turns.
int spinSoundIndex = -1;

}

void ZDReelsNode::repeatBet()
{
    // An offered spin is taken even while the machine is busy; the coins are looked at only when
    // it is idle and nothing is offered.
    if (offeredSpin) {
        // Cleared before the call, so that the offer is used once and `taken` may set a new one.
        const auto taken = std::exchange(offeredSpin, nullptr);
        scene->playerAnswered();
        taken();
    } else if (isBusy()) {
        return;
    } else if (slot->hasEnoughToSpin()) {
        startPlay();
    } else {
        refuseBet();
    }
    scene->updateButtons();
}

void ZDReelsNode::startPlay()
{
    const UserDefaultsTogether oneSave;
    phase = Phase::Starting;
    scene->playBegin(); // the displays still come to the last play's values
    cancelCallback(countUp); // it would tell the new win
    playedSlot = slot;
    freeSpinsBefore = freeSpins();
    stoppable = true;
    // Reset for each play before `willPlay`, so whoever wants the settlement put off until
    // `showPrizes` has to set it again every time.
    settlesLater = false;
    tell(&Mechanism::willPlay);
    willPlay();
    if (const float delay = getPlayDelay(); delay > 0)
        postCallback([this] { play(); }, delay);
    else
        play();
}

void ZDReelsNode::play()
{
    const UserDefaultsTogether oneSave;
    // Read before the bet and the win change it, since the label is to show only that the bet is
    // gone. With 1000 coins, a bet of 50 and a win of 200 that is settled at once, it shows 950
    // while the reels turn.
    const std::int64_t creditsBefore = slot->game().credits();
    phase = Phase::Spinning;
    // This and the count below belong before `doRepeatBet`, which starts the reels.
    setSpinOrder();
    featureSymbolsSeen = 0;
    doRepeatBet();
    tell(&Mechanism::didPlay);
    didPlay();
    // Only where the settlement is put off: the win is promised now, so that it isn't lost if the
    // game ends first. A promise that is already due stays as it is.
    if (!account.isSettled() && !account.hasPromised())
        promisePrizes();

    const int bet = slot->outcome().bet;
    const BetRewards rewards = ZumoraDovelGame::getInstance().reportBet(bet, *slot);
    if (rewards.jackpot.isDue()) {
        jackpot.forget(); // one that a developer has forced
        jackpot = rewards.jackpot;
    }
    if (rewards.levelUp.isDue())
        scene->showLevelUp(rewards.levelUp);
    scene->updateCreditsWithValue(creditsBefore - bet);
}

void ZDReelsNode::doRepeatBet()
{
    showAllPayLines();
    // A free play leaves the win label as it is; any other sets it to 0.
    repeatBet(!isFreePlay());
}

void ZDReelsNode::repeatBet(bool resetWin)
{
    features().hideAllInitialTips();
    // Ends the match actions and resets the scales before the symbols change and the reels turn.
    stopShowingPrizes();
    mutateSymbols();
    spinReels();

    account.draw(*slot);
    if (!settlesLater)
        settle();
    if (resetWin)
        scene->updateWinLabelWithValue(0);
    // The reels take their first step in the next frame.
    selectStartSpinPositions();
}

// --- coins

MatchedPrizeTable& ZDReelsNode::matchAndAdjustPrizes()
{
    MatchedPrizeTable& prizes = *slot->matchPrizes();
    tell(&Mechanism::adjustPrizes, prizes);
    // The title comes last, so it works on what the mechanisms have left and has the final say.
    adjustPrizes(prizes);
    return prizes;
}

void ZDReelsNode::promisePrizes()
{
    // The prizes are only added up here, and the table is cleared again without paying them.
    // `settle` matches and adjusts a second time, so an adjustment has to come out the same both
    // times, or the promise differs from the payment.
    account.promise(creditsOf(matchAndAdjustPrizes(), *slot));
    slot->getMatchedPrizes()->clear();
}

void ZDReelsNode::settle()
{
    // Both `repeatBet` and `showPrizes` come here, but a play is paid once.
    if (account.isSettled())
        return;
    const UserDefaultsTogether oneSave;
    account.settle(*slot, matchAndAdjustPrizes());
    tell(&Mechanism::playSettled);
    playSettled();
    if (settlesLater) // otherwise the bet's report saves
        State::getInstance().writeState();
}

void ZDReelsNode::oweWin(OwedCoins& owed, std::int64_t more)
{
    account.owe(owed, more);
    // Written at once, so the debt is recorded before its show goes on.
    State::getInstance().writeState();
}

// --- the reels

void ZDReelsNode::spinReels()
{
    for (const auto& picture : std::exchange(movingSymbols, {}))
        picture->removeFromParent();
    for (int reel = 0; reel < visualWindowWidth(); ++reel) {
        columns[reel].nextZ = 0;
        // `reelStopped` clears this again, and the play goes on when no reel is left.
        spinningReels.set(reel);
        for (int row = 0; row <= visualWindowHeight(); ++row)
            symbolSpriteAt(reel, row)->setVisible(true);
        // The symbol in row 0 carries the action for its whole reel, which is why `keepReelStill`
        // stops the actions there.
        symbolSpriteAt(reel, 0)->runAction(getSpinAction(reel));
    }
    if (!titleSpinSounds.empty()) {
        // Starts from -1 and wraps around: with three tunes the plays get 0, 1, 2 and 0 again.
        spinSoundIndex = (spinSoundIndex + 1) % static_cast<int>(titleSpinSounds.size());
        spinSound = SoundManager::getInstance().play(titleSpinSounds[spinSoundIndex]);
    }
    if (mustShowPaylineCircles())
        showPayLinesLater();
    tell(&Mechanism::reelsStarted);
}

void ZDReelsNode::keepReelStill(int reel)
{
    setReelToStop(reel, false);
    symbolSpriteAt(reel, 0)->stopAllActions();
}

void ZDReelsNode::setSpinOrder()
{
    for (int reel = 0; reel < visualWindowWidth(); ++reel)
        getSpinAction(reel)->setSpinOrder(reel);
}

void ZDReelsNode::stopReels()
{
    for (int reel = 0; reel < visualWindowWidth(); ++reel)
        if (ZDSpinAction* const action = getSpinAction(reel))
            action->requestStop();
}

void ZDReelsNode::stopSpinSound()
{
    SoundManager::getInstance().stopSound(spinSound);
    spinSound = -1;
}

void ZDReelsNode::reelBounced(SpinAction* action)
{
    const int reel = action->getReel();
    // `featureSymbolsSeen` doesn't hold this reel's symbols yet; both questions are asked before
    // it grows.
    if (isSpinningReel(reel + 1) && isNextReelExpectant(reel))
        showExpectantReel(reel + 1);
    if (shouldPreannouncePrize(reel)) {
        // The count before this reel chooses the sound: the first when none was seen, the third
        // after two, and the fifth from four on.
        SoundManager::getInstance().play(preannounceSnd(featureSymbolsSeen));
        featureSymbolsSeen += symbolCountOnWindow(
            [this](std::uint8_t symbol) { return isFeatureSymbol(symbol); }, reel);
    }
    tell(&Mechanism::reelBounced, reel);
}

void ZDReelsNode::reelStopped(SpinAction* action)
{
    const int reel = action->getReel();
    SoundManager::getInstance().play(reelStopSnd);
    // Has to come before the test at the end, where the last reel to stop moves the play on.
    spinningReels.reset(reel);
    stopExpectantReelParticles(reel);
    for (int row = 0; row <= visualWindowHeight(); ++row) {
        SymbolNode* const symbol = getSymbolNodeAt(reel, row);
        symbol->setBlurred(false);
        if (stage::FiniteTimeAction* own = symbolActionFor(ZDAnimType::ReelStopped, reel, row)) {
            symbol->actionNode()->runAction(own);
            symbol->cleanSymbol();
        }
    }
    tell(&Mechanism::reelStopped, reel);
    if (!spinning())
        lastReelStopped();
}

void ZDReelsNode::lastReelStopped()
{
    // Reels that stop in another phase leave that phase alone.
    if (phase == Phase::Spinning)
        phase = Phase::Stopped;
    float longest = 0;
    for (int reel = 0; reel < visualWindowWidth(); ++reel)
        for (int row = 0; row < visualWindowHeight(); ++row)
            if (stage::FiniteTimeAction* own
                = symbolActionFor(ZDAnimType::AllReelsStopped, reel, row)) {
                symbolSpriteAt(reel, row)->runAction(own);
                longest = std::max(longest, own->getDuration());
            }
    // Waits for the longest of the actions: with 0.4 and 0.9 seconds the play goes on after 0.9,
    // and without any the delay is 0.
    postCallback([this] { allReelsStopped(); }, longest);
}

stage::FiniteTimeAction* ZDReelsNode::symbolActionFor(ZDAnimType kind, int reel, int row) const
{
    // `reelStopped` also asks for the row just beyond the window, which has no symbol in the
    // outcome and so no action.
    if (symbolActions.empty() || row >= slot->window().height())
        return nullptr;
    const auto found = symbolActions.find({kind, slot->window().symbolAt(reel, row)});
    // A clone for each cell, so that several symbols can run the same action at once.
    return found == symbolActions.end()
        ? nullptr
        : static_cast<stage::FiniteTimeAction*>(found->second->clone());
}

void ZDReelsNode::allReelsStopped() { passStopOn(0); }

// Walks through the mechanisms as a chain: each gets a function that goes on to the next, and
// after the last one the prizes are shown. A mechanism that keeps the function holds up the play
// until it calls it. It must call it just once, as a second call would run the rest of the chain
// again.
void ZDReelsNode::passStopOn(std::size_t mechanism)
{
    if (mechanism < mechanisms.size())
        mechanisms[mechanism]->allReelsStopped([this, mechanism] { passStopOn(mechanism + 1); });
    else
        showPrizes();
}
