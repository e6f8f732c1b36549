/*
 * Lays out a sum over a stopped wheel and builds the action that tells it step by step. init adds
 * the panel to the wheel fully transparent and places titles and numbers by the plate's bounds.
 * showAction then fades it in, pulses the parts and lets the total roll. It needs the labels that
 * init makes, so init has to come first.
 */
#include "titles/common/wheels/WheelEndPanel.h"

#include "stage/actions/Actions.h"
#include "titles/common/art/TitlePictures.h"
#include "titles/common/wheels/DeclaredWheel.h"
#include "ui/numbers/NumericLabelSprite.h"
#include "ui/numbers/RampUpdateStrategy.h"

using namespace stage;

namespace {

constexpr int panelZ = 5;
constexpr float pulseScale = 1.2f;
constexpr float totalRoom = 0.9f; // of the plate's width
constexpr float baseRoom = 0.45f;

}

bool WheelEndPanel::init(DeclaredWheel& wheel, const EndPanelDesign& design, const Sum& sum)
{
    if (!Node::init())
        return false;
    title = wheel.reelsNode();
    sound = design.sound;
    pulseSound = design.pulseSound;
    total = sum.total;
    setCascadeOpacity(true);
    setOpacity(0);
    wheel.addChild(this, panelZ, "End panel");
    if (design.shadesScreen)
        WheelArt::addShade(this);

    const WheelArt art = wheel.art();
    Node* middle = WheelArt::addLayer(this, "Sum", wheel.getCentre());
    for (const WheelPicture& picture : design.behind)
        art.add(middle, picture);
    // The bounds are taken after scale and anchor are set, and in the coordinates of `middle`,
    // where the labels go too.
    const Rect plate = art.add(middle, design.plate)->getBoundingBox();
    art.add(middle, design.title)
        ->setPosition(Vec2{plate.center().x, plate.maxY()} + design.title.at);

    const auto placeOf = [&](const EndPanelDesign::Line& line) {
        return plate.center() + Vec2{0, line.level * plate.size.height} + line.at;
    };
    const auto add = [&](const EndPanelDesign::Line& line, float room, auto value) {
        NumericLabelSprite* label = art.add(middle, line.number, value, placeOf(line));
        label->setMaxWidth(static_cast<int>(room * plate.size.width));
        return label;
    };
    if (sum.multiplier != 0) {
        // The sum is captured by value, because the label goes on asking for it after init has
        // returned and the caller's sum may be gone.
        basePrizeLabel = add(design.base, baseRoom, [sum] { return sum.base; });
        art.add(middle, {.name = design.behindMultiplier})->setPosition(placeOf(design.multiplier));
        multiplierLabel = add(design.multiplier, baseRoom, [sum] { return sum.multiplier; });
    }
    // Reads 0 until showAction sets the flag, which gives the total something to roll up from.
    totalLabel = add(design.total, totalRoom, [this] { return showsTotal ? total : 0; });
    totalLabel->strategy = rollWithin(1);
    totalLabel->setVisible(false);
    return true;
}

FiniteTimeAction* WheelEndPanel::showAction(std::function<void()> totalComes)
{
    const auto rollUp = [this, totalComes = std::move(totalComes)] {
        // The flag has to be set before the update, which asks the selector for the value to roll
        // to. The roll is set to one second, and the sequence waits as long before the total
        // pulses.
        showsTotal = true;
        totalLabel->setVisible(true);
        totalLabel->update(0, 0);
        if (totalComes)
            totalComes();
    };
    return sequence({wait(0.5f), titleSoundAction(*title, sound), on(this, fadeIn(0.25f)),
                     pulse(basePrizeLabel), pulse(multiplierLabel), call(rollUp), wait(1),
                     pulse(totalLabel), wait(1)});
}

FiniteTimeAction* WheelEndPanel::pulse(Node* label) const
{
    if (!label)
        return nullptr;
    // Scaling is relative, and 1.2 times 1 / 1.2 is 1, so the label ends at the scale its design
    // gave it.
    return on(label,
              sequence({scaleBy(0.2f, pulseScale), titleSoundAction(*title, pulseSound), wait(0.1f),
                        scaleBy(0.1f, 1 / pulseScale)}));
}
