/*
 * Spreads the quads of a character-map label by a gap and makes the content size match, then
 * squeezes the label if it has a width limit.
 */
#include "ui/text/LabelAtlasWithGap.h"

#include "base/Formats.h"
#include "stage/text/GlyphQuad.h"
#include "ui/text/LabelText.h"

#include <algorithm>

bool LabelAtlasWithGap::init(const std::string& text, stage::Texture* texture, int characterWidth,
                             int characterHeight, int firstCharacter, float gap)
{
    this->gap = gap;
    return CharMapLabel::init(text, texture, characterWidth, characterHeight, firstCharacter);
}

void LabelAtlasWithGap::updateAtlasValues()
{
    CharMapLabel::updateAtlasValues();
    for (std::size_t i = 0; i < getQuads().size(); ++i)
        moveQuad(getQuads()[i], {gap * static_cast<float>(i), 0});
}

void LabelAtlasWithGap::setString(const std::string& text)
{
    CharMapLabel::setString(text);
    const float count = static_cast<float>(getQuads().size());
    // Four cells of 10 with a gap of -2 give 4 * 8 + 2 = 34, as no gap follows the last cell. The
    // lower bound keeps an empty text with a positive gap from getting a negative width.
    setContentSize({std::max(count * (cellWidth + gap) - gap, 0.0f), cellHeight});
    if (maxWidth >= 1)
        squeezeToWidth(this, maxWidth);
}

std::string shortAmountIn(std::string_view signs, std::int64_t amount)
{
    std::string text = amount == 0 ? "" : formatSize(amount, true);
    for (char& letter : text)
        if (const std::size_t place = signs.find(letter); place != signs.npos)
            letter = static_cast<char>('9' + 1 + place);
    return text;
}
