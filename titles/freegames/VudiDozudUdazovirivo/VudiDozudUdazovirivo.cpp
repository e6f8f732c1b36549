// Eight wilds multiply by 2 up to 100; the free games add to the win that brought them.

#include "slot/machine/paytable/TextRows.h"
#include "stage/text/Label.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "ui/Design.h"
#include "ui/Distribute.h"

namespace {

// Declares a title with eight multiplying wilds, whose pay table needs code of its own. While the
// inherited rows are made, the dialog takes the wild's prize out of the single-symbol rows and
// remembers it; afterwards it adds one WildPrizeRow with that amount. Tips, celebration and the
// rest are data for the reels node, whose free games count their total together with the win that
// triggered them.
TIP(ZDSUFeature0,
    {.name = "SU.Feature0", .width = {420, 180},
     .title = "otitlefeature", .titleAt = {{0, 7}, {0, 2}},
     .content = {Row{.items = {Text{.key = "HOTTIP_SU_MULTIPLY", .size = {40, 18}},
                               Image{.name = "oimgx100"}},
                     .y = {62, 32}, .gap = {4, 2}}}})

TIP(ZDSUFeature1,
    {.name = "SU.Feature1", .width = {410, 180},
     .title = "otitlefreegames", .titleAt = {{0, -80}, {0, -40}},
     .content = {Text{.key = "HOTTIP_SU_FREEGAMES", .size = {54, 24.3}, .at = {{0, 132}, {0, 66}},
                      .onMarkers = {{.name = "freegames", .scale = 0.5}}}}})

// A text with an amount behind it.
class WildPrizeRow: public ZDTextOnlyPayTablePrizeRow {
public:
    using ZDTextOnlyPayTablePrizeRow::init;
    // The using declaration above keeps the inherited init visible, which this overload would
    // otherwise hide and which it calls with the text.
    bool init(ZDPayTableDialog* dialog, std::int64_t credits)
    {
        if (!init(dialog, std::string("PAYTABLE_SU_WILD")))
            return false;
        // Without a label the row keeps its text alone and still counts as made.
        if (stage::Label* amount = addCoinsLabel(credits)) {
            amount->setAnchorPoint(design::left);
            const std::vector<stage::Node*> both{textLabel, amount};
            // The two are first spaced side by side, then shifted together, which keeps the gap
            // between them.
            distributeHorizontally(both, pick(10.0f, 5.0f));
            shiftHorizontallyTo(both, {});
        }
        return true;
    }
};

class ZDVudiDozudUdazovirivoPayTableDialog: public DeclaredPayTable {
    PAY_TABLE_DESIGN({.bonus = {.row = {.text = "PAYTABLE_SU_FREEGAMES",
                                        .layout = Arranged::overText}},
                      .multipliers = {.rows = Multipliers::together, .atLeast = 2,
                                      .row = {.text = "PAYTABLE_MANY_MULTIPLIERS",
                                              .layout = Arranged::overText, .centredOnPage = true,
                                              .place = 0}},
                      .rows = {{.place = 5}},
                      .columnDivider = {.level = {0.466, 0.431}, .scale = {0.9f, 2}}})

    Row* createPayTableRowForSingle(std::uint8_t symbol, std::int64_t value, int count,
                                    bool scattered) override
    {
        // A wild leaves its value behind and gets no row here, so the eight of them end in one
        // line; the value that came last is the one that stays.
        if (!isWildSymbol(symbol))
            return DeclaredPayTable::createPayTableRowForSingle(symbol, value, count, scattered);
        wildPrize = value;
        return nullptr;
    }

    void createPayTableRows() override
    {
        // Must come first: the prizes of single symbols come by in here, and until then wildPrize
        // is 0.
        DeclaredPayTable::createPayTableRows();
        addRow(stage::create<WildPrizeRow>(this, wildPrize));
    }

    std::int64_t wildPrize = 0;
};

CELEBRATION(ZDSUCelebrationNode,
            {.sound = "zd_big_win.caf", .delay = Delay::afterPrizes().plus(0.5f),
             .titleDown = {100, 42}, .labelUp = {20, 10},
             .youveWonAbove = {90, 40}, .coinsBelow = {140, 62}})

class ZDVudiDozudUdazovirivoReelsNode: public FreeGamesReelsNode<> {
public:
    // Ids count from 1: 6 to 13 are the wilds x2 to x100 and 14 is freegames, so the list for the
    // line sound takes in the awarding symbol too.
    TITLE_DESIGN({.symbols = {"7blue", "7green", "7yellow", "pic1", "pic2", "wildx2", "wildx3",
                              "wildx4", "wildx5", "wildx7", "wildx10", "wildx25", "wildx100",
                              "freegames"},
                  .tunes = {1, 1, 3, 3},
                  .tips = {tipOf<ZDSUFeature0>, tipOf<ZDSUFeature1>},
                  .payTable = payTableOf<ZDVudiDozudUdazovirivoPayTableDialog>,
                  .bigWin = celebratedBy<ZDSUCelebrationNode>,
                  .extraLines = {isAward},
                  .lineSounds = {{.symbols = {.ids = {6, 7, 8, 9, 10, 11, 12, 13, 14}},
                                  .sound = "su_wild_multiplier.caf"}}})

    FREE_GAMES_DESIGN({.total = withTrigger, .moreMessage = {atOnce}})
};
IN_CATALOGUE(ZDVudiDozudUdazovirivoReelsNode)

}
