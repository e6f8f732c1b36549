/*
 * Limits where children are drawn by pushing a clip on the canvas before the ordinary visit and
 * popping it afterwards. A shape used for clipping is not added as a child, so the enter, leave
 * and clean-up calls are passed on to it by hand.
 */
#include "stage/nodes/ClipNode.h"

#include "stage/drawing/Canvas.h"

namespace stage {

bool RectClip::init(const Rect& region)
{
    this->region = region;
    return Node::init();
}

void RectClip::visit(Canvas& canvas)
{
    if (!enabled || !isVisible()) {
        Node::visit(canvas);
        return;
    }
    // The region is pushed within this node's space, but the clip outlasts leave until popClip.
    canvas.enter(*this);
    canvas.pushClip(region);
    canvas.leave();
    Node::visit(canvas);
    canvas.popClip();
}

ShapeClip::~ShapeClip() { setShape(nullptr); }

bool ShapeClip::init(Node* shape)
{
    setShape(shape);
    return shape && Node::init();
}

void ShapeClip::setShape(Node* newShape)
{
    // Keeps the old shape alive until it has left and lost its parent. The new one gets its parent
    // before it enters.
    const Ref<Node> old = shape;
    shape = newShape;
    if (old && isRunning()) {
        old->onLeave();
        old->onLeft();
    }
    if (old)
        old->setParent(nullptr);
    if (shape)
        shape->setParent(this);
    if (shape && isRunning()) {
        shape->onEnter();
        shape->onEntered();
    }
}

void ShapeClip::onEnter()
{
    Node::onEnter();
    if (shape)
        shape->onEnter();
}

void ShapeClip::onEntered()
{
    Node::onEntered();
    if (shape)
        shape->onEntered();
}

void ShapeClip::onLeave()
{
    if (shape)
        shape->onLeave();
    Node::onLeave();
}

void ShapeClip::onLeft()
{
    if (shape)
        shape->onLeft();
    Node::onLeft();
}

void ShapeClip::cleanUp()
{
    Node::cleanUp();
    if (shape)
        shape->cleanUp();
}

void ShapeClip::visit(Canvas& canvas)
{
    if (!enabled || !shape || !isVisible()) {
        Node::visit(canvas);
        return;
    }
    canvas.enter(*this);
    canvas.pushShape([this](Canvas& shapeCanvas) { shape->visit(shapeCanvas); }, alphaThreshold);
    canvas.leave();
    Node::visit(canvas);
    canvas.popClip();
}

}
