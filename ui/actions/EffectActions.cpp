/*
 * Actions that change a node's look or sound, and wrappers that pass start, update and stop on to
 * an action inside. Parameters come in init; what depends on the target, such as the rectangle to
 * begin with, is read in startWithTarget, and update works the look out from t alone. So a clone
 * takes the parameters and not the progress, and can be started on another node. Casts of the
 * target are unchecked: the node has to be of the type that the action works on.
 */
#include "ui/actions/EffectActions.h"

#include "stage/actions/Animation.h"
#include "stage/device/View.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/ProgressPicture.h"
#include "stage/nodes/Sprite.h"
#include "ui/Sounds.h"

#include <cmath>
#include <numbers>

namespace {

stage::Rect between(const stage::Rect& from, const stage::Rect& to, float t)
{
    // Each of the four numbers goes its own way: from 100 to 200, a t of 0.25 gives 125.
    const auto part = [t](float one, float other) { return one + (other - one) * t; };
    return {part(from.origin.x, to.origin.x), part(from.origin.y, to.origin.y),
            part(from.size.width, to.size.width), part(from.size.height, to.size.height)};
}

// Whether t lies in the second half of its blink.
bool isSecondHalf(float t, int blinks)
{
    const float slice = 1 / static_cast<float>(blinks);
    // With 4 blinks a slice is 0.25 long: t = 0.3 is 0.05 into its slice, the first half, and t =
    // 0.4 is 0.15 into it, the second.
    return std::fmod(t, slice) > slice / 2;
}

}

void setOpacityRecursively(stage::Node* node, int opacity)
{
    node->setOpacity(opacity);
    for (const auto& child : node->getChildren())
        setOpacityRecursively(child.get(), opacity);
}

bool PlaySoundAction::init(int sound, bool loop) { return init(sound, 1, 1, 0, loop); }

bool PlaySoundAction::init(int sound, float gain, float pitch, float pan, bool loop)
{
    // A fixed number becomes a choice that returns it, so all forms of init end in the one below.
    // The choice must not be empty, since it is called without a test.
    return init([sound] { return sound; }, gain, pitch, pan, loop);
}

bool PlaySoundAction::init(SoundChoice choice, bool loop)
{
    return init(std::move(choice), 1, 1, 0, loop);
}

bool PlaySoundAction::init(SoundChoice choice, float gain, float pitch, float pan, bool loop)
{
    this->choice = std::move(choice);
    this->gain = gain;
    this->pitch = pitch;
    this->pan = pan;
    this->loop = loop;
    return InstantAction::init();
}

void PlaySoundAction::startWithTarget(stage::Node* target)
{
    InstantAction::startWithTarget(target);
    // The choice is asked at each start, so an action that is repeated may play another sound
    // every time.
    playSound(choice(), gain, pitch, pan, loop);
}

stage::Action* PlaySoundAction::clone() const
{
    return stage::copyOf(*this, choice, gain, pitch, pan, loop);
}

bool ConditionalAction::init(bool run, stage::FiniteTimeAction* action)
{
    // A missing action makes init fail even when it wouldn't be run.
    if (!action)
        return false;
    // A step that isn't to run keeps nothing: it lasts 0 seconds and is done at once.
    this->action = run ? action : nullptr;
    return FiniteTimeAction::init(run ? action->getDuration() : 0);
}

bool ConditionalAction::init(bool run, stage::FiniteTimeAction* action,
                             stage::FiniteTimeAction* otherwise)
{
    // Both have to be there, though only the chosen one is kept and gives the step its duration.
    return action && otherwise && init(true, run ? action : otherwise);
}

void ConditionalAction::startWithTarget(stage::Node* target)
{
    FiniteTimeAction::startWithTarget(target);
    if (action)
        action->startWithTarget(target);
}

void ConditionalAction::update(float t)
{
    if (action)
        action->update(t);
}

void ConditionalAction::updateAt(double seconds)
{
    if (action)
        action->updateAt(seconds);
}

void ConditionalAction::stop()
{
    if (action)
        action->stop();
    FiniteTimeAction::stop();
}

bool ConditionalAction::isDone() { return !action || action->isDone(); }

stage::Action* ConditionalAction::clone() const
{
    // init refuses a missing action, so an empty step is cloned with a wait of no length, which
    // `false` then leaves out.
    if (!action)
        return stage::copyOf(*this, false, stage::wait(0.0f));
    return stage::copyOf(*this, true, static_cast<FiniteTimeAction*>(action->clone()));
}

bool ChangeSpeedAction::init(stage::IntervalAction* inner, float speed)
{
    this->inner = inner;
    this->speed = speed;
    // Only the duration changes: 2 seconds at a speed of 4 take 0.5. The speed must not be 0. The
    // inner action is tested before its duration is read.
    return inner && IntervalAction::init(inner->getDuration() / speed);
}

void ChangeSpeedAction::startWithTarget(stage::Node* target)
{
    IntervalAction::startWithTarget(target);
    inner->startWithTarget(target);
}

// Both actions count t from 0 to 1, so it passes on unchanged.
void ChangeSpeedAction::update(float t) { inner->update(t); }

void ChangeSpeedAction::stop()
{
    inner->stop();
    IntervalAction::stop();
}

stage::Action* ChangeSpeedAction::clone() const
{
    // The inner action is cloned as well, since it keeps the state of its own run and two copies
    // can't share that.
    return stage::copyOf(*this, static_cast<IntervalAction*>(inner->clone()), speed);
}

void RecursiveFadeTo::update(float t)
{
    const auto change = static_cast<float>(endOpacity - startOpacity) * t;
    // Everything below takes the node's own value from the first update on, whatever it had
    // before. From 255 to 0, the middle is 127.5, cut down to 127.
    setOpacityRecursively(target, static_cast<int>(static_cast<float>(startOpacity) + change));
}

stage::Action* RecursiveFadeTo::clone() const { return stage::copyOf(*this, duration, endOpacity); }

void ProgressAction::update(float t)
{
    auto* picture = static_cast<stage::ProgressPicture*>(target);
    const float part = from * (1 - t) + to * t;
    // A reversed picture counts from the other end: a part of 0.25 is 75 percent there and 25
    // otherwise.
    picture->setPercentage(picture->isReversed() ? 100 - 100 * part : 100 * part);
    picture->setVisible(part > 0);
}

stage::Action* ProgressAction::clone() const
{
    ProgressAction* copy = stage::copyOf(*this, duration);
    // The two ends are set as fields after creation and not by init, so they are copied by hand.
    copy->from = from;
    copy->to = to;
    return copy;
}

bool ChangeClippingAction::init(float duration, const stage::Rect& region)
{
    toRect = region;
    return IntervalAction::init(duration);
}

void ChangeClippingAction::startWithTarget(stage::Node* target)
{
    IntervalAction::startWithTarget(target);
    // Read at the start and not in init, so that in a sequence the change goes on from where the
    // step before left the clip.
    fromRect = static_cast<stage::RectClip*>(target)->getClippingRegion();
}

void ChangeClippingAction::update(float t)
{
    static_cast<stage::RectClip*>(target)->setClippingRegion(between(fromRect, toRect, t));
}

stage::Action* ChangeClippingAction::clone() const
{
    return stage::copyOf(*this, duration, toRect);
}

bool TransformRectAction::init(float duration, const stage::Rect& rect)
{
    toRect = rect;
    return IntervalAction::init(duration);
}

void TransformRectAction::startWithTarget(stage::Node* target)
{
    IntervalAction::startWithTarget(target);
    fromRect = static_cast<stage::Sprite*>(target)->getTextureRect();
}

void TransformRectAction::update(float t)
{
    static_cast<stage::Sprite*>(target)->setTextureRect(between(fromRect, toRect, t));
}

stage::Action* TransformRectAction::clone() const { return stage::copyOf(*this, duration, toRect); }

BlinkSymbolAction* BlinkSymbolAction::create(float duration, int blinks)
{
    return stage::create<BlinkSymbolAction>(duration, blinks);
}

void BlinkSymbolAction::update(float t)
{
    // Each blink hides first and shows in its second half. At t = 1 the remainder can be 0, which
    // counts as a first half, so the end is made visible expressly.
    const bool visible = t == 1 || isSecondHalf(t, times);
    for (const auto& symbol : symbols)
        symbol->setVisible(visible);
}

stage::Action* BlinkSymbolAction::clone() const
{
    BlinkSymbolAction* copy = stage::copyOf(*this, duration, times);
    // The list is filled after creation, so it is copied here. The clone blinks the same nodes and
    // not copies of them.
    if (copy)
        copy->symbols = symbols;
    return copy;
}

// The other way round than blinking: the glow comes in the first half of each blink.
void GlowSymbolAction::update(float t) { show(!isSecondHalf(t, times)); }

void GlowSymbolAction::stop()
{
    // The last update can leave the glow on, and so can an action cut short. Stopping brings back
    // the normal look in both cases.
    show(false);
    Blink::stop();
}

void GlowSymbolAction::show(bool glowing) const
{
    for (const Symbol& symbol : symbols) {
        const Look& look = glowing ? symbol.glowing : symbol.normal;
        symbol.sprite->setTextureRect(look.textureRect);
        symbol.sprite->setPosition(look.position);
    }
}

stage::Action* GlowSymbolAction::clone() const
{
    GlowSymbolAction* copy = stage::copyOf(*this, duration, times);
    if (copy)
        copy->symbols = symbols;
    return copy;
}

namespace {

// Changes a sprite's frame by the given deed and gives it back its size and slices.
template<class Deed>
void keepingShape(stage::Node* target, Deed deed)
{
    auto* sprite = static_cast<stage::Sprite*>(target);
    // A new frame can bring another size and other slices, so both are read before the deed and
    // put back after it.
    const stage::Size size = sprite->getContentSize();
    const stage::Rect center = sprite->getCenterRect();
    // Stopping may let go of the target, and the sprite is still needed after the deed.
    const stage::Ref<stage::Sprite> held(sprite);
    deed();
    sprite->setCenterRect(center);
    sprite->setContentSize(size);
}

}

Animate9Slice* Animate9Slice::create(stage::Animation* animation)
{
    return stage::create<Animate9Slice>(animation);
}

void Animate9Slice::update(float t)
{
    keepingShape(target, [this, t] { PlayFrames::update(t); });
}

void Animate9Slice::stop()
{
    // Stopping changes the sprite's frame only when the animation restores it. The target is
    // tested too, as there may be none to keep in shape.
    if (target && animation->restoresFrame)
        keepingShape(target, [this] { PlayFrames::stop(); });
    else
        PlayFrames::stop();
}

stage::Action* Animate9Slice::clone() const { return stage::copyOf(*this, animation.get()); }

bool ShakeAction::init(float duration, float degrees, int phase)
{
    this->degrees = degrees;
    this->phase = phase;
    return IntervalAction::init(duration);
}

void ShakeAction::update(float t)
{
    // 8 pi make four full swings. The phase is in radians: with 10 degrees and phase 0 the node
    // starts and ends at 0, with phase 1 at about 8.4. The rotation is set and not added, so the
    // one that the node had before is lost.
    target->setRotation(degrees
                        * std::sin(8 * std::numbers::pi_v<float> * t + static_cast<float>(phase)));
}

stage::Action* ShakeAction::clone() const { return stage::copyOf(*this, duration, degrees, phase); }

void VibrateAndShakeAction::startWithTarget(stage::Node* target)
{
    ShakeAction::startWithTarget(target);
    // Asked for once, at the start, with a fixed value: the duration of the action doesn't change
    // it.
    stage::view().vibrate(0.4f);
}

stage::Action* VibrateAndShakeAction::clone() const
{
    return stage::copyOf(*this, duration, degrees, phase);
}
