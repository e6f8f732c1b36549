/*
 * Both rows let the base class build a usual prize row and then change it: the coins label is
 * hidden and a picture of the pot's word put at its place. The base init has to succeed first, as
 * it makes the label and the nodes that are changed.
 */
#include "titles/common/paytable/PotRows.h"

#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/paytable/ZDPayTableDialog.h"
#include "stage/nodes/Sprite.h"
#include "stage/text/Label.h"
#include "titles/common/art/TitlePictures.h"

namespace {

void replaceByWord(stage::Label& coins, const ZDPayTableDialog& dialog, const std::string& word)
{
    constexpr Length room{.tablet = 100, .phone = 46};
    stage::Sprite* const picture
        = titlePicture(*dialog.getReelsNode(), word, coins.getPosition(), {1, 0.5f});
    // Only shrinks: where the room is 46, a picture 92 wide is halved, while one of 30 is divided
    // by the room itself and keeps scale 1.
    picture->setScale(room / std::max<float>(picture->getContentSize().width, room));
    // Hidden rather than removed, because the row's coinsLabel still points to it.
    coins.setVisible(false);
    coins.getParent()->addChild(picture);
}

}

bool PotLineRow::init(ZDPayTableDialog* dialog, std::uint8_t symbol, const std::string& word)
{
    // The value 0 never shows, since the word covers for the coins.
    if (!init(dialog, symbol, 0, dialog->getReelsNode()->visualWindowWidth(), false))
        return false;
    replaceByWord(*coinsLabel, *dialog, word);
    return true;
}

bool PotCountRow::init(ZDPayTableDialog* dialog, std::uint8_t symbol, std::int64_t value, int count,
                       const std::string& word)
{
    if (!init(dialog, Symbols{symbol}, value, count, true))
        return false;
    symbolsNode->setPositionX(pick(100.0f, 55.0f));
    if (!word.empty()) {
        replaceByWord(*coinsLabel, *dialog, word);
        requestedIndex = 0;
    }
    return true;
}

stage::Label* PotCountRow::getTextLabel(int count)
{
    return makeText(countWordKey(count), doubledOnTablet({15, 0}), {0.5f, 0.5f},
                    pick(50.0f, 28.0f));
}
