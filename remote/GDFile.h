#pragma once

#include <optional>
#include <string>

// One file to download.
struct GDFile {
    std::string path{}; // remote: "games/rudirav/symbols.png"
    std::string taskDescription{}; // what it is for, as progress texts show it
    std::optional<int> gameId{}; // the title that needs it
    bool isFullURL = false; // the path is an address
    bool isOutdated = false; // the device has an old copy, which may well have the same size
};
