/*
 * Picks symbols by id or by name. The rules are alternatives, so one match is enough and a
 * selection with no rules takes nothing. `of` runs them over the slot's names, and the overload
 * with a title looks the name up first.
 */
#include "titles/common/symbols/WhichSymbols.h"

#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"

#include <algorithm>
#include <charconv>

bool WhichSymbols::takes(std::uint8_t id, const std::string& name) const
{
    using std::ranges::any_of;
    return std::ranges::count(ids, id) > 0 || std::ranges::count(named, name) > 0
        || any_of(startingWith, [&](const std::string& part) { return name.starts_with(part); })
        || any_of(endingWith, [&](const std::string& part) { return name.ends_with(part); })
        || any_of(containing,
                  [&](const std::string& part) { return name.find(part) != name.npos; });
}

bool WhichSymbols::takes(const ZDReelsNode& title, std::uint8_t id) const
{
    return takes(id, title.symbolName(id));
}

std::vector<std::uint8_t> WhichSymbols::of(const ZDReelsNode& title) const
{
    std::vector<std::uint8_t> taken;
    // The result has the order of `symbolNames`, which matters to callers that use just the first.
    for (const auto& [name, id] : title.getSlot()->symbolNames())
        if (takes(id, name))
            taken.push_back(id);
    return taken;
}

int numberInName(const ZDReelsNode& title, std::uint8_t symbol, const std::string& letters)
{
    const std::string name = title.symbolName(symbol);
    int number = 0;
    // "W10" with "W" gives 10, and "W10x" does too, since reading stops at the first character
    // that is no digit. "Wild" has no digits there, and a number too large for an int isn't
    // stored, so both leave 0.
    if (name.starts_with(letters))
        std::from_chars(name.data() + letters.size(), name.data() + name.size(), number);
    // `from_chars` accepts a minus sign, so "W-3" is raised to 0 here.
    return std::max(number, 0);
}
