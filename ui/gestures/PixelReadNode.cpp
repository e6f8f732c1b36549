/*
 * Hands the canvas a custom command that fills `pixel` when it runs; the command captures this
 * node, which must still exist then.
 */
#include "ui/gestures/PixelReadNode.h"

#include "stage/Stage.h"
#include "stage/drawing/Canvas.h"
#include "stage/drawing/Painter.h"

bool PixelReadNode::init(stage::Vec2 point)
{
    readPoint = point;
    return Node::init();
}

void PixelReadNode::draw(stage::Canvas& canvas)
{
    canvas.addCustom([this] {
        stage::Stage::current().getPainter()->readPixel(
            static_cast<int>(readPoint.x), static_cast<int>(readPoint.y), pixel.data());
    });
}
