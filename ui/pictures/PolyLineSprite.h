/*
 * Keeps the points, colours and widths of a thick line and turns them into shapes only in draw. A
 * setter or a public field therefore just stores its value, and the next draw shows it.
 */
#pragma once

#include "stage/Node.h"

#include <vector>

namespace stage {
class DrawNode;
}

// A thick line through several points, with a border.
class PolyLineSprite: public stage::Node {
public:
    using Node::init;
    bool init(std::vector<stage::Vec2> vertices, stage::ColorF fillColor, float lineWidth,
              stage::ColorF borderColor, float borderWidth);

    const std::vector<stage::Vec2>& vertices() const { return points; }
    void setVertices(std::vector<stage::Vec2> vertices) { points = std::move(vertices); }
    void setFillColor(stage::ColorF color) { fillColor = color; }
    stage::ColorF getFillColor() const { return fillColor; }
    void setBorderColor(stage::ColorF color) { borderColor = color; }
    stage::ColorF getBorderColor() const { return borderColor; }

    void drawThickLineFrom(stage::Vec2 from, stage::Vec2 to, float width, stage::ColorF color);
    void drawThickPoint(stage::Vec2 point, float width, stage::ColorF color);
    void draw(stage::Canvas& canvas) override;

    float lineWidth = 0;
    // Added to the line's width as a whole, so half of it shows on each side: 10 and 4 give a
    // border 14 wide, 2 beyond either edge. With 0 no border is drawn.
    float borderWidth = 0;
    bool roundEnds = true; // of the border

private:
    // Needs at least one point.
    void drawLine(float width, stage::ColorF color, bool round);

    std::vector<stage::Vec2> points;
    stage::ColorF fillColor;
    stage::ColorF borderColor;
    // Null until init makes it and adds it as a child.
    stage::DrawNode* drawing = nullptr;
};
