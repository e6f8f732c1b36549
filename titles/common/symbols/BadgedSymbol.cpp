#include "titles/common/symbols/BadgedSymbol.h"

#include "titles/common/art/TitlePictures.h"

void BadgedSymbol::setSymbol(std::uint8_t id)
{
    ZDSymbolSprite::setSymbol(id);
    const int value = blurred ? 0 : static_cast<int>(design().value(*reelsNode, id));
    showBadge(value >= 2 ? value : 0);
}

void BadgedSymbol::setBlurred(bool blurred)
{
    ZDSymbolSprite::setBlurred(blurred && !design().keptSharp);
}

void BadgedSymbol::cleanSymbol()
{
    ZDSymbolSprite::cleanSymbol();
    showBadge(0);
}

void BadgedSymbol::showBadge(int shown)
{
    if (multiplier != 0)
        badges[multiplier]->setVisible(false);
    multiplier = shown;
    if (multiplier == 0)
        return;
    const SymbolBadge& declared = design();
    stage::Sprite*& badge = badges[multiplier];
    if (!badge) {
        badge = titlePicture(*reelsNode, declared.picture + std::to_string(multiplier));
        addChild(badge);
    }
    const stage::Size size = getContentSize();
    badge->setPosition(stage::Vec2{declared.share.x * size.width, declared.share.y * size.height}
                       + declared.at.get());
    badge->setVisible(true);
}
