/*
 * Shows a symbol as a rectangle of the machine's sharp or blurred texture, and changes texture,
 * scale and rectangle together.
 */
#include "slot/machine/ZDSymbolSprite.h"

#include "slot/machine/SymbolPictures.h"
#include "slot/machine/ZDReelsNode.h"

bool ZDSymbolSprite::init(ZDReelsNode* reels)
{
    reelsNode = reels;
    return Sprite::init(reels->gameTexture(), {});
}

void ZDSymbolSprite::setSymbol(std::uint8_t id)
{
    SymbolNode::setSymbol(id);
    // Id 1 is picture 0.
    setTextureRect(reelsNode->symbolImgsRectForIx(id - 1, blurred));
}

void ZDSymbolSprite::setBlurred(bool blurred)
{
    if (blurred == this->blurred)
        return;
    SymbolNode::setBlurred(blurred);
    setTexture(blurred ? reelsNode->blurTexture() : reelsNode->gameTexture());
    setScale(blurred ? SymbolPictures::blurredScale : 1);
    // The same symbol needs its rectangle for the other texture.
    setSymbol(symbol);
}
