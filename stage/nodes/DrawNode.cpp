/*
 * Breaks polygons, round-ended lines, circles and boxes into coloured triangles, which pile up in
 * a list and go to the canvas at each draw. Shapes become rings of corners, filled as a fan from
 * the first corner and bordered along slanting edges by a strip that fades out. The fan suits
 * convex outlines, which may run either way round. Soft edges are worked out when a shape is
 * added, so a later change of the view's scale doesn't alter them. The one-colour box goes without
 * all this and adds a single quad.
 */
#include "stage/nodes/DrawNode.h"

#include "stage/device/View.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace stage {
namespace {

// turn is a part of a full circle: 0 lies to the right of the centre, 0.25 at (0, radius) from it.
Vec2 onCircle(Vec2 center, float radius, float turn)
{
    const float angle = turn * 2 * std::numbers::pi_v<float>;
    return center + Vec2{std::cos(angle), std::sin(angle)} * radius;
}

// The width of a shape's edges, in points: a pixel of the window, which takes the steps out of
// slanting lines. Upright edges are sharp as they are.
float softEdge() { return 1 / std::max(view().getScaleX(), 0.5f); }

// The direction has length 1 and points away from the shape; a softness of 0 keeps the edge sharp.
struct Edge {
    Vec2 outwards;
    float softness = 0;
};

// The place at which two edges meet when both are moved outwards by a part of their softness.
Vec2 movedCorner(Vec2 corner, const Edge& before, const Edge& after, float part)
{
    const Vec2 one = before.outwards;
    const Vec2 other = after.outwards;
    const float first = before.softness * part;
    const float second = after.softness * part;
    const float turn = one.x * other.y - one.y * other.x;
    // turn is the sine of the angle between the edges, so this catches bends below about 3
    // degrees, where the division would throw the corner far away.
    if (std::abs(turn) < 0.05f) // they go on straight, or turn back on themselves
        return corner + one * first;
    // Solves for the shift that reaches first along one and second along other. With one = (0,
    // -1), other = (1, 0) and both distances 0.5, turn is 1 and the corner moves by (0.5, -0.5).
    return corner + Vec2{first * other.y - second * one.y, second * one.x - first * other.x} / turn;
}

// Edge number at runs from corner number at to the next, the last one back to the first.
std::vector<Edge> edgesOf(const std::vector<Vec2>& corners, float softness)
{
    float area = 0;
    std::vector<Edge> edges;
    for (std::size_t at = 0; at < corners.size(); ++at) {
        const Vec2 from = corners[at];
        const Vec2 to = corners[(at + 1) % corners.size()];
        const Vec2 along = (to - from).unit();
        const bool isUpright = std::abs(along.x) < 1e-3f || std::abs(along.y) < 1e-3f;
        // This points to the right of the way, which is outwards when the corners run
        // counter-clockwise.
        edges.push_back({{along.y, -along.x}, isUpright ? 0 : softness});
        area += from.x * to.y - from.y * to.x;
    }
    // The sum is twice the signed area; below 0 the corners run clockwise and the directions are
    // turned round.
    if (area < 0)
        for (Edge& edge : edges)
            edge.outwards = -edge.outwards;
    return edges;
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
    addPolygon(corners, fill, softEdge());
    // The border is centred on the outline, half of its width on each side, and added after the
    // fill to lie over it. The segments' round ends close the corners.
    if (borderWidth > 0)
        for (std::size_t at = 0; at < corners.size(); ++at)
            drawSegment(corners[at], corners[(at + 1) % corners.size()], borderWidth, border);
}

// The solid part reaches half a soft edge less far than the shape, the soft edge as much farther.
void DrawNode::addPolygon(const std::vector<Vec2>& corners, ColorF color, float softness)
{
    if (corners.size() < 3)
        return;
    const std::vector<Edge> edges = edgesOf(corners, softness);
    std::vector<Vec2> solid;
    std::vector<Vec2> outline;
    for (std::size_t at = 0; at < corners.size(); ++at) {
        // The edge that ends at this corner. Adding the size first keeps the unsigned index from
        // going below 0 at corner 0.
        const Edge& before = edges[(at + edges.size() - 1) % edges.size()];
        solid.push_back(movedCorner(corners[at], before, edges[at], -0.5f));
        outline.push_back(movedCorner(corners[at], before, edges[at], 0.5f));
    }
    // Four corners give the triangles 0-1-2 and 0-2-3.
    for (std::size_t at = 2; at < solid.size(); ++at)
        for (const Vec2 corner : {solid[0], solid[at - 1], solid[at]})
            triangles.push_back({corner, color, {}});

    // Same colour with no opacity, so that the edge fades without shifting towards black.
    const ColorF gone{color.r, color.g, color.b, 0};
    for (std::size_t at = 0; at < solid.size(); ++at) {
        const std::size_t next = (at + 1) % solid.size();
        // An upright box has no soft edges: both rings fall on its corners and the fan alone is
        // added.
        if (edges[at].softness > 0)
            triangles.insert(triangles.end(),
                             {{solid[at], color, {}},
                              {solid[next], color, {}},
                              {outline[at], gone, {}},
                              {solid[next], color, {}},
                              {outline[next], gone, {}},
                              {outline[at], gone, {}}});
    }
}

void DrawNode::drawSegment(Vec2 from, Vec2 to, float width, ColorF color)
{
    constexpr int steps = 8; // in each round end
    const float radius = width / 2;
    const Vec2 way = to - from;
    // Starts a quarter turn to the right of the way. For a line going right that is -0.25, so the
    // first half circle runs from below to through its right side to above it, and the second goes
    // on round from.
    const float turn = std::atan2(way.y, way.x) / (2 * std::numbers::pi_v<float>)-0.25f;
    std::vector<Vec2> corners;
    for (int step = 0; step <= steps; ++step)
        corners.push_back(onCircle(to, radius, turn + 0.5f * static_cast<float>(step) / steps));
    for (int step = 0; step <= steps; ++step)
        corners.push_back(
            onCircle(from, radius, turn + 0.5f + 0.5f * static_cast<float>(step) / steps));
    // A thin line gets a narrower soft edge, or the solid part could be moved in past its middle:
    // at width 1 the softness is at most 0.5 and the solid part shrinks by 0.25.
    addPolygon(corners, color, std::min(softEdge(), radius));
}

void DrawNode::drawDot(Vec2 center, float radius, ColorF color)
{
    drawCircle(center, radius, color);
}

// Fewer than 3 segments add nothing.
void DrawNode::drawCircle(Vec2 center, float radius, ColorF color, int segments)
{
    std::vector<Vec2> corners;
    for (int corner = 0; corner < segments; ++corner)
        corners.push_back(onCircle(center, radius, static_cast<float>(corner) / segments));
    addPolygon(corners, color, std::min(softEdge(), radius));
}

void DrawNode::drawBox(const Rect& box, ColorF color)
{
    // The fill is fully transparent, so only the border shows, reaching half of lineWidth beyond
    // the box.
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
    // The corners go row by row, bottom left, bottom right, top left, top right, and not round the
    // box.
    canvas.addQuad({{{0, 0}, tint, {}},
                    {{contentSize.width, 0}, tint, {}},
                    {{0, contentSize.height}, tint, {}},
                    {{contentSize.width, contentSize.height}, tint, {}}},
                   {});
}

}
