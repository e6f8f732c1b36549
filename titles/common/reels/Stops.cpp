/*
 * Reads what the title's slot shows and tries out other stops on it. `drawStops` and
 * `reelsWinningAt` use the real slot, not a copy: they note the positions, move the reels, take
 * their answer and move them back. That last step has to stay on every path, or the trial would
 * show in the window.
 */
#include "titles/common/reels/Stops.h"

#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/Slot.h"
#include "slot/machine/SpinAction.h"
#include "slot/machine/ZDReelsNode.h"

namespace {

void moveTo(Slot& slot, const std::vector<int>& stops)
{
    for (std::size_t reel = 0; reel < stops.size(); ++reel)
        slot.reels()[reel].setPosition(stops[reel]);
}

}

std::uint8_t symbolAt(const ZDReelsNode& title, int reel, int row)
{
    const Window& window = title.getSlot()->window();
    // A reel beyond a narrower window answers 0 instead of being read.
    return reel < window.width() ? window.symbolAt(reel, row) : 0;
}

std::uint8_t centreSymbol(const ZDReelsNode& title)
{
    return symbolAt(title, centreReel, centreRow);
}

std::uint8_t exchangeCentre(const ZDReelsNode& title, std::uint8_t symbol)
{
    const std::uint8_t before = centreSymbol(title);
    Reel& strip = title.getSlot()->reels().at(centreReel);
    // The strip itself changes, so the symbol stays there after the reel moves on. To undo it,
    // pass the returned symbol while the reel is at the same stop.
    strip.setSymbolAt(strip.position() + centreRow, symbol);
    return before;
}

std::vector<int> drawStops(const ZDReelsNode& title)
{
    const std::vector<int> before = title.getReelsPositions();
    title.getSlot()->spin();
    std::vector<int> drawn = title.getReelsPositions();
    moveTo(*title.getSlot(), before);
    return drawn;
}

int stopShowing(const Reel& strip, std::uint8_t symbol, int row, int from)
{
    // One full turn of the strip is tried. On a strip of 30, counting from 28 goes on to 57, and a
    // find at 31 is answered as 1.
    for (int stop = from; stop < from + strip.length(); ++stop)
        if (strip.symbolAt(stop + row) == symbol)
            return strip.normalize(stop);
    return -1;
}

std::vector<int> reelsWinningAt(const ZDReelsNode& title, const std::vector<int>& stops)
{
    Slot& slot = *title.getSlot();
    const std::vector<int> before = title.getReelsPositions();
    moveTo(slot, stops);
    MatchedPrizeTable& table = *slot.matchPrizes();
    std::vector<int> winning;
    // A reel is listed once for each of its cells in the prize, so it can come up twice.
    if (!table.prizes().empty())
        for (const auto& [reel, row] : title.cellsOf(table.prizes().front()))
            winning.push_back(reel);
    // The matches belong to the trial, so they are cleared, but not before the first one has been
    // read.
    table.clear();
    moveTo(slot, before);
    return winning;
}

void stopAllReelsTogether(ZDReelsNode& title)
{
    // An equal order for all means that no reel waits for another.
    for (int reel = 0; reel < title.visualWindowWidth(); ++reel)
        title.getSpinAction(reel)->setSpinOrder(0);
}
