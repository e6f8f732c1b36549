// The play-through's rows of titles/wheel, in the order of their codes.

#include "tests/titles/playthrough/Row.h"

namespace {

constexpr const char* pot = "accumulated_jackpot_credits";

// Ignores its round, but needs the parameter because showing() takes a function of the round.
std::int64_t nothingShown(const Round&) { return 0; }

// Both the plain happening and, through its sign, the base of wheelWith. It has to stay above the
// rows, since objects of one file are initialised in the order of their definitions.
const Happening wheel
    = happening("wheel", extraCoins() && seen("Wheel of Fortune")).showing(onlyExtraCoins);

// The given sign is added to the wheel's own, so each of these happenings still needs extra coins
// and the wheel in sight.
Happening wheelWith(const std::string& name, const Sign& sign)
{
    return happening(name, wheel.sign && sign).showing(onlyExtraCoins);
}

}

ROW("7f", wheel);
ROW("bfg", happening("wild's wheel", heard("bfg_wild_feature.caf") && !freePlays()),
    happening("free games", heard("bfg_wild_feature.caf") && freePlays(6))
        .showing(allButFirstPlay));
ROW("bmm", happening("multiplier wheels", heard("bmm_multiplierwheel.m4a")),
    happening("celebration after the wheels",
              heard("bmm_multiplierwheel.m4a") && seen("ZDBMMCelebrationNode"))
        .by(prize("SCATTER-CREDITS")));
ROW("bwx", happening("light chase", heard("bwx_wild_04.caf")));
// The needles' names tell the wheels apart: 0 without 3 is one pointer, 20 without 0 is two, and
// 19 is three.
ROW("cc", wheelWith("one pointer", seen("Needle 0") && !seen("Needle 3")),
    wheelWith("two pointers", seen("Needle 20") && !seen("Needle 0")),
    wheelWith("three pointers", seen("Needle 19")));
// The last two force the same BONUS; only the fall of the pot shows whether the bet was high
// enough.
ROW("ci", wheelWith("multiplier", !fell(pot) && heard("ci_roulette_winning_sign.caf")),
    wheelWith("pot", fell(pot)).by(stored(pot, 1000)).by(prize("BONUS")),
    wheelWith("wheel below the minimum bet", !fell(pot)).by(lowestBet()).by(prize("BONUS")));
ROW("cm", happening("coin", grew("accumulated_coins") && heard("cm_scatter_particles.caf")),
    wheelWith("share of the secondary pot", fell("accumulated_prize_credits") && !fell(pot)),
    wheelWith("main pot", seen("ZDCMCelebrationNode") && fell("accumulated_coins")));
ROW("cp", wheel, happening("free games", freePlays(5) && heard("zd_fg_wild_symbol.caf")));
// Needle 1 is missing with one pointer, alone with two, and joined by needle 0 with three.
ROW("dud", happening("one pointer", extraCoins() && !seen("Needle 1")),
    happening("two pointers", extraCoins() && seen("Needle 1") && !seen("Needle 0")),
    happening("three pointers", extraCoins() && seen("Needle 1") && seen("Needle 0")),
    happening("wheel", seen("ZDFLJCelebrationNode") && heard("dud_wheel_symbol.m4a")));
// Built from wheel.sign and not from wheel, which would bring along its own expected display, the
// extra coins.
ROW("ls", happening("wheel", wheel.sign).showing(nothingShown),
    happening("clover", wheel.sign&& heard("ls_win_clover.caf")).showing(nothingShown));
ROW("rir",
    wheelWith("wheel",
              seen("ZDPOMCelebrationNode") && heard("rir_wheel_symbol.caf")
                  && heard("rir_wheel_multiplier_smokes.caf")));
ROW("sv", wheelWith("wheel", heard("sv_gajo_pintado.caf") && heard("sv_roulette_symbol.caf")));
// The further games need a SCATTER inside the games that BONUS has started.
ROW("tf", wheel, happening("free games", freePlays(5) && heard("tf_fg_wild_symbol.caf")),
    happening("further games", freePlays(16)).by(prize("BONUS")).by(prizeInFreePlay("SCATTER")));
ROW("vud", happening("pot", extraCoins() && seen("ZDLLUCelebrationNode")).by(prize("JACKPOT 1")),
    happening("wheel", seen("Wheel of Fortune") && heard("vud_wheel_symbol.caf")));
ROW("wh", happening("wheel", wheel.sign&& heard("wh_wheel_ends.caf")).showing(nothingShown));
ROW("ws", happening("light chase", heard("ws_wild_symbol_blue.caf")));
ROW("zk", wheelWith("wheel", heard("zk_zumoraspin_wheelstop.caf")));
