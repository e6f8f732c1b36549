/*
 * Builds the pots' plates, amounts, titles and coin stacks in one box, on the reels or on the
 * scene. `draw` makes the parts pot by pot, then the ornaments, then the stacks, which are placed
 * by the first plate. From then on the labels follow the pots through `followPots`, and
 * `prizesStarted` counts plays to set off the stacks' glints and sounds.
 */
#include "titles/common/pots/PotBox.h"

#include "slot/machine/ZDReelsNode.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/DigitsLabel.h"
#include "titles/common/art/Placing.h"
#include "titles/common/art/TitlePictures.h"
#include "ui/Design.h"
#include "ui/numbers/RampUpdateStrategy.h"
#include "ui/text/FillText.h"
#include "ui/text/Labels.h"

namespace {

// A pot's own name is used whole; otherwise the design's pattern is filled with the pot's name.
std::string nameFor(const PotBoxDesign::Pot& pot, const std::string& own, const std::string& usual)
{
    return own.empty() ? fillText(usual, {pot.name}) : own;
}

}

stage::FiniteTimeAction* potTitlePulse(float delay)
{
    using namespace stage;
    // Ends at a scale of 1, so it suits titles that rest at that size. Without the delay it takes
    // 0.7 seconds.
    return sequence({wait(delay), scaleTo(0.2f, 1.2f), wait(0.2f), scaleTo(0.1f, 0.9f),
                     scaleTo(0.1f, 1.05f), scaleTo(0.1f, 1)});
}

void followPots(Pots& pots, NumericLabelSprite* label)
{
    if (!label)
        return;
    // The watcher holds a reference, so the label outlives its removal from the scene for as long
    // as the watcher is kept. A roll under way is stopped first, or it could go on over the new
    // value.
    pots.watch([label = stage::Ref<NumericLabelSprite>(label)](Pots::Change change) {
        label->stop();
        if (change == Pots::Change::rolling)
            label->update(0, 0);
        else
            label->setValue(label->value());
    });
}

std::vector<PotBoxDesign::Stack> eightStacks(float phoneUp)
{
    std::vector<PotBoxDesign::Stack> stacks{
        {.x = -0.65f, .top = {76, 34}},           {.x = -0.48f, .top = {72, 33}, .z = 1},
        {.x = -0.5f, .top = {91, 40}, .z = -2},   {.x = 0.66f, .top = {76, 33}},
        {.x = 0.48f, .top = {72, 32}, .z = 1},    {.x = 0.53f, .top = {91, 37}, .z = -2},
        {.x = -0.51f, .top = {101, 45}, .z = -3}, {.x = 0.51f, .top = {101, 44}, .z = -3}};
    // Only the phone's heights move: with `phoneUp` at 5 the first stack goes from 34 to 39 there
    // and stays at 76 on a tablet.
    for (PotBoxDesign::Stack& stack : stacks)
        stack.top.phone += phoneUp;
    return stacks;
}

PotBox::PotBox(Pots& pots, PotBoxDesign design)
    : Mechanism(pots.title()), pots(pots), design(std::move(design))
{
}

void PotBox::draw()
{
    box = stage::create<stage::Node>();
    box->setName("Jackpots Layer");
    if (design.onScene) {
        // The box takes the reels' position, so that places reckoned within the reels also fit on
        // the scene.
        box->setPosition(reels.getPosition());
        reels.mainScene()->addChild(box, design.z);
    } else {
        reels.addChild(box, design.z);
    }
    // `parts` gets the same order as the design's pots, so a pot's number is also its index here.
    for (int pot = 0; pot < std::ssize(design.pots); ++pot)
        parts.push_back(addPot(pot, design.pots[pot]));
    for (const auto& [name, at, z, scale] : design.ornaments) {
        stage::Sprite* const picture = titlePicture(reels, name, at, design::bottom);
        picture->setScale(scale);
        box->addChild(picture, z);
    }
    // Must come after the pots, because `addStacks` measures the first plate; a design with stacks
    // therefore needs at least one pot.
    if (!design.stacks.empty())
        addStacks();
}

void PotBox::addStacks()
{
    stackArt.emplace(reels, design.ownStacks ? CoinStackArt::own : CoinStackArt::common);
    const stage::Sprite& plate = *parts.front().plate;
    for (const auto& [x, top, z] : design.stacks) {
        // x counts in widths of the plate: on one 200 wide, -0.65 is 130 to the left of its
        // position. `top` is where the picture's upper edge goes.
        const stage::Vec2 moved{x * plate.getContentSize().width, top};
        stacks.push_back(stackArt->picture(plate.getPosition() + moved, {0.5f, 1}));
        box->addChild(stacks.back(), z);
    }
}

void PotBox::sparkle(int stack, float delay) const
{
    // A number past the last stack does nothing, so callers needn't know how many there are.
    if (stack < std::ssize(stacks))
        stacks[stack]->runAction(stage::sequence({stage::wait(delay), stackArt->glint()}));
}

void PotBox::prizesStarted()
{
    // The first test also keeps the remainder from dividing by zero. With 3, the stacks glint at
    // the 3rd, 6th and 9th play.
    if (design.glints.everyPlays > 0 && ++plays % design.glints.everyPlays == 0)
        animateCoinStacks();
}

void PotBox::animateCoinStacks() const
{
    for (int stack = 0; stack < design.glints.stacks && stack < std::ssize(stacks); ++stack) {
        // Each stack starts 0.04 seconds after the one before, its sound together with its glint;
        // the sixth starts at 0.2.
        const float delay = 0.04f * static_cast<float>(stack);
        sparkle(stack, delay);
        box->runAction(
            stage::sequence({stage::wait(delay), titleSoundAction(reels, stackArt->clink(stack))}));
    }
}

PotBox::Parts PotBox::addPot(int pot, const PotBoxDesign::Pot& declared)
{
    const stage::Vec2 foot
        = stage::Vec2(reels.centerOfReel(declared.reel), design.y) + declared.moved;
    Parts made;
    made.plate = titlePicture(reels, nameFor(declared, declared.plate, design.plate), foot,
                              design::bottom);
    box->addChild(made.plate, declared.z);

    // The label is placed by the plate's bounds within the box, so the plate must have its place
    // already.
    made.label = addLabel(pot, made.plate->getBoundingBox());
    if (made.label) {
        made.label->setColor(declared.color);
        made.label->setScale(design.labelScale * declared.labelScale);
        // A share of the plate's own width: 0.8 of a plate 200 wide allows 160.
        made.label->setMaxWidth(
            static_cast<int>(design.labelWidth * made.plate->getContentSize().width));
        made.label->setFormatter(design.formatter);
        // `addLabel` takes no depth, so it is set here to match the plate. The title is added last
        // at that same depth and so stands in front of both.
        made.label->setLocalZ(declared.z);
    }
    if (!design.title.empty()) {
        made.title = titlePicture(reels, fillText(design.title, {declared.name}),
                                  foot + design.titleAt + stage::Vec2(0, declared.titleUp),
                                  design.titleAnchor);
        box->addChild(made.title, declared.z);
    }
    return made;
}

NumericLabelSprite* PotBox::addLabel(int pot, const stage::Rect& plate)
{
    const stage::Vec2 onPlate = pointOf(plate.size, design.labelOn);
    const auto amount = [this, pot] { return pots.shown(pot); };
    const PotBoxDesign::Pot& own = design.pots[pot];
    const std::string font = titleFont(reels, nameFor(own, own.font, design.font));
    const stage::Vec2 place = plate.origin + onPlate + design.labelAt + own.labelMoved;
    // A digit cell without width chooses the ordinary label instead of one with fixed cells.
    NumericLabelSprite* const label = design.digitCell.get().width > 0
        ? addDigitsLabel(box, amount, font, design.digitCell, place)
        : AddLabel(box, amount, font, place);
    if (!label)
        return nullptr;
    label->setAnchorPoint(design.labelAnchor);
    // At 0 or below the label keeps the strategy it came with.
    if (design.longestRoll > 0) {
        label->strategy = rollWithin(design.longestRoll);
    }
    followPots(pots, label);
    return label;
}
