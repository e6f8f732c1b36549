// Three pictures, each of them three rows tall, which fall anew on the strips for every spin.

#include "stage/nodes/Sprite.h"
#include "titles/common/Title.h"
#include "titles/common/symbols/TallSymbols.h"

namespace {

class ZDZovadaDiVoradezoPayTableDialog: public DeclaredPayTable {
    PAY_TABLE_DESIGN({.singles = {{.height = 90}}})

    // A picture shows whole, not by its top part. The three follow the wild.
    stage::Sprite* createSymbolSprite(int symbolIndex) override
    {
        if (symbolIndex < 1 || symbolIndex > 3)
            return DeclaredPayTable::createSymbolSprite(symbolIndex);
        stage::Sprite* const whole = titlePicture(*reelsNode, "pic" + std::to_string(symbolIndex));
        whole->setScale(pick(0.6f, 0.8f));
        return whole;
    }
};

class ZDZovadaDiVoradezoReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1a", "pic2a", "pic3a", "blank", "blank", "blank", "blank",
                              "pic1b", "pic2b", "pic3b", "pic1c", "pic2c", "pic3c"},
                  .tunes = {1, 2, 3},
                  .payTable = payTableOf<ZDZovadaDiVoradezoPayTableDialog>})

private:
    TallSymbols tall{*this,
                     {.symbols = {{.marker = 2, .top = 2, .middle = 9, .bottom = 12},
                                  {.marker = 3, .top = 3, .middle = 10, .bottom = 13},
                                  {.marker = 4, .top = 4, .middle = 11, .bottom = 14}},
                      .partOffset = {14.84, 6.3}}};
};
IN_CATALOGUE(ZDZovadaDiVoradezoReelsNode)

}
