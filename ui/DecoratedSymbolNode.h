#pragma once

#include "stage/Node.h"
#include "stage/Program.h"
#include "ui/SymbolNode.h"

#include <functional>
#include <map>
#include <string>

namespace stage {
class Sprite;
class SpriteFrame;
}

// A symbol with what a bonus game puts on it: a value, a mark, a multiplier's badge. All pictures
// come from the sheet of the symbol's own sprite.
class DecoratedSymbolNode: public stage::Node, public SymbolNode {
public:
    // Where the picture of a symbol lies in the sheet, by the symbol's id less 1.
    using RectForSymbol = std::function<stage::Rect(int)>;
    using FrameForSymbol = std::function<stage::SpriteFrame*(int)>;
    // By the multiplier.
    using Rects = std::map<int, stage::Rect>;
    using Frames = std::map<int, stage::Ref<stage::SpriteFrame>>;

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

    // A label of any kind. Setting a value shows it; `refit` may then change the label's looks.
    void addLabel(stage::Node* label);
    void setLabelValue(const std::string& text,
                       const std::function<void(stage::Node*)>& refit = nullptr);
    virtual void showLabel(bool shown);

    // Above the symbol or below it, hidden until it is shown.
    virtual void addMark(stage::Sprite* mark, bool onTop);
    void showMark(bool shown, stage::Program* program = nullptr);
    stage::Sprite* markSprite() const { return mark; }

    // Multipliers without a picture show nothing. 0 is none.
    void addMultipliers(const Rects& pictures, stage::Vec2 position);
    void addMultipliers(const Frames& pictures, stage::Vec2 position);
    virtual void setMultiplier(int multiplier);
    int getMultiplier() const { return multiplier; }
    void hideMultiplier();
    stage::Sprite* multiplierSprite() const { return badge; }

protected:
    virtual void createMultiplierSprite(stage::Vec2 position);

private:
    RectForSymbol rectForSymbol;
    FrameForSymbol frameForSymbol;
    // Children of this node.
    stage::Sprite* symbolSprite = nullptr;
    stage::Node* valueLabel = nullptr;
    stage::Sprite* mark = nullptr;
    stage::Sprite* badge = nullptr;
    Rects multiplierRects;
    Frames multiplierFrames;
    int multiplier = 0;
};
