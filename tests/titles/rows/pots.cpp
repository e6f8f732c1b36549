// The play-through's rows of titles/pots, in the order of their codes.

#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PrizePattern.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "stage/nodes/Particles.h"
#include "tests/titles/playthrough/Row.h"
#include "ui/symbols/SymbolNode.h"

// Reads the engine's window rather than the symbol nodes, so it holds whether or not the reels are
// still moving. Reels 0 to 2 must each have symbol 6 in row 2, the middle of the rows 1 to 3 that
// jackpotColumns looks at.
static bool centreRowIsAllSixes(ZDReelsNode& reels)
{
    const Window& window = reels.getSlot()->window();
    return window.symbolAt(0, 2) == 6 && window.symbolAt(1, 2) == 6 && window.symbolAt(2, 2) == 6;
}

// One number under one key, for titles that keep a single pot or a key for each pot. Rows that
// expect fell() on a pot need something in it beforehand, or there is nothing to lose.
static Way filled(const std::string& key = "accumulated_jackpot_credits")
{
    return stored(key, 123456);
}

// Three pots in one list, under the same key that filled() gives a single number. The two are not
// interchangeable: a row has to store the shape that its title keeps there.
static Way threeFilled()
{
    return stored("accumulated_jackpot_credits", ValueList{2345, 34567, 456789});
}

// Collects the names in a set, so neither the order of the matched prizes nor two matches of the
// same line matter. A prize step names one line, so the row for both pots passes this to
// stopsWhere instead.
static bool hasBothPotLines(ZDReelsNode& reels)
{
    std::set<std::string> names;
    for (const MatchedPrize* prize : reels.getSlot()->getMatchedPrizes()->prizes())
        names.insert(prize->pattern->name());
    return names.contains("JACKPOT MAXI") && names.contains("JACKPOT MINI");
}

// With the reels at rest, so many of them show nothing but the symbols 2, 3 and 4 in turn.
static Sign jackpotColumns(int count)
{
    // The count is captured by value because the returned sign is evaluated after this function
    // has ended.
    return during([count](ZDReelsNode& reels) {
        int cells = 0;
        // Each comparison adds 1 or 0. The + binds more tightly than the ==, so reel 0 is compared
        // with 2, reel 1 with 3 and reel 2 with 4.
        for (int reel = 0; reel < count; ++reel)
            for (int row = 1; row <= 3; ++row)
                cells += reels.getSymbolNodeAt(reel, row)->symbol == 2 + reel;
        // For a count of 2 all 6 cells must fit. The reels beyond the count are not looked at, so
        // a window with three full columns satisfies counts 1 and 2 as well; a row that means
        // exactly two has to exclude three itself.
        return !reels.spinning() && cells == 3 * count;
    });
}

// The three numbers are the parts of one tall symbol, so they must stand in this order in rows 1
// to 3. A wild that is shifted by a row, with 18 in row 1, does not count.
static bool middleReelIsOneWild(ZDReelsNode& reels)
{
    const auto shown = [&](int row) { return reels.getSymbolNodeAt(1, row)->symbol; };
    return !reels.spinning() && shown(1) == 17 && shown(2) == 18 && shown(3) == 19;
}

// Around the last reel; a title's colours differ in their red, as a share of the brightest part.
static Sign flames(std::optional<float> red = {})
{
    // Without a red, any active flame will do. What is tested is whether a red was given, not
    // whether it is zero: flames(0) asks for flames without red, while flames() takes every
    // colour.
    return during([red](ZDReelsNode& reels) {
        // Only the first flame is examined, and the list is checked for being empty before that
        // one is touched. The tolerance lets flames(0.545f) accept a red between about 0.535 and
        // 0.555, which keeps it well apart from flames(1).
        const std::vector<stage::Particles*>& lit = reels.column(2).flames;
        return !lit.empty() && lit[0]->isActive()
            && (!red || std::abs(lit[0]->settings.startColor.r - *red) < 0.01f);
    });
}

// The hidden symbol counts only while the prizes are being shown, so a sprite that is invisible at
// another time does not pass for a key in flight.
static bool keyHasLeftItsReel(ZDReelsNode& reels)
{
    return reels.isShowingPrizes() && !reels.symbolSpriteAt(2, 2)->isVisible();
}

// Mostly used negated, for wins that are celebrated in another way. The rows of gg and mm expect
// it when the bet is too low for the pot: the line is then an ordinary big win without extra
// coins.
static Sign bigWinDialog() { return seen("ZDBigWinDialog"); }

// The first row asks for a win of at least ten bets, 500 for a bet of 50, so that the missing
// dialog cannot be put down to a small win. In the last row the BONUS step has to come first,
// since the pot's line is to fall in a free play.
ROW("cts",
    happening("big win",
              matched("YELLOW") && !bigWinDialog() && !extraCoins() && !freePlays()
                  && after([](const Round& round) { return round.paid >= 10 * round.bet; }))
        .by(prize("YELLOW")),
    happening("pot", seen("ZDCTSCelebrationNode") && extraCoins())
        .by(threeFilled())
        .by(prize("JACKPOT J3")),
    happening("free games", freePlays(6)).by(prize("BONUS")),
    happening("pot in free games", freePlays(6) && extraCoins())
        .by(prize("BONUS"))
        .by(prizeInFreePlay("JACKPOT J1")));
ROW("fwf", happening("coins", matched("RERARAD ARO")),
    happening("pot", heard("fwf_awesome_sign.m4a") && fell("accumulated_jackpot_credits"))
        .by(threeFilled())
        .by(prize("RERARAD ARO")));
// Both rows force the same nine symbols, a full window of three reels by three rows, with the same
// pot. Only the bet differs, and it decides between extra coins and the big win dialog.
ROW("gg",
    happening("pot", seen("ZDGGCelebrationNode") && extraCoins() && !bigWinDialog())
        .by(filled())
        .by(symbols("WILD", 9)),
    happening("gorillas at too low a bet", seen("Feature info") && bigWinDialog() && !extraCoins())
        .by(filled())
        .by(lowestBet())
        .by(symbols("WILD", 9)));
ROW("gl",
    happening("pot", heard("gl_jackpot_symbol.caf") && heard("gl_jackpotwin.caf") && extraCoins())
        .by(filled())
        .by(prize("WILD")));
// The meter and the sum of bets are two separate ways to extra coins. Setting the coins to 0 in
// the row for the bets keeps the meter from being what pays there, and 49999 leaves the last step
// to the bet of the play itself.
ROW("hj", happening("pumpkins", heard("hj_feature_pumpkin_flyes.caf") && grew("accumulated_coins")),
    happening("full meter", heard("hj_feature_awesomesign.caf") && extraCoins())
        .by(stored("accumulated_coins", 29))
        .by(filled("accumulated_credits")),
    happening("enough bets", extraCoins() && fell("accumulated_bet"))
        .by(stored("accumulated_bet", 49999))
        .by(stored("accumulated_coins", 0)),
    happening("one on every reel", heard("hj_feature_musicloop.m4a") && flames(1) && extraCoins())
        .by(symbols("SPECIAL", 3)),
    happening("too low a bet", seen("Feature info") && !grew("accumulated_coins"))
        .by(lowestBet())
        .by(symbols("SPECIAL", 2)));
ROW("js", happening("two pots", heard("js_jackpot_symbol.caf") && extraCoins()),
    happening("three pots",
              matched("JACKPOT:J1+J2+J3") && extraCoins() && fell("accumulated_jackpot_credits"))
        .by(threeFilled())
        .by(prize("JACKPOT:J1+J2+J3")));
// The same condition arranges the full line and is then watched for, so the row fails if the
// forced stops are not what the window shows during the play.
ROW("lh", happening("coins", heard("lh_coinfly.caf") && grew("accumulated_coins")),
    happening("full line", heard("lh_coinfly.caf") && flames() && during(centreRowIsAllSixes))
        .by(stopsWhere(centreRowIsAllSixes)),
    happening("pot", seen("ZDLHCelebrationNode") && extraCoins() && fell("accumulated_coins"))
        .by(stored("accumulated_coins", 39))
        .by(stored("accumulated_credits", 12345)),
    happening("too low a bet", seen("Feature info")).by(lowestBet()));
// The pot is won inside the free games: BONUS starts them, and only then can a prize be set for a
// free play. Both rows replace the amount expected on the win display, which the free games of cts
// leave as it is.
ROW("lkf",
    happening("free games",
              freePlays(8) && heard("lkf_bonus_symbol.m4a") && heard("lkf_awesomesign.m4a"))
        .by(prize("BONUS"))
        .showing(allButFirstPlay),
    happening("pot", extraCoins() && fell("accumulated_jackpot_credits"))
        .by(threeFilled())
        .by(prize("BONUS"))
        .by(prizeInFreePlay("JACKPOT J3"))
        .showing(allButFirstPlay));
ROW("lll",
    happening("free games", freePlays() && heard("lll_ticket_symbols.caf"))
        .by(prize("BONUS"))
        .showing(allButFirstPlay),
    happening("pot", heard("lll_jackpot.caf") && extraCoins())
        .by(prize("BONUS"))
        .showing(allButFirstPlay));
// The two pots have a key each, so the second row fills both and asks that both fall. One fall
// alone would also come from a play that matched a single line.
ROW("ma",
    happening("mini pot",
              heard("ma_jackpot_music.caf") && seen("ZDMACelebrationNode") && extraCoins())
        .by(filled("accumulated_jackpot_mini_credits"))
        .by(prize("JACKPOT MINI")),
    happening("both pots",
              fell("accumulated_jackpot_maxi_credits") && fell("accumulated_jackpot_mini_credits"))
        .by(filled("accumulated_jackpot_maxi_credits"))
        .by(filled("accumulated_jackpot_mini_credits"))
        .by(stopsWhere(hasBothPotLines)),
    happening("too low a bet", seen("Feature info")).by(lowestBet()));
// At too low a bet the key is forced into view, and the row then checks what must not happen: no
// flight is heard and the chest's prize does not grow.
ROW("mc", happening("key", heard("mc_keyflyes.caf") && grew("key_count")),
    happening("key in a win", heard("mc_keyflyes.caf") && during(keyHasLeftItsReel)),
    happening("chest", seen("ZDMCCelebrationNode") && extraCoins() && fell("key_count"))
        .by(stored("key_count", 12))
        .by(stored("current_chance", 1))
        .by(filled("chest_prize")),
    happening("key at too low a bet",
              seen("Feature info") && !heard("mc_keyflyes.caf") && !grew("chest_prize"))
        .by(lowestBet())
        .by(symbols("WKEY", 1)));
ROW("ml",
    happening("free games", freePlays(10) && heard("ml_tnt_flyes_1.caf") && !extraCoins())
        .by(prize("BONUS"))
        .showing(allButFirstPlay),
    happening("pot", seen("ZDMLCelebrationNode") && heard("ml_awesome_sign.caf") && extraCoins())
        .by(filled())
        .by(prize("BONUS"))
        .showing(allButFirstPlay));
// The last two rows force the same MAXI line with the same filled pot, and differ by the lowest
// bet. There the line brings the big win dialog and no extra coins.
ROW("mm",
    happening("mini pot", heard("mm_minijackpot.caf") && extraCoins())
        .by(filled("accumulated_jackpot_mini_credits"))
        .by(prize("MINI")),
    happening("maxi pot", heard("mm_maxijackpot.caf") && fell("accumulated_jackpot_maxi_credits"))
        .by(filled("accumulated_jackpot_maxi_credits"))
        .by(prize("MAXI")),
    happening("maxi line at too low a bet", seen("Feature info") && bigWinDialog() && !extraCoins())
        .by(filled("accumulated_jackpot_maxi_credits"))
        .by(lowestBet())
        .by(prize("MAXI")));
ROW("ng",
    happening("nymphs",
              heard("ng_particles_fly.caf") && !flames() && grew("accumulated_jackpot_points")),
    happening("pot", heard("ng_awesomesign.caf") && flames(1) && extraCoins())
        .by(stored("accumulated_jackpot_points", 5))
        .by(filled()));
ROW("paw", happening("big win", matched("JACKPOT J2") && !bigWinDialog()).by(prize("JACKPOT J2")),
    happening("mini pot", heard("paw_jackpots_wesome_sign.m4a") && extraCoins())
        .by(threeFilled())
        .by(prize("JACKPOT J1")));
// The colour of the flames tells the two pots apart: no red for the mini pot, full red for the
// grand one.
ROW("pc",
    happening("mini pot", flames(0) && heard("pc_jackpot.caf") && heard("pc_total_bonus_win.caf"))
        .by(prize("JACKPOT J1")),
    happening("grand pot", flames(1) && matched("JACKPOT J3") && extraCoins())
        .by(threeFilled())
        .by(prize("JACKPOT J3")));
ROW("pe", happening("sword", heard("pe_sword_symbol_particles.caf") && grew("sword_count")),
    happening("release", heard("pe_sword_comes_out.caf") && seen("ZDPEJackpotNode") && extraCoins())
        .by(stored("sword_count", 10))
        .by(stored("current_chance", 1))
        .by(filled("sword_prize")),
    happening("sword at too low a bet", !heard("pe_sword_symbol_particles.caf"))
        .by(lowestBet())
        .by(symbols("KEY", 1)));
// Here JACKPOT 3 is the mini pot and JACKPOT 1 the grand one, while in pc J1 is the mini pot and
// J3 the grand one. A prize's number therefore cannot be carried from one title's rows to
// another's.
ROW("pkr",
    happening("mini pot", heard("pkr_awesome_sign.m4a") && extraCoins()).by(prize("JACKPOT 3")),
    happening("grand pot", flames(1) && matched("JACKPOT 1") && extraCoins())
        .by(threeFilled())
        .by(prize("JACKPOT 1")));
ROW("pnp", happening("pot", heard("pnp_feature_coins.m4a") && heard("pnp_awesomesign.m4a")),
    happening("big win", matched("JACKPOT SUPER") && extraCoins() && !bigWinDialog())
        .by(prize("JACKPOT SUPER")));
ROW("rr", happening("presents", heard("rr_coinfly.caf") && grew("accumulated_coins")),
    happening("full line", heard("rr_coinfly.caf") && during(centreRowIsAllSixes))
        .by(stopsWhere(centreRowIsAllSixes)),
    happening("sack", seen("ZDRRCelebrationNode") && extraCoins() && fell("accumulated_coins"))
        .by(stored("accumulated_coins", 49))
        .by(filled("accumulated_credits")),
    happening("too low a bet", seen("Feature info")).by(lowestBet()));
ROW("slm",
    happening("mini pot", heard("slm_awesome_sign.caf") && extraCoins()).by(prize("JACKPOT 3")),
    happening("major pot", !flames() && matched("JACKPOT 2") && extraCoins())
        .by(threeFilled())
        .by(prize("JACKPOT 2")));
ROW("sx",
    happening("mini pot", flames(1) && heard("sx_jackpot.caf") && extraCoins())
        .by(prize("JACKPOT J3")),
    happening("big win", flames(0.545f) && matched("JACKPOT J1") && extraCoins() && !bigWinDialog())
        .by(threeFilled())
        .by(prize("JACKPOT J1")));
ROW("vez",
    happening("pot", extraCoins() && heard("vez_total_bonus_win.caf")).by(prize("JACKPOT J3")),
    happening("well-filled pot", extraCoins() && fell("accumulated_jackpot_credits"))
        .by(stored("accumulated_jackpot_credits", ValueList{1234567, 2345, 345}))
        .by(prize("JACKPOT J1")));
// The free plays separate the rows: the first two forbid them, so the instant prizes and the pot
// must come from the paid play, and the last one demands them together with extra coins.
ROW("vhr", happening("instant prizes", heard("vhr_instant_credits.m4a") && !freePlays()),
    happening("pot", heard("vhr_total_bonus_win.m4a") && extraCoins() && !freePlays())
        .by(threeFilled())
        .by(prize("RERARAD ARO")),
    happening("free games", heard("vhr_bonus_symbol.m4a") && heard("vhr_nudge.m4a"))
        .by(prize("BONUS"))
        .showing(allButFirstPlay),
    happening("pot in free games", freePlays() && extraCoins())
        .by(threeFilled())
        .by(prize("BONUS"))
        .showing(allButFirstPlay));
// Each of the first two rows rules out the next larger count, because jackpotColumns(1) is also
// true of a window with two or three full columns.
ROW("vo2",
    happening("mini pot",
              jackpotColumns(1) && !jackpotColumns(2) && heard("vo2_jackpot.caf") && extraCoins()),
    happening("major pot", jackpotColumns(2) && !jackpotColumns(3) && extraCoins())
        .by(prize("JACKPOT J2")),
    happening("grand pot", jackpotColumns(3) && flames(0.7f) && extraCoins())
        .by(threeFilled())
        .by(prize("JACKPOT J3")));
// The two lists belong together, entry by entry: 60, 180 and 480 are ten times the counters 6, 18
// and 48. Change one and the other has to follow.
ROW("zud", happening("step", heard("zud_progressbar.caf") && grew("counters") && !freePlays()),
    happening("pot",
              heard("zud_jackpots_sign.caf") && extraCoins() && fell("counters") && !freePlays())
        .by(stored("counters", ValueList{6, 18, 48}))
        .by(stored("bets", ValueList{60, 180, 480})),
    happening("tall wild", during(middleReelIsOneWild) && !freePlays()).by(symbols("W5", 3)),
    happening("free games", freePlays(8)).by(prize("BONUS")).showing(allButFirstPlay));
