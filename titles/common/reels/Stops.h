#pragma once

#include <cstdint>
#include <vector>

class Reel;
class Slot;
class ZDReelsNode;

// The middle of the usual window, whose rows 1 to 3 are in view.
constexpr int centreReel = 1;
constexpr int centreRow = 2;

// What the current slot shows there.
std::uint8_t symbolAt(const ZDReelsNode& title, int reel, int row);
std::uint8_t centreSymbol(const ZDReelsNode& title);
// Writes a symbol into its strip there, unseen, and answers the one that it replaces.
std::uint8_t exchangeCentre(const ZDReelsNode& title, std::uint8_t symbol);

// The stops of a fresh spin, for a title that changes some before it forces them on its play. The
// reels stay where they are.
std::vector<int> drawStops(const ZDReelsNode& title);
// The first stop, counting on from the given one, that shows the symbol in this row; -1 for none.
int stopShowing(const Reel& strip, std::uint8_t symbol, int row, int from = 0);
// The reels of the first prize that these stops would win; none when they lose. Nothing is paid,
// and the reels stay where they are.
std::vector<int> reelsWinningAt(const ZDReelsNode& title, const std::vector<int>& stops);

// For `setSpinOrder`.
void stopAllReelsTogether(ZDReelsNode& title);
