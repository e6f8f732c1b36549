#pragma once

#include "slot/engine/Cells.h"

#include <array>
#include <vector>

class Reel;

// The symbols of a window by cell number.
using ShownSymbols = std::array<std::uint8_t, CellSet().size()>;

// The visible grid over a machine's reels: one column for each reel, a fixed number of rows, and a
// mask that says which of its cells take part. It looks at the live reels, so it always shows where
// they stand now.
class Window {
public:
    // Every cell is visible.
    Window(int width, int height, const std::vector<Reel>& reels);

    int width() const { return columns; }
    int height() const { return rows; }
    // From the first visible row of one column to the last; 0 when none is.
    int height(int column) const;

    const CellSet& mask() const { return visible; }
    void setMask(const CellSet& mask);
    // The same, and then every further column of a group gets as many rows, counted from the top,
    // as the group's first column shows.
    void setMask(const CellSet& mask, const std::vector<std::vector<int>>& groups);
    void addToMask(int column, int row);
    // Whether the mask last set hides a cell.
    bool maskedWindow() const { return masked; }
    bool notMaskedOut(int column, int row) const { return visible[cellNumber(column, row)]; }

    // A row at or past the height reads on along the strip.
    std::uint8_t symbolAt(int column, int row) const;
    std::uint8_t symbolAt(const Cell& cell) const { return symbolAt(cell.first, cell.second); }
    // All symbols at once, for who needs most of them.
    void read(ShownSymbols& shown) const;

    // The set that holds one cell.
    CellSet matchingAt(const Cell& cell) const;
    // Appends the cells of a set, column by column and from the top within a column.
    void coordsFor(const CellSet& cells, std::vector<Cell>& out) const;

    const std::vector<Reel>& reels() const { return *strips; }

private:
    std::size_t cellNumber(int column, int row) const
    {
        return static_cast<std::size_t>(column + row * columns);
    }

    int columns;
    int rows;
    CellSet visible;
    bool masked = false;
    const std::vector<Reel>* strips;
};

// The mask in which every cell of a window is visible.
CellSet defaultMask(int width, int height);
