/*
 * Keeps the factor that free games pay with. `playSettled` only notes that it is to grow and the
 * next `willPlay` carries that out, so the steps don't change between the prizes and the message
 * of one game.
 */
#include "titles/common/freegames/GamesFactor.h"

#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/Slot.h"
#include "slot/machine/mixins/ZDReelsNodeWithBonus.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

GamesFactor::GamesFactor(ZDReelsNodeWithBonus& title, Design design)
    : Mechanism(title), title(title), design(std::move(design))
{
}

std::string GamesFactor::message() const
{
    if (title.freeSpins() <= 0)
        return fillText(LocalizedString(design.lastMessage), {value()});
    const int all = title.totalFreeSpins;
    // With 10 games in all and 10 left at the start of the spin, this is game 10 - 10 + 1 = 1.
    return fillText(LocalizedString(design.message),
                    {all - title.freeSpinsAtSpinStart() + 1, all, value()});
}

void GamesFactor::willPlay()
{
    const bool grows = std::exchange(growsNext, false);
    // A play outside the bonus takes the steps back to 0, so the first free game pays with
    // `first`.
    steps = title.isBonusPlay() ? steps + (grows ? 1 : 0) : 0;
}

void GamesFactor::adjustPrizes(MatchedPrizeTable& prizes) const
{
    if (title.isBonusPlay())
        replaceMultipliers(prizes, value(), design.prizes);
}

void GamesFactor::playSettled()
{
    const bool hasPrize = !title.lastPlayedSlot()->getMatchedPrizes()->prizes().empty();
    growsNext = title.isBonusPlay()
        && (design.grows == everyGame || (design.grows == afterGameWithPrize && hasPrize));
}
