#pragma once

#include <cstddef>
#include <cstdint>
#include <vector>

class Definition;

// What picking an item does. A definition writes "CC", "EB", "WA", "UP" and "JJ".
enum class ZDPickerItemKind { Continue, End, WinAll, LevelUp, Jackpot };

// What a picker's items hide.
struct PickerConfig {
    // "prizes" and "actions", for so many items. An unknown action repeats the one before it.
    static PickerConfig read(const Definition& bonus, std::size_t items);

    std::vector<std::int64_t> prizes; // in total bets
    std::vector<ZDPickerItemKind> actions;
};
