/*
 * Carries a play's coins from the bet to the reported win: `draw` plays, `settle` pays,
 * `reportWin` tells of it. Until the settlement a promise can stand for the win; `settle` cancels
 * it before it pays, so that the coins don't come twice.
 */
#include "slot/machine/course/PlayAccount.h"

#include "game/ZumoraDovelGame.h"
#include "game/record/State.h"
#include "slot/engine/Capped.h"
#include "slot/engine/Game.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PrizeAction.h"
#include "slot/engine/Slot.h"

#include <algorithm>

namespace {

constexpr const char* winSource = "RTP";

}

void PlayAccount::draw(Slot& slot)
{
    const bool automatic = slot.autoMatchPrize();
    slot.setAutoMatchPrize(false);
    slot.play();
    slot.setAutoMatchPrize(automatic);
    slot.getMatchedPrizes()->clear();
    slot.game().play(slot.outcome().bet, 0);
    State::getInstance().spinsDone += 1;
    settled = false;
}

void PlayAccount::promise(std::int64_t coins)
{
    promised.forget();
    promised = OwedCoins(coins, winSource);
}

void PlayAccount::settle(Slot& slot, MatchedPrizeTable& prizes)
{
    settled = true;
    reported = false;
    promised.forget();
    // Only what `pay` adds is credited: if `wonCredits` goes from 200 to 350, that is 150.
    const std::int64_t before = slot.wonCredits();
    slot.pay(&prizes);
    won = slot.wonCredits() - before;
    slot.game().addCredits(won);

    State& record = State::getInstance();
    record.spinsWon += prizes.prizes().empty() ? 0 : 1;
    record.biggestWin = std::max(record.biggestWin, won);
    record.totalWinnings = cappedSum(record.totalWinnings, won);
}

void PlayAccount::reportWin()
{
    if (!std::exchange(reported, true))
        ZumoraDovelGame::getInstance().reportWin(won);
}

void PlayAccount::owe(OwedCoins& owed, std::int64_t more)
{
    // A debt that is still due is raised; otherwise `owed` gets a new note, which `notes` keeps
    // too.
    if (owed.isDue()) {
        owed.raise(more);
        return;
    }
    std::erase_if(notes, [](const OwedCoins& note) { return !note.isDue(); });
    owed = notes.emplace_back(more, winSource);
}

void PlayAccount::payWhatIsOwed()
{
    promised.pay();
    // The list is emptied before the payment, so a second call finds no notes.
    for (const OwedCoins& note : std::exchange(notes, {}))
        note.pay();
}

std::int64_t creditsOf(MatchedPrizeTable& prizes, const Slot& slot)
{
    std::int64_t sum = 0;
    for (const MatchedPrize* prize : prizes.prizes())
        if (prize->action->kind() == PrizeAction::Credits)
            sum = cappedSum(
                sum, cappedProduct(prize->action->value(slot), std::int64_t{prize->multiplier}));
    return sum;
}
