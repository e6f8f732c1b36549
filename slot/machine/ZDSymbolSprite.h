#pragma once

#include "stage/nodes/Sprite.h"
#include "ui/symbols/SymbolNode.h"

class ZDReelsNode;

// One symbol of a reel: sharp while the reel stands, blurred while it spins. Its pictures are those
// of its machine, which outlives it.
class ZDSymbolSprite: public stage::Sprite, public SymbolNode {
public:
    using Sprite::init;
    bool init(ZDReelsNode* reels);

    std::uint8_t getSymbol() const { return symbol; }
    void setSymbol(std::uint8_t id) override;
    void setBlurred(bool blurred) override;
    void cleanSymbol() override { setTextureRect({}); }
    stage::Node* asNode() override { return this; }

protected:
    ZDReelsNode* reelsNode = nullptr;
};
