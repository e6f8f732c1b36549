#pragma once

#include <cstdint>
#include <string>
#include <vector>

class ZDReelsNode;

// The symbols that pass any of the lists. With none filled in, no symbol.
struct WhichSymbols {
    std::vector<std::uint8_t> ids{};
    // By their names in the definition.
    std::vector<std::string> named{};
    std::vector<std::string> startingWith{};
    std::vector<std::string> endingWith{};
    std::vector<std::string> containing{};

    bool takes(std::uint8_t id, const std::string& name) const;
    bool takes(const ZDReelsNode& title, std::uint8_t id) const;
    // Those that the title's definition names, in the order of their names.
    std::vector<std::uint8_t> of(const ZDReelsNode& title) const;
};

// The number that follows these letters at the start of a symbol's name: 10 of "W10". 0 for a name
// of another kind.
int numberInName(const ZDReelsNode& title, std::uint8_t symbol, const std::string& letters);
