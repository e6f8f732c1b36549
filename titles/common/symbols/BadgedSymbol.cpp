/*
 * Turns a symbol's value into a picture such as "wildx5", and drops it for values below 2, blurred
 * symbols and cleaned nodes. The design must supply `value`, which is called without a check.
 */
#include "titles/common/symbols/BadgedSymbol.h"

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
    // Set even when no badge shows, so `getMultiplier` falls back to 0.
    multiplier = shown;
    const SymbolBadge& declared = design();
    badges.show(*reelsNode, *this, shown == 0 ? "" : declared.picture + std::to_string(shown),
                declared.share, declared.at);
}
