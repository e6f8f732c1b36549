/*
 * Estimates an average win with the help of a yardstick whose average is known. fit() draws the
 * least-squares line through the pairs, and average() reads that line at the yardstick's known
 * mean instead of at the mean of the sample, which takes out the luck both had in common.
 */
#include "tests/titles/playthrough/Comparison.h"

#include <cmath>

namespace {

constexpr double negligibleError = 0.001;

}

Comparison::Fit Comparison::fit() const
{
    const double rounds = count();
    Pair mean{};
    for (const auto& [yardstickWin, win] : pairs) {
        mean.yardstickWin += yardstickWin / rounds;
        mean.win += win / rounds;
    }
    double spread = 0;
    double together = 0;
    for (const auto& [yardstickWin, win] : pairs) {
        spread += std::pow(yardstickWin - mean.yardstickWin, 2);
        together += (yardstickWin - mean.yardstickWin) * (win - mean.win);
    }
    // Without pairs, or when the yardstick won the same in each, the slope is 0 and the plain mean
    // of the wins remains.
    Fit line{.slope = spread > 0 ? together / spread : 0};
    line.added = mean.win - line.slope * mean.yardstickWin;
    double squares = 0;
    for (const auto& [yardstickWin, win] : pairs) {
        const double off = (win - line.slope * yardstickWin - line.added) / rounds;
        squares += off * off;
        line.cubes += off * off * off;
    }
    line.error = std::sqrt(squares);
    return line;
}

Estimate Comparison::average() const
{
    const Fit line = fit();
    const double error = std::hypot(line.error, line.slope * ofYardstick.error);
    // The pairs (0, 1) and (2, 5) give slope 2 and added 1; with a known mean of 0.9 the estimate
    // is 2.8, not the sampled 3. A tiny error is not divided by, as its cube would make the
    // quotient meaningless.
    return {line.added + line.slope * ofYardstick.mean, error,
            error > negligibleError ? std::abs(line.cubes) / std::pow(error, 3) : 0};
}
