#pragma once

#include "slot/engine/PayLine.h"

#include <array>
#include <bit>
#include <cstdint>
#include <memory>
#include <vector>

class PrizePattern;

// Tells which patterns of a prize set can still pay on a line. Most lines of most plays win
// nothing, and this finds it out from what the window shows, before the line has collected its
// symbols and without asking a single pattern. Whoever is on the list may yet pay nothing; whoever
// is not certainly doesn't.
class Shortlist {
public:
    explicit Shortlist(const std::vector<std::shared_ptr<PrizePattern>>& patterns);

    // Takes in what the window's cells show; the lines are then judged by it.
    void look(const Window& window, const ShownSymbols& shown);

    // Calls `ask` with the index of every pattern on the list, in ascending order. The line is laid
    // out over that window.
    template<class Ask>
    void forEach(const PayLine& line, Ask ask) const
    {
        for (std::size_t g = 0; g < groups.size(); g++)
            for (auto open = candidates(groups[g], line); open; open &= open - 1)
                ask(g * 64 + std::countr_zero(open));
    }

private:
    // One bit for each of up to 64 patterns.
    using Patterns = std::uint64_t;

    struct Group {
        // The patterns that each symbol belongs to.
        std::array<Patterns, 256> with{};
        // Those that the symbol in each cell belongs to now.
        std::array<Patterns, CellSet().size()> at{};
        // The patterns by how they read a line: by symbols or by columns, from the front or from
        // the back, or by symbols anywhere.
        Patterns runs = 0;
        Patterns backRuns = 0;
        Patterns columnRuns = 0;
        Patterns backColumnRuns = 0;
        Patterns anywhere = 0;
        // Those that can pay for one step of their rule, and those that can for two.
        std::array<Patterns, 2> content{};
    };

    // Most patterns are runs from the front, so these are judged in place.
    static Patterns candidates(const Group& group, const PayLine& line)
    {
        const auto& cells = line.visibleCells();
        Patterns found = lasting(group.runs, group.content, static_cast<int>(cells.size()),
                                 [&](int step) { return group.at[cells[step]]; });
        if (group.backRuns | group.columnRuns | group.backColumnRuns | group.anywhere)
            found |= otherCandidates(group, line);
        return found;
    }
    static Patterns otherCandidates(const Group& group, const PayLine& line);
    static Patterns scattered(const Group& group, const PayLine& line);

    // The patterns that find a member at every step until they are content.
    template<class MembersAt>
    static Patterns lasting(Patterns patterns, const std::array<Patterns, 2>& content, int steps,
                            MembersAt membersAt)
    {
        patterns &= steps > 0 ? membersAt(0) : 0;
        for (int step = 1; patterns && step <= 2; step++)
            patterns &= content[step - 1] | (step < steps ? membersAt(step) : 0);
        return patterns;
    }

    std::vector<Group> groups;
};
