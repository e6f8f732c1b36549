#pragma once

#include "base/Value.h"
#include "platform/android/UserDefaults.h"

#include <optional>
#include <vector>

// A list that the next run of the game finds again: a map for each entry, under one key of the user
// defaults. It is read when it is first needed.
//
// Nothing here writes a file. The list goes there together with the player's record, so that the
// two always agree.
template<class Entry>
class KeptList {
public:
    using Entries = std::vector<Entry>;

    KeptList(const char* key, Entry (*read)(const ValueMap&), ValueMap (*write)(const Entry&))
        : key(key), read(read), write(write)
    {
    }

    const Entries& entries() const { return loaded(); }

    // Keeps the `Entries` as the function leaves them.
    template<class Change>
    void change(const Change& apply)
    {
        apply(loaded());
        ValueList maps;
        for (const Entry& entry : loaded())
            maps.emplace_back(write(entry));
        userDefaults_SetValueForKey(key, maps);
    }

private:
    Entries& loaded() const
    {
        if (!list) {
            list.emplace();
            const Value stored = userDefaults_GetValueForKey(key);
            for (const Value& map : stored.asList())
                list->push_back(read(map.asMap()));
        }
        return *list;
    }

    const char* key;
    Entry (*read)(const ValueMap&);
    ValueMap (*write)(const Entry&);
    mutable std::optional<Entries> list;
};
