#pragma once

#include <cstdint>
#include <string>

namespace stage {

// Lengths are points, y grows upwards, angles are degrees clockwise.

struct Vec2 {
    float x = 0;
    float y = 0;

    constexpr bool operator==(const Vec2&) const = default;
    constexpr Vec2 operator+(Vec2 other) const { return {x + other.x, y + other.y}; }
    constexpr Vec2 operator-(Vec2 other) const { return {x - other.x, y - other.y}; }
    constexpr Vec2 operator-() const { return {-x, -y}; }
    constexpr Vec2 operator*(float factor) const { return {x * factor, y * factor}; }
    constexpr Vec2 operator/(float divisor) const { return {x / divisor, y / divisor}; }
    constexpr Vec2& operator+=(Vec2 other) { return *this = *this + other; }
    constexpr Vec2& operator-=(Vec2 other) { return *this = *this - other; }

    float length() const;
    float distanceTo(Vec2 other) const { return (*this - other).length(); }
    // This vector at length 1; (0, 0) stays.
    Vec2 unit() const;
};

struct Vec3 {
    float x = 0;
    float y = 0;
    float z = 0;
    constexpr bool operator==(const Vec3&) const = default;
};

struct Size {
    float width = 0;
    float height = 0;

    constexpr bool operator==(const Size&) const = default;
    constexpr Size operator*(float factor) const { return {width * factor, height * factor}; }
    constexpr Size operator/(float divisor) const { return {width / divisor, height / divisor}; }
};

struct Rect {
    Vec2 origin; // the bottom left corner, or the top left one where a picture's rows count down
    Size size;

    constexpr Rect() = default;
    constexpr Rect(Vec2 origin, Size size): origin(origin), size(size) {}
    constexpr Rect(float x, float y, float width, float height): origin{x, y}, size{width, height}
    {
    }

    constexpr bool operator==(const Rect&) const = default;
    constexpr float minX() const { return origin.x; }
    constexpr float minY() const { return origin.y; }
    constexpr float maxX() const { return origin.x + size.width; }
    constexpr float maxY() const { return origin.y + size.height; }
    constexpr Vec2 center() const
    {
        return {origin.x + size.width / 2, origin.y + size.height / 2};
    }
    constexpr bool isEmpty() const { return size.width <= 0 || size.height <= 0; }

    // The edges belong to the rectangle.
    bool contains(Vec2 point) const;
    // The smallest rectangle around both; an empty one adds nothing.
    Rect unitedWith(const Rect& other) const;
    // Size 0 when they don't meet.
    Rect cutTo(const Rect& other) const;
};

struct Color {
    std::uint8_t r = 255;
    std::uint8_t g = 255;
    std::uint8_t b = 255;
    constexpr bool operator==(const Color&) const = default;

    static const Color white;
    static const Color black;
    static const Color red;
    static const Color green;
    static const Color blue;
    static const Color yellow;
    static const Color orange;
    static const Color gray;
};

inline constexpr Color Color::white{255, 255, 255};
inline constexpr Color Color::black{0, 0, 0};
inline constexpr Color Color::red{255, 0, 0};
inline constexpr Color Color::green{0, 255, 0};
inline constexpr Color Color::blue{0, 0, 255};
inline constexpr Color Color::yellow{255, 255, 0};
inline constexpr Color Color::orange{255, 127, 0};
inline constexpr Color Color::gray{166, 166, 166};

// A colour with opacity, each part from 0 to 1.
struct ColorF {
    float r = 1;
    float g = 1;
    float b = 1;
    float a = 1;

    constexpr ColorF() = default;
    constexpr ColorF(float r, float g, float b, float a = 1): r(r), g(g), b(b), a(a) {}
    constexpr ColorF(Color color, int opacity = 255)
        : r(static_cast<float>(color.r) / 255), g(static_cast<float>(color.g) / 255),
          b(static_cast<float>(color.b) / 255), a(static_cast<float>(opacity) / 255)
    {
    }
    constexpr bool operator==(const ColorF&) const = default;
};

// Moves, turns and scales points of one space into another:
// x' = a x + c y + tx, y' = b x + d y + ty.
struct Transform {
    float a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;

    Vec2 apply(Vec2 point) const
    {
        return {a * point.x + c * point.y + tx, b * point.x + d * point.y + ty};
    }
    // The upright rectangle around the transformed one.
    Rect apply(const Rect& rect) const;
    // First `inner`, then this one.
    Transform operator*(const Transform& inner) const;
    // Of a transform that flattens everything: the identity.
    Transform inverse() const;
};

// A cubic curve from the current place, led by two control points.
struct Curve {
    Vec2 control1;
    Vec2 control2;
    Vec2 end;
};

// The point at t (0 to 1) of a cubic curve that starts at `start`.
Vec2 pointOnCurve(Vec2 start, const Curve& curve, float t);

// "{x,y}" and "{{x,y},{w,h}}"; anything else gives zeros.
Vec2 vec2FromText(const std::string& text);
Size sizeFromText(const std::string& text);
Rect rectFromText(const std::string& text);

}
