#pragma once

#include "slot/machine/course/Mechanism.h"

// The win label shows the sum of a paid play and the free plays that follow it. Each of them is
// still paid, counted up and celebrated by itself.
class SeriesWin: public Mechanism {
public:
    using Mechanism::Mechanism;

    void willPlay() override;
    void playSettled() override;
    std::optional<std::int64_t> visualWonCredits() const override { return accumulatedWonCredits; }

private:
    std::int64_t accumulatedWonCredits = 0;
};
