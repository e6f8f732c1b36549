/*
 * Builds broken copies of a definition, each with one named harm. A collector walks down from the
 * top, asks at each value which harms suit its kind, and files those that change it as wounds, a
 * path plus the value to put there, under a name made of the path and the harm. Paths that differ
 * only in alike places share a name, so their wounds go into the same copy. At the end each name's
 * wounds are applied to a fresh copy, and a copy that equals an earlier one is dropped.
 */
#include "tests/titles/playthrough/Damages.h"

#include "base/Strings.h"

#include <algorithm>
#include <map>
#include <optional>

namespace {

using Path = std::vector<std::string>;
// By the name of the harm; nothing stands for a key that is missing.
using Harms = std::map<std::string, std::optional<Value>>;

const std::string alike = "*";

bool isNumber(const std::string& text)
{
    return !text.empty() && text.find_first_not_of("0123456789.-") == text.npos;
}

// "WILD:3" and "WILD#3" lose their weight, and a bare number is one.
std::string zeroed(const std::string& entry)
{
    const std::size_t cut = entry.find_last_of(":#");
    if (cut != entry.npos)
        return entry.substr(0, cut + 1) + "0";
    return isNumber(entry) ? "0" : entry;
}

template<class Entries, class Join>
void addShortened(const Entries& entries, Join join, Harms& harms)
{
    // With two entries the short list already is the first one alone, so the cut to one needs at
    // least three.
    if (entries.size() > 1)
        harms["short"] = join(Entries(entries.begin(), entries.end() - 1));
    if (entries.size() > 2)
        harms["cut to one"] = join(Entries{entries.front()});
}

Harms harmsToText(const std::string& text)
{
    const auto join = [](const auto& entries) { return componentsJoinedByString(entries, ","); };
    std::vector<std::string> entries = tokenize(text, ",");
    Harms harms{{"empty", ""}};
    addShortened(entries, join, harms);
    // Overwrites the entries, so the shortened texts have to be made first. "A:3,B,5" ends as
    // "A:0,B,0".
    std::ranges::transform(entries, entries.begin(), zeroed);
    harms["0"] = join(entries);
    return harms;
}

Harms harmsTo(const Value& value)
{
    switch (value.kind()) {
    case Value::Kind::Map: return {{"empty", ValueMap()}};
    case Value::Kind::String: return harmsToText(value.asString());
    case Value::Kind::Boolean: return {};
    case Value::Kind::List: {
        Harms harms{{"empty", ValueList()}};
        addShortened(
            value.asList(), [](const ValueList& entries) { return entries; }, harms);
        return harms;
    }
    default: return {{"0", 0}};
    }
}

// The path with a "*" for places in lists, numbers of reels, and names of prizes on the way.
Path kindOf(Path path)
{
    for (std::size_t step = 0; step < path.size(); ++step) {
        const bool isPrize = step >= 2 && step + 1 < path.size() && path[step - 2] == "paytable"
            && path[step] != "multipliers" && path[step] != "matchings";
        if (isPrize || isNumber(path[step]))
            path[step] = alike;
    }
    return path;
}

struct Wound {
    Path path;
    std::optional<Value> becomes;
};

void inflict(const Wound& wound, Value& definition)
{
    Value* place = &definition;
    for (const std::string& step : wound.path) {
        // Compared by address, because the same key may occur further up the path with equal text.
        if (!wound.becomes && &step == &wound.path.back())
            return void(place->editMap().erase(step));
        place = place->kind() == Value::Kind::List ? &place->editList()[utils::atoi(step)]
                                                   : &place->editMap()[step];
    }
    *place = *wound.becomes;
}

struct Collector {
    void walk(const Value& value, Path path)
    {
        path.emplace_back();
        for (const auto& [key, inner] : value.asMap()) {
            path.back() = key;
            note(path, "missing", std::nullopt);
            visit(inner, path);
        }
        for (int place = 0; const Value& inner : value.asList()) {
            path.back() = std::to_string(place++);
            visit(inner, path);
        }
    }

    void visit(const Value& value, const Path& path)
    {
        // Harm that leaves the value as it was, such as 0 for a 0, is left out.
        for (const auto& [harm, becomes] : harmsTo(value))
            if (*becomes != value)
                note(path, harm, becomes);
        walk(value, path);
    }

    void note(const Path& path, const std::string& harm, const std::optional<Value>& becomes)
    {
        const auto nameOf
            = [&](const Path& way) { return componentsJoinedByString(way, "/") + " " + harm; };
        const Path kind = kindOf(path);
        wounds[nameOf(kind)].push_back({path, becomes});
        if (eachAlone && kind != path)
            wounds[nameOf(path)].push_back({path, becomes});
    }

    bool eachAlone = false;
    std::map<std::string, std::vector<Wound>> wounds;
};

}

std::vector<Damage> damagesOf(const ValueMap& definition, bool eachAlone)
{
    Collector collector{eachAlone};
    // Starts with walk and not with visit, so the definition as a whole is never emptied.
    collector.walk(definition, {});
    std::vector<Damage> damages;
    for (const auto& [name, wounds] : collector.wounds) {
        Value damaged = definition;
        for (const Wound& wound : wounds)
            inflict(wound, damaged);
        // Names come sorted, and "*" sorts before digits and letters: where an alike place occurs
        // just once, harming it alone equals harming its kind, and the name with the "*" stays.
        if (std::ranges::count(damages, damaged.asMap(), &Damage::definition) == 0)
            damages.push_back({name, damaged.asMap()});
    }
    return damages;
}
