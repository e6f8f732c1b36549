// Wilds with their multiplier written on them; stacked scatters bring free games in other borders.

#include "slot/engine/Slot.h"
#include "slot/machine/TitleFiles.h"
#include "slot/machine/definition/Definition.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/prizes/Patterns.h"
#include "titles/common/symbols/LabelledSymbol.h"
#include "ui/numbers/LabelFormatters.h"

namespace {

// Builds a title around two symbols that the definition settles: the wilds, which head its list of
// names, and the scatter, found by counting back from the end of that list. The pay table and the
// flames reach the scatter through one helper, so neither holds an id that shifts with the number
// of wilds. A wild's label comes from its own name, and readDefinition requires the list to begin
// with one.
constexpr std::uint8_t anyWild = 1; // they share one picture
constexpr int namesAfterScatter = 3;

// Ids count from 1, so with three names behind the scatter its id is the size less three: 14 names
// give 11, the eleventh name. A name added behind the scatter needs a higher namesAfterScatter.
std::uint8_t scatterSymbolOf(const ZDReelsNode& title)
{
    return static_cast<std::uint8_t>(title.getSlot()->symbolNames().size() - namesAfterScatter);
}

std::int64_t largestMultiplierOf(const ZDReelsNode& title)
{
    // Starting at 0 makes 0 the answer when no symbol multiplies; multipliers of 2, 5 and 3 give
    // 5.
    int largest = 0;
    for (const auto& [symbol, multiplier] : multiplyingSymbols(*title.getSlot()))
        largest = std::max(largest, multiplier);
    return largest;
}

TIP(ZDBBFeature,
    {.name = "BB.Feature", .width = {440, 200}, .y = {55, 20}, .title = "otitlefeature",
     .content = {Text{.key = "HOTTIP_BB_FEATURE_L1", .size = {44, 19.8}, .at = {{0, 94}, {0, 47}},
                      .onMarkers = {{.name = "wild", .scale = 0.275}}},
                 Text{.key = "HOTTIP_BB_FEATURE_L2", .size = {44, 19.8}, .at = {{0, 56}, {0, 28}},
                      .number = largestMultiplierOf}}})

TIP(ZDBBFreeGames,
    {.name = "BB.FreeGames", .width = {440, 200}, .y = {55, 20},
     .content = {Text{.key = "HOTTIP_BB_FREE_GAMES", .at = {{0, 144}, {0, 72}},
                      .onMarkers = {{.name = "scatter", .scale = 0.275}}},
                 Image{.name = "otitlefreegames", .at = {{0, 44}, {0, 22}}, .anchor = {0.5f, 0}}}})

paytable::Symbols shownScatter(const DeclaredPayTable& table)
{
    // A function instead of a constant, because the id can be worked out only from the title's
    // slot.
    return {scatterSymbolOf(*table.getReelsNode())};
}

PAY_TABLE(ZDRudEviDuviPayTableDialog,
          {.multipliers = noMultiplierRows,
           .rows = {{.symbols = {anyWild}, .text = "PAYTABLE_BB_WILD_MULTIPLIER",
                     .centredOnPage = true, .place = 0},
                    {.symbols = shownScatter, .text = "PAYTABLE_BB_FREE_GAMES",
                     .layout = Arranged::onMarker, .centredOnPage = true, .place = 4},
                    {.place = 5}},
           .columnDivider = {.level = 0.56, .anchor = {0.37f, 0.5f}, .scale = {1, 2}},
           .wideDividers = {{.number = 4}}})

CELEBRATION(ZDBBCelebrationNode,
            {.sound = "bb_bigwin.caf", .titleDown = {70, 20},
             .youveWonAbove = {70, 31}, .coinsBelow = {150, 67}})

LABELLED_SYMBOL(ZDBBSymbol,
                {.value = numberAfter("W"), .font = "multiplierfont",
                 .formatter = multiplierLabelFormatter<2, 'x'>, .share = {0.5f, 0.33f}})

bool showsThreeScatters(ZDReelsNode& title, int stopped)
{
    // Cells are counted, not reels, so a stack of two on one reel and a single scatter on another
    // already make three.
    return expectant::cellsShowing(title, {.ids = {scatterSymbolOf(title)}}, stopped) >= 3;
}

class ZDRudEviDuviReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {forEachName("W", "wild"), "pic1", "pic2", "pic3", "pic4", "pic5",
                              "pic6", "scatter"},
                  .tunes = {1, 2},
                  .tips = {tipOf<ZDBBFeature>, tipOf<ZDBBFreeGames>},
                  .payTable = payTableOf<ZDRudEviDuviPayTableDialog>,
                  .bigWin = celebratedBy<ZDBBCelebrationNode>,
                  .extraLines = {isAward, ExtraLines::firstAfterLines},
                  .flames = {.reels = {0, 1, 2}, .color = stage::ColorF{1, 0.3f, 0, 0.5f},
                             .when = showsThreeScatters}})

    FREE_GAMES_DESIGN({.look = {.borders = true, .in = afterAward}})

    std::string gameTextureName() override { return titleSheetNamed("zd_t_rudeviduvi2"); }
    SymbolNode* createSymbolNode(int, int) override { return stage::create<ZDBBSymbol>(this); }

    void readDefinition(const Definition& definition) override
    {
        FreeGamesReelsNode::readDefinition(definition);
        // The pay table shows id 1 on behalf of all wilds, which holds only if that id is a wild.
        // Just the first letter is checked: W5 passes, whatever follows it.
        definition.require(symbolName(anyWild).starts_with('W'), "SymbolNames",
                           "must begin with a wild");
    }

    void mkReelsBorders() override
    {
        // Set ahead of the base call, which makes the borders, so that both looks have the same
        // top.
        reelPictures.altBorderTop = reelPictures.borderTop;
        FreeGamesReelsNode::mkReelsBorders();
    }
};
IN_CATALOGUE(ZDRudEviDuviReelsNode)

}
