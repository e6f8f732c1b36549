// Four suits, each also with a star; a line of stars is the jackpot, whatever their suits.

#include "slot/machine/paytable/PrizeRows.h"
#include "stage/nodes/Sprite.h"
#include "stage/text/Label.h"
#include "titles/common/Title.h"
#include "ui/Design.h"

namespace {

// "Jackpot" over its stars, and what they pay under them.
class ZDDavadSymbolPayTablePrizeRow: public SinglePayTablePrizeRow {
    static constexpr Length wordSize{.tablet = 50, .phone = 28};
    static constexpr Place heading{.tablet = {130, 30}, .phone = {75, 15}};
    static constexpr Place paysMeetsCoins{.tablet = {130, -54}, .phone = {75, -27}};

    void createSymbols(ZDPayTableDialog* dialog, std::uint8_t, std::int64_t, int count,
                       bool) override
    {
        stage::Label* const title
            = makeText("PAYTABLE_VOZIZOREREVI_JACKPOT", heading, design::middle, wordSize);
        const float room = 0.45f * dialog->getBox().size.width;
        if (const float needed = title->getBoundingBox().size.width; needed > room)
            title->setScaleX(title->getScaleX() * room / needed);
        addChild(title);

        for (int index = 0; index < count; ++index) {
            const stage::Vec2 place = doubledOnTablet({25, -8}) + getSymbolPos(index);
            stage::Sprite* const star = titlePicture(*dialog->getReelsNode(), "davad", place);
            star->setScale(pick(0.35f, 0.434f));
            addChild(star);
        }
        addChild(makeText("PAYTABLE_VOZIZOREREVI_PAYS", paysMeetsCoins, design::right, wordSize));
    }

    stage::Label* getCoinsLabel(std::int64_t value) override
    {
        stage::Label* const coins = addCoinsLabel(value);
        if (coins) {
            coins->setAnchorPoint(design::left);
            coins->setPosition(paysMeetsCoins);
        }
        return coins;
    }
};

class ZDVoziZorEreviPayTableDialog: public DeclaredPayTable {
    PAY_TABLE_DESIGN({.wilds = {},
                      .anyOf = {{.when = {.atMost = 2}, .show = Show::firstSymbol},
                                {.without = {.ids = {2, 4, 6, 8}}}},
                      .rowsPerColumn = 3})

    Row* createPayTableRowForAny(const Symbols& symbols, std::int64_t value, int count) override
    {
        if (symbols.size() != 4)
            return DeclaredPayTable::createPayTableRowForAny(symbols, value, count);
        return stage::create<ZDDavadSymbolPayTablePrizeRow>(this, 0, value, count, false);
    }
};

PLAIN_TITLE(ZDVoziZorEreviReelsNode,
            {.symbols = {"club", "clubvegas", "diamond", "diamondvegas",
                         "heart", "heartvegas", "spade", "spadevegas"},
             .tunes = {2, 5, 6},
             .payTable = payTableOf<ZDVoziZorEreviPayTableDialog>})

}
