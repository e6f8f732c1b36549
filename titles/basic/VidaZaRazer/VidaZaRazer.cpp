// The wild is two rows tall, and sevens of every colour may multiply the win.

#include "slot/engine/Slot.h"
#include "titles/common/Title.h"
#include "titles/common/symbols/DisplacedSymbols.h"

namespace {

// The strips have it in pairs: the upper one shows the whole picture, the lower one nothing.
constexpr std::uint8_t tallWild = 1;

tip::Text tipWords(const char* key) { return {.key = key, .size = {54, 24.3}}; }

TIP(ZDJIFeature,
    {.name = "JI.Feature", .width = {400, 180}, .title = "otitle", .titleAt = {{0, -76}, {0, -38}},
     .content = {Row{.items = {tipWords("HOTTIP_JI_ANY"), Image{.name = "oimg7blue"},
                               tipWords(","), Image{.name = "oimg7green"},
                               tipWords(","), Image{.name = "oimg7yellow"}},
                     .y = {136, 68}, .gap = {4, 2}, .standsOnY = true},
                 Row{.items = {tipWords("HOTTIP_JI_MULTIPLY"), Image{.name = "oimgx2"},
                               Image{.name = "oimgx3"}},
                     .y = {100, 50}, .gap = {5, 2.5}, .standsOnY = true}}})

class ZDVidaZaRazerPayTableDialog: public DeclaredPayTable {
public:
    // The tall wild is kept out of the prizes of mixed symbols, and one row with both multiplier
    // pictures stands in for the separate multiplier rows.
    PAY_TABLE_DESIGN({.anyOf = {{.without = {.ids = {tallWild}}}},
                      .multipliers = noMultiplierRows,
                      .rows = {{.pictures = {{"oimgx2"}, {"oimgx3"}},
                                .text = "PAYTABLE_JI_FEATURE"}}})

    // So a prize of sevens shows all of them.
    bool isWildSymbol(std::uint8_t symbol) override
    {
        // Goes by the name's length: a seven with a name of two characters is an ordinary one,
        // while a third character makes it count as wild here. This concerns the pay table only.
        const std::string name = reelsNode->symbolName(symbol);
        return name == "WI" || (name.size() > 2 && name.starts_with('7'));
    }
};

CELEBRATION(ZDJICelebrationNode,
            {.sound = "ji_total_bonus_win.caf", .delay = Delay::afterPrizes().plus(0.5f),
             .titleDown = {115, 49}, .labelUp = {10, 4},
             .youveWonAbove = {100, 39}, .coinsBelow = {170, 77}, .baseScale = 1.1f})

class ZDVidaZaRazerReelsNode: public DeclaredReelsNode<> {
public:
    // The tall wild has to stay first, as tallWild is its id and ids count from 1.
    TITLE_DESIGN({.symbols = {"wildx2", "7bluex5", "7bluex2", "7blue", "7greenx5", "7greenx2",
                              "7green", "7yellowx5", "7yellowx2", "7yellow",
                              "bar3", "bar2", "bar1"},
                  .tunes = {2},
                  .tips = {tipOf<ZDJIFeature>},
                  .payTable = payTableOf<ZDVidaZaRazerPayTableDialog>,
                  .bigWin = celebratedBy<ZDJICelebrationNode>})

    stage::Vec2 deltaForSymbol(std::uint8_t symbol) override
    {
        // Half a row's step brings the picture from the middle of its own cell to the border
        // between the two it covers: a step of 100 gives -50. Other symbols stay where they are.
        return {0, symbol == tallWild ? -getSymbolOffset(0).y / 2 : 0};
    }

    std::uint8_t visualSymbolAt(Cell cell) override
    {
        const auto [reel, row] = cell;
        // The strip's position is that of row 0, so the row is added to find the cell's place on
        // the strip.
        return shownAt(reel, getSlot()->reelAt(reel).position() + row);
    }

    std::uint8_t visualSpinSymbolAt(Cell cell) override
    {
        // Called for its effect and its answer dropped. It has to come first, because spinPosition
        // is read right after it and must be the new one.
        DeclaredReelsNode::visualSpinSymbolAt(cell); // moves on along the strip
        return shownAt(cell.first, column(cell.first).spinPosition);
    }

private:
    // A wild is the lower half if the place before it on the strip is a wild too: with wilds at 9
    // and 10, 9 shows the picture and 10 the blank. Looking at the strip and not at the window
    // keeps this right when the upper half is out of sight. Two pairs must not touch, as only the
    // first of four wilds in a row would show. Place 0 asks for place -1, which symbolAt has to
    // accept.
    std::uint8_t shownAt(int reel, int place) const
    {
        const Reel& strip = getSlot()->reelAt(reel);
        const bool lowerHalf
            = strip.symbolAt(place) == tallWild && strip.symbolAt(place - 1) == tallWild;
        return lowerHalf ? getBlankSymbol() : strip.symbolAt(place);
    }

    DisplacedSymbols displaced{*this};
};
IN_CATALOGUE(ZDVidaZaRazerReelsNode)

}
