/*
 * Maps the columns and rows of a window to cell numbers and keeps the set of cells that take part.
 * Cells are numbered row by row, so in a window 5 wide column 2 of row 1 is cell 7. Symbols are
 * read from the machine's reels at each call and never stored, so the reels must outlive the
 * window.
 */
#include "slot/engine/Window.h"

#include "slot/engine/Reel.h"

Window::Window(int width, int height, const std::vector<Reel>& reels)
    : columns(width), rows(height), visible(defaultMask(width, height)), strips(&reels)
{
}

int Window::height(int column) const
{
    // Hidden rows between visible ones count too: with only rows 0 and 2 visible the height is 3.
    // With none visible, first ends at rows and last at rows - 1, which gives 0.
    int first = 0;
    while (first < rows && !notMaskedOut(column, first))
        first++;
    int last = rows - 1;
    while (last >= first && !notMaskedOut(column, last))
        last--;
    return last - first + 1;
}

void Window::setMask(const CellSet& mask)
{
    visible = mask;
    masked = visible != defaultMask(columns, rows);
}

void Window::setMask(const CellSet& mask, const std::vector<std::vector<int>>& groups)
{
    visible = mask;
    for (const std::vector<int>& group : groups) {
        const int shown = group.empty() ? 0 : height(group.front());
        // Starts at 1 because the group's first column is the model for the others.
        for (std::size_t i = 1; i < group.size(); i++) {
            for (int row = 0; row < rows; row++) {
                if (row < shown)
                    setBit(visible, cellNumber(group[i], row));
                else
                    resetBit(visible, cellNumber(group[i], row));
            }
        }
    }
    masked = visible != defaultMask(columns, rows);
}

// Leaves the masked flag as the last setMask set it.
void Window::addToMask(int column, int row) { setBit(visible, cellNumber(column, row)); }

std::uint8_t Window::symbolAt(int column, int row) const
{
    return (*strips)[column].topSymbol(row);
}

void Window::read(ShownSymbols& shown) const
{
    // Bytes may alias anything: numbers of its own spare the loop reading ours anew.
    const int width = columns;
    const int height = rows;
    for (int column = 0; column < width; column++) {
        const Reel& reel = (*strips)[column];
        std::uint8_t* symbol = &shown[column];
        // Stepping by the width goes one row down in the same column, in line with cellNumber.
        for (int row = 0; row < height; row++, symbol += width)
            *symbol = reel.topSymbol(row);
    }
}

CellSet Window::matchingAt(const Cell& cell) const
{
    CellSet cells;
    setBit(cells, cellNumber(cell.first, cell.second));
    return cells;
}

void Window::coordsFor(const CellSet& cells, std::vector<Cell>& out) const
{
    for (int column = 0; column < columns; column++)
        for (int row = 0; row < rows; row++)
            if (cells[cellNumber(column, row)])
                out.push_back(cellAt(column, row));
}

CellSet defaultMask(int width, int height)
{
    CellSet cells;
    for (int cell = 0; cell < width * height; cell++)
        setBit(cells, cell);
    return cells;
}
