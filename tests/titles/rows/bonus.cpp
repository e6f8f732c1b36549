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
ROW("le", happening("free games", seen("ZDLEBonus") && seen("ZDLECelebrationNode") && extraCoins()),
    happening("more games", said("FREE_SPINS_MORE_MSG")).by(prize("BONUS")));
ROW("mnm", happening("cell bonus", heard("mnm_orpc_reelstop.m4a")).showing(onlyExtraCoins),
    happening("all once more",
              heard("mnm_orpc_credits_symbol.m4a") && !fell("accumulated_jackpot_credits"))
        .by(stored("accumulated_jackpot_credits", 5000))
        .by(prize("BONUS"))
        .showing(onlyExtraCoins),
    happening("pot", fell("accumulated_jackpot_credits"))
        .by(stored("accumulated_jackpot_credits", 5000))
        .by(prize("BONUS"))
        .showing(onlyExtraCoins));
ROW("nbw", happening("coins", heard("nbw_instant_coins_symbol.caf") && !extraCoins()),
    happening("instant pot", seen("ZDNBWCelebrationNode") && !heard("nbw_transition.caf"))
        .by(prize("RERARAD ARO")),
    happening("cell bonus", heard("nbw_transition.caf")).showing(onlyExtraCoins),
    happening("pot in the grid", heard("nbw_transition.caf") && heard("nbw_jackpot_symbol.caf"))
        .by(prize("BONUS"))
        .showing(onlyExtraCoins));
ROW("otl", happening("sparks", heard("otl_wild_particles.m4a") && !extraCoins()),
    happening("picker", heard("otl_winnngcomnination_picked.m4a") && extraCoins()),
    happening("grand pot", seen("ZDOTLCelebrationNode") && fell("accumulated_jackpot_credits"))
        .by(stored("accumulated_jackpot_credits", ValueList{0, 0, 5000}))
        .by(prize("POT 3")));
ROW("pws", happening("cell bonus", heard("pws_feature_transition.m4a")).showing(onlyExtraCoins),
    happening("full grid", fell("accumulated_jackpot_credits"))
        .by(stored("accumulated_jackpot_credits", 5000))
        .by(prize("BONUS", 6))
        .showing(onlyExtraCoins));
ROW("pyb", happening("sparks", heard("pyb_wild_particles.m4a") && !extraCoins()),
    happening("picker", heard("pyb_feature_3matched.m4a") && extraCoins()),
    happening("grand pot", seen("ZDPYBCelebrationNode") && fell("accumulated_jackpot_credits"))
        .by(stored("accumulated_jackpot_credits", ValueList{0, 0, 5000}))
        .by(prize("POT 3")));
ROW("rcr", happening("cell bonus", heard("zd_orpc_credits_symbol.m4a")).showing(onlyExtraCoins),
    happening("full grid", fell("accumulated_jackpot_credits"))
        .by(stored("accumulated_jackpot_credits", 5000))
        .by(prize("BONUS"))
        .showing(onlyExtraCoins));
ROW("sa", happening("cell bonus", heard("zd_sa_credit_cell.caf")).showing(onlyExtraCoins),
    happening("full grid", heard("zd_sa_retrigger.caf"))
        .by(prize("BONUS"))
        .showing(onlyExtraCoins));
ROW("si",
    happening("cell bonus", heard("si_feature_lastreelstop.caf") && seen("ZDSICelebrationNode"))
        .showing(onlyExtraCoins),
    happening("full grid", said("VEDADARIZO_RETRIGGER"))
        .by(prize("BONUS", 5))
        .showing(onlyExtraCoins));
ROW("sk",
    happening("cell bonus", heard("sk_credit_cell.caf") && seen("ZDSKCelebrationNode"))
        .showing(onlyExtraCoins),
    happening("full grid", heard("sk_retrigger.caf"))
        .by(prize("BONUS", 6))
        .showing(onlyExtraCoins));
