#pragma once

#include "slot/machine/ZDSymbolSprite.h"
#include "ui/symbols/SymbolDecorations.h"

// A reel's symbol that carries a value, a mark or a multiplier. It stays sharp while its reel
// spins, unless its machine wants it otherwise.
class ZDDecoratedSymbolSprite: public ZDSymbolSprite, public SymbolDecorations {
public:
    bool blurrable = false;
    void setBlurred(bool blurred) override { ZDSymbolSprite::setBlurred(blurrable && blurred); }

protected:
    stage::Node* decoratedNode() override { return this; }
    stage::Texture* badgeSheet() override;
};
