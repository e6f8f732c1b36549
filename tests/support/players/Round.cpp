/*
 * Sums up and prints a finished round, and finds the amounts of pots in a title's stored state by
 * their keys.
 */
#include "tests/support/players/Round.h"

#include "base/Json.h"

#include <numeric>
#include <ostream>

std::int64_t Round::extraCoins() const
{
    // `accumulate` adds in the type of its start value, hence the 64-bit zero. Paid 150 with plays
    // of 30 and 20 leaves 100.
    return paid - std::accumulate(playWins.begin(), playWins.end(), std::int64_t{0});
}

std::ostream& operator<<(std::ostream& out, const Round& round)
{
    out << "the round of seed " << round.seed << " (bet " << round.bet << ", paid " << round.paid
        << "; plays won";
    for (const std::int64_t won : round.playWins)
        out << " " << won;
    std::string stored;
    valueToJSON(round.storedAfter, stored);
    return out << "; stored " << stored << ")";
}

bool isKeyOfPot(const std::string& key)
{
    return (key.starts_with("accumulated") && key.ends_with("credits")) || key.ends_with("_prize");
}

std::int64_t coinsInPots(const Value& stored)
{
    std::int64_t sum = 0;
    for (const auto& [key, value] : stored.asMap()) {
        if (!isKeyOfPot(key))
            continue;
        // A pot may be kept as one number or as a list. Both readings are added, which relies on
        // the one that doesn't fit giving nothing.
        sum += value.asInt64();
        for (const Value& pot : value.asList())
            sum += pot.asInt64();
    }
    return sum;
}
