/*
 * Helpers for meters that coins fly into: the timing of a preview and a random order of reels.
 */
#include "titles/common/meters/MeterSteps.h"

#include "base/Random.h"
#include "stage/actions/Actions.h"

#include <algorithm>

using namespace stage;

FiniteTimeAction* meterPreview(float share, const std::function<void(float, float)>& show)
{
    // A share of 0.4 takes 0.6 / 2 + 0.1 = 0.4 seconds each way.
    const float seconds = (1 - share) / 2 + 0.1f;
    return sequence({wait(0.2f), call([=] { show(1, seconds); }), wait(seconds),
                     call([=] { show(share, seconds); })});
}

std::vector<int> reelsOfFlyingCoins(int coins, int reelCount)
{
    std::vector<int> reels;
    // On 5 reels a step of 1 to 4 never leads back to the same reel, and from 0 it can't give 0
    // first. A single reel gives 0 each time.
    for (int reel = 0; std::ssize(reels) < coins; reels.push_back(reel))
        reel = (reel + randi(1, std::max(reelCount - 1, 1))) % reelCount;
    return reels;
}
