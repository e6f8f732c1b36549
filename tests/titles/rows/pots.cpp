// The play-through's rows of titles/pots, in the order of their codes.

#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "tests/titles/playthrough/Row.h"

static bool centreRowIsAllSixes(ZDReelsNode& reels)
{
    const Window& window = reels.getSlot()->window();
    return window.symbolAt(0, 2) == 6 && window.symbolAt(1, 2) == 6 && window.symbolAt(2, 2) == 6;
}

ROW("lh", happening("coins", heard("lh_coinfly.caf") && grew("accumulated_coins")),
    happening("full line", heard("lh_coinfly.caf") && during(centreRowIsAllSixes))
        .by(stopsWhere(centreRowIsAllSixes)),
    happening("pot", seen("ZDLHCelebrationNode") && extraCoins() && fell("accumulated_coins"))
        .by(stored("accumulated_coins", 39))
        .by(stored("accumulated_credits", 12345)),
    happening("too low a bet", seen("Feature info")).by(lowestBet()));
ROW("vez",
    happening("pot", extraCoins() && heard("vez_total_bonus_win.caf")).by(prize("JACKPOT J3")),
    happening("well-filled pot", extraCoins() && fell("accumulated_jackpot_credits"))
        .by(stored("accumulated_jackpot_credits", ValueList{1234567, 2345, 345}))
        .by(prize("JACKPOT J1")));
