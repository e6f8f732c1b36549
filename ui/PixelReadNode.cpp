/*
 * Hands the canvas a step that reads one pixel into the node's own buffer, at a point cut down to
 * whole numbers.
 */
#include "ui/PixelReadNode.h"

#include "stage/Canvas.h"
#include "stage/Painter.h"
#include "stage/Stage.h"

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
