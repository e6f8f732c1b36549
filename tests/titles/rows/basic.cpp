// The play-through's rows of titles/basic, in the order of their codes.

#include "tests/titles/playthrough/Row.h"

ROW("3l");
ROW("a7");
ROW("aa");
ROW("ar");
ROW("c9");
ROW("cf");
ROW("ch");
ROW("cr");
ROW("cs");
ROW("dg");
ROW("fi");
ROW("gs");
ROW("gw");
ROW("hn");
ROW("hw");
ROW("jd");
ROW("m2", happening("lightning", heard("m2_wild_symbol.caf")));
ROW("ttr", happening("wild", heard("tex_wild_symbol.caf")));
