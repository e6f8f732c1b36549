// All ways pay, wilds double and triple, and six or more stacked scatters give free games.

#include "titles/common/freegames/FreeGamesTitle.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

namespace {

// Declares the title, and builds one pay table row by hand. While the base class makes the rows,
// createPayTableRowForBonus stores the symbol and the number of free games by count, and makes no
// row. createPayTableRows then puts the stored numbers for six to nine scatters into one text. The
// two tips and the dialog are types that the reels node's design refers to.
TIP(ZDSDBonusFeature,
    {.name = "SD.Bonus", .width = {420, 200},
     .title = "ofreegames", .titleAt = {{0, -76}, {0, -38}},
     .content = {Text{.key = "HOTTIP_SD_BONUS_LINE", .at = {{0, 136}, {0, 68}},
                      .onMarkers = {{.name = "scatter", .scale = 0.5}}}}})

TIP(ZDSDMultiplierFeature,
    {.name = "SD.Multiplier", .width = {460, 210}, .title = "omultiwilds",
     .content = {Text{.key = "HOTTIP_SD_MULTIPLIERS", .size = {46, 20.7}, .at = {{0, 88}, {0, 44}},
                      .lineStep = {44, 21},
                      .onMarkers = {{.name = "wildx2", .scale = 0.35, .marker = '2'},
                                    {.name = "wildx3", .scale = 0.35, .marker = '3'}}}}})

// All awards share one row across the page.
class ZDDavovOredPayTableDialog: public DeclaredPayTable {
    PAY_TABLE_DESIGN({.anyOf = {{.when = {.firstIsWild = true}, .show = Show::lastSymbol}},
                      .multipliers = {.atLeast = 2},
                      .rows = {{.text = "PAYTABLE_ALL_WAYS_3x3"}},
                      .columnDivider = {.level = 0.55, .anchor = {0.55f, 0.5f},
                                        .scale = {1.15f, 2}}})

    Row* createPayTableRowForBonus(std::uint8_t symbol, const std::vector<int>& args, int count,
                                   bool) override
    {
        // Each call overwrites the symbol, so the row shows that of the last bonus; a second award
        // for the same count replaces the first. The last argument is taken as the number of
        // games, so args must not be empty.
        bonusSymbol = symbol;
        freeGamesByCount[count] = args.back();
        return nullptr;
    }

    void createPayTableRows() override
    {
        // Has to come first, as the awards are collected while it runs. A count without an award
        // would read as 0, since operator[] inserts a zero.
        DeclaredPayTable::createPayTableRows();
        auto& games = freeGamesByCount;
        addRow(makeRow({.symbols = {bonusSymbol},
                        .text = fillText(LocalizedString("PAYTABLE_DAVOVORED_FREE_GAMES"),
                                         {games[6], games[7], games[8], games[9]}),
                        .layout = paytable::Arranged::onMarker, .centredOnPage = true,
                        .place = 5}));
    }

    std::uint8_t bonusSymbol = 0;
    std::map<int, int> freeGamesByCount;
};

class ZDDavovOredReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wildx3", "wildx2", "wild", "scatter", "pic1", "pic2", "pic3", "pic4",
                              "pic5", "pic6"},
                  .tunes = {2, 3, 5, 6},
                  .tips = {tipOf<ZDSDBonusFeature>, tipOf<ZDSDMultiplierFeature>},
                  .payTable = payTableOf<ZDDavovOredPayTableDialog>,
                  .extraLines = {isAward}})

    FREE_GAMES_DESIGN({})
};
IN_CATALOGUE(ZDDavovOredReelsNode)

}
