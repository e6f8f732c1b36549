// Pictures and bars come single, double and triple: up to nine of them fit on a line.

#include "titles/common/Title.h"

namespace {

// Shows a prize that has this symbol among others by that one alone.
paytable::PrizeRule countedAs(std::uint8_t single)
{
    return {.when = {.withOneOf = {single}}, .show = paytable::Show::split, .instead = {single}};
}

PAY_TABLE(ZDVididodivEradPayTableDialog,
          {.anyOf = {countedAs(3), countedAs(6), countedAs(9), countedAs(12)}, .rowsPerColumn = 7})

CELEBRATION(ZDJFCelebrationNode,
            {.sound = "jf_awesome_sign.caf", .titleDown = {110, 20},
             .youveWonAbove = {70, 31}, .coinsBelow = {150, 67}, .letters = "fp"})

PLAIN_TITLE(ZDVididodivEradReelsNode,
            {.symbols = {"pic1x3", "pic1x2", "pic1x1", "pic2x3", "pic2x2", "pic2x1",
                         "pic3x3", "pic3x2", "pic3x1", "barx3", "barx2", "barx1"},
             .tunes = {2},
             .payTable = payTableOf<ZDVididodivEradPayTableDialog>,
             .bigWin = celebratedBy<ZDJFCelebrationNode>})

}
