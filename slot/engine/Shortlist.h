#pragma once

#include <array>
#include <bit>
#include <cstdint>
#include <memory>
#include <vector>

class PayLine;
class PrizePattern;

// Tells from a line's symbols alone which patterns of a prize set can still pay on it. Most lines
// of most plays win nothing, and this finds it out without asking a single pattern. Whoever is on
// the list may yet pay nothing; whoever is not certainly doesn't.
class Shortlist {
public:
    explicit Shortlist(const std::vector<std::shared_ptr<PrizePattern>>& patterns);

    // Calls `ask` with the index of every pattern on the list, in ascending order.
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

    static Patterns candidates(const Group& group, const PayLine& line);
    static Patterns scattered(const Group& group, const PayLine& line);

    std::vector<Group> groups;
};
