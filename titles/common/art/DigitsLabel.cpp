/*
 * Builds labels from drawn digits. Colon and semicolon come right after the nine in ASCII, so
 * point and comma are swapped for them to reach the cells behind the digits.
 */
#include "titles/common/art/DigitsLabel.h"

#include "base/Formats.h"
#include "stage/device/View.h"
#include "ui/text/Labels.h"

#include <algorithm>

NumericLabelSprite* addDigitsLabel(stage::Node* parent, NumericLabelSprite::Selector selector,
                                   const std::string& charMap, stage::Size cell, stage::Vec2 place)
{
    // The label takes whole pixels: 20 points at a scale factor of 2 give 40.
    const auto pixels = [](float points) {
        return static_cast<int>(points * stage::view().getContentScaleFactor());
    };
    return AddAtlasLabel(parent, std::move(selector), charMap, place, pixels(cell.width),
                         pixels(cell.height));
}

std::string forCharMap(std::string text)
{
    std::ranges::replace(text, '.', ':');
    std::ranges::replace(text, ',', ';');
    return text;
}

std::string inCharMap(std::int64_t amount) { return forCharMap(formatNum(amount)); }

void narrowSeparators(NumericLabelSprite& label, float narrower)
{
    // Runs over the swapped signs, as these are what the label's text holds.
    for (const char separator : forCharMap(".,"))
        label.tightenedChars[separator] = static_cast<int>(narrower);
}
