#pragma once

#include "slot/scenes/bars/ZDHotTip.h"
#include "titles/common/tips/TipDesign.h"

// Puts a design's title and content into a bubble of its width.
void fillTip(ZDHotTip& bubble, ZDReelsNode& title, const TipDesign& declared);

// For a tip that points at something beside the middle of the reels: the arrow's point is on the
// position, whatever the design's `y` says. Hidden, as a child of the reels.
ZDHotTip* addPointingTip(ZDReelsNode& title, const TipDesign& declared, stage::Vec2 position,
                         ArrowPosition arrow);
