// Double and triple sevens count as two and three, so a line can hold up to nine.

#include "stage/nodes/Sprite.h"
#include "stage/text/Label.h"
#include "titles/common/Title.h"
#include "ui/Design.h"

namespace {

// Ids start from 1 and follow the order of the title's symbols, so 2 is the double seven and 3 the
// triple.
constexpr std::uint8_t seven = 1;

class ZDRezOride7FootnotePayTablePrizeRow: public ZDPayTablePrizeRow {
public:
    using ZDPayTablePrizeRow::init;
    // Builds two lines, one for the double and one for the triple seven. The using declaration
    // above keeps the inherited init() visible, which this overload would otherwise hide.
    bool init(ZDPayTableDialog* dialog)
    {
        if (!init())
            return false;
        width = textRowWidth;
        const float lineHeight = addLine(
            *dialog, {.symbol = 2, .scale = 0.3f, .text = "PAYTABLE_REZORIDE7_COUNT_AS_TWO"});
        // Set 1.2 heights of the single seven below the first line: a height of 50 gives y = -60.
        // If the first line could not be made, its height is 0 and this one takes its place.
        addLine(*dialog, {.symbol = 3, .scale = 0.28f, .text = "PAYTABLE_REZORIDE7_COUNT_AS_THREE",
                          .y = -1.2f * lineHeight});
        return true;
    }

private:
    struct Line {
        std::uint8_t symbol;
        float scale;
        const char* text;
        float y = 0;
    };

    // The symbol, its text and the single seven, whose height is answered.
    float addLine(ZDPayTableDialog& dialog, const Line& line)
    {
        // createSymbolSprite() counts from 0 and ids from 1, hence the subtraction here and below.
        stage::Sprite* const several = dialog.createSymbolSprite(line.symbol - 1);
        stage::Sprite* const single = dialog.createSymbolSprite(seven - 1);
        // Without either picture the whole line is left out, rather than shown with a hole in it.
        if (!several || !single)
            return 0;
        several->setScale(line.scale);
        single->setScale(0.25f);
        stage::Node* const text = makeText(line.text, {}, design::left, pick(50.0f, 28.0f));
        // The parts are laid out from left to right. Each moves x on by 1.1 of its width: from
        // 120, a part 100 wide puts the next at 230. The scales are set beforehand because the
        // bounding box includes them.
        float x = pick(120.0f, 60.0f);
        for (stage::Node* part : std::initializer_list<stage::Node*>{several, text, single}) {
            part->setAnchorPoint(design::left);
            part->setPosition(x, line.y);
            addChild(part);
            x += 1.1f * part->getBoundingBox().size.width;
        }
        return single->getBoundingBox().size.height;
    }
};

class ZDRezOride7PayTableDialog: public DeclaredPayTable {
    PAY_TABLE_DESIGN({.anyOf = {{.show = Show::split, .instead = {seven}}}})

    void createPayTableRows() override
    {
        // The prize rows come first, so the footnote ends up below them.
        DeclaredPayTable::createPayTableRows();
        addRow(stage::create<ZDRezOride7FootnotePayTablePrizeRow>(this));
    }
};

PLAIN_TITLE(ZDRezOride7ReelNode,
            {.symbols = {"7", "77", "777", "$", "bell", "cherry"},
             .tunes = {1, 1, 3, 3},
             .payTable = payTableOf<ZDRezOride7PayTableDialog>})

}
