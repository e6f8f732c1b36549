#pragma once

#include "stage/Geometry.h"

#include <cstddef>
#include <optional>
#include <vector>

// Where the rows of a pay table stand and how its pages follow a finger, as numbers alone.
//
// Heights, widths and gaps of rows are points of a tablet on every device: a phone shows the same
// page smaller. Places that come out are points of the layout in use.

// The rows in the order in which they are shown, as indices into the list given. A row that asks
// for a place is put there among those before it; with a place outside them it follows them.
std::vector<std::size_t> orderOfRows(const std::vector<int>& requestedPlaces);

struct PageMeasures {
    int rowsPerColumn = 1;
    float gapX = 0; // from one column to the next
    float gapY = 0; // between rows
    bool paged = false; // rows stand closer, to leave room for the dots
};

struct RowPlace {
    int column = 0;
    stage::Vec2 position; // before the row's own offset
    std::optional<stage::Vec2> dividerAbove; // none for the first of a column
};

std::vector<RowPlace> layOutPage(const std::vector<stage::Size>& rows, const PageMeasures& page);

// Pages side by side, of which one is in view; x is that of the first one.
struct PageStrip {
    int count = 1;
    float pageWidth = 0;
    int current = 0;

    float restingX() const { return -static_cast<float>(current) * pageWidth; }
    // Under a finger that has come so far; beyond the ends it follows at half the speed.
    float draggedX(float way) const;
    // The page that a strip let go here at this speed is thrown to.
    int pageThrownTo(float x, float speed) const;
    // One page, and never beyond the ends.
    void stepTowards(int page);
};
