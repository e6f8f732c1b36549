// The play-through's rows of titles/basic, in the order of their codes.

#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PayLine.h"
#include "slot/machine/SpinAction.h"
#include "slot/machine/ZDDecoratedSymbolSprite.h"
#include "slot/machine/ZDReelsNode.h"
#include "tests/titles/playthrough/Inspection.h"
#include "tests/titles/playthrough/Row.h"
#include "titles/common/prizes/Lines.h"
#include "ui/symbols/SymbolNode.h"
#include "ui/text/LabelAtlasWithGap.h"

namespace {

// Asks only whether a scatter prize was matched, whether or not the reels already show it.
bool paysScatters(ZDReelsNode& reels) { return !matchedPrizes(reels, isScatterPrize).empty(); }

// Stricter than paysScatters: the result must be in and the line of the first scatter prize must
// be among the lines on show. The order matters, since front() needs the list that paysScatters
// has found not to be empty.
bool showsScatters(ZDReelsNode& reels)
{
    return !reels.awaitsResult() && paysScatters(reels)
        && reels.matchedPaylines.hasPayline(
            matchedPrizes(reels, isScatterPrize).front()->payLine->index());
}

// Other nodes fail the cast and an empty label does not count, so some digits must really be there
// once the reels stand.
bool showsDigits(ZDReelsNode& reels)
{
    return !reels.spinning() && isOnScreen([](stage::Node& node) {
        const auto* digits = dynamic_cast<LabelAtlasWithGap*>(&node);
        return digits && !digits->getString().empty();
    });
}

// One reel is enough. A reel counts as upward if its spin action starts the symbols at a smaller y
// than the reel's own start position, say at -40 instead of 400.
bool hasUpwardReel(ZDReelsNode& reels)
{
    for (int reel = 0; reel < reels.visualWindowWidth(); ++reel)
        if (reels.getSpinAction(reel)->getSymbolStartPos().y < reels.getSymbolStartPos(reel).y)
            return true;
    return false;
}

bool restsOnBadge(ZDReelsNode& reels)
{
    // The cast is to a reference and comes before the test for spinning, so it throws
    // std::bad_cast if the middle symbol is of another class, even while the reels turn. Use this
    // only for titles with decorated symbols.
    const auto& middle = dynamic_cast<ZDDecoratedSymbolSprite&>(*reels.getSymbolNodeAt(1, 2));
    // A multiplier of 1 changes nothing and does not count as a badge.
    return !reels.spinning() && middle.getMultiplier() > 1;
}

// Needs both cells of the middle reel: the wild on row 1 and a blank on row 2. The symbols are
// looked up by name, so the title must have one called "WI".
bool restsOnLowerHalf(ZDReelsNode& reels)
{
    return !reels.spinning() && reels.getSymbolNodeAt(1, 1)->symbol == reels.symbolNamed("WI")
        && reels.getSymbolNodeAt(1, 2)->symbol == reels.getBlankSymbol();
}

// The counterpart for a wild that stands whole on the middle row, where the symbol is called
// "CENTER".
bool restsOnWholeWild(ZDReelsNode& reels)
{
    return !reels.spinning() && reels.getSymbolNodeAt(1, 2)->symbol == reels.symbolNamed("CENTER");
}

}

// A row holds the title's code and then the happenings to look for, each with a name and a sign.
// Signs are joined with && and turned round with !, and by() names what is set up to bring the
// happening about.
ROW("100");
ROW("1k", happening("scatters", during(showsScatters)));
ROW("25");
ROW("3l");
ROW("a7");
ROW("aa");
ROW("ar");
ROW("at", happening("upward reel", during(hasUpwardReel)));
ROW("ba", happening("wild", heard("ba_multiplier_symbol.caf")));
ROW("be", happening("scatters", during(showsScatters)));
ROW("bry");
ROW("bu", happening("wild", heard("bu_wild_symbol.caf")));
ROW("bw", happening("wheel", seen("multiplier wheel") && heard("bw_wild_04.caf")));
ROW("bx", happening("wild", heard("bx_wild_symbol_lands.caf")));
ROW("by");
ROW("bz");
ROW("bzc", happening("badge", during(restsOnBadge)));
ROW("c9");
ROW("ca");
ROW("cf");
ROW("cg");
ROW("ch");
ROW("cr");
ROW("cs");
ROW("cu");
ROW("de", happening("collect", during(showsScatters)));
ROW("dg");
ROW("ds");
ROW("ep");
ROW("et");
// The scatters pay here but their line is not put on show, so the row states both halves. With
// paysScatters alone it would also pass if the line did appear.
ROW("fb", happening("scatters", during(paysScatters) && !during(showsScatters)));
ROW("fc", happening("cat", seen("CatSymbol") && heard("zd_fc_feature_ends.caf")));
ROW("fdf", happening("wild", heard("fdf_multiplier.caf")));
ROW("ff", happening("jackpot", matched("JACKPOT")).by(prize("JACKPOT")));
ROW("fi");
ROW("fp");
ROW("fu", happening("scatters", heard("fu_scatter_symbol.caf")));
ROW("fw");
ROW("gd", happening("wilds", matched("WILD")).by(prize("WILD")));
ROW("gd2");
ROW("gf", happening("scatters", during(paysScatters)));
ROW("glv");
ROW("gs");
ROW("gsb", happening("multiplier", heard("gsb_multiplier.caf")));
ROW("gw");
ROW("h7");
ROW("hn");
ROW("hw");
// Two separate signs: the digits are looked for only on standing reels, while the prize may be
// matched before that.
ROW("iw", happening("instant win", during(paysScatters) && during(showsDigits)));
ROW("jd");
ROW("jf");
ROW("ji", happening("tall wild", during(restsOnLowerHalf)));
ROW("jq", happening("mirrored reels", heard("jq_feature.caf") && seen("glow node")));
ROW("kc");
ROW("kt", happening("collect", during(showsScatters) && heard("kt_collect_symbol.caf")));
ROW("lkr", happening("chests", heard("lkr_keysymbol.m4a") && heard("lkr_keyunlockschest.m4a")));
ROW("lt", happening("whole wild", during(restsOnWholeWild)));
ROW("lz", happening("collect", during(showsScatters)));
ROW("m2", happening("lightning", heard("m2_wild_symbol.caf")));
ROW("me", happening("scatter", during(showsScatters)));
ROW("mh");
ROW("mk", happening("wild", heard("mk_wild_symbol.caf")));
ROW("mmm");
ROW("mn", happening("scatters", during(showsScatters)));
// The wild's sound begins with "moon" and the jackpot's with "mon", so file names cannot be worked
// out from the code.
ROW("mon", happening("wild", heard("moon_wild_multiplier_symbol.m4a")),
    happening("jackpot", heard("mon_jackpot_symbols.m4a") && seen("JackpotCelebration"))
        .by(prize("JACKPOT-GRAND")));
ROW("mz");
ROW("ol");
ROW("op");
// The name with "<" is a prize of its own, the one for a line read from the right.
ROW("ot", happening("scatter", during(showsScatters)),
    happening("from the right", matched("<7RED")));
ROW("pa");
ROW("pbl");
ROW("pp");
ROW("pt");
ROW("qz", happening("triple", heard("qz_multiplier_symbol.caf")));
// Without a number, freePlays() leaves open how many there are.
ROW("r2", happening("respin", freePlays() && heard("r2_multiplier_wild.caf")));
ROW("rd");
ROW("rh");
ROW("rm");
ROW("rt");
ROW("sc");
ROW("sh", happening("wild", heard("sh_wild_symbol.caf")));
ROW("sm");
ROW("spm");
ROW("sqs");
ROW("sr", happening("dice", heard("sr_dice_spin_multiplier.caf") && during(showsDigits)));
ROW("ss");
ROW("st");
ROW("sw");
ROW("tb");
ROW("tc", happening("scatter", during(showsScatters)));
ROW("tm");
ROW("trt");
ROW("ts", happening("sevens", matched("SEVENS")).by(prize("SEVENS", 6)));
ROW("tt");
ROW("ssu", happening("instant win", matched("RERARAD ARO")));
// The sound begins with "tex" although the code is "ttr".
ROW("ttr", happening("wild", heard("tex_wild_symbol.caf")));
ROW("tu");
ROW("tw");
ROW("vo");
ROW("vp", happening("scatter", during(showsScatters)));
ROW("vv");
ROW("w7");
ROW("wa");
ROW("wcl", happening("multiplier", heard("wcl_multiplier.m4a")));
ROW("we");
ROW("wg", happening("wild", matched("WILD PIC2")));
ROW("wm");
ROW("wr");
ROW("ww");
ROW("wy");
ROW("x8");
ROW("xd");
ROW("xg");
