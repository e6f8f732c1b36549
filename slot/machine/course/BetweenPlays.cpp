// When a play is over, who holds the machine until then, and what the player may do afterwards:
// change the bet, or let the next play start by itself.

#include "game/ZDConfig.h"
#include "remote/CampaignManager.h"
#include "shell/dialogs/Dialog.h"
#include "slot/dialogs/ZDNotEnoughDialog.h"
#include "slot/engine/Game.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/features/Features.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"

#include <algorithm>

int ZDReelsNode::freeSpins() const { return slot->outcome().freeSpins; }

bool ZDReelsNode::isPending() const { return holds.any() || offeredSpin; }

bool ZDReelsNode::isBusy() const
{
    return phase != Phase::Idle || spinning() || isPending() || celebrations.any();
}

bool ZDReelsNode::mayBeLeft() const { return !isBusy() && freeSpins() <= 0; }

stage::FiniteTimeAction* ZDReelsNode::holding(stage::FiniteTimeAction* action)
{
    return stage::sequence({action, stage::call([kept = hold()] { kept.release(); })});
}

void ZDReelsNode::holdAndCall(std::function<void()> function, float seconds)
{
    runAction(holding(stage::sequence({stage::wait(seconds), stage::call(std::move(function))})));
}

bool ZDReelsNode::celebrate(const Celebrations::Maker& make, std::function<void()> then)
{
    return celebrations.open(make, std::move(then));
}

// Nobody has to remember to give the machine back: it looks in every frame at what is left.
void ZDReelsNode::goOn()
{
    celebrations.update();
    if (phase == Phase::Spinning && !spinning())
        lastReelStopped();
    endPlayIfDue();
    startNextPlayIfDue();
    scene->updateButtons();
}

void ZDReelsNode::endPlayIfDue()
{
    if (phase != Phase::Ending || isPending())
        return;
    phase = Phase::Idle;
    playEnd();
}

void ZDReelsNode::playEnd()
{
    tell(&Mechanism::playEnd);
    scene->playEnd();
}

// --- plays that start by themselves

void ZDReelsNode::startNextPlayIfDue()
{
    if (isGuest() || (autoplay == Autoplay::Off && freeSpins() <= 0))
        return;
    if (Dialog::openDialogs() > 0) {
        waitsForLines = false; // the player has had his time to look
        return;
    }
    if (isBusy())
        return;
    if (autoplay == Autoplay::Ending && freeSpins() <= 0)
        autoplay = Autoplay::Off;
    else if (!waitsForLines && countUp == 0 && scene->spinButtonIsUp()) {
        scene->finishWinCount();
        if (scene->winHasBeenRead())
            repeatBet();
    }
}

void ZDReelsNode::autospin() { waitsForLines = false; }

void ZDReelsNode::beginAutoplay()
{
    autoplay = Autoplay::On;
    features().hideAllTips();
    if (!isBusy() && Dialog::openDialogs() == 0)
        repeatBet(); // he has seen enough of the last win
    scene->updateButtons();
}

void ZDReelsNode::endAutoplay()
{
    if (autoplay != Autoplay::Off)
        autoplay = freeSpins() > 0 ? Autoplay::Ending : Autoplay::Off;
    scene->updateButtons();
}

// --- the bet

bool ZDReelsNode::allowsToChangeBet() const { return mayBeLeft() && autoplay == Autoplay::Off; }

void ZDReelsNode::maxBet()
{
    slot->setMaxBet();
    stopShowingPrizes();
}

void ZDReelsNode::betChanged()
{
    ZDConfig::getInstance().betIndex = slot->game().betIndex();
    Config::getInstance().writeConfig();
    features().minBetForFeatureBetChanged(slot->totalBet());
    tell(&Mechanism::betChanged);
}

void ZDReelsNode::betRaised()
{
    features().betRaised(slot->totalBet());
    scene->refresh();
    tell(&Mechanism::betChanged);
}

// Coins that are too few for the smallest bet bring an offer where there is one; otherwise the
// player may lower the bet, or buy some.
void ZDReelsNode::refuseBet()
{
    autoplay = Autoplay::Off;
    const std::int64_t smallest
        = std::int64_t{slot->betForLines()} * slot->game().betSequence().front() + slot->anteBet();
    if (slot->game().credits() < smallest && CampaignManager::getInstance().runCampaign(true))
        return;
    if (auto* dialog = stage::create<ZDNotEnoughDialog>()) {
        dialog->returnToGameCallback = [this] { notEnoughReturnToGame(); };
        dialog->buyCoinsCallback = [this] { notEnoughBuyCoins(); };
        dialog->open();
    }
}

void ZDReelsNode::notEnoughReturnToGame()
{
    const std::int64_t credits = slot->game().credits() - slot->anteBet();
    if (credits <= 0 || !allowsToChangeBet())
        return;
    const std::int64_t allLines = slot->betForLines();
    const std::int64_t lines = fixedLines ? allLines : std::min(allLines, credits);
    int bet = 1;
    for (const int step : slot->game().betSequence())
        if (lines * step <= credits)
            bet = step;
    scene->setBetPerLine(bet);
    stopShowingPrizes();
}

void ZDReelsNode::notEnoughBuyCoins() { scene->buyCoins(); }
