/*
 * Keeps what the player is still owed in a KeptList, which gets two functions to turn a note into
 * a ValueMap and back. The number of a note isn't stored: add counts up from 1 in each run, and a
 * note that is read back gets -1. Lookups read the entries, and changes go through notes.change.
 */
#include "game/coins/OwedCredits.h"

#include "base/Lookup.h"

#include <algorithm>
#include <utility>

namespace {

using Owed = OwedCredits::Owed;
using Notes = std::vector<Owed>;

// Below every number that add gives, so it can't meet a note of this run. Taking it yields the
// first of the old notes.
constexpr int ofEarlierRun = -1; // the number that all of those share

Owed owedIn(const ValueMap& note)
{
    return {valueOr(note, "Coins", std::int64_t{0}), textOf(note, "Source"),
            valueOr(note, "Details", ValueMap()), ofEarlierRun};
}

ValueMap noteOf(const Owed& owed)
{
    return {{"Coins", owed.coins}, {"Source", owed.source}, {"Details", owed.details}};
}

}

OwedCredits::OwedCredits(): notes("OwedCredits", owedIn, noteOf) {}

int OwedCredits::add(Owed owed)
{
    owed.coins = std::max<std::int64_t>(owed.coins, 0); // a reward takes nothing
    owed.note = ++lastNote;
    notes.change([&owed](Notes& all) { all.push_back(std::move(owed)); });
    return lastNote;
}

const Owed* OwedCredits::find(int note) const
{
    const auto found = std::ranges::find(notes.entries(), note, &Owed::note);
    return found == notes.entries().end() ? nullptr : &*found;
}

void OwedCredits::change(int note, std::int64_t coins)
{
    // Without this look an unknown number would make the inner find return the end, which must not
    // be written to.
    if (find(note))
        notes.change([=](Notes& all) { std::ranges::find(all, note, &Owed::note)->coins = coins; });
}

std::optional<Owed> OwedCredits::take(int note)
{
    const Owed* const found = find(note);
    if (!found)
        return {};
    // Copied first, since the erase ends the entry that `found` points to.
    const Owed taken = *found;
    notes.change([note](Notes& all) { all.erase(std::ranges::find(all, note, &Owed::note)); });
    return taken;
}

bool OwedCredits::owes(const std::string& source, const ValueMap& details) const
{
    return std::ranges::any_of(notes.entries(), [&](const Owed& owed) {
        return owed.source == source && (details.empty() || owed.details == details);
    });
}

std::optional<Owed> OwedCredits::takeFromEarlierRun() { return take(ofEarlierRun); }

void OwedCredits::forgetAll()
{
    notes.change([](Notes& all) { all.clear(); });
}
