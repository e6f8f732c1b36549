/*
 * Collects shapes as triangles for drawing, and offers a simpler node that fills its content size
 * with one colour. Shapes are added once and drawn again each time; adding them anew without clear
 * makes the list grow.
 */
#pragma once

#include "stage/Node.h"
#include "stage/drawing/Canvas.h"

#include <vector>

namespace stage {

// Plain shapes, kept until they are cleared.
class DrawNode: public Node {
public:
    // Corners go round a convex outline in either direction. Fewer than 3 give no fill.
    void drawPolygon(const std::vector<Vec2>& corners, ColorF fill, float borderWidth = 0,
                     ColorF border = {});
    // With round ends.
    void drawSegment(Vec2 from, Vec2 to, float width, ColorF color);
    void drawLine(Vec2 from, Vec2 to, ColorF color) { drawSegment(from, to, lineWidth, color); }
    void drawDot(Vec2 center, float radius, ColorF color);
    void drawCircle(Vec2 center, float radius, ColorF color, int segments = 32);
    void drawBox(const Rect& box, ColorF color); // outline
    void drawSolidBox(const Rect& box, ColorF color); // filled
    void clear() { triangles.clear(); }
    // Applies to the whole list at drawing, earlier shapes included.
    void setBlend(Blend blend) { this->blend = blend; }

    void draw(Canvas& canvas) override;

private:
    void addPolygon(const std::vector<Vec2>& corners, ColorF color, float softness);

    // Three in a row make one triangle; later ones are added at the end.
    std::vector<Vertex> triangles;
    float lineWidth = 2;
    Blend blend = Blend::Normal;
};

// A rectangle of one colour, placed by its bottom left corner.
class ColorBox: public Node {
public:
    using Node::init;
    bool init(Color color, int opacity, Size size);
    void draw(Canvas& canvas) override;
};

}
