/*
 * Turns the design structs for pictures, spokes and numbers into nodes under a given parent.
 * Pictures come from the one sheet, their short names completed for the title, and then take scale
 * and anchor from the struct. A piece without a name or a usable font still yields an empty node,
 * so callers can chain setters on the result without a check.
 */
#include "titles/common/wheels/WheelArt.h"

#include "slot/machine/wheel/WheelParts.h"
#include "stage/actions/Actions.h"
#include "stage/device/Files.h"
#include "stage/nodes/DrawNode.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/art/DigitsLabel.h"
#include "titles/common/art/TitlePictures.h"
#include "ui/Nodes.h"
#include "ui/numbers/LabelFormatters.h"
#include "ui/numbers/NumericLabelSprite.h"
#include "ui/pictures/Images.h"
#include "ui/text/Labels.h"

#include <algorithm>

using namespace stage;

namespace {

constexpr Length separatorWidth{18, 9};

}

Sprite* WheelArt::add(Node* parent, const WheelPicture& picture) const
{
    if (picture.name.empty()) {
        auto* nothing = create<Sprite>();
        parent->addChild(nothing);
        return nothing;
    }
    Sprite* made = addPicture(parent, sheet, titlePictureName(title, picture.name), picture.at,
                              picture.anchor);
    made->setScale(picture.scale);
    made->setFlippedX(picture.mirrored);
    return made;
}

Sprite* WheelArt::add(Node* parent, const Spoke& spoke, float degrees) const
{
    Sprite* made = add(parent, {.name = spoke.name, .anchor = spoke.anchor, .scale = spoke.scale});
    // Position and rotation take the same angle, so the picture keeps pointing outwards: at 90
    // degrees it stands to the right of the centre, lying on its side.
    made->setPosition(posForAngle(degrees, spoke.radius));
    made->setRotation(degrees);
    return made;
}

void WheelArt::addRound(Node* parent, const std::string& quarter) const
{
    addQuarters(parent, sheet, titlePictureName(title, quarter), Quarter::UpperRight);
}

NumericLabelSprite* WheelArt::add(Node* parent, const WheelNumber& number,
                                  std::function<std::int64_t()> value, Vec2 position) const
{
    // A name that exists as a file is a common font; otherwise it is completed to one of the
    // title's.
    const std::string font
        = files().exists(number.font) ? number.font : titleFont(title, number.font);
    const bool isCharMap = number.cell.get().width > 0;
    NumericLabelSprite* label = isCharMap
        ? addDigitsLabel(parent, value, font, number.cell, position)
        : AddLabel(parent, value, font, position);
    // The bare label still gets the selector, so the settings below apply to it as to one with a
    // font.
    if (!label) {
        label = create<NumericLabelSprite>();
        label->setSelector(std::move(value));
        parent->addChild(label);
    }
    label->setAnchorPoint(number.anchor);
    label->setScale(number.scale);
    label->letterSpacing = static_cast<int>(number.letterSpacing);
    Formatter formatter = number.formatter ? number.formatter : labelFormatterWithSeparator;
    if (isCharMap) {
        narrowSeparators(*label, separatorWidth);
        formatter = composeFormatters(forCharMap, formatter);
    }
    label->setFormatter(formatter);
    return label;
}

FiniteTimeAction* WheelArt::animation(const std::string& frames, int count, float perSecond) const
{
    Animation* const loaded = loadAnim(sheet, frames, 1, count, perSecond);
    // Without frames the answer is an action of no length, so a sequence can still take it.
    return loaded ? playFrames(loaded) : wait(0);
}

Node* WheelArt::addLayer(Node* parent, const std::string& name, Vec2 position, int z)
{
    Node* layer = addGroup(parent, name, position, z);
    layer->setCascadeOpacity(true);
    return layer;
}

Node* WheelArt::addShade(Node* parent, int z)
{
    // Size and origin are the screen's, but the position counts from the parent, so the shade fits
    // only under a parent that stands unscaled at the screen's origin.
    auto* shade = create<ColorBox>(Color::black, 128, screenArea().size);
    shade->setPosition(screenArea().origin);
    parent->addChild(shade, z);
    return shade;
}
