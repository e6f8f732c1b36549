/*
 * Fits the general nudge to a design: its symbols, rows, time, distance and sounds. The distances
 * stand in `nudgeAmounts`, one for each reel; `calculateNudgeAmounts` may set some back to 0
 * before `nudgeReels` plays the slide.
 */
#include "titles/common/reels/Nudge.h"

#include "slot/machine/ZDReelsNode.h"
#include "stage/actions/Actions.h"
#include "titles/common/art/TitlePictures.h"

#include <algorithm>

Nudge::Nudge(ZDReelsNode& reels, const Design& design): WithNudge(reels), design(design)
{
    nudgeSymbols = design.symbols;
    rowFrom = design.rowFrom;
    rowTo = design.rowTo;
    nudgeTime = design.time;
}

std::optional<int> Nudge::lowestRow(int reel) const
{
    for (int row = rowTo; row >= rowFrom; --row)
        if (nudgeSymbols.contains(symbolAt(reels, reel, row)))
            return row;
    return {};
}

int Nudge::amountFor(int reel) const
{
    // A symbol in row 3 gives -1 and one in row 1 gives 1; a reel without any gives 0 and stays.
    if (design.goal == Design::lowestToCentre)
        return centreRow - lowestRow(reel).value_or(centreRow);
    return WithNudge::amountFor(reel);
}

bool Nudge::calculateNudgeAmounts()
{
    if (WithNudge::calculateNudgeAmounts() && design.onlyToWin)
        keepWinningMoves();
    // Asked after the filter, so a nudge whose moves were all taken back counts as none.
    return anyReelMoves();
}

void Nudge::keepWinningMoves()
{
    std::vector<int> stops = reels.getReelsPositions();
    // A positive amount moves the symbols down and so the stop back: from stop 10 by 1 to stop 9,
    // strip place 11 goes from row 1 to row 2.
    for (std::size_t reel = 0; reel < stops.size(); ++reel)
        stops[reel] -= nudgeAmounts[reel];
    // The trial has all moves made at once. When it wins nothing the list is empty and every
    // amount becomes 0.
    const std::vector<int> winning = reelsWinningAt(reels, stops);
    for (int reel = 0; reel < std::ssize(stops); ++reel)
        if (std::ranges::count(winning, reel) == 0)
            nudgeAmounts[reel] = 0;
}

void Nudge::nudgeReels(const Done& then)
{
    playTitleSound(reels, design.sound);
    for (int reel = 0; reel < std::ssize(nudgeAmounts); ++reel)
        if (nudgeAmounts[reel] != 0 && !design.reelSound.empty())
            reels.runAction(stage::sequence(
                {stage::wait(delayOf(reel)), titleSoundAction(reels, design.reelSound)}));
    WithNudge::nudgeReels(then);
}
