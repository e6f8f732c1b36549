// Pictures and bars with a wild bar, and a scatter of which even one pays.

#include "titles/common/Title.h"

namespace {

constexpr std::uint8_t wildSymbol = 7;

PAY_TABLE(ZDDudadaRodadivuPayTableDialog,
          {.wilds = {.ids = {wildSymbol}},
           .scatterRowsFirst = true,
           .rows = {{.symbols = {wildSymbol}, .text = "PAYTABLE_GF_IS_WILD"}}})

PLAIN_TITLE(ZDDudadaRodadivuReelsNode,
            {.symbols = {"scatter", "pic1", "pic2", "bar3", "bar2", "bar", "barwild"},
             .tunes = {1, 6, 2},
             .payTable = payTableOf<ZDDudadaRodadivuPayTableDialog>})

}
