/*
 * Turns rows that describe pictures, texts, buttons and bars into nodes, placed by shares of a box
 * and attached to a parent. The builder remembers the last text it made, and a picture that asks
 * for it is set into that text where the marker stands; the text therefore has to come first, from
 * the same builder. Texts that are too wide are wrapped and then shrunk to their room. A row whose
 * node can't be made yields null and leaves the parent as it was.
 */
#include "ui/Design.h"

#include "stage/text/Label.h"
#include "ui/buttons/Buttons.h"
#include "ui/pictures/Boxes.h"
#include "ui/pictures/Images.h"
#include "ui/sheets/AssetNames.h"
#include "ui/text/LabelText.h"
#include "ui/text/Labels.h"

#include <algorithm>
#include <cmath>

namespace design {

namespace {

constexpr char marker = '|';
constexpr float textShareOfButton = 0.82f;

// Breaks the text at this width, and then as narrow as the same number of lines allows: no word
// stands alone on the last one. Where a word wouldn't fit the letters get smaller, and the lines
// lower.
void wrapEvenly(stage::Label* label, float width)
{
    // Measuring changes the label: each try leaves its box behind.
    const auto heightAt = [label](float tried) {
        label->setBox({tried, 0});
        return label->getContentSize().height;
    };
    label->setShrinksToFit(true);
    const float height = heightAt(width);
    const float step = width / 40;
    // Heights are equal as long as the number of lines and the size of the letters stay the same.
    // From a width of 400 the steps are 10: if 350 is the first to need another line, the result
    // is 360. The first condition keeps the width above zero.
    while (width > step && heightAt(width - step) == height)
        width -= step;
    // The last try may have been one step too narrow, so the width that was found is set again.
    label->setBox({width, 0});
}

}

Builder::Builder(stage::Node* parent, TextureManager* sheet, const stage::Rect& box, int clickSound)
    : parent(parent), sheet(sheet), box(box), clickSound(clickSound)
{
}

// This and the next two make a new builder that differs in one setting. It doesn't take over the
// last text, so a picture for a marker can't be added through a copy.
Builder Builder::on(stage::Node* other) const { return {other, sheet.get(), box, clickSound}; }
Builder Builder::from(TextureManager* other) const { return {parent, other, box, clickSound}; }
Builder Builder::in(const stage::Rect& other) const
{
    return {parent, sheet.get(), other, clickSound};
}

stage::Vec2 Builder::place(stage::Vec2 share, const Place& at) const
{
    // Shares count from the middle of the box: {0, 0} is its centre and {0.5, 0.5} a corner. In a
    // box of 200 by 100 around (100, 50), a share of {-0.5, 0} gives (0, 50), and the offset is
    // added to that.
    return box.center() + stage::Vec2{share.x * box.size.width, share.y * box.size.height}
    + at.get();
}

template<class Made>
Made* Builder::added(Made* node) const
{
    // Without a parent the node is made all the same and handed back unattached.
    if (parent)
        parent->addChild(node);
    return node;
}

stage::Sprite* Builder::add(const Picture& row)
{
    stage::Sprite* picture
        = row.file.empty() ? GetImage(sheet.get(), {}, row.frame) : createSprite(Sname(row.file));
    if (!picture)
        return nullptr;
    picture->setPosition(place(row.share, row.at));
    picture->setAnchorPoint(row.anchor);
    picture->setScale(row.scale * row.stretch.x, row.scale * row.stretch.y);
    picture->setFlippedX(row.mirrored);
    added(picture);
    // Has to follow the position, anchor and scale, as the gap in the text is cut to the picture's
    // final width.
    if (row.onMarker)
        putOnMarker(picture);
    return picture;
}

stage::Label* Builder::add(const Text& row)
{
    const stage::Vec2 position = place(row.share, row.at);
    stage::Label* label = row.font.ends_with(".fnt")
        ? GetBMLabel(row.key, row.font, row.size, position, row.anchor, row.color)
        : GetLabel(row.key, row.font, row.size, position, row.anchor, row.color);
    // Remembered before the check for null: after a text that failed, a picture for a marker stays
    // at its own place and doesn't end up in an older text.
    lastText = label;
    lastRow = row;
    if (!label)
        return nullptr;
    // The limit is in the parent's units and the label's box in its own, hence the division: a
    // limit of 300 at a scale of 0.5 is a box of 600.
    if (row.wrap > 0 && label->getBoundingBox().size.width > row.wrap)
        wrapEvenly(label, row.wrap / label->getScaleX());
    if (row.shadow)
        AddShadow(label);
    // Comes after the wrapping, which changes the width and height that have to fit.
    shrinkToFit(label, row.room);
    return added(label);
}

TTFButtonSprite* Builder::add(const Button& row)
{
    TTFButtonSprite* button = mkTextButton(
        sheet.get(), place(row.share, row.at), row.pattern,
        [clicked = row.clicked](ButtonSprite*) {
            if (clicked)
                clicked();
        },
        clickSound, TTFButtonSprite::Lines{}, row.color);
    if (!button)
        return nullptr;
    button->setAnchorPoint(row.anchor);
    if (!row.key.empty())
        relabel(button, row.key, row.size);
    return added(button);
}

stage::Node* Builder::add(const Bar& row)
{
    auto* bar = stage::create<stage::Node>();
    if (!mkBoxWithSides(bar, sheet.get(), {}, row.width, row.frames + "c.png", row.frames + "l.png",
                        true, !row.hangs))
        return nullptr;
    bar->setPosition(place(row.share, row.at));
    bar->setCascadeOpacity(true);
    return added(bar);
}

std::vector<stage::Node*> Builder::add(const Rows& rows)
{
    std::vector<stage::Node*> nodes;
    // Rows that give no node are left out, so the result can be shorter than the list and its
    // indices needn't match. The order of the rows counts: a text must precede the picture for its
    // marker.
    for (const Row& row : rows)
        if (auto* node
            = std::visit([&](const auto& kind) -> stage::Node* { return add(kind); }, row))
            nodes.push_back(node);
    return nodes;
}

void Builder::putOnMarker(stage::Node* node)
{
    if (!lastText || lastText->getString().find(marker) == std::string::npos)
        return;
    if (lastRow.font.ends_with(".fnt"))
        return placeOnMarker(lastText, node, marker);

    const float gap = openGapAtMarker(lastText, lastRow.font, lastRow.size, marker,
                                      node->getBoundingBox().size.width);
    // The blanks have made the line longer, so it must be fitted again, and the scale is read
    // after that.
    shrinkToFit(lastText, lastRow.room);
    const float x = lastText->getBoundingBox().center().x + gap * lastText->getScaleX();
    // Moves the picture by the distance between the two centres, which works for any anchor. Its
    // height remains the one from its row.
    node->setPositionX(node->getPositionX() + x - node->getBoundingBox().center().x);
}

// Replaces the marker by blanks as wide as the picture and returns how far the middle of the gap
// lies from the middle of its line, in the label's own units. The text must contain the marker;
// putOnMarker() checks that first.
float openGapAtMarker(stage::Label* label, const std::string& font, float size, char marker,
                      float width)
{
    // A system font doesn't tell where its letters stand: the pieces of the line are measured.
    const auto widthOf = [&](const std::string& piece) {
        return _getLabel(piece, font, size, {}, {}, {})->getContentSize().width;
    };
    std::string text = label->getString();
    const std::size_t at = text.find(marker);
    // On the first line rfind() finds nothing, and npos + 1 wraps round to 0, the start of the
    // text.
    const std::size_t lineStart = text.rfind('\n', at) + 1;
    const std::string before = text.substr(lineStart, at - lineStart);
    const std::string after = text.substr(at + 1, text.find('\n', at) - at - 1);
    // A blank is measured between two letters, as the difference that it makes to their width. The
    // lower limit of 1 keeps the division below from going by zero. A picture 50 wide and blanks
    // of 6 give 9 of them.
    const float blank = std::max(1.0f, (widthOf("l l") - widthOf("ll")) * label->getScaleX());
    label->setString(text.replace(at, 1, static_cast<std::size_t>(std::ceil(width / blank)), ' '));
    // With 100 before the marker and 60 after it, the gap's middle is 20 to the right of the
    // line's, however wide the gap is. A negative result is to the left.
    return (widthOf(before) - widthOf(after)) / 2;
}

void shrinkToFit(stage::Node* node, stage::Size room)
{
    const stage::Size size = node->getBoundingBox().size;
    float factor = 1;
    if (room.width > 0 && size.width > room.width)
        factor = room.width / size.width;
    if (room.height > 0 && size.height > room.height)
        factor = std::min(factor, room.height / size.height);
    node->setScale(node->getScaleX() * factor, node->getScaleY() * factor);
}

void relabel(TTFButtonSprite* button, const std::string& key, float size)
{
    // This label is made for measuring and isn't added to anything. Its scale becomes a font size:
    // a text 205 wide on a button of 200 may take 164, so a size of 30 becomes 24.
    stage::Label* trial = GetLabel(key, condensedFont, size, {}, {}, stage::Color::white);
    shrinkToFit(trial, button->getContentSize() * textShareOfButton);
    button->setLines({{key, condensedFont, size * trial->getScaleX(), {}}});
}

}
