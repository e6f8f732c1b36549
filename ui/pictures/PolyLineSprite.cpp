/*
 * Draws a line through points by refilling a child DrawNode on each draw: a quad for each segment
 * and a circle for each joint. The border goes first, in its greater width, and the fill covers
 * its middle. The child is made in init, so init has to come before the first draw.
 */
#include "ui/pictures/PolyLineSprite.h"

#include "stage/nodes/DrawNode.h"

using namespace stage;

bool PolyLineSprite::init(std::vector<Vec2> vertices, ColorF fillColor, float lineWidth,
                          ColorF borderColor, float borderWidth)
{
    points = std::move(vertices);
    this->fillColor = fillColor;
    this->lineWidth = lineWidth;
    this->borderColor = borderColor;
    this->borderWidth = borderWidth;
    drawing = create<DrawNode>();
    addChild(drawing);
    return Node::init();
}

void PolyLineSprite::drawThickLineFrom(Vec2 from, Vec2 to, float width, ColorF color)
{
    const Vec2 ahead = (to - from).unit();
    // At right angles to the segment and half as long as the line is wide: from (0, 0) to (10, 0)
    // with width 4 it is (0, -2).
    const Vec2 aside = Vec2{ahead.y, -ahead.x} * (width / 2);
    drawing->drawPolygon({from + aside, to + aside, to - aside, from - aside}, color);
}

void PolyLineSprite::drawThickPoint(Vec2 point, float width, ColorF color)
{
    drawing->drawCircle(point, width / 2, color);
}

void PolyLineSprite::drawLine(float width, ColorF color, bool round)
{
    // The caller has made sure that there is a first point.
    if (round)
        drawThickPoint(points.front(), width, color);
    for (std::size_t i = 1; i < points.size(); ++i) {
        drawThickLineFrom(points[i - 1], points[i], width, color);
        // An inner point gets its circle even without round ends, to close the wedge between two
        // segments that meet at an angle.
        if (round || i + 1 < points.size())
            drawThickPoint(points[i], width, color);
    }
}

void PolyLineSprite::draw(Canvas&)
{
    drawing->clear(); // the child is drawn next
    if (points.empty())
        return;
    if (borderWidth != 0)
        drawLine(lineWidth + borderWidth, borderColor, roundEnds);
    drawLine(lineWidth, fillColor, true);
}
