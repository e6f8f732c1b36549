// Every symbol also comes with a lightning bolt; enough bolts pay wherever they stand.

#include "slot/machine/paytable/PrizeRows.h"
#include "titles/common/Title.h"
#include "ui/Design.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

namespace {

// "3 symbols with" a bolt.
class ZDVPPaytableRow: public SinglePayTablePrizeRow {
    // Fills the place of the symbols with a text and a bolt instead of pictures of symbols. Only
    // the count matters here, so the row can be made without a real symbol.
    void createSymbols(ZDPayTableDialog* dialog, std::uint8_t, std::int64_t, int count,
                       bool) override
    {
        design::Builder builder(this, dialog->getReelsNode()->gameAtlas());
        const std::string text = fillText(LocalizedString("PAYTABLE_N_SYMBOLS_WITH"), {count});
        builder.add(design::Text{.key = text, .at = design::halved(-50, 0), .anchor = design::left,
                                 .size = textSize});
        builder.add(design::Rows{design::Picture{.frame = "vp_s_lightingbolt.png",
                                                 .scale = design::both(0.5f), .onMarker = true}});
    }
};

class ZDVuvadodaRiduvidoPayTableDialog: public DeclaredPayTable {
    // Counted as wilds, the marked forms leave the rows of lines to their plain symbols.
    PAY_TABLE_DESIGN({.wilds = {.ids = {8, 9, 10, 11, 12, 13, 14}, .startingWith = {"W"}}})

    Row* createPayTableRowForAny(const Symbols& symbols, std::int64_t value, int count) override
    {
        // Up to three symbols are an ordinary mixed line and get the inherited row. A larger set,
        // such as the seven bolt forms, is too many to draw and gets the bolt row.
        if (symbols.size() <= 3)
            return DeclaredPayTable::createPayTableRowForAny(symbols, value, count);
        // The 0 names no symbol; `createSymbols` ignores it.
        return stage::create<ZDVPPaytableRow>(this, 0, value, count, false);
    }
};

// The bolt forms repeat the first seven symbols in the same order, so each id grows by 7: `7blue`
// is 3 and `7blue_s` is 10. The ids 8 to 14 in the pay table rest on this.
PLAIN_TITLE(ZDVuvadodaRiduvidoReelsNode,
            {.symbols = {"wild", "pic1", "7blue", "7green", "7red", "bar2", "bar",
                         "wild_s", "pic1_s", "7blue_s", "7green_s", "7red_s", "bar2_s", "bar_s"},
             .tunes = {6},
             .payTable = payTableOf<ZDVuvadodaRiduvidoPayTableDialog>,
             .extraLines = {isScatterPrize, ExtraLines::firstAfterLines}})

}
