/*
 * Fills hot tip bubbles from their designs and makes those that point at a given position. Both
 * ways end in `fillTip`, which makes each picture or item and shrinks what is too wide before it
 * hands it to the bubble.
 */
#include "titles/common/tips/TipBubble.h"

#include "slot/machine/ZDReelsNode.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/TitlePictures.h"

#include <algorithm>

namespace {

constexpr Length bubbleMargin{.tablet = 16, .phone = 7};

// Scales it down around its position until it reaches no further from x = 0.
void keepWithin(stage::Node* node, float reach)
{
    // With a reach of 100, a node at x = 20 whose right edge is at 180 gets the factor 80 / 160 =
    // 0.5, which brings that edge to 100. The left side is checked too, and the smaller factor
    // wins.
    const stage::Rect box = node->getBoundingBoxOfAll();
    const float x = node->getPositionX();
    // From here on the factor would be zero or negative, so such a node keeps its size.
    if (std::abs(x) >= reach)
        return;
    float factor = 1;
    if (box.maxX() > reach)
        factor = (reach - x) / (box.maxX() - x);
    if (box.minX() < -reach)
        factor = std::min(factor, (reach + x) / (x - box.minX()));
    node->setScale(node->getScaleX() * factor, node->getScaleY() * factor);
}

}

void fillTip(ZDHotTip& bubble, ZDReelsNode& title, const TipDesign& declared)
{
    const float reach = declared.width / 2 - bubbleMargin;
    if (!declared.title.empty()) {
        stage::Sprite* const heading = titlePicture(title, declared.title, declared.titleAt);
        keepWithin(heading, reach);
        bubble.addTitle(heading);
    }
    for (const tip::Item& item : declared.content) {
        stage::Node* const node = item.make(title);
        keepWithin(node, reach);
        bubble.addContent({node});
    }
}

ZDHotTip* addPointingTip(ZDReelsNode& title, const TipDesign& declared, stage::Vec2 position,
                         ArrowPosition arrow)
{
    auto* const bubble
        = stage::create<ZDHotTip>("[hottip] " + declared.name, arrow, declared.width.get(),
                                  stage::Rect(), declared.height.get());
    bubble->setPosition(position);
    title.addChild(bubble, ZDReelsNode::tipZ);
    fillTip(*bubble, title, declared);
    return bubble;
}
