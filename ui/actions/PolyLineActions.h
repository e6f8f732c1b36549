#pragma once

#include "stage/Geometry.h"
#include "stage/actions/Actions.h"

#include <vector>

// Brings the colours of a thick line to others.
class PolyLineTintToAction: public stage::IntervalAction {
public:
    bool init(float duration, stage::ColorF fillColor, stage::ColorF borderColor);
    void startWithTarget(stage::Node* target) override;
    void update(float t) override;
    stage::Action* clone() const override;

protected:
    stage::ColorF startFill;
    stage::ColorF startBorder;
    stage::ColorF endFill;
    stage::ColorF endBorder;
};

// Brings a thick line to the shape of another one, with its colours or without.
class PolyLineAction: public PolyLineTintToAction {
public:
    bool init(float duration, std::vector<stage::Vec2> vertices);
    bool init(float duration, std::vector<stage::Vec2> vertices, stage::ColorF fillColor,
              stage::ColorF borderColor);
    void startWithTarget(stage::Node* target) override;
    void update(float t) override;
    stage::Action* clone() const override;

    // Makes the shorter list as long as the other: new points come on its lines, most on the
    // widest ones.
    static void matchUpVertices(std::vector<stage::Vec2>& a, std::vector<stage::Vec2>& b);

private:
    std::vector<stage::Vec2> startVertices;
    std::vector<stage::Vec2> endVertices;
    bool tintsColors = false;
};
