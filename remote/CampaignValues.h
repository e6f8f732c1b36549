#pragma once

#include "base/Value.h"

#include <cstdint>
#include <string>
#include <vector>

// How the tuning values of several campaigns, and of the tuning files, become one.

// Writes the entries of a map over those of another. What players pay for is never made worse: of
// two lists of coin packs the larger numbers stay, the best pack is named before earlier ones, and
// parameters that a machine has are left as they are.
void addEntriesFromDictionary(const ValueMap& source, ValueMap& target);

Value strIntArrayMaxMerger(const Value& newValue, const Value& existing);
Value strIntArrayConcatMerger(const Value& newValue, const Value& existing);
Value dictionaryMerger(const Value& newValue, const Value& existing);

// Between the numbers of a list that is a text with commas.
std::vector<std::int64_t> vIntsFromStr(const std::string& text);
std::string strFromInts(const std::vector<std::int64_t>& numbers);
