// A stack of wilds that is partly in view slides until it fills its reel.

#include "slot/machine/mixins/ZDReelsNodeWithNudge.h"
#include "titles/common/Title.h"

namespace {

constexpr std::uint8_t wild = 1;

PAY_TABLE(ZDDuraDuvoPayTableDialog,
          {.wilds = {.ids = {wild}},
           .rows = {{.symbols = {wild}, .text = "PAYTABLE_WILDMULTIPLIER_NUDGE",
                     .centredOnPage = true, .place = 4}},
           .columnDivider = {.level = 0.55, .scale = {1.4f, 2}}})

TITLE_ON(DeclaredReelsNode<ZDReelsNodeWithNudge>, ZDDuraDuvoReelNode,
         {.symbols = {"wild", "crocodile", "elephant", "zebra", "7", "bar"},
          .tunes = {5, 5, 6, 6},
          .payTable = payTableOf<ZDDuraDuvoPayTableDialog>})

}
