/*
 * Turns a share of time into the rotation or scale of a node, and joins such actions into a wheel
 * spin with sound. spinWheelBy makes a turn and hands it to spinWheel, which runs one sequence on
 * the wheel and another on the needle. In both, a WheelTimeModifierAction bends the time along
 * WheelCurve and drives an inner action that assumes even motion. Bent time can fall below 0 or
 * pass 1, and inner updates have to cope with both.
 */
#include "slot/machine/wheel/WheelActions.h"

#include "shell/SoundManager.h"
#include "slot/machine/wheel/WheelCurve.h"
#include "stage/Node.h"
#include "stage/actions/Actions.h"
#include "ui/actions/EffectActions.h"

#include <cmath>
#include <cstdlib>
#include <utility>

using namespace stage;

namespace {

const int tickSnd = SoundManager::newSoundId("Menu", "zd_ds_needle.caf");
const int windBackSnd = SoundManager::newSoundId("Menu", "zd_ds_needle_reverse.caf");
const int stopSnd = SoundManager::newSoundId("Menu", "zd_ds_wheel_stops.caf");

constexpr float breathSeconds = 0.1f;

}

void WheelRotateAction::startWithTarget(Node* target)
{
    BaseWheelRotateAction::startWithTarget(target);
    startRotation = target->getRotation();
}

void WheelRotateAction::update(float t)
{
    // At half a lap per second, 1.5 seconds give 270 degrees; a negative time turns the wheel back
    // behind its start.
    const float lap = clockwise ? 360.0f : -360.0f;
    target->setRotation(startRotation + lap * lapFraction(duration * t, lapsPerSecond));
}

void NeedleRotateAction::update(float t)
{
    static int lastTick = -1;
    const NeedleSwing swing = needleSwing(t * pegs());
    target->setRotation(swing.degrees);
    // The snap can span several frames, but only the first of them ticks; `ticked` clears once a
    // frame falls outside it.
    if (!std::exchange(ticked, swing.snapsBack) && swing.snapsBack) {
        SoundManager& sounds = SoundManager::getInstance();
        sounds.stopSound(lastTick);
        lastTick = sounds.play(tickSound);
    }
}

bool BounceWheelOptionAction::init(float duration, int optionIndex)
{
    this->optionIndex = static_cast<float>(optionIndex);
    return BaseWheelRotateAction::init(duration);
}

void BounceWheelOptionAction::startWithTarget(Node* target)
{
    BaseWheelRotateAction::startWithTarget(target);
    baseScale = target->getScale();
}

void BounceWheelOptionAction::update(float t)
{
    // The window opens slightly before the option's place: with 16 options, option 4 swells
    // between 0.2375 and 0.297 of a lap. After that it is armed again from 0.75, half a lap past
    // its place.
    constexpr float early = 0.95f;
    const float lap = lapFraction(duration * t, lapsPerSecond);
    const float width = 1 / static_cast<float>(count);
    const float place = optionIndex * width;
    const bool passes = place * early <= lap && lap < (place + width) * early;
    if (passes && !bounced) {
        bounced = true;
        target->setScale(baseScale);
        target->runAction(sequence(
            {easeIn(scaleTo(0.1f, baseScale * 1.15f), 2), easeOut(scaleTo(0.1f, baseScale), 2)}));
    } else if (!passes && lap >= std::fmod(place + 0.5f, 1.0f)) {
        bounced = false;
    }
}

bool WheelTimeModifierAction::init(BaseWheelRotateAction* inner, bool overshoot)
{
    this->inner = inner;
    this->overshoot = overshoot;
    return inner && IntervalAction::init(inner->getDuration());
}

void WheelTimeModifierAction::startWithTarget(Node* target)
{
    IntervalAction::startWithTarget(target);
    inner->startWithTarget(target);
}

void WheelTimeModifierAction::update(float t)
{
    // The end is set to exactly 1, so no rounding in the curve can leave the wheel beside its
    // goal.
    inner->update(t >= 1 ? 1 : WheelCurve{duration, inner->pegs(), overshoot}.wayAt(t));
}

void WheelTimeModifierAction::stop()
{
    inner->stop();
    IntervalAction::stop();
}

void spinWheel(Node* wheel, Node* needle, WheelRotateAction* turn, bool overshoot,
               std::function<void()> stopped)
{
    wheel->runAction(
        sequence({wait(breathSeconds), create<WheelTimeModifierAction>(turn, overshoot),
                  call(std::move(stopped))}));

    auto* ticks = create<NeedleRotateAction>(turn->getDuration());
    ticks->tickSound = tickSnd;
    needle->runAction(sequence({wait(breathSeconds), create<PlaySoundAction>(windBackSnd, false),
                                create<WheelTimeModifierAction>(ticks, overshoot),
                                create<PlaySoundAction>(stopSnd, false)}));
}

void spinWheelBy(Node* wheel, Node* needle, int slices, int count, std::function<void()> stopped)
{
    auto* turn = create<WheelRotateAction>(0.0f);
    turn->count = count;
    // 40 slices of 16 at half a lap per second take 5 seconds. This has to come before spinWheel,
    // which copies the duration into both sequences.
    turn->setDuration(static_cast<float>(slices) / static_cast<float>(count) / turn->lapsPerSecond);
    spinWheel(wheel, needle, turn, std::rand() & 1, std::move(stopped));
}
