#pragma once

#include "stage/Geometry.h"

#include <vector>

// Where the cards of the coin store stand: side by side, but two small ones that follow each other
// share a column.
struct CardRow {
    struct Card {
        float width;
        bool stacks;
    };

    // The first card begins a gap behind `start`. In a column the first stands `rise` above the
    // row's middle line, the second as much below it.
    CardRow(const std::vector<Card>& cards, float start, float gap, float rise);

    std::vector<stage::Vec2> centers; // of each card; y counts from the middle line
    float end = 0; // half a gap behind the last
};
