#pragma once

#include "slot/machine/course/Hold.h"
#include "slot/machine/course/Mechanism.h"
#include "titles/common/prizes/Lines.h"

struct BonusLineDesign {
    PrizeFilter prizes = isBonusPrize; // that start the bonus
    PrizeFilter alsoCellsOf = nullptr; // prizes whose cells go into it with them
    std::string sound{}; // with the line
    bool startsBeforeLine = false;
    bool endsAutoplay = false;
};

// Shows the cells of a play's bonus prizes as one more line after all others, and then starts the
// bonus. Until then the machine is held; whatever it starts takes a hold of its own, as
// `RunningBonus` does. A title with another show for the line asks `isBonusLine` in its
// `getMatchedPrizeAction`.
class BonusLine: public Mechanism {
public:
    using Start = std::function<void(const std::vector<Cell>&)>;

    BonusLine(ZDReelsNode& reels, BonusLineDesign design, Start start);

    static bool isBonusLine(const MatchedPaylines::MP& line);
    // From the gathering of the lines until the start.
    bool isPending() const { return static_cast<bool>(kept); }

    void linesGathered(MatchedPaylines& lines) override;
    Action* lineAction(const MatchedPaylines::MP& line, Action* shown) override;

private:
    BonusLineDesign design;
    Start start;
    Hold kept;
};
