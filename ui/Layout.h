#pragma once

#include "stage/Geometry.h"

// The area that screens and dialogs lay their content out for: 1024 x 768 points on a tablet,
// 568 x 320 on a phone. A tall phone shows the phone's layout with a margin at each side; whoever
// covers the whole screen there covers the margins too.
stage::Size layoutSize();

// The width of each margin: 0 except on a tall phone.
float sideMargin();

// The whole screen in the layout's points, with both margins.
stage::Rect screenArea();

bool isTabletLayout();

// One value for the tablet's layout, another for the phone's.
template<class T>
T pick(const T& tablet, const T& phone)
{
    return isTabletLayout() ? tablet : phone;
}

// The same as a constant, for tables and declarations: `{.tablet = 490, .phone = 222}`. It reads
// as the value of the layout in use.
template<class T>
struct PerLayout {
    T tablet{};
    T phone{};

    T get() const { return pick(tablet, phone); }
    operator T() const { return get(); }
    bool operator==(const PerLayout&) const = default;
};

using Length = PerLayout<float>;
using Place = PerLayout<stage::Vec2>;
using Extent = PerLayout<stage::Size>;
