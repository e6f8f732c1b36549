/*
 * Turns shapes into coloured triangles that pile up in the node and go to the canvas at each draw.
 * Dots end in `drawCircle`, and circles, boxes and segments end in `drawPolygon`, which in turn
 * draws a border as segments. A box of one plain colour goes to the canvas as a single quad
 * instead.
 */
#include "stage/DrawNode.h"

#include <cmath>
#include <numbers>

namespace stage {
namespace {

Vec2 onCircle(Vec2 center, float radius, float turn)
{
    const float angle = turn * 2 * std::numbers::pi_v<float>;
    return center + Vec2{std::cos(angle), std::sin(angle)} * radius;
}

std::vector<Vec2> cornersOf(const Rect& box)
{
    return {{box.minX(), box.minY()},
            {box.maxX(), box.minY()},
            {box.maxX(), box.maxY()},
            {box.minX(), box.maxY()}};
}

}

void DrawNode::drawPolygon(const std::vector<Vec2>& corners, ColorF fill, float borderWidth,
                           ColorF border)
{
    // Fans out from the first corner: four corners give 0-1-2 and 0-2-3, fewer than three give
    // nothing. The fan counts on a convex shape.
    for (std::size_t at = 2; at < corners.size(); ++at)
        for (const Vec2 corner : {corners[0], corners[at - 1], corners[at]})
            triangles.push_back({corner, fill, {}});
    // The modulo closes the outline: with four corners the last side runs from 3 to 0.
    if (borderWidth > 0)
        for (std::size_t at = 0; at < corners.size(); ++at)
            drawSegment(corners[at], corners[(at + 1) % corners.size()], borderWidth, border);
}

void DrawNode::drawSegment(Vec2 from, Vec2 to, float width, ColorF color)
{
    const Vec2 along = (to - from).unit();
    // From (0, 0) to (10, 0) at width 4, `side` is (0, 2) and the strip spans y from -2 to 2. The
    // dots round its ends and fill the notches where a border's sides meet.
    const Vec2 side = Vec2{-along.y, along.x} * (width / 2);
    drawPolygon({from - side, to - side, to + side, from + side}, color);
    drawDot(from, width / 2, color);
    drawDot(to, width / 2, color);
}

void DrawNode::drawDot(Vec2 center, float radius, ColorF color)
{
    drawCircle(center, radius, color);
}

void DrawNode::drawCircle(Vec2 center, float radius, ColorF color, int segments)
{
    std::vector<Vec2> corners;
    for (int corner = 0; corner < segments; ++corner)
        corners.push_back(onCircle(center, radius, static_cast<float>(corner) / segments));
    drawPolygon(corners, color);
}

void DrawNode::drawBox(const Rect& box, ColorF color)
{
    // The clear fill leaves just the border to be seen.
    drawPolygon(cornersOf(box), {0, 0, 0, 0}, lineWidth, color);
}

void DrawNode::drawSolidBox(const Rect& box, ColorF color) { drawPolygon(cornersOf(box), color); }

void DrawNode::draw(Canvas& canvas) { canvas.addTriangles(triangles, {.blend = blend}); }

bool ColorBox::init(Color color, int opacity, Size size)
{
    if (!Node::init())
        return false;
    setColor(color);
    setOpacity(opacity);
    setContentSize(size);
    return true;
}

void ColorBox::draw(Canvas& canvas)
{
    const ColorF tint(color);
    canvas.addQuad({{{0, 0}, tint, {}},
                    {{contentSize.width, 0}, tint, {}},
                    {{0, contentSize.height}, tint, {}},
                    {{contentSize.width, contentSize.height}, tint, {}}},
                   {});
}

}
