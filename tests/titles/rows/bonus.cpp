// The play-through's rows of titles/bonus, in the order of their codes.

#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "tests/titles/playthrough/Row.h"

// All three stored pots are filled, so the happening does not depend on which of them is won.
// fell() then shows that the stored amount went down, which tells a pot from an ordinary cell
// bonus.
ROW("aol",
    happening("cell bonus",
              heard("aol_featurebonus_coins_block.m4a") && seen("ZDAOLCelebrationNode"))
        .showing(onlyExtraCoins),
    happening("pot", fell("accumulated_jackpot_credits"))
        .by(stored("accumulated_jackpot_credits", ValueList{5000, 5000, 5000}))
        .by(prize("BONUS"))
        .showing(onlyExtraCoins));
// Both sounds are asked for, so a round that ends at the first door without going on does not
// count. The second happening also wants extra coins, not just the sound of winning all.
ROW("bp",
    happening("end door", heard("bp_bonus_CONTINUES_02.caf") && heard("bp_bonus_ENDS.caf"))
        .by(prize("BONUS")),
    happening("win all", heard("bp_bonus_WINALL.caf") && extraCoins()).by(prize("BONUS")));
// The first happening leaves the stored credits out of its sign. The second names them alone,
// since a drop in them is proof enough.
ROW("co", happening("draws", heard("co_cow_spins_reel.caf") && seen("ZDCOCelebrationNode")),
    happening("pot", fell("accumulated_jackpot_credits"))
        .by(stored("accumulated_jackpot_credits", ValueList{5000, 5000, 5000}))
        .by(prize("BONUS")));
// The low bet repeats the multiplier's sound but plays at the lowest bet, and extraCoins() asks
// that the bonus still brings coins there. The jackpot keeps a single stored amount, not a list as
// in titles with several pots.
ROW("da",
    happening("multiplier", heard("da_reelsmove.caf") && heard("da_multiplierwin.caf"))
        .by(symbols("SPECIAL", 7)),
    happening("jackpot", heard("da_jackpotwin.caf") && fell("accumulated_jackpot_credits"))
        .by(stored("accumulated_jackpot_credits", 5000))
        .by(prize("BONUS")),
    happening("low bet", heard("da_multiplierwin.caf") && extraCoins())
        .by(lowestBet())
        .by(prize("BONUS")));
ROW("dp", happening("end door", heard("dp_bonus_ENDS.caf") && extraCoins()),
    happening("level up", heard("dp_bonus_LEVELUP.caf")).by(prize("BONUS")));
// This title stores its pot under "accumulated_credits". The three signs tell its movements apart:
// a line win makes it grow without extra coins, the egg must not make it fall, and the Easter pot
// must.
ROW("el", happening("line win", grew("accumulated_credits") && !extraCoins()),
    happening("egg", heard("el_win_win_small.caf") && !fell("accumulated_credits"))
        .by(stopsWhere([](ZDReelsNode& reels) {
            // Reads the window of the slot itself, not the symbol nodes. Symbol 1 must stand in
            // three cells at once, on a different row of each reel, which the name of a prize
            // could not express.
            const Window& window = reels.getSlot()->window();
            return window.symbolAt(0, 1) == 1 && window.symbolAt(1, 3) == 1
                && window.symbolAt(2, 2) == 1;
        })),
    happening("Easter pot", heard("el_win_pot.caf") && fell("accumulated_credits"))
        .by(stored("accumulated_credits", 5000))
        .by(prize("BONUS")));
// The celebration node decides between the two: the blank lets the giant reel spin and be heard,
// but nothing may be celebrated afterwards.
ROW("gh", happening("giant reel", heard("gh_reel_stops.caf") && seen("ZDGHCelebrationNode")),
    happening("giant blank", heard("gh_symbol_reelspins.caf") && !seen("ZDGHCelebrationNode"))
        .by(prize("BONUS")));
// The sound of the retrigger and that of the jackpot keep the second and third happening apart,
// though both start from the same prize.
ROW("ja",
    happening("cell bonus", heard("ja_bonus_centralreelstops.caf") && seen("ZDJACelebrationNode"))
        .showing(onlyExtraCoins),
    happening("once more", heard("ja_bonus_retrigger.caf"))
        .by(prize("BONUS"))
        .showing(onlyExtraCoins),
    happening("pot", heard("ja_bonus_jackpot.caf") && fell("accumulated_jackpot_credits"))
        .by(stored("accumulated_jackpot_credits", ValueList{5000, 5000, 5000}))
        .by(prize("BONUS"))
        .showing(onlyExtraCoins));
// Five games come from the bonus, and winning it again within them makes 5 + 5 = 10. That is why
// "more games" needs prizeInFreePlay() besides prize(): the first starts the games, the second
// adds to them.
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
        .by(prize("BONUS")),
    happening("low bet", heard("jj_tap_optionmultiplier.caf") && extraCoins())
        .by(lowestBet())
        .by(prize("BONUS")));
ROW("kos",
    happening("wheels", heard("kos_wheel_stop_prize.m4a") && extraCoins()).showing(onlyExtraCoins));
// More games are known by the message, not by a count, so the row does not rest on how many are
// added.
ROW("le", happening("free games", seen("ZDLEBonus") && seen("ZDLECelebrationNode") && extraCoins()),
    happening("more games", said("FREE_SPINS_MORE_MSG")).by(prize("BONUS")));
ROW("lol",
    happening("boards",
              heard("lol_bonus_reelsymbol_coinprize.caf") && seen("ZDLOLCelebrationNode")),
    happening("pot",
              heard("lol_bonus_reelsymbol_jackpot.caf") && fell("accumulated_jackpot_credits"))
        .by(stored("accumulated_jackpot_credits", ValueList{5000, 5000, 5000}))
        .by(prize("BONUS")));
// Two picks need BONUS1 and BONUS3 in the same round. Naming one prize would not ensure the other,
// so the stops are chosen by a condition on two reels that must hold together.
ROW("lu", happening("pick", heard("lu_symbols_move.caf") && seen("ZDLUCelebrationNode")),
    happening("two picks", matched("BONUS1") && matched("BONUS3") && extraCoins())
        .by(stopsWhere([](ZDReelsNode& reels) {
            return reels.hasSymbolOnReel(2, 0) && reels.hasSymbolOnReel(4, 2);
        })),
    happening("pot", fell("accumulated_jackpot_credits"))
        .by(stored("accumulated_jackpot_credits", ValueList{5000, 5000, 5000}))
        .by(prize("BONUS2")));
// The last two happenings have the same stored credits and the same prize, and differ only in
// whether the credits fall. Each sign therefore has to say so, or a round with the pot could pass
// for one that merely starts all cells once more.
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
// The sound of the transition marks the way into the cell bonus. The instant pot must come without
// it and the pot in the grid with it, so neither can be taken for the other. Coins must come
// without extra coins.
ROW("nbw", happening("coins", heard("nbw_instant_coins_symbol.caf") && !extraCoins()),
    happening("instant pot", seen("ZDNBWCelebrationNode") && !heard("nbw_transition.caf"))
        .by(prize("RERARAD ARO")),
    happening("cell bonus", heard("nbw_transition.caf")).showing(onlyExtraCoins),
    happening("pot in the grid", heard("nbw_transition.caf") && heard("nbw_jackpot_symbol.caf"))
        .by(prize("BONUS"))
        .showing(onlyExtraCoins));
// Only the third pot is filled, to match the prize "POT 3": a fall of the stored credits can then
// come from no other pot. Sparks and picker are told apart by extra coins.
ROW("otl", happening("sparks", heard("otl_wild_particles.m4a") && !extraCoins()),
    happening("picker", heard("otl_winnngcomnination_picked.m4a") && extraCoins()),
    happening("grand pot", seen("ZDOTLCelebrationNode") && fell("accumulated_jackpot_credits"))
        .by(stored("accumulated_jackpot_credits", ValueList{0, 0, 5000}))
        .by(prize("POT 3")));
// The full grid is known by the fall of the stored credits, so they must be set above 0
// beforehand.
ROW("pws", happening("cell bonus", heard("pws_feature_transition.m4a")).showing(onlyExtraCoins),
    happening("full grid", fell("accumulated_jackpot_credits"))
        .by(stored("accumulated_jackpot_credits", 5000))
        .by(prize("BONUS", 6))
        .showing(onlyExtraCoins));
// Built like the row of "otl", with its own sounds and celebration node; a change in how the third
// pot is paid would touch both.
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
// No stored credits take part here. The full grid shows itself by the sound of the retrigger
// alone.
ROW("sa", happening("cell bonus", heard("zd_sa_credit_cell.caf")).showing(onlyExtraCoins),
    happening("full grid", heard("zd_sa_retrigger.caf"))
        .by(prize("BONUS"))
        .showing(onlyExtraCoins));
// The full grid is known by a text key, so renaming that key breaks this row.
ROW("si",
    happening("cell bonus", heard("si_feature_lastreelstop.caf") && seen("ZDSICelebrationNode"))
        .showing(onlyExtraCoins),
    happening("full grid", said("VEDADARIZO_RETRIGGER"))
        .by(prize("BONUS", 5))
        .showing(onlyExtraCoins));
// The cell bonus also waits for its celebration, while the full grid needs only the retrigger's
// sound.
ROW("sk",
    happening("cell bonus", heard("sk_credit_cell.caf") && seen("ZDSKCelebrationNode"))
        .showing(onlyExtraCoins),
    happening("full grid", heard("sk_retrigger.caf"))
        .by(prize("BONUS", 6))
        .showing(onlyExtraCoins));
