// All ways pay; four symbols multiply them, and a single scatter pays by itself.

#include "titles/common/Title.h"

namespace {

// Shared by the three gaps between the four multipliers in the tip below.
const tip::Text comma{.key = ",", .size = {54, 24.3}};

TIP(ZDMEFeature,
    {.name = "ME.Feature", .width = {410, 200},
     .title = "otitlemulti", .titleAt = {{0, -45}, {0, -24}},
     .content = {Row{.items = {Text{.key = "HOTTIP_ME_ANY", .size = {54, 24.3}},
                               Image{.name = "oicon2x"}, comma, Image{.name = "oicon3x"}, comma,
                               Image{.name = "oicon5x"}, comma, Image{.name = "oicon10x"}},
                     .y = {136, 68}, .gap = {5, 2.5}, .standsOnY = true},
                 Text{.key = "HOTTIP_ME_WINNINGS", .size = {54, 24.3}, .at = {{0, 48}, {0, 24}}}}})

class ZDVovorErovaPayTableDialog: public DeclaredPayTable {
    // Ids count from 1, so 7 to 10 are x2, x3, x5 and x10 in the reels' list. They share one row
    // over a common text in place of a row for each. Moving a symbol in that list means changing
    // these ids too.
    PAY_TABLE_DESIGN({.wilds = {.startingWith = {"W", "X"}},
                      .multipliers = noMultiplierRows,
                      .rows = {{.symbols = {7, 8, 9, 10}, .text = "PAYTABLE_ME_FEATURE",
                                .layout = Arranged::overText},
                               {.text = "PAYTABLE_ALL_WAYS_3x3"}}})

    Row* createPayTableRowForSingle(std::uint8_t symbol, std::int64_t value, int count,
                                    bool scattered) override
    {
        // The prize for a single scatter comes with a count of 4, so it is passed on as a count of
        // 1 for the table to show one symbol.
        constexpr int countOfOneScatter = 4;
        if (scattered && count == countOfOneScatter)
            return DeclaredPayTable::createPayTableRowForSingle(symbol, value, 1, true);
        // Other prizes get a row only for three of a kind, a full line of the 3x3 window. For the
        // remaining counts null leaves the row out.
        if (count == 3)
            return DeclaredPayTable::createPayTableRowForSingle(symbol, value, count, scattered);
        return nullptr;
    }
};

CELEBRATION(ZDMECelebrationNode,
            {.sound = "me_total_bonus_win.caf", .titleDown = {110, 36}, .labelUp = {20, 13},
             .youveWonAbove = {90, 40}, .coinsBelow = {130, 57}, .coins = "me_s_meoins.png"})

PLAIN_TITLE(ZDVovorErovaReelsNode,
            {.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "pic5",
                         "x2", "x3", "x5", "x10", "scatter"},
             .tunes = {5, 6},
             .tips = {tipOf<ZDMEFeature>},
             .payTable = payTableOf<ZDVovorErovaPayTableDialog>,
             .bigWin = celebratedBy<ZDMECelebrationNode>,
             .extraLines = {isScatterPrize}})

}
