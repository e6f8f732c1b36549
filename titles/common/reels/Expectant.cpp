/*
 * Counts chosen symbols on the reels that have stopped and builds from these counts the rules for
 * the next reel. Both counts go through `sumUpTo`: one adds a reel once however many symbols it
 * shows, the other adds all their cells.
 */
#include "titles/common/reels/Expectant.h"

#include "slot/machine/ZDReelsNode.h"

namespace expectant {

namespace {

// Reels count from 0 and the stopped one is included, so 2 means three reels.
int sumUpTo(int stopped, const std::function<int(int reel)>& countOn)
{
    int sum = 0;
    for (int reel = 0; reel <= stopped; ++reel)
        sum += countOn(reel);
    return sum;
}

// The test holds references to both arguments, so it may not outlive the call that made it.
ZDReelsNode::SymbolTest testOf(const ZDReelsNode& title, const WhichSymbols& symbols)
{
    return [&](std::uint8_t symbol) { return symbols.takes(title, symbol); };
}

}

Rule lastReelAfter(WhichSymbols symbols)
{
    return [symbols = std::move(symbols)](ZDReelsNode& title, int stopped) {
        // With five reels this holds once four of them show a symbol, as 4 + 1 is 5.
        return reelsShowing(title, symbols, stopped) + 1 == title.visualWindowWidth();
    };
}

Rule afterAtLeast(int count, WhichSymbols symbols)
{
    return [count, symbols = std::move(symbols)](ZDReelsNode& title, int stopped) {
        return cellsShowing(title, symbols, stopped) >= count;
    };
}

int reelsShowing(const ZDReelsNode& title, const WhichSymbols& symbols, int stopped)
{
    return sumUpTo(stopped,
                   [&](int reel) { return title.hasSymbolOnReel(testOf(title, symbols), reel); });
}

int cellsShowing(const ZDReelsNode& title, const WhichSymbols& symbols, int stopped)
{
    return sumUpTo(
        stopped, [&](int reel) { return title.symbolCountOnWindow(testOf(title, symbols), reel); });
}

}
