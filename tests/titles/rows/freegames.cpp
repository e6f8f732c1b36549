// The play-through's rows of titles/freegames, in the order of their codes.

#include "slot/machine/mixins/ZDReelsNodeWithBonus.h"
#include "tests/titles/playthrough/Row.h"

namespace {

// A game of the bonus with this number, from 1.
Sign playsBonus(int number)
{
    // The number is captured by value, because the sign is used after this function has returned.
    return during([number](ZDReelsNode& reels) {
        // A cast to a reference throws std::bad_cast for reels without a bonus, so this sign fits
        // only titles built on that class.
        const auto& title = dynamic_cast<ZDReelsNodeWithBonus&>(reels);
        // bonusIndex counts from 0, so number 1 stands for index 0. Both conditions are asked of
        // the same moment: the index alone would also match outside the games.
        return title.isBonusPlay() && title.bonusIndex + 1 == number;
    });
}

// Has the same precondition as playsBonus and leaves open which of the bonuses is being played.
bool isInGames(ZDReelsNode& reels)
{
    return dynamic_cast<ZDReelsNodeWithBonus&>(reels).isBonusPlay();
}

// Games that are won again in the first of them.
Happening moreGames(Sign sign)
{
    // The caller's sign says how many games there must be in the end, and the message is added to
    // it here. The paid play is given "BONUS" and a free play "SCATTER", so titles that use this
    // need prizes of both names. As a Happening is returned, rows can still add showing() to it.
    return happening("more games", std::move(sign) && said("FREE_SPINS_MORE_MSG"))
        .by(prize("BONUS"))
        .by(prizeInFreePlay("SCATTER"));
}

// Reels count from 0, so 1 is the second. Used with ! by titles that hold this reel through their
// games: one turn of it during a game is enough to fail them.
bool middleReelMoves(ZDReelsNode& reels) { return isInGames(reels) && reels.isSpinningReel(1); }

// Takes the reels in pairs, 0 with 1, 2 with 3 and 4 with 5, so it is meant for six reels. Stops
// of 4, 4, 9, 9, 2, 3 differ because of the last pair. Outside the games, and when the reels
// stand, the answer is false.
bool twinsDiffer(ZDReelsNode& reels)
{
    const std::vector<int> stops = reels.getReelsPositions();
    return isInGames(reels) && reels.spinning()
        && (stops[0] != stops[1] || stops[2] != stops[3] || stops[4] != stops[5]);
}

}

// One spin given back makes 3 + 1 = 4 free plays, so the second happening is known by its count
// alone.
ROW("3dl",
    happening("held reels", freePlays(3) && seen("ZD3DLCelebrationNode")).showing(allButFirstPlay),
    happening("spins given back", freePlays(4)).by(prize("BONUS")).showing(allButFirstPlay));
ROW("ac",
    happening("free games", freePlays(10) && heard("ac_freegame.caf")).showing(allButFirstPlay));
// Ten games won again make 10 + 10 = 20. The count handed to moreGames() is the total of the
// round, not what is added.
ROW("atw",
    happening("free games",
              freePlays(10) && heard("atw_scatter_symbol.m4a") && seen("ZDATWCelebrationNode")),
    moreGames(freePlays(20)));
// Not every title gives the same again: here 8 becomes 12, so four are added.
ROW("aw", happening("rolled multiplier", freePlays(8) && heard("aw_multiplier_counts.caf")),
    moreGames(freePlays(12)));
ROW("bb",
    happening("free games", freePlays(10) && heard("zd_reel_expectante.caf"))
        .showing(allButFirstPlay));
// In this title the number of games is the one shown by the centre symbol, as OwnRulesTest checks,
// so this row waits for a symbol that shows 3.
ROW("bf", happening("free games", freePlays(3) && heard("bf_freegames_symbol.caf")));
// The shared coins must come in a round without games, or a scatter prize met along the way could
// be taken for them.
ROW("bk",
    happening("free games", freePlays(10) && heard("bk_freespins.caf")).showing(allButFirstPlay),
    happening("shared coins", !freePlays() && matched("SCATTER-CREDITS"))
        .by(prize("SCATTER-CREDITS", 2)));
ROW("bpd",
    happening("free games",
              freePlays(8) && heard("bpd_scatter_symbol.m4a") && heard("zd_reel_expectante.caf"))
        .showing(allButFirstPlay));
// All five signs belong to one round: the bonus alone does not do, a wild multiplier must be heard
// as well.
ROW("dra",
    happening("free games",
              freePlays(10) && heard("dra_bonus_symbol.m4a")
                  && heard("dra_wild_multiplier_symbol.m4a") && heard("zd_reel_expectante.caf")
                  && seen("ZDDRACelebrationNode"))
        .showing(allButFirstPlay));
// The sound of the waiting reel also belongs to rounds that miss the bonus, and !freePlays() picks
// out just those.
ROW("dt", happening("free games", freePlays(8)).showing(allButFirstPlay),
    happening("flames", !freePlays() && heard("zd_reel_expectante.caf")));
ROW("elo",
    happening("free games", freePlays(10) && seen("ZDELOCelebrationNode")).showing(allButFirstPlay),
    happening("tall wilds", !freePlays() && matched("WILD")).by(prize("WILD")));
ROW("fa", happening("free games", freePlays(10)), moreGames(freePlays(20)));
ROW("fg", happening("free games", freePlays(5) && said("FREE_SPINS_LAST_MSG")));
ROW("fr",
    happening("free games", freePlays(10) && heard("fr_freegame.caf")).showing(allButFirstPlay),
    moreGames(freePlays(20)).showing(allButFirstPlay));
ROW("ftg",
    happening("free games",
              freePlays(10) && heard("ftg_bonus_symbol_lands.m4a") && seen("ZDFTGCelebrationNode")),
    moreGames(freePlays(20)));
// The digits are looked for by the class of their node, so replacing that label class would need a
// change here.
ROW("g2",
    happening("free games",
              freePlays(3) && said("RAZIVIDURU_FREE_SPIN") && seen("LabelAtlasWithGap")
                  && heard("g2_feature_stops.caf"))
        .showing(allButFirstPlay));
// As in "ot", the name with "<" is the line from the right, and it must win without any games.
ROW("gc",
    happening("free games", freePlays(10) && seen("ZDGCCelebrationNode")).showing(allButFirstPlay),
    happening("from the right", !freePlays() && matched("<PIC1")).by(prize("<PIC1")));
ROW("gdn", happening("free games", freePlays(10) && seen("ZDGDNCelebrationNode")),
    happening("paying wild", !freePlays() && matched("WILD") && heard("zd_reel_expectante.caf")));
// A respin on its own is some free play but not the ten of the bonus, hence the two counts. Within
// the games it adds one to them: 10 + 1 = 11.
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
// The two kinds of games are told apart by their bonus number, counted from 1, and the second must
// also last twelve plays.
ROW("gm",
    happening("gold games", playsBonus(1) && seen("ZDGMCelebrationNode")).showing(allButFirstPlay),
    happening("gem games", playsBonus(2) && freePlays(12)).showing(allButFirstPlay));
ROW("go",
    happening("free games",
              freePlays(3) && heard("go_feature_starts.caf") && heard("go_feature_stops.caf"))
        .showing(allButFirstPlay));
ROW("grq", happening("free games", freePlays(10) && seen("ZDGRQCelebrationNode")),
    moreGames(freePlays(20)));
// The usual bonus gives 5 games, while three bonus symbols give 20, so they are asked for
// expressly.
ROW("gt",
    happening("free games", freePlays(5) && seen("ZDGTCelebrationNode")).showing(allButFirstPlay),
    happening("three bonus symbols", freePlays(20)).by(prize("BONUS", 3)).showing(allButFirstPlay));
ROW("hi",
    happening("free games",
              freePlays(10) && heard("hi_freespins.caf") && heard("zd_reel_expectante.caf"))
        .showing(allButFirstPlay));
// The instant win excludes games so that it stands alone. Winning the eight games again gives 8 +
// 8 = 16.
ROW("jgp",
    happening("free games", freePlays(8) && seen("ZDJGPCelebrationNode")).showing(allButFirstPlay),
    happening("instant win", !freePlays() && matched("RERARAD ARO")),
    moreGames(freePlays(16)).showing(allButFirstPlay));
// Nine games depend on one particular symbol, which is named here instead of a prize.
ROW("jw", happening("free games", freePlays(3) && heard("zd_jw_wild_symbol.caf")).showing(lastPlay),
    happening("nine games", freePlays(9)).by(symbols("FREEGAMES9", 1)).showing(lastPlay));
ROW("lk2", happening("free games", freePlays(10)), moreGames(freePlays(20)));
// Winning again adds only two here: 8 + 2 = 10.
ROW("ll", happening("free games", freePlays(8) && said("ZEREDIVORUDU_FREE_SPINS_LAST_MSG")),
    moreGames(freePlays(10)));
ROW("lm", happening("free games", freePlays(8) && heard("lm_fg_wild_symbol.caf")),
    moreGames(freePlays(16)));
// Red and blue games each get three of their own symbols. The mixed games have no such setup and
// are known by bonus number 3 and the celebration.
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
// The negated sign covers the whole round: a single moment in which a pair spins on different
// stops fails it. Counting the six games alone would not notice that.
ROW("moo",
    happening("free games", freePlays(6) && seen("ZDMOOCelebrationNode") && !during(twinsDiffer))
        .by(prize("BONUS"))
        .showing(allButFirstPlay));
ROW("mr", happening("free games", freePlays(5) && heard("mr_respin.caf")));
ROW("ms",
    happening("free games", freePlays(10) && seen("ZDMSCelebrationNode")).showing(allButFirstPlay));
ROW("nas", happening("nudge", heard("nas_nudge.m4a") && !freePlays()),
    happening("free games", freePlays(10) && seen("ZDNASCelebrationNode"))
        .showing(allButFirstPlay));
ROW("njw",
    happening("free games", freePlays(12) && seen("ZDNJWCelebrationNode"))
        .showing(allButFirstPlay));
ROW("pb", happening("coin bank", freePlays(8) && extraCoins() && heard("pb_accumulated_coin.caf")));
ROW("ppp",
    happening("free games",
              freePlays(3) && said("PPP_BONUS_STARTED") && seen("ZDPPPCelebrationNode")));
// Two awards make 14 games, six more than the eight of the first happening. Both the prize and the
// count are asked for.
ROW("prf",
    happening("free games", freePlays(8) && heard("prf_bonus_symbol.caf")).showing(allButFirstPlay),
    happening("two awards", matched("PURE") && freePlays(14))
        .by(prize("PURE"))
        .showing(allButFirstPlay));
// The selector must have been on screen, so five games that came without a choice would not pass.
ROW("prp",
    happening("free games",
              seen("ZDPRPBonusSelector") && freePlays(5) && seen("ZDPRPCelebrationNode"))
        .showing(allButFirstPlay));
// The middle reel has to stay still in all six games. The big win is set up by its size, not by a
// prize, and must come without games.
ROW("ra",
    happening("free games", freePlays(6) && heard("ra_feature.caf") && !during(middleReelMoves)),
    happening("big win", seen("ZDRACelebrationNode") && !freePlays()).by(winOf(21)));
ROW("rj",
    happening("free games", freePlays(10) && heard("rj_transition.caf")).showing(allButFirstPlay),
    happening("three wilds", seen("ZDRJCelebrationNode") && !freePlays()).by(prize("WILD")));
ROW("rmr",
    happening("free games", freePlays(8) && heard("rmr_nudge1.caf") && seen("ZDRMRCelebrationNode"))
        .showing(allButFirstPlay));
ROW("rn", happening("blue flames", heard("zd_reel_expectante.caf") && !freePlays()),
    happening("free games", freePlays(8) && seen("ZDRNCelebrationNode")).showing(allButFirstPlay));
ROW("sb", happening("free games", freePlays(6) && heard("zd_sb_wild_symbol.caf")));
ROW("sd", happening("free games", freePlays(8)).showing(allButFirstPlay));
// Holds its middle reel like "ra", so both rely on middleReelMoves staying false throughout the
// games.
ROW("sl",
    happening("free games",
              freePlays(6) && heard("zd_sl_wild_symbol.caf") && !during(middleReelMoves)));
// Wild and big win both exclude games, which keeps them apart from the third happening.
ROW("su", happening("wild", heard("su_wild_multiplier.caf") && !freePlays()),
    happening("big win", seen("ZDSUCelebrationNode") && !freePlays()).by(winOf(21)),
    happening("free games", freePlays(10)));
ROW("tdd",
    happening("free games", freePlays(10) && seen("ZDTDDCelebrationNode"))
        .by(prize("BONUS"))
        .showing(allButFirstPlay));
ROW("te",
    happening("free games", freePlays(8) && seen("ZDTECelebrationNode")).showing(allButFirstPlay));
// Ten games are not enough: the lightning must also bring extra coins and be heard.
ROW("th",
    happening("lightning", freePlays(10) && extraCoins() && heard("th_feature_symbol.caf"))
        .showing(allButFirstPlay),
    happening("three wilds", seen("ZDTHCelebrationNode") && !freePlays()).by(prize("WILD")));
ROW("tkw", happening("free games", freePlays(8) && heard("tkw_multiplierdish_appears.m4a")));
ROW("tp", happening("multiplier", heard("tp_feature_multiplier.caf") && !freePlays()),
    happening("free games", freePlays(8) && heard("tp_freespins.caf")).showing(allButFirstPlay));
// The line from the right is tested apart from the games, as in "gc".
ROW("wlw",
    happening("free games", freePlays(10) && seen("ZDWLWCelebrationNode")).showing(allButFirstPlay),
    happening("from the right", matched("<P1") && !freePlays()).by(prize("<P1")));
ROW("wym",
    happening("free games", freePlays(10) && seen("ZDWYMCelebrationNode"))
        .by(prize("BONUS"))
        .showing(allButFirstPlay));
