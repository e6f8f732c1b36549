/*
 * Runs a hidden pot that a symbol can release. After a play, `didPlay` feeds the pot, looks for
 * the symbol and, with the gate open, draws one chance in the stored N. A release moves the pot
 * into `owed` and starts count and chance anew; a miss stores one more symbol and a smaller N.
 * `pay` hands over what is owed in a separate step.
 */
#include "titles/common/pots/ChancePot.h"

#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "titles/common/StoredState.h"
#include "titles/common/pots/BetGate.h"

#include <algorithm>

namespace {

constexpr const char* chanceKey = "current_chance";

}

// `design` is declared before `pots`, so its key can be read here. The base is worked out whenever
// it is asked for, so it follows `readDefinition` and the current bet: a BasePrize of 5 at a total
// bet of 200 gives 1000.
ChancePot::ChancePot(ZDReelsNode& title, const BetGate& gate, Design declared)
    : Mechanism(title), gate(gate), design(std::move(declared)),
      pots(title, {.fed = PotsDesign::byTitle, .storedAs = {design.prizeKey}, .base = [this](int) {
                       return std::int64_t{basePrize} * reels.getSlot()->totalBet();
                   }})
{
}

void ChancePot::readDefinition(const Definition& definition)
{
    symbol = definition.symbol("SymbolToAccumulate");
    basePrize = definition.wholeOr("BasePrize", 0);
    initialChance = definition.wholeOr("InitialChance", 0);
    chanceStep = definition.wholeOr("ChanceStep", 0);
}

void ChancePot::draw()
{
    // Only where nothing is stored yet; otherwise the player's progress would be lost at each
    // draw.
    if (storedValue(reels, chanceKey).isNone())
        store(0, initialChance);
}

int ChancePot::count() const { return std::max(storedValue(reels, design.countKey).asInt(), 0); }

void ChancePot::store(int symbols, int chance)
{
    storeValue(reels, design.countKey, symbols);
    storeValue(reels, chanceKey, chance);
}

std::optional<Cell> ChancePot::findSymbol() const
{
    const Window& window = reels.getSlot()->window();
    // Reels are searched from the left and the first match ends it. In a window of height 3 the
    // centre row is 1.
    for (int reel = 0, row = window.height() / 2; reel < window.width(); ++reel)
        if (design.centreRowOnly ? window.symbolAt(reel, row) == symbol
                                 : reels.hasSymbolOnReel(symbol, reel, &row))
            return cellAt(reel, row);
    return {};
}

void ChancePot::didPlay()
{
    // Cleared before any early return, or `celebratesPlay` would still answer for the previous
    // release.
    lastHit.reset();
    // Fed before the draw, so a release includes this play's share.
    if (gate.isOpen() || design.growsBelowMinimum)
        pots.feed(reels.getSlot()->totalBet());
    const std::optional<Cell> cell = findSymbol();
    if (!cell || !gate.isOpen())
        return;

    const int chance = std::max(storedValue(reels, chanceKey).asInt(), 1);
    lastHit = {.cell = *cell, .count = count() + 1, .releases = drawBelow(chance) == 0};
    if (lastHit->releases) {
        pots.take(0, owed);
        store(0, initialChance);
    } else {
        // N stops at 1: from 100 with a step of 40 it goes 100, 60, 20, 1.
        store(lastHit->count, std::max(chance - chanceStep, 1));
    }
}

std::int64_t ChancePot::pay() { return payWithPlay(reels, owed); }
