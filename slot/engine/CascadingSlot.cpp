/*
 * Plays a chain of wins on reels that shrink as it goes. pay() notes whether any cells matched and
 * grants a free spin if so; the next spin() then refills the columns instead of turning the reels.
 * Once a play wins nothing, the next playWithBet() puts the full reels back before it plays.
 */
#include "slot/engine/CascadingSlot.h"

#include "slot/engine/Capped.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PrizeAction.h"

#include <algorithm>

void CascadingSlot::playWithBet(int bet)
{
    restoreReels(false);
    Slot::playWithBet(bet);
}

void CascadingSlot::restoreReels(bool force)
{
    if (fullReels.empty() || force)
        fullReels = reels();
    if (!won)
        reels() = fullReels;
    ranDry = false;
}

void CascadingSlot::spin()
{
    if (won) {
        step++;
        cascade();
    } else {
        step = 0;
        Slot::spin();
    }
}

int CascadingSlot::cascadeMultiplierIndex() const
{
    // With multipliers for 4 steps, step 6 gives index 3.
    return std::min(step, static_cast<int>(multipliers.size()) - 1);
}

void CascadingSlot::pay(MatchedPrizeTable* table)
{
    // Raised before Slot::pay() so that the payment includes it. Without multipliers the index
    // would be -1, hence the test.
    if (!multipliers.empty())
        for (MatchedPrize* prize : table->prizes())
            if (prize->action->kind() == PrizeAction::Credits)
                prize->multiplier
                    = cappedProduct(prize->multiplier, multipliers[cascadeMultiplierIndex()]);
    Slot::pay(table);
    won = matchingCells().any();
    if (won)
        addFreeSpins(1);
}

void CascadingSlot::cascade()
{
    // A cascade doesn't go through Slot::spin(), so the last play's result is cleared here.
    outcome().won = 0;
    outcome().bonus = false;
    const CellSet winning = matchingCells();
    for (int column = 0; column < window().width(); column++)
        refill(column, winning);
}

void CascadingSlot::refill(int column, const CellSet& winning)
{
    Reel& reel = reelAt(column);
    std::vector<std::pair<int, std::uint8_t>> keeping;
    std::set<int, std::greater<>> leaving;
    // From the bottom up, as the sticky symbols must be put back in that order: a later insertion
    // higher up leaves the lower ones in their rows.
    for (int row = window().height() - 1; row >= 0; row--) {
        if (!window().notMaskedOut(column, row))
            continue;
        const std::uint8_t symbol = reel.topSymbol(row);
        const bool stays = sticky.count(symbol) > 0;
        if (stays)
            keeping.emplace_back(row, symbol);
        if (stays || winning[column + row * window().width()])
            leaving.insert(reel.normalize(reel.position() + row));
    }

    // The cells above a gap fall by one row, and the strip's symbol above the window comes in.
    // Places before the top row's are cells that the strip shows past its end.
    for (const int place : leaving) {
        // Places come highest first, so a removal doesn't shift those still due. From position 10,
        // removing place 12 leads to 9; removing place 1 leads to 8, as the strip before the
        // window got shorter too.
        const bool pastEnd = place < reel.position();
        reel.removeSymbolAt(place);
        reel.setPosition(reel.position() - (pastEnd ? 2 : 1));
    }
    if (reel.length() == 0)
        reel.setPosition(0);
    // A sticky symbol pushes the cells above its own up again.
    for (const auto& [row, symbol] : keeping) {
        const int place = reel.position() + row + 1;
        const bool pastEnd = place >= reel.length();
        reel.insert(symbol, 1, reel.length() > 0 ? place % reel.length() : 0);
        reel.setPosition(reel.position() + (pastEnd ? 2 : 1));
    }

    const int missing = window().height() - reel.length();
    if (missing > 0) {
        ranDry = true;
        reel.add(0, missing);
        reel.setPosition(reel.position());
    }
}
