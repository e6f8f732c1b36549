// Five fruits, each of which may carry the jackpot's mark; any three with that mark win it.

#include "slot/machine/paytable/PrizeRows.h"
#include "stage/nodes/Sprite.h"
#include "stage/text/Label.h"
#include "titles/common/Title.h"
#include "ui/Design.h"

namespace {

constexpr std::size_t fruits = 5;
constexpr float widestHeading = 0.45f; // of the dialog

// A heading, the jackpot's marks, and under them what they pay.
class ZDJackpotSymbolPayTablePrizeRow: public SinglePayTablePrizeRow {
public:
    bool init(ZDPayTableDialog* dialog, std::int64_t value, int count, float maxWidth)
    {
        if (!ZDPayTablePrizeRow::init())
            return false;
        height = 100;
        stage::Label* const heading
            = makeText("PAYTABLE_FF_JACKPOT", headingPlace, design::middle, letters);
        if (const float wide = heading->getBoundingBox().size.width; wide > maxWidth)
            heading->setScaleX(heading->getScaleX() * maxWidth / wide);
        addChild(heading);

        for (int index = 0; index < count; ++index) {
            stage::Sprite* const mark = titlePicture(*dialog->getReelsNode(), "jackpot",
                                                     firstMark.get() + getSymbolPos(index));
            mark->setScale(markScale);
            addChild(mark);
        }

        addChild(makeText("PAYTABLE_FF_PAYS", amountPlace, design::right, letters));
        coinsLabel = getCoinsLabel(value);
        if (!coinsLabel)
            return false;
        coinsLabel->setPosition(amountPlace);
        coinsLabel->setAnchorPoint(design::left);
        return true;
    }

private:
    static constexpr Length letters{.tablet = 50, .phone = 28};
    static constexpr Length markScale{.tablet = 0.35f, .phone = 0.434f};
    static constexpr Place headingPlace{.tablet = {130, 30}, .phone = {75, 15}};
    static constexpr Place firstMark{.tablet = {50, 0}, .phone = {25, 0}};
    static constexpr Place amountPlace{.tablet = {130, -54}, .phone = {75, -27}};
};

// A fruit's id is odd; the next one is the same fruit with the mark.
class ZDZozavadIrerazPayTableDialog: public DeclaredPayTable {
public:
    PAY_TABLE_DESIGN({.wilds = {},
                      .anyOf = {{.when = {.atMost = 2}, .show = Show::firstSymbol},
                                {.without = {.ids = {2, 4, 6, 8, 10}}}}})

private:
    Row* createPayTableRowForAny(const Symbols& symbols, std::int64_t value, int count) override
    {
        if (symbols.size() != fruits)
            return DeclaredPayTable::createPayTableRowForAny(symbols, value, count);
        return stage::create<ZDJackpotSymbolPayTablePrizeRow>(
            this, value, count, widestHeading * getBox().size.width);
    }
};

PLAIN_TITLE(ZDZozavadIrerazReelNode,
            {.symbols = {"cherry", "cherryj", "lemon", "lemonj", "orange", "orangej",
                         "plum", "plumj", "watermelon", "watermelonj"},
             .tunes = {5, 5, 6, 6},
             .payTable = payTableOf<ZDZozavadIrerazPayTableDialog>})

}
