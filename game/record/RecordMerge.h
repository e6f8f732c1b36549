#pragma once

#include "base/Value.h"

// Which record a player goes on with who has played on two devices: the one with more experience
// or, with the same, with more coins; the device's own in doubt. It is never a mixture, but the
// tags always are the server's. The answer is one of the three maps; it is `mixed` when only the
// tags are new. What the other record alone has bought is up to the caller.
const ValueMap& mergeState(const ValueMap& local, const ValueMap& server, ValueMap& mixed);

// Equal but for what a value loses on its way to the backend and back: the width of a number and
// the fraction of a date's second.
bool compareValues(const Value& a, const Value& b);
