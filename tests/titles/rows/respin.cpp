// The play-through's rows of titles/respin, in the order of their codes.

#include "tests/titles/playthrough/Row.h"

ROW("fk", happening("respin", freePlays() && heard("fk_chain_feature.caf")));
ROW("gr", happening("respin", freePlays() && heard("gr_respin.caf")));
ROW("ii", happening("respins", freePlays(3) && heard("ii_instantwin_nudge.caf")));
ROW("pbb", happening("respin", freePlays() && heard("pbb_multiplier.m4a")));
ROW("rl", happening("respin", freePlays() && heard("rl_wild_01.caf")));
// The second happening cannot be met by a single respin, so a respin has to bring another one.
ROW("row", happening("respin", freePlays() && heard("zd_reel_expectante.caf")),
    happening("chain of respins", freePlays(2)));
// The one row here that sets what the win display is compared with.
ROW("sp", happening("respin", freePlays() && heard("sp_featuresymbol.caf")).showing(lastPlay));
ROW("tr", happening("respin", freePlays() && heard("tr_respin.caf")));
ROW("wd", happening("respins", freePlays(2) && heard("wd_respin.caf")));
// As with the chain of row, one free play is not enough for the second happening.
ROW("wi", happening("respin", freePlays() && heard("wi_electricity.caf")),
    happening("new lock", freePlays(2)));
