#pragma once

#include "stage/Node.h"

namespace stage {

// Shows its children only inside a rectangle of its own space.
class RectClip: public Node {
public:
    using Node::init;
    bool init(const Rect& region);

    void setClippingRegion(const Rect& region) { this->region = region; }
    const Rect& getClippingRegion() const { return region; }
    void setClippingEnabled(bool enabled) { this->enabled = enabled; }

    void visit(Canvas& canvas) override;

private:
    Rect region;
    bool enabled = true;
};

// Shows its children only where another node would draw. That node stands in this one's space
// and is never drawn itself.
class ShapeClip: public Node {
public:
    ~ShapeClip() override;
    using Node::init;
    bool init(Node* shape);

    void setShape(Node* shape);
    // A picture counts where its opacity (0 to 1) is above the threshold.
    void setAlphaThreshold(float threshold) { alphaThreshold = threshold; }
    void setClippingEnabled(bool enabled) { this->enabled = enabled; }

    void onEnter() override;
    void onEntered() override;
    void onLeave() override;
    void onLeft() override;
    void cleanUp() override;
    void visit(Canvas& canvas) override;

private:
    Ref<Node> shape;
    float alphaThreshold = 0;
    bool enabled = true;
};

}
