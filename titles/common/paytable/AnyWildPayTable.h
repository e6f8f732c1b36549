#pragma once

#include "stage/nodes/Sprite.h"
#include "titles/common/art/TitlePictures.h"
#include "titles/common/paytable/DeclaredPayTable.h"
#include "ui/Layout.h"

// A pay table in which one picture stands for all wilds. It is no symbol of the reels; the design
// names it by `anyWild`.
class AnyWildPayTable: public DeclaredPayTable {
public:
    static constexpr std::uint8_t anyWild = 255;

    stage::Sprite* createSymbolSprite(int symbolIndex) override
    {
        if (symbolIndex != anyWild - 1)
            return DeclaredPayTable::createSymbolSprite(symbolIndex);
        stage::Sprite* const picture = titlePicture(*reelsNode, anyWildPicture());
        picture->setScale(paytable::usualScale);
        return picture;
    }

protected:
    virtual std::string anyWildPicture() const = 0;
};
