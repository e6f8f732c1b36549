// What was won: line after line, counted up, and a celebration when it is much.

#include "game/ZumoraDovelGame.h"
#include "shell/dialogs/Dialog.h"
#include "slot/dialogs/celebrations/ZDBigWinDialog.h"
#include "slot/engine/Game.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PayLine.h"
#include "slot/engine/PrizeAction.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/features/Features.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "slot/scenes/tournament/ZDTournamentNode.h"
#include "stage/Events.h"
#include "stage/actions/Actions.h"

#include <algorithm>

namespace {

constexpr float lineTime = 0.5f; // that a winning line is lit, or that the player waits without one
constexpr int bigWinRatio = 21; // to the total bet
constexpr float longestBigWinDelay = 5;

}

void ZDReelsNode::showPrizes()
{
    // Does nothing if the play was settled when it was drawn. Otherwise the win is credited here,
    // before anything below reads it.
    settle();
    tell(&Mechanism::willShowPrizes);
    stage::events().dispatchEvenWhenOff("PRIZES_SHOWN", this);
    showDialogsIfNeeded();
    doShowPrizes();
}

void ZDReelsNode::showDialogsIfNeeded()
{
    // Taken out of the member before it is paid, so that the next play can't pay it again.
    if (const OwedCoins won = std::exchange(jackpot, {}); won.isDue())
        ZumoraDovelGame::getInstance().payJackpot(slot->totalBet(), won);
}

void ZDReelsNode::doShowPrizes()
{
    stopSpinSound();
    // The earlier sequence has to be stopped before `prizeSequence` is replaced; afterwards
    // nothing here would refer to it.
    stopShowingPrizes();
    gatherMatchedPaylines();
    Actions actions;
    gatherMatchedPrizesActions(actions);
    // Made before the dialog, whose delay is taken from this sequence's duration.
    prizeSequence = stage::sequence(actions);
    runAction(prizeSequence.get());
    waitsForLines = true;
    features().checkAndShowInitialTip();

    const std::int64_t won = slot->wonCredits();
    const float seconds = getWinTuneDuration(won, slot->totalBet());
    if (wonBigWin() && std::ranges::none_of(mechanisms, &Mechanism::celebratesPlay))
        showBigWinDialog(won, seconds);
    const auto count = [this, seconds] {
        // The callback is running, so there is nothing left for `startPlay` to cancel.
        countUp = 0;
        updateWinAndCredits(seconds);
    };
    countUp = postCallback(count, getUpdateWinDelay());
    tell(&Mechanism::prizesStarted);
    if (awaitsResult())
        phase = Phase::Ending;
    endPlayIfDue();
    account.reportWin();
}

void ZDReelsNode::gatherMatchedPaylines()
{
    matchedPaylines.reset();
    // A prize off the pay lines is shown only if a mechanism asks for it.
    for (const MatchedPrize* prize : sortMatchedPaylines(slot->getMatchedPrizes()->prizes()))
        if (isPayLine(prize->payLine->index()) || includeInMatchedPaylines(prize))
            matchedPaylines.addMatching(prize->payLine->index(), cellsOf(prize));
    tell(&Mechanism::linesGathered, matchedPaylines);
}

bool ZDReelsNode::isPayLine(int line) const
{
    // The first prize set decides: with 20 lines in it, the indices 0 to 19 are pay lines, while
    // -1 and 20 aren't.
    const auto& sets = slot->payTable()->prizeSets();
    return line >= 0 && !sets.empty() && line < static_cast<int>(sets.front().lines.size());
}

bool ZDReelsNode::includeInMatchedPaylines(const MatchedPrize* prize) const
{
    return std::ranges::any_of(mechanisms, [prize](const Mechanism* mechanism) {
        return mechanism->includeInMatchedPaylines(prize);
    });
}

std::vector<MatchedPrize*>
ZDReelsNode::sortMatchedPaylines(const std::vector<MatchedPrize*>& prizes)
{
    return prizes;
}

void ZDReelsNode::gatherMatchedPrizesActions(Actions& actions)
{
    // Without any line the sequence is a wait of half a second and then the finishing call.
    if (matchedPaylines.empty())
        actions.push_back(stage::wait(lineTime));
    for (; !matchedPaylines.isOver(); matchedPaylines.next()) {
        stage::FiniteTimeAction* shown = getMatchedPrizeAction(matchedPaylines.current());
        // Each mechanism gets what the one before it returned, so a later one wraps the earlier
        // ones' actions.
        for (Mechanism* mechanism : mechanisms)
            shown = mechanism->lineAction(matchedPaylines.current(), shown);
        actions.push_back(shown);
    }
    // Added before the mechanisms see the list, so they can put steps in front of this call as
    // well as behind it.
    actions.push_back(stage::call([this] { showPrizesFinished(); }));
    tell(&Mechanism::actionsGathered, actions);
}

stage::FiniteTimeAction* ZDReelsNode::getMatchedPrizeAction(const MatchedPaylines::MP& line)
{
    // Either the whole pay line is lit for a fixed time, or its cells play their own match
    // actions. Prizes off the pay lines can only be shown the second way.
    if (!mustShowPaylineCircles() || !isPayLine(line.line))
        return getMatchedActionForOneLine(line);
    const auto light = [this, index = line.line] { showPayLineFilled(index); };
    return stage::sequence({stage::call(light), stage::wait(lineTime)});
}

stage::FiniteTimeAction* ZDReelsNode::getMatchedActionForOneLine(const MatchedPaylines::MP& line)
{
    Actions cells;
    for (const auto& [reel, row] : line.cells)
        cells.push_back(stage::on(symbolSpriteAt(reel, row), getMatchAction(reel, row)));
    return stage::together(cells);
}

void ZDReelsNode::showPrizesFinished()
{
    // It lies over a reel: while plays go on by themselves, the tip waits for another win.
    if (visualWonCredits() > 0 && allowsToChangeBet())
        scene->tournamentNode()->showHotTipWinBig();
    autospin();
}

void ZDReelsNode::stopShowingPrizes()
{
    waitsForLines = false;
    // From here on `prizeSequence` is null, so `prizeSequenceDuration` gives 0 until
    // `doShowPrizes` makes the next one.
    if (const auto running = std::exchange(prizeSequence, nullptr))
        stopAction(running.get());
    // The rows go one beyond the window's height, and cells without a node are skipped.
    for (int reel = 0; reel < visualWindowWidth(); ++reel)
        for (int row = 0; row <= visualWindowHeight(); ++row)
            if (getSymbolNodeAt(reel, row)) {
                // `getMatchAction` has to return the same action here as when the line was shown,
                // for that is the one to be stopped.
                stopAction(getMatchAction(reel, row));
                // An action that is cut short may leave its symbol scaled.
                symbolSpriteAt(reel, row)->setScale(1);
            }
}

// The member keeps a sequence that has ended, so it is the target that tells whether it still
// runs.
bool ZDReelsNode::isShowingPrizes() const { return prizeSequence && prizeSequence->getTarget(); }

float ZDReelsNode::prizeSequenceDuration() const
{
    return prizeSequence ? prizeSequence->getDuration() : 0;
}

bool ZDReelsNode::wonBigWin()
{
    // At a bet of 100 a win of 2100 is big and one of 2099 isn't. A bet of 0 never gives a big
    // win, and is tested first to avoid the division.
    const int bet = slot->totalBet();
    return bet > 0
        && static_cast<double>(slot->wonCredits()) / bet >= static_cast<double>(bigWinRatio);
}

void ZDReelsNode::showBigWinDialog(long long credits, float seconds)
{
    auto* dialog = stage::create<ZDBigWinDialog>(credits, getBigWinDelay(), seconds);
    if (!dialog)
        return;
    // Nobody is asked for a rating in the middle of a feature.
    dialog->countsAsSignificantEvent = slot->outcome().freeSpins == 0 && !slot->outcome().bonus;
    dialog->open();
}

float ZDReelsNode::getBigWinDelay() const
{
    // The celebration waits for the lines, but not beyond the limit: a sequence of 3 seconds gives
    // 3, one of 12 gives 5.
    return std::min(prizeSequenceDuration(), longestBigWinDelay);
}

void ZDReelsNode::updateWinAndCredits(float seconds) const
{
    scene->updateWinLabelWithDuration(seconds);
    scene->updateCreditsWithDuration(seconds);
}

long long ZDReelsNode::visualWonCredits() const
{
    // `playedSlot` is set by `startPlay`, so if `slot` changes between plays, the label stays with
    // the slot that was played.
    std::int64_t shown = playedSlot->wonCredits();
    for (const Mechanism* mechanism : mechanisms)
        shown = mechanism->visualWonCredits().value_or(shown);
    return shown;
}

int ZDReelsNode::visualTotalCredits() const { return slot->totalBet(); }

float ZDReelsNode::getWinTuneDuration(long long won, int totalBet)
{
    if (won == 0)
        return 0;
    // Whole division: at a bet of 100, wins below 500 get 2 seconds, those below 2100 get 4 and
    // larger ones 8. At a bet of 0 the ratio counts as 0, which gives 2.
    const long long ratio = totalBet ? won / totalBet : 0;
    return ratio < 5 ? 2.0f : ratio < bigWinRatio ? 4.0f : 8.0f;
}

ValueMap ZDReelsNode::lastGameRecall() const
{
    const Outcome& outcome = slot->outcome();
    std::string symbols;
    // Goes reel by reel, not row by row, and puts a space after each symbol's number, the last one
    // too.
    for (int reel = 0; reel < slot->window().width(); ++reel)
        for (int row = 0; row < slot->window().height(); ++row)
            symbols += std::to_string(slot->window().symbolAt(reel, row)) + " ";
    ValueList prizes;
    // Prizes of a kind without a message are left out.
    for (const MatchedPrize* prize : slot->getMatchedPrizes()->prizes())
        if (const std::string message = winMessageFor(prize); !message.empty())
            prizes.emplace_back(message);
    // Credits and win are passed as doubles, which hold whole numbers exactly up to 2 to the power
    // of 53.
    return {{"Credits", static_cast<double>(slot->game().credits())},
            {"Bet", outcome.bet},
            {"Won", static_cast<double>(outcome.won)},
            {"GoToBonus", outcome.bonus},
            {"Symbols", symbols},
            {"Prizes", prizes},
            {"Game", shortCode}};
}

std::string ZDReelsNode::winMessageFor(const MatchedPrize* prize) const
{
    const std::string value = std::to_string(prize->action->value(*slot));
    switch (prize->action->kind()) {
    case PrizeAction::Credits:
        return "Line " + std::to_string(prize->payLine->index() + 1) + " wins " + value
            + (prize->multiplier > 1 ? "x" + std::to_string(prize->multiplier) : "");
    case PrizeAction::FreeSpins: return "Scatter wins " + value + " free games";
    case PrizeAction::Bonus: return "Go to bonus " + value;
    default: return {};
    }
}
