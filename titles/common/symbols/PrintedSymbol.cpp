/*
 * Feeds the label from a printed prize: `valueOf` looks up the prize for the symbol and cell,
 * keeps it for `getPrize`, and returns its coins.
 */
#include "titles/common/symbols/PrintedSymbol.h"

#include "titles/common/prizes/PrintedPrizes.h"

bool PrintedSymbol::init(ZDReelsNode* reels, const PrintedPrizes* prizes, Cell cell)
{
    // Set before `init`, since `valueOf` needs them as soon as a symbol is set.
    this->prizes = prizes;
    this->cell = cell;
    return init(reels);
}

std::int64_t PrintedSymbol::valueOf(std::uint8_t id)
{
    prize = prizes->prizeToShow(id, cell);
    return prize ? prizes->coinsOf(*prize) : 0;
}
