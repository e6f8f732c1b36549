#pragma once

#include "base/Value.h"
#include "slot/machine/definition/Draws.h"

#include <cstdint>
#include <limits>
#include <map>
#include <optional>
#include <string>
#include <vector>

// A title's definition, or a map in it, as the title reads its own keys. Definitions come by
// download, so every value is checked here, once, while the machine is being set up. What can't be
// played throws std::out_of_range with the name of the key: the machine logs that and doesn't open.
class Definition {
public:
    using SymbolNames = std::map<std::string, std::uint8_t>;
    struct Range {
        std::int64_t least = 0;
        std::int64_t most = std::numeric_limits<int>::max();
    };
    static constexpr Range notNegative{0, std::numeric_limits<int>::max()};
    static constexpr Range positive{1, std::numeric_limits<int>::max()};

    Definition(ValueMap values, SymbolNames symbols, std::string path = {});

    bool has(const std::string& key) const { return held.contains(key); }
    const ValueMap& values() const { return held; }
    // The map under a key; an empty one when it is missing.
    Definition part(const std::string& key) const;

    // The key must be there.
    int whole(const std::string& key, Range range) const;
    double real(const std::string& key) const; // finite and not negative
    std::string text(const std::string& key) const;
    std::uint8_t symbol(const std::string& key) const; // by its name
    // It may be missing.
    int wholeOr(const std::string& key, int otherwise, Range range = notNegative) const;
    double realOr(const std::string& key, double otherwise) const;

    // A list, or a text with commas, without empty entries. So many entries must be there.
    std::vector<std::string> list(const std::string& key, std::size_t least = 0) const;
    std::vector<std::uint8_t> symbols(const std::string& key, std::size_t least = 0) const;
    std::vector<std::int64_t> wholes(const std::string& key) const; // not negative
    // Exactly so many: what is missing counts 0, what is too much is ignored.
    std::vector<std::int64_t> wholes(const std::string& key, std::size_t count) const;
    std::vector<double> reals(const std::string& key, std::size_t count) const;

    // "value:weight,value:weight", with a weight above 0 among them.
    Weighted<std::string> weighted(const std::string& key, char separator = ':') const;
    Weighted<std::int64_t> weightedWholes(const std::string& key, char separator = ':') const;
    Weighted<std::uint8_t> weightedSymbols(const std::string& key, char separator = ':') const;
    // The same of entries that the title has cut out of the key's value itself.
    Weighted<std::string> weighted(const std::string& key, const std::vector<std::string>& entries,
                                   char separator = ':') const;

    const SymbolNames& symbolNames() const { return names; }
    // The name stood under that key.
    std::uint8_t symbolNamed(const std::string& name, const std::string& key) const;

    // For a title's own conditions: `require(prizes.size() == 8, "WoFPrizes", "needs 8 entries")`.
    void require(bool holds, const std::string& key, const std::string& otherwise) const;
    [[noreturn]] void refuse(const std::string& key, const std::string& why) const;

private:
    const Value& at(const std::string& key) const;
    double checkedReal(const std::string& key, double value) const;
    std::int64_t checkedWhole(const std::string& key, const std::string& text) const;

    ValueMap held;
    SymbolNames names;
    std::string path;
};
