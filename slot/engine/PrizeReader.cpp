/*
 * Turns the groups of a pay table definition into patterns with their payouts, and notes facts
 * about the machine on the way. A prize adds its symbols and amounts to those gathered in its
 * group, picks a rule of matching, and makes one pattern, or two when it pays both ways. Group and
 * result lists share the patterns, so what is set at the end of a group shows in both. The
 * SlotReader must know its symbol names before a PrizeReader is constructed.
 */
#include "slot/engine/PrizeReader.h"

#include "slot/engine/DefinitionKeys.h"
#include "slot/engine/PrizeAction.h"
#include "slot/engine/SlotReader.h"

#include <algorithm>

namespace {

// The pattern kinds by their name in a definition; the mirrored kind serves the second pattern of a
// special prize that pays both ways.
struct Distribution {
    const char* name;
    int kind;
    const char* mirrored;
};

constexpr Distribution distributions[] = {
    {"First", PrizePattern::First, "Last"},
    {"Last", PrizePattern::Last, "First"},
    {"Scatter", PrizePattern::Scatter, "Scatter"},
    {"ScatterInLine", PrizePattern::ScatterInLine, "ScatterInLine"},
    {"FstScatter", PrizePattern::FstScatter, "LstScatter"},
    {"LstScatter", PrizePattern::LstScatter, "FstScatter"},
    {"FirstColumn", PrizePattern::FirstColumn, "FirstColumn"},
};

// The result points into the static table and stays valid; null means that no entry has exactly
// this name.
const Distribution* distributionNamed(const std::string& name)
{
    const auto found = std::find_if(std::begin(distributions), std::end(distributions),
                                    [&](const Distribution& entry) { return name == entry.name; });
    return found == std::end(distributions) ? nullptr : found;
}

// An empty or unknown name comes back as it is, so that the caller's default kind still decides.
std::string inverseDist(const std::string& name)
{
    const Distribution* distribution = distributionNamed(name);
    return distribution ? distribution->mirrored : name;
}

std::shared_ptr<PrizePattern> patternOfKind(int kind, int index, const SymbolSet& symbols,
                                            const std::string& name)
{
    switch (kind) {
    case PrizePattern::Last: return std::make_shared<LastPrizePattern>(index, symbols, name);
    case PrizePattern::Scatter: return std::make_shared<ScatterPrizePattern>(index, symbols, name);
    case PrizePattern::ScatterInLine:
        return std::make_shared<ScatterInLinePrizePattern>(index, symbols, name);
    case PrizePattern::FstScatter:
        return std::make_shared<FstScatterPrizePattern>(index, symbols, name);
    case PrizePattern::LstScatter:
        return std::make_shared<LstScatterPrizePattern>(index, symbols, name);
    case PrizePattern::FirstColumn:
        return std::make_shared<FirstColumnPrizePattern>(index, symbols, name);
    default: return std::make_shared<FirstPrizePattern>(index, symbols, name);
    }
}

// Nothing for a name that is no action.
std::unique_ptr<PrizeAction> actionNamed(const std::string& name, int value, int bonusIndex,
                                         double average)
{
    if (name == "PayCreditsTimesBet")
        return std::make_unique<PayCreditsTimesBetAction>(value);
    if (name == "PayCreditsTimesTotalBet")
        return std::make_unique<PayCreditsTimesTotalBetAction>(value);
    if (name == "AddFreeSpins") {
        auto action = std::make_unique<AddFreeSpinsAction>(value);
        action->setBonusAverage(average);
        return action;
    }
    if (name == "GoToBonus") {
        auto action = std::make_unique<GoToBonusAction>(value);
        action->setBonusIndex(bonusIndex);
        action->setBonusAverage(average);
        return action;
    }
    return nullptr;
}

// The names of prizes that look for their symbols anywhere, whatever their "action" says.
const char* actionOfSpecialName(const std::string& name)
{
    if (name == "SCATTER")
        return "AddFreeSpins";
    if (name.starts_with("SCATTER-CREDITS"))
        return "PayCreditsTimesTotalBet";
    return name == "BONUS" ? "GoToBonus" : nullptr;
}

using SymbolTimes = std::vector<std::pair<std::uint8_t, int>>;

void readTimes(const ValueMap& map, const SlotReader& reader, SymbolTimes& out)
{
    const ValueList& symbols = requiredList(map, "symbols");
    const ValueList& times = requiredList(map, "times");
    // The lists run in parallel, and what the longer one has beyond the shorter is ignored.
    for (std::size_t i = 0; i < std::min(symbols.size(), times.size()); i++)
        out.emplace_back(reader.symbol(symbols[i].asString()),
                         notNegative(times[i].asInt(), "times"));
}

int leastPayingCount(const PrizePattern& pattern, int otherwise)
{
    // The map is ordered by count, and mkPrizePattern adds no action for an amount of 0 or less,
    // so the first key is the smallest number of matches that pays: amounts 0, 0, 5, 20 give 3.
    return pattern.actions().empty() ? otherwise : pattern.actions().begin()->first;
}

}

// What the prizes of one group share.
struct PrizeReader::Group {
    Patterns patterns;
    SymbolTimes matchings;
    SymbolTimes multipliers;
    SymbolSet symbols;
    // Amounts by number of matches, less one. Like the symbols, they grow from prize to prize:
    // after 0, 0, 5 a prize with the single amount 20 pays 20 for four matches, and 5 for three as
    // well.
    std::vector<int> prizes;
};

struct PrizeReader::Prize {
    // The last of its symbols.
    std::uint8_t symbol = 0;
    std::string action = "PayCreditsTimesBet";
    ValueList averages;
    int bonusIndex = 0;
    int maxMatchingsPerReel = 0;
    int maxMultiplierPerReel = 0;
};

PrizeReader::PrizeReader(SlotReader& reader, bool allWays): reader(reader), allWays(allWays)
{
    for (std::size_t id = 1; id <= reader.symbolNames.size(); id++)
        unusedSymbols.insert(static_cast<std::uint8_t>(id));
}

void PrizeReader::read(const ValueList& groups)
{
    for (const Value& group : groups)
        readGroup(group.asMap());
    // The blank has to be a symbol that no prize names. XX is preferred if its id is not 0 and it
    // is unused; otherwise the lowest unused id serves. When the prizes use every symbol, the
    // reader's blank stays as it was.
    if (unusedSymbols.empty())
        return;
    const std::uint8_t blank = reader.symbol("XX");
    reader.blankSymbol = blank && unusedSymbols.count(blank) ? blank : *unusedSymbols.begin();
}

void PrizeReader::readGroup(const ValueMap& map)
{
    Group group;
    // The order of the keys matters where a group holds several prizes.
    for (const auto* entry : entriesInOrder(map)) {
        const auto& [key, value] = *entry;
        if (key == "matchings")
            readTimes(value.asMap(), reader, group.matchings);
        else if (key == "multipliers")
            readTimes(value.asMap(), reader, group.multipliers);
        else
            readPrize(key, value.asMap(), group);
    }
    // Applied only now, so the two keys may stand before, between or after the prizes and still
    // reach every pattern of the group.
    for (const auto& pattern : group.patterns) {
        for (const auto& [symbol, times] : group.multipliers)
            pattern->setMultiplierFor(times, symbol);
        for (const auto& [symbol, times] : group.matchings)
            pattern->setMatchingsFor(times, symbol);
    }
}

void PrizeReader::readPrize(const std::string& name, const ValueMap& map, Group& group)
{
    Prize prize;
    prize.bonusIndex = nextBonusIndex;
    bool bothWays = false;
    bool scattered = false;
    std::string distribution;
    std::string set;
    map_get(map, "bothways", bothWays);
    map_get(map, "scattered", scattered);
    map_get(map, "distribution", distribution);
    map_get(map, "set", set);
    map_get(map, "action", prize.action);
    map_get(map, "averages", prize.averages);
    map_get(map, "bonusIndex", prize.bonusIndex);
    map_get(map, "maxMatchingsPerReel", prize.maxMatchingsPerReel);
    map_get(map, "maxMultiplierPerReel", prize.maxMultiplierPerReel);
    notNegative(prize.maxMultiplierPerReel, "maxMultiplierPerReel");

    for (const Value& symbolName : requiredList(map, "symbols")) {
        prize.symbol = reader.symbol(symbolName.asString());
        group.symbols[prize.symbol] = true;
        unusedSymbols.erase(prize.symbol);
    }
    const ValueList& prizes = requiredList(map, "prizes");
    for (const Value& value : prizes)
        group.prizes.push_back(value.asInt());
    reader.maxPrizeCount = std::max(reader.maxPrizeCount, static_cast<int>(prizes.size()));

    noteSpecialNames(name, map, prize.symbol);

    const char* specialAction = actionOfSpecialName(name);
    if (specialAction)
        prize.action = specialAction;
    const bool startsFeature = prize.action == "AddFreeSpins" || prize.action == "GoToBonus";
    int kind = PrizePattern::First;
    int twinKind = PrizePattern::Last;
    bool isSpecial = startsFeature || !set.empty();
    bool keepsExclusiveKind = false;
    // The first case that applies decides: a special name, then an all-ways machine, then
    // "scattered". The kinds are only defaults, since a known "distribution" replaces them. On an
    // all-ways machine a feature prize without a special name stays among the ordinary ones, and
    // its set gives only the exclusive kind.
    if (specialAction) {
        kind = twinKind = PrizePattern::Scatter;
        isSpecial = keepsExclusiveKind = true;
    } else if (allWays) {
        kind = PrizePattern::FstScatter;
        twinKind = PrizePattern::LstScatter;
        isSpecial = false;
    } else if (scattered) {
        kind = PrizePattern::ScatterInLine;
        bothWays = isSpecial = false;
        keepsExclusiveKind = true;
    }

    // The first pattern needs the full list, so it is made before the last amount is dropped for
    // its twin. With amounts 0, 0, 5, 20, 100, ">A" pays 5, 20 and 100 for three, four and five
    // matches, "<A" only 5 and 20. The group's list stays shortened for later prizes.
    Patterns made{mkPrizePattern(prize, group, bothWays ? ">" + name : name, distribution, kind)};
    if (bothWays) {
        // A full line pays only once.
        if (!group.prizes.empty())
            group.prizes.pop_back();
        made.push_back(mkPrizePattern(prize, group, "<" + name,
                                      specialAction ? inverseDist(distribution) : distribution,
                                      twinKind));
    }
    const int exclusiveKind = allWays ? exclusiveKindOf(set) : 0;
    for (const auto& pattern : made) {
        if (!keepsExclusiveKind)
            pattern->setExclusiveKind(exclusiveKind);
        group.patterns.push_back(pattern);
    }

    SpecialSet* specialSet = isSpecial ? &specialPrizeSetFor(name, set) : nullptr;
    Patterns& list = specialSet ? specialSet->patterns : ordinary;
    list.insert(list.end(), made.begin(), made.end());
    if (specialSet) {
        std::string masks;
        map_get(map, "windowMasks", masks);
        // Each prize replaces the masks of its set, so the last one read decides for all patterns
        // there. An empty text leaves the set without masks.
        specialSet->windowMasks.clear();
        if (!masks.empty())
            map_get(map, "windowMasks", specialSet->windowMasks);
    }
    // specialSet is not null here, because the name SCATTER makes a prize special. The front
    // pattern may come from an earlier prize of the same set.
    if (name == "SCATTER" && reader.featureTriggerCount == 0)
        reader.featureTriggerCount = leastPayingCount(*specialSet->patterns.front(), 0);
    if (startsFeature)
        noteFeature(prize, *made.back());
}

void PrizeReader::noteSpecialNames(const std::string& name, const ValueMap& map,
                                   std::uint8_t symbol)
{
    // Any name that begins with WILD adds to the list, but only the exact name sets the single
    // wild. That is the last of the prize's symbols, the stretched wild the first: for A, B, C
    // they are C and A.
    if (name.starts_with("WILD"))
        reader.wildSymbols.push_back(symbol);
    if (name == "WILD") {
        reader.wildSymbol = symbol;
        bool stretched = false;
        map_get(map, "Stretched", stretched);
        const ValueList& symbols = requiredList(map, "symbols");
        if (stretched && !symbols.empty())
            reader.stretchedWildSymbol = reader.symbol(symbols.front().asString());
    }
    if (name == "SCATTER" || name.starts_with("SCATTER-CREDITS")) {
        reader.scatterSymbol = symbol;
        reader.scatterSymbols.push_back(symbol);
    }
}

void PrizeReader::noteFeature(const Prize& prize, const PrizePattern& pattern)
{
    reader.featureFstScatter = pattern.kind() == PrizePattern::FstScatter;
    if (prize.action != "GoToBonus")
        return;
    reader.bonusSymbol = prize.symbol;
    // A bonus replaces the count noted from a SCATTER prize, unless its pattern has no action at
    // all.
    reader.featureTriggerCount = leastPayingCount(pattern, reader.featureTriggerCount);
    // Moves on even when the prize brought its own index, so the default is one more than the
    // number of bonus prizes read before.
    nextBonusIndex++;
}

// Prizes without a set all exclude one another.
int PrizeReader::exclusiveKindOf(const std::string& set)
{
    if (set.empty())
        return 0;
    // Sets are numbered downwards from the largest int, which keeps them apart from the 0 of
    // prizes without a set. The second set gets one less than the first; a known set keeps its
    // number, as try_emplace does not overwrite.
    const int next = std::numeric_limits<int>::max() - static_cast<int>(exclusiveKinds.size());
    return exclusiveKinds.try_emplace(set, next).first->second;
}

PrizeReader::SpecialSet& PrizeReader::specialPrizeSetFor(const std::string& name,
                                                         const std::string& set)
{
    return special[set.empty() ? name : set];
}

std::shared_ptr<PrizePattern>
PrizeReader::mkPrizePatternWithDistribution(const Prize& prize, const Group& group,
                                            const std::string& name,
                                            const std::string& distribution, int defaultKind)
{
    const Distribution* named = distributionNamed(distribution);
    // patternCount moves on with each pattern made, twins included, so the index is the place in
    // the order of creation, across ordinary and special patterns.
    const auto pattern
        = patternOfKind(named ? named->kind : defaultKind, patternCount++, group.symbols, name);
    // With 0 the cap of the kind stays, which is 1 for the kinds that count columns and no limit
    // for the others.
    if (prize.maxMatchingsPerReel != 0)
        pattern->setMaxMatchingsPerReel(prize.maxMatchingsPerReel);
    if (prize.maxMultiplierPerReel != 0)
        pattern->setMaxMultiplierPerReel(prize.maxMultiplierPerReel);
    return pattern;
}

std::shared_ptr<PrizePattern> PrizeReader::mkPrizePattern(const Prize& prize, const Group& group,
                                                          const std::string& name,
                                                          const std::string& distribution,
                                                          int defaultKind)
{
    const auto pattern
        = mkPrizePatternWithDistribution(prize, group, name, distribution, defaultKind);
    // Position i stands for i + 1 matches. An amount of 0 or less, or an unknown action name, adds
    // no action, so that count pays nothing. The averages go by the same position, with 0 where
    // they run out.
    for (std::size_t i = 0; i < group.prizes.size(); i++) {
        if (group.prizes[i] <= 0)
            continue;
        const double average = i < prize.averages.size() ? prize.averages[i].asDouble() : 0;
        if (auto action = actionNamed(prize.action, group.prizes[i], prize.bonusIndex, average))
            pattern->addAction(static_cast<int>(i) + 1, std::move(action));
    }
    return pattern;
}
