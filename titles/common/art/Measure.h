#pragma once

#include "ui/Layout.h"

// One number for both layouts, or that of the tablet and that of the phone: `{76, 80}`.
struct Measure: Length {
    constexpr Measure(double both = 0): Measure(both, both) {}
    constexpr Measure(double tablet, double phone)
        : Length{static_cast<float>(tablet), static_cast<float>(phone)}
    {
    }
    constexpr Measure(Length each): Length(each) {}
};
