#pragma once

#include "stage/drawing/Program.h"

#include <functional>
#include <map>
#include <string>

namespace stage {
class Node;
class Sprite;
class SpriteFrame;
}

// What a bonus game puts on a symbol: a value, a mark, a multiplier's badge. They are children of
// the symbol's node, and badges come from the sheet of its picture.
class SymbolDecorations {
public:
    // By the multiplier.
    using Rects = std::map<int, stage::Rect>;
    using Frames = std::map<int, stage::Ref<stage::SpriteFrame>>;

    SymbolDecorations();
    virtual ~SymbolDecorations();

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
    virtual stage::Node* decoratedNode() = 0;
    virtual stage::Texture* badgeSheet() = 0;
    virtual void createMultiplierSprite(stage::Vec2 position);

private:
    // Children of the node.
    stage::Node* valueLabel = nullptr;
    stage::Sprite* mark = nullptr;
    stage::Sprite* badge = nullptr;
    Rects multiplierRects;
    Frames multiplierFrames;
    int multiplier = 0;
};
