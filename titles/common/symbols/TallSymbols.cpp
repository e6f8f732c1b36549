/*
 * Shows tall pictures by swapping symbols on the way to the screen, while the slot keeps its
 * markers. Resting cells read from `visualReel`, a cached copy of the strip. Spinning cells first
 * use up the queue from `leadIn`, then read the same copy at the spin position. `reelsStarted`
 * resets the queues and notes the positions `leadIn` starts from.
 */
#include "titles/common/symbols/TallSymbols.h"

#include "base/Random.h"
#include "slot/engine/Slot.h"

#include <algorithm>

TallSymbols::TallSymbols(ZDReelsNode& reels, Design design)
    : DisplacedSymbols(reels), design(std::move(design))
{
    // Empty queues, not null ones: before the first `reelsStarted` there are no previous positions
    // to build from.
    spinQueue.fill(Queue{});
}

bool TallSymbols::isLongSymbol(std::uint8_t symbol) const
{
    return std::ranges::count(design.symbols, symbol, &Parts::marker) > 0;
}

const Reel& TallSymbols::visualReel(int reel)
{
    const Slot* const slot = reels.getSlot();
    const auto [copy, isNew] = visualReels.try_emplace({slot, reel}, slot->reelAt(reel));
    // The parts are written in once, when the copy is made; later calls return it as it is.
    if (isNew)
        for (const auto& [marker, top, middle, bottom] : design.symbols)
            ZDReelsNode::replaceLongSymbol(copy->second, marker, top, middle, bottom);
    return copy->second;
}

void TallSymbols::stripsChanged()
{
    // Clearing ends the life of all references that `visualReel` has returned.
    if (!reels.getMutableSymbols().empty())
        visualReels.clear();
}

void TallSymbols::reelsStarted()
{
    previousPositions = reels.getReelsPositions();
    spinQueue.fill({});
}

int TallSymbols::placesOfLeadIn(const Reel& strip, int start) const
{
    int run = 0;
    // The length bounds the run, or a strip of nothing but markers would loop forever.
    while (run < strip.length() && isLongSymbol(strip.symbolAt(start - run)))
        ++run;
    return run;
}

TallSymbols::Queue TallSymbols::leadIn(int reel, int previousStop)
{
    const Reel& strip = reels.getSlot()->reelAt(reel);

    Queue queue;
    // With an old stop of 10 and a run of 2, places 9 and 8 are queued and then a blank.
    for (int above = 1, cut = placesOfLeadIn(strip, previousStop - 1); above <= cut; ++above)
        queue.push_back(visualReel(reel).symbolAt(previousStop - above));
    if (!queue.empty())
        queue.push_back(reels.getBlankSymbol());

    // The last three pictures are parts.
    const int lastFiller = std::max(2, static_cast<int>(reels.getSymbolPaths().size()) - 3);
    // The strip place the spin will have reached once the queue so far is used up, given one place
    // up per symbol: three queued symbols put it 3 lower.
    const int firstAfter = reels.column(reel).spinPosition - static_cast<int>(queue.size());
    // Two entries for each place of the run: a run of 3 is covered by six, so the reel rejoins its
    // strip beyond it.
    for (int cut = placesOfLeadIn(strip, firstAfter); cut > 0; --cut) {
        queue.push_back(static_cast<std::uint8_t>(randi(2, lastFiller)));
        queue.push_back(reels.getBlankSymbol());
    }
    return queue;
}

std::uint8_t TallSymbols::visualSymbolAt(Cell cell, std::uint8_t)
{
    const auto [reel, row] = cell;
    return visualReel(reel).symbolAt(reels.getSlot()->reelAt(reel).position() + row);
}

std::uint8_t TallSymbols::visualSpinSymbolAt(Cell cell, std::uint8_t)
{
    const int reel = cell.first;
    std::optional<Queue>& queue = spinQueue[reel];
    // Built on first use, because `leadIn` reads the column's spin position at that moment.
    if (!queue)
        queue = leadIn(reel, previousPositions[reel]);
    if (queue->empty())
        return visualReel(reel).symbolAt(reels.column(reel).spinPosition);
    const std::uint8_t next = queue->front();
    // Each call uses up an entry, so asking twice for one symbol would skip a place.
    queue->pop_front();
    return next;
}

stage::Vec2 TallSymbols::deltaForSymbol(std::uint8_t symbol)
{
    // y grows upwards: with an offset of 12 the top part moves by -12 and the bottom by 12, both
    // towards the middle.
    for (const Parts& parts : design.symbols) {
        if (symbol == parts.top)
            return {0, -design.partOffset};
        if (symbol == parts.bottom)
            return {0, design.partOffset};
    }
    return {};
}
