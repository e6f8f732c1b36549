// A wild on the first reel pays with a single picture on either of the others, and more with two.

#include "slot/machine/paytable/PrizeRows.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/Title.h"

namespace {

// The prize's first symbol, then for each further reel its last symbol or a dash.
class WGPayTablePrizeRow: public SinglePayTablePrizeRow {
public:
    // The places before `border` are one part of the strip, the others the second.
    enum class Filled { beforeBorder, fromBorder };

    using ZDPayTablePrizeRow::init;
    bool init(ZDPayTableDialog* dialog, const Symbols& symbols, std::int64_t value, int border,
              Filled filled)
    {
        if (!init())
            return false;
        std::vector<stage::Node*> places{dialog->createSymbolSprite(symbols.front() - 1)};
        for (int reel = 1; reel < dialog->getReelsNode()->visualWindowWidth(); ++reel) {
            const bool isFilled = (reel < border) == (filled == Filled::beforeBorder);
            places.push_back(isFilled ? dialog->createSymbolSprite(symbols.back() - 1)
                                      : makeDash());
        }
        std::erase(places, nullptr);
        lineUp(places);
        coinsLabel = getCoinsLabel(value);
        return true;
    }
};

class ZDZavuVorivevPayTableDialog: public DeclaredPayTable {
    PAY_TABLE_DESIGN({.wilds = {}})

    Row* createPayTableRowForAny(const Symbols& symbols, std::int64_t value, int count) override
    {
        using enum WGPayTablePrizeRow::Filled;
        const int places = count - 2; // the wild counts as three
        Row* const fromLeft
            = stage::create<WGPayTablePrizeRow>(this, symbols, value, places, beforeBorder);
        if (places >= reelsNode->visualWindowWidth())
            return fromLeft;
        addRow(fromLeft);
        return stage::create<WGPayTablePrizeRow>(this, symbols, value, places, fromBorder);
    }
};

PLAIN_TITLE(ZDZavuVorivevReelsNode,
            {.symbols = {"wild", "pic1", "pic2", "pic3"},
             .tunes = {3, 6},
             .payTable = payTableOf<ZDZavuVorivevPayTableDialog>})

}
