#pragma once

#include "stage/Node.h"
#include "ui/symbols/SymbolDecorations.h"
#include "ui/symbols/SymbolNode.h"

namespace stage {
class Sprite;
class SpriteFrame;
}

// A symbol with what a bonus game puts on it: a value, a mark, a multiplier's badge. All pictures
// come from the sheet of the symbol's own sprite.
class DecoratedSymbolNode: public stage::Node, public SymbolNode, public SymbolDecorations {
public:
    // Where the picture of a symbol lies in the sheet, by the symbol's id less 1.
    using RectForSymbol = std::function<stage::Rect(int)>;
    using FrameForSymbol = std::function<stage::SpriteFrame*(int)>;

    ~DecoratedSymbolNode() override;
    using Node::init;
    bool init(RectForSymbol rects, stage::Sprite* symbolSprite);
    bool init(RectForSymbol rects, stage::Sprite* symbolSprite, stage::Node* label);
    bool init(RectForSymbol rects, stage::Sprite* symbolSprite, stage::Sprite* mark, bool onTop);
    bool init(RectForSymbol rects, stage::Sprite* symbolSprite, const Rects& multipliers,
              stage::Vec2 badgePosition);
    // From now on symbols are frames instead of parts of the sheet.
    void setSymbolFrameFor(FrameForSymbol frames) { frameForSymbol = std::move(frames); }

    // Changes the picture and leaves the field `symbol` alone.
    void setSymbol(std::uint8_t id) override;
    // Hides the value and the mark as well.
    void cleanSymbol() override;
    stage::Node* asNode() override { return this; }
    stage::Node* actionNode() override;

protected:
    stage::Node* decoratedNode() override { return this; }
    stage::Texture* badgeSheet() override;

private:
    RectForSymbol rectForSymbol;
    FrameForSymbol frameForSymbol;
    stage::Sprite* symbolSprite = nullptr; // a child
};
