#pragma once

#include "slot/machine/course/Mechanism.h"
#include "titles/common/symbols/WhichSymbols.h"

#include <string>

// Tests of a matched prize.
using PrizeFilter = bool (*)(const MatchedPrize&);
bool isScatterPrize(const MatchedPrize& prize); // its symbols may stand anywhere
bool isBonusPrize(const MatchedPrize& prize);
bool isAward(const MatchedPrize& prize); // a bonus or free spins
bool isBonusOrScatterPrize(const MatchedPrize& prize);
bool isCreditPrize(const MatchedPrize& prize);

// The last play's prizes that pass the test, in the order of their table.
std::vector<const MatchedPrize*> matchedPrizes(const ZDReelsNode& title, PrizeFilter test);
// The cells of those, prize by prize.
std::vector<Cell> cellsOfPrizes(const ZDReelsNode& title, PrizeFilter test);
// The one that a line shows; null for a line of the title's own making, or when it fails the test.
const MatchedPrize* prizeOfLine(const ZDReelsNode& title, const MatchedPaylines::MP& line,
                                PrizeFilter test = nullptr);

// Prizes that lie on no pay line, shown as winning lines all the same.
struct ExtraLines {
    enum Shown { inTableOrder, firstAfterLines, allAfterLines, reversedAfterLines, whenNoLineWon };

    PrizeFilter prizes = nullptr;
    Shown shown = inTableOrder;
};

// A sound for the winning lines that hold one of some symbols.
struct LineSound {
    enum Played { beforeLine, withLine, forEachCell };

    WhichSymbols symbols{};
    std::string sound{};
    Played played = forEachCell;
};

// Adds those two to the showing of the prizes. Every declared title has one.
class Lines: public Mechanism {
public:
    using Mechanism::Mechanism;

    ExtraLines extra;
    std::vector<LineSound> sounds;

    bool includeInMatchedPaylines(const MatchedPrize* prize) const override;
    void linesGathered(MatchedPaylines& lines) override;
    Action* lineAction(const MatchedPaylines::MP& line, Action* shown) override;

private:
    Action* withSound(const LineSound& declared, const MatchedPaylines::MP& line,
                      Action* shown) const;
};
