// The play-through's rows of titles/wheel, in the order of their codes.

#include "tests/titles/playthrough/Row.h"

ROW("dud", happening("one pointer", extraCoins() && !seen("Needle 1")),
    happening("two pointers", extraCoins() && seen("Needle 1") && !seen("Needle 0")),
    happening("three pointers", extraCoins() && seen("Needle 1") && seen("Needle 0")),
    happening("wheel", seen("ZDFLJCelebrationNode") && heard("dud_wheel_symbol.m4a")));
ROW("ws", happening("light chase", heard("ws_wild_symbol_blue.caf")));
