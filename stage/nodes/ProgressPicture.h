#pragma once

#include "stage/nodes/Sprite.h"

namespace stage {

// Shows a part of a sprite: a sector, clockwise from the top, or a bar.
class ProgressPicture: public Node {
public:
    enum class Shape { Radial, Bar };

    using Node::init;
    bool init(Sprite* picture);

    void setPercentage(float percentage); // 0 to 100
    float getPercentage() const { return percentage; }
    void setShape(Shape shape) { this->shape = shape; }
    void setReversed(bool reversed) { this->reversed = reversed; }
    bool isReversed() const { return reversed; }
    // For bars: the fixed point and the direction of growth, in fractions.
    void setMidpoint(Vec2 point) { midpoint = point; }
    void setBarChange(Vec2 rate) { barChange = rate; }
    void setColor(Color color) override;

    void draw(Canvas& canvas) override;

private:
    Ref<Sprite> picture;
    float percentage = 0;
    Shape shape = Shape::Radial;
    bool reversed = false;
    Vec2 midpoint{0.5f, 0.5f};
    Vec2 barChange{1, 1};
};

}
