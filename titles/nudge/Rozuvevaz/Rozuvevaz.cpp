// A wild that is three rows tall slides until all of it is in view.

#include "slot/machine/mixins/ZDReelsNodeWithNudge.h"
#include "titles/common/Title.h"
#include "titles/common/symbols/TallSymbols.h"

namespace {

// Combines a ready-made nudge with a tall symbol built from three pictures, and explains the wild
// in one pay table row.
PAY_TABLE(ZDRozuvevazPayTableDialog,
          {.wilds = {.ids = {1}},
           .rows = {{.symbols = {1}, .text = "PAYTABLE_ROZUVEVAZ_NUDGE", .place = 5}}})

class ZDRozuvevazReelsNode: public DeclaredReelsNode<ZDReelsNodeWithNudge> {
public:
    TITLE_DESIGN({.symbols = {"wildhelp", "7red", "7blue", "7white", "bar3", "bar2", "bar1",
                              "blank_symbol.png", "wild_bottom", "wild_center", "wild_top"},
                  .tunes = {5, 5, 6, 6},
                  .payTable = payTableOf<ZDRozuvevazPayTableDialog>})

private:
    // The numbers are positions in the list above, counted from 1: wildhelp is 1, wild_bottom 9,
    // wild_center 10 and wild_top 11. Reordering that list breaks the tall wild.
    TallSymbols tall{*this, {.symbols = {{.marker = 1, .top = 11, .middle = 10, .bottom = 9}},
                             .partOffset = {13.5, 5.67}}};
};
IN_CATALOGUE(ZDRozuvevazReelsNode)

}
