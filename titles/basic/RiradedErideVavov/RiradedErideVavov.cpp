// Three pictures and four wilds, which multiply by up to 10 and are heard when their line shows.

#include "titles/common/Title.h"

namespace {

// The wild's picture is set into the text at its marker, at a quarter of its size.
TIP(ZDBUFeature,
    {.name = "BU.Feature", .width = {450, 220},
     .title = "otitlebonus", .titleAt = {{0, -80}, {0, -40}},
     .content = {Text{.key = "HOTTIP_BU_AWARDS", .size = {44, 19.8}, .at = {{0, 136}, {0, 68}},
                      .lineStep = {30, 15}, .onMarkers = {{.name = "wild", .scale = 0.25}}}}})

class ZDRiradedErideVavovPayTableDialog: public DeclaredPayTable {
public:
    PAY_TABLE_DESIGN({})

private:
    // Shows a mixed prize by one symbol instead of the whole list, which must not be empty.
    Row* createPayTableRowForAny(const Symbols& symbols, std::int64_t value, int count) override
    {
        // Takes the last symbol because the wilds have the low ids, 1 to 4: a list of 1, 2, 3, 4,
        // 5 becomes just 5, the first picture. The call goes straight to ZDPayTableDialog, passing
        // over whatever DeclaredPayTable would do with such a row.
        return ZDPayTableDialog::createPayTableRowForAny({symbols.back()}, value, count);
    }
};

CELEBRATION(ZDBUCelebrationNode,
            {.sound = "bu_awesome_sign.caf", .duration = 5, .delay = Delay::of(1.2f),
             .titleDown = {150, 66},
             .youveWonAbove = {70, 28}, .coinsBelow = {150, 70}, .font = "bu_s_bpfont.fnt"})

PLAIN_TITLE(ZDRiradedErideVavovReelsNode,
            {.symbols = {"wildx10", "wildx3", "wildx2", "wild", "pic1", "pic2", "pic3"},
             .tunes = {1, 1, 3, 3},
             .tips = {tipOf<ZDBUFeature>},
             .payTable = payTableOf<ZDRiradedErideVavovPayTableDialog>,
             .bigWin = celebratedBy<ZDBUCelebrationNode>,
             .lineSounds = {{.symbols = {.ids = {1, 2, 3, 4}}, .sound = "bu_wild_symbol.caf"}}})

}
