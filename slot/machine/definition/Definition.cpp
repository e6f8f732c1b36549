/*
 * Reads typed settings by key and refuses bad ones: a failed check throws `std::out_of_range` with
 * the path and the key. The readers of single values, lists and weighted tables all fetch through
 * `at` and check through `require`. The `Or` forms fall back only when a key is missing, so a bad
 * value still throws. `part` steps into a nested map and lengthens the path, so that a message
 * names the whole place.
 */
#include "slot/machine/definition/Definition.h"

#include "base/Strings.h"

#include <algorithm>
#include <cmath>
#include <numeric>
#include <stdexcept>

Definition::Definition(ValueMap values, SymbolNames symbols, std::string path)
    : held(std::move(values)), names(std::move(symbols)), path(std::move(path))
{
}

Definition Definition::part(const std::string& key) const
{
    // A missing key gives an empty part and no error; only a required value read from it throws,
    // for example with "pots/size" is missing.
    return {has(key) ? at(key).asMap() : ValueMap(), names, path + key + "/"};
}

int Definition::whole(const std::string& key, Range range) const
{
    // Compared in 64 bits before it is narrowed, so that a huge value is refused and can't wrap
    // around into the range.
    const std::int64_t value = at(key).asInt64();
    require(value >= range.least && value <= range.most, key,
            "isn't between " + std::to_string(range.least) + " and " + std::to_string(range.most));
    return static_cast<int>(value);
}

double Definition::real(const std::string& key) const
{
    return checkedReal(key, at(key).asDouble());
}

std::string Definition::text(const std::string& key) const { return at(key).asString(); }

std::uint8_t Definition::symbol(const std::string& key) const
{
    return symbolNamed(text(key), key);
}

int Definition::wholeOr(const std::string& key, int otherwise, Range range) const
{
    return has(key) ? whole(key, range) : otherwise;
}

double Definition::realOr(const std::string& key, double otherwise) const
{
    return has(key) ? real(key) : otherwise;
}

std::vector<std::string> Definition::list(const std::string& key, std::size_t least) const
{
    std::vector<std::string> entries;
    if (has(key)) {
        // The setting may be one text with commas or a list of values; both are gathered into the
        // same entries.
        entries = tokenize(text(key), ",");
        for (const Value& entry : at(key).asList())
            entries.push_back(entry.asString());
    }
    std::ranges::transform(entries, entries.begin(), trimmed);
    // Blank entries go before the count is checked: "A, ,B" leaves two, so a `least` of 3 refuses
    // it. With a `least` of 0 a missing key gives an empty list.
    std::erase(entries, "");
    require(entries.size() >= least, key, "needs " + std::to_string(least) + " or more entries");
    return entries;
}

std::vector<std::uint8_t> Definition::symbols(const std::string& key, std::size_t least) const
{
    std::vector<std::uint8_t> ids;
    for (const std::string& name : list(key, least))
        ids.push_back(symbolNamed(name, key));
    return ids;
}

std::vector<std::int64_t> Definition::wholes(const std::string& key) const
{
    std::vector<std::int64_t> numbers;
    for (const std::string& entry : list(key))
        numbers.push_back(checkedWhole(key, entry));
    return numbers;
}

std::vector<std::int64_t> Definition::wholes(const std::string& key, std::size_t count) const
{
    std::vector<std::int64_t> numbers = wholes(key);
    // Exactly `count` numbers come back: "5,7" with a count of 4 gives 5, 7, 0, 0, and surplus
    // numbers are dropped without an error.
    numbers.resize(count);
    return numbers;
}

std::vector<double> Definition::reals(const std::string& key, std::size_t count) const
{
    std::vector<double> numbers;
    for (const std::string& entry : list(key))
        numbers.push_back(checkedReal(key, utils::atof(entry)));
    numbers.resize(count);
    return numbers;
}

Weighted<std::string> Definition::weighted(const std::string& key, char separator) const
{
    return weighted(key, list(key, 1), separator);
}

Weighted<std::string> Definition::weighted(const std::string& key,
                                           const std::vector<std::string>& entries,
                                           char separator) const
{
    Weighted<std::string> table;
    for (const std::string& entry : entries) {
        // Cuts at the last separator, so the value may contain it too: with a colon, "a:b:3" is
        // "a:b" with the weight 3. An entry that starts with its only separator has no value and
        // is refused.
        const std::size_t cut = entry.rfind(separator);
        require(cut != std::string::npos && cut > 0, key,
                "needs a value and a weight in \"" + entry + "\"");
        table.values.emplace_back(trimmed(entry.substr(0, cut)));
        table.weights.push_back(checkedReal(key, utils::atof(entry.substr(cut + 1))));
    }
    // Single weights may be 0, but not all of them, which also rules out an empty table. The sum
    // is checked for being finite, since large weights can overflow together.
    const double sum = std::accumulate(table.weights.begin(), table.weights.end(), 0.0);
    require(checkedReal(key, sum) > 0, key, "has no weight above 0");
    return table;
}

Weighted<std::int64_t> Definition::weightedWholes(const std::string& key, char separator) const
{
    return weighted(key, separator).map([&](const std::string& value) {
        return checkedWhole(key, value);
    });
}

Weighted<std::uint8_t> Definition::weightedSymbols(const std::string& key, char separator) const
{
    return weighted(key, separator).map([&](const std::string& name) {
        return symbolNamed(name, key);
    });
}

std::uint8_t Definition::symbolNamed(const std::string& name, const std::string& key) const
{
    const auto found = names.find(name);
    // Checked before `found` is used, as `require` throws and the end iterator is never read.
    require(found != names.end(), key, "names the unknown symbol \"" + name + "\"");
    return found->second;
}

void Definition::require(bool holds, const std::string& key, const std::string& otherwise) const
{
    if (!holds)
        refuse(key, otherwise);
}

void Definition::refuse(const std::string& key, const std::string& why) const
{
    throw std::out_of_range("\"" + path + key + "\" " + why);
}

const Value& Definition::at(const std::string& key) const
{
    // Gives a missing key a message with its full path, before `held.at` is reached.
    require(has(key), key, "is missing");
    return held.at(key);
}

double Definition::checkedReal(const std::string& key, double value) const
{
    // NaN and infinity are refused along with negative numbers; 0 passes.
    require(std::isfinite(value) && value >= 0, key, "has a number that is negative or too large");
    return value;
}

// Small enough to be multiplied by any bet.
std::int64_t Definition::checkedWhole(const std::string& key, const std::string& text) const
{
    const std::int64_t value = utils::atoll(text);
    require(value >= notNegative.least && value <= notNegative.most, key,
            "has a number that is negative or too large");
    return value;
}
