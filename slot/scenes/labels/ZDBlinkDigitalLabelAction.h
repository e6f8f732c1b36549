#pragma once

#include "stage/actions/Actions.h"

#include <vector>

class DigitalLabel;

// Blinks displays and plain nodes together, whichever node runs it. In the end the displays are lit
// and the nodes hidden. Don't let a target hold the action: each would keep the other alive.
class ZDBlinkDigitalLabelAction: public stage::Blink {
public:
    void addTarget(DigitalLabel* label);
    void addTarget(stage::Node* node);

    void update(float t) override;
    void stop() override;
    stage::Action* clone() const override; // without the targets

private:
    void show(bool labelsLit, bool nodesVisible) const;

    std::vector<stage::Ref<DigitalLabel>> labels;
    std::vector<stage::Ref<stage::Node>> nodes;
};
