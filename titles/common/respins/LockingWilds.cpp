/*
 * Looks for wilds on reels that aren't locked yet. If there are some, `linesGathered` adds a line
 * of its own with their cells and awards a respin; `lineAction` later knows that line by
 * `lockLine` and shows the lock instead of the usual action.
 */
#include "titles/common/respins/LockingWilds.h"

#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"

namespace {

constexpr int lockLine = ZDReelsNode::ownLine(31);

}

LockingWilds::LockingWilds(ZDReelsNode& reels, WhichSymbols wilds, Design design)
    : HeldReels(reels, std::move(design)), wilds(std::move(wilds))
{
}

void LockingWilds::linesGathered(MatchedPaylines& lines)
{
    const Window& window = reels.getSlot()->window();
    std::vector<Cell> found;
    Reels locking;
    // A window 5 rows high is searched in rows 1 to 3. Locked reels are skipped, or their old
    // wilds would win respins without end.
    for (int reel = 0; reel < window.width(); ++reel)
        for (int row = 1; row < window.height() - 1; ++row)
            if (!isLocked(reel) && wilds.takes(reels, window.symbolAt(reel, row))) {
                found.push_back(cellAt(reel, row));
                locking.insert(reel);
            }
    if (found.empty())
        return release();
    lines.addMatching(lockLine, found);
    awardRespins(locking);
}

Mechanism::Action* LockingWilds::lineAction(const MatchedPaylines::MP& line, Action* shown)
{
    return line.line == lockLine ? showLockedReels(line.cells) : shown;
}
