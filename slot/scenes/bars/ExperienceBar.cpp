/*
 * Draws each segment twice, a faint picture that stays and a bright one above it that is shown or
 * hidden. Progress, a new level and the start all go through `light`, so visibility is the bar's
 * only record of its state.
 */
#include "slot/scenes/bars/ExperienceBar.h"

#include "slot/scenes/labels/DigitalLabel.h"
#include "slot/scenes/labels/ZDBlinkDigitalLabelAction.h"
#include "stage/nodes/Sprite.h"
#include "ui/pictures/Images.h"

#include <algorithm>

bool ExperienceBar::init(TextureManager* sheet)
{
    if (!Node::init())
        return false;
    setName("Experience");
    float x = 0;
    const auto addSegment = [&] {
        stage::Sprite* const segment = GetImage(sheet, {x, 0}, "zd_s_xpbar.png");
        segment->setAnchorPoint({0, 0.5f});
        addChild(segment);
        return segment;
    };
    for (stage::Node*& lit : segments) {
        addSegment()->setOpacity(64);
        lit = addSegment();
        // Leaves a gap of 0.4 of a segment's width.
        x += 1.4f * lit->getContentSize().width;
    }
    light(0);
    return true;
}

void ExperienceBar::showProgress(float progress)
{
    // Rounds down, then keeps to 1 to 9: 0.57 lights 5 segments, 0 still lights 1, and 1.0 gives
    // 10 but lights 9.
    light(std::clamp(static_cast<int>(segmentCount * progress), 1, segmentCount - 1));
}

void ExperienceBar::light(int count)
{
    for (int i = 0; i < segmentCount; ++i)
        segments[i]->setVisible(i < count);
}

int ExperienceBar::litSegments() const
{
    return static_cast<int>(std::ranges::count_if(segments, &Node::isVisible));
}

void ExperienceBar::celebrate()
{
    // An earlier celebration still running would otherwise reset the bar to one segment in the
    // middle of this one.
    stopCelebrating();
    light(segmentCount);
    auto* const blink = stage::create<ZDBlinkDigitalLabelAction>(2.0f, 4);
    for (stage::Node* segment : segments)
        blink->addTarget(segment);
    runAction(stage::sequence({blink, stage::call([this] { light(1); })}));
}
