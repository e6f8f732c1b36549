/*
 * Keeps a number label in step with the symbol beneath it. `setSymbol` and `setValue` change
 * `value`, and both end in `updateLabel`, which decides on visibility, text, scale and place. A
 * change of blur goes through with `isChangingBlur` set, so a number given by `setValue` outlasts
 * it.
 */
#include "titles/common/symbols/LabelledSymbol.h"

#include "slot/machine/SymbolPictures.h"
#include "titles/common/art/Placing.h"
#include "titles/common/art/TitlePictures.h"
#include "titles/common/symbols/WhichSymbols.h"
#include "ui/text/Labels.h"

std::function<std::int64_t(ZDReelsNode&, std::uint8_t)> numberAfter(const std::string& letters)
{
    // The letters are captured by value, as the returned function outlives the argument.
    return [letters](ZDReelsNode& title, std::uint8_t symbol) {
        return numberInName(title, symbol, letters);
    };
}

bool LabelledSymbol::init(ZDReelsNode* reels)
{
    if (!ZDSymbolSprite::init(reels))
        return false;
    const SymbolLabel& declared = design();
    label = AddLabel(this, [this] { return value; }, titleFont(*reels, declared.font), {});
    // A symbol without its label is still usable, so this is no failure; `updateLabel` checks for
    // it.
    if (!label)
        return true;
    label->setAnchorPoint(declared.anchor);
    label->letterSpacing = static_cast<int>(declared.letterSpacing);
    if (declared.formatter)
        label->setFormatter(declared.formatter);
    label->setVisible(false);
    return true;
}

void LabelledSymbol::setSymbol(std::uint8_t id)
{
    ZDSymbolSprite::setSymbol(id);
    // The base may set the symbol again just to swap in the blurred picture; the value must not be
    // asked for anew then.
    if (!isChangingBlur)
        value = valueOf(id);
    updateLabel();
}

std::int64_t LabelledSymbol::valueOf(std::uint8_t id)
{
    return design().value ? design().value(*reelsNode, id) : 0;
}

void LabelledSymbol::setBlurred(bool blurred)
{
    isChangingBlur = true;
    ZDSymbolSprite::setBlurred(blurred && design().whileSpinning != SymbolLabel::keptSharp);
    isChangingBlur = false;
}

void LabelledSymbol::cleanSymbol()
{
    ZDSymbolSprite::cleanSymbol();
    setValue(0);
}

void LabelledSymbol::setValue(std::int64_t shown)
{
    value = shown;
    updateLabel();
}

void LabelledSymbol::updateLabel()
{
    if (!label)
        return;
    const SymbolLabel& declared = design();
    label->setVisible(value >= declared.atLeast
                      && (!blurred || declared.whileSpinning != SymbolLabel::hidden));
    if (!label->isVisible())
        return;
    // Has to come before the width is measured, or the scale would fit the previous number.
    if (label->lastValue() != value)
        label->setValue(value);

    float scale = declared.scale;
    // Only ever shrinks: a label 200 wide with a `maxWidth` of 100 gets at most 0.5, even if the
    // design says 0.8.
    if (const float width = label->getContentSize().width; declared.maxWidth > 0 && width > 0)
        scale = std::min(scale, declared.maxWidth / width);
    // A blurred picture is a smaller one that is enlarged, with all that stands on it.
    const float unblur = blurred ? 1 / SymbolPictures::blurredScale : 1;
    label->setScale(scale * unblur);
    // The share is taken of the content size and needs no correction, but `at` is a fixed distance
    // and does.
    label->setPosition(pointOf(getContentSize(), declared.share) + declared.at.get() * unblur);
}
