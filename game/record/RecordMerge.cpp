/*
 * Decides which of two records the player keeps, and compares values that may have been to the
 * backend and back. `mergeState` answers with a reference to one of its arguments, so all three
 * maps must outlive the use of the result.
 */
#include "game/record/RecordMerge.h"

#include "base/Lookup.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace {

std::int64_t amount(const ValueMap& record, const char* key)
{
    return valueOr(record, key, std::int64_t{0});
}

// Pairs compare by their first number and then by the second: 500 XP with 90 coins beats 500 with
// 80, but loses to 501 with none.
std::pair<std::int64_t, std::int64_t> wealth(const ValueMap& record)
{
    return {amount(record, "XP"), amount(record, "Money")};
}

bool isWhole(const Value& value)
{
    return value.kind() == Value::Kind::Byte || value.kind() == Value::Kind::Integer
        || value.kind() == Value::Kind::Int64;
}

bool isReal(const Value& value)
{
    return value.kind() == Value::Kind::Float || value.kind() == Value::Kind::Double;
}

}

const ValueMap& mergeState(const ValueMap& local, const ValueMap& server, ValueMap& mixed)
{
    // The comparison is strict, so a tie stays with the device. An empty server record can't win.
    if (!server.empty() && (local.empty() || wealth(server) > wealth(local)))
        return server;

    Value localTags;
    Value serverTags;
    const bool hasLocal = map_get(local, "Tags", localTags);
    const bool hasServer = map_get(server, "Tags", serverTags);
    // A record without tags differs from one with an empty list, so presence is compared as well.
    if (hasLocal == hasServer && localTags == serverTags)
        return local;
    mixed = local;
    if (hasServer)
        mixed["Tags"] = serverTags;
    else
        mixed.erase("Tags");
    return mixed;
}

bool compareValues(const Value& a, const Value& b)
{
    // Widths may differ within whole numbers and within real ones, but a whole 1 and a real 1.0
    // are unequal by their kinds.
    if (isWhole(a) && isWhole(b))
        return a.asInt64() == b.asInt64();
    if (isReal(a) && isReal(b))
        return a.asDouble() == b.asDouble();
    if (a.kind() != b.kind())
        return false;
    // 12.9 equals 12.0 here, but not 13.0.
    if (a.kind() == Value::Kind::Date)
        return std::floor(a.asDouble()) == std::floor(b.asDouble());
    if (a.kind() == Value::Kind::List)
        return std::ranges::equal(a.asList(), b.asList(), compareValues);
    // With equal sizes, finding each key of `a` in `b` proves that `b` has no others.
    if (a.kind() == Value::Kind::Map)
        return a.asMap().size() == b.asMap().size()
            && std::ranges::all_of(a.asMap(), [&b](const auto& entry) {
                   const auto other = b.asMap().find(entry.first);
                   return other != b.asMap().end() && compareValues(entry.second, other->second);
               });
    return a == b;
}
