#pragma once

#include "base/Value.h"
#include "slot/engine/MutateSymbolsRule.h"
#include "slot/engine/Slot.h"

#include <set>

class StepperSlot;

// Builds a machine from its definition, whose macros are expanded already, and keeps what the owner
// of the machine has to know about it.
//
// A definition that can't be played is refused: the constructor throws std::out_of_range, with the
// text "unordered_map::at: key not found" for a key that must be there, "map::at:  key not found"
// for an undeclared symbol in "MutableSymbols", and a sentence for everything else.
// `definitionMistakes` explains them to an author.
class SlotReader {
public:
    // The cell masks of the pay lines by window width and height, for definitions without any.
    using PayLineMasks = std::map<std::pair<int, int>, std::vector<int>>;

    // The lines sequence is worked out anew from the line count, whatever is given.
    SlotReader(const ValueMap& definition, const PayLineMasks& masks,
               const std::vector<int>& linesSequence, bool fixedLines);
    SlotReader(const ValueMap& definition, const PayLineMasks& masks,
               const std::vector<int>& linesSequence, int lineCount,
               const std::set<std::uint8_t>& exclusiveSymbols);
    SlotReader(const ValueMap& definition, const PayLineMasks& masks,
               const std::set<std::uint8_t>& exclusiveSymbols);
    SlotReader(const ValueMap& definition, const PayLineMasks& masks);

    // What the constructors do: takes everything and builds the machine.
    void init(const ValueMap& definition, const PayLineMasks& masks,
              const std::vector<int>& linesSequence, int lineCount, bool fixedLines,
              const std::set<std::uint8_t>& exclusiveSymbols);
    // Builds the machine once more.
    void createSlot();

    // The id of a symbol's name; 0 for a name that is not declared.
    std::uint8_t symbol(const std::string& name) const;
    bool hasStretchedWild() const { return stretchedWildSymbol != 0; }

    // The machine. Whoever takes it owns it; it needs no reader.
    std::unique_ptr<Slot> slot;

    // Each 0 when the definition has none. The blank is a symbol that no prize uses.
    std::uint8_t stretchedWildSymbol = 0;
    std::uint8_t bonusSymbol = 0;
    std::uint8_t wildSymbol = 0;
    std::uint8_t scatterSymbol = 0;
    std::uint8_t stackedSymbol = 0;
    std::uint8_t blankSymbol = 0;
    std::map<std::string, std::uint8_t> symbolNames;
    // The fewest symbols that start the feature, and whether they count from the first column.
    int featureTriggerCount = 0;
    bool featureFstScatter = false;
    std::vector<MutateSymbolsRule> mutationRules;
    std::vector<std::uint8_t> wildSymbols;
    std::vector<std::uint8_t> scatterSymbols;
    // The reels before any mutation, when there are mutation rules.
    std::vector<Reel> originalReels;
    std::vector<double> potContributions;
    // The longest list of prizes.
    int maxPrizeCount = 0;
    int lineCount = 0;
    // Whether the player can't change the line count.
    bool fixedLines = false;

    ValueMap definition;
    PayLineMasks payLineMasks;
    std::vector<int> linesSequence;
    // Symbols that a strip generator keeps out of each other's columns.
    std::set<std::uint8_t> exclusiveSymbols;

private:
    void fillSymbolNames();

    void mkSlot();
    std::unique_ptr<Slot> emptySlot(int width, int height) const;
    bool isStepperReelCount(int width) const;

    void loadPrizePatterns();
    std::vector<std::shared_ptr<PayLine>> readPayLines();
    void chooseLinesSequence();
    void readCascade();

    void loadReels();
    void readListedReels(const ValueMap& reels);
    void readStepperReels(const ValueMap& reels, StepperSlot& stepper);
    void generateReels(const ValueMap& reels);
    std::vector<std::pair<std::uint8_t, int>> symbolCounts(const std::string& text) const;
    void stretchWild(Reel& reel) const;
    void readMutations(const ValueList& rules);
    void readPairedReels(const ValueList& groups);
    std::set<std::uint8_t> symbolSetFrom(const Value& value) const;
    void addDefaultExclusiveSymbols();
};
