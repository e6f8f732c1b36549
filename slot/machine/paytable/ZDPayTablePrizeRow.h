#pragma once

#include "stage/Node.h"
#include "ui/Layout.h"

#include <cstdint>
#include <string>
#include <vector>

namespace stage {
class Label;
class Sprite;
}

class ZDPayTableDialog;

// A row of a pay table. What it shows lies around its own origin, in points of the device; what it
// tells the dialog of its size is in points of a tablet, and only says how much room it takes.
// Rows that tell a prize are in PrizeRows.h, those that explain something in TextRows.h.
class ZDPayTablePrizeRow: public stage::Node {
public:
    using Symbols = std::vector<std::uint8_t>;
    static constexpr int noPlace = -1;
    static constexpr int prizeRowWidth = 145;
    static constexpr int textRowWidth = 375;
    static constexpr Length textSize{.tablet = 50, .phone = 25};

    // Without a height of its own it is 80 high, and 100 with more than three symbols.
    virtual stage::Size rowContentsSize();
    // How far to the right of its column's start it stands, in points of the device.
    virtual float getXOffsetInColumn(ZDPayTableDialog* dialog, int rowIndex, int column);
    // Whether its content lies evenly about its origin; the dialog makes such a row smaller where a
    // long translation would leave its column.
    virtual bool mayShrinkToFit() const { return false; }

    int width = prizeRowWidth;
    int height = 0;
    int requestedIndex = noPlace; // among the rows that were added before it
    bool centredOnPage = false; // it stands in the first of two columns and reaches across both
    unsigned symbolCount = 0;

    // "PAYTABLE_TWO" to "PAYTABLE_NINE"; empty for other counts.
    static std::string countWordKey(int count);

protected:
    // In the rows' white letters, not added; a text that is no key shows as it is.
    static stage::Label* makeText(const std::string& key, stage::Vec2 place, stage::Vec2 anchor,
                                  float size = textSize);
    // What a prize pays, added at the right end of the row.
    stage::Label* addCoinsLabel(std::int64_t value);
    // An empty node, added, that counts as centred when it is laid out with others.
    stage::Node* addGroup();
    // Points of a phone as those of the device: rows are twice as large on a tablet.
    static stage::Vec2 doubledOnTablet(stage::Vec2 onPhone) { return onPhone * pick(2.0f, 1.0f); }
};

// Keeps a place free, as a rule beside a row that is centred on the page.
class ZDEmpyPaytableRow: public ZDPayTablePrizeRow {
public:
    using ZDPayTablePrizeRow::init;
    bool init(ZDPayTableDialog*) { return init(); }
};
