/*
 * The prizes hold their amounts and leave the work to their wheel, which must be set before they
 * are paid, valued or drawn. For coins and jackpots, `worth` asks the machine for the same sum
 * that `pay` adds to the wheel's win.
 */
#include "slot/machine/wheel/WoFPrize.h"

#include "slot/machine/mixins/ZDReelsNodeWithWoF.h"
#include "slot/machine/wheel/ZDWheelOfFortuneNode.h"

void WoFPayCredits::pay()
{
    // A multiplier other than 0 wins over `value`. `worth` and `asString` make the same choice,
    // and the three must agree.
    if (multiplier != 0)
        wheel->addWonMultiplier(multiplier);
    else
        wheel->addWonCredits(value);
}

std::int64_t WoFPayCredits::worth() const
{
    const ZDReelsNodeWithWoF* reels = wheel->reelsNode();
    return multiplier != 0 ? reels->wofPrizeWonMultiplier(multiplier)
                           : reels->wofPrizeWonCredits(value);
}

std::string WoFPayCredits::asString() const
{
    return multiplier != 0 ? "x" + std::to_string(multiplier) : std::to_string(value);
}

void WoFPayCredits::buildSlice(int index) { wheel->buildSliceFor(this, index); }

void WoFFreeSpins::pay() { wheel->addFreeSpins(spins, multiplier); }

// The type of `this` picks the overload for free games here; the other prizes convert to the
// general one.
void WoFFreeSpins::buildSlice(int index) { wheel->buildSliceFor(this, index); }

void WoFPayJackpot::pay() { wheel->addWonJackpot(value); }

std::int64_t WoFPayJackpot::worth() const { return wheel->reelsNode()->wofPrizeWonJackpot(value); }

void WoFPayJackpot::buildSlice(int index) { wheel->buildSliceFor(this, index); }
