#pragma once

#include <cstdint>
#include <optional>
#include <string>

// What most files are for, as progress texts show it.
constexpr const char* miscellaneous = "miscellaneous";

// One file to download.
struct GDFile {
    std::string path{}; // remote: "games/rudirav/symbols.png"
    std::string taskDescription{}; // what it is for
    std::optional<int> gameId{}; // the title that needs it
    bool isFullURL = false; // the path is an address
    // When it was corrected, in seconds since 1970: the device has an older copy, which may well
    // have the same size. 0 for a file that it hasn't.
    std::int64_t correctedOn = 0;
};
