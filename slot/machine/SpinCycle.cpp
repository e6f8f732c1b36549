// A play: the bet, the outcome, the reels that spin towards it and stop one after the other.

#include "game/State.h"
#include "game/ZDConfig.h"
#include "game/ZumoraDovelGame.h"
#include "remote/CampaignManager.h"
#include "shell/SoundManager.h"
#include "slot/engine/Game.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/Slot.h"
#include "slot/machine/SpinAction.h"
#include "slot/machine/ZDPayLine.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/Actions.h"
#include "stage/Sprite.h"
#include "ui/SymbolNode.h"

#include <algorithm>

namespace {

// Marks the delayed showing of the lines, so that it can be stopped without touching other actions
// of this node.
constexpr int paylineAutoShowTag = 123;
constexpr float paylineFade = 0.25f;
constexpr float paylineRest = 5;

const int reelStopSnd = SoundManager::newSoundId("Menu", "zd_reel_stop.caf");

// Counts the spins of all machines, so that their tunes take turns.
int spinSoundIndex = -1;

}

void ZDReelsNode::repeatBet()
{
    // A play is over when its prizes are presented; until then another one would take its reels.
    if (spinning() || playing)
        return;
    setSpinOrder();
    // reelBounced adds to this during the spin, so it must start from zero, or the announcing
    // sounds would go on from the last play.
    featureSymbolsSeen = 0;
    if (slot->hasEnoughToSpin())
        play();
    else
        refuseBet();
}

void ZDReelsNode::play()
{
    // Read before the play, which settles the bet and may change the credits.
    const std::int64_t creditsBefore = slot->game().credits();
    doRepeatBet();
    const int bet = slot->outcome().bet;

    const BetRewards rewards = ZumoraDovelGame::getInstance().reportBet(bet, *slot);
    jackpot = rewards.jackpot;
    if (rewards.levelUp.isDue())
        scene->showLevelUp(rewards.levelUp, rewards.loyaltyPoints);
    // Only the bet is taken off in the display: 1000 credits and a bet of 50 show 950, whatever
    // the spin has won. The outcome is known by now, but the reels are still turning.
    scene->updateCreditsWithValue(creditsBefore - bet);

    State& record = State::getInstance();
    record.spinsDone += 1;
    // A spin counts as won when it has at least one matched prize, whatever that prize is worth.
    record.spinsWon += slot->getMatchedPrizes()->prizes().empty() ? 0 : 1;
    record.biggestWin = std::max(record.biggestWin, slot->wonCredits());
    record.totalWinnings += slot->wonCredits();
}

// Coins that are too few for the smallest bet bring an offer; otherwise the bet comes down to them.
void ZDReelsNode::refuseBet()
{
    // The first step of the bet sequence is taken as the lowest. With 20 for the lines, a first
    // step of 1 and an ante of 5, the smallest bet is 25. The product is made in 64 bits.
    const std::int64_t smallest
        = std::int64_t{slot->betForLines()} * slot->game().betSequence().front() + slot->anteBet();
    if (slot->game().credits() < smallest)
        CampaignManager::getInstance().runCampaign(true);
    else
        notEnoughReturnToGame();
    // Autoplay cannot go on without a bet, so it ends here, unless free spins are left.
    if (autoplay.isActive() && freeSpins() <= 0) {
        autoplay.end();
        playEnd();
    }
}

void ZDReelsNode::doRepeatBet()
{
    showAllPayLines();
    // During free spins the win label is not set back to zero.
    repeatBet(freeSpins() <= 0);
}

// Starts the reels first and settles the outcome after that, all within one call. That works
// because the reels do not move before the next frame, and by then selectStartSpinPositions has
// run on the new outcome.
void ZDReelsNode::repeatBet(bool resetWin)
{
    playing = true;
    cancelCallback(countUp); // it would tell the new win
    scene->playBegin();
    stopShowingPrizes();
    mutateSymbols();
    spinReels();

    // Credits, bet and the question whether this spin is paid must all be read before
    // slot->play(), since freeSpins() looks at the outcome, which the play renews. The last free
    // spin would otherwise be taken for a paid one.
    const std::int64_t credits = slot->game().credits();
    const int bet = slot->totalBet();
    const bool isPaid = freeSpins() <= 0;
    slot->play();
    if (isPaid)
        scene->updateCreditsWithValue(credits - bet);
    if (resetWin)
        scene->updateWinLabelWithValue(0);
    // The reels take their first step in the next frame.
    selectStartSpinPositions();
}

void ZDReelsNode::spinReels()
{
    // The list is emptied as it is taken over, so no picture of the last play stays in it while
    // its sprites leave the scene.
    for (const auto& picture : std::exchange(movingSymbols, {}))
        picture->removeFromParent();
    for (int reel = 0; reel < visualWindowWidth(); ++reel) {
        columns[reel].nextZ = 0;
        spinningReels.set(reel);
        // Runs one row past the window, to include the column's hidden cell.
        for (int row = 0; row <= visualWindowHeight(); ++row)
            symbolSpriteAt(reel, row)->setVisible(true);
        // The action runs on the reel's first symbol but moves the whole column.
        symbolSpriteAt(reel, 0)->runAction(getSpinAction(reel));
    }
    if (!titleSpinSounds.empty()) {
        // The index starts at -1, so the first spin plays tune 0; with three tunes it goes 0, 1,
        // 2, 0. The remainder also brings it into range when another machine has fewer tunes.
        spinSoundIndex = (spinSoundIndex + 1) % static_cast<int>(titleSpinSounds.size());
        spinSound = SoundManager::getInstance().play(titleSpinSounds[spinSoundIndex]);
    }
    if (mustShowPaylineCircles())
        showPayLinesLater();
}

// The lines make room for the spin.
void ZDReelsNode::showPayLinesLater()
{
    hidePayLinesWithFade(paylineFade);
    // A showing that still waits from the last spin must go first, or the lines would come back
    // too early in this one.
    cancelPaylineAutoShow();
    stage::Action* const show = stage::sequence(
        {stage::wait(paylineRest), stage::call([this] { showPayLinesWithFade(paylineFade); })});
    show->setTag(paylineAutoShowTag);
    runAction(show);
}

void ZDReelsNode::cancelPaylineAutoShow() { stopActionsByTag(paylineAutoShowTag); }

void ZDReelsNode::setSpinOrder()
{
    // Each reel's order is its own number, so with the lap count of SpinAction the reels get 2, 4,
    // 6 and so on, and stop from left to right.
    for (int reel = 0; reel < visualWindowWidth(); ++reel)
        getSpinAction(reel)->setSpinOrder(reel);
}

void ZDReelsNode::stopReels()
{
    for (int reel = 0; reel < visualWindowWidth(); ++reel)
        getSpinAction(reel)->requestStop();
}

void ZDReelsNode::stopSpinSound()
{
    SoundManager::getInstance().stopSound(spinSound);
    spinSound = -1;
}

// Comes before reelStopped, while the reel still overshoots, so that the next reel can be lit up
// and the sound heard in time.
void ZDReelsNode::reelBounced(SpinAction* action)
{
    const int reel = action->getReel();
    if (isNextReelExpectant(reel))
        showExpectantReel(reel + 1);
    if (!shouldPreannouncePrize(reel))
        return;
    // The sound is chosen by the feature symbols on earlier announced reels; this reel's own are
    // added afterwards. If the first such reel shows two, its sound is number 0 and the next one's
    // is number 2.
    SoundManager::getInstance().play(preannounceSnd(featureSymbolsSeen));
    featureSymbolsSeen += symbolCountOnWindow(
        [this](std::uint8_t symbol) { return isFeatureSymbol(symbol); }, reel);
}

void ZDReelsNode::reelStopped(SpinAction* action)
{
    const int reel = action->getReel();
    SoundManager::getInstance().play(reelStopSnd);
    // Must be cleared before spinning() is asked below, as the last reel to stop is the one that
    // goes on to end the spin.
    spinningReels.reset(reel);
    stopExpectantReelParticles(reel);
    for (int row = 0; row <= visualWindowHeight(); ++row) {
        SymbolNode* const symbol = getSymbolNodeAt(reel, row);
        symbol->setBlurred(false);
        // The hidden row is visited too, for its blur, but symbolActionFor gives null for rows
        // outside the slot's window.
        if (stage::FiniteTimeAction* own = symbolActionFor(ZDAnimType::ReelStopped, reel, row)) {
            symbol->actionNode()->runAction(own);
            symbol->cleanSymbol();
        }
    }
    if (spinning())
        return;

    // Prizes wait for the longest of the symbols' actions: with actions of 1.2 and 2 seconds they
    // come after 2. Without any action the delay is 0.
    float longest = 0;
    for (int each = 0; each < visualWindowWidth(); ++each)
        for (int row = 0; row < visualWindowHeight(); ++row)
            if (stage::FiniteTimeAction* own
                = symbolActionFor(ZDAnimType::AllReelsStopped, each, row)) {
                symbolSpriteAt(each, row)->runAction(own);
                longest = std::max(longest, own->getDuration());
            }
    postCallback([this] { allReelsStopped(); }, longest);
}

// Gives a fresh copy for one cell, since the same symbol may stand on several cells at once and
// each needs a running action of its own. The registered action stays unused as the pattern. Null
// means that this symbol has nothing to play.
stage::FiniteTimeAction* ZDReelsNode::symbolActionFor(ZDAnimType kind, int reel, int row) const
{
    if (symbolActions.empty() || row >= slot->window().height())
        return nullptr;
    const auto found = symbolActions.find({kind, slot->window().symbolAt(reel, row)});
    return found == symbolActions.end()
        ? nullptr
        : static_cast<stage::FiniteTimeAction*>(found->second->clone());
}

void ZDReelsNode::allReelsStopped() { showPrizes(); }

int ZDReelsNode::freeSpins() const { return slot->outcome().freeSpins; }

bool ZDReelsNode::mayBeLeft() const { return !playing && freeSpins() <= 0; }

void ZDReelsNode::maxBet()
{
    slot->setMaxBet();
    stopShowingPrizes();
}

bool ZDReelsNode::allowsToChangeBet()
{
    // Asks for turning reels, not for a play in progress, so the bet may change as soon as the
    // reels stand, even while prizes are still shown.
    return !spinning() && freeSpins() <= 0 && !autoplay.isActive();
}

void ZDReelsNode::betChanged()
{
    ZDConfig::getInstance().betIndex = slot->game().betIndex();
    Config::getInstance().writeConfig();
}

// Lowers the bet per line to the last step that the credits can pay for. With 20 lines, 70 credits
// and steps 1, 2, 3 and 5 it becomes 3, as 60 fits and 100 does not.
void ZDReelsNode::notEnoughReturnToGame()
{
    const std::int64_t credits = slot->game().credits();
    if (credits <= 0)
        return;
    const std::int64_t allLines = slot->betForLines();
    // If the lines are not fixed, fewer credits than lines count as that many lines: 12 credits
    // for 20 lines give 12 lines at a bet of 1.
    const std::int64_t lines = fixedLines ? allLines : std::min(allLines, credits);
    int bet = 1;
    for (const int step : slot->game().betSequence())
        if (lines * step <= credits)
            bet = step;
    scene->setBetPerLine(bet);
    stopShowingPrizes();
}

void ZDReelsNode::notEnoughBuyCoins() { scene->buyCoins(); }
