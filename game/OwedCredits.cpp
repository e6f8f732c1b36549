/*
 * Keeps the notes of owed coins in two lists, those of this run and those that an earlier run
 * left, and copies both to the user defaults after each change. The stored notes are read once,
 * before the first change, and all of them count as earlier ones.
 */
#include "game/OwedCredits.h"

#include "platform/android/UserDefaults.h"

#include <algorithm>
#include <utility>

namespace {

constexpr const char* storeKey = "OwedCredits";

}

void OwedCredits::add(const Owed& owed)
{
    read();
    current.push_back(owed);
    keep();
}

void OwedCredits::settle(const Owed& paid)
{
    read();
    // Removes a single note, so two equal debts have to be settled one by one.
    const auto note = std::ranges::find(current, paid);
    if (note == current.end())
        return;
    current.erase(note);
    keep();
}

void OwedCredits::forget(const std::string& source)
{
    read();
    if (std::erase_if(current, [&](const Owed& owed) { return owed.source == source; }) > 0)
        keep();
}

bool OwedCredits::owes(const std::string& source) const
{
    // Looks at this run's notes alone; those of an earlier run don't count.
    return std::ranges::any_of(current, [&](const Owed& owed) { return owed.source == source; });
}

std::optional<OwedCredits::Owed> OwedCredits::takeFromEarlierRun()
{
    read();
    if (earlier.empty())
        return {};
    const Owed owed = earlier.back();
    earlier.pop_back();
    keep();
    return owed;
}

void OwedCredits::forgetAll()
{
    // Marked as read, so that no later call brings stored notes back.
    isRead = true;
    earlier.clear();
    current.clear();
    keep();
}

void OwedCredits::read()
{
    if (std::exchange(isRead, true))
        return;
    const Value stored = userDefaults_GetValueForKey(storeKey);
    for (const Value& note : stored.asList()) {
        Owed owed{};
        map_get(note.asMap(), "Coins", owed.coins);
        map_get(note.asMap(), "Source", owed.source);
        earlier.push_back(owed);
    }
}

void OwedCredits::keep() const
{
    ValueList notes;
    // Earlier notes are written too, or the first new debt would wipe out those still unpaid.
    for (const auto* list : {&earlier, &current})
        for (const Owed& owed : *list)
            notes.push_back(ValueMap{{"Coins", owed.coins}, {"Source", owed.source}});
    userDefaults_SetValueForKey(storeKey, notes);
}
