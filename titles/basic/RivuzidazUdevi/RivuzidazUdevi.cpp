// Cups of gold, silver and bronze: every mix of three has its own prize.

#include "slot/engine/PrizeAction.h"
#include "slot/engine/PrizePattern.h"
#include "slot/machine/paytable/PrizeRows.h"
#include "stage/text/Label.h"
#include "titles/common/Title.h"
#include "titles/common/prizes/Patterns.h"
#include "ui/Design.h"

#include <set>

namespace {

// Each cup has an id for each reel; these are the first.
constexpr std::uint8_t gold = 1;
// Follows the ids 1 to 3 of the golden cup; silver has 4 to 6 and bronze 7 to 9.
constexpr std::uint8_t silver = 4;
constexpr std::uint8_t bronze = 7;
// A pattern with exactly this many symbols is taken to be one cup on all its reels.
constexpr std::size_t idsOfACup = 3;

// The definition has a prize of such a name for each order in which the cups can stand.
const std::pair<std::string, paytable::Symbols> mixes[]
    = {{"2-GOLD 1-SILVER", {gold, gold, silver}},
       {"2-GOLD 1-BRONCE", {gold, gold, bronze}},
       {"2-SILVER 1-GOLD", {silver, silver, gold}},
       {"2-SILVER 1-BRONCE", {silver, silver, bronze}},
       {"2-BRONCE 1-GOLD", {bronze, bronze, gold}},
       {"2-BRONCE 1-SILVER", {bronze, bronze, silver}}};

// The cups, "in any order", the prize.
class KCPayTablePrizeRow: public AnyPayTablePrizeRow {
public:
    bool init(ZDPayTableDialog* dialog, const Symbols& cups, std::int64_t value, int count)
    {
        if (!AnyPayTablePrizeRow::init(dialog, cups, value, count, false))
            return false;
        // Arranges the row anew in the order this title wants: cups, text, coins.
        placeElements({symbolsNode, textLabel, coinsLabel});
        return true;
    }

private:
    float getLeftmostPos() override { return pick(-60.0f, -30.0f); }

    stage::Label* getTextLabel(int) override
    {
        return makeText("PAYTABLE_KC_ANY", {}, design::left, pick(46.0f, 23.0f));
    }

    // Lowers or raises every second cup against its neighbours, so that they overlap in a zigzag:
    // indexes 0, 1 and 2 stand at (0, 0), (20, 7) and (40, 0), and at twice that on a tablet.
    stage::Vec2 getSymbolPos(int index) override
    {
        return doubledOnTablet({20 * static_cast<float>(index), index % 2 == 0 ? 0.0f : 7.0f});
    }
};

class ZDRivuzidazUdeviPayTableDialog: public ZDPayTableDialog {
    // Tries the named mixes first, then the single cups, then the prize for any cup; what fits
    // none of them gets the inherited row.
    Row* createPayTableRowForPrize(const PrizePattern* pattern, int count,
                                   const PrizeAction* action) override
    {
        const std::int64_t value = action->value(*reelsNode->getSlot());
        const auto rowOf = [&](const Symbols& cups) {
            return stage::create<KCPayTablePrizeRow>(this, cups, value, count);
        };
        // A mix comes up once for each order of its cups, but only the first gets a row. insert()
        // answers false for a name already there, and the null then stands for "no row".
        for (const auto& [name, cups] : mixes)
            if (isNamed(*pattern, name))
                return shownMixes.insert(name).second ? rowOf(cups) : nullptr;
        // The three ids of a cup share one picture, so the first is enough: 4, 5, 6 is shown as 4,
        // silver.
        if (pattern->symbols().size() == idsOfACup)
            return createPayTableRowForSingle(pattern->symbols().front(), value, count, false);
        if (isNamed(*pattern, "ANY CUP"))
            return rowOf({gold, silver, bronze});
        return ZDPayTableDialog::createPayTableRowForPrize(pattern, count, action);
    }

    // Belongs to the dialog, so a newly created one starts with no mix shown.
    std::set<std::string> shownMixes;
};

// Each cup's picture is listed three times to give it an id per reel; pic4 comes after them as 10.
// The constants for gold, silver and bronze depend on this order.
PLAIN_TITLE(ZDRivuzidazUdeviReelsNode,
            {.symbols = {"pic1", "pic1", "pic1", "pic2", "pic2", "pic2", "pic3", "pic3", "pic3",
                         "pic4"},
             .tunes = {5, 1, 6},
             .payTable = payTableOf<ZDRivuzidazUdeviPayTableDialog>})

}
