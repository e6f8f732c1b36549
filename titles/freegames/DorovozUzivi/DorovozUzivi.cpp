// Six narrow reels that stop in pairs and pay on all ways, with multiplying wilds and free games.

#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/symbols/PairedColumns.h"

#include <algorithm>

namespace {

// Almost everything here is declared data: the reels node names its symbols, tunes, tip, pay table
// and celebration, and hands them to the shared free games base. One celebration serves twice, for
// a big win and for the free games. Code of the title's own is limited to the pay table, which
// picks a single wild to explain, and to a member that pairs the columns.
TIP(ZDFTGFeature,
    {.name = "FTG.Feature", .width = {410, 190}, .height = {200, 95},
     .content = {Column{.items = {Image{.name = "otitlefeat"},
                                  Text{.key = "HOTTIP_TDD_FEATURE", .size = {54, 24.3}}},
                        .y = {110, 52}, .gap = {-2, 2}}}})

class ZDDorovozUziviPayTableDialog: public DeclaredPayTable {
    PAY_TABLE_DESIGN({.countWords = CountWordRows{.freeGamesText = "PAYTABLE_FTG_FREEGAMES"},
                      .rows = {{.text = "PAYTABLE_ALL_WAYS_6x3", .scale = {0.925, 1}}},
                      .rowsPerColumn = 8, .rowsPerPage = 16})

    // The wild that doesn't multiply stands for all of them.
    void createPayTableMultiplierRows(const Multipliers& multipliers) override
    {
        // Each entry pairs a symbol with its multiplier, and the search takes the first whose
        // multiplier is 1. With entries (1, 3), (2, 2) and (3, 1) the row shows symbol 3.
        const auto plain = std::ranges::find(multipliers, 1, &Multipliers::value_type::second);
        // If no wild has multiplier 1 there is nothing to dereference, and the table goes without
        // this row.
        if (plain != multipliers.end())
            addRow(makeRow({.symbols = {plain->first}, .text = "PAYTABLE_FTG_WILD",
                            .symbolsScale = 1.3, .textScale = {0.925, 1},
                            .layout = paytable::Arranged::nextToText, .gap = 8}));
    }
};

CELEBRATION(ZDFTGCelebrationNode,
            {.sound = "ftg_awesome_sign.m4a", .delay = Delay::afterPrizes(3),
             .titleDown = {110, 46}, .labelUp = {-20, 0},
             .youveWonAbove = {60, 33}, .coinsBelow = {150, 62}})

class ZDDorovozUziviReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wildx3", "wildx2", "wild", "pic1", "pic3", "pic4", "pic5", "royala",
                              "royalk", "royalq", "royalj", "royal10", "royal9", "bonus"},
                  .tunes = {5, 3, 2, 1, 6},
                  .tips = {tipOf<ZDFTGFeature>},
                  .payTable = payTableOf<ZDDorovozUziviPayTableDialog>,
                  .bigWin = celebratedBy<ZDFTGCelebrationNode>,
                  .extraLines = {isAward, ExtraLines::firstAfterLines}})

    FREE_GAMES_DESIGN({.total = withTrigger,
                       .startMessage = {withAward}, .moreMessage = {withAward},
                       .awardSound = "ftg_bonus_symbol_lands.m4a",
                       .bigWinsInGames = false,
                       .celebration = celebrationOf<ZDFTGCelebrationNode>})

private:
    // It works on this node through the reference, so it is a member and goes when the node goes.
    PairedColumns columns{*this};
};
IN_CATALOGUE(ZDDorovozUziviReelsNode)

}
