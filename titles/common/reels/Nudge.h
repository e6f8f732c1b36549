#pragma once

#include "slot/machine/mixins/WithNudge.h"
#include "titles/common/reels/Stops.h"

#include <string>

// A title's nudge as its design sheet says it. For another rule derive from it and override
// `amountFor`, or `calculateNudgeAmounts` where the reels depend on each other. The play is matched
// and paid on the window after the slide.
class Nudge: public WithNudge {
public:
    struct Design {
        enum Goal {
            stackFillsRows,
            lowestToCentre, // of those in the rows
        };

        std::set<std::uint8_t> symbols{1};
        Goal goal = stackFillsRows;
        int rowFrom = 1;
        int rowTo = 3;
        // A reel moves only when the first prize of the window after all moves has a cell on it.
        bool onlyToWin = false;
        float time = 0.7f;
        std::string sound{}; // once
        std::string reelSound{}; // as each reel starts to move
    };

    Nudge(ZDReelsNode& reels, const Design& design);

protected:
    // The lowest of the design's rows in which the reel shows one of its symbols.
    std::optional<int> lowestRow(int reel) const;

    int amountFor(int reel) const override;
    bool calculateNudgeAmounts() override;
    void nudgeReels(const Done& then) override;

private:
    void keepWinningMoves();

    Design design;
};
