/*
 * Turns a TipDesign into a hot tip's bubble. addDeclaredTip makes the bubble, then adds the
 * heading, if one is named, and the content in its declared order, each shrunk by keepWithin where
 * it is too wide. build does this for the tip's own design and keeps the bubble as initialTip.
 */
#include "titles/common/DeclaredTip.h"

#include "slot/machine/ZDReelsNode.h"
#include "slot/scenes/bars/ZDHotTip.h"
#include "stage/Sprite.h"
#include "titles/common/TitlePictures.h"

#include <algorithm>

namespace {

constexpr Length bubbleMargin{.tablet = 16, .phone = 7};

// Scales it down around its position until it reaches no further from x = 0.
void keepWithin(stage::Node* node, float reach)
{
    const stage::Rect box = node->getBoundingBoxOfAll();
    const float x = node->getPositionX();
    // Scaling leaves the position where it is, so a node that stands at or past the limit can't be
    // brought within it and keeps its size.
    if (std::abs(x) >= reach)
        return;
    float factor = 1;
    if (box.maxX() > reach)
        factor = (reach - x) / (box.maxX() - x);
    // The tighter side decides. With a reach of 184 and a node at x = 0 whose box runs from -230
    // to 200, the right asks for 0.92 and the left for 0.8, so it gets 0.8.
    if (box.minX() < -reach)
        factor = std::min(factor, (reach + x) / (x - box.minX()));
    node->setScale(node->getScaleX() * factor, node->getScaleY() * factor);
}

}

void DeclaredTip::build()
{
    initialTip = addDeclaredTip("[hottip] " + design().name, design(), placeOf(design()));
}

stage::Vec2 DeclaredTip::placeOf(const TipDesign& declared) const
{
    return {reels.centerOfReel(1), declared.y};
}

ZDHotTip* DeclaredTip::addDeclaredTip(const std::string& name, const TipDesign& declared,
                                      stage::Vec2 position) const
{
    ZDHotTip* const bubble = addTip(name, position, declared.width, declared.height);
    const float reach = declared.width / 2 - bubbleMargin;
    if (!declared.title.empty()) {
        stage::Sprite* const heading = titlePicture(reels, declared.title, declared.titleAt);
        heading->setScale(declared.titleScale);
        keepWithin(heading, reach);
        bubble->addTitle(heading);
    }
    for (const tip::Item& item : declared.content) {
        stage::Node* const node = item.make(reels);
        keepWithin(node, reach);
        bubble->addContent({node});
    }
    return bubble;
}
