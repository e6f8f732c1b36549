/*
 * Finds the last play's prizes by a test, and adds prizes off the pay lines, and sounds, to the
 * showing of the winning lines. Extra prizes take one of two ways: in table order they are let in
 * one by one by includeInMatchedPaylines, otherwise linesGathered appends them once the lines are
 * known. The two exclude each other, so no prize is added by both. When a line is shown,
 * lineAction wraps its action in the declared sounds.
 */
#include "titles/common/prizes/Lines.h"

#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PayLine.h"
#include "slot/engine/PrizeAction.h"
#include "slot/engine/PrizePattern.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "stage/actions/Actions.h"
#include "titles/common/art/TitlePictures.h"

#include <algorithm>

bool isScatterPrize(const MatchedPrize& prize)
{
    return prize.pattern->kind() == PrizePattern::Scatter;
}

bool isBonusPrize(const MatchedPrize& prize) { return prize.action->kind() == PrizeAction::Bonus; }
// Whatever doesn't pay credits counts, so a further kind of action would be an award too.
bool isAward(const MatchedPrize& prize) { return prize.action->kind() != PrizeAction::Credits; }
bool isCreditPrize(const MatchedPrize& prize) { return !isAward(prize); }

bool isBonusOrScatterPrize(const MatchedPrize& prize)
{
    return isBonusPrize(prize) || isScatterPrize(prize);
}

// The test must not be null here. The pointers are not owned; they are those of the slot's matched
// prizes.
std::vector<const MatchedPrize*> matchedPrizes(const ZDReelsNode& title, PrizeFilter test)
{
    std::vector<const MatchedPrize*> passed;
    for (const MatchedPrize* prize : title.lastPlayedSlot()->getMatchedPrizes()->prizes())
        if (test(*prize))
            passed.push_back(prize);
    return passed;
}

// A cell that belongs to two prizes is in the list twice.
std::vector<Cell> cellsOfPrizes(const ZDReelsNode& title, PrizeFilter test)
{
    std::vector<Cell> cells;
    for (const MatchedPrize* prize : matchedPrizes(title, test))
        for (const Cell& cell : title.cellsOf(prize))
            cells.push_back(cell);
    return cells;
}

const MatchedPrize* prizeOfLine(const ZDReelsNode& title, const MatchedPaylines::MP& line,
                                PrizeFilter test)
{
    // Index and cells must both agree, as the index alone may not tell an added line from another.
    // The first prize that agrees settles it: if it fails the test the answer is null, and no
    // other is tried.
    for (const MatchedPrize* prize : title.lastPlayedSlot()->getMatchedPrizes()->prizes())
        if (prize->payLine->index() == line.line && title.cellsOf(prize) == line.cells)
            return !test || test(*prize) ? prize : nullptr;
    return nullptr;
}

bool Lines::includeInMatchedPaylines(const MatchedPrize* prize) const
{
    return extra.prizes && extra.shown == ExtraLines::inTableOrder && extra.prizes(*prize);
}

void Lines::linesGathered(MatchedPaylines& lines)
{
    if (!extra.prizes || extra.shown == ExtraLines::inTableOrder)
        return;
    // Must come before anything is added, while `lines` still holds only what was won without the
    // extras.
    if (extra.shown == ExtraLines::whenNoLineWon && !lines.empty())
        return;
    auto prizes = matchedPrizes(reels, extra.prizes);
    if (extra.shown == ExtraLines::reversedAfterLines)
        std::ranges::reverse(prizes);
    if (extra.shown == ExtraLines::firstAfterLines && prizes.size() > 1)
        prizes.resize(1);
    for (const MatchedPrize* prize : prizes)
        lines.addMatching(prize->payLine->index(), reels.cellsOf(prize));
}

Mechanism::Action* Lines::lineAction(const MatchedPaylines::MP& line, Action* shown)
{
    // Each sound wraps what the ones before it made, so a later beforeLine sound is heard ahead of
    // all earlier ones.
    for (const LineSound& declared : sounds)
        shown = withSound(declared, line, shown);
    return shown;
}

Mechanism::Action* Lines::withSound(const LineSound& declared, const MatchedPaylines::MP& line,
                                    Action* shown) const
{
    const auto cells = std::ranges::count_if(line.cells, [&](Cell cell) {
        return declared.symbols.takes(reels, reels.getSlot()->window().symbolAt(cell));
    });
    if (cells == 0)
        return shown;
    Actions steps;
    // Three fitting cells give three sounds for forEachCell, all starting together with the line;
    // the other two ways play one, however many cells fit.
    for (int i = 0; i < (declared.played == LineSound::forEachCell ? cells : 1); ++i)
        steps.push_back(titleSoundAction(reels, declared.sound));
    steps.push_back(shown);
    return declared.played == LineSound::beforeLine ? stage::sequence(steps)
                                                    : stage::together(steps);
}
