#pragma once

#include "slot/engine/SlotReader.h"

// What is wrong with a machine's definition, a sentence for each mistake, in the words of those who
// write definitions. Empty when nothing is. A definition that `SlotReader` refuses always has at
// least one; the others make a machine that plays otherwise than its author meant. Those of its
// bonus machines follow, each after the machine's key.
std::vector<std::string> definitionMistakes(const ValueMap& definition,
                                            const SlotReader::PayLineMasks& masks = {});

// The keys under which a definition holds the machines of its bonus games, by bonus index:
// "bonus1", "bonus2" and so on, or else "bonus", unless that describes a wheel or a picker.
std::vector<std::string> bonusMachineKeys(const ValueMap& definition);
