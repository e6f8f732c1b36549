/*
 * Turns the declared items of a tip into nodes. Each `Item` holds a function that calls the
 * `nodeOf` for its kind; rows and columns make their own items through the same functions, so they
 * can be nested. The helpers measure what was made, shift it into line and wrap it in a group.
 * Nothing is made until `Item::make` is called with a title.
 */
#include "titles/common/tips/TipDesign.h"

#include "base/Strings.h"
#include "stage/nodes/Sprite.h"
#include "stage/text/Label.h"
#include "titles/common/art/Placing.h"
#include "titles/common/art/TitlePictures.h"
#include "ui/Design.h"
#include "ui/text/FillText.h"
#include "ui/text/Labels.h"
#include "ui/text/LocalizedString.h"

#include <algorithm>

namespace tip {

namespace {

using stage::Node;
using stage::Vec2;
using Nodes = std::vector<Node*>;

constexpr Length markerGap{.tablet = 4, .phone = 2};

// Opacity cascades so that fading the group fades its pieces too.
Node* groupOf(const Nodes& nodes, Vec2 position)
{
    auto* const group = stage::create<Node>();
    group->setCascadeOpacity(true);
    for (Node* node : nodes)
        group->addChild(node);
    group->setPosition(position);
    return group;
}

// Moves a group's children so that this share of their common box lies on its position.
Node* anchored(Node* group, Vec2 anchor)
{
    // The children move, not the group, so its position stays the declared one. For a group at x =
    // 0 with a box from -30 to 70 and an anchor of 0.5, the point is 20 and the children move by
    // -20.
    const stage::Rect box = group->getBoundingBoxOfAll();
    const Vec2 point{box.minX() + anchor.x * box.size.width,
                     box.minY() + anchor.y * box.size.height};
    for (const auto& child : group->getChildren())
        shift(child.get(), group->getPosition() - point);
    return group;
}

// Centred on x = 0.
void lineUp(const Nodes& nodes, float gap)
{
    // Starting at minus one gap cancels the gap counted after the last node. Widths of 40 and 60
    // with a gap of 4 give 104, so the first node spans -52 to -12 and the second -8 to 52.
    float width = -gap;
    for (const Node* node : nodes)
        width += node->getBoundingBoxOfAll().size.width + gap;
    float left = -width / 2;
    for (Node* node : nodes) {
        const stage::Rect box = node->getBoundingBoxOfAll();
        shift(node, {left - box.minX(), 0});
        left += box.size.width + gap;
    }
}

Nodes nodesOf(ZDReelsNode& title, const std::vector<Item>& items)
{
    Nodes nodes;
    for (const Item& item : items)
        nodes.push_back(item.make(title));
    return nodes;
}

Node* nodeOf(ZDReelsNode& title, const Image& image)
{
    Node* const picture = titlePicture(title, image.name, image.at, image.anchor);
    picture->setScale(image.scale);
    return picture;
}

Node* labelOf(const Text& text, const std::string& words)
{
    return _getLabel(words, design::condensedFont, text.size, {}, design::middle, text.color);
}

// Takes the pictures that it uses from the list.
Node* lineOf(ZDReelsNode& title, const Text& text, const std::string& line,
             std::vector<Image>& pictures)
{
    Nodes pieces;
    std::string words;
    const auto endWords = [&] {
        // Spaces at both ends are cut, since `markerGap` sets the distance to a picture. A stretch
        // of nothing but spaces makes no label.
        if (const std::size_t first = words.find_first_not_of(' '); first != words.npos)
            pieces.push_back(
                labelOf(text, words.substr(first, words.find_last_not_of(' ') + 1 - first)));
        words.clear();
    };
    for (const char letter : line) {
        // Pictures with the same marker are used in the order of the list. Once they are used up,
        // the marker is written like any other letter.
        const auto picture = std::ranges::find(pictures, letter, &Image::marker);
        if (picture == pictures.end()) {
            words += letter;
            continue;
        }
        endWords();
        pieces.push_back(nodeOf(title, *picture));
        // The iterator is invalid after this, so the node has to be made first.
        pictures.erase(picture);
    }
    endWords();
    lineUp(pieces, markerGap);
    return groupOf(pieces, {});
}

Node* nodeOf(ZDReelsNode& title, const Text& text)
{
    std::string said = LocalizedString(text.key);
    if (text.number)
        said = fillText(said, {text.number(title)});
    const bool isStepped = text.lineStep != 0;
    // Only the size of the declared step counts, not its sign. Without one, the height of an "X"
    // in the same font is the distance between lines.
    const float step
        = isStepped ? std::abs(text.lineStep) : labelOf(text, "X")->getBoundingBox().size.height;

    // A copy, because `lineOf` removes what it uses and the item may be made again. It is shared
    // by all lines, so a later line goes on with the pictures that earlier ones left.
    std::vector<Image> pictures = text.onMarkers;
    Nodes lines;
    for (const std::string& line : tokenize(said, "\n")) {
        Node* const made = lineOf(title, text, line, pictures);
        // The number of lines made so far is this line's index: the first stands at 0, the third
        // two steps lower.
        made->setPositionY(-step * static_cast<float>(lines.size()));
        lines.push_back(made);
    }
    Node* const block = groupOf(lines, text.at);
    return isStepped ? block : anchored(block, text.anchor);
}

Node* nodeOf(ZDReelsNode& title, const Row& row)
{
    const Nodes nodes = nodesOf(title, row.items);
    for (Node* node : nodes) {
        const stage::Rect box = node->getBoundingBoxOfAll();
        // Brings the middle, or the lower edge, to the height of the node's own place. A node
        // placed at y = 5 whose middle is at 12 moves down by 7.
        shift(node, {0, node->getPositionY() - (row.standsOnY ? box.minY() : box.center().y)});
    }
    lineUp(nodes, row.gap);
    return groupOf(nodes, {0, row.y});
}

Node* nodeOf(ZDReelsNode& title, const Column& column)
{
    const Nodes nodes = nodesOf(title, column.items);
    float top = 0;
    for (Node* node : nodes) {
        const stage::Rect box = node->getBoundingBoxOfAll();
        // The upper edge goes to `top` and the middle to x = 0. Heights of 30 and 20 with a gap of
        // 4 fill 0 to -30 and -34 to -54; `anchored` then centres the whole column on its `y`.
        shift(node, {-box.center().x, top - box.maxY()});
        top -= box.size.height + column.gap;
    }
    return anchored(groupOf(nodes, {0, column.y}), design::middle);
}

template<class Kind>
Item::Maker makerOf(const Kind& declared)
{
    // The declaration is captured by value, so the item doesn't depend on the object it was made
    // from.
    return [declared](ZDReelsNode& title) { return nodeOf(title, declared); };
}

}

Item::Item(const Image& image): maker(makerOf(image)) {}
Item::Item(const Text& text): maker(makerOf(text)) {}
Item::Item(const Row& row): maker(makerOf(row)) {}
Item::Item(const Column& column): maker(makerOf(column)) {}
Item::Item(Maker maker): maker(std::move(maker)) {}

}
