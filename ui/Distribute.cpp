/*
 * Places nodes along one axis by the boxes they fill together with their children. The distribute
 * functions walk the list once and set each node from the one before it, so a place is final
 * before the next is worked out from it. The shift functions measure the common box first and then
 * add one and the same way to each node, which keeps the gaps between them.
 */
#include "ui/Distribute.h"

#include "stage/Node.h"

using namespace stage;

namespace {

Rect commonBox(const std::vector<Node*>& nodes)
{
    Rect box;
    for (const Node* node : nodes)
        box = box.unitedWith(node->getBoundingBoxOfAll());
    return box;
}

}

void distributeHorizontally(const std::vector<Node*>& nodes, float spacing)
{
    // Starting at the second node makes a list of none or one do nothing.
    for (std::size_t i = 1; i < nodes.size(); ++i) {
        const Node* before = nodes[i - 1];
        const float left
            = before->getBoundingBoxOfAll().size.width * (1 - before->getAnchorPoint().x);
        const float right
            = nodes[i]->getBoundingBoxOfAll().size.width * nodes[i]->getAnchorPoint().x;
        // Widths 40 and 20, both anchored in the middle, and a spacing of 5 put this node 20 + 10
        // + 5 = 35 to the right.
        nodes[i]->setPositionX(before->getPositionX() + left + right + spacing);
    }
}

void distributeVertically(const std::vector<Node*>& nodes, float spacing, bool upwards)
{
    for (std::size_t i = 1; i < nodes.size(); ++i) {
        const Node* before = nodes[i - 1];
        const float lower
            = before->getBoundingBoxOfAll().size.height * (1 - before->getAnchorPoint().y);
        const float upper
            = nodes[i]->getBoundingBoxOfAll().size.height * nodes[i]->getAnchorPoint().y;
        const float way = lower + upper + spacing;
        nodes[i]->setPositionY(before->getPositionY() + (upwards ? way : -way));
    }
}

void shiftHorizontallyTo(const std::vector<Node*>& nodes, Vec2 point)
{
    const float way = point.x - commonBox(nodes).center().x;
    for (Node* node : nodes)
        node->setPositionX(node->getPositionX() + way);
}

void shiftVerticallyTo(const std::vector<Node*>& nodes, Vec2 point)
{
    const float way = point.y - commonBox(nodes).center().y;
    for (Node* node : nodes)
        node->setPositionY(node->getPositionY() + way);
}
