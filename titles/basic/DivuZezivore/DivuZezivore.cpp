// All wilds share one picture and carry their multiplier as a label: that of their name, "W3".

#include "titles/common/Title.h"
#include "titles/common/symbols/LabelledSymbol.h"
#include "ui/numbers/LabelFormatters.h"

namespace {

// Each symbol node is a ZDTTRSymbol, which reads its value from the symbol's name and prints it
// over the shared picture: "W3" gives 3, and values below 2 fall short of its minimum. The pay
// table turns the usual multiplier rows off and explains the wilds in one row instead. The title
// ties both to the tip, the celebration and a sound for lines with a wild.
TIP(ZDTTRFeature,
    {.name = "TTR.Feature", .width = {400, 190},
     .title = "otitlefeature", .titleAt = {{0, 7}, {0, 0}},
     .content = {Row{.items = {Image{.name = "wild", .scale = 0.4},
                               Text{.key = "HOTTIP_TTR_FEATURE"}},
                     .y = {67, 34}, .gap = {4, 2}}}})

PAY_TABLE(ZDDivuZezivorePayTableDialog,
          {.multipliers = noMultiplierRows,
           .rows = {{.symbols = {1}, .text = "PAYTABLE_TTR_WILD_MULTIPLIER",
                     .layout = Arranged::overText}}})

CELEBRATION(ZDTTRCelebrationNode,
            {.sound = "tex_awesome_sign.caf", .titleDown = {80, 33}, .labelUp = {30, 8},
             .youveWonAbove = {90, 38}, .coinsBelow = {130, 67}})

LABELLED_SYMBOL(ZDTTRSymbol,
                {.value = numberAfter("W"), .atLeast = 2, .font = "wildmultipliersfont",
                 .formatter = multiplierLabelFormatter<3, 'x'>,
                 .share = {0.5f, 0}, .at = {{-10, 3}, {-4, 1}}, .anchor = {0.5f, 0},
                 .letterSpacing = {-2, -1}})

class ZDDivuZezivoreReelsNode: public DeclaredReelsNode<> {
public:
    // The names with "W" come first, so id 1 in the pay table's row is a wild. A symbol put before
    // them would appear in that row instead.
    TITLE_DESIGN({.symbols = {forEachName("W", "wild"), "7green", "7red", "7yellow", "bar2", "bar"},
                  .tunes = {1, 2},
                  .tips = {tipOf<ZDTTRFeature>},
                  .payTable = payTableOf<ZDDivuZezivorePayTableDialog>,
                  .bigWin = celebratedBy<ZDTTRCelebrationNode>,
                  .lineSounds = {{.symbols = {.startingWith = {"W"}},
                                  .sound = "tex_wild_symbol.caf"}}})

    SymbolNode* createSymbolNode(int, int) override { return stage::create<ZDTTRSymbol>(this); }
};
IN_CATALOGUE(ZDDivuZezivoreReelsNode)

}
