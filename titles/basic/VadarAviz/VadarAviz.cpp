// Six pictures and a wild on dark reels.

#include "titles/common/Title.h"
#include "titles/common/reels/ReelDress.h"

namespace {

// Apart from the design, only the reels' area is its own: the override has it made with this
// title's dark picture.
class ZDVadarAvizReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "symbol1", "symbol2", "symbol3", "symbol4", "symbol5",
                              "symbol6"},
                  .tunes = {2, 5}})

    void mkReelsArea() override { mkOwnReelsArea(*this, "zd_s_reeldark"); }
};
IN_CATALOGUE(ZDVadarAvizReelsNode)

}
