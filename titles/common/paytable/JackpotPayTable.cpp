/*
 * Each "any" prize is sorted by how many symbols it names: the jackpot's number gives a
 * JackpotRow, two give a row of a single symbol, and the others go to the base table without their
 * marked forms. The jackpot row builds itself from the design and the usual symbol places.
 */
#include "titles/common/paytable/JackpotPayTable.h"

#include "stage/nodes/Sprite.h"
#include "stage/text/Label.h"
#include "titles/common/art/TitlePictures.h"
#include "ui/Design.h"

namespace {

constexpr float widestHeading = 0.45f; // of the dialog
constexpr Length letters{.tablet = 50, .phone = 28};
constexpr Place headingPlace{.tablet = {130, 30}, .phone = {75, 15}};
constexpr Place paysMeetsCoins{.tablet = {130, -54}, .phone = {75, -27}};

bool isMarked(std::uint8_t symbol) { return symbol % 2 == 0; }

}

bool JackpotRow::init(ZDPayTableDialog* dialog, const JackpotRowDesign& design, std::int64_t value,
                      int count)
{
    if (!init())
        return false;
    height = design.height;

    stage::Label* const heading = makeText(design.heading, headingPlace, design::middle, letters);
    // A heading that is too wide is squeezed in x only. In a dialog 400 wide the room is 180, so a
    // heading of 240 gets three quarters of its width and keeps its height.
    const float room = widestHeading * dialog->getBox().size.width;
    if (const float needed = heading->getBoundingBox().size.width; needed > room)
        heading->setScaleX(heading->getScaleX() * room / needed);
    addChild(heading);

    for (int index = 0; index < count; ++index) {
        stage::Sprite* const mark = titlePicture(*dialog->getReelsNode(), design.mark,
                                                 design.firstMark.get() + getSymbolPos(index));
        mark->setScale(paytable::usualScale);
        addChild(mark);
    }

    addChild(makeText(design.pays, paysMeetsCoins, design::right, letters));
    // The word ends and the coins begin at the same point, so they meet whatever their widths.
    coinsLabel = addCoinsLabel(value);
    if (coinsLabel) {
        coinsLabel->setPosition(paysMeetsCoins);
        coinsLabel->setAnchorPoint(design::left);
    }
    return true;
}

ZDPayTablePrizeRow* JackpotPayTable::createPayTableRowForAny(const Symbols& symbols,
                                                             std::int64_t value, int count)
{
    // Tested first, so that a jackpot of just two marked symbols doesn't become a single row.
    if (const JackpotRowDesign jackpot = jackpotRow(); symbols.size() == jackpot.markedSymbols)
        return stage::create<JackpotRow>(this, jackpot, value, count);
    if (symbols.size() == 2)
        return createPayTableRowForSingle(symbols.front(), value, count, false);
    Symbols plain = symbols;
    // Even ids are the marked forms, so 1, 2, 3, 4 leaves 1 and 3.
    std::erase_if(plain, isMarked);
    return DeclaredPayTable::createPayTableRowForAny(plain, value, count);
}
