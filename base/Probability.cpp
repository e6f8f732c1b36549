/*
 * Computes the chances of draws and trials from binomial coefficients. hypergeom() and binomial()
 * rest on combin(), the multinomial chance on its own coefficient.
 */
#include "base/Probability.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <map>

long double fact(int n)
{
    long double product = 1;
    for (int factor = 2; factor <= n; ++factor)
        product *= factor;
    return product;
}

long double combin(int n, int k)
{
    if (k < 0 || k > n)
        return 0;
    static std::map<std::pair<int, int>, long double> known;
    // The table has no lock, so only one thread may call at a time.
    const auto [place, isNew] = known.try_emplace({n, k}, 1);
    // Choosing k or leaving out k is the same count, so the shorter product does: 3 of 5 is 5/1 *
    // 4/2 = 10.
    if (isNew)
        for (int i = 0; i < std::min(k, n - k); ++i)
            place->second *= static_cast<long double>(n - i) / (i + 1);
    return place->second;
}

long double hypergeom(int k, int N, int K, int n)
{
    return combin(K, k) * combin(N - K, n - k) / combin(N, n);
}

long double binomial(int k, int n, double p)
{
    return n < k ? 0 : combin(n, k) * std::pow(p, k) * std::pow(1 - p, n - k);
}

std::uint64_t multinomialCoefficient(int a, int b, int c)
{
    // Every step gives a whole number; factorials would be too long to stay exact.
    long double ways = 1;
    int items = 0;
    // For 2, 1 and 0 items the steps are 1*1/1, 1*2/2 and 1*3/1, which makes 3.
    for (const int kind : {a, b, c})
        for (int i = 1; i <= kind; ++i)
            ways = std::round(ways * ++items / i);
    // Converting a larger number would be undefined, so the result stops at the maximum.
    return ways < 0x1p64L ? static_cast<std::uint64_t>(ways)
                          : std::numeric_limits<std::uint64_t>::max();
}

double multinomialProbability(int a, int b, int c, double p1, double p2)
{
    return static_cast<double>(multinomialCoefficient(a, b, c)) * std::pow(p1, a) * std::pow(p2, b)
        * std::pow(1 - p1 - p2, c);
}
