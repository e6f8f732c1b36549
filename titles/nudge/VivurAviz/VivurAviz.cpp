// A stack of wilds that is partly in view slides until it fills its reel.

#include "slot/machine/mixins/ZDReelsNodeWithNudge.h"
#include "titles/common/Title.h"

namespace {

PAY_TABLE(ZDVivurAvizPayTableDialog,
          {.wilds = {.ids = {1}},
           .rows = {{.symbols = {1}, .text = "PAYTABLE_WILDMULTIPLIER_NUDGE",
                     .centredOnPage = true, .place = 4}},
           .columnDivider = {.level = 0.55, .scale = {1.4f, 2}}})

TITLE_ON(DeclaredReelsNode<ZDReelsNodeWithNudge>, ZDVivurAvizReelsNode,
         {.symbols = {"wild", "pic1", "pic2", "pic3", "7", "bar"},
          .upperSymbolsInFront = true,
          .tunes = {5, 5, 6, 6},
          .payTable = payTableOf<ZDVivurAvizPayTableDialog>})

}
