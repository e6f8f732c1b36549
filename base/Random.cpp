#include "base/Random.h"

#include <algorithm>
#include <bit>
#include <cmath>

namespace {

std::mt19937 freshEngine() { return std::mt19937(std::random_device("/dev/urandom")()); }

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
    static std::mt19937 engine = freshEngine();
    const double from = a;
    return static_cast<float>(std::fma(b - from, uniform(engine), from));
}

int randi(int a, int b, std::mt19937* engine)
{
    static std::mt19937 own = freshEngine();
    std::mt19937& source = engine ? *engine : own;

    const auto first = static_cast<std::uint32_t>(a);
    const std::uint32_t most = static_cast<std::uint32_t>(b) - first;
    if (most == 0)
        return a;
    const std::uint32_t mask = ~0u >> std::countl_zero(most);
    std::uint32_t drawn = 0;
    do
        drawn = source() & mask;
    while (drawn > most);
    return static_cast<int>(first + drawn);
}

std::mt19937& sharedRandom()
{
    static std::mt19937 engine = freshEngine();
    return engine;
}

double sharedRandomReal() { return sharedRandom()() * 0x1p-32; }
