// Every picture has a twin that multiplies by 5, and the first of them pays wherever it stands.

#include "titles/common/Title.h"

namespace {

// Ids count from 1 in the title's symbol list, so this is "pic1"; its twin "pic1x5" has id 2.
constexpr std::uint8_t ScatterSymbol = 1;

TIP(ZDMNFeature,
    {.name = "MN.Feature", .width = {470, 222}, .title = "ofeattitle",
     .content = {Text{.key = "HOTTIP_MN_FEATURE", .size = {44, 22}, .at = {{0, 72}, {0, 40}},
                      .onMarkers = {{.name = "ofeatimg"}}}}})

class ZDZeriZuzererePayTableDialog: public DeclaredPayTable {
public:
    // The usual multiplier rows are switched off, and a text row with a picture tells of the
    // multiplier instead. The scatter gets a text row of its own, and its prize rows come first.
    PAY_TABLE_DESIGN({.scatterRowsFirst = true,
                      .multipliers = noMultiplierRows,
                      .rows = {{.pictures = {{.name = "ofeatimg", .scale = 0.7}},
                                .text = "PAYTABLE_MN_FEATURE",
                                .layout = Arranged::onMarker, .lineMarker = '|',
                                .centredOnPage = true, .place = 3},
                               {.symbols = {ScatterSymbol}, .text = "PAYTABLE_MN_SCATTER",
                                .place = 3}},
                      .columnDivider = {.level = 0.55, .anchor = {0.6f, 0.5f}, .scale = {1, 2}},
                      .wideDividers = {{.number = 4, .scale = 2}}})

private:
    Row* createPayTableRowForAny(const Symbols& symbols, std::int64_t value, int count) override
    {
        // The front of the set stands for the whole set. If the set is {3, 4}, the row shows 3,
        // which is "pic2", as a line prize; if it is {1, 2}, it shows 1 as a scattered one.
        const std::uint8_t plain = symbols.front();
        // Four or more of a kind get no row here. Up to three go to the row for a single symbol.
        return count > 3 ? nullptr
                         : createPayTableRowForSingle(plain, value, count, plain == ScatterSymbol);
    }
};

CELEBRATION(ZDMNCelebrationNode,
            {.sound = "mn_multiplier_awesome_sign.caf", .delay = Delay::afterPrizes(3.5f),
             .titleDown = {95, 40}, .labelUp = {10, 5},
             .youveWonAbove = {90, 43}, .coinsBelow = {150, 67}})

PLAIN_TITLE(ZDZeriZuzerereReelsNode,
            {.symbols = {"pic1", "pic1x5", "pic2", "pic2x5", "pic3", "pic3x5", "pic4", "pic4x5",
                         "pic5", "pic5x5"},
             .tunes = {2},
             .tips = {tipOf<ZDMNFeature>},
             .payTable = payTableOf<ZDZeriZuzererePayTableDialog>,
             .bigWin = celebratedBy<ZDMNCelebrationNode>,
             .extraLines = {isScatterPrize}})

}
