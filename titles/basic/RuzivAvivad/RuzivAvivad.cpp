// Twins with eight wilds that multiply by up to 100; one of them also pays by itself.

#include "stage/nodes/Sprite.h"
#include "stage/text/Label.h"
#include "titles/common/Title.h"
#include "titles/common/paytable/TightPayTable.h"
#include "ui/Design.h"

namespace {

// Under both columns: all wilds that multiply, and what the one pays by itself.
class ZDRuzivAvivadPayTablePrizeRow: public ZDPayTablePrizeRow {
public:
    using ZDPayTablePrizeRow::init;
    // The inherited init() without arguments has to succeed first, as it readies the row that the
    // pictures and texts are added to. Symbol ids count from 1 and pictures from 0, hence the
    // symbol - 1 below. The place moves on by 40 even where a picture is missing, so the other
    // wilds keep their places.
    bool init(ZDPayTableDialog* dialog, const ZDPayTableDialog::Multipliers& wilds,
              std::int64_t credits)
    {
        if (!init())
            return false;
        width = 3 * prizeRowWidth;
        stage::Vec2 place{pick(98.5f, 142.5f), -5};
        for (const auto& [symbol, multiplier] : wilds) {
            if (stage::Sprite* picture = dialog->createSymbolSprite(symbol - 1)) {
                picture->setPosition(doubledOnTablet(place));
                addChild(picture);
            }
            place.x += 40;
        }

        constexpr Place rule{.tablet = {480, -60}, .phone = {284, -30}};
        constexpr Place prize{.tablet = {480, -110}, .phone = {284, -55}};
        addChild(makeText("PAYTABLE_MANY_MULTIPLIERS", rule, design::top));
        stage::Label* const pays
            = makeText("PAYTABLE_DADEZIREVOZEDARUZEZ_WILD", prize, design::middle);
        addChild(pays);
        // The text is anchored at its middle, so its right edge lies half its width from there.
        // 0.53 leaves a small gap: for a text 200 wide the coins start 106 from its middle, 6 past
        // its edge.
        if (stage::Label* coins = addCoinsLabel(credits)) {
            coins->setAnchorPoint(design::left);
            coins->setPosition(prize.get()
                               + stage::Vec2(0.53f * pays->getBoundingBox().size.width, 0));
        }
        return true;
    }
};

class ZDRuzivAvivadPayTableDialog: public TightPayTable {
    static constexpr int multiplierRowPlace = 3;

    PAY_TABLE_DESIGN({.columnDivider = {.level = 0.62, .scale = {1, 2}},
                      .wideDividers = {{.number = multiplierRowPlace, .scale = 2.5f}}})

    Row* createPayTableRowForSingle(std::uint8_t symbol, std::int64_t value, int count,
                                    bool scattered) override
    {
        // Only a scattered prize of a wild is taken out of the ordinary rows. Its value is kept
        // for the prize row, and null stands for no row here.
        if (!scattered || !isWildSymbol(symbol))
            return TightPayTable::createPayTableRowForSingle(symbol, value, count, scattered);
        wildCredits = value;
        return nullptr;
    }

    void createPayTableMultiplierRows(const Multipliers& multipliers) override
    {
        // Reads wildCredits, so the single prizes have to be gone through before this; otherwise
        // the row would be given 0.
        addRow(stage::create<ZDRuzivAvivadPayTablePrizeRow>(this, multipliers, wildCredits),
               multiplierRowPlace);
    }

    // Stays 0 until a scattered prize of a wild turns up; a later one replaces it.
    std::int64_t wildCredits = 0;
};
using ZDDadezIrevOzedaruzezPayTableDialog = ZDRuzivAvivadPayTableDialog;

// Five plain symbols come first and then the eight wilds, which gives the wilds ids 6 to 13, the
// same as in the title below.
PLAIN_TITLE(ZDRuzivAvivadReelsNode,
            {.symbols = {"pic1", "pic2", "pic3", "pic4", "pic5", "wild2x", "wild3x", "wild4x",
                         "wild5x", "wild7x", "wild10x", "wild25x", "wild100x"},
             .tunes = {1, 1, 3, 3},
             .payTable = payTableOf<ZDRuzivAvivadPayTableDialog>})

PLAIN_TITLE(ZDDadezIrevOzedaruzezReelsNode,
            {.symbols = {"7cyan", "7magenta", "7yellow", "bell", "cherry", "wild2x", "wild3x",
                         "wild4x", "wild5x", "wild7x", "wild10x", "wild25x", "wild100x"},
             .tunes = {1, 1, 3, 3},
             .payTable = payTableOf<ZDDadezIrevOzedaruzezPayTableDialog>})

}
