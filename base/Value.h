#pragma once

#include <compare>
#include <cstdint>
#include <string>
#include <unordered_map>
#include <variant>
#include <vector>

class Value;
using ValueList = std::vector<Value>;
using ValueMap = std::unordered_map<std::string, Value>;
using IntValueMap = std::unordered_map<int, Value>;

// Lists and maps inside each other, as deep as a text from outside may stack them: whatever walks
// a value calls itself for each level.
constexpr int deepestNesting = 100;

// A moment: seconds since 1970-01-01 UTC.
struct DateTime {
    double seconds = 0;
    auto operator<=>(const DateTime&) const = default;
};

// "2026-12-26T08:05:00.250Z"
std::string dateText(DateTime date);
// The moment of such a text, with or without its milliseconds; 1970-01-01 for any other text.
DateTime dateFromText(const std::string& text);

// One value of any kind that a definition, a tuning file, the player record or the backend can
// hold. Reading never fails: every "as" operation converts by one set of rules, so that a number
// written as text is still a number.
class Value {
public:
    // In the order of the variant below.
    enum class Kind {
        None,
        Byte,
        Integer,
        Int64,
        Unsigned,
        Float,
        Double,
        Date,
        Boolean,
        String,
        List,
        Map,
        IntMap
    };

    Value();
    Value(std::uint8_t value);
    Value(int value);
    Value(std::int64_t value);
    Value(long long value);
    Value(std::uint32_t value);
    Value(float value);
    Value(double value);
    Value(DateTime value);
    Value(bool value);
    Value(std::string value);
    Value(const char* value);
    Value(ValueList value);
    Value(ValueMap value);
    Value(IntValueMap value);
    // A pointer is no boolean.
    Value(const void*) = delete;

    // None of these stands here in full: every source of the game would pay for the variant.
    Value(const Value& other);
    Value(Value&& other) noexcept;
    Value& operator=(const Value& other);
    Value& operator=(Value&& other) noexcept;
    ~Value();

    Kind kind() const { return static_cast<Kind>(held.index()); }
    bool isNone() const { return kind() == Kind::None; }

    // Numbers convert between kinds and lose their fraction toward zero, a number that does not
    // fit takes the nearest that does; true is 1; text counts by its leading decimal number; a
    // date by its seconds; a list or map is 0.
    std::uint8_t asByte() const;
    int asInt() const;
    std::int64_t asInt64() const;
    std::uint32_t asUnsigned() const;
    float asFloat() const;
    double asDouble() const;
    DateTime asDate() const { return {asDouble()}; }

    // False only for nothing, 0, "0", "false", a list and a map.
    bool asBool() const;

    // Whole numbers in plain digits, a float with 7 and a double with 16 digits after the point,
    // "true" or "false", a date in its text form; "" for nothing, a list and a map.
    std::string asString() const;

    // Empty when the value is of another kind. One that is about to go gives its content away, so
    // that a loop over the answer of a function has something to go over.
    const ValueList& asList() const&;
    const ValueMap& asMap() const&;
    const IntValueMap& asIntMap() const&;
    ValueList asList() &&;
    ValueMap asMap() &&;
    IntValueMap asIntMap() &&;

    // To write into the list or map in place; a value of another kind becomes an empty one first.
    ValueList& editList();
    ValueMap& editMap();

    // Equal in kind and content: the integer 5 is not the double 5.
    bool operator==(const Value& other) const;

private:
    std::variant<std::monostate, std::uint8_t, int, std::int64_t, std::uint32_t, float, double,
                 DateTime, bool, std::string, ValueList, ValueMap, IntValueMap>
        held;
};

// The entries of a map by their keys, for texts that must come out the same every time.
std::vector<const ValueMap::value_type*> entriesInOrder(const ValueMap& map);
std::vector<const IntValueMap::value_type*> entriesInOrder(const IntValueMap& map);

// The value of a key that must be there; throws std::out_of_range when it is not.
const Value& required(const ValueMap& map, const std::string& key);

// Copies the value under a key into `out`, converted to its type, and leaves `out` as it is when
// the key is missing. True when the key was found. The lists of numbers and texts are read from
// comma-separated text.
bool map_get(const ValueMap& map, const std::string& key, int& out);
bool map_get(const ValueMap& map, const std::string& key, std::int64_t& out);
bool map_get(const ValueMap& map, const std::string& key, float& out);
bool map_get(const ValueMap& map, const std::string& key, double& out);
bool map_get(const ValueMap& map, const std::string& key, bool& out);
bool map_get(const ValueMap& map, const std::string& key, DateTime& out);
bool map_get(const ValueMap& map, const std::string& key, std::string& out);
bool map_get(const ValueMap& map, const std::string& key, Value& out);
bool map_get(const ValueMap& map, const std::string& key, ValueMap& out);
bool map_get(const ValueMap& map, const std::string& key, ValueList& out);
bool map_get(const ValueMap& map, const std::string& key, std::vector<int>& out);
bool map_get(const ValueMap& map, const std::string& key, std::vector<std::int64_t>& out);
bool map_get(const ValueMap& map, const std::string& key, std::vector<float>& out);
bool map_get(const ValueMap& map, const std::string& key, std::vector<std::string>& out);
