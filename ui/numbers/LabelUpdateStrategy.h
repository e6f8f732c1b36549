#pragma once

class NumericLabelSprite;

// Decides how a numeric label gets from the value that it shows to a new one.
class LabelUpdateStrategy {
public:
    virtual ~LabelUpdateStrategy() = default;
    // A duration of 0 leaves the time to the strategy.
    virtual void update(NumericLabelSprite* label, float delay, float duration) = 0;
    // Shows the newest value at once.
    virtual void stop(NumericLabelSprite* label) = 0;
};
