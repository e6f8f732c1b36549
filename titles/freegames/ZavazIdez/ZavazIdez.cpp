// All ways pay, and every symbol has a double that counts as two; so has the scatter.

#include "titles/common/freegames/FreeGamesTitle.h"

namespace {

// Each symbol is followed by its double, so an odd id is a single and the even id after it is that
// symbol's double.
constexpr std::uint8_t ScatterSingle = 3;
constexpr std::uint8_t ScatterDouble = 4;

TIP(ZDRNFeature0,
    {.name = "RN.Feature0", .width = {460, 220}, .y = {55, 20},
     .title = "otitlefeature", .titleAt = {{0, -5}, {0, -2.5}},
     .content = {Text{.key = "HOTTIP_RN_FEATURE", .size = {54, 24.3}, .at = {{0, 75}, {0, 40}}}}})

TIP(ZDRNFeature1,
    {.name = "RN.Feature1", .width = {450, 200}, .y = {55, 20},
     .title = "otitlefreegames", .titleAt = {{0, -76}, {0, -38}},
     .content = {Text{.key = "HOTTIP_RN_FREEGAMES", .size = {54, 24.3}, .at = {{0, 135}, {0, 68}},
                      .onMarkers = {{.name = "scatter", .scale = 0.5}}}}})

// A line for each double, downwards from its own place; it has a column to itself.
class ZDRNFootnotePayTablePrizeRow: public ZDPayTablePrizeRow {
public:
    using ZDPayTablePrizeRow::init;
    // Makes its lines from the title's symbol list, so a new pair of symbols gets its footnote
    // without a change here.
    bool init(ZDPayTableDialog* dialog)
    {
        constexpr Measure symbolScale{0.35, 0.42};
        constexpr Length lineStep{.tablet = 56, .phone = 29};
        if (!init())
            return false;
        ZDReelsNode& title = *dialog->getReelsNode();
        const std::vector<std::string>& pictures = title.getSymbolPaths();
        // Holds the offset for the device in use, as the step is taken off in that device's
        // measure. That is why the same y fills both the tablet and the phone place below, while x
        // differs.
        float y = 0;
        // The list counts from zero, so doubles stand at 1, 3, 5 and so on, each with its single
        // just before it. The 16 names give 8 lines, from wildb with wild to pic6b with pic6. On a
        // tablet they start at 0, -56 and -112.
        for (std::size_t twice = 1; twice < pictures.size(); twice += 2, y -= lineStep) {
            const tip::Item line = tip::Text{
                .key = "PAYTABLE_RN_COUNT_AS_TWO", .size = {50, 28},
                .at = {{100, y}, {50, y}},
                .onMarkers = {{.name = pictures[twice], .scale = symbolScale, .marker = '2'},
                              {.name = pictures[twice - 1], .scale = symbolScale, .marker = '1'}}};
            addChild(line.make(title));
        }
        return true;
    }
};

class ZDZavazIdezPayTableDialog: public DeclaredPayTable {
    PAY_TABLE_DESIGN({.anyOf = {{.show = Show::split}},
                      .rows = {{.pictures = {{.name = "scatter", .scale = {0.33, 0.44}}},
                                .text = "PAYTABLE_RN_FREEGAMES", .layout = Arranged::onMarker},
                               {.text = "PAYTABLE_ALL_WAYS_3x3"}},
                      .columnDivider = {.level = 0.55, .anchor = {0.6f, 0.5f}, .scale = {1, 2}}})

    void createPayTableRows() override
    {
        // The footnotes are added last, after all the rows that the base class makes.
        DeclaredPayTable::createPayTableRows();
        addRow(stage::create<ZDRNFootnotePayTablePrizeRow>(this));
    }
    // Ten rows are split into two columns of five; any other number fills columns of up to seven.
    int rowsPerColumn(int rowCount) override { return rowCount == 10 ? 5 : 7; }
    // Page 2 may take twelve rows. As that isn't ten, rowsPerColumn then allows seven in a column.
    int rowsForPage(int page) override { return page == 2 ? 12 : 10; }
};

// Serves the free games alone, since this title's design names no celebration for big wins.
CELEBRATION(ZDRNCelebrationNode,
            {.sound = "rn_total_bonus_win.caf", .titleDown = {105, 44}, .labelUp = {20, 10},
             .youveWonAbove = {80, 35}, .coinsBelow = {140, 65}})

bool scattersWeighThree(ZDReelsNode& title, int stopped)
{
    // Counts the scatters as the pays do, a double for two. One single and one double make 1 + 2 =
    // 3 and light the flames; two singles make 2 and don't. Two doubles are enough by themselves,
    // so counting cells alone would miss cases.
    return expectant::cellsShowing(title, {.ids = {ScatterSingle}}, stopped)
        + 2 * expectant::cellsShowing(title, {.ids = {ScatterDouble}}, stopped)
        >= 3;
}

class ZDZavazIdezReelsNode: public FreeGamesReelsNode<> {
public:
    // The order carries meaning: the footnotes pair each name with the one before it, and the
    // scatter ids rest on places 3 and 4. New symbols must come in as a single followed by its
    // double, and ahead of the scatters they would shift those ids.
    TITLE_DESIGN({.symbols = {"wild", "wildb", "scatter", "scatterb", "pic1", "pic1b", "pic2",
                              "pic2b", "pic3", "pic3b", "pic4", "pic4b", "pic5", "pic5b", "pic6",
                              "pic6b"},
                  .tunes = {3, 5},
                  .tips = {tipOf<ZDRNFeature0>, tipOf<ZDRNFeature1>},
                  .payTable = payTableOf<ZDZavazIdezPayTableDialog>,
                  .extraLines = {isAward, ExtraLines::firstAfterLines},
                  .flames = {.reels = {0, 1, 2}, .color = stage::ColorF{0.03f, 0.32f, 1, 0.5f},
                             .when = scattersWeighThree}})

    FREE_GAMES_DESIGN({.look = {.background = true, .borders = true, .in = afterAward,
                                .inSeconds = 0.25f, .out = afterLastPrizes},
                       .bigWinsInGames = false,
                       .celebration = celebrationOf<ZDRNCelebrationNode>})
};
IN_CATALOGUE(ZDZavazIdezReelsNode)

}
