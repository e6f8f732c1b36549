#pragma once

#include "base/Value.h"

#include <rapidjson/fwd.h>
#include <string>

// The top-level object of a JSON text; empty for bad text and for any other root.
ValueMap parseValueFromJsonString(const std::string& text);
// Any parsed JSON value; none when it is nested too deep to be honest.
Value parseValueFromJsonValue(const rapidjson::Value& json);

// Appends the JSON text of a value: without white space, the keys in order, so that equal values
// give equal texts.
void valueToJSON(const Value& value, std::string& out);
