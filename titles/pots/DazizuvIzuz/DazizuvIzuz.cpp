// Three pots: a line of wilds wins the one of the multiplying wild in its middle.

#include "slot/machine/paytable/TextRows.h"
#include "titles/common/Title.h"
#include "titles/common/pots/PatternPots.h"
#include "titles/common/pots/PotBox.h"

namespace {

// Connects three multiplying wilds to three pots, on the reels and in the pay table. The pots
// object holds the pots, the box displays them and the pattern part awards them, both working on
// that same object. The dialog replaces the rows of the wild combinations by rows that name the
// pot.
TIP(ZDELUFeature,
    {.name = "VEZ.Feature", .width = {400, 180}, .y = {115, 53},
     .title = "ofeattitle", .titleAt = {{0, -60}, {0, -34}},
     .content = {Row{.items = {Image{.name = "ofeatimgmajor"}, Image{.name = "ofeatimggrand"},
                               Image{.name = "ofeatimgmini"}},
                     .y = {216, 98}, .gap = {16, 8}}}})

class ZDDazizuvIzuzPayTableDialog: public DeclaredPayTable {
public:
    PAY_TABLE_DESIGN({.multipliers = noMultiplierRows})

    Row* createPayTableRowForAny(const Symbols& symbols, std::int64_t value, int count) override
    {
        // Position of the plain wild in the title's list; the ids below it, 1 to 3, are the
        // multiplying wilds.
        constexpr std::uint8_t wild = 4;
        // In the order of those ids: wildx10 is GRAND, wildx5 MAJOR and wildx2 MINOR.
        constexpr const char* pots[] = {"GRAND", "MAJOR", "MINOR"};
        // Takes over only pairs that begin with a multiplying wild and leaves the rest to the base
        // class. Ids start at 1, which the index below depends on.
        if (symbols.size() != 2 || symbols[0] >= wild)
            return DeclaredPayTable::createPayTableRowForAny(symbols, value, count);
        // For id 2 the row shows wild, wildx5, wild and the text MAJOR.
        return stage::create<ZDSymbolAndTextPayTablePrizeRow>(
            this, Symbols{wild, symbols[0], wild}, pots[symbols[0] - 1]);
    }
};

// Used for the pots only, as the title itself has its big wins set to notCelebrated.
CELEBRATION(ZDELUCelebrationNode,
            {.sound = "vez_total_bonus_win.caf", .titleDown = {88, 36}, .labelUp = {30, 10},
             .youveWonAbove = {100, 43}, .coinsBelow = {140, 63},
             .letters = "bp", .youveWon = "pyouvewon", .font = "pfont"})

class ZDDazizuvIzuzReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wildx10", "wildx5", "wildx2", "wild", "7green", "7red", "7yellow",
                              "bar3", "bar2", "bar1"},
                  .tunes = {1, 3, 6},
                  .tips = {tipOf<ZDELUFeature>},
                  .payTable = payTableOf<ZDDazizuvIzuzPayTableDialog>,
                  .bigWin = notCelebrated})

    Pots pots{*this, {.count = 3, .patternMatchings = {3}}};
    // Listed in the same order as the pay table's names. This and the next member refer to pots,
    // which must therefore be declared before them.
    PotBox box{pots, {.pots = {{.name = "grand", .z = 1, .titleUp = {14, 7}, .labelScale = 1.2f},
                               {.name = "major", .reel = 0},
                               {.name = "mini", .reel = 2}},
                      .plate = "base%s", .title = "title%s", .font = "jackpotfont"}};
    PatternPots jackpots{pots, {.celebration = celebrationOf<ZDELUCelebrationNode>}};
};
IN_CATALOGUE(ZDDazizuvIzuzReelsNode)

}
