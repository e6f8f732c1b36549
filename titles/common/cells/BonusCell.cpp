/*
 * Shows one prize number in a clipped window, with a second face waiting one height above for the
 * spin. The spin action drives the cell through the protocol's overrides, asking for symbols and
 * reporting bounce and stop, which go on to the owner. `drawn` is fixed before the spin starts, so
 * the action only reveals it.
 */
#include "titles/common/cells/BonusCell.h"

#include "slot/machine/cells/JackpotSpinAction.h"
#include "stage/actions/Actions.h"

bool BonusCell::init(stage::Size size, Owner owner)
{
    if (!RectClip::init(stage::Rect({-size.width / 2, -size.height / 2}, size)))
        return false;
    // Must precede `show`, which may call `owner.dress`.
    this->owner = std::move(owner);
    for (stage::Node*& face : faces) {
        face = stage::create<stage::Node>();
        addChild(face);
    }
    faces[1]->setPositionY(size.height);
    show(0);
    return true;
}

void BonusCell::show(int prize)
{
    drawn = prize;
    setSymbol(0, visualSymbolAt(0));
}

void BonusCell::spin(int order, int prize, Pace pace)
{
    this->order = order;
    drawn = prize;
    HRRSpinAction* const action = createSpinAction();
    if (pace == longAndFast)
        action->accelerate();
    runAction(action);
}

HRRSpinAction* BonusCell::createSpinAction() { return stage::create<HRRSpinAction>(this); }

stage::FiniteTimeAction* BonusCell::pulseAction()
{
    using namespace stage;
    return on(faces[0], sequence({scaleTo(0.15f, 1.15f), wait(0.15f), scaleTo(0.1f, 1)}));
}

std::uint8_t BonusCell::visualSpinSymbolAt(int)
{
    // Prize numbers travel as bytes, so they must stay within 255.
    return static_cast<std::uint8_t>(owner.passingPrize());
}

std::uint8_t BonusCell::visualSymbolAt(int row)
{
    return static_cast<std::uint8_t>(row == 0 ? drawn : 0);
}

void BonusCell::setSymbol(int sprite, std::uint8_t symbol)
{
    // The tag remembers the number on the face, so an equal one isn't drawn again.
    if (faces[sprite]->getTag() == symbol)
        return;
    faces[sprite]->setTag(symbol);
    faces[sprite]->removeAllChildren();
    owner.dress(faces[sprite], symbol);
}
