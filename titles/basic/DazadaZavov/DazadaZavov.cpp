// Three pictures, two bars and a wild on five lines.

#include "titles/common/Title.h"

namespace {

// Joins a pay table left at its defaults and a celebration of big wins to a title's data, which
// names both and so has to come after them.
PAY_TABLE(ZDDazadaZavovPayTableDialog, {})

CELEBRATION(ZDGLVCelebrationNode,
            {.sound = "glv_awesome_sign.caf", .titleDown = {100, 46}, .labelUp = {-20, -10},
             .youveWonAbove = {70, 23}, .coinsBelow = {170, 77}})

PLAIN_TITLE(ZDDazadaZavovReelsNode,
            {.symbols = {"wild", "pic1", "pic2", "pic3", "bar2", "bar1"},
             .tunes = {2},
             .payTable = payTableOf<ZDDazadaZavovPayTableDialog>,
             .bigWin = celebratedBy<ZDGLVCelebrationNode>})

}
