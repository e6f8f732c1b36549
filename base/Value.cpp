/*
 * Converts, compares and looks up values held in one variant. Most number conversions run through
 * `asDouble` and `asInt64`, and the narrower whole kinds clamp the 64-bit result, so a change to
 * either reaches the others. The `map_get` overloads share two helpers that find the key, convert
 * the value and only then write the output. Dates are seconds in a double and become text and back
 * by calendar arithmetic. A value of an unsuitable kind reads as 0, an empty text or an empty
 * container.
 */
#include "base/Value.h"

#include "base/MissingKey.h"
#include "base/Strings.h"

#include <algorithm>
#include <chrono>
#include <cmath>
#include <cstdio>
#include <limits>
#include <stdexcept>

namespace {

// Casting a double outside the range of the target is undefined, so both ends are handled before
// the cast. The highest 64-bit integer has no exact double and rounds up to 2^63, which is why the
// comparison must include equality. NaN would slip past both comparisons and is caught first.
template<class Result>
Result nearest(double number)
{
    if (std::isnan(number))
        return 0;
    constexpr auto lowest = std::numeric_limits<Result>::lowest();
    constexpr auto highest = std::numeric_limits<Result>::max();
    if (number <= static_cast<double>(lowest))
        return lowest;
    if (number >= static_cast<double>(highest))
        return highest;
    return static_cast<Result>(number);
}

// Clamps instead of cutting off bits: as a byte, 300 becomes 255 and -5 becomes 0.
template<class Result>
Result nearest(std::int64_t number)
{
    return static_cast<Result>(std::clamp<std::int64_t>(
        number, std::numeric_limits<Result>::lowest(), std::numeric_limits<Result>::max()));
}

// The shared lookup behind the `map_get` overloads. `out` is assigned only once the key is found,
// which lets callers put a default into it beforehand.
template<class T, class Convert>
bool copyUnder(const ValueMap& map, const std::string& key, T& out, Convert convert)
{
    const auto found = map.find(key);
    if (found == map.end())
        return false;
    out = convert(found->second);
    return true;
}

// Splits the value's text form at commas and converts each piece. The pieces collect in a new
// vector, so the old content of `out` is replaced, not extended. An empty text is still one piece,
// so a list of numbers gets a single 0 from it.
template<class T, class Convert>
bool copyPieces(const ValueMap& map, const std::string& key, std::vector<T>& out, Convert convert)
{
    return copyUnder(map, key, out, [&](const Value& value) {
        std::vector<T> converted;
        for (const std::string& piece : tokenize(value.asString(), ","))
            converted.push_back(convert(piece));
        return converted;
    });
}

// Sorts pointers instead of copying entries. They point into the map, so they must not outlive it
// or an entry that is erased.
template<class Map>
std::vector<const typename Map::value_type*> byKey(const Map& map)
{
    std::vector<const typename Map::value_type*> entries;
    for (const auto& entry : map)
        entries.push_back(&entry);
    // The explicit reference type keeps the projection from copying a key at each comparison.
    std::ranges::sort(
        entries, {}, [](const auto* entry) -> const auto& { return entry->first; });
    return entries;
}

}

Value::Value() = default;
Value::Value(std::uint8_t value): held(value) {}
Value::Value(int value): held(value) {}
Value::Value(std::int64_t value): held(value) {}
Value::Value(long long value): held(static_cast<std::int64_t>(value)) {}
Value::Value(std::uint32_t value): held(value) {}
Value::Value(float value): held(value) {}
Value::Value(double value): held(value) {}
Value::Value(DateTime value): held(value) {}
Value::Value(bool value): held(value) {}
Value::Value(std::string value): held(std::move(value)) {}
// Building a `std::string` from a null pointer is undefined, so null becomes an empty text.
Value::Value(const char* value): held(std::string(value ? value : "")) {}
Value::Value(ValueList value): held(std::move(value)) {}
Value::Value(ValueMap value): held(std::move(value)) {}
Value::Value(IntValueMap value): held(std::move(value)) {}

Value::Value(const Value& other) = default;
Value::Value(Value&& other) noexcept = default;
Value& Value::operator=(const Value& other) = default;
Value& Value::operator=(Value&& other) noexcept = default;
Value::~Value() = default;

double Value::asDouble() const
{
    switch (kind()) {
    case Kind::Byte: return std::get<std::uint8_t>(held);
    case Kind::Integer: return std::get<int>(held);
    // Beyond 2^53 a double can't hold each whole number, so this may round; `asInt64` avoids the
    // detour.
    case Kind::Int64: return static_cast<double>(std::get<std::int64_t>(held));
    case Kind::Unsigned: return std::get<std::uint32_t>(held);
    case Kind::Float: return std::get<float>(held);
    case Kind::Double: return std::get<double>(held);
    case Kind::Date: return std::get<DateTime>(held).seconds;
    case Kind::Boolean: return std::get<bool>(held);
    case Kind::String: return utils::atof(std::get<std::string>(held));
    default: return 0;
    }
}

// 64-bit integers and texts are read directly, because a double would turn 9007199254740993 into
// 9007199254740992. The other number kinds of up to 32 bits fit a double exactly. A text is read
// as a whole number here and stops at the first other character: "1e3" gives 1, while `asDouble`
// gives 1000.
std::int64_t Value::asInt64() const
{
    if (kind() == Kind::Int64)
        return std::get<std::int64_t>(held);
    if (kind() == Kind::String)
        return utils::atoll(std::get<std::string>(held));
    return nearest<std::int64_t>(asDouble());
}

// Narrowing happens in two steps, first to 64 bits and then to the target, so the text "300" gives
// 255.
std::uint8_t Value::asByte() const { return nearest<std::uint8_t>(asInt64()); }
int Value::asInt() const { return nearest<int>(asInt64()); }
std::uint32_t Value::asUnsigned() const { return nearest<std::uint32_t>(asInt64()); }
float Value::asFloat() const
{
    return kind() == Kind::Float ? std::get<float>(held) : static_cast<float>(asDouble());
}

// Texts are compared as a whole and not read as numbers, so "0.0" and an empty text count as true.
bool Value::asBool() const
{
    if (kind() != Kind::String)
        return asDouble() != 0;
    const std::string& text = std::get<std::string>(held);
    return text != "0" && text != "false";
}

std::string Value::asString() const
{
    switch (kind()) {
    case Kind::Byte:
    case Kind::Integer:
    case Kind::Int64:
    case Kind::Unsigned: return std::to_string(asInt64());
    // Trailing zeros stay: a float of 2.5 gives "2.5000000".
    case Kind::Float: return decimalText(std::get<float>(held), 7);
    case Kind::Double: return decimalText(std::get<double>(held), 16);
    case Kind::Date: return dateText(std::get<DateTime>(held));
    case Kind::Boolean: return std::get<bool>(held) ? "true" : "false";
    case Kind::String: return std::get<std::string>(held);
    default: return {};
    }
}

namespace {

// Returns a reference into the variant, or to one static empty object per content type, so that
// the reference stays valid when the kind doesn't match.
template<class Content, class Held>
const Content& contentOf(const Held& held)
{
    static const Content none;
    const auto* const content = std::get_if<Content>(&held);
    return content ? *content : none;
}

// Moves the content out for the rvalue overloads. The value keeps its kind, but what it held has
// been moved from.
template<class Content, class Held>
Content contentTakenFrom(Held& held)
{
    auto* const content = std::get_if<Content>(&held);
    return content ? std::move(*content) : Content();
}

}

const ValueList& Value::asList() const& { return contentOf<ValueList>(held); }
const ValueMap& Value::asMap() const& { return contentOf<ValueMap>(held); }
const IntValueMap& Value::asIntMap() const& { return contentOf<IntValueMap>(held); }
ValueList Value::asList() && { return contentTakenFrom<ValueList>(held); }
ValueMap Value::asMap() && { return contentTakenFrom<ValueMap>(held); }
IntValueMap Value::asIntMap() && { return contentTakenFrom<IntValueMap>(held); }

// `emplace` destroys whatever the value held before, so references to the former content end here.
// An existing list is returned with its elements intact.
ValueList& Value::editList()
{
    return kind() == Kind::List ? std::get<ValueList>(held) : held.emplace<ValueList>();
}

ValueMap& Value::editMap()
{
    return kind() == Kind::Map ? std::get<ValueMap>(held) : held.emplace<ValueMap>();
}

std::vector<const ValueMap::value_type*> entriesInOrder(const ValueMap& map) { return byKey(map); }

std::vector<const IntValueMap::value_type*> entriesInOrder(const IntValueMap& map)
{
    return byKey(map);
}

bool Value::operator==(const Value& other) const { return held == other.held; }

std::string dateText(DateTime date)
{
    // Rounding comes before the split into fields, so that a fraction can carry: 59.9996 seconds
    // becomes 00:01:00.000 and not a 59th second with 1000 milliseconds.
    const double milliseconds = std::floor(date.seconds * 1000 + 0.5);
    // The negated form also catches NaN, for which each comparison is false. The limit is about
    // 7900 years either side of 1970, which keeps the year within four digits and the cast below
    // within range.
    if (!(std::abs(milliseconds) < 2.5e14))
        return "1970-01-01T00:00:00.000Z";
    const std::chrono::sys_time<std::chrono::milliseconds> moment(
        std::chrono::milliseconds(static_cast<std::int64_t>(milliseconds)));
    // `floor` goes to the earlier midnight even before 1970, so the time of day is never negative:
    // -1 second gives 1969-12-31T23:59:59.000Z.
    const auto midnight = std::chrono::floor<std::chrono::days>(moment);
    const std::chrono::year_month_day day(midnight);
    const std::chrono::hh_mm_ss time(moment - midnight);

    char text[64];
    std::snprintf(
        text, sizeof text, "%04d-%02u-%02uT%02d:%02d:%02d.%03dZ", static_cast<int>(day.year()),
        static_cast<unsigned>(day.month()), static_cast<unsigned>(day.day()),
        static_cast<int>(time.hours().count()), static_cast<int>(time.minutes().count()),
        static_cast<int>(time.seconds().count()), static_cast<int>(time.subseconds().count()));
    return text;
}

DateTime dateFromText(const std::string& text)
{
    int year = 0;
    int month = 0;
    int day = 0;
    int hours = 0;
    int minutes = 0;
    int seconds = 0;
    int milliseconds = 0;
    // Counts the fields that were read: seven with milliseconds, six without, in which case
    // `milliseconds` keeps its 0.
    const int read = std::sscanf(text.c_str(), "%5d-%2d-%2dT%2d:%2d:%2d.%3dZ", &year, &month, &day,
                                 &hours, &minutes, &seconds, &milliseconds);
    const std::chrono::year_month_day date(std::chrono::year(year),
                                           std::chrono::month(static_cast<unsigned>(month)),
                                           std::chrono::day(static_cast<unsigned>(day)));
    // `ok` refuses days that the calendar lacks, such as 30 February, before the date is converted
    // to a day count.
    if (read < 6 || !date.ok())
        return {};
    // Counts whole days from 1970-01-01, negative before it. 1970-01-02T01:00:00Z gives 1 * 86400
    // + 3600 = 90000.
    const double days = std::chrono::sys_days(date).time_since_epoch().count();
    return {days * 86400 + hours * 3600 + minutes * 60 + seconds + milliseconds / 1000.0};
}

// The reference points into the map and lasts only as long as the entry does.
const Value& required(const ValueMap& map, const std::string& key)
{
    const auto found = map.find(key);
    if (found == map.end())
        throw MissingKey("unordered_map::at: key not found", key);
    return found->second;
}

bool map_get(const ValueMap& map, const std::string& key, int& out)
{
    return copyUnder(map, key, out, [](const Value& value) { return value.asInt(); });
}

bool map_get(const ValueMap& map, const std::string& key, std::int64_t& out)
{
    return copyUnder(map, key, out, [](const Value& value) { return value.asInt64(); });
}

bool map_get(const ValueMap& map, const std::string& key, float& out)
{
    return copyUnder(map, key, out, [](const Value& value) { return value.asFloat(); });
}

bool map_get(const ValueMap& map, const std::string& key, double& out)
{
    return copyUnder(map, key, out, [](const Value& value) { return value.asDouble(); });
}

bool map_get(const ValueMap& map, const std::string& key, bool& out)
{
    return copyUnder(map, key, out, [](const Value& value) { return value.asBool(); });
}

bool map_get(const ValueMap& map, const std::string& key, DateTime& out)
{
    return copyUnder(map, key, out, [](const Value& value) { return value.asDate(); });
}

bool map_get(const ValueMap& map, const std::string& key, std::string& out)
{
    return copyUnder(map, key, out, [](const Value& value) { return value.asString(); });
}

bool map_get(const ValueMap& map, const std::string& key, Value& out)
{
    return copyUnder(map, key, out, [](const Value& value) { return value; });
}

// The lambda returns by value, so the nested map is copied in full before `out` is replaced. A
// value of another kind leaves `out` empty, and the result is still true.
bool map_get(const ValueMap& map, const std::string& key, ValueMap& out)
{
    return copyUnder(map, key, out, [](const Value& value) { return value.asMap(); });
}

bool map_get(const ValueMap& map, const std::string& key, ValueList& out)
{
    return copyUnder(map, key, out, [](const Value& value) { return value.asList(); });
}

// Each piece becomes a temporary text value, so the usual conversion rules apply: "1, 2,x" gives
// 1, 2 and 0.
bool map_get(const ValueMap& map, const std::string& key, std::vector<int>& out)
{
    return copyPieces(map, key, out, [](const Value& piece) { return piece.asInt(); });
}

bool map_get(const ValueMap& map, const std::string& key, std::vector<std::int64_t>& out)
{
    return copyPieces(map, key, out, [](const Value& piece) { return piece.asInt64(); });
}

bool map_get(const ValueMap& map, const std::string& key, std::vector<float>& out)
{
    return copyPieces(map, key, out, [](const Value& piece) { return piece.asFloat(); });
}

// Pieces are kept exactly as split, blanks around them included.
bool map_get(const ValueMap& map, const std::string& key, std::vector<std::string>& out)
{
    return copyPieces(map, key, out, [](const std::string& piece) { return piece; });
}
