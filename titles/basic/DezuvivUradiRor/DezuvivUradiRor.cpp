// The wild, the picture, the seven and the bar each come plain and with x2 to x5.

#include "titles/common/Title.h"

namespace {

PAY_TABLE(ZDDezuvivUradiRorPayTableDialog,
          {.anyOf = {{.show = Show::firstSymbol}},
           .multipliers = {.rows = Multipliers::perValue, .atLeast = 2,
                           .row = {.layout = Arranged::overText}}})

PLAIN_TITLE(ZDDezuvivUradiRorReelsNode,
            {.symbols = {"wild", "wildx2", "wildx3", "wildx4", "wildx5",
                         "pic1", "pic1x2", "pic1x3", "pic1x4", "pic1x5",
                         "7", "7x2", "7x3", "7x4", "7x5",
                         "bar", "barx2", "barx3", "barx4", "barx5"},
             .tunes = {2, 3, 6},
             .payTable = payTableOf<ZDDezuvivUradiRorPayTableDialog>})

}
