/*
 * Shows a count as the height of a fill picture, by changing the clipping region around it while
 * the picture itself stays in place. The node is built hidden; for a bonus it comes up full,
 * drains, follows the count, and at the end may light its top before it sinks away. All of this
 * runs as timed actions, some on the node itself and some on its parts, so a new stage has to stop
 * those of the one before. A looped sound starts with the bonus and its handle is kept until the
 * loop is stopped.
 */
#include "titles/pots/RuviZirav/DynamiteMeter.h"

#include "shell/SoundManager.h"
#include "slot/machine/ZDReelsNode.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/FurtherSheet.h"
#include "titles/common/art/Placing.h"
#include "ui/Design.h"
#include "ui/Layout.h"
#include "ui/actions/EffectActions.h"

#include <algorithm>

using namespace stage;

namespace {

constexpr Length barHeight{.tablet = 360, .phone = 150};

}

bool DynamiteMeter::init(const ZDReelsNode& title, const FurtherSheet& pictures)
{
    if (!Node::init())
        return false;
    setName("Dynamite meter");
    sheet = &pictures;
    loopSound = title.sound("ml_tnt_mecha_loop.caf");
    const Vec2 foot = pick(Vec2(914, 65), Vec2(420, 30));
    barBase = add(this, "ml_s_fbarbase.png", foot, design::bottom);
    barArrow = add(this, "ml_a_barray_01.png", foot, design::bottom);
    barArrow->setScale(2);
    barArrow->setVisible(false);

    const Rect box = barBase->getBoundingBox();
    // The clip begins 8% of the base's height above its lower edge, so the foot of the fill stays
    // cut off. Only the height of this region changes later.
    barClip = create<RectClip>(
        Rect(box.minX(), box.minY() + 0.08f * box.size.height, box.size.width, barHeight));
    addChild(barClip);
    barFill = add(barClip, "ml_s_fbarfill.png", foot, design::bottom);
    buildTop({box.center().x, box.maxY()});

    dynamiteHome = foot + pick(Vec2(-6, 34), Vec2(-3, 17));
    barDynamite = create<Node>();
    barDynamite->setPosition(dynamiteHome - up(132));
    addChild(barDynamite);
    add(barDynamite, "ml_s_fbardynamite.png", {}, design::middle);
    dynamiteSpark = add(barDynamite, "ml_a_dynspark_01.png", pick(Vec2(-2, -9), Vec2(-1, -4.5f)),
                        design::middle);

    // These three are made transparent as well as hidden with the node, because each fades in at
    // its own time.
    for (Node* part : std::initializer_list<Node*>{barBase, barFill, barTop})
        part->setOpacity(0);
    setVisible(false);
    return true;
}

Sprite* DynamiteMeter::add(Node* parent, const char* frame, Vec2 place, Vec2 anchor)
{
    Sprite* const picture = sheet->picture(frame, place, anchor);
    parent->addChild(picture);
    return picture;
}

void DynamiteMeter::buildTop(Vec2 place)
{
    barTop = create<Node>();
    barTop->setPosition(place);
    // The node has no picture of its own; without this its fades would not reach the children.
    barTop->setCascadeOpacity(true);
    addChild(barTop);
    add(barTop, "ml_s_fbartopbase.png", {}, {0.5f, 1});
    add(barTop, "ml_s_fbartopfill.png", {}, {0.5f, 1.25f});
    // From the lowest to the highest, which is the order in which showWon() sets them jumping.
    for (const Length down : {Length{56, 23}, Length{36, 15}, Length{16, 7}})
        topWinSprites.push_back(
            add(barTop, "ml_s_fbartopwin.png", {0, -down.get()}, design::middle));
}

Vec2 DynamiteMeter::tipPlace() const
{
    // The middle of a full bar, whatever the count, since the origin of the region stays fixed.
    return barClip->getClippingRegion().origin + Vec2(pick(8.0f, 4.0f), barHeight / 2);
}

void DynamiteMeter::showProgress(int count, float seconds)
{
    Rect region = barClip->getClippingRegion();
    // A count of 7 gives 0.7 * 360 = 252 on a tablet. Zero still leaves 1%, and counts above
    // capacity show as full.
    region.size.height = barHeight * std::clamp(static_cast<float>(count) / capacity, 0.01f, 1.0f);
    if (seconds <= 0) {
        // A change still running would overwrite the region set here.
        barClip->stopAllActions();
        barClip->setClippingRegion(region);
        return;
    }
    // The drain waits as an action on this node, started by showBonusProgress(); left alone, it
    // would set the bar back to 0 after the new count.
    stopAllActions(); // a quick player's dynamite has come before it was drained
    // The whole change takes 1.66 times the given seconds: for 0.5, a wait of 0.33 and then 0.5 of
    // movement.
    barClip->runAction(sequence(
        {wait(0.66f * seconds), easeBackOut(create<ChangeClippingAction>(seconds, region))}));
}

float DynamiteMeter::showBonusProgress()
{
    constexpr float fillComes = 0.95f;
    constexpr float drainTime = 0.6f;
    // The node itself is among them because hideBonusProgress() may have left a hide() waiting,
    // which would make the meter vanish in the new bonus.
    for (Node* part : std::initializer_list<Node*>{this, barBase, barFill, barTop, barDynamite})
        part->stopAllActions();
    for (Sprite* light : topWinSprites)
        light->setVisible(false);
    setVisible(true);
    barBase->runAction(fadeIn(0.25f));
    barTop->runAction(sequence({fadeIn(0.05f), easeOut(scaleTo(0.2f, 1.15f), 2),
                                easeInOut(scaleTo(0.1f, 0.85f), 2),
                                easeInOut(scaleTo(0.1f, 1), 2)}));
    barDynamite->runAction(sequence({moveTo(0.2f, dynamiteHome + up(12)),
                                     moveBy(0.1f, up(-24)), moveBy(0.1f, up(12))}));
    dynamiteSpark->stopAllActions();
    dynamiteSpark->runAction(
        repeatForever(sheet->animation("ml_a_dynspark_%02d.png", {.last = 4, .perSecond = 15})));
    // Only one handle is remembered, so an older loop must end before the next begins.
    stopLoop();
    loopSoundInstance = SoundManager::getInstance().play(loopSound, 0.25f, 1, 0, true);
    barArrow->runAction(
        sequence({wait(0.25f), show(),
                  sheet->animation("ml_a_barray_%02d.png", {.last = 12, .perSecond = 15}),
                  hide()}));

    // The bar is set full while its picture is still transparent. The picture fades in from 0.95
    // to 1.05 seconds, and the drain is called at 1.1.
    showProgress(capacity, 0);
    barFill->runAction(sequence({wait(fillComes), fadeIn(0.1f)}));
    runAction(sequence({wait(fillComes + 0.15f), call([=, this] { showProgress(0, drainTime); })}));
    return fillComes + drainTime;
}

void DynamiteMeter::showWon()
{
    stopLoop();
    float delay = 0;
    // delay grows while the sequences are built, so the waits are 0.2, 0.4 and 0.6. All lights
    // appear at 0.25 seconds and jump from 0.45, 0.65 and 0.85.
    for (Sprite* light : topWinSprites)
        light->runAction(sequence({wait(0.25f), show(), wait(delay += 0.2f), scaleTo(0.15f, 1.3f),
                                   scaleTo(0.15f, 1), scaleTo(0.15f, 1.4f), scaleTo(0.15f, 1)}));
}

void DynamiteMeter::hideBonusProgress()
{
    stopLoop();
    showProgress(0, 0);
    barFill->runAction(fadeOut(0.2f));
    barBase->runAction(fadeOut(0.25f));
    barTop->runAction(fadeOut(0.25f));
    dynamiteSpark->stopAllActions();
    barDynamite->runAction(
        sequence({wait(0.15f), easeOut(moveTo(0.25f, dynamiteHome - up(132)), 2)}));
    // 0.4 is when the dynamite, the last to finish, has sunk: 0.15 of waiting and 0.25 of
    // movement.
    runAction(sequence({wait(0.4f), hide()}));
}

void DynamiteMeter::onLeft()
{
    // The loop belongs to the sound manager and would play on without the node.
    stopLoop();
    Node::onLeft();
}

void DynamiteMeter::stopLoop()
{
    // The handle is forgotten as it is used, so that a second call does not stop a sound by an old
    // number.
    SoundManager::getInstance().stopSound(std::exchange(loopSoundInstance, -1));
}
