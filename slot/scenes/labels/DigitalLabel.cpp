/*
 * Keeps two labels on top of each other: a dim background of eights that gives the display its
 * size, and a text node that a subclass supplies. The setters for scale, anchor and color pass
 * each change to both, so that the digits stay aligned. They need both labels, so a subclass's
 * init must have succeeded before they are called.
 */
#include "slot/scenes/labels/DigitalLabel.h"

#include "ui/numbers/RampUpdateStrategy.h"
#include "ui/text/LabelText.h"
#include "ui/text/Labels.h"

namespace {

constexpr int unlitOpacity = 48;

}

bool DigitalLabel::initDisplay(const std::string& font, const std::string& eights)
{
    if (!Node::init())
        return false;
    background = stage::create<stage::Label>();
    background->setBitmapFont(font);
    background->setString(eights);
    background->setOpacity(unlitOpacity);
    addChild(background);
    return true;
}

void DigitalLabel::setPosition(stage::Vec2 position, stage::Vec2 anchor, float scale)
{
    // This moves the two labels inside the node; the override with a single argument moves the
    // node itself.
    background->setPosition(position);
    getTextNode()->setPosition(position);
    setAnchorPoint(anchor);
    setScale(scale);
}

void DigitalLabel::setScale(float scale)
{
    background->setScale(displayScale(scale));
    getTextNode()->setScale(displayScale(scale));
}

float DigitalLabel::getScale() const { return background->getScale(); }

void DigitalLabel::setAnchorPoint(stage::Vec2 anchor)
{
    background->setAnchorPoint(anchor);
    getTextNode()->setAnchorPoint(anchor);
}

stage::Vec2 DigitalLabel::getAnchorPoint() const { return background->getAnchorPoint(); }

void DigitalLabel::setColor(stage::Color color)
{
    background->setColor(color);
    getTextNode()->setColor(color);
}

int DigitalLabel::width() const
{
    return static_cast<int>(background->getBoundingBox().size.width);
}

int DigitalLabel::height() const
{
    return static_cast<int>(background->getBoundingBox().size.height);
}

// --- numbers

bool NumericDigitalLabel::init(const std::string& font, int digits, const Formatter& formatter,
                               NumericLabelSprite::Selector selector)
{
    const std::string eights(digits, '8');
    // The eights go through the same formatter as the values, so that separators take up their
    // room too. With a formatter, digits must be from 1 to 19: std::stoll throws on an empty
    // string and on twenty eights.
    if (!initDisplay(font, formatter ? formatter(std::stoll(eights)) : eights))
        return false;
    text = stage::create<NumericLabelSprite>(std::make_unique<RampUpdateStrategy>());
    text->setBitmapFont(font);
    text->setSelector(std::move(selector));
    text->setFormatter([this, formatter](std::int64_t value) {
        const std::string shown = formatter ? formatter(value) : std::to_string(value);
        // Characters are compared, separators included: over four eights 1234 keeps the
        // background, while 12345 hides it until a shorter value is formatted.
        background->setVisible(shown.size() <= background->getString().size());
        return shown;
    });
    addChild(text);
    return true;
}

void NumericDigitalLabel::setValue(std::int64_t value)
{
    // A roll under way is stopped first, so that it does not go on over the new value.
    text->stop();
    text->setValue(value);
}

void NumericDigitalLabel::setUpdateWithRamp(bool rolls)
{
    text->strategy = rolls ? std::make_unique<RampUpdateStrategy>() : nullptr;
}

// --- texts

bool StringDigitalLabel::init(const std::string& font, int count, const std::string& value)
{
    if (!initDisplay(font, std::string(count, '8')))
        return false;
    text = stage::create<stage::Label>();
    text->setBitmapFont(font);
    text->setString(value);
    addChild(text);
    return true;
}

void StringDigitalLabel::setValue(const std::string& value)
{
    text->setString(stringByRemovingCharsNotDefined(value, text));
}
