/*
 * Parses placeholders and weighted options into lists that run parallel, targets[n] with
 * weights[n], and later draws one option to rewrite the reels. The constructor scales the weights
 * to shares of their sum. Each call of apply() draws once, before it goes through the reels, so
 * all reels get the same option.
 */
#include "slot/engine/MutateSymbolsRule.h"

#include "base/MissingKey.h"
#include "base/Random.h"
#include "base/Strings.h"
#include "slot/engine/Game.h"
#include "slot/engine/Slot.h"

#include <algorithm>
#include <stdexcept>

namespace {

std::uint8_t symbol(const std::string& name, const MutateSymbolsRule::SymbolIds& symbolIds)
{
    const auto found = symbolIds.find(name);
    if (found == symbolIds.end())
        throw MissingKey("map::at:  key not found", name);
    return found->second;
}

// One name, or several in parentheses.
std::vector<std::uint8_t> readSymbolsFrom(const std::string& text,
                                          const MutateSymbolsRule::SymbolIds& symbolIds)
{
    // Text without an opening parenthesis is taken whole as one name. Of "(A|B)" the first and
    // last characters are cut off, and "A|B" is split into A and B.
    if (text.size() < 2 || text.front() != '(')
        return {symbol(text, symbolIds)};
    std::vector<std::uint8_t> symbols;
    for (const std::string& name : tokenize(text.substr(1, text.size() - 2), "|"))
        symbols.push_back(symbol(name, symbolIds));
    return symbols;
}

}

MutateSymbolsRule::MutateSymbolsRule(const ValueMap& entry, const SymbolIds& symbolIds)
    : placeholders(readSymbolsFrom(required(entry, "Symbol").asString(), symbolIds))
{
    float sum = 0;
    for (const std::string& option : tokenize(required(entry, "Weights").asString(), ",")) {
        const auto parts = tokenize(option, ":");
        // A weight without a name. The size is read before the push, so the third option gets id
        // 3.
        if (parts.size() < 2)
            targets.push_back({static_cast<std::uint8_t>(targets.size() + 1)});
        else
            targets.push_back(readSymbolsFrom(parts[0], symbolIds));
        weights.push_back(static_cast<float>(utils::atof(parts[parts.size() < 2 ? 0 : 1])));
        sum += weights.back();
    }
    // Weights 1 and 3 become 0.25 and 0.75. The total is summed from these shares in the order in
    // which drawnOption() adds them, so its running sum ends at the same value.
    for (float& weight : weights) {
        weight = sum > 0 ? weight / sum : 0;
        total += weight;
    }
}

void MutateSymbolsRule::apply(Slot& slot, Mutations* record, const Mutations* forced,
                              Game* game) const
{
    // The draw is made even when forced entries overrule its outcome.
    const std::vector<std::uint8_t>& option = targets[drawnOption(game)];
    for (Reel& reel : slot.reels()) {
        // A placeholder without a partner stays as it is: with two placeholders and an option of
        // one symbol only the first is replaced.
        for (std::size_t i = 0; i < std::min(placeholders.size(), option.size()); i++) {
            const std::uint8_t placeholder = placeholders[i];
            std::uint8_t target = option[i];
            if (forced && forced->count(placeholder))
                target = forced->at(placeholder);
            // Placeholders are replaced one after the other, so a target that is itself a later
            // placeholder is turned again.
            for (int place = 0; place < reel.length(); place++)
                if (reel.symbolAt(place) == placeholder)
                    reel.setSymbolAt(place, target);
            if (record)
                record->emplace(placeholder, target);
        }
    }
}

// Weights that add up to nothing leave the last option.
std::size_t MutateSymbolsRule::drawnOption(Game* game) const
{
    const float drawn = game ? static_cast<float>(game->mtrandf(0, total)) : randf(0, total);
    float sum = 0;
    for (std::size_t i = 0; total > 0 && i < weights.size(); i++) {
        sum += weights[i];
        // With shares 0.25 and 0.75 a drawn 0.25 or less picks option 0, and more than that option
        // 1.
        if (sum >= drawn)
            return i;
    }
    return weights.size() - 1;
}

void MutateSymbolsRule::replaceTargetSymbols(std::uint8_t from, std::uint8_t to)
{
    for (std::vector<std::uint8_t>& option : targets)
        std::replace(option.begin(), option.end(), from, to);
}
