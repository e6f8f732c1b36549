// Six reels in three frames, all ways, wilds that show their multiplier, and free games.

#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/symbols/LabelledSymbol.h"
#include "titles/common/symbols/PairedColumns.h"
#include "ui/numbers/LabelFormatters.h"

namespace {

// Symbol ids count from one along the list in TITLE_DESIGN, where the wild names stand first.
// Putting another symbol before them would make the pay table's feature row show that one instead.
constexpr std::uint8_t WildSymbol = 1;

// The heading picture stands over the text, and the text's marker gives way to the scatter picture
// at 0.7 of its size.
TIP(ZDWYMFeature0,
    {.name = "WYM.Feature0", .width = {450, 200},
     .content = {Column{.items = {Image{.name = "otitlefg"},
                                  Text{.key = "HOTTIP_WYM_FEATURE_FG", .size = {54, 24.3},
                                       .onMarkers = {{.name = "scatter", .scale = 0.7}}}},
                        .y = {100, 48}, .gap = {2, 2}}}})

TIP(ZDWYMFeature1,
    {.name = "WYM.Feature1", .width = {420, 200},
     .title = "otitlefeat", .titleAt = {{0, -10}, {0, -10}},
     .content = {Row{.items = {Image{.name = "wild", .scale = 0.7},
                               Text{.key = "HOTTIP_WYM_FEATURE_X5", .size = {54, 24.3}}},
                     .y = {70, 37}, .gap = {10, 8}}}})

PAY_TABLE(ZDVuzorovuDuvizivezidPayTableDialog,
          {.countWords = CountWordRows{.freeGamesText = "PAYTABLE_WYM_FREEGAMES"},
           .multipliers = noMultiplierRows,
           .rows = {{.symbols = {WildSymbol}, .text = "PAYTABLE_WYM_FEATURE",
                     .number = largestMultiplier, .symbolsScale = 1.5,
                     .layout = Arranged::nextToText, .gap = 6, .height = 150},
                    {.text = "PAYTABLE_ALL_WAYS_6x3"}},
           .rowsPerColumn = 8, .rowsPerPage = 16})

CELEBRATION(ZDWYMCelebrationNode,
            {.sound = "wym_awesome_sign.m4a", .delay = Delay::afterPrizes(3), .titleDown = {90, 36},
             .youveWonAbove = {80, 38}, .coinsBelow = {170, 77}})

LABELLED_SYMBOL(ZDWYDSymbolSprite,
                {.value = numberAfter("W"), .font = "multiplierfont",
                 .formatter = multiplierLabelFormatter<1, 'x'>,
                 .share = {0, 0}, .at = {{52, 32}, {23, 13}}, .maxWidth = {83, 35}})

class ZDVuzorovuDuvizivezidReelsNode: public FreeGamesReelsNode<> {
public:
    // One celebration node serves both the title's big wins and the free games' own celebration.
    // Big wins are switched off inside the games.
    TITLE_DESIGN({.symbols = {forEachName("W", "wild"), "pic1", "pic2", "pic3", "pic4", "pic5",
                              "royala", "royalk", "royalq", "royalj", "royal10", "scatter"},
                  .tunes = {3, 1, 2, 6, 5},
                  .tips = {tipOf<ZDWYMFeature0>, tipOf<ZDWYMFeature1>},
                  .payTable = payTableOf<ZDVuzorovuDuvizivezidPayTableDialog>,
                  .bigWin = celebratedBy<ZDWYMCelebrationNode>,
                  .extraLines = {isAward, ExtraLines::firstAfterLines}})

    FREE_GAMES_DESIGN({.startMessage = {withAward}, .moreMessage = {withAward},
                       .bigWinsInGames = false,
                       .celebration = celebrationOf<ZDWYMCelebrationNode>})

    SymbolNode* createSymbolNode(int, int) override
    {
        // Every cell gets the labelled sprite, whatever its reel and row, because a wild can land
        // anywhere. The label's value is read from the symbol's name, so a wild named W3 gives 3;
        // renaming the wild symbols would therefore change what the labels say.
        return stage::create<ZDWYDSymbolSprite>(this);
    }

private:
    // Six reels in three frames make two reels to a frame. The member is built after the base
    // class, so the title it refers to already has its base part, and it lives as long as the
    // title.
    PairedColumns columns{*this};
};
// The class sits in an unnamed namespace, so no other source file can name it; the catalogue entry
// is how the title is reached.
IN_CATALOGUE(ZDVuzorovuDuvizivezidReelsNode)

}
