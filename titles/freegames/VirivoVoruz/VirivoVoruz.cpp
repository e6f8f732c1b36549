// All ways pay, with six multiplying wilds; a stack of scatters may set the second reel on fire.

#include "base/Random.h"
#include "titles/common/freegames/FreeGamesTitle.h"

namespace {

// Declares a slot title almost wholly as data: the tip, the pay table and the celebration are
// handed to the design of the reels node, which then goes into the catalogue. Symbol ids count the
// design's names from 1, so 12 is the twelfth name, scatter. The one piece of logic,
// foretellsScatters, serves as the condition for the flames of the second reel.
constexpr std::uint8_t ScatterSymbol = 12;
// The first six names of the design, wildx10 to wildx3. Reordering the names there means
// renumbering here.
const paytable::Symbols WildSymbols{1, 2, 3, 4, 5, 6};

TIP(ZDDTFeature,
    {.name = "DT.Feature", .width = {490, 222},
     .title = "otitlefeature", .titleAt = {{0, 5}, {0, 0}},
     .content = {Image{.name = "oimagex10", .at = {{-150, 82}, {-68, 40}}},
                 Text{.key = "HOTTIP_DT_FEATURE", .size = {49, 22.05},
                      .at = {{70, 82}, {30, 40}}}}})

PAY_TABLE(ZDVirivoVoruzPayTableDialog,
          {.multipliers = noMultiplierRows,
           .rows = {{.symbols = WildSymbols, .text = "PAYTABLE_DT_WILD_MULTIPLIER",
                     .symbolsScale = 0.75, .textScale = 0.9, .layout = Arranged::overText},
                    {.symbols = {ScatterSymbol}, .text = "PAYTABLE_DT_FEATURE",
                     .layout = Arranged::onMarker},
                    {.text = "PAYTABLE_ALL_WAYS_3x3"}}})

CELEBRATION(ZDDTCelebrationNode,
            {.sound = "dt_total_bonus_win.caf", .delay = Delay::afterPrizes(3.5f),
             .titleDown = {110, 46}, .labelUp = {-20, 10},
             .youveWonAbove = {50, 33}, .coinsBelow = {170, 77}})

// Every other time when the second reel is about to show two scatters.
bool foretellsScatters(ZDReelsNode& title, int stopped)
{
    // Reels count from 0, so 1 is the second one, the same that the flames name. The coin is
    // tossed last, so no random number is drawn unless two scatters are there.
    return stopped == 0 && title.symbolCountOnWindow(ScatterSymbol, 1) >= 2 && randi(0, 1) == 1;
}

class ZDVirivoVoruzReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wildx10", "wildx8", "wildx6", "wildx5", "wildx4", "wildx3", "pic1",
                              "pic2", "pic3", "pic4", "pic5", "scatter"},
                  .upperSymbolsInFront = true,
                  .tunes = {3},
                  .tips = {tipOf<ZDDTFeature>},
                  .payTable = payTableOf<ZDVirivoVoruzPayTableDialog>,
                  .bigWin = celebratedBy<ZDDTCelebrationNode>,
                  .extraLines = {isAward},
                  .flames = {.reels = {1}, .color = stage::ColorF{0.18f, 0.03f, 0.47f, 0.75f},
                             .when = foretellsScatters}})

    FREE_GAMES_DESIGN({})
};
IN_CATALOGUE(ZDVirivoVoruzReelsNode)

}
