/*
 * Shows one reel symbol through a single child sprite and leaves value, mark and badge to the
 * shared decoration code. Each longer init runs the two-argument one first, because a badge takes
 * its texture from symbolSprite. After that setSymbol only changes what the same sprite shows.
 */
#include "ui/symbols/DecoratedSymbolNode.h"

#include "stage/nodes/Sprite.h"

DecoratedSymbolNode::~DecoratedSymbolNode() = default;

bool DecoratedSymbolNode::init(RectForSymbol rects, stage::Sprite* sprite)
{
    // The other methods use symbolSprite unchecked, so a node whose init failed must not be used.
    if (!sprite || !Node::init())
        return false;
    rectForSymbol = std::move(rects);
    symbolSprite = sprite;
    addChild(sprite, 1);
    return true;
}

bool DecoratedSymbolNode::init(RectForSymbol rects, stage::Sprite* sprite, stage::Node* label)
{
    if (!init(std::move(rects), sprite))
        return false;
    addLabel(label);
    return true;
}

bool DecoratedSymbolNode::init(RectForSymbol rects, stage::Sprite* sprite, stage::Sprite* mark,
                               bool onTop)
{
    if (!init(std::move(rects), sprite))
        return false;
    addMark(mark, onTop);
    return true;
}

bool DecoratedSymbolNode::init(RectForSymbol rects, stage::Sprite* sprite, const Rects& multipliers,
                               stage::Vec2 badgePosition)
{
    if (!init(std::move(rects), sprite))
        return false;
    addMultipliers(multipliers, badgePosition);
    return true;
}

stage::Node* DecoratedSymbolNode::actionNode() { return symbolSprite; }

void DecoratedSymbolNode::setSymbol(std::uint8_t id)
{
    // Id 3 asks for index 2; id 0 would ask for -1, which the lookup has to cope with.
    const int index = id - 1;
    if (!frameForSymbol) {
        symbolSprite->setTextureRect(rectForSymbol(index));
        return;
    }
    if (stage::SpriteFrame* const frame = frameForSymbol(index)) {
        // Keeps the sprite on its present sheet, whatever texture the frame came with.
        frame->setTexture(symbolSprite->getTexture());
        symbolSprite->setSpriteFrame(frame);
    } else {
        symbolSprite->setTextureRect({}); // rather nothing than the symbol before
    }
}

// The badge and its multiplier stay; hideMultiplier clears those.
void DecoratedSymbolNode::cleanSymbol()
{
    symbolSprite->setTextureRect({});
    showLabel(false);
    showMark(false);
}

stage::Texture* DecoratedSymbolNode::badgeSheet() { return symbolSprite->getTexture(); }
