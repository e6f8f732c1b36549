#include "game/coins/OwedCredits.h"

#include "platform/android/UserDefaults.h"

#include <algorithm>
#include <ranges>
#include <utility>

namespace {

constexpr const char* storeKey = "OwedCredits";

}

int OwedCredits::add(const Owed& owed)
{
    read();
    current.emplace(++lastNote, owed);
    keep();
    return lastNote;
}

const OwedCredits::Owed* OwedCredits::find(int note) const
{
    const auto found = current.find(note);
    return found == current.end() ? nullptr : &found->second;
}

void OwedCredits::change(int note, std::int64_t coins)
{
    if (!current.contains(note))
        return;
    current.at(note).coins = coins;
    keep();
}

std::optional<OwedCredits::Owed> OwedCredits::take(int note)
{
    auto taken = current.extract(note);
    if (!taken)
        return {};
    keep();
    return std::move(taken.mapped());
}

bool OwedCredits::owes(const std::string& source) const
{
    return std::ranges::any_of(current,
                               [&](const auto& note) { return note.second.source == source; });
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
        map_get(note.asMap(), "Details", owed.details);
        earlier.push_back(owed);
    }
}

void OwedCredits::keep() const
{
    ValueList notes;
    const auto write = [&](const Owed& owed) {
        notes.push_back(
            ValueMap{{"Coins", owed.coins}, {"Source", owed.source}, {"Details", owed.details}});
    };
    std::ranges::for_each(earlier, write);
    std::ranges::for_each(current | std::views::values, write);
    userDefaults_SetValueForKey(storeKey, notes);
}
