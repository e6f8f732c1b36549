/*
 * Runs a roll on a repeating timer. An update notes both ends of the roll and starts the timer;
 * each tick shows a value in between, and the last one shows the target, ends the roll on the
 * label and tells the delegate. The fields describe a single roll, so a strategy can serve only
 * one label at a time. The timer's function holds plain pointers to the strategy and the label, so
 * the label must outlive a roll that is not cancelled.
 */
#include "ui/numbers/RampUpdateStrategy.h"

#include "stage/Timers.h"
#include "ui/numbers/NumericLabelSprite.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr const char* timerKey = "RampUpdateStrategy::update";
constexpr float tickSeconds = 0.025f;

}

RampUpdateStrategy::~RampUpdateStrategy() { stage::timers().cancel(this, timerKey); }

void RampUpdateStrategy::update(NumericLabelSprite* label, float delay, float duration)
{
    // stop has the label show its newest value, so start and target normally coincide below.
    // Unless direction is 0, no new roll then begins, and the delegate hears an end at once.
    if (stage::timers().isPending(this, timerKey))
        stop(label);

    // Must be read before value(), which overwrites it with the selector's answer.
    start = label->lastValue();
    target = label->value();
    if (hasToRamp(target, start)) {
        label->startRamp(start, target);
        const float seconds = duration > 0 ? duration : rampDuration(start, target);
        // Rounded up, so a short roll still gets a tick: 0.06 seconds make 3. Only a duration of 0
        // leaves none, and the value then shows directly.
        tickCount = static_cast<int>(std::ceil(seconds / tickSeconds));
        ticksDone = 0;
        if (tickCount > 0) {
            stage::timers().set(
                this, timerKey, [this, label](float) { tick(label); }, tickSeconds, tickCount - 1,
                delay);
            return;
        }
        label->endRamp();
    }
    label->setValue(target);
    if (delegate)
        delegate->rampEnded(label);
}

void RampUpdateStrategy::tick(NumericLabelSprite* label)
{
    ++ticksDone;
    const bool last = ticksDone == tickCount;
    const double part = static_cast<double>(ticksDone) / tickCount;
    const double between
        = static_cast<double>(start) * (1 - part) + static_cast<double>(target) * part;
    // From 100 to 200 in 4 ticks, the first shows 125. The last takes the target itself, since a
    // double cannot hold every 64-bit number exactly.
    label->setValue(last ? target : static_cast<std::int64_t>(between));
    if (last)
        label->endRamp();
    // Whoever hears it may destroy the label, and this strategy with it.
    if (delegate && last)
        delegate->rampEnded(label);
    else if (delegate)
        delegate->rampTick(label);
}

void RampUpdateStrategy::stop(NumericLabelSprite* label)
{
    stage::timers().cancel(this, timerKey);
    label->endRamp();
    label->setValue(label->value());
}

void RampUpdateStrategy::finish(NumericLabelSprite* label)
{
    // Without a running roll `target` may be out of date, so the label is left alone.
    if (!stage::timers().isPending(this, timerKey))
        return;
    stage::timers().cancel(this, timerKey);
    label->endRamp();
    label->setValue(target);
}

float RampUpdateStrategy::rampDuration(std::int64_t from, std::int64_t to) const
{
    // Converted before subtracting, since the difference of two 64-bit values may overflow.
    const double change = std::abs(static_cast<double>(to) - static_cast<double>(from));
    // A change of 600 takes 3 seconds; 2000 would take 10 and is held to the default 5. If the
    // bounds cross, maxDuration wins.
    return std::min(maxDuration, std::max(minDuration, static_cast<float>(change / 200)));
}

bool RampUpdateStrategy::hasToRamp(std::int64_t newValue, std::int64_t oldValue) const
{
    if (direction == 0)
        return true;
    // Equal values do not roll in either direction.
    return direction > 0 ? newValue > oldValue : newValue < oldValue;
}

std::unique_ptr<RampUpdateStrategy> rollWithin(float longest, float shortest)
{
    auto roll = std::make_unique<RampUpdateStrategy>();
    roll->maxDuration = longest;
    roll->minDuration = shortest;
    return roll;
}
