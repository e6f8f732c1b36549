/*
 * Shows a win as a rolling number amid sparkles, a glow and the title's own prop, all on one
 * scenery node. A timed sequence calls onEnd after the design's duration, from which the glow's
 * pulses and the number's stay are derived too. Coins come from a repeating schedule that
 * riseAndSink stops before it sinks and close stops in any case.
 */
#include "titles/common/celebrations/FountainCelebration.h"

#include "platform/android/CurrentDevice.h"
#include "slot/dialogs/celebrations/SpinningCoins.h"
#include "slot/machine/ZDReelsNode.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/DigitsLabel.h"
#include "titles/common/art/TitlePictures.h"
#include "titles/common/pots/PotParticles.h"
#include "ui/Design.h"
#include "ui/actions/MoveActions.h"
#include "ui/numbers/RampUpdateStrategy.h"
#include "ui/pictures/Images.h"

#include <algorithm>

using namespace stage;

namespace {

constexpr const char* fountainKey = "FountainCelebration::dropPotCoin";

Vec2 screenCentre() { return {layoutSize().width / 2, layoutSize().height / 2}; }

}

bool FountainCelebration::init(ZDReelsNode& title, std::int64_t prize,
                               const std::function<void()>& onEnd)
{
    if (!ZDDialog::init())
        return false;
    const FountainDesign declared = design();
    // With a clip, the whole scenery is cut to its rectangle; otherwise a plain node takes its
    // place, so the steps below work the same.
    Node* const scenery = declared.clip ? create<RectClip>(declared.clip->get()) : create<Node>();
    addChild(scenery);
    const Vec2 place = screenCentre() - Vec2(0, declared.amountDown);
    addSparkles(scenery);
    addGlow(title, scenery, place);
    addProp(title, scenery);
    addAmount(title, scenery, place, prize);

    // The event goes out when the action runs, not while the dialog is still being built.
    runAction(sequence({call([] { CurrentDevice::forceDispatchEvent("ZK_CREDITS_CHANGED"); }),
                        wait(declared.duration), call(onEnd)}));
    playTitleSound(title, declared.sound);
    return true;
}

void FountainCelebration::close()
{
    // The schedule repeats forever and uses a bare pointer to the coins, so it is ended before the
    // dialog closes.
    stopFountain();
    ZDDialog::close();
}

void FountainCelebration::addSparkles(Node* parent)
{
    for (Action* path : std::initializer_list<Action*>{
             create<Trail1Action>(3.0f), create<Trail2Action>(3.0f), create<Trail3Action>(3.0f)}) {
        Particles* const trail = trailParticles();
        parent->addChild(trail);
        trail->runAction(path);
    }
    Particles* const everywhere = screenParticles();
    everywhere->setPosition(screenCentre());
    parent->addChild(everywhere, -1);

    Particles* const aboutAmount = wordParticles();
    aboutAmount->setPosition(screenCentre());
    // Held back for 0.4 seconds, by which time the number, which takes 0.3 to fade in, can be
    // seen.
    aboutAmount->stop();
    aboutAmount->runAction(sequence({wait(0.4f), call([aboutAmount] { aboutAmount->restart(); })}));
    parent->addChild(aboutAmount);
}

void FountainCelebration::addGlow(const ZDReelsNode& title, Node* parent, Vec2 place)
{
    const FountainDesign declared = design();
    const bool common = declared.glow.empty();
    Sprite* const glow
        = common ? createSprite("zk_s_bwglowwhite.png") : titlePicture(title, declared.glow);
    if (!glow)
        return;
    glow->setPosition(place);
    glow->setAnchorPoint(design::middle);
    // The common picture is doubled, while a title's own is used at its size.
    glow->setScale(common ? 2 : 1);
    glow->setBlend(Blend::Additive);
    glow->setColor(declared.glowColor);
    glow->setOpacity(0);
    // Whole pulses of 1.2 seconds: a duration of 6 gives 3.7 / 1.2, so 3 of them, and a duration
    // of 3 gives none.
    const int pulses = static_cast<int>((declared.duration - 2.3f) / 1.2f);
    glow->runAction(sequence({fadeTo(0.5f, 200), wait(2),
                              repeat(sequence({fadeTo(0.6f, 175), fadeTo(0.6f, 200)}), pulses),
                              fadeTo(0.3f, 0)}));
    parent->addChild(glow);
}

void FountainCelebration::addAmount(const ZDReelsNode& title, Node* parent, Vec2 place,
                                    std::int64_t prize)
{
    const FountainDesign declared = design();
    NumericLabelSprite* const label = addDigitsLabel(
        parent, [prize] { return prize; }, titleFont(title, declared.digits), declared.cell, place);
    // Without a label the celebration still runs, just without its amount.
    if (!label)
        return;
    label->letterSpacing = static_cast<int>(declared.letterSpacing);
    narrowSeparators(*label, declared.separatorsNarrower);
    label->setAnchorPoint(design::middle);
    label->setScale(pick(1.0f, 0.92f));
    // The number may be as wide as the clip, or as the whole layout when there is none.
    const Size room = declared.clip ? declared.clip->get().size : layoutSize();
    label->setMaxWidth(static_cast<int>(room.width));
    label->setFormatter(inCharMap);
    label->setLocalZ(1);

    label->strategy = rollWithin(declared.longestRoll, declared.shortestRoll);
    // The number starts from 0 and unseen, so the full prize doesn't show before the roll.
    label->setValue(0);
    label->update(0, 0);
    label->setOpacity(0);
    // For a duration of 6 this is 0.3 + 4.3 + 0.4 = 5 seconds, so the number is gone one second
    // before onEnd.
    label->runAction(sequence({fadeIn(0.3f), wait(declared.duration - 1.7f), fadeOut(0.4f)}));
}

void FountainCelebration::addFountain(Node* parent, Vec2 origin, float delay)
{
    auto* const coins = create<SpinningCoins>();
    if (!coins)
        return;
    parent->addChild(coins);
    // One coin every 0.02 seconds, about 50 a second, once the delay is over. `parent` must keep
    // the coins for as long as this runs.
    schedule(
        fountainKey, [coins, origin](float) { coins->spoutOne(origin); }, 0.02f, Timers::forever,
        delay);
}

void FountainCelebration::stopFountain() { unschedule(fountainKey); }

FiniteTimeAction* FountainCelebration::riseAndSink(float height, float riseSeconds)
{
    // With a duration of 6 and a rise of 0.4 seconds, the wait is 4.2, so the fountain stops at
    // 4.6 and the sinking ends at 5. The fountain stops first so that no coin spouts from a place
    // the prop has left.
    return sequence({moveBy(riseSeconds, {0, height}), wait(design().duration - 1.8f),
                     call([this] { stopFountain(); }), moveBy(0.4f, {0, -height})});
}
