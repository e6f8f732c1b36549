/*
 * Builds rows of explanation around a middle at their origin, and tells through getXOffsetInColumn
 * how far from the start of a column that middle goes. The picture row keeps two strings for its
 * markers: markedText, the label's first text, and lineMarkers, those taken out of the label once
 * they have given a height. placeSymbolsOnTextYMarker takes a marker out and moveIntoGap puts it
 * back to open a gap there, so one marker can give first the height and then the place within the
 * line. The symbol rows only make sprites and pass them on.
 */
#include "slot/machine/paytable/TextRows.h"

#include "slot/machine/paytable/ZDPayTableDialog.h"
#include "stage/text/Label.h"
#include "ui/Design.h"
#include "ui/Distribute.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

#include <algorithm>

using namespace stage;
using design::middle;

namespace {

// From the start of a column to where a kind of row has its middle.
struct Offsets {
    Length onPage;
    Length inFirstColumn;
    Length inLaterColumns;

    float of(const ZDPayTablePrizeRow& row, int column) const
    {
        return row.centredOnPage ? onPage : column == 0 ? inFirstColumn : inLaterColumns;
    }
};

// Each pair holds the tablet's value and then the phone's: in the first column an image row has
// its middle 240 from the start on a tablet and 140 on a phone.
constexpr Offsets imageAndTextOffsets{{446, 258}, {240, 140}, {225, 130}};
constexpr Offsets mergedOffsets{{446, 258}, {235, 133}, {210, 133}};
constexpr Offsets textOnlyOffsets{{332, 187}, {135, 59}, {110, 59}};

void centerSideBySide(const std::vector<Node*>& nodes, float spacing)
{
    distributeHorizontally(nodes, spacing);
    shiftHorizontallyTo(nodes, {});
}

void centerOnTopOfEachOther(const std::vector<Node*>& nodes, float spacing)
{
    // One by one, so that each has its own middle at x = 0; the stack is then centred vertically
    // as a whole.
    for (Node* node : nodes)
        shiftHorizontallyTo(std::vector{node}, {});
    distributeVertically(nodes, spacing, true);
    shiftVerticallyTo(nodes, {});
}

std::vector<Node*> childrenOf(const Node* node)
{
    std::vector<Node*> children;
    for (const Ref<Node>& child : node->getChildren())
        children.push_back(child.get());
    return children;
}

}

bool ZDImageAndTextPayTablePrizeRow::init(ZDPayTableDialog*, const std::vector<Sprite*>& sprites,
                                          const std::string& text, int width)
{
    if (!init())
        return false;
    this->width = width;
    setAnchorPoint(middle);
    imagesNode = addGroup();
    for (Sprite* sprite : sprites)
        imagesNode->addChild(sprite);
    // Takes the children and not the list, which may hold nulls from createSymbolSprite.
    centerSideBySide(childrenOf(imagesNode), pick(3.0f, 1.5f));
    textLabel = makeText(text, {}, {0, 0.5f});
    // Has to be read before any marker is taken out: moveToLine counts its lines, and textWithout
    // rebuilds the label from it.
    markedText = textLabel->getString();
    addChild(textLabel);
    centerSideBySide({imagesNode, textLabel}, pick(14.0f, 7.0f));
    return true;
}

bool ZDImageAndTextPayTablePrizeRow::init(ZDPayTableDialog* dialog, Sprite* sprite,
                                          const std::string& text, int width)
{
    return init(dialog, std::vector{sprite}, text, width);
}

bool ZDImageAndTextPayTablePrizeRow::init(ZDPayTableDialog* dialog, Sprite* sprite, int copies,
                                          const std::string& text, int width)
{
    std::vector<Sprite*> sprites;
    // The sprite given serves as a pattern and isn't added itself; its copies take over texture,
    // frame and scale, nothing else. Without a sprite, or with no copies, the row has only its
    // text.
    for (int count = 0; sprite && count < copies; ++count) {
        auto* copy = create<Sprite>(sprite->getTexture());
        copy->setSpriteFrame(sprite->getSpriteFrame());
        copy->setScale(sprite->getScaleX(), sprite->getScaleY());
        sprites.push_back(copy);
    }
    return init(dialog, sprites, text, width);
}

float ZDImageAndTextPayTablePrizeRow::getXOffsetInColumn(ZDPayTableDialog*, int, int column)
{
    return imageAndTextOffsets.of(*this, column);
}

void ZDImageAndTextPayTablePrizeRow::layoutSymbolsVertically(float spacing)
{
    // Changes the width of the group but not its place beside the text; placeSymbolsNextToText
    // afterwards sets the distance anew.
    centerOnTopOfEachOther(childrenOf(imagesNode), spacing);
}

void ZDImageAndTextPayTablePrizeRow::placeSymbolsNextToText(float spacing, bool symbolsFirst)
{
    std::vector<Node*> parts{imagesNode, textLabel};
    if (!symbolsFirst)
        std::ranges::reverse(parts);
    for (Node* part : parts)
        shiftVerticallyTo({part}, {});
    centerSideBySide(parts, spacing);
}

void ZDImageAndTextPayTablePrizeRow::placeSymbolsOverText(float spacing)
{
    centerOnTopOfEachOther({textLabel, imagesNode}, spacing);
}

void ZDImageAndTextPayTablePrizeRow::placeSymbolsOnTextMarker(char marker)
{
    moveIntoGap(imagesNode, marker);
    shiftHorizontallyTo(childrenOf(this), {});
}

void ZDImageAndTextPayTablePrizeRow::placeSymbolsOnTextYMarker(char marker)
{
    if (!moveToLine(imagesNode, marker))
        return;
    lineMarkers += marker;
    std::string text = textLabel->getString();
    std::erase(text, marker);
    textLabel->setString(text);
    shiftVerticallyTo(childrenOf(this), {});
}

void ZDImageAndTextPayTablePrizeRow::addOnTextMarker(Node* picture, char marker)
{
    if (!picture)
        return;
    addChild(picture);
    // The height for a text without the marker; moveToLine replaces it otherwise.
    picture->setPositionY(textLabel->getPositionY());
    moveToLine(picture, marker);
    if (!moveIntoGap(picture, marker))
        distributeHorizontally(std::vector<Node*>{textLabel, picture}, 0);
    shiftHorizontallyTo(childrenOf(this), {});
}

bool ZDImageAndTextPayTablePrizeRow::moveIntoGap(Node* picture, char marker)
{
    // Puts back this one marker and leaves the others out: for "a#b*c" with both noted, a gap at #
    // first turns the label "abc" into "a#bc".
    if (lineMarkers.find(marker) != std::string::npos) {
        std::erase(lineMarkers, marker);
        textLabel->setString(textWithout(lineMarkers));
    }
    if (textLabel->getString().find(marker) == std::string::npos)
        return false;
    // The result serves as an offset from the label's middle in its own unscaled units, hence the
    // factor before it is added to a point of the row.
    const float gap = design::openGapAtMarker(textLabel, design::condensedFont, textSize, marker,
                                              picture->getBoundingBoxOfAll().size.width);
    shiftHorizontallyTo(std::vector{picture},
                        textLabel->getBoundingBox().center()
                            + Vec2(gap * textLabel->getScaleX(), 0));
    return true;
}

bool ZDImageAndTextPayTablePrizeRow::moveToLine(Node* picture, char marker) const
{
    const auto at = std::ranges::find(markedText, marker);
    if (at == markedText.end())
        return false;
    const auto line = static_cast<float>(std::count(markedText.begin(), at, '\n'));
    const auto lines = static_cast<float>(std::ranges::count(markedText, '\n') + 1);
    const Rect box = textLabel->getBoundingBox();
    // Takes all lines as equally high and counts explicit breaks only: a marker in the first of
    // three lines, in a box 90 high, lies 15 below its top. The picture's position goes there, so
    // its anchor decides what part of it meets the line.
    picture->setPositionY(box.maxY() - box.size.height * (line + 0.5f) / lines);
    return true;
}

std::string ZDImageAndTextPayTablePrizeRow::textWithout(const std::string& markers) const
{
    std::string text = markedText;
    for (const char marker : markers)
        std::erase(text, marker);
    return text;
}

Sprite* ZDImageAndTextPayTablePrizeRow::getImage() const
{
    const auto& images = imagesNode->getChildren();
    return images.empty() ? nullptr : dynamic_cast<Sprite*>(images.front().get());
}

bool ZDSymbolAndTextPayTablePrizeRow::init(ZDPayTableDialog* dialog, const Symbols& symbols,
                                           const std::string& text, int width)
{
    std::vector<Sprite*> sprites;
    // Ids count from 1, the indices of createSymbolSprite from 0.
    for (const std::uint8_t symbol : symbols)
        sprites.push_back(dialog->createSymbolSprite(symbol - 1));
    return init(dialog, sprites, text, width);
}

bool ZDSymbolAndTextPayTablePrizeRow::init(ZDPayTableDialog* dialog, std::uint8_t symbol,
                                           const std::string& text, int width)
{
    return init(dialog, symbol, 1, text, width);
}

bool ZDSymbolAndTextPayTablePrizeRow::init(ZDPayTableDialog* dialog, std::uint8_t symbol,
                                           int copies, const std::string& text, int width)
{
    // Without the max a negative count would turn into a huge size. Zero leaves a row with text
    // alone.
    return init(dialog, Symbols(std::max(copies, 0), symbol), text, width);
}

bool MultiplierPayTablePrizeRow::init(ZDPayTableDialog* dialog, std::uint8_t symbol, int multiplier)
{
    // Named in full because the init declared in this class hides the inherited ones that take a
    // text.
    return ZDSymbolAndTextPayTablePrizeRow::init(
        dialog, symbol, fillText(LocalizedString("PAYTABLE_MULTIPLIES"), {multiplier}));
}

bool ZDTextOnlyPayTablePrizeRow::init(ZDPayTableDialog*, const std::string& text)
{
    if (!init())
        return false;
    textLabel = makeText(text, {}, middle);
    addChild(textLabel);
    return true;
}

float ZDTextOnlyPayTablePrizeRow::getXOffsetInColumn(ZDPayTableDialog*, int, int column)
{
    return textOnlyOffsets.of(*this, column);
}

bool ZDMergedPayTablePrizeRow::init(ZDPayTableDialog*, ZDPayTablePrizeRow* left,
                                    ZDPayTablePrizeRow* right, float spacing, int width)
{
    // Checked before anything is added, so after a failure neither half has become a child of this
    // row.
    if (!left || !right || !init())
        return false;
    this->width = width;
    for (Node* half : {left, right}) {
        half->setAnchorPoint(middle);
        addChild(half);
    }
    centerSideBySide({left, right}, spacing);
    return true;
}

float ZDMergedPayTablePrizeRow::getXOffsetInColumn(ZDPayTableDialog*, int, int column)
{
    // The halves' own offsets play no part, since putRows asks only the row that it places.
    return mergedOffsets.of(*this, column);
}
