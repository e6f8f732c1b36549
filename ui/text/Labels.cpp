/*
 * Builds labels in one call, from system fonts, bitmap fonts or digit pictures. The Get functions
 * taking a key translate it and pass the text to _getLabel or _getBMLabel, which take it as it is;
 * the caller adds the result to a node. LabelAt, DigitalLabelAt and the Add functions put the
 * label into the parent themselves. Where a bitmap font or character map can't be set, the result
 * is null and nothing is added, so callers have to check.
 */
#include "ui/text/Labels.h"

#include "base/Strings.h"
#include "stage/device/View.h"
#include "ui/Layout.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

#include <algorithm>

using namespace stage;

namespace {

constexpr int unlitOpacity = 48;
constexpr int mostDigits = 9;

Label* placed(Label* label, Vec2 position, Vec2 anchor, Color color)
{
    label->setPosition(position);
    label->setAnchorPoint(anchor);
    label->setColor(color);
    return label;
}

// Comes last in the Add functions, after the font is set, so a label that failed never reaches the
// parent.
NumericLabelSprite* added(NumericLabelSprite* label, Node* parent,
                          NumericLabelSprite::Selector selector, Vec2 position)
{
    label->setSelector(std::move(selector));
    label->setPosition(position);
    parent->addChild(label);
    return label;
}

}

Label* _getLabel(const std::string& text, const std::string& font, float size, Vec2 position,
                 Vec2 anchor, Color color)
{
    return _getLabel(text, font, size, position, anchor, Size(), color);
}

Label* _getLabel(const std::string& text, const std::string& font, float size, Vec2 position,
                 Vec2 anchor, Size box, Color color)
{
    // The font gets half the given size: 40 makes a label of size 20.
    auto* label = create<Label>(text, font, size / 2, box);
    label->setAlignment(TextAlign::Center);
    label->setBreaksOnlyAtSpaces(true);
    return placed(label, position, anchor, color);
}

Label* GetLabel(const std::string& key, const std::string& font, float size, Vec2 position,
                Vec2 anchor, Color color)
{
    return _getLabel(LocalizedString(key), font, size, position, anchor, color);
}

Label* GetLabel(const std::string& key, const std::string& font, float size, Vec2 position,
                Vec2 anchor, Size box, Color color)
{
    return _getLabel(LocalizedString(key), font, size, position, anchor, box, color);
}

Label* GetLabel(const std::string& key, std::int64_t value, const std::string& font, float size,
                Vec2 position, Vec2 anchor, Color color)
{
    return GetLabel(key, value, font, size, position, anchor, Size(), color);
}

Label* GetLabel(const std::string& key, std::int64_t value, const std::string& font, float size,
                Vec2 position, Vec2 anchor, Size box, Color color)
{
    // The value is a number, so it fills the first "%d" or "%i"; a "%s" in the translation stays
    // as written.
    const std::string text = fillText(LocalizedString(key), {value});
    return _getLabel(text, font, size, position, anchor, box, color);
}

Label* GetLabel(const TextLine& line, Vec2 position, Vec2 anchor, Color color)
{
    // Here the line's size is a font size, while GetBMLabel takes the same field as a scale. The
    // line's own offset is added to the position in both.
    return GetLabel(line.text, line.font, line.size, position + line.offset, anchor, color);
}

Label* _getBMLabel(const std::string& text, const std::string& font, float scale, Vec2 position,
                   Vec2 anchor, Color color)
{
    auto* label = create<Label>();
    // The font is tried before anything else is set, as without it there is no label to return.
    if (!label->setBitmapFont(font))
        return nullptr;
    label->setString(text);
    label->setAlignment(TextAlign::Center);
    label->setScale(scale);
    return placed(label, position, anchor, color);
}

Label* GetBMLabel(const std::string& key, const std::string& font, float scale, Vec2 position,
                  Vec2 anchor, Color color)
{
    return _getBMLabel(LocalizedString(key), font, scale, position, anchor, color);
}

Label* GetBMLabel(const TextLine& line, Vec2 position, Vec2 anchor, Color color)
{
    return GetBMLabel(line.text, line.font, line.size, position + line.offset, anchor, color);
}

// The text is shown untranslated and at scale 1; DigitalLabelAt sets its own scale afterwards.
Label* LabelAt(Node* parent, const std::string& text, const std::string& font, Vec2 position,
               Vec2 anchor, Color color)
{
    Label* label = _getBMLabel(text, font, 1, position, anchor, color);
    if (label)
        parent->addChild(label);
    return label;
}

Label* LabelAt(Node* parent, const std::string& font, Vec2 position, Vec2 anchor, Color color)
{
    return LabelAt(parent, "", font, position, anchor, color);
}

float displayScale(float scale)
{
    return view().getContentScaleFactor() * scale * pick(1.0f, 0.5f);
}

// Lays an empty label over a dim row of eights that looks like the unlit segments of a display.
// Only the upper label is returned; the eights stay with the parent. Texts set later should come
// from the same formatter and have the same number of digits if they are to cover the eights.
Label* DigitalLabelAt(Node* parent, const std::string& font, Vec2 position, int digits,
                      const Formatter& formatter, Vec2 anchor, Color color, float scale)
{
    // Three digits make 888, which the formatter then writes like any amount. The clamp turns 0
    // into one eight and 12 into nine, so std::stoll always has a number that fits.
    const std::string eights(std::clamp(digits, 1, mostDigits), '8');
    Label* unlit = LabelAt(parent, formatter(std::stoll(eights)), font, position, anchor, color);
    if (!unlit)
        return nullptr;
    unlit->setOpacity(unlitOpacity);
    unlit->setScale(displayScale(scale));
    // Added after the eights so that it is drawn above them. It needs no check for null, since the
    // same font has just been loaded.
    Label* lit = LabelAt(parent, font, position, anchor, color);
    lit->setScale(displayScale(scale));
    return lit;
}

NumericLabelSprite* AddLabel(Node* parent, NumericLabelSprite::Selector selector,
                             const std::string& font, Vec2 position)
{
    auto* label = create<NumericLabelSprite>();
    if (!label->setBitmapFont(font))
        return nullptr;
    return added(label, parent, std::move(selector), position);
}

NumericLabelSprite* AddAtlasLabel(Node* parent, NumericLabelSprite::Selector selector,
                                  const std::string& charMap, Vec2 position)
{
    const Texture* texture = textures().get(charMap);
    if (!texture)
        return nullptr;
    // The picture is taken as one row of the ten digits: 200 by 32 pixels gives cells of 20 by 32.
    // A width that is no multiple of ten is rounded down.
    const Size size = texture->getContentSizeInPixels();
    return AddAtlasLabel(parent, std::move(selector), charMap, position,
                         static_cast<int>(size.width / 10), static_cast<int>(size.height));
}

NumericLabelSprite* AddAtlasLabel(Node* parent, NumericLabelSprite::Selector selector,
                                  const std::string& charMap, Vec2 position, int cellWidth,
                                  int cellHeight)
{
    return AddAtlasLabel(parent, std::move(selector), textures().get(charMap), position, cellWidth,
                         cellHeight);
}

NumericLabelSprite* AddAtlasLabel(Node* parent, NumericLabelSprite::Selector selector,
                                  Texture* charMap, Vec2 position, int cellWidth, int cellHeight)
{
    auto* label = create<NumericLabelSprite>();
    // The map starts at '0', so the first cell must show a zero and the others follow in character
    // order.
    if (!label->setCharMap(charMap, cellWidth, cellHeight, '0'))
        return nullptr;
    return added(label, parent, std::move(selector), position);
}

NumericLabelSprite* AddSystemFontLabel(Node* parent, NumericLabelSprite::Selector selector,
                                       const std::string& font, float size, Vec2 position)
{
    auto* label = create<NumericLabelSprite>();
    // The size is used in full here, while _getLabel halves it.
    label->setSystemFont(font, size);
    return added(label, parent, std::move(selector), position);
}

Node* GetMultiLabel(const std::vector<TextLine>& lines, Color color, Vec2 position, Vec2 anchor)
{
    constexpr Vec2 middle{0.5f, 0.5f};
    auto* node = create<Node>();
    // Lets a fade of the node reach all its lines.
    node->setCascadeOpacity(true);
    for (const TextLine& line : lines) {
        // The font's file name decides the kind of each line, in capitals or not, so one node can
        // mix both. For a ".fnt" font the size is a scale. A line whose font can't be loaded is
        // left out and the others still appear.
        const bool drawn = toLower(line.font).ends_with(".fnt");
        Label* label
            = drawn ? GetBMLabel(line, {}, middle, color) : GetLabel(line, {}, middle, color);
        if (label)
            node->addChild(label);
    }
    node->setAnchorPoint(anchor);
    node->setPosition(position);
    return node;
}

Node* splitToMultiLabel(const std::string& key, const std::string& font, float size,
                        float lineSpacing, Vec2 position, Vec2 anchor, Color color)
{
    std::vector<TextLine> lines;
    // The offset uses the number of lines before the new one is added: a spacing of -20 puts three
    // lines at 0, -20 and -40. As y grows upwards, a negative spacing sets them downwards.
    for (const std::string& piece : tokenize(LocalizedString(key), "\n"))
        lines.emplace_back(piece, font, size,
                           Vec2{0, static_cast<float>(lines.size()) * lineSpacing});
    return GetMultiLabel(lines, color, position, anchor);
}

// Returns the same label so that the call can wrap the one that makes it. The label must not be
// null, which matters with GetBMLabel and LabelAt.
Label* AddShadow(Label* label)
{
    label->setShadow(Color::black, 255, {0, 0}, pick(4.0f, 2.0f));
    return label;
}
