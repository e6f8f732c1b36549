/*
 * Gathers the cells of a play's bonus prizes into one more line and holds the machine until that
 * line's action starts the bonus. linesGathered must come first: it takes the hold that the action
 * from lineAction releases.
 */
#include "titles/common/bonus/BonusLine.h"

#include "slot/machine/ZDReelsNode.h"
#include "stage/actions/Actions.h"
#include "titles/common/art/TitlePictures.h"

#include <algorithm>

namespace {

constexpr int bonusLine = ZDReelsNode::ownLine(0);

}

BonusLine::BonusLine(ZDReelsNode& reels, BonusLineDesign design, Start start)
    : Mechanism(reels), design(std::move(design)), start(std::move(start))
{
}

bool BonusLine::isBonusLine(const MatchedPaylines::MP& line) { return line.line == bonusLine; }

void BonusLine::linesGathered(MatchedPaylines& lines)
{
    std::vector<const MatchedPrize*> prizes = matchedPrizes(reels, design.prizes);
    // Prizes from alsoCellsOf can't start a bonus by themselves.
    if (prizes.empty())
        return;
    if (design.alsoCellsOf)
        std::ranges::copy(matchedPrizes(reels, design.alsoCellsOf), std::back_inserter(prizes));
    // Prizes may share cells, so a cell is added once, at its first appearance.
    std::vector<Cell> cells;
    for (const MatchedPrize* prize : prizes)
        for (const Cell& cell : reels.cellsOf(prize))
            if (std::ranges::find(cells, cell) == cells.end())
                cells.push_back(cell);

    lines.addMatching(bonusLine, cells);
    kept = reels.hold();
    if (design.endsAutoplay)
        reels.endAutoplay();
}

Mechanism::Action* BonusLine::lineAction(const MatchedPaylines::MP& line, Action* shown)
{
    if (!isBonusLine(line))
        return shown;
    // The cells are copied because the action runs later. start comes before release, so a hold
    // taken by the bonus overlaps this one.
    Action* const begin = stage::call([this, cells = line.cells] {
        start(cells);
        kept.release();
    });
    Action* const sound = titleSoundAction(reels, design.sound);
    return design.startsBeforeLine ? stage::sequence({begin, sound, shown})
                                   : stage::sequence({sound, shown, begin});
}
