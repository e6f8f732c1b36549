#pragma once

#include "slot/scenes/labels/DigitalLabel.h"

// The display of what was won. It counts up while the lines are shown, and the next bet wipes it.
class WinLabel: public NumericDigitalLabel {
public:
    using Node::init;
    bool init(NumericLabelSprite::Selector won);

    // A count that still runs comes to its end now.
    void finishCount();
    // Whether the sum has stood there for a moment, with no dialog over it.
    bool hasBeenRead() const;

private:
    void watch(float seconds);

    std::string standing;
    float standsFor = 0; // seconds
};
