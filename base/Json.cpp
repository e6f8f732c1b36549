/*
 * Translates between JSON and Value in both directions. Reading goes from the RapidJSON parser to
 * convert(), which calls itself through convertObject() and convertArray() for whatever is nested.
 * Writing goes from valueToJSON() through the writers of lists and maps and back to valueToJSON(),
 * all of them appending to the same text.
 */
#include "base/Json.h"

#include "base/Strings.h"

#include <cmath>
#include <optional>
#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

namespace {

// Nothing when the value is nested too deep.
std::optional<Value> convert(const rapidjson::Value& json, int depth);

// An empty optional isn't a none value: a JSON null stays in the map as none, while an element
// nested too deep makes every level above it give up, up to the root.
std::optional<Value> convertObject(const rapidjson::Value& json, int depth)
{
    ValueMap map;
    for (const auto& member : json.GetObject()) {
        auto value = convert(member.value, depth + 1);
        if (!value)
            return std::nullopt;
        // The length is passed along because a name may contain a zero character. Of two members
        // with the same name the later one stays.
        map.insert_or_assign({member.name.GetString(), member.name.GetStringLength()},
                             std::move(*value));
    }
    return map;
}

std::optional<Value> convertArray(const rapidjson::Value& json, int depth)
{
    ValueList list;
    list.reserve(json.Size());
    for (const auto& element : json.GetArray()) {
        auto value = convert(element, depth + 1);
        if (!value)
            return std::nullopt;
        list.push_back(std::move(*value));
    }
    return list;
}

std::optional<Value> convert(const rapidjson::Value& json, int depth)
{
    // This bounds the recursion. The root has depth 0 and each object or array adds one.
    if (depth > deepestNesting)
        return std::nullopt;
    if (json.IsObject())
        return convertObject(json, depth);
    if (json.IsArray())
        return convertArray(json, depth);
    if (json.IsString())
        return std::string(json.GetString(), json.GetStringLength());
    if (json.IsBool())
        return json.GetBool();
    // The narrowest type is asked first, since a small number answers yes to all three questions:
    // 5 becomes an int, 3'000'000'000 an Int64 and 1.5 a double.
    if (json.IsInt())
        return json.GetInt();
    if (json.IsInt64())
        return std::int64_t(json.GetInt64());
    if (json.IsNumber())
        return json.GetDouble();
    return Value();
}

void writeText(const std::string& text, std::string& out)
{
    rapidjson::StringBuffer quoted;
    rapidjson::Writer<rapidjson::StringBuffer> writer(quoted);
    writer.String(text.data(), static_cast<rapidjson::SizeType>(text.size()));
    out.append(quoted.GetString(), quoted.GetSize());
}

void writeReal(double number, std::string& out)
{
    // JSON has no way to write infinity or NaN.
    out += std::isfinite(number) ? decimalText(number, 6) : "null";
}

void writeList(const ValueList& list, std::string& out)
{
    out += '[';
    for (const Value& value : list) {
        // Compares addresses, not values: a later element that equals the first still needs its
        // comma.
        if (&value != &list.front())
            out += ',';
        valueToJSON(value, out);
    }
    out += ']';
}

template<class Map>
void writeMap(const Map& map, std::string& out)
{
    out += '{';
    const char* separator = "";
    for (const auto* entry : entriesInOrder(map)) {
        // Gives the empty text the first time and a comma from then on.
        out += std::exchange(separator, ",");
        // JSON keys must be texts. Going through Value lets one template serve both kinds of map:
        // the integer key 7 is written as "7" in quotes.
        writeText(Value(entry->first).asString(), out);
        out += ':';
        valueToJSON(entry->second, out);
    }
    out += '}';
}

}

ValueMap parseValueFromJsonString(const std::string& text)
{
    rapidjson::Document document;
    // The parser that keeps its own stack: an answer from outside may be nested without end.
    document.Parse<rapidjson::kParseIterativeFlag>(text.data(), text.size());
    return document.HasParseError() ? ValueMap() : parseValueFromJsonValue(document).asMap();
}

Value parseValueFromJsonValue(const rapidjson::Value& json)
{
    return convert(json, 0).value_or(Value());
}

void valueToJSON(const Value& value, std::string& out)
{
    switch (value.kind()) {
    case Value::Kind::None: out += "null"; return;
    case Value::Kind::Byte:
    case Value::Kind::Integer:
    case Value::Kind::Int64:
    case Value::Kind::Unsigned:
    // Booleans are written as 1 and 0, so they are read back as integers.
    case Value::Kind::Boolean: out += std::to_string(value.asInt64()); return;
    case Value::Kind::Float:
    case Value::Kind::Double:
    case Value::Kind::Date: return writeReal(value.asDouble(), out);
    case Value::Kind::String: return writeText(value.asString(), out);
    case Value::Kind::List: return writeList(value.asList(), out);
    case Value::Kind::Map: return writeMap(value.asMap(), out);
    case Value::Kind::IntMap: return writeMap(value.asIntMap(), out);
    }
}
