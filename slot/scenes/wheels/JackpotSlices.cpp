/*
 * Deals the slices of the jackpot wheel in a random order and finds the next slice of a given
 * level.
 */
#include "slot/scenes/wheels/JackpotSlices.h"

#include "base/Random.h"
#include "game/ZumoraGame.h"
#include "slot/machine/definition/Draws.h"

#include <algorithm>

JackpotSlices::JackpotSlices(const LevelValues& levelValues)
{
    // Levels 0 to 4 get 2, 3, 4, 5 and 6 slices, which makes the 20 of count.
    for (int level = 0; level < levelCount; ++level)
        levels.insert(levels.end(), level + 2, level);
    drawOrder(levels);
    for (const int level : levels) {
        const std::int64_t value = levelValues[level];
        values.push_back(level < namedLevels
                             ? value
                             : ZumoraGame::prob_rnd(randf(0.5f, 1.5f) * static_cast<float>(value)));
    }
}

int JackpotSlices::find(int level, int from) const
{
    const int onWheel = std::clamp(level, 0, levelCount - 1);
    int slice = from;
    // Ends because each level has slices; after slice 19 it goes on at 0.
    while (levels[slice] != onWheel)
        slice = (slice + 1) % count;
    return slice;
}
