/*
 * Draws random numbers from three Mersenne Twister engines, built together on first use and seeded
 * from the system's random device. Real draws, whole draws and the shared generator each have
 * their own engine, so drawing from one doesn't shift the sequence of another.
 */
#include "base/Random.h"

#include <algorithm>
#include <bit>
#include <cmath>

namespace {

std::mt19937 freshEngine() { return std::mt19937(std::random_device("/dev/urandom")()); }

struct Engines {
    std::mt19937 reals = freshEngine();
    std::mt19937 wholes = freshEngine();
    std::mt19937 shared = freshEngine();
};

Engines& engines()
{
    static Engines all;
    return all;
}

}

double uniform(std::mt19937& engine)
{
    const double low = engine();
    const double high = engine();
    // The highest sums round up to 1.
    constexpr double belowOne = 1 - 0x1p-53;
    return std::min((low + high * 0x1p32) * 0x1p-64, belowOne);
}

float randf(float a, float b)
{
    const double from = a;
    return static_cast<float>(std::fma(b - from, uniform(engines().reals), from));
}

int randi(int a, int b, std::mt19937* engine)
{
    std::mt19937& source = engine ? *engine : engines().wholes;

    const auto first = static_cast<std::uint32_t>(a);
    const std::uint32_t most = static_cast<std::uint32_t>(b) - first;
    // Zero would make the shift below 32 bits wide, which is undefined. No output is used up here.
    if (most == 0)
        return a;
    // Draws above `most` are repeated, which keeps the results equally likely: from 1 to 6, `most`
    // is 5 and the mask 7, so 6 and 7 are drawn again.
    const std::uint32_t mask = ~0u >> std::countl_zero(most);
    std::uint32_t drawn = 0;
    do
        drawn = source() & mask;
    while (drawn > most);
    return static_cast<int>(first + drawn);
}

std::mt19937& sharedRandom() { return engines().shared; }

void seedRandom(std::mt19937& seeds)
{
    engines().reals.seed(seeds());
    engines().wholes.seed(seeds());
    engines().shared.seed(seeds());
}
