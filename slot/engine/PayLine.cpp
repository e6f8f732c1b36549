/*
 * Lays a line's cells out over the mask of a window and then collects the symbols that they show.
 * The layout is kept until the mask differs, so preparing again under the same mask merely copies
 * symbols by cell number. After preparing for one window, the symbols, cell sets and cell numbers
 * run parallel.
 */
#include "slot/engine/PayLine.h"

#include "slot/engine/Reel.h"
#include "slot/engine/Slot.h"

PayLine::PayLine(int index, const Window& window, const CellSet& mask, int bet)
    : number(index), cells(mask), seenThrough(&window), betWeight(bet)
{
    window.coordsFor(mask, cellList);
}

// The delegated constructor borrows the other line's window for a moment; then the copy gets one
// that it owns, so it does not depend on the life of the other's.
PayLine::PayLine(const PayLine& other): PayLine(other, *other.seenThrough)
{
    ownWindow = std::make_unique<Window>(*other.seenThrough);
    seenThrough = ownWindow.get();
}

// No window of its own is made here, so the given one must outlive the line.
PayLine::PayLine(const PayLine& other, const Window& window)
    : number(other.number), cells(other.cells), seenThrough(&window), cellList(other.cellList),
      cellSets(other.cellSets), shownSymbols(other.shownSymbols), betWeight(other.betWeight),
      laidOut(other.laidOut), laidOutFor(other.laidOutFor), cellNumbers(other.cellNumbers),
      ends(other.ends)
{
}

void PayLine::prepare(const Window& window)
{
    ShownSymbols shown;
    window.read(shown);
    prepare(window, shown);
}

void PayLine::prepare(const Window& window, const ShownSymbols& shown)
{
    // Has to come first: it gives shownSymbols one place for each visible cell, which the loop
    // below fills without checking bounds.
    layOut(window);
    // Bytes may alias anything: a pointer of its own spares the loop reading the list's anew.
    std::uint8_t* symbol = shownSymbols.data();
    for (const std::uint8_t cell : cellNumbers)
        *symbol++ = shown[cell];
}

void PayLine::prepare(const std::vector<const Window*>& windows)
{
    std::vector<CellSet> sets;
    std::vector<std::uint8_t> symbols;
    // Counts the cells in the masks of the windows already done. After a window of 15 cells, bit 0
    // of the next one becomes bit 15.
    std::size_t before = 0;
    for (const Window* window : windows) {
        prepare(*window);
        for (const CellSet& cell : cellSets)
            sets.push_back(cell << before);
        symbols.insert(symbols.end(), shownSymbols.begin(), shownSymbols.end());
        before += window->mask().count();
    }
    cellSets = std::move(sets);
    shownSymbols = std::move(symbols);
    // The joined lists no longer fit cellNumbers and ends, which describe just the last window.
    // This makes the next layOut() rebuild them together.
    laidOut = false;
}

void PayLine::layOutAnew(const Window& window)
{
    cellSets.clear();
    cellNumbers.clear();
    ends.assign(window.width(), 0);
    for (const Cell& cell : cellList) {
        if (!window.notMaskedOut(cell.first, cell.second))
            continue;
        cellSets.push_back(window.matchingAt(cell));
        // Numbers run row by row: in a window 5 wide, column 2 of row 1 is 2 + 1 * 5 = 7.
        // prepare() uses them as indices into the shown symbols.
        cellNumbers.push_back(static_cast<std::uint8_t>(cell.first + cell.second * window.width()));
        ends[cell.first]++;
    }
    // Turns the counts into ends: 1, 2 and 0 cells become 1, 3 and 3, so a column without visible
    // cells ends where it begins.
    for (std::size_t column = 1; column < ends.size(); column++)
        ends[column] += ends[column - 1];
    shownSymbols.assign(cellNumbers.size(), 0);
    laidOutFor = window.mask();
    laidOut = true;
}

std::shared_ptr<PayLine> mkPayLine(int index, const Slot& slot, std::uint64_t mask, int bet)
{
    return std::make_shared<PayLine>(index, slot.window(), CellSet(mask), bet);
}

std::shared_ptr<PayLine> wholeWindowLine(int index, const Slot& slot, int bet)
{
    const Window& window = slot.window();
    return std::make_shared<PayLine>(index, window, defaultMask(window.width(), window.height()),
                                     bet);
}
