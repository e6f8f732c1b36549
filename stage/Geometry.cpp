/*
 * Does the arithmetic on vectors, rectangles, transforms and cubic curves. Each function works
 * from its arguments and its own object alone and changes neither. Rectangles are combined by
 * their edges, and the result is turned back into an origin and a size.
 */
#include "stage/Geometry.h"

#include <algorithm>
#include <cmath>

namespace stage {

float Vec2::length() const { return std::hypot(x, y); }

Vec2 Vec2::unit() const
{
    const float own = length();
    return own > 0 ? *this / own : Vec2();
}

bool Rect::contains(Vec2 point) const
{
    return point.x >= minX() && point.x <= maxX() && point.y >= minY() && point.y <= maxY();
}

Rect Rect::unitedWith(const Rect& other) const
{
    // The origin of an empty rectangle doesn't count, however far away it lies. When both are
    // empty, this one is returned.
    if (other.isEmpty())
        return *this;
    if (isEmpty())
        return other;
    const float left = std::min(minX(), other.minX());
    const float bottom = std::min(minY(), other.minY());
    return {left, bottom, std::max(maxX(), other.maxX()) - left,
            std::max(maxY(), other.maxY()) - bottom};
}

Rect Rect::cutTo(const Rect& other) const
{
    const float left = std::max(minX(), other.minX());
    const float bottom = std::max(minY(), other.minY());
    const float width = std::min(maxX(), other.maxX()) - left;
    const float height = std::min(maxY(), other.maxY()) - bottom;
    // Rectangles that only touch count as apart: 0 to 10 against 10 to 20 gives left 10 and width
    // 0.
    if (width <= 0 || height <= 0)
        return {left, bottom, 0, 0};
    return {left, bottom, width, height};
}

Rect Transform::apply(const Rect& rect) const
{
    // A turn can bring any corner to the outside, so all four are needed.
    const Vec2 corners[]
        = {apply(Vec2{rect.minX(), rect.minY()}), apply(Vec2{rect.maxX(), rect.minY()}),
           apply(Vec2{rect.minX(), rect.maxY()}), apply(Vec2{rect.maxX(), rect.maxY()})};
    const auto [left, right]
        = std::minmax({corners[0].x, corners[1].x, corners[2].x, corners[3].x});
    const auto [bottom, top]
        = std::minmax({corners[0].y, corners[1].y, corners[2].y, corners[3].y});
    return {left, bottom, right - left, top - bottom};
}

Transform Transform::operator*(const Transform& inner) const
{
    return {a * inner.a + c * inner.b,        b * inner.a + d * inner.b,
            a * inner.c + c * inner.d,        b * inner.c + d * inner.d,
            a * inner.tx + c * inner.ty + tx, b * inner.tx + d * inner.ty + ty};
}

Transform Transform::inverse() const
{
    // With scale 2 and tx 10 the area is 4, so the inverse has a = 2 / 4 = 0.5 and tx = -20 / 4 =
    // -5.
    const float area = a * d - b * c;
    if (area == 0)
        return {};
    return {d / area,
            -b / area,
            -c / area,
            a / area,
            (c * ty - d * tx) / area,
            (b * tx - a * ty) / area};
}

Vec2 pointOnCurve(Vec2 start, const Curve& curve, float t)
{
    // The four weights add up to 1; at t = 0.5 they are 1/8, 3/8, 3/8 and 1/8.
    const float rest = 1 - t;
    return start * (rest * rest * rest) + curve.control1 * (3 * t * rest * rest)
        + curve.control2 * (3 * t * t * rest) + curve.end * (t * t * t);
}

}
