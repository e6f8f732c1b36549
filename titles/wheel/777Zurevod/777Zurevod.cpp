// A wheel symbol in the centre brings the wheel of fortune.

#include "slot/machine/mixins/ZDReelsNodeWithWoF.h"
#include "slot/machine/wheel/WheelParts.h"
#include "titles/common/Title.h"
#include "titles/common/wheels/Announcement.h"

namespace {

// Joins the shared wheel of ZDReelsNodeWithWoF to this title's symbols and pay table, and supplies
// just the announcement played when the wheel symbol matches.
constexpr std::uint8_t WoFSymbol = 7;

PAY_TABLE(ZD777ZurevodPayTableDialog,
          {.rows = {{.symbols = {WoFSymbol}, .text = "PAYTABLE_WOF_SYMBOL", .centredOnPage = true,
                     .place = 3}},
           .columnDivider = {.level = 0.56, .scale = {1.2f, 2}}})

class ZD777ZurevodReelsNode: public DeclaredReelsNode<ZDReelsNodeWithWoF> {
public:
    // Asked for in the constructor, before the reels can bring up a wheel.
    ZD777ZurevodReelsNode() { preloadStandardWheel(); }

    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "pic5", "wof"},
                  .tunes = {2},
                  .payTable = payTableOf<ZD777ZurevodPayTableDialog>})

private:
    stage::FiniteTimeAction* getWoFMatchedAction() override { return announceWheel(*this); }
};
IN_CATALOGUE(ZD777ZurevodReelsNode)

}
