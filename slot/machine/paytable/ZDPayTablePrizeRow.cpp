/*
 * Supplies what the kinds of pay table row share: the room a row claims in its column and the
 * pieces, such as texts and amounts, that it is built from.
 */
#include "slot/machine/paytable/ZDPayTablePrizeRow.h"

#include "game/ZumoraGame.h"
#include "stage/device/View.h"
#include "stage/text/Label.h"
#include "ui/Design.h"
#include "ui/text/Labels.h"

using namespace stage;

Size ZDPayTablePrizeRow::rowContentsSize()
{
    const int usualHeight = symbolCount > 3 ? 100 : 80;
    return {static_cast<float>(width), static_cast<float>(height != 0 ? height : usualHeight)};
}

float ZDPayTablePrizeRow::getXOffsetInColumn(ZDPayTableDialog*, int, int) { return 0; }

std::string ZDPayTablePrizeRow::countWordKey(int count)
{
    // The list starts at two, so count minus 2 is the index: 5 reads keys[3], "PAYTABLE_FIVE". A
    // longer list needs the upper bound below raised with it.
    constexpr const char* keys[]
        = {"PAYTABLE_TWO", "PAYTABLE_THREE", "PAYTABLE_FOUR",  "PAYTABLE_FIVE",
           "PAYTABLE_SIX", "PAYTABLE_SEVEN", "PAYTABLE_EIGHT", "PAYTABLE_NINE"};
    return count >= 2 && count <= 9 ? keys[count - 2] : "";
}

Label* ZDPayTablePrizeRow::makeText(const std::string& key, Vec2 place, Vec2 anchor, float size)
{
    return GetLabel(key, design::condensedFont, size, place, anchor, Color::white);
}

Label* ZDPayTablePrizeRow::addCoinsLabel(std::int64_t value)
{
    // Anchored by its right edge, so the amount ends at 145 points on a phone and 290 on a tablet,
    // and longer amounts grow to the left.
    Label* label = LabelAt(this, ZumoraGame::fmt_size(value, true, -1), "diapnumbers.fnt",
                           doubledOnTablet({145, 0}), {1, 0.5f}, Color::white);
    if (label)
        label->setScale(view().getContentScaleFactor() * pick(0.5f, 0.25f));
    return label;
}

Node* ZDPayTablePrizeRow::addGroup()
{
    auto* group = create<Node>();
    group->setAnchorPoint({0.5f, 0.5f});
    addChild(group);
    return group;
}
