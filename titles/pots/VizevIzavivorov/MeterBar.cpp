/*
 * Builds a pipe and a tube out of pictures and shows a share of the meter as the height of a
 * clipping rectangle over the tube's filling. init measures the pictures once and keeps fillBase
 * and fillRange, from which setLevel works out each height. showProgress and preview both end in
 * setLevel, which moves the clip and the bubbles on its surface together. Until the first of these
 * calls the clip shows the whole filling, so the owner sets a level right after creating the bar.
 */
#include "titles/pots/VizevIzavivorov/MeterBar.h"

#include "slot/machine/ZDReelsNode.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/TitlePictures.h"
#include "titles/common/meters/MeterSteps.h"
#include "titles/common/pots/PotParticles.h"
#include "ui/Design.h"
#include "ui/actions/EffectActions.h"

#include <algorithm>

using namespace stage;

namespace {

constexpr float joltStep = 0.125f;

}

bool MeterBar::init(const ZDReelsNode& title, const Design& design)
{
    if (!Node::init())
        return false;
    setName("Meter");
    bubblesRipen = design.bubblesRipen;
    const Vec2 start{title.centerOfReel(1), design.y};
    const auto addPipe = [&](const char* name) {
        Sprite* const pipe = titlePicture(title, name, start, design::bottomLeft);
        // Stretches the picture to the length of the pipe: one 23 wide is scaled by 15 for a
        // length of 345. The lower bound of 1 avoids a division by zero for an empty picture.
        pipe->setScaleX(design.length / std::max(pipe->getContentSize().width, 1.0f));
        addChild(pipe);
        return pipe;
    };
    const Vec2 foot = start + Vec2(design.length, 0);
    addPipe("barbasel");
    addChild(titlePicture(title, "barbasec", foot, design::bottomLeft));
    // The pipe's filling is not clipped and always looks full. The level in the tube therefore
    // starts a little above its height.
    fillBase = addPipe("barfilll")->getContentSize().height + pick(10.0f, 5.0f);

    Sprite* const fill = titlePicture(title, "barfillc", foot, design::bottomLeft);
    const Size tube = fill->getContentSize();
    clip = create<RectClip>(fill->getBoundingBox());
    clip->addChild(fill);
    addSparkles(title, *fill);
    addChild(clip);
    bubbles = barBubbles();
    addChild(bubbles);
    addTitle(title, foot + Vec2(tube.width - design.titleInset, tube.height - pick(23.0f, 11.5f)));
    // Gives the bubbles the title's x, which setLevel keeps; the height here lasts only until the
    // first level is set. The heading exists only after addTitle.
    bubbles->setPosition(heading->getPosition());

    // The icon's box is relative to the heading, so the heading's height is added to get its lower
    // edge in the bar.
    const float top = heading->getPosition().y + potIcon->getBoundingBox().origin.y;
    // A full meter ends slightly above the icon's lower edge. With that edge 300 above the foot
    // and a fillBase of 30, the range on a tablet is 274: half a share gives a height of 167, a
    // full one 304.
    fillRange = top - foot.y - fillBase + pick(4.0f, 2.0f);
    return true;
}

void MeterBar::addSparkles(const ZDReelsNode& title, const Sprite& fill)
{
    // The tube's picture serves as the mask, so the sparkles keep to its shape. They are outside
    // the rectangular clip and do not depend on the level, and being added before it they lie
    // behind the filling.
    auto* const inside = create<ShapeClip>(
        titlePicture(title, "barfillc", fill.getPosition(), design::bottomLeft));
    inside->setAlphaThreshold(0.99f);
    const Size size = fill.getContentSize();
    Particles* const sparkles = barParticles(size);
    sparkles->setPosition(fill.getPosition() + Vec2(size.width / 2, size.height / 2));
    inside->addChild(sparkles);
    addChild(inside);
}

void MeterBar::addTitle(const ZDReelsNode& title, Vec2 position)
{
    heading = create<Node>();
    heading->setPosition(position);
    addChild(heading);
    Sprite* const frame = titlePicture(title, "bartitleframe");
    titleWidth = frame->getContentSize().width;
    heading->addChild(frame);
    heading->addChild(titlePicture(title, "filltowin", {}, {0.5f, 0.33f}));
    potIcon = titlePicture(title, "barpot", {0, pick(-32.0f, -16.0f)});
    heading->addChild(potIcon);
}

void MeterBar::showProgress(float share, float seconds)
{
    stopAllActions(); // the preview
    if (seconds <= 0) {
        // A change that is still running would overwrite the level set at once below.
        clip->stopAllActions();
        bubbles->stopAllActions();
    }
    setLevel(share, seconds);
}

void MeterBar::preview(float share)
{
    stopAllActions();
    runAction(meterPreview(share, [this](float to, float seconds) { setLevel(to, seconds); }));
}

void MeterBar::setLevel(float share, float seconds)
{
    // Even an empty meter shows one hundredth of the range, and a share above 1 does not push the
    // level past the title.
    share = std::clamp(share, 0.01f, 1.0f);
    // At 0 the bubbles have red 0.22 and green 0.94, which is green; at 1 both are near 0.99,
    // which is yellow. Bars whose bubbles do not ripen use 1 throughout.
    const float ripe = bubblesRipen ? share : 1;
    bubbles->settings.startColor = {0.22f + 0.77f * ripe, 0.94f + 0.04f * ripe, 0, 0.8f};
    bubbles->settings.endColor = bubbles->settings.startColor;
    bubbles->settings.endColor.a = 0.4f;
    // The bubbles spread wider as the tube fills: with a title 200 wide, half a share gives 200 *
    // 0.675 * 0.25 = 33.75 to each side.
    bubbles->settings.positionVariance.x = titleWidth * (0.5f + 0.35f * share) * 0.25f;

    Rect region = clip->getClippingRegion();
    region.size.height = fillBase + share * fillRange;
    const Vec2 surface{bubbles->getPosition().x, region.origin.y + region.size.height};
    if (seconds <= 0) {
        clip->setClippingRegion(region);
        bubbles->setPosition(surface);
        return;
    }
    const auto later = [seconds](FiniteTimeAction* change) {
        // The level waits for about two thirds of the time and then moves for all of it, going
        // slightly too far and back. A flight of 0.8 seconds gives a wait of 0.53 and an end after
        // 1.33.
        return sequence({wait(0.66f * seconds), easeBackOut(change)});
    };
    clip->runAction(later(create<ChangeClippingAction>(seconds, region)));
    bubbles->runAction(later(moveTo(seconds, surface)));
    // The jolt starts at once and takes five steps of 0.125 seconds, as do the icon's swings
    // below. Both end at rest, at scale 1 and 0 degrees.
    heading->runAction(sequence({scaleTo(joltStep, 0.9f), scaleTo(joltStep, 1.1f), wait(joltStep),
                                 scaleTo(joltStep, 0.9f), scaleTo(joltStep, 1)}));
    ActionList swings;
    for (const float degrees : {15.0f, -15.0f, 0.0f, 15.0f, 0.0f})
        swings.push_back(rotateTo(joltStep, degrees));
    potIcon->runAction(sequence(swings));
}
