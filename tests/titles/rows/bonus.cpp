// The play-through's rows of titles/bonus, in the order of their codes.

#include "tests/titles/playthrough/Row.h"

ROW("jj",
    happening("multiplier", heard("jj_reelsmove.caf") && heard("jj_tap_optionmultiplier.caf"))
        .by(symbols("FEATURE", 7)),
    happening("free games", heard("jj_tap_option_freegames.caf") && freePlays(5))
        .by(prize("BONUS"))
        .showing(allButFirstPlay),
    happening("more games", heard("jj_tap_option_freegames.caf") && freePlays(10))
        .by(prize("BONUS"))
        .by(prizeInFreePlay("BONUS"))
        .showing(allButFirstPlay),
    happening("jackpot", seen("ZDJJWonJackpotDialog") && fell("accumulated_jackpot_credits"))
        .by(stored("accumulated_jackpot_credits", 5000))
        .by(prize("BONUS")));
ROW("sk",
    happening("cell bonus", heard("sk_credit_cell.caf") && seen("ZDSKCelebrationNode"))
        .showing(onlyExtraCoins),
    happening("full grid", heard("sk_retrigger.caf"))
        .by(prize("BONUS", 6))
        .showing(onlyExtraCoins));
