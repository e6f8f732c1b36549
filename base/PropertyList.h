#pragma once

#include "base/Value.h"

#include <string>
#include <string_view>

// XML property lists: the format of definitions, tuning files, sheets, campaigns and everything
// that the game keeps on the device.
namespace propertylist {

// The root map of a list's text; empty when the text is no property list or its root no map.
// A key without a value (one key followed by another) is dropped. Whole numbers read as integers
// where they fit 32 bits and as 64-bit integers beyond, reals as doubles.
ValueMap parse(std::string_view xml);

// Tells an empty map from a text that `parse` couldn't read.
bool holdsMap(std::string_view xml);

// The text of a list. Nothing, bytes, unsigned numbers and integer-keyed maps have no place in a
// property list and are left out; characters that XML forbids are dropped from texts.
std::string write(const ValueMap& root);

}
