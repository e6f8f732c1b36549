#include "ui/actions/PolyLineActions.h"

#include "ui/pictures/PolyLineSprite.h"

#include <cmath>

using namespace stage;

namespace {

ColorF between(const ColorF& from, const ColorF& to, float t)
{
    return {from.r + (to.r - from.r) * t, from.g + (to.g - from.g) * t,
            from.b + (to.b - from.b) * t, from.a + (to.a - from.a) * t};
}

PolyLineSprite* lineOf(Node* target) { return static_cast<PolyLineSprite*>(target); }

}

bool PolyLineTintToAction::init(float duration, ColorF fillColor, ColorF borderColor)
{
    endFill = fillColor;
    endBorder = borderColor;
    return IntervalAction::init(duration);
}

void PolyLineTintToAction::startWithTarget(Node* target)
{
    IntervalAction::startWithTarget(target);
    startFill = lineOf(target)->getFillColor();
    startBorder = lineOf(target)->getBorderColor();
}

void PolyLineTintToAction::update(float t)
{
    lineOf(target)->setFillColor(between(startFill, endFill, t));
    lineOf(target)->setBorderColor(between(startBorder, endBorder, t));
}

Action* PolyLineTintToAction::clone() const { return copyOf(*this, duration, endFill, endBorder); }

bool PolyLineAction::init(float duration, std::vector<Vec2> vertices)
{
    endVertices = std::move(vertices);
    tintsColors = false;
    return IntervalAction::init(duration);
}

bool PolyLineAction::init(float duration, std::vector<Vec2> vertices, ColorF fillColor,
                          ColorF borderColor)
{
    if (!PolyLineTintToAction::init(duration, fillColor, borderColor))
        return false;
    endVertices = std::move(vertices);
    tintsColors = true;
    return true;
}

void PolyLineAction::startWithTarget(Node* target)
{
    PolyLineTintToAction::startWithTarget(target);
    startVertices = lineOf(target)->vertices();
    matchUpVertices(startVertices, endVertices);
}

void PolyLineAction::update(float t)
{
    std::vector<Vec2> vertices;
    for (std::size_t i = 0; i < startVertices.size(); ++i)
        vertices.push_back(startVertices[i] + (endVertices[i] - startVertices[i]) * t);
    lineOf(target)->setVertices(std::move(vertices));
    if (tintsColors)
        PolyLineTintToAction::update(t);
}

void PolyLineAction::matchUpVertices(std::vector<Vec2>& a, std::vector<Vec2>& b)
{
    std::vector<Vec2>& shorter = a.size() < b.size() ? a : b;
    const std::size_t wanted = std::max(a.size(), b.size());
    if (shorter.size() < 2) {
        shorter.resize(wanted, shorter.empty() ? Vec2() : shorter.front());
        return;
    }

    std::vector<int> given(shorter.size() - 1);
    const auto share = [&](std::size_t line) {
        const float width = std::trunc(std::abs(shorter[line + 1].x - shorter[line].x));
        return width / static_cast<float>(given[line] + 1);
    };
    for (std::size_t missing = wanted - shorter.size(); missing > 0; --missing) {
        std::size_t widest = 0;
        for (std::size_t line = 1; line < given.size(); ++line)
            if (share(line) > share(widest))
                widest = line;
        ++given[widest];
    }

    std::vector<Vec2> filled;
    for (std::size_t line = 0; line < given.size(); ++line) {
        const Vec2 start = shorter[line];
        const Vec2 way = shorter[line + 1] - start;
        filled.push_back(start);
        for (int i = 1; i <= given[line]; ++i)
            filled.push_back(start
                             + way * (static_cast<float>(i) / static_cast<float>(given[line])));
    }
    filled.push_back(shorter.back());
    shorter = std::move(filled);
}

Action* PolyLineAction::clone() const
{
    return tintsColors ? copyOf(*this, duration, endVertices, endFill, endBorder)
                       : copyOf(*this, duration, endVertices);
}
