/*
 * Computes where a wheel and its needle stand from numbers alone, without any node. wayAt first
 * turns fixed seconds and pegs into shares of the whole spin, so winding back and settling take
 * the same time in every spin. It needs a spin longer than 1.2 seconds, the two together, and a
 * peg count above 0.
 */
#include "slot/machine/wheel/WheelCurve.h"

#include <cmath>

namespace {

constexpr float windBackSeconds = 0.2f;
constexpr float windBackPegs = 0.5f;
constexpr float settleSeconds = 1;
constexpr float sway = 1.0f / 128; // while it settles, of the whole way
constexpr float creepPegs = 0.66f;
constexpr float creepStart = 0.75f; // of the settling

float squared(float x) { return x * x; }

// From 0 to 1: evenly through the first half, then ever slower.
float run(float l) { return std::sqrt(l < 0.5f ? 2 * l * l : std::cbrt(1.75f * l - 0.75f)); }

// 0 at both ends and the whole sway in the middle.
float hump(float x) { return sway * (1 - 4 * squared(x - 0.5f)); }

}

int slicesToTurn(int from, int to, int count, int laps)
{
    // Slice numbers at the pointer fall as the wheel turns: from 2 to 5 of 16 with 2 laps is 32 +
    // 13 = 45.
    return laps * count + (from + count - to) % count;
}

float lapFraction(float seconds, float lapsPerSecond)
{
    return std::fmod(seconds * lapsPerSecond, 1.0f);
}

NeedleSwing needleSwing(float pegs)
{
    const float passed = std::fmod(std::abs(pegs), 1.0f);
    const float side = pegs < 0 ? -1.0f : 1.0f;
    if (passed <= 0.25f)
        return {};
    // Both this formula and the next give 45 degrees at 0.75, so the needle turns around there
    // without a jump.
    if (passed <= 0.75f)
        return {side * (passed - 0.25f) * -90, false};
    return {side * (passed - 1) * 180, true};
}

float WheelCurve::wayAt(float t) const
{
    const float windBack = windBackSeconds / seconds;
    const float settle = settleSeconds / seconds;
    const float woundBack = -windBackPegs / pegs;
    const float beforeLastPeg = 1 - creepPegs / pegs;

    if (t < windBack)
        return woundBack * std::sqrt(t / windBack);
    if (t <= 1 - settle) {
        const float ran = run((t - windBack) / (1 - windBack - settle));
        return overshoot ? std::lerp(woundBack, 1.0f, ran) : beforeLastPeg * ran;
    }
    const float x = (t - (1 - settle)) / settle;
    // With 5 seconds and 40 pegs, settling starts at t = 0.8, and at 0.9 the wheel is 40 / 128 =
    // 0.31 peg past its goal.
    if (overshoot)
        return 1 + hump(x);
    if (x < creepStart)
        return beforeLastPeg + hump(0.5f * x / creepStart);
    return std::lerp(beforeLastPeg + sway, 1.0f, (x - creepStart) / (1 - creepStart));
}
