/*
 * Turns a design into a feature's first tip: `build` takes the place from the reels and the
 * design's height, `addTip` makes the bubble there, and `fillTip` then gives it title and content.
 */
#include "titles/common/tips/DeclaredTip.h"

#include "slot/machine/ZDReelsNode.h"
#include "titles/common/tips/TipBubble.h"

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
    fillTip(*bubble, reels, declared);
    return bubble;
}
