// The play-through's rows of titles/wheel, in the order of their codes.

#include "tests/titles/playthrough/Row.h"

namespace {

const Happening wheel
    = happening("wheel", extraCoins() && seen("Wheel of Fortune")).showing(onlyExtraCoins);

Happening wheelWith(const std::string& name, const Sign& sign)
{
    return happening(name, wheel.sign && sign).showing(onlyExtraCoins);
}

}

ROW("7f", wheel);
ROW("bfg", happening("wild's wheel", heard("bfg_wild_feature.caf") && !freePlays()),
    happening("free games", heard("bfg_wild_feature.caf") && freePlays(6)).showing(allButFirstPlay));
ROW("bmm", happening("multiplier wheels", heard("bmm_multiplierwheel.m4a")),
    happening("celebration after the wheels",
              heard("bmm_multiplierwheel.m4a") && seen("ZDBMMCelebrationNode"))
        .by(prize("SCATTER-CREDITS")));
ROW("bwx", happening("light chase", heard("bwx_wild_04.caf")));
ROW("cc", wheelWith("one pointer", seen("Needle 0") && !seen("Needle 3")),
    wheelWith("two pointers", seen("Needle 20") && !seen("Needle 0")),
    wheelWith("three pointers", seen("Needle 19")));
ROW("cp", wheel, happening("free games", freePlays(5) && heard("zd_fg_wild_symbol.caf")));
ROW("dud", happening("one pointer", extraCoins() && !seen("Needle 1")),
    happening("two pointers", extraCoins() && seen("Needle 1") && !seen("Needle 0")),
    happening("three pointers", extraCoins() && seen("Needle 1") && seen("Needle 0")),
    happening("wheel", seen("ZDFLJCelebrationNode") && heard("dud_wheel_symbol.m4a")));
ROW("tf", wheel, happening("free games", freePlays(5) && heard("tf_fg_wild_symbol.caf")),
    happening("further games", freePlays(16)).by(prize("BONUS")).by(prizeInFreePlay("SCATTER")));
ROW("ws", happening("light chase", heard("ws_wild_symbol_blue.caf")));
