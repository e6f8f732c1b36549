/*
 * Reads the prizes that a definition writes as weighted texts, and works out the coins of those
 * that are credits. `readPrizeTable` has the definition split prizes from weights, then passes
 * each text to `prizeOf`; a text that gives no prize there fails the requirement for its key.
 */
#include "titles/common/prizes/PrintedPrize.h"

#include "base/Strings.h"
#include "slot/machine/definition/Definition.h"

#include <algorithm>

namespace {

constexpr double largestValue = 1e6;

std::optional<PrintedPrize> prizeOf(const std::string& text, const PrizeKinds& allowed)
{
    // The title's words are looked up first, so a word that begins with "J" or "x" is still taken
    // as a word.
    if (std::ranges::find(allowed.words, text) != allowed.words.end())
        return PrintedPrize{PrintedPrize::word, 0, text};
    const bool isPot = text.starts_with('J');
    const bool isMultiplier = text.starts_with('x');
    // A leading letter is cut off, since true counts as 1 in `substr`. "J3" leaves "3" and becomes
    // pot 2, which needs `pots` of 3 or more; a bare "J" is read as "J1", pot 0.
    const std::string digits = text == "J" ? "1" : text.substr(isPot || isMultiplier);
    const double value = utils::atof(digits);
    // Just digits and points may remain, which refuses signs, exponents and trailing letters such
    // as "2a".
    if (digits.empty() || digits.find_first_not_of("0123456789.") != digits.npos
        || value > largestValue)
        return {};
    if (isPot && value >= 1 && value <= allowed.pots)
        return PrintedPrize{PrintedPrize::pot, value - 1, text};
    if (isMultiplier && value >= 1 && allowed.multipliers)
        return PrintedPrize{PrintedPrize::multiplier, value, text};
    if (!isPot && !isMultiplier)
        return PrintedPrize{PrintedPrize::credits, value, text};
    return {};
}

}

std::int64_t PrintedPrize::coins(std::int64_t bet) const
{
    // 0.29 bets of 100 are 29 coins, though the product falls just short of it.
    constexpr double rounding = 1e-6;
    return kind == credits ? static_cast<std::int64_t>(value * static_cast<double>(bet) + rounding)
                           : 0;
}

PrizeTable readPrizeTable(const Definition& definition, const std::string& key,
                          const PrizeKinds& allowed)
{
    return readPrizeTable(definition, key, definition.list(key, 1), allowed);
}

PrizeTable readPrizeTable(const Definition& definition, const std::string& key,
                          const std::vector<std::string>& entries, const PrizeKinds& allowed)
{
    return definition.weighted(key, entries).map([&](const std::string& text) {
        const std::optional<PrintedPrize> prize = prizeOf(text, allowed);
        definition.require(prize.has_value(), key, "can't pay \"" + text + "\"");
        return *prize;
    });
}
