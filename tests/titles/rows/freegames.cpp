// The play-through's rows of titles/freegames, in the order of their codes.

#include "tests/titles/playthrough/Row.h"

ROW("atw",
    happening("free games",
              freePlays(10) && heard("atw_scatter_symbol.m4a") && seen("ZDATWCelebrationNode")));
ROW("grq", happening("free games", freePlays(10) && seen("ZDGRQCelebrationNode")),
    happening("more games", freePlays(20)).by(prize("BONUS")).by(prizeInFreePlay("SCATTER")));
ROW("hi",
    happening("free games",
              freePlays(10) && heard("hi_freespins.caf") && heard("zd_reel_expectante.caf"))
        .showing(allButFirstPlay));
ROW("ll", happening("free games", freePlays(8) && said("ZEREDIVORUDU_FREE_SPINS_LAST_MSG")));
ROW("mi",
    happening("free games",
              freePlays(5) && heard("mi_scatter_symbol.caf") && said("MI_FREE_SPIN_WITH_MULT")
                  && seen("ZDMICelebrationNode"))
        .showing(allButFirstPlay));
ROW("bf", happening("free games", freePlays(3) && heard("bf_freegames_symbol.caf")));
ROW("fg", happening("free games", freePlays(5) && said("FREE_SPINS_LAST_MSG")));
ROW("mr", happening("free games", freePlays(5) && heard("mr_respin.caf")));
