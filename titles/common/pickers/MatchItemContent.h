#pragma once

#include "slot/machine/picker/ZDPickerItemContent.h"
#include "stage/nodes/Particles.h"

namespace stage {
class Sprite;
}

class MatchPicker;
class ZDReelsNode;

// What the looks of a `MatchPicker`'s items share: each lies over a symbol, lures the player while
// he may pick, and lets its prize pop up.
class MatchItemContent: public ZDPickerItemContent {
public:
    stage::FiniteTimeAction* secondAction() override;
    void open() override;

protected:
    // -- Once an item has taken it. Its place changes when the picker swaps the item.
    const MatchPicker& picker() const;
    float column() const;
    float row() const;
    stage::Node* coveredSymbol() const;

    // A transparent picture of the title's sheet.
    stage::Sprite* addUnseen(const ZDReelsNode& title, const std::string& name);
    // Pale blue, all over the area, until they are stopped. Of the sizes, a phone has half.
    stage::Particles* addIdleParticles(stage::Size area, stage::Varied startSize,
                                       stage::Varied endSize);

    // Both end whatever the lure was doing.
    static void lureWith(stage::Node* lure, float delay, stage::FiniteTimeAction* blink);
    static void fadeLure(stage::Node* lure, float seconds);
    // For a prize at scale 0.
    static stage::FiniteTimeAction* popAction(float delay, float scale);
};
