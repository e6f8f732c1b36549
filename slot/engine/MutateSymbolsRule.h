#pragma once

#include "base/Value.h"

#include <cstdint>
#include <map>
#include <string>
#include <vector>

class Game;
class Slot;

// Placeholder symbols of a machine that all turn into one symbol, drawn by weight, before a spin.
// Declared as
//
//     Symbol = MYSTERY            Weights = SEVEN:1,BAR:3
//     Symbol = (M1|M2)            Weights = (A|B):1,(C|D):2
//
// where a weight alone in the n-th place stands for the symbol with id n.
class MutateSymbolsRule {
public:
    using SymbolIds = std::map<std::string, std::uint8_t>;
    using Mutations = std::map<std::uint8_t, std::uint8_t>;

    // Throws std::out_of_range when a key is missing or a symbol's name is not declared.
    MutateSymbolsRule(const ValueMap& entry, const SymbolIds& symbolIds);

    // Draws an option and changes every strip of the slot, not only what shows; whoever plays on
    // puts the reels back before the next draw. Notes what became of each placeholder, unless it is
    // noted already. A forced entry overrules the draw. Without a game the draw is unseeded.
    void apply(Slot& slot, Mutations* record, const Mutations* forced, Game* game) const;

    // For each option its share of 1, and the target of each placeholder.
    const std::vector<float>& mutateProbs() const { return weights; }
    const std::vector<std::uint8_t>& mutableSymbols() const { return placeholders; }
    const std::vector<std::vector<std::uint8_t>>& targetSymbols() const { return targets; }
    void replaceTargetSymbols(std::uint8_t from, std::uint8_t to);

private:
    std::size_t drawnOption(Game* game) const;

    std::vector<float> weights;
    float total = 0;
    std::vector<std::uint8_t> placeholders;
    std::vector<std::vector<std::uint8_t>> targets;
};
