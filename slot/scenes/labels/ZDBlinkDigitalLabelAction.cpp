/*
 * Turns the progress of the action into one on or off state and gives it to all targets; stop then
 * sets the final state, which differs for displays and nodes.
 */
#include "slot/scenes/labels/ZDBlinkDigitalLabelAction.h"

#include "slot/scenes/labels/DigitalLabel.h"

#include <cmath>

void ZDBlinkDigitalLabelAction::addTarget(DigitalLabel* label) { labels.emplace_back(label); }
void ZDBlinkDigitalLabelAction::addTarget(stage::Node* node) { nodes.emplace_back(node); }

void ZDBlinkDigitalLabelAction::update(float t)
{
    const float blinks = t * static_cast<float>(times);
    // Each blink is dark first: with three blinks, t = 0.1 gives 0.3, off, and t = 0.25 gives
    // 0.75, on. At t = 1 the fraction is 0, so without stop the displays would stay dark.
    const bool on = blinks - std::floor(blinks) > 0.5f;
    show(on, on);
}

void ZDBlinkDigitalLabelAction::stop()
{
    show(true, false);
    Blink::stop();
}

void ZDBlinkDigitalLabelAction::show(bool labelsLit, bool nodesVisible) const
{
    for (const auto& label : labels)
        label->turnOn(labelsLit);
    for (const auto& node : nodes)
        node->setVisible(nodesVisible);
}

stage::Action* ZDBlinkDigitalLabelAction::clone() const
{
    return stage::create<ZDBlinkDigitalLabelAction>(duration, times);
}
