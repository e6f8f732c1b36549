#pragma once

#include "slot/engine/Window.h"

#include <memory>

class Slot;

// A set of window cells that are read together: one cell of each column on an ordinary line, every
// cell on the line of a scatter or of an all-ways machine. Before patterns are asked about the line
// it collects the symbols that its visible cells show. A play does so only where one can pay: who
// wants to read another line prepares it.
class PayLine {
public:
    // The bet weight says how many bets per line the line costs.
    PayLine(int index, const Window& window, const CellSet& mask, int bet);
    // The copy looks at the same reels through a window of its own ...
    PayLine(const PayLine& other);
    // ... or through the given one, as the lines of a copied machine must.
    PayLine(const PayLine& other, const Window& window);
    PayLine& operator=(const PayLine&) = delete;

    int index() const { return number; }
    int bet() const { return betWeight; }
    const CellSet& mask() const { return cells; }
    const Window& window() const { return *seenThrough; }
    // Every cell of the mask, column by column.
    const std::vector<Cell>& coords() const { return cellList; }

    // Finds out which of its cells the window shows. Preparing includes that.
    void layOut(const Window& window)
    {
        if (!laidOut || laidOutFor != window.mask())
            layOutAnew(window);
    }
    // Their numbers, column by column, and for each column where its cells end in that list.
    const std::vector<std::uint8_t>& visibleCells() const { return cellNumbers; }
    const std::vector<int>& columnEnds() const { return ends; }

    // Collects the symbols shown now. Cells that the window hides are left out.
    void prepare(const Window& window);
    // The same when the window's symbols have been read already.
    void prepare(const Window& window, const ShownSymbols& shown);
    // One line over several windows, one after the other; the cells of each are numbered on from
    // those of the windows before it.
    void prepare(const std::vector<const Window*>& windows);

    // What the last preparation found: the symbols of the visible cells, and for each the set that
    // holds its cell.
    const std::vector<std::uint8_t>& symbols() const { return shownSymbols; }
    const std::vector<CellSet>& matchings() const { return cellSets; }

private:
    void layOutAnew(const Window& window);

    int number;
    CellSet cells;
    std::unique_ptr<Window> ownWindow;
    const Window* seenThrough;
    std::vector<Cell> cellList;
    std::vector<CellSet> cellSets;
    std::vector<std::uint8_t> shownSymbols;
    int betWeight;

    // The layout of the visible cells holds until another mask comes along.
    bool laidOut = false;
    CellSet laidOutFor;
    std::vector<std::uint8_t> cellNumbers;
    std::vector<int> ends;
};

// Lines over a machine's window: of some of its first 64 cells, or of them all.
std::shared_ptr<PayLine> mkPayLine(int index, const Slot& slot, std::uint64_t mask, int bet);
std::shared_ptr<PayLine> wholeWindowLine(int index, const Slot& slot, int bet);
