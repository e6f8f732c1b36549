#pragma once

#include "game/ZumoraGame.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "tests/support/players/Player.h"

// A real title on its own definition.
class AtShippedTitle: public Player {
protected:
    bool open(const std::string& code)
    {
        return sitDown(ZumoraGame::getInstance().gameForShortName(code));
    }
    // The paid play stops where the first function is content; the second is called in every frame.
    Round playFrom(
        int seed, const std::function<bool()>& fits, const std::function<void()>& look = [] {})
    {
        const auto arrange
            = [fits](ZDReelsNode& at) { ASSERT_TRUE(at.forceStops(fits, 1, 1'000'000)); };
        const auto watch = [&] {
            look();
            return true;
        };
        return play(startWith(seed, arrange), {.watch = watch});
    }
    const std::vector<MatchedPrize*>& prizes() const { return slot().getMatchedPrizes()->prizes(); }
};
