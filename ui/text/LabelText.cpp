/*
 * Adjusts labels after their text is set: puts nodes on marker characters, colours or checks
 * characters, closes gaps between quads and limits the width. Markers are looked up by takeMarker,
 * which asks the label for the letter's sprite and falls back on an estimate from the label's box.
 * Texts are decoded from UTF-8 before places are counted, because letters and quads go by
 * character. Changes to quads and letters sit on top of the present layout, so the text has to be
 * set first.
 */
#include "ui/text/LabelText.h"

#include "base/Strings.h"
#include "base/Utf8.h"
#include "stage/text/CharMapLabel.h"
#include "stage/text/GlyphQuad.h"
#include "stage/text/Label.h"

#include <algorithm>
#include <optional>

using namespace stage;

namespace {

// Where a marker stands in a text that is set in lines.
struct MarkerPlace {
    std::size_t line = 0;
    std::size_t column = 0;
    std::size_t lineLength = 0;
    std::size_t longestLine = 0;
    std::size_t lines = 0;
};

MarkerPlace placeOf(char marker, const std::string& text)
{
    MarkerPlace place;
    bool found = false;
    for (const std::string& piece : tokenize(text, "\n")) {
        const std::u32string line = decodeUtf8(piece);
        // Every line is looked at, even after the marker is found, since the estimate needs the
        // longest line and the number of lines.
        place.longestLine = std::max(place.longestLine, line.size());
        const std::size_t column = line.find(static_cast<unsigned char>(marker));
        if (!found && column != line.npos) {
            found = true;
            place.line = place.lines;
            place.column = column;
            place.lineLength = line.size();
        }
        ++place.lines;
    }
    return place;
}

// A blank takes the marker's place; blanks at the very end would shift a centred text.
void removeMarker(Label* label, char marker)
{
    std::string text = label->getString();
    text[text.find(marker)] = ' ';
    text.erase(text.find_last_not_of(' ') + 1);
    label->setString(text);
}

// The place of the marker's letter in the space of the node's parent, once it is hidden. Nothing
// when the label has no letters.
std::optional<Vec2> takeLetter(Label* label, const Node* node, char marker)
{
    // The marker must be in the text, which takeMarker has checked. It stays in the string and
    // only its sprite is hidden, so a later call finds the same letter again.
    const std::u32string text = decodeUtf8(label->getString());
    Sprite* letter
        = label->getLetter(static_cast<int>(text.find(static_cast<unsigned char>(marker))));
    if (!letter)
        return std::nullopt;
    const Vec2 place = label->toWorld(letter->getPosition());
    letter->setVisible(false);
    letter->setOpacity(0);
    // The letter's place goes through world space because label and node may have different
    // parents; a node without a parent gets the world position.
    return node->getParent() ? node->getParent()->toNode(place) : place;
}

// Where the node belongs, once the first marker is out of sight. Nothing without a marker.
std::optional<Vec2> takeMarker(Label* label, const Node* node, char marker)
{
    if (label->getString().find(marker) == std::string::npos)
        return std::nullopt;
    if (const auto place = takeLetter(label, node, marker))
        return place;
    // Place and box are both taken while the marker is still in the text, as removeMarker may
    // change the label's size.
    const MarkerPlace at = placeOf(marker, label->getString());
    const Rect box = label->getBoundingBox();
    const float column = static_cast<float>(at.column + at.longestLine - at.lineLength);
    // Lines count from the top but y grows upwards: on the first of three lines this is 2.5, the
    // middle of the top third.
    const float fromBelow = static_cast<float>(at.lines - at.line) - 0.5f;
    removeMarker(label, marker);
    return Vec2{box.minX() + box.size.width * column / static_cast<float>(at.longestLine),
                box.minY() + box.size.height * fromBelow / static_cast<float>(at.lines)};
}

}

void placeOnMarker(Label* label, Node* node, char marker)
{
    if (const auto place = takeMarker(label, node, marker))
        node->setPositionX(place->x);
}

void placeOnYMarker(Label* label, Node* node, char marker)
{
    if (const auto place = takeMarker(label, node, marker))
        node->setPositionY(place->y);
}

void highlightSubstring(Label* label, const std::string& substring, Color color)
{
    const std::u32string part = decodeUtf8(substring);
    const std::size_t start = decodeUtf8(label->getString()).find(part);
    // An empty substring is found at 0 but colours nothing.
    if (start == part.npos)
        return;
    for (std::size_t i = start; i < start + part.size(); ++i)
        if (Sprite* letter = label->getLetter(static_cast<int>(i)))
            letter->setColor(color);
}

bool atlasFontSupportsText(const std::string& font, const std::string& text)
{
    Font* atlas = fonts().getBitmapFont(font);
    for (std::string_view rest = text; !rest.empty();) {
        const auto character = takeCharacter(rest);
        // Text that can't be decoded counts as not supported. An empty text is supported, and
        // without the font only blanks are.
        if (!character)
            return false;
        const bool blank
            = *character == ' ' || *character == 0xa0 || (*character >= '\t' && *character <= '\r');
        if (!blank && !(atlas && atlas->defines(*character)))
            return false;
    }
    return true;
}

std::string stringByRemovingCharsNotDefined(const std::string& text, Label* label)
{
    std::string kept = text;
    std::erase_if(kept, [font = label->getFont()](char character) {
        const auto byte = static_cast<unsigned char>(character);
        // All bytes of a longer UTF-8 character are 0x80 or above, so such a character goes as a
        // whole. Without a font nothing is kept.
        return byte >= 0x80 || !font || !font->defines(byte);
    });
    return kept;
}

void shrinkLabel(CharMapLabel* label, std::size_t index, float amount)
{
    closeInOn(label->getQuads(), index, amount);
}

void shrinkLabelAllOccurrences(CharMapLabel* label, char character, float amount)
{
    closeInOnEvery(label->getQuads(), label->getString(), character, amount);
}

// With index 2 of five quads and amount 3, the first two move right by 3 and the last two left by
// 3. Only quads change, not the content size, and repeated calls add up.
void closeInOn(std::vector<Quad>& quads, std::size_t index, float amount)
{
    if (index >= quads.size())
        return;
    for (std::size_t i = 0; i < quads.size(); ++i)
        if (i != index)
            moveQuad(quads[i], {i < index ? amount : -amount, 0});
}

// Each occurrence moves all other quads, so shifts add up: for the commas of "1,000,000" and
// amount 3, the leading 1 moves right by 6, the middle zeros end where they were, and the last
// zeros move left by 6.
void closeInOnEvery(std::vector<Quad>& quads, const std::string& text, char character, float amount)
{
    const std::u32string characters = decodeUtf8(text);
    for (std::size_t i = 0; i < characters.size(); ++i)
        if (characters[i] == static_cast<unsigned char>(character))
            closeInOn(quads, i, amount);
}

void squeezeToWidth(Node* label, int maxWidth)
{
    // Undoes an earlier squeeze before measuring, so that a shorter text gets its full width back.
    // At scale 0.5, a width of 100 and a limit of 80 then give 0.5 * 80 / 100 = 0.4.
    label->setScaleX(label->getScaleY());
    const float width = label->getBoundingBox().size.width;
    if (width > static_cast<float>(maxWidth))
        label->setScaleX(label->getScaleY() * static_cast<float>(maxWidth) / width);
}
