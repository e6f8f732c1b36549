/*
 * These rows draw a prize by a layout or a look from the title's design. The "any" row keeps its
 * layout and reads it back whenever a symbol's place is asked for. The word row is a plain row
 * built from left to right: word, picture, then coins or free games.
 */
#include "titles/common/paytable/DeclaredRows.h"

#include "slot/machine/paytable/ZDPayTableDialog.h"
#include "stage/text/Label.h"
#include "ui/Design.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

bool DeclaredAnyRow::init(ZDPayTableDialog* dialog, const Symbols& symbols, std::int64_t value,
                          int count, const paytable::AnyOfLayout& layout)
{
    // Stored before the other init runs, so that getSymbolPos finds it from the start.
    this->layout = layout;
    return init(dialog, symbols, value, count, true);
}

stage::Vec2 DeclaredAnyRow::getSymbolPos(int index)
{
    // The first zigzag whose range holds the symbol count wins. With a step of 20 the fourth
    // symbol, index 3, lies at x 60 and at the y of `second`.
    for (const auto& zigzag : layout.zigzags)
        if (symbolCount >= zigzag.atLeast && symbolCount <= zigzag.atMost)
            return doubledOnTablet({zigzag.step * static_cast<float>(index),
                                    index % 2 == 0 ? zigzag.first : zigzag.second});
    const stage::Vec2 usual = AnyPayTablePrizeRow::getSymbolPos(index);
    return {usual.x * layout.spread.x, usual.y * layout.spread.y};
}

bool CountWordRow::init(ZDPayTableDialog* dialog, std::uint8_t symbol, std::int64_t value,
                        int count, Pays pays, const paytable::CountWordRows& look)
{
    if (!init())
        return false;
    symbolCount = 1;
    addChild(makeText(countWordKey(count), doubledOnTablet({15, 0}), design::right));
    float textX = look.freeGamesX;
    if (stage::Sprite* picture = dialog->createSymbolSprite(symbol - 1)) {
        picture->setScale(picture->getScale() * look.symbolScale);
        picture->setAnchorPoint(design::left);
        picture->setPosition(doubledOnTablet({25, 0}));
        addChild(picture);
        // A wide picture pushes the text to the right; a narrow or absent one leaves it at
        // freeGamesX.
        textX = std::max(textX, picture->getBoundingBox().maxX() + pick(6.0f, 3.0f));
    }
    if (pays == Pays::coins)
        addCoinsLabel(value);
    else
        addChild(makeText(fillText(LocalizedString(look.freeGamesText), {value}), {textX, 0},
                          design::left));
    return true;
}
