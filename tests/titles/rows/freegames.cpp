// The play-through's rows of titles/freegames, in the order of their codes.

#include "slot/machine/mixins/ZDReelsNodeWithBonus.h"
#include "tests/titles/playthrough/Row.h"

namespace {

// A game of the bonus with this number, from 1.
Sign playsBonus(int number)
{
    return during([number](ZDReelsNode& reels) {
        const auto& title = dynamic_cast<ZDReelsNodeWithBonus&>(reels);
        return title.isBonusPlay() && title.bonusIndex + 1 == number;
    });
}

}

ROW("3dl",
    happening("held reels", freePlays(3) && seen("ZD3DLCelebrationNode")).showing(allButFirstPlay),
    happening("spins given back", freePlays(4)).by(prize("BONUS")).showing(allButFirstPlay));
ROW("ac",
    happening("free games", freePlays(10) && heard("ac_freegame.caf")).showing(allButFirstPlay));
ROW("atw",
    happening("free games",
              freePlays(10) && heard("atw_scatter_symbol.m4a") && seen("ZDATWCelebrationNode")));
ROW("aw", happening("rolled multiplier", freePlays(8) && heard("aw_multiplier_counts.caf")));
ROW("bb",
    happening("free games", freePlays(10) && heard("zd_reel_expectante.caf"))
        .showing(allButFirstPlay));
ROW("bk",
    happening("free games", freePlays(10) && heard("bk_freespins.caf")).showing(allButFirstPlay),
    happening("shared coins", !freePlays() && matched("SCATTER-CREDITS"))
        .by(prize("SCATTER-CREDITS", 2)));
ROW("bpd",
    happening("free games",
              freePlays(8) && heard("bpd_scatter_symbol.m4a") && heard("zd_reel_expectante.caf"))
        .showing(allButFirstPlay));
ROW("dra",
    happening("free games",
              freePlays(10) && heard("dra_bonus_symbol.m4a")
                  && heard("dra_wild_multiplier_symbol.m4a") && heard("zd_reel_expectante.caf")
                  && seen("ZDDRACelebrationNode"))
        .showing(allButFirstPlay));
ROW("dt", happening("free games", freePlays(8)).showing(allButFirstPlay),
    happening("flames", !freePlays() && heard("zd_reel_expectante.caf")));
ROW("elo",
    happening("free games", freePlays(10) && seen("ZDELOCelebrationNode")).showing(allButFirstPlay),
    happening("tall wilds", !freePlays() && matched("WILD")).by(prize("WILD")));
ROW("fa", happening("free games", freePlays(10)),
    happening("more games", freePlays(20) && said("FREE_SPINS_MORE_MSG"))
        .by(prize("BONUS"))
        .by(prizeInFreePlay("SCATTER")));
ROW("fr",
    happening("free games", freePlays(10) && heard("fr_freegame.caf")).showing(allButFirstPlay));
ROW("ftg",
    happening("free games",
              freePlays(10) && heard("ftg_bonus_symbol_lands.m4a")
                  && seen("ZDFTGCelebrationNode")));
ROW("g2",
    happening("free games",
              freePlays(3) && said("RAZIVIDURU_FREE_SPIN") && seen("LabelAtlasWithGap")
                  && heard("g2_feature_stops.caf"))
        .showing(allButFirstPlay));
ROW("gc",
    happening("free games", freePlays(10) && seen("ZDGCCelebrationNode")).showing(allButFirstPlay));
ROW("gdn", happening("free games", freePlays(10) && seen("ZDGDNCelebrationNode")),
    happening("paying wild", !freePlays() && matched("WILD") && heard("zd_reel_expectante.caf")));
ROW("gdv",
    happening("respin",
              freePlays() && !freePlays(10) && heard("gdv_respin.m4a")
                  && heard("gdv_multiplier.m4a")),
    happening("respin in free games", freePlays(11) && heard("gdv_respin.m4a"))
        .by(prize("BONUS"))
        .showing(allButFirstPlay));
ROW("ge",
    happening("free games", freePlays(10) && heard("ge_freespins.caf")).showing(allButFirstPlay));
ROW("gi", happening("multiplier", !freePlays() && heard("gi_feature_multiplier.caf")),
    happening("free games", freePlays(5)).showing(allButFirstPlay));
ROW("gm",
    happening("gold games", playsBonus(1) && seen("ZDGMCelebrationNode")).showing(allButFirstPlay),
    happening("gem games", playsBonus(2) && freePlays(12)).showing(allButFirstPlay));
ROW("go",
    happening("free games",
              freePlays(3) && heard("go_feature_starts.caf") && said("GO_FREEGAMES_FINISHED"))
        .showing(allButFirstPlay));
ROW("grq", happening("free games", freePlays(10) && seen("ZDGRQCelebrationNode")),
    happening("more games", freePlays(20)).by(prize("BONUS")).by(prizeInFreePlay("SCATTER")));
ROW("gt",
    happening("free games", freePlays(5) && seen("ZDGTCelebrationNode")).showing(allButFirstPlay));
ROW("hi",
    happening("free games",
              freePlays(10) && heard("hi_freespins.caf") && heard("zd_reel_expectante.caf"))
        .showing(allButFirstPlay));
ROW("jgp",
    happening("free games", freePlays(8) && seen("ZDJGPCelebrationNode")).showing(allButFirstPlay),
    happening("instant win", !freePlays() && matched("RERARAD ARO")));
ROW("jw",
    happening("free games", freePlays(3) && heard("zd_jw_wild_symbol.caf")).showing(lastPlay));
ROW("lk2", happening("free games", freePlays(10)));
ROW("ll", happening("free games", freePlays(8) && said("ZEREDIVORUDU_FREE_SPINS_LAST_MSG")));
ROW("lm", happening("free games", freePlays(8) && heard("lm_fg_wild_symbol.caf")));
ROW("lsv", happening("multiplied line", !freePlays() && heard("lsv_multiplier_symbol.caf")),
    happening("red games", playsBonus(1)).by(symbols("BONUSRED", 3)).showing(allButFirstPlay),
    happening("blue games", playsBonus(2)).by(symbols("BONUSBLUE", 3)).showing(allButFirstPlay),
    happening("mixed games", playsBonus(3) && seen("ZDLSVCelebrationNode"))
        .showing(allButFirstPlay));
ROW("mi",
    happening("free games",
              freePlays(5) && heard("mi_scatter_symbol.caf") && said("MI_FREE_SPIN_WITH_MULT")
                  && seen("ZDMICelebrationNode"))
        .showing(allButFirstPlay));
ROW("bf", happening("free games", freePlays(3) && heard("bf_freegames_symbol.caf")));
ROW("fg", happening("free games", freePlays(5) && said("FREE_SPINS_LAST_MSG")));
ROW("mr", happening("free games", freePlays(5) && heard("mr_respin.caf")));
