/*
 * Shows the remaining spins as a row of lamps on a plate. Each count has three pictures stacked in
 * one spot, so a change only fades the top one and shows or hides the one beneath it. init builds
 * the row, then lights the highest count through the same update that later changes use.
 */
#include "slot/machine/cells/ZDORPCSpinCounter.h"

#include "slot/machine/ZDReelsNode.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "ui/text/FillText.h"

namespace {

constexpr float lampsWidth = 0.405f; // of the plate's
constexpr float fadeTime = 0.1f;

}

bool ZDORPCSpinCounter::init(const ZDReelsNode* reels, int spins, const Pictures& pictures)
{
    return init([reels](const std::string& frame) { return reels->getGameSprite(frame, {}); },
                spins, pictures);
}

bool ZDORPCSpinCounter::init(const PictureMaker& make, int spins, const Pictures& pictures)
{
    if (!Node::init())
        return false;
    setCascadeOpacity(true);
    // A picture that is missing leaves its place empty.
    const auto add = [&](const std::string& frame, float x, int z) {
        stage::Node* picture = frame.empty() ? nullptr : make(frame);
        // The empty node stands in so that fading, hiding and moving can use a lamp's pictures
        // without checking for null.
        if (!picture)
            picture = stage::create<stage::Node>();
        picture->setAnchorPoint({0.5f, 0.5f});
        picture->setPosition(x, 0);
        addChild(picture, z);
        return picture;
    };
    const float step
        = add(pictures.base, 0, 0)->getContentSize().width * lampsWidth / static_cast<float>(spins);
    for (int count = 1; count <= spins; ++count) {
        // With 5 spins on a plate 400 wide, a step is 32.4: count 5 stands at 32.4, count 1 at
        // 162.
        const float x = static_cast<float>(spins - count + 1) * step;
        lamps.push_back({.active = add(fillText(pictures.active, {count}), x, 3),
                         .inUse = add(fillText(pictures.inUse, {count}), x, 2),
                         .inactive = add(fillText(pictures.inactive, {count}), x, 1)});
        lamps.back().active->setOpacity(0);
    }
    updateCounter(spins, spins);
    return true;
}

float ZDORPCSpinCounter::updateCounter(int from, int to)
{
    stage::FiniteTimeAction* const change = updateCounterAction(from, to);
    runAction(change);
    // From 3 to 2 that is two fades of 0.1 and 0.5 on top, 0.7 in all; a rise takes 1.0.
    return change->getDuration() + (from < to ? 0.8f : 0.5f);
}

stage::FiniteTimeAction* ZDORPCSpinCounter::updateCounterAction(int from, int to)
{
    const auto fade = [this](int count, int opacity) -> stage::FiniteTimeAction* {
        // Counts without a lamp have nothing to fade, such as 0 after the last spin.
        if (count < 1 || count > static_cast<int>(lamps.size()))
            return nullptr;
        return stage::on(lamps[count - 1].active, stage::fadeTo(fadeTime, opacity));
    };
    // The marks change first, while the old lamp still covers its own; its fade then uncovers the
    // right picture.
    return stage::sequence(
        {stage::call([this, from, to] { showInUse(from, to); }), fade(from, 0), fade(to, 255)});
}

void ZDORPCSpinCounter::showInUse(int from, int to) const
{
    // From 2 to 5 marks counts 1 to 4; from 4 to 3 only takes the mark off 4.
    for (int count = 1; count <= static_cast<int>(lamps.size()); ++count)
        if (from < to ? count < to : count == from)
            lamps[count - 1].inUse->setVisible(from < to);
}

void ZDORPCSpinCounter::moveCountersBy(stage::Vec2 offset)
{
    // The plate is not among the lamps and stays where it is.
    for (const Lamp& lamp : lamps)
        for (stage::Node* picture : {lamp.active, lamp.inUse, lamp.inactive})
            picture->setPosition(picture->getPosition() + offset);
}
