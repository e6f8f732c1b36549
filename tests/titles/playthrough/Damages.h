#pragma once

#include "base/Value.h"

#include <string>
#include <vector>

// A definition as a download might bring it: with one thing wrong.
struct Damage {
    std::string name; // "bonus/WoFPrizes short"; a "*" stands for all that are alike
    ValueMap definition;
};

// At every depth: each key missing, each text, list and map empty, each list one entry short or cut
// to its first, each number and all weights 0. What is alike (the strips, the entries of a list,
// the insides of the prizes) suffers together, and with `eachAlone` also one by one.
std::vector<Damage> damagesOf(const ValueMap& definition, bool eachAlone);
