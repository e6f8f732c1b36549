/*
 * Builds the doors of the pick bonus and checks that a title has declared one for each kind of
 * action it uses. `WithDoors` owns the design and hands a pointer to it to the `DoorPicker` it
 * creates, which looks up the door of each item and wraps a `DoorFace` around its picture, sounds
 * and value. The face does the drawing and the opening and closing moves. The design has to
 * outlive the picker, as the items go on reading it while the player picks.
 */
#include "titles/bonus/BonusPicker/Doors.h"

#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/definition/Definition.h"
#include "slot/machine/picker/ZDBonusPicker.h"
#include "slot/machine/picker/ZDPickerItem.h"
#include "slot/machine/picker/ZDPickerItemContent.h"
#include "stage/actions/Actions.h"
#include "stage/drawing/Program.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/FurtherSheet.h"
#include "ui/Design.h"

#include <algorithm>

using namespace stage;

namespace {

// Two halves and a sign in front of a prize, whose picture is grey unless it was picked.
class DoorFace: public ZDPickerItemContent {
public:
    using Node::init;
    bool init(ZDReelsNode& title, const DoorsDesign& design, const std::string& kindPicture,
              std::int64_t value);

    // As high as the gap of an open door, since each half moves by `travel`.
    Rect clickableArea() override { return {{}, {base->getContentSize().width, 2 * travel}}; }
    void fadeIn(float seconds) override;
    void fadeOut(float seconds) override { behind->runAction(stage::fadeOut(seconds)); }
    FiniteTimeAction* firstAction() override;
    FiniteTimeAction* secondAction() override;
    void open() override { runAction(sequence({firstAction(), secondAction()})); }
    void close() override;
    void enabled(bool picked) override;
    void multiplierChanged() override;

private:
    CharMapLabel* addLabel(ZDReelsNode& title, const Digits& digits, const std::string& text,
                           float y);
    void shut(float seconds);

    float travel = 0; // of each half
    // Children, or those of `behind`.
    Node* behind = nullptr;
    Sprite* base = nullptr;
    Sprite* picture = nullptr;
    CharMapLabel* multiplier = nullptr;
    Sprite* top = nullptr;
    Sprite* bottom = nullptr;
    Sprite* sign = nullptr;
};

bool DoorFace::init(ZDReelsNode& title, const DoorsDesign& design, const std::string& kindPicture,
                    std::int64_t value)
{
    if (!Node::init())
        return false;
    const FurtherSheet sheet(title, "bonus");
    addChild(behind = create<Node>());
    behind->setCascadeOpacity(true);
    behind->addChild(base = sheet.picture("base"));
    behind->addChild(picture = sheet.picture(kindPicture));
    addChild(top = sheet.picture("doort"));
    addChild(bottom = sheet.picture("doorb"));
    addChild(sign = sheet.picture("sign"));
    // Other heights follow from this: with a top half 100 high, `travel` is 33, the credits stand
    // at 13.2, the multiplier at -14.85, and the clickable area is 66 high.
    travel = 0.33f * top->getContentSize().height;
    // Needs `picture` to exist already, as it sets the grey program on it.
    enabled(false);

    // A door that doesn't pay, or a prize of 0, gets no labels, and `multiplier` stays null, which
    // `multiplierChanged` allows for.
    if (value == 0)
        return true;
    addLabel(title, design.credits, getLabelValue(value), 0.4f * travel);
    if (!design.multiplier.file.empty())
        multiplier
            = addLabel(title, design.multiplier, getLabelMultiplierValue(1), -0.45f * travel);
    return true;
}

CharMapLabel* DoorFace::addLabel(ZDReelsNode& title, const Digits& digits, const std::string& text,
                                 float y)
{
    // The label goes into `behind`, so it hides and fades along with the base and picture.
    CharMapLabel* const label = addDigits(*behind, title, digits);
    if (!label)
        return nullptr;
    label->setString(text);
    label->setPosition(0, y);
    design::shrinkToFit(label, {0.88f * base->getContentSize().width, 0});
    return label;
}

void DoorFace::shut(float seconds)
{
    // The closed place of both halves is the origin, so this works from wherever they stand.
    for (Node* half : {top, bottom})
        half->runAction(easeIn(moveTo(seconds, {}), 2));
    // The sign lies across the seam, so it stays unseen until the halves have met.
    sign->setOpacity(0);
    sign->runAction(sequence({wait(seconds), stage::fadeIn(0.1f)}));
}

void DoorFace::fadeIn(float seconds)
{
    // The halves start apart, in their open places, and close over the reels.
    top->setPositionY(travel);
    bottom->setPositionY(-travel);
    shut(seconds);
    // Hidden until the doors have met, or the prizes would show through the gap.
    behind->setVisible(false);
    behind->runAction(sequence({wait(seconds), show()}));
}

void DoorFace::close()
{
    constexpr float seconds = 0.2f;
    shut(seconds);
    // The picture turns grey again only after 0.2 seconds, when the shut doors cover it.
    runAction(sequence({wait(seconds), call([this] { enabled(false); })}));
}

FiniteTimeAction* DoorFace::firstAction()
{
    // The sign goes while the top half lifts; the bottom half waits for `secondAction`.
    return sequence({on(sign, fadeTo(0.1f, 0)), on(top, easeIn(moveTo(0.5f, {0, travel}), 2))});
}

FiniteTimeAction* DoorFace::secondAction()
{
    return on(bottom, easeInOut(moveTo(0.5f, {0, -travel}), 2));
}

void DoorFace::enabled(bool picked)
{
    picture->setProgram(picked ? nullptr : programs().getGrayScale());
}

void DoorFace::multiplierChanged()
{
    if (multiplier)
        multiplier->setString(getLabelMultiplierValue(getItem()->getMultiplier()));
}

class DoorPicker: public ZDBonusPicker {
public:
    using ZDBonusPicker::init;
    // Keeps the design before the base's init, so that it is there for any item created from then
    // on.
    bool init(WithPicker* companion, const DoorsDesign* declared)
    {
        design = declared;
        return init(companion);
    }

private:
    ZDPickerItem* createItem(TextureManager*, ZDPickerItemKind kind, std::int64_t prize) override
    {
        // The result is used without a test for "not found": `WithDoors::readDefinition` has
        // already made sure that each kind in the actions has a door.
        const auto& door = *std::ranges::find(design->doors, kind, &DoorsDesign::Door::kind);
        const std::int64_t value = door.pays ? prize : 0;
        std::vector<int> sounds;
        for (const std::string& file : door.sounds)
            sounds.push_back(getReelsNode().sound(file));
        ZDPickerItem* const item = ZDPickerItem::ofKind(
            kind, this, value, sounds,
            create<DoorFace>(getReelsNode(), *design, door.picture, value));
        // `door` refers into the design held by `WithDoors`, not to a copy. The pick count is read
        // at each try, so a door refused early can be chosen later.
        item->choosable = [this, &door](const auto&) { return getPicks() >= door.picksBefore; };
        return item;
    }
    void cantChoose(ZDPickerItem* item) override { chooseAnotherInPlaceOf(item); }

    const DoorsDesign* design = nullptr;
};

}

WithDoors::WithDoors(ZDReelsNode& reels, DoorsDesign design)
    : WithPicker(reels), design(std::move(design))
{
}

void WithDoors::readDefinition(const Definition& definition)
{
    // The base comes first, as the loop below goes through the actions in `config`.
    WithPicker::readDefinition(definition);
    for (const ZDPickerItemKind kind : config.actions)
        definition.part("bonus").require(
            std::ranges::count(design.doors, kind, &DoorsDesign::Door::kind) > 0, "actions",
            "has one without a door");
}

ZDBonusPicker* WithDoors::createPicker() { return create<DoorPicker>(this, &design); }
