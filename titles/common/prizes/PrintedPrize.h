#pragma once

#include "slot/machine/definition/Draws.h"

#include <cstdint>

class Definition;

// What a symbol or a bonus cell can show, as a definition writes it.
struct PrintedPrize {
    enum Kind {
        credits, // "2.5": so many bets
        pot, // "J3" is pot 2, "J" pot 0
        multiplier, // "x2"
        word // any other, "ALL"
    };

    // Without the fraction; 0 unless it is credits.
    std::int64_t coins(std::int64_t bet) const;
    int number() const { return static_cast<int>(value); }

    Kind kind = credits;
    double value = 0;
    std::string text{};
};

using PrizeTable = Weighted<PrintedPrize>;

// What a title's tables may hold beside credits.
struct PrizeKinds {
    int pots = 0;
    bool multipliers = false;
    std::vector<std::string> words{};
};

// "prize:weight,prize:weight"; of the key, or of entries that the title has cut out of its value.
PrizeTable readPrizeTable(const Definition& definition, const std::string& key,
                          const PrizeKinds& allowed = {});
PrizeTable readPrizeTable(const Definition& definition, const std::string& key,
                          const std::vector<std::string>& entries, const PrizeKinds& allowed);
