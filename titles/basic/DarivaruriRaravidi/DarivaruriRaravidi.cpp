// All ways pay, and every symbol has a twin that doubles. A reel that lands full of such twins
// spins upwards.

#include "slot/machine/SpinAction.h"
#include "titles/common/Title.h"

namespace {

// Turns a reel upside down for a play in which doubling symbols fill its window. didPlay() sets a
// flag on the reel's spin action, which then lays out its nodes from the last row upwards, and
// mirrored() translates between nodes and cells when a symbol is asked for or a line is animated.
// Both sides have to use the same lastRow, or the pictures no longer match the cells that win.
constexpr std::uint8_t firstDoubling = 7;
constexpr int lastRow = 4;

TIP(ZDATFeature,
    {.name = "AT.Feature", .width = {490, 222}, .title = "otitlefeature",
     .content = {Text{.key = "HOTTIP_AT_FEATURE", .size = {54, 24.3}, .at = {{0, 72}, {0, 40}}}}})

PAY_TABLE(ZDDarivaruriRaravidiPayTableDialog,
          {.anyOf = {{.show = Show::firstSymbol}},
           .multipliers = noMultiplierRows,
           .rows = {{.text = "PAYTABLE_AT_FEATURE", .scale = 0.9},
                    {.text = "PAYTABLE_ALL_WAYS_3x3"}}})

CELEBRATION(ZDATCelebrationNode,
            {.sound = "at_total_bonus_win.caf", .delay = Delay::afterPrizes(3.5f),
             .titleDown = {60, 26}, .labelUp = {20, 10},
             .youveWonAbove = {90, 43}, .coinsBelow = {150, 65}})

// A reversed reel is the mirror image of a plain one: its first node stands in the last row.
class ZDATSpinAction: public ZDSpinAction {
public:
    bool reversed = false;

    stage::Vec2 getSymbolOffset(Cell cell, float position) override
    {
        const stage::Vec2 plain = ZDSpinAction::getSymbolOffset(cell, position);
        return {plain.x, reversed ? -plain.y : plain.y};
    }

    stage::Vec2 getSymbolStartPos() override
    {
        // The first node of a reversed reel starts four symbols lower: with an offset of 50, that
        // is 200 below the plain start.
        const float down = reversed ? lastRow * protocol->getSymbolOffset(getReel()).y : 0;
        return ZDSpinAction::getSymbolStartPos() - stage::Vec2(0, down);
    }
};

class ZDDarivaruriRaravidiReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "pic5",
                              "wildx2", "pic1x2", "pic2x2", "pic3x2", "pic4x2", "pic5x2"},
                  .rows = {.firstUp = {42, 21}, .furtherApart = {22, 11}},
                  .tunes = {2},
                  .tips = {tipOf<ZDATFeature>},
                  .payTable = payTableOf<ZDDarivaruriRaravidiPayTableDialog>,
                  .bigWin = celebratedBy<ZDATCelebrationNode>})

    void createSymbols() override
    {
        DeclaredReelsNode::createSymbols();
        for (int reel = 0; reel < visualWindowWidth(); ++reel)
            setSpinAction(reel, stage::create<ZDATSpinAction>(reel, this));
    }

    void didPlay() override
    {
        const auto doubles = [](std::uint8_t symbol) { return symbol >= firstDoubling; };
        // wildx2 is the seventh symbol, so ids 7 to 12 are the twins. The flag is written for
        // every reel on each play, so a plain landing clears an earlier reversal.
        for (int reel = 0; reel < visualWindowWidth(); ++reel)
            spinOf(reel).reversed = symbolCountOnWindow(doubles, reel) >= 3;
    }

    std::uint8_t visualSymbolAt(Cell cell) override
    {
        return DeclaredReelsNode::visualSymbolAt(mirrored(cell));
    }

    stage::FiniteTimeAction* getMatchedActionForOneLine(const MatchedPaylines::MP& line) override
    {
        // The line names cells, but its animation runs on nodes, so a copy is translated and the
        // caller's line stays as it is.
        MatchedPaylines::MP nodes = line;
        for (Cell& cell : nodes.cells)
            cell = mirrored(cell);
        return DeclaredReelsNode::getMatchedActionForOneLine(nodes);
    }

private:
    // The unchecked cast holds only after createSymbols() has given each reel a ZDATSpinAction.
    ZDATSpinAction& spinOf(int reel) const
    {
        return static_cast<ZDATSpinAction&>(*getSpinAction(reel));
    }

    // From a node to the cell that it shows, and back.
    Cell mirrored(Cell cell) const
    {
        // Row 1 becomes 3 and row 2 stays. Doing it twice gives the first cell back, so one method
        // serves both directions.
        const auto [reel, row] = cell;
        return spinOf(reel).reversed ? cellAt(reel, lastRow - row) : cell;
    }
};
IN_CATALOGUE(ZDDarivaruriRaravidiReelsNode)

}
