#pragma once

#include "slot/engine/SlotReader.h"

// What is wrong with a machine's definition, a sentence for each mistake, in the words of those who
// write definitions. Empty when nothing is. A definition that `SlotReader` refuses always has at
// least one; the others make a machine that plays otherwise than its author meant.
std::vector<std::string> definitionMistakes(const ValueMap& definition,
                                            const SlotReader::PayLineMasks& masks = {});
