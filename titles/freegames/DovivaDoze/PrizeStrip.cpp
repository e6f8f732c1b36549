/*
 * Builds a plate with a clipped window of numbers and two titles on the same spot, of which one is
 * visible at rest. The numbers are labels stacked upwards on one node, and moving that node down
 * makes them pass the window. lightUp() fills the labels, puts the stack above the window and
 * returns the action that colours the plate, scrolls to the prize and turns the title. turnOff()
 * greys it and moves the stack one more step, and the frame's program serves as the record of
 * which state it is in.
 */
#include "titles/freegames/DovivaDoze/PrizeStrip.h"

#include "base/Random.h"
#include "slot/machine/ZDReelsNode.h"
#include "stage/actions/Actions.h"
#include "stage/drawing/Program.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/TitlePictures.h"
#include "ui/Layout.h"
#include "ui/text/Labels.h"

#include <algorithm>

using namespace stage;

namespace {

constexpr int prizeLabelCount = 8;
constexpr float labelStepDuration = 0.15f;
constexpr Length labelSpacing{.tablet = 66, .phone = 33};
constexpr Length frameY{.tablet = 50, .phone = 22};
constexpr Place windowCorner{.tablet = {-108, -33}, .phone = {-45, -12}}; // from the box's middle
constexpr Length windowWidth{.tablet = 216, .phone = 90};
constexpr Length windowHeight{.tablet = 55, .phone = 22};
// Turned a quarter about the x axis, a flat picture shows no face, so titles can be exchanged
// unseen.
constexpr Vec3 edgeOn{90, 0, 0};

// The move is relative, so its end depends on where the node stands when the action starts.
FiniteTimeAction* scrollDown(int steps, float seconds)
{
    return easeInOut(moveBy(seconds, {0, -labelSpacing * static_cast<float>(steps)}), 2);
}

}

bool PrizeStrip::init(ZDReelsNode& reels)
{
    if (!init())
        return false;
    prizeFrame = titlePicture(reels, "flabel", {reels.centerOfReel(1), frameY}, {0.5f, 0});
    addChild(prizeFrame);
    // The box for numbers and titles is cut from the frame: for a frame 100 high it runs from 33
    // to 99 above the frame's bottom.
    const Rect frame = prizeFrame->getBoundingBox();
    const Rect box({frame.minX(), frame.minY() + 0.33f * frame.size.height},
                   {frame.size.width, 0.66f * frame.size.height});
    addLabels(reels, box);

    const Vec2 top{box.center().x, box.maxY()};
    multiplierTitle = titlePicture(reels, "ftitlemultiplier", top, {0.5f, 0.61f});
    freeGamesTitle = titlePicture(reels, "ftitlefreegames", top, {0.5f, 0.61f});
    // Both titles share one place, so one starts hidden. showTitleAnimation() relies on this to
    // tell which is showing.
    freeGamesTitle->setVisible(false);
    addChild(multiplierTitle);
    addChild(freeGamesTitle);
    setPrizeEnabled(false);
    return true;
}

void PrizeStrip::addLabels(const ZDReelsNode& reels, const Rect& box)
{
    auto* const window
        = create<RectClip>(Rect(box.center() + windowCorner.get(), {windowWidth, windowHeight}));
    window->setName("Multipliers node clipping");
    addChild(window);
    // With the stack here, label 0 stands one step above the box's middle and the others above it,
    // so the window is empty until the first scroll.
    labelsOrigin = box.center() + Vec2{0, labelSpacing};
    multipliersNode = create<Node>();
    multipliersNode->setName("Multipliers node");
    multipliersNode->setPosition(labelsOrigin);
    window->addChild(multipliersNode);
    for (int index = 0; index < prizeLabelCount; ++index) {
        NumericLabelSprite* const label
            = AddLabel(multipliersNode, [] { return 1; }, titleFont(reels, "ffont"),
                       {0, labelSpacing * static_cast<float>(index)});
        if (!label)
            return;
        label->setAnchorPoint({0.5f, 0.6f});
        label->setMaxWidth(static_cast<int>(box.size.width));
        label->setFormatter(formatNum);
        prizeLabels.push_back(label);
    }
}

// A null program draws in normal colours, and turnOff() reads that same value from the frame.
void PrizeStrip::setPrizeEnabled(bool enabled)
{
    for (Sprite* part : {multiplierTitle, freeGamesTitle, prizeFrame})
        part->setProgram(enabled ? nullptr : programs().getGrayScale());
}

void PrizeStrip::turnOff()
{
    // A frame that still has the grey program was never lit since the last call, so there is no
    // number to scroll away.
    if (prizeFrame->getProgram())
        return;
    setPrizeEnabled(false);
    multipliersNode->runAction(scrollDown(1, labelStepDuration));
}

FiniteTimeAction* PrizeStrip::lightUp(Title title, int value, std::vector<int> others)
{
    return together({call([this] { setPrizeEnabled(true); }),
                     prizeLabelAnimation(value, std::move(others)), showTitleAnimation(title)});
}

// Labels and position are set at once, while the action is being built, and only the scroll waits
// to be run. The list of others must not be empty, because the index is taken modulo its size.
FiniteTimeAction* PrizeStrip::prizeLabelAnimation(int value, std::vector<int> others)
{
    std::ranges::shuffle(others, sharedRandom());
    // The top label, index 7, gets the prize and the seven below it repeat the shuffled others.
    // Three others a, b, c give a, b, c, a, b, c, a.
    for (std::size_t index = 0; index < prizeLabels.size(); ++index)
        prizeLabels[index]->setValue(index + 1 == prizeLabelCount ? value
                                                                  : others[index % others.size()]);
    // A scroll left from turnOff() would otherwise add its own movement to this one.
    multipliersNode->stopAllActions();
    multipliersNode->setPosition(labelsOrigin + Vec2{0, labelSpacing});
    // The stack starts two steps above the middle and goes down nine, ending seven below it. Label
    // 7 sits seven steps up the stack, so it stops in the middle after 8 * 0.15 = 1.2 seconds.
    return on(multipliersNode,
              scrollDown(prizeLabelCount + 1, labelStepDuration * prizeLabelCount));
}

FiniteTimeAction* PrizeStrip::showTitleAnimation(Title title)
{
    // Visibility is read when the action is built, so the previous exchange should have finished
    // by then.
    Sprite* const shown = freeGamesTitle->isVisible() ? freeGamesTitle : multiplierTitle;
    Sprite* const next = title == Title::freeGames ? freeGamesTitle : multiplierTitle;
    auto* const pulse = sequence({wait(0.66f), scaleTo(0.15f, 0.9f), scaleTo(0.1f, 1.1f)});
    if (next == shown)
        return on(shown, sequence({pulse, scaleTo(0.1f, 1)}));
    // The new title starts edge-on and at 1.1, the size at which the old one vanished, so the two
    // turns look like one. This also resets a title that was left in some other pose.
    next->setRotation3D(edgeOn);
    next->setScale(1.1f);
    return sequence({on(shown, sequence({pulse, rotateTo3D(0.25f, edgeOn), hide()})),
                     on(next, sequence({show(), rotateTo3D(0.25f, {}), scaleTo(0.15f, 0.9f),
                                        scaleTo(0.15f, 1)}))});
}
