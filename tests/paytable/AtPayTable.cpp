/*
 * Gives pay table tests a machine with prizes of their own and turns what a table shows into plain
 * lines of text. Sitting down empties the title's prize sets, and add puts a test's pattern into
 * that same pay table. Of the two reads, one puts a dialog's rows in order and the other spells
 * out a single row.
 */
#include "tests/paytable/AtPayTable.h"

#include "base/Strings.h"
#include "slot/engine/PayTable.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "tests/support/Finger.h"
#include "ui/Nodes.h"

#include <algorithm>

AtPayTable::AtPayTable()
{
    use(tablet);
    sitDown();
}

// Apart from the constructor because ASSERT_TRUE returns from its function and so needs a void
// one. A test that changes the device calls this again.
void AtPayTable::sitDown()
{
    ASSERT_TRUE(sitDownAt("ZD3ZurodReelsNode"));
    machine->setBetPerLine(1);
    // Nothing spins here, so nothing misses the prizes that the title came with.
    for (const PrizeSet& set : slot().payTable()->prizeSets())
        const_cast<PrizeSet&>(set).patterns.clear();
}

PrizePattern& AtPayTable::add(std::shared_ptr<PrizePattern> pattern)
{
    slot().payTable()->addPrizeSet({}, {pattern});
    return *pattern;
}

std::string AtPayTable::read(stage::Node* row) const
{
    // A multimap keeps parts that share the same centre, where a map would drop the second.
    std::multimap<float, std::string> parts;
    applyToHierarchy(row, [&](stage::Node* node) {
        const float x = boxOnScreen(node).center().x;
        if (const auto* label = dynamic_cast<stage::Label*>(node))
            parts.emplace(x, label->getString());
        const auto* sprite = dynamic_cast<stage::Sprite*>(node);
        for (int id = 1; sprite && id <= 7; ++id)
            if (sprite->getTextureRect() == reels().symbolImgsRectForIx(id - 1, false))
                parts.emplace(x, "<" + std::to_string(id) + ">");
    });
    Lines words;
    for (const auto& [x, word] : parts)
        words.push_back(word);
    return componentsJoinedByString(words, " ");
}

AtPayTable::Lines AtPayTable::read(const ZDPayTableDialog* table) const
{
    ZDPayTableDialog::Rows rows = table->getRows();
    std::ranges::sort(rows, {}, [](const auto& row) {
        const stage::Vec2 place = row->toWorld({});
        // Column first, then whether the row stands right of the middle, then the height, negated
        // so that the higher row comes first.
        return std::tuple(row->getParent()->getPositionX(),
                          row->getPositionX() > layoutSize().width / 2 + 20, -place.y);
    });
    Lines lines;
    for (const auto& row : rows)
        lines.push_back(read(row.get()));
    return lines;
}
