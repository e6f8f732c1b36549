/*
 * Counts the marked symbols on the window's middle row and turns a count into credits by a table
 * of steps, both set up from the definition. No running total is kept here: the caller passes in
 * the count to be paid.
 */
#include "slot/machine/mixins/ZDReelsNodeWithCumulative.h"

#include "base/Strings.h"
#include "slot/engine/Capped.h"
#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"

void ZDReelsNodeWithCumulative::readDefinition(const Definition& definition)
{
    loadCumulativePrizes(definition.part("cumulative"));
    ZDReelsNode::readDefinition(definition);
}

void ZDReelsNodeWithCumulative::loadCumulativePrizes(const Definition& cumulative)
{
    for (const std::uint8_t symbol : cumulative.symbols("symbols", 1))
        cumulativeSymbols.set(symbol);
    for (const std::string& entry : cumulative.list("prizes", 1)) {
        const std::vector<std::string> halves = tokenize(entry, ":");
        cumulative.require(halves.size() == 2 && utils::atoll(halves[1]) >= 0, "prizes",
                           "needs a count and a multiplier in \"" + entry + "\"");
        cumulativePrizes.push_back({utils::atoi(halves[0]), utils::atoll(halves[1])});
    }
}

int ZDReelsNodeWithCumulative::cumulativeSymbolsMatchedCount() const
{
    const Window& window = getSlot()->window();
    int count = 0;
    // With an even height this is the lower of the two middle rows: 4 / 2 = row 2.
    for (int reel = 0; reel < window.width(); ++reel)
        count += cumulativeSymbols[window.symbolAt(reel, window.height() / 2)];
    return count;
}

std::int64_t ZDReelsNodeWithCumulative::creditsForAccumulatedSymbols(int count) const
{
    std::int64_t multiplier = 0;
    // The steps must rise, as the search ends at the first one above the count: with 3:5 and 5:20,
    // a count of 4 pays 5 total bets.
    for (const Step& step : cumulativePrizes) {
        if (count < step.threshold)
            break;
        multiplier = step.multiplier;
    }
    return cappedProduct(multiplier, std::int64_t{getSlot()->totalBet()});
}
