#pragma once

#include "base/Value.h"
#include "slot/engine/Cells.h"
#include "slot/engine/PrizePattern.h"

#include <set>

class SlotReader;

// Reads the pay table of a definition into prize patterns, and notes in the reader what its prizes
// tell about the machine's wilds, scatters and features.
class PrizeReader {
public:
    using Patterns = std::vector<std::shared_ptr<PrizePattern>>;

    // Patterns that are looked for on lines of their own. Without masks that is the whole window.
    struct SpecialSet {
        Patterns patterns;
        std::vector<std::int64_t> windowMasks;
    };

    // On an all-ways machine the ordinary prizes count ways.
    PrizeReader(SlotReader& reader, bool allWays);
    void read(const ValueList& groups);

    // The prizes of the ordinary pay lines, and the others by the name of their set.
    Patterns ordinary;
    std::map<std::string, SpecialSet> special;

private:
    struct Group;
    struct Prize;

    void readGroup(const ValueMap& map);
    void readPrize(const std::string& name, const ValueMap& map, Group& group);
    void noteSpecialNames(const std::string& name, const ValueMap& map, std::uint8_t symbol);
    void noteFeature(const Prize& prize, const PrizePattern& pattern);
    int exclusiveKindOf(const std::string& set);
    // By the prize's "set", or its name without one.
    SpecialSet& specialPrizeSetFor(const std::string& name, const std::string& set);
    std::shared_ptr<PrizePattern> mkPrizePattern(const Prize& prize, const Group& group,
                                                 const std::string& name,
                                                 const std::string& distribution, int defaultKind);
    // The same without what it pays: of the kind that the distribution names, or the default one.
    std::shared_ptr<PrizePattern>
    mkPrizePatternWithDistribution(const Prize& prize, const Group& group, const std::string& name,
                                   const std::string& distribution, int defaultKind);

    SlotReader& reader;
    bool allWays;
    int patternCount = 0;
    int nextBonusIndex = 1;
    std::map<std::string, int> exclusiveKinds;
    std::set<std::uint8_t> unusedSymbols;
};
