/*
 * Draws prizes from a slot of one reel that gets a new strip and new weights for each draw.
 * readDefinition() has to come first: it adds the slot and reads the numbered steps that draw()
 * then goes through. draw() plays without paying and turns the symbol in the middle into a prize,
 * while symbolToPrize() also serves callers that only want to show a symbol.
 */
#include "titles/bonus/RudiRav/PrizeDraws.h"

#include "base/Strings.h"
#include "slot/engine/StepperSlot.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/definition/Definition.h"
#include "titles/common/bonus/BonusSlot.h"
#include "titles/common/pots/Pots.h"
#include "titles/common/prizes/Patterns.h"

#include <algorithm>

void PrizeDraws::readDefinition(const Definition& definition)
{
    const Definition bonus = definition.part("bonus");
    slot = dynamic_cast<StepperSlot*>(reels.addSlot(bonus));
    bonus.require(slot && slot->window().width() == 1, "reels", "needs one reel with weights");
    const Definition strips(bonus.part("reels").values(), slot->symbolNames(), "bonus/reels/");
    // Steps are numbered from "1" without gaps; the first number missing ends the list.
    for (int number = 1; strips.has(std::to_string(number)); ++number)
        steps.push_back(readStep(strips, std::to_string(number)));

    // The last step is put in before the check, because it serves for all later draws: if the end
    // had no weight there, a bonus might never finish.
    slot->reelAt(0) = steps.back().strip;
    slot->setStepperWeights({steps.back().weights});
    bonus.require(slot->weightForSymbol(0, endSymbol) > 0, "reels", "never end");
}

PrizeDraws::Step PrizeDraws::readStep(const Definition& strips, const std::string& key) const
{
    Step step;
    for (const std::string& item : strips.list(key, 1)) {
        const std::vector<std::string> parts = tokenize(item, "#");
        step.strip.add(strips.symbolNamed(parts.front(), key), 1);
        // An item is a symbol with an optional weight after "#": "A#3" weighs 3 and a plain "A"
        // weighs 1.
        step.weights.push_back(parts.size() < 2 ? 1 : utils::atoi(parts[1]));
    }
    strips.require(std::ranges::max(step.weights) > 0, key, "has nowhere to stop");
    return step;
}

DrawnPrize PrizeDraws::draw(int number)
{
    // With 4 steps, draws 0 to 3 take their own and draw 7 takes step 3 again.
    const Step& step = steps[std::min<std::size_t>(number, steps.size() - 1)];
    slot->reelAt(0) = step.strip;
    slot->setStepperWeights({step.weights});
    // Free spins left from the draw before must not count, as they decide below whether this one
    // goes on.
    slot->clearFreeSpins();
    const std::int64_t won = playUnpaid(*slot);
    const std::uint8_t shown = slot->window().symbolAt(0, slot->window().height() / 2);
    // Without a free spin the draw is the end, whatever symbol stands in the middle row.
    DrawnPrize prize = symbolToPrize(slot->outcome().freeSpins > 0 ? shown : endSymbol);
    prize.coins = won;
    return prize;
}

DrawnPrize PrizeDraws::symbolToPrize(std::uint8_t symbol) const
{
    if (symbol == endSymbol)
        return {.symbol = symbol};
    DrawnPrize prize{DrawnPrize::credits, symbol, 0, leastPayOf(*slot, symbol)};
    const auto& names = slot->symbolNames();
    for (int pot = 0; pot < std::ssize(JackpotNames); ++pot) {
        const auto named = names.find("J" + std::to_string(pot + 1));
        // By id, pots 0, 1 and 2 have the symbols 2, 3 and 4. By name, a name that the slot lacks
        // simply matches nothing.
        if (potSymbols == byId ? symbol == endSymbol + 1 + pot
                               : named != names.end() && named->second == symbol) {
            prize.kind = DrawnPrize::jackpot;
            prize.pot = pot;
        }
    }
    return prize;
}

std::uint8_t PrizeDraws::anySymbol() const { return anySymbolOf(slot->reelAt(0)); }

std::int64_t PrizeDraws::getJackpotBase(int pot) const
{
    return patternPay(*slot, potPatternName(pot), 1);
}
