#pragma once

#include <array>
#include <cstdint>
#include <vector>

// The slices of the jackpot wheel, as numbers alone. Level 0 is the highest; the first three have
// names, the others are plain coins.
struct JackpotSlices {
    static constexpr int levelCount = 5;
    static constexpr int namedLevels = 3;
    static constexpr int count = 20;
    using LevelValues = std::array<std::int64_t, levelCount>;

    // The lower a level, the more slices it has. Their order is new each time, and so is what each
    // plain one pays: from a half to one and a half of its level's value.
    explicit JackpotSlices(const LevelValues& levelValues = {});

    // The first slice of a level from this one on. A level that the wheel lacks is its lowest.
    int find(int level, int from) const;

    std::vector<int> levels;
    std::vector<std::int64_t> values;
};
