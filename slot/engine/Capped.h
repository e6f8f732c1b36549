#pragma once

#include <limits>

// Sums and products of bets, multipliers and wins. They stop at the end of their type instead of
// wrapping around, so that no combination of large numbers can turn a win into a loss.

template<class Number>
constexpr Number cappedSum(Number a, Number b)
{
    Number sum;
    if (!__builtin_add_overflow(a, b, &sum))
        return sum;
    return b < 0 ? std::numeric_limits<Number>::min() : std::numeric_limits<Number>::max();
}

template<class Number>
constexpr Number cappedProduct(Number a, Number b)
{
    Number product;
    if (!__builtin_mul_overflow(a, b, &product))
        return product;
    return (a < 0) != (b < 0) ? std::numeric_limits<Number>::min()
                              : std::numeric_limits<Number>::max();
}
