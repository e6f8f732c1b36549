/*
 * Builds a pot's celebration hidden at first, then plays it on one timeline. `init` makes the
 * sparks, the clipped logo and coins, and the popping parts, and queues the sequence that calls
 * `showElements`, `fadeElements` and at last `onEnd`. The helpers store their nodes in members,
 * and the two animation steps work on those, so building must come first.
 */
#include "titles/common/celebrations/LogoCelebration.h"

#include "base/Random.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/Placing.h"
#include "titles/common/art/TitleParticles.h"
#include "titles/common/art/TitlePictures.h"
#include "ui/numbers/LabelFormatters.h"
#include "ui/numbers/RampUpdateStrategy.h"
#include "ui/text/Labels.h"

using namespace stage;

namespace {

constexpr float edgeLevel = 0.4f; // logo and coins show only above it
constexpr float titleLevel = 0.47f;

Vec2 atLevel(float level) { return {layoutSize().width / 2, level * layoutSize().height}; }

}

bool LogoCelebration::init(ZDReelsNode& title, const Prize& prize,
                           const std::function<void()>& onEnd)
{
    if (!ZDDialog::init())
        return false;
    // Kept as a member because `showElements` still reads `logoLevel` from it after `init` has
    // returned.
    declared = design(prize.pot);
    backdropLayer->setOpacity(0);
    // The order of adding sets the depth: sparks at the back, then logo and coins, then the plate,
    // with the title over it.
    if (!declared.spark.empty())
        addSparks(title);
    addLogoAndCoins(title);
    addPlate(title, prize.coins);
    if (!declared.title.empty())
        popping.push_back(titlePicture(title, declared.title, atLevel(titleLevel)));
    // Cascading lets the fade of a part reach its children, as the label on the plate.
    for (Node* part : popping) {
        part->setCascadeOpacity(true);
        part->setOpacity(0);
        part->setScale(0);
        addChild(part);
    }
    // Fading starts at delay + 5 seconds, the same moment for which `openLogoCelebration`
    // schedules `shown`. The last second covers the longest fade, that of the backdrop: 0.8 + 0.2.
    runAction(sequence({wait(prize.delay), titleSoundAction(title, declared.sound),
                        call([this] { showElements(); }), wait(showTime),
                        call([this] { fadeElements(); }), wait(1), call(onEnd)}));
    return true;
}

void LogoCelebration::addLogoAndCoins(const ZDReelsNode& title)
{
    Node* const clip = create<RectClip>(Rect({0, atLevel(edgeLevel).y}, layoutSize()));
    addChild(clip);
    // Anchored by its top at the clip's lower edge, the logo is wholly cut off until it rises.
    // With the default plate level, that edge runs behind the plate's middle.
    logo = titlePicture(title, declared.logo, atLevel(edgeLevel), {0.5f, 1});
    clip->addChild(logo);
    for (const auto& [picture, at] : declared.coins) {
        coins.push_back(titlePicture(title, picture, atLevel(declared.coinsLevel) + at, {0.5f, 0}));
        coins.back()->setVisible(false);
        clip->addChild(coins.back());
    }
}

void LogoCelebration::addPlate(const ZDReelsNode& title, std::int64_t prize)
{
    // Plate and label share this node, so they pop and fade as one. It has no parent until the
    // loop in `init` adds it.
    Node* const prizeNode = create<Node>();
    prizeNode->setPosition(atLevel(declared.plateLevel));
    popping.push_back(prizeNode);
    Sprite* const plate = titlePicture(title, declared.plate);
    prizeNode->addChild(plate);

    prizeLabel
        = AddLabel(prizeNode, [prize] { return prize; }, titleFont(title, declared.font), {});
    // Without a label the plate still shows, only bare; `showElements` checks for this too.
    if (!prizeLabel)
        return;
    prizeLabel->setAnchorPoint({0.5f, 0.5f});
    prizeLabel->setScale(declared.labelScale);
    prizeLabel->setMaxWidth(static_cast<int>(declared.labelWidth * plate->getContentSize().width));
    prizeLabel->setFormatter(labelFormatterWithSeparator);
    prizeLabel->strategy = rollWithin(2.5f);
    prizeLabel->setValue(0);
}

void LogoCelebration::addSparks(const ZDReelsNode& title)
{
    sparks = titleParticles(500, "zk_s_ball.png", Blend::Additive,
                            {.emissionRate = 100,
                             .life = {1, 0.25f},
                             .positionVariance = {1024, 768},
                             .startSize = {44, 24},
                             .startColor = {1, 0.7f, 0, 1},
                             .endColor = {1, 0.7f, 0, 0.1f},
                             .startSpin = {-35, 0},
                             .radialAcceleration = {150, 50}});
    // This picture is made only to take its frame and isn't added to the screen. Without a frame
    // the particles keep their ball.
    if (SpriteFrame* const frame = titlePicture(title, declared.spark)->getSpriteFrame())
        sparks->setSpriteFrame(frame);
    sparks->setPosition(atLevel(0.5f));
    sparks->stop();
    addChild(sparks);
}

void LogoCelebration::showElements()
{
    if (prizeLabel)
        prizeLabel->update(0, 0);
    backdropLayer->runAction(fadeTo(0.2f, 128));
    if (sparks)
        runAction(sequence({wait(0.25f), call([this] { sparks->start(); })}));
    for (Node* part : popping)
        part->runAction(
            together({fadeIn(0.25f),
                      sequence({scaleTo(0.45f, 1.1f), scaleTo(0.05f, 0.95f), scaleTo(0.05f, 1)})}));
    const float top = declared.logoLevel;
    // Moves up from 0.4 seconds on, overshoots by a hundredth of the screen, dips as far below and
    // settles at 0.85 seconds.
    logo->runAction(sequence({wait(0.4f), moveTo(0.35f, atLevel(top + 0.01f)),
                              moveTo(0.05f, atLevel(top - 0.01f)), moveTo(0.05f, atLevel(top))}));
    // Random waits of 0.7 to 0.9 seconds keep the coins from jumping in step. Each ends 92 - 32 +
    // 16 = 76 above its declared place.
    for (Node* coin : coins)
        coin->runAction(sequence(
            {wait(0.7f + 0.01f * static_cast<float>(randi(0, 20))), show(),
             easeIn(sequence({moveBy(0.2f, up(92)), moveBy(0.02f, up(-32)), moveBy(0.02f, up(16))}),
                    2)}));
}

void LogoCelebration::fadeElements()
{
    if (sparks) {
        sparks->stop();
        sparks->setVisible(false);
    }
    // Coins go first, then plate and title, then the logo, and the backdrop last, ending at 1
    // second when `init` calls `onEnd`.
    for (Node* coin : coins)
        coin->runAction(fadeOut(0.3f));
    for (Node* part : popping)
        part->runAction(sequence({wait(0.2f), fadeOut(0.3f)}));
    logo->runAction(sequence({wait(0.4f), fadeOut(0.3f)}));
    backdropLayer->runAction(sequence({wait(0.8f), fadeTo(0.2f, 0)}));
}
