/*
 * Keeps the winning lines with a cursor; reset clears both, while sortBy leaves the cursor alone,
 * so sort before the first next().
 */
#include "slot/machine/MatchedPaylines.h"

#include <algorithm>

void MatchedPaylines::reset()
{
    lines.clear();
    cursor = 0;
}

bool MatchedPaylines::hasPayline(int line) const
{
    return std::ranges::any_of(lines, [line](const MP& each) { return each.line == line; });
}

void MatchedPaylines::sortBy(const std::function<bool(const MP&, const MP&)>& before)
{
    std::ranges::sort(lines, before);
}
