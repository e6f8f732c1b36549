#pragma once

#include "slot/engine/Cells.h"

#include <cstddef>
#include <functional>
#include <vector>

// The winning lines of the last play, in the order in which they are presented. They stay until the
// next presentation, for whoever asks what was won.
class MatchedPaylines {
public:
    struct MP {
        int line; // a pay line's index, or a title's own number for another kind of prize
        std::vector<Cell> cells;
    };

    void reset();
    bool empty() const { return lines.empty(); }
    int count() const { return static_cast<int>(lines.size()); }
    void addMatching(int line, const std::vector<Cell>& cells) { lines.push_back({line, cells}); }
    bool hasPayline(int line) const;
    void sortBy(const std::function<bool(const MP&, const MP&)>& before);

    // The one whose turn it is.
    const MP& current() const { return lines[cursor]; }
    void next() { ++cursor; }
    bool isOver() const { return cursor >= lines.size(); }

private:
    std::vector<MP> lines;
    std::size_t cursor = 0;
};
