/*
 * Works out the shared jackpot from its record: what a level pays at a given time, how likely a
 * bet is to win, and which level a winner gets. levelOdds lists the lowest level first while
 * `levels` has the highest first; drawnJackpotLevel turns its place back into an index of
 * `levels`.
 */
#include "game/contests/JackpotInfo.h"

#include "base/Value.h"

#include <algorithm>
#include <array>
#include <cmath>

std::int64_t JackpotInfo::valueForLevel(int level, double secondsSinceStart, float multiplier) const
{
    if (level < 0 || level >= static_cast<int>(levels.size()))
        return 0;
    // A start value of 1000 and a rate of 2 give 1600 after 300 seconds, unless maxValue is lower.
    // A time before the start counts as 0.
    const double grown
        = std::fma(std::max(secondsSinceStart, 0.0), static_cast<double>(incrementRate),
                   static_cast<double>(startValue));
    const std::int64_t pot = Value(std::min(grown, static_cast<double>(maxValue))).asInt64();
    return Value(levels[level] * multiplier * static_cast<float>(pot)).asInt64();
}

double JackpotInfo::chanceOfBet(int bet) const
{
    const double forBet = static_cast<double>(betContribution * static_cast<float>(bet))
        / static_cast<double>(betCorrelation);
    return (forBet + 1) * static_cast<double>(1 / static_cast<float>(winOdds));
}

std::vector<float> JackpotInfo::levelOdds(std::int64_t totalBet, std::int64_t highestValue) const
{
    constexpr int count = 5;
    using Odds = std::array<float, count>;
    // The code below takes five levels; with fewer all odds are 0.
    if (levels.size() < count)
        return std::vector<float>(count);
    const Odds parts{levels[4], levels[3], levels[2], levels[1], levels[0]};
    const float contribution = betContribution * static_cast<float>(totalBet);
    const float expected = contribution * minBetWinPercentage / (contribution / betCorrelation + 1);
    const auto top = static_cast<float>(highestValue);

    // Each pair of levels can be mixed so that the mean win is the expected one. The mixes whose
    // wins suit the bet count alike; the first one of all stands in when none does.
    Odds sum{};
    Odds first{};
    int suitable = 0;
    bool hasFirst = false;
    for (int low = count - 2; low >= 0; --low) {
        for (int high = count - 1; high > low; --high) {
            const float a = parts[low];
            const float b = parts[high];
            // With a = 0.1, b = 0.5 and expected = 0.2 the share is 1.875 and the odds are 0.75
            // and 0.25: they add up to 1 and their mean is 0.2. The share is in range when
            // expected is at least a and below b. Written as a negation, the test drops NaN too.
            const float share = std::fma(5 / expected, b, -5.0f) / (b / a - 1);
            if (!(share > 0 && share <= 5))
                continue;
            const float lowOdds = expected / a / 5 * share;
            const auto highOdds = static_cast<float>((5.0 - static_cast<double>(share))
                                                     * static_cast<double>(expected / b / 5));
            // For a bet of 100 the lower win must reach 500 and the higher one must not pass
            // 900000.
            if (a * top >= static_cast<float>(5 * totalBet)
                && b * top <= static_cast<float>(9000 * totalBet)) {
                sum[low] += lowOdds;
                sum[high] += highOdds;
                ++suitable;
            }
            if (!hasFirst) {
                first[low] = lowOdds;
                first[high] = highOdds;
                hasFirst = true;
            }
        }
    }
    if (suitable == 0)
        return {first.begin(), first.end()};
    for (float& odds : sum)
        odds /= static_cast<float>(suitable);
    return {sum.begin(), sum.end()};
}

// With the odds 0.75, 0.25, 0, 0, 0 a draw of 0.8 stops at place 1, which is level 3. If the sum
// stays below the draw, the lowest level is given. Empty odds give -1, for which valueForLevel
// returns 0.
int drawnJackpotLevel(const std::vector<float>& odds, float draw)
{
    const int last = static_cast<int>(odds.size()) - 1;
    float reached = 0;
    for (int place = 0; place <= last; ++place) {
        reached += odds[place];
        if (reached >= draw)
            return last - place;
    }
    return last;
}
