/*
 * Gives the items of a match picker their shared movements and their link to the symbol beneath.
 * Place and covered symbol are looked up through the item at each call, so nothing here goes stale
 * when the picker swaps items. The lure helpers stop all actions of the node before they start
 * one, so a lure has one action of theirs at a time.
 */
#include "titles/common/pickers/MatchItemContent.h"

#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/picker/ZDPickerItem.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/TitleParticles.h"
#include "titles/common/art/TitlePictures.h"
#include "titles/common/pickers/MatchPicker.h"

using namespace stage;

FiniteTimeAction* MatchItemContent::secondAction() { return wait(0.1f); }

void MatchItemContent::open() { runAction(firstAction()); }

const MatchPicker& MatchItemContent::picker() const
{
    // The cast is unchecked, so these contents may only be used in items of a MatchPicker.
    return *static_cast<MatchPicker*>(getPicker());
}

float MatchItemContent::column() const { return static_cast<float>(getItem()->cell.first); }

float MatchItemContent::row() const { return static_cast<float>(getItem()->cell.second); }

Node* MatchItemContent::coveredSymbol() const
{
    return picker().getReelsNode().symbolSpriteAt(getItem()->cell.first, getItem()->cell.second);
}

Sprite* MatchItemContent::addUnseen(const ZDReelsNode& title, const std::string& name)
{
    // Starts at opacity 0 and needs an action of the deriving class to show it.
    Sprite* const part = titlePicture(title, name);
    part->setOpacity(0);
    addChild(part);
    return part;
}

Particles* MatchItemContent::addIdleParticles(Size area, Varied startSize, Varied endSize)
{
    Particles* const idle = titleParticles(45, "et_s_flash1.png", Blend::Normal,
                                           {.emissionRate = 20,
                                            .life = {0.5f, 0.1f},
                                            .angle = {0, 360},
                                            .startSize = startSize,
                                            .endSize = endSize,
                                            .startColor = {0.44f, 0.88f, 1, 1},
                                            .startColorVariance = {0, 0, 0, 0.5f},
                                            .endColor = {0.44f, 0.9f, 1, 1},
                                            .endColorVariance = {0, 0, 0, 0.5f},
                                            .speed = {10, 4},
                                            .radialAcceleration = {10, 4},
                                            .tangentialAcceleration = {10, 4}});
    // The variance goes both ways from the middle, hence the halves: an area 100 wide spreads the
    // particles from -50 to 50.
    idle->settings.positionVariance = {area.width / 2, area.height / 2};
    addChild(idle);
    return idle;
}

void MatchItemContent::lureWith(Node* lure, float delay, FiniteTimeAction* blink)
{
    // The Ref keeps the blink alive during the delay, while no node runs it yet. If the lure is
    // stopped before the delay is over, the blink never starts.
    const auto begin = [lure, kept = Ref<FiniteTimeAction>(blink)] {
        lure->runAction(repeatForever(kept.get()));
    };
    lure->stopAllActions();
    lure->runAction(sequence({wait(delay), call(begin)}));
}

void MatchItemContent::fadeLure(Node* lure, float seconds)
{
    // A blink left running would go on changing the lure against the fade.
    lure->stopAllActions();
    lure->runAction(fadeTo(seconds, 0));
}

FiniteTimeAction* MatchItemContent::popAction(float delay, float scale)
{
    // Overshoots, dips and settles within 0.35 seconds after the delay: for a scale of 0.5 it goes
    // to 0.55, 0.45 and 0.5.
    return sequence({wait(delay), scaleTo(0.25f, 1.1f * scale), scaleTo(0.05f, 0.9f * scale),
                     scaleTo(0.05f, scale)});
}
