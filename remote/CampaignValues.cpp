/*
 * Merges one map of tuning values into another, with a rule of its own for a few keys. The rule
 * runs only when both maps hold the key; otherwise the source's value is written over the
 * target's. Lists are split into numbers for comparing and joined again, so values stay texts
 * throughout.
 */
#include "remote/CampaignValues.h"

#include "base/Strings.h"

#include <algorithm>
#include <map>

namespace {

using Merger = Value (*)(const Value& newValue, const Value& existing);

// Looked up by the whole key; a key that isn't here is simply replaced.
const std::map<std::string, Merger> valueMergers{
    {"IAPCredits", strIntArrayMaxMerger},
    {"IAPPercentFree", strIntArrayMaxMerger},
    {"IAPBestOption", strIntArrayConcatMerger},
    {"GameParameters", dictionaryMerger},
};

}

void addEntriesFromDictionary(const ValueMap& source, ValueMap& target)
{
    for (const auto& [key, value] : source) {
        const auto merger = valueMergers.find(key);
        const auto existing = target.find(key);
        if (merger != valueMergers.end() && existing != target.end())
            existing->second = merger->second(value, existing->second);
        else
            target.insert_or_assign(key, value);
    }
}

// Compares place by place: "100,500" and "200,300,900" become "200,500,900".
Value strIntArrayMaxMerger(const Value& newValue, const Value& existing)
{
    std::vector<std::int64_t> longer = vIntsFromStr(newValue.asString());
    std::vector<std::int64_t> shorter = vIntsFromStr(existing.asString());
    // The result grows out of the longer list, so places that only one list has keep their
    // numbers, and the loop stays within both.
    if (longer.size() < shorter.size())
        longer.swap(shorter);
    for (std::size_t i = 0; i < shorter.size(); ++i)
        longer[i] = std::max(longer[i], shorter[i]);
    return strFromInts(longer);
}

// The new value goes in front: "2" added to "4,1" gives "2,4,1". Repeated numbers are kept.
Value strIntArrayConcatMerger(const Value& newValue, const Value& existing)
{
    return newValue.asString() + "," + existing.asString();
}

Value dictionaryMerger(const Value& newValue, const Value& existing)
{
    ValueMap merged = existing.asMap();
    // insert() skips keys that are already there: {A: 1} merged with a new {A: 2, B: 3} stays 1
    // for A and gains B.
    merged.insert(newValue.asMap().begin(), newValue.asMap().end());
    return merged;
}

std::vector<std::int64_t> vIntsFromStr(const std::string& text)
{
    std::vector<std::int64_t> numbers;
    for (const std::string& piece : tokenize(text, ","))
        numbers.push_back(utils::atoll(piece));
    return numbers;
}

std::string strFromInts(const std::vector<std::int64_t>& numbers)
{
    std::vector<std::string> pieces;
    for (const std::int64_t number : numbers)
        pieces.push_back(std::to_string(number));
    return componentsJoinedByString(pieces, ",");
}
