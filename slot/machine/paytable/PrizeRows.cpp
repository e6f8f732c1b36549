/*
 * Assembles prize rows out of symbol pictures, texts and an amount. The row for one symbol
 * collects its pictures and dashes in itemsFor and hands them to lineUp; the right-to-left row
 * does the same with the list reversed. The row for several symbols sets them in a zigzag, and on
 * request pulls them apart and spreads its three parts over the row. Its init stores symbolCount
 * before it asks for a position, since getSymbolPos chooses the pattern by it.
 */
#include "slot/machine/paytable/PrizeRows.h"

#include "slot/machine/ZDReelsNode.h"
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

constexpr float itemStep = 40;

float widthOf(const Node* node) { return node->getBoundingBoxOfAll().size.width; }

// Stretches a zigzag until no picture covers another, and then brings it back to its height.
void pullApart(Node* group, const std::vector<Node*>& pictures)
{
    constexpr float drawnShare = 0.94f; // of a picture; the rest is its margin
    const float height = group->getBoundingBoxOfAll().size.height;
    Vec2 stretch{1, 1};
    for (const Node* one : pictures)
        for (const Node* other : pictures) {
            // Each pair comes up in both orders, and only the one with other higher, or level and
            // further right, counts. Pictures at different heights are parted vertically, however
            // far apart they are in x: two of height 100 with 47 between their positions give 0.94
            // * 100 / 47 = 2. Two on the very same spot are passed over, which also avoids a
            // division by zero.
            const Vec2 way = other->getPosition() - one->getPosition();
            const Size first = one->getBoundingBox().size;
            const Size second = other->getBoundingBox().size;
            if (way.y > 0)
                stretch.y
                    = std::max(stretch.y, drawnShare * (first.height + second.height) / 2 / way.y);
            else if (way.y == 0 && way.x > 0)
                stretch.x = std::max(stretch.x, (first.width + second.width) / 2 / way.x);
        }
    for (Node* picture : pictures)
        picture->setPosition(picture->getPositionX() * stretch.x,
                             picture->getPositionY() * stretch.y);
    shiftVerticallyTo(pictures, {});
    if (stretch.y > 1)
        group->setScale(height / group->getBoundingBoxOfAll().size.height);
}

}

bool SinglePayTablePrizeRow::init(ZDPayTableDialog* dialog, std::uint8_t symbol, std::int64_t value,
                                  int count, bool scattered)
{
    if (!init())
        return false;
    createSymbols(dialog, symbol, value, count, scattered);
    coinsLabel = getCoinsLabel(value);
    return true;
}

Vec2 SinglePayTablePrizeRow::getSymbolStartPos(int count)
{
    // The middle of the line stays at itemStep whatever the count: three items stand at 0, 40 and
    // 80, five from -40 to 120, before the doubling on a tablet.
    return doubledOnTablet({itemStep - itemStep * static_cast<float>(count - 1) / 2, 0});
}

Vec2 SinglePayTablePrizeRow::getSymbolPos(int index)
{
    return doubledOnTablet({itemStep * static_cast<float>(index), 0});
}

Label* SinglePayTablePrizeRow::getCoinsLabel(std::int64_t value) { return addCoinsLabel(value); }

void SinglePayTablePrizeRow::createSymbols(ZDPayTableDialog* dialog, std::uint8_t symbol,
                                           std::int64_t, int count, bool scattered)
{
    lineUp(itemsFor(dialog, symbol, count, scattered));
}

std::vector<Node*> SinglePayTablePrizeRow::itemsFor(ZDPayTableDialog* dialog, std::uint8_t symbol,
                                                    int count, bool scattered)
{
    std::vector<Node*> items;
    // Runs over the reels, so a count above their number shows no more symbols than reels. Three
    // of five give three symbols and two dashes, or the three symbols alone when scattered.
    for (int reel = 0; reel < dialog->getReelsNode()->visualWindowWidth(); ++reel) {
        if (reel < count)
            items.push_back(dialog->createSymbolSprite(symbol - 1));
        else if (!scattered)
            items.push_back(makeDash());
    }
    // createSymbolSprite gives null for a symbol without a picture; lineUp uses each item
    // unchecked and centres by how many are left.
    std::erase(items, nullptr);
    return items;
}

Node* SinglePayTablePrizeRow::makeDash()
{
    Label* dash = makeText("-", {}, middle, pick(180.0f, 90.0f));
    dash->setScaleY(0.4f * dash->getScaleX());
    return dash;
}

void SinglePayTablePrizeRow::lineUp(const std::vector<Node*>& items)
{
    symbolsNode = addGroup();
    const int count = static_cast<int>(items.size());
    for (int index = 0; index < count; ++index) {
        items[index]->setPosition(getSymbolStartPos(count) + getSymbolPos(index));
        symbolsNode->addChild(items[index]);
    }
}

void SingleRightToLeftPayTablePrizeRow::createSymbols(ZDPayTableDialog* dialog, std::uint8_t symbol,
                                                      std::int64_t, int count, bool scattered)
{
    std::vector<Node*> items = itemsFor(dialog, symbol, count, scattered);
    std::ranges::reverse(items);
    lineUp(items);
}

bool AnyPayTablePrizeRow::init(ZDPayTableDialog* dialog, const Symbols& symbols, std::int64_t value,
                               int count, bool withPlacement)
{
    if (!init())
        return false;
    textLabel = getTextLabel(count);
    addChild(textLabel);
    symbolsNode = addGroup();
    symbolCount = static_cast<unsigned>(symbols.size());
    std::vector<Node*> pictures;
    for (int index = 0; index < static_cast<int>(symbols.size()); ++index) {
        Node* picture = dialog->createSymbolSprite(symbols[index] - 1);
        // The place of a missing picture stays empty, as the index goes on; the centring below
        // uses only those that exist.
        if (!picture)
            continue;
        picture->setPosition(getSymbolPos(index));
        symbolsNode->addChild(picture, index % 2);
        pictures.push_back(picture);
    }
    // Has to come before the centring, because stretching multiplies each x and so can move the
    // group's middle.
    if (withPlacement)
        pullApart(symbolsNode, pictures);
    shiftHorizontallyTo(pictures, {});
    coinsLabel = getCoinsLabel(value);
    if (!textLabel || !coinsLabel)
        return false;
    if (withPlacement)
        placeElements({textLabel, symbolsNode, coinsLabel});
    return true;
}

void AnyPayTablePrizeRow::placeElements(const std::vector<Node*>& nodes)
{
    Node* first = nodes.front();
    Node* between = nodes[nodes.size() / 2];
    // At least 1, so that the scale of the middle node stays positive when the outer two fill the
    // row.
    const float room = std::max(
        getRightmostPos() - getLeftmostPos() - widthOf(first) - widthOf(nodes.back()), 1.0f);
    // A long word leaves little between itself and the amount.
    if (const float most = 0.86f * room; widthOf(between) > most)
        between->setScale(between->getScale() * most / widthOf(between));
    first->setPositionX(getLeftmostPos() + widthOf(first) * first->getAnchorPoint().x);
    // With a room of 200 the middle node gets at most 172, which leaves two gaps of 14 between
    // three nodes.
    distributeHorizontally(nodes, (room - widthOf(between)) / static_cast<float>(nodes.size() - 1));
}

Label* AnyPayTablePrizeRow::getTextLabel(int count)
{
    return makeText(fillText(LocalizedString("PAYTABLE_ANY"), {count}), doubledOnTablet({-15, 0}),
                    {0, 0.5f});
}

Label* AnyPayTablePrizeRow::getCoinsLabel(std::int64_t value) { return addCoinsLabel(value); }

Vec2 AnyPayTablePrizeRow::getSymbolPos(int index)
{
    const auto fromSecond = static_cast<float>(index - 1);
    if (symbolCount <= 2)
        return doubledOnTablet({25 * fromSecond, 0});
    // Even indices lie low and odd ones high: three symbols stand at (-11.5, -5), (0, 5) and
    // (11.5, -5).
    const float swing = symbolCount <= 4 ? 5 : 10;
    return doubledOnTablet({11.5f * fromSecond, index % 2 == 0 ? -swing : swing});
}

bool ZDSplitSymbolPayTablePrizeRow::init(ZDPayTableDialog* dialog, const Symbols& symbols,
                                         std::int64_t value, int count)
{
    // Without placement the symbols may overlap, and the text isn't moved from where getTextLabel
    // put it.
    if (!init(dialog, symbols, value, count, false))
        return false;
    // Centred on the row's origin they would lie under the word.
    symbolsNode->setPosition(doubledOnTablet({70, 0}));
    return true;
}

Label* ZDSplitSymbolPayTablePrizeRow::getTextLabel(int count)
{
    return makeText(countWordKey(count), doubledOnTablet({15, 0}), middle, pick(50.0f, 28.0f));
}

Vec2 ZDSplitSymbolPayTablePrizeRow::getSymbolPos(int index)
{
    // Lowers the zigzag: with three or four symbols the heights become -10 and 0 in place of -5
    // and 5.
    return AnyPayTablePrizeRow::getSymbolPos(index)
        + doubledOnTablet({0, symbolCount >= 3 ? -5.0f : 0});
}
