// A wild three rows tall, which in the free games nudges until it fills its reel.

#include "slot/machine/paytable/PrizeRows.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/reels/Nudge.h"
#include "titles/common/symbols/TallSymbols.h"

namespace {

// The ids are one-based places in the symbol list of TITLE_DESIGN, so wild is 1 and scatter is 2.
// A change in the order there must be made here too.
constexpr std::uint8_t WildSymbol = 1;
constexpr std::uint8_t ScatterSymbol = 2;

TIP(ZDRMRFeature0,
    {.name = "RMR.Feature0", .width = {420, 200},
     .content = {Row{.items = {Image{.name = "wild", .scale = 0.45},
                               Column{.items = {Image{.name = "otitlefeature"},
                                                Text{.key = "HOTTIP_RMR_FEATURE"}},
                                      .gap = {4, 2}}},
                     .y = {100, 48}, .gap = {20, 10}}}})

TIP(ZDRMRFeature1,
    {.name = "RMR.Feature1", .width = {410, 190},
     .content = {Column{.items = {Text{.key = "HOTTIP_RMR_FREEGAMES", .size = {54, 24.3},
                                       .onMarkers = {{.name = "scatter", .scale = 0.5}}},
                                  Image{.name = "otitlefg"}},
                        .y = {98, 46}, .gap = {8, 7}}}})

class ZDZadaruDezeDovuzPayTableDialog: public DeclaredPayTable {
    PAY_TABLE_DESIGN({.rows = {{.symbols = {ScatterSymbol}, .text = "PAYTABLE_RMR_FREEGAMES",
                                .layout = Arranged::onMarker},
                               {.text = "PAYTABLE_RMR_FEATURE", .scale = 0.95}}})

    // The first row is the tall wild's.
    void createPayTableRows() override
    {
        // The base call has to come first because it fills the rows, and front() needs at least
        // one. The scale is multiplied and not set, so a picture at 0.5 ends at 0.4. A first row
        // of another type fails the cast and stays as it is.
        DeclaredPayTable::createPayTableRows();
        if (auto* const first = dynamic_cast<SinglePayTablePrizeRow*>(rows.front().get()))
            first->symbolsNode->setScale(0.8f * first->symbolsNode->getScale());
    }
};

CELEBRATION(ZDRMRCelebrationNode,
            {.sound = "rmr_awesome_sign.caf", .delay = Delay::afterPrizes(3),
             .titleDown = {60, 26}, .labelUp = {0, 8},
             .youveWonAbove = {80, 37}, .coinsBelow = {150, 63}})

class RMRWithNudge: public Nudge {
public:
    // The title goes to the base class and is also kept here, since the override below has to ask
    // it about the kind of play.
    explicit RMRWithNudge(ZDReelsNodeWithBonus& title)
        : Nudge(title, {.symbols = {WildSymbol}, .reelSound = "rmr_nudge1.caf"}), title(title)
    {
    }

private:
    bool calculateNudgeAmounts() override
    {
        // The test comes first, so in the base game the answer is false and the calculation in
        // Nudge doesn't run at all.
        return title.isBonusPlay() && Nudge::calculateNudgeAmounts();
    }

    ZDReelsNodeWithBonus& title;
};

class ZDZadaruDezeDovuzReelsNode: public FreeGamesReelsNode<> {
public:
    // The blank is the eighth name and the three wild parts are the ninth to eleventh, which are
    // the ids that tallWild uses. New symbols put in before them would shift those ids.
    TITLE_DESIGN({.symbols = {"wild", "scatter", "pic1", "pic2", "pic3", "pic4", "pic5",
                              "blank_symbol.png", "wild_a", "wild_b", "wild_c"},
                  .tunes = {1, 2},
                  .tips = {tipOf<ZDRMRFeature0>, tipOf<ZDRMRFeature1>},
                  .payTable = payTableOf<ZDZadaruDezeDovuzPayTableDialog>,
                  .bigWin = celebratedBy<ZDRMRCelebrationNode>,
                  .extraLines = {isScatterPrize}})

    FREE_GAMES_DESIGN({.bigWinsInGames = false,
                       .celebration = celebrationOf<ZDRMRCelebrationNode>})

private:
    // The marker is the wild's own id, and 9, 10 and 11 are wild_a, wild_b and wild_c, from top to
    // bottom.
    TallSymbols tallWild{*this, {.symbols = {{.marker = WildSymbol, .top = 9, .middle = 10,
                                              .bottom = 11}},
                                 .partOffset = {14, 5.75}}};
    // Declared after tallWild, so it is built after it and destroyed before it.
    RMRWithNudge nudge{*this};
};
IN_CATALOGUE(ZDZadaruDezeDovuzReelsNode)

}
