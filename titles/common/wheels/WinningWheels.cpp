/*
 * Collects the visible wheels on the cells of the matched prizes and has one show made for them.
 * actionsGathered puts a wait as long as the show before the prizes' actions, and prizesStarted
 * runs the show in that time. Both ends of a play's life go through reset.
 */
#include "titles/common/wheels/WinningWheels.h"

#include "slot/machine/ZDReelsNode.h"
#include "stage/actions/Actions.h"

WinningWheels::WinningWheels(ZDReelsNode& reels, Show show, PrizeFilter filter)
    : Mechanism(reels), show(std::move(show)),
      filter(filter ? filter : [](const MatchedPrize&) { return true; })
{
}

WinningWheels::~WinningWheels() = default;

float WinningWheels::duration() const { return shown ? shown->getDuration() : 0; }

void WinningWheels::willPlay() { reset(); }

void WinningWheels::reset()
{
    // Emptied while it is read, so a second reset finds nothing to stop.
    if (const auto running = std::exchange(shown, nullptr))
        reels.stopAction(running.get());
    for (SymbolWheel* wheel : std::exchange(spun, {}))
        wheel->resetGlows();
}

void WinningWheels::actionsGathered(Actions& actions)
{
    reset();
    for (const MatchedPrize* prize : matchedPrizes(reels, filter))
        for (const auto& [reel, row] : reels.cellsOf(prize)) {
            const auto* symbol = dynamic_cast<WheelSymbol*>(reels.symbolSpriteAt(reel, row));
            if (symbol && symbol->shownWheel())
                spun.push_back(symbol->shownWheel());
        }
    if (spun.empty())
        return;
    shown = show(spun);
    actions.insert(actions.begin(), stage::wait(duration()));
}

void WinningWheels::prizesStarted()
{
    if (shown)
        reels.runAction(shown.get());
}
