/*
 * Swells a symbol, flashes an additive copy over it and shrinks it back. Starting notes the
 * symbol's scale and hangs a hidden copy beside it; update works out the scale and the flashes
 * from these and the time. Stopping, restarting and destruction take the copy away again.
 */
#include "slot/machine/ZDSymbolAnimation.h"

#include "stage/nodes/Sprite.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr float pulseTime = 1.3f;
constexpr float growth = 0.15f;
constexpr float swelling = 0.15f; // of the time, and as much for the way back
constexpr int overlayOpacity = 128;
constexpr int flashes = 3; // the second of three is dark

}

ZDSymbolAnimation::~ZDSymbolAnimation() { removeOverlay(); }

bool ZDSymbolAnimation::init() { return IntervalAction::init(pulseTime); }

void ZDSymbolAnimation::startWithTarget(stage::Node* target)
{
    IntervalAction::startWithTarget(target);
    baseScale = target->getScale();
    removeOverlay();
    const auto* const symbol = dynamic_cast<stage::Sprite*>(target);
    // Without a sprite or a parent there is no overlay; the symbol still swells.
    if (!symbol || !symbol->getParent())
        return;
    overlay = stage::create<stage::Sprite>(symbol->getSpriteFrame());
    if (!overlay)
        return;
    overlay->setBlend(stage::Blend::Additive);
    // Full size from the start, since it shows only while the symbol holds that size.
    overlay->setScale((1 + growth) * baseScale);
    overlay->setPosition(symbol->getPosition());
    overlay->setOpacity(overlayOpacity);
    overlay->setVisible(false);
    // In front of the symbol, whichever way its column is stacked.
    symbol->getParent()->addChild(overlay.get(), std::max(symbol->getLocalZ(), 0));
}

void ZDSymbolAnimation::update(float t)
{
    float size = 1;
    bool flash = false;
    if (t < swelling) {
        size = std::sqrt(t / swelling);
    } else if (t < 1 - swelling) {
        // Goes from 0 to 1 while t goes from 0.15 to 0.85. At t = 0.5 it is 0.5, and 3 * 0.5
        // truncates to 1, the dark third.
        const float held = (t - swelling) / (1 - 2 * swelling);
        flash = static_cast<int>(flashes * held) != 1;
    } else {
        const float left = (1 - t) / swelling;
        size = left * left;
    }
    if (overlay)
        overlay->setVisible(flash);
    target->setScale((1 + growth * size) * baseScale);
}

void ZDSymbolAnimation::stop()
{
    removeOverlay();
    IntervalAction::stop();
}

void ZDSymbolAnimation::removeOverlay()
{
    // Emptied first, so that a repeated call finds nothing to remove.
    if (const auto shown = std::exchange(overlay, nullptr))
        shown->removeFromParent();
}
