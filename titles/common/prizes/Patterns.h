#pragma once

#include <cstdint>
#include <functional>
#include <map>
#include <string>

class Definition;
class GoToBonusAction;
class PrizePattern;
class Slot;
class ZDReelsNode;

// What a title asks of a slot's pay table. Pays are those of the present bet, and 0 where the table
// has no such prize.

// Its name contains these words.
bool isNamed(const PrizePattern& pattern, const std::string& words);

// For exactly so many matches,
std::int64_t payFor(const Slot& slot, const PrizePattern& pattern, int matchings);
// and the same of the first pattern that fits, or that `isNamed` so.
using PatternTest = std::function<bool(const PrizePattern&)>;
std::int64_t patternPay(const Slot& slot, const PatternTest& fits, int matchings);
std::int64_t patternPay(const Slot& slot, const std::string& words, int matchings);
// Of the pattern at this place in the first prize set, from 0, for a full line at this bet.
std::int64_t fullLinePay(const Slot& slot, std::size_t pattern, int betPerLine);
// What a single one of this symbol wins as a scatter on the current slot, in coins or free spins.
// Fit for the `value` of a symbol's label.
std::int64_t prizeForOne(const ZDReelsNode& title, std::uint8_t symbol);

// The first pattern with the symbol, of the last prize set that has one; null for none. Patterns
// that award free spins or a bonus don't count.
const PrizePattern* payingPatternOf(const Slot& slot, std::uint8_t symbol);
// What that pattern pays for the fewest matches.
std::int64_t leastPayOf(const Slot& slot, std::uint8_t symbol);
// The first argument of the bonus that this symbol starts; 0 when it starts none.
int bonusArgumentOf(const Slot& slot, std::uint8_t symbol);

// The symbols that multiply any prize by 2 or more, each with the most that it does.
std::map<std::uint8_t, int> multiplyingSymbols(const Slot& slot);

// For `readDefinition`: a condition for every prize that starts a bonus.
void requireOfBonuses(const Definition& definition, const Slot& slot,
                      const std::function<bool(const GoToBonusAction&)>& holds,
                      const std::string& otherwise);
