/*
 * Ties randi to the exact outputs of a Mersenne Twister, keeps randf within its bounds, and
 * compares counts and chances with known values.
 */
#include "base/Random.h"

#include "base/Probability.h"

#include <gtest/gtest.h>
#include <limits>

namespace {

TEST(Random, AWholeNumberTakesTheLowBitsAndDrawsAgainAboveTheRange)
{
    std::mt19937 engine(7);
    std::mt19937 outputs(7);
    for (int draw = 0; draw < 1000; ++draw) {
        // From -2 to 3 there are 6 values, so three low bits are enough. They give 0 to 7; 6 and 7
        // are drawn again, and 4 becomes 2.
        std::uint32_t expected = outputs() & 7;
        while (expected > 5)
            expected = outputs() & 7;
        EXPECT_EQ(randi(-2, 3, &engine), static_cast<int>(expected) - 2);
    }
    EXPECT_EQ(randi(4, 4, &engine), 4);
    constexpr int lowest = std::numeric_limits<int>::min();
    constexpr int highest = std::numeric_limits<int>::max();
    EXPECT_EQ(randi(lowest, highest, &engine),
              static_cast<int>(outputs() + static_cast<std::uint32_t>(lowest)));
    // The engines are equal only if both gave the same number of outputs, so randi(4, 4) must have
    // drawn nothing.
    EXPECT_EQ(engine, outputs);
}

TEST(Random, RealNumbersStayInTheirRange)
{
    for (int draw = 0; draw < 1000; ++draw) {
        const float mirrored = randf(3, -2);
        EXPECT_GE(mirrored, -2);
        EXPECT_LE(mirrored, 3);
    }
    EXPECT_EQ(randf(1, 1), 1);
}

TEST(Probability, CountsAndChances)
{
    EXPECT_EQ(fact(0), 1);
    EXPECT_EQ(fact(5), 120);
    EXPECT_EQ(combin(5, 2), 10);
    EXPECT_EQ(combin(5, 2), 10);
    EXPECT_EQ(combin(5, 5), 1);
    EXPECT_EQ(binomial(3, 2, 0.5), 0);
    EXPECT_NEAR(static_cast<double>(binomial(1, 3, 0.25)), 27.0 / 64, 1e-15);
    EXPECT_NEAR(static_cast<double>(hypergeom(1, 10, 3, 2)), 21.0 / 45, 1e-15);
    EXPECT_EQ(hypergeom(0, 10, 8, 5), 0) << "only two of them are no successes";
    EXPECT_EQ(multinomialCoefficient(1, 1, 1), 6u);
    EXPECT_EQ(multinomialCoefficient(0, 17, 20), 15905368710u);
    // The true count is too large for 64 bits, so the result stops at the maximum.
    EXPECT_EQ(multinomialCoefficient(40, 40, 40), std::numeric_limits<std::uint64_t>::max());
    // The third chance is what the others leave, 0.5, so this is 6 * 0.2 * 0.3 * 0.5.
    EXPECT_DOUBLE_EQ(multinomialProbability(1, 1, 1, 0.2, 0.3), 0.18);
}

}
