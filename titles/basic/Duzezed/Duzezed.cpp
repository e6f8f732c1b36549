// Sevens, bars and blanks with one wild that is three stops tall and can fill a reel.

#include "titles/common/Title.h"
#include "titles/common/symbols/TallSymbols.h"

namespace {

class ZDDuzezedReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wildhelp", "7red", "7blue", "7white", "bar3", "bar2", "bar1",
                              "blank", "wild_bottom", "wild_center", "wild_top"},
                  .tunes = {1, 1, 3, 3}})

private:
    TallSymbols tall{*this,
                     {.symbols = {{.marker = 1, .top = 11, .middle = 10, .bottom = 9}},
                      .partOffset = {13.5, 5.67}}};
};
IN_CATALOGUE(ZDDuzezedReelsNode)

}
