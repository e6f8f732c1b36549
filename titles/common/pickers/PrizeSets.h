#pragma once

#include "slot/machine/definition/Draws.h"

class Definition;

// Sets of prizes: first a set is drawn, then one of its prizes. `sets.draw().drawIndex()`
template<class Prize>
using PrizeSets = Weighted<Weighted<Prize>>;

// "(item:weight,item:weight,...):weight;(...):weight", with so many items in each set; 0: any.
// What an item means is the title's: `map` turns the sets into its own prizes.
PrizeSets<std::string> readPrizeSets(const Definition& definition, const std::string& key,
                                     int itemsInSet);
