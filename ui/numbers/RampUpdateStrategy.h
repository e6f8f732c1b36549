#pragma once

#include "ui/numbers/LabelUpdateStrategy.h"

#include <cstdint>
#include <memory>

// Hears how a number rolls: a tick to be heard for every step, and the end.
class RampUpdateStrategyProtocol {
public:
    virtual ~RampUpdateStrategyProtocol() = default;
    virtual void rampTick(NumericLabelSprite*) {}
    virtual void rampEnded(NumericLabelSprite*) {}
};

// Rolls a label's number from its old value to the new one, 40 steps a second.
class RampUpdateStrategy: public LabelUpdateStrategy {
public:
    ~RampUpdateStrategy() override;

    // While a roll runs, another update ends it: the newest value shows at once.
    void update(NumericLabelSprite* label, float delay, float duration) override;
    // Tells no delegate.
    void stop(NumericLabelSprite* label) override;
    // A roll that runs shows its end at once, whatever the newest value is. Tells no delegate.
    void finish(NumericLabelSprite* label);

    float rampDuration(std::int64_t from, std::int64_t to) const;
    bool hasToRamp(std::int64_t newValue, std::int64_t oldValue) const;

    // Bounds of the seconds that a roll takes by itself: a 200th of the change.
    float minDuration = 0;
    float maxDuration = 5;
    int direction = 1; // above 0: only increases roll; below: only decreases; 0: every change
    RampUpdateStrategyProtocol* delegate = nullptr;

private:
    void tick(NumericLabelSprite* label);

    int tickCount = 0;
    int ticksDone = 0;
    std::int64_t start = 0;
    std::int64_t target = 0;
};

// A roll that takes at most, and at least, so many seconds.
std::unique_ptr<RampUpdateStrategy> rollWithin(float longest, float shortest = 0);
