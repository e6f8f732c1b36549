/*
 * Collects what each round has won, in bets, and judges how these wins spread. Rounds are only
 * stored as they are added; figures and faults are worked out from all of them at every call. The
 * bands for counts allow for chance, so with few rounds a machine has to miss its band by a larger
 * share before it is told.
 */
#include "tests/titles/playthrough/WinSpread.h"

#include <algorithm>
#include <cmath>
#include <iomanip>
#include <numeric>
#include <ranges>
#include <sstream>

namespace {

constexpr double errorsToBeSure = 2.5;
constexpr double anyWin = 1e-6;
constexpr double leastBetsOfFeature = 8;
constexpr double mostInBestOf5000 = 0.1;

std::string oneIn(double came, double rounds)
{
    std::ostringstream text;
    text << std::fixed << std::setprecision(0);
    if (came > 0)
        text << "once in " << rounds / came;
    else
        text << "never";
    return text.str();
}

// It should come at least once in `rarest` rounds, and no more often than once in `commonest`.
bool isOutside(double came, double rounds, double rarest, double commonest)
{
    // With 3000 rounds and 300 as the rarest, 10 should come. The margin is 2.5 times the root of
    // 10, about 7.9, so 2 are too few, while 3 may still be bad luck.
    const double least = rounds / rarest;
    const double most = rounds / commonest;
    return came + errorsToBeSure * std::sqrt(least) < least
        || came - errorsToBeSure * std::sqrt(most) > most;
}

}

void WinSpread::add(double bets, bool isFeature)
{
    wins.push_back(bets);
    features += isFeature;
    featureBets += isFeature ? bets : 0;
}

double WinSpread::countFrom(double bets) const
{
    return static_cast<double>(
        std::ranges::count_if(wins, [=](double win) { return win >= bets; }));
}

// The share of all wins that lies in the best one of 5000 rounds, leaving out so many lucky ones.
double WinSpread::bestOf5000(int lucky) const
{
    std::vector<double> best = wins;
    std::ranges::sort(best, std::greater<>());
    const double sum = std::accumulate(best.begin(), best.end(), 0.0);
    // Of 10000 wins the best 2 are summed, after the lucky ones are dropped. Below 5000 rounds the
    // division gives 0, and so does the share.
    auto counted = best | std::views::drop(lucky) | std::views::take(std::ssize(best) / 5000);
    return std::accumulate(counted.begin(), counted.end(), 0.0) / std::max(sum, anyWin);
}

std::string WinSpread::figures() const
{
    std::ostringstream text;
    text << std::fixed << std::setprecision(0) << 100 * countFrom(anyWin) / rounds()
         << " % of the rounds win; 21 bets " << oneIn(countFrom(21), rounds()) << ", 50 bets "
         << oneIn(countFrom(50), rounds()) << "; the best of 5000 rounds holds "
         << 100 * bestOf5000(0) << " %";
    if (features > 0)
        text << "; a feature " << oneIn(features, rounds()) << " for " << std::setprecision(1)
             << featureBets / features << " bets";
    return text.str();
}

std::vector<std::string> WinSpread::faults() const
{
    std::vector<std::string> found;
    if (isOutside(countFrom(anyWin), rounds(), 1 / 0.2, 1 / 0.45))
        found.emplace_back("20 to 45 percent of the rounds should win");
    // With 1 as the commonest, the upper limit is the number of rounds itself, which no count can
    // exceed; only too few wins are a fault.
    if (isOutside(countFrom(21), rounds(), 300, 1))
        found.emplace_back("21 bets should be won once in 300 rounds");
    if (isOutside(countFrom(50), rounds(), 2000, 1))
        found.emplace_back("50 bets should be won once in 2000 rounds");
    // The single best win is left out, so that one stroke of luck is no fault.
    if (bestOf5000(1) > mostInBestOf5000)
        found.emplace_back("the best of 5000 rounds should hold a tenth of all wins at most");
    // A machine that showed no feature isn't judged by this band.
    if (features > 0 && isOutside(features, rounds(), 150, 20))
        found.emplace_back("a feature should come once in 20 to 150 rounds");
    if (features > 0 && featureBets / features < leastBetsOfFeature)
        found.emplace_back("a feature should bring 8 bets or more");
    return found;
}
