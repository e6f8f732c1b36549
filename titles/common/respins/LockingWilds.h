#pragma once

#include "titles/common/respins/HeldReels.h"
#include "titles/common/symbols/WhichSymbols.h"

// A chain of respins: wilds that land between the window's outer rows lock their reels for one
// respin. New wilds take the lock over, and the reels that had it turn again. A title derives from
// it to say how the lock looks.
class LockingWilds: public HeldReels {
public:
    LockingWilds(ZDReelsNode& reels, WhichSymbols wilds, Design design);

    void linesGathered(MatchedPaylines& lines) override;
    Action* lineAction(const MatchedPaylines::MP& line, Action* shown) override;

protected:
    // The last of the play's lines: the new `lockedReels` and their wilds. The player may cut it
    // short.
    virtual Action* showLockedReels(const std::vector<Cell>& wilds) = 0;

private:
    WhichSymbols wilds;
};
