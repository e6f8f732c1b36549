#pragma once

#include <functional>
#include <vector>

namespace stage {
class FiniteTimeAction;
}

// What meters that coins fly into have in common, whatever they look like.

// The meter fills up and falls back to this share, to show a player what there is to win.
stage::FiniteTimeAction* meterPreview(float share,
                                      const std::function<void(float share, float seconds)>& show);

// The reels from which so many coins fly one after the other: never the same twice, where there are
// several, and not the first one first.
std::vector<int> reelsOfFlyingCoins(int coins, int reelCount);
