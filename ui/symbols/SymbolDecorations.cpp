/*
 * Adds a value label, a mark and a multiplier badge as children of a node that the derived class
 * names, and keeps plain pointers to them. Each add method has to run before its part can show;
 * until then the show and set calls pass over the missing part. Badge pictures are either
 * rectangles in the sheet or frames, and frames win.
 */
#include "ui/symbols/SymbolDecorations.h"

#include "stage/nodes/Sprite.h"
#include "stage/text/TextHolder.h"

SymbolDecorations::SymbolDecorations() = default;
SymbolDecorations::~SymbolDecorations() = default;

void SymbolDecorations::addLabel(stage::Node* label)
{
    valueLabel = label;
    decoratedNode()->addChild(label, 1);
}

void SymbolDecorations::setLabelValue(const std::string& text,
                                      const std::function<void(stage::Node*)>& refit)
{
    // A label that holds no text keeps its looks here and is only refitted and shown. The text
    // goes in first so that refit can measure it.
    if (auto* const holder = dynamic_cast<stage::TextHolder*>(valueLabel))
        holder->setString(text);
    if (refit && valueLabel)
        refit(valueLabel);
    showLabel(true);
}

void SymbolDecorations::showLabel(bool shown)
{
    if (valueLabel)
        valueLabel->setVisible(shown);
}

void SymbolDecorations::addMark(stage::Sprite* sprite, bool onTop)
{
    mark = sprite;
    decoratedNode()->addChild(sprite, onTop ? 1 : 0);
    showMark(false);
}

void SymbolDecorations::showMark(bool shown, stage::Program* program)
{
    if (!mark)
        return;
    mark->setVisible(shown);
    // Without a program the mark keeps the one it has.
    if (program)
        mark->setProgram(program);
}

void SymbolDecorations::addMultipliers(const Rects& pictures, stage::Vec2 position)
{
    multiplierRects = pictures;
    createMultiplierSprite(position);
}

void SymbolDecorations::addMultipliers(const Frames& pictures, stage::Vec2 position)
{
    // Frames are added to those of earlier calls, while rectangles replace the earlier ones.
    for (const auto& [factor, frame] : pictures)
        multiplierFrames[factor] = frame;
    createMultiplierSprite(position);
}

void SymbolDecorations::createMultiplierSprite(stage::Vec2 position)
{
    badge = stage::create<stage::Sprite>();
    badge->setTexture(badgeSheet());
    badge->setPosition(position);
    decoratedNode()->addChild(badge, 1);
    multiplier = 0;
}

void SymbolDecorations::setMultiplier(int factor)
{
    multiplier = factor;
    if (!badge)
        return;
    // Once there is a single frame, rectangles no longer count: with frames for 2 and 3, factor 5
    // empties the badge even if a rectangle for 5 exists. getMultiplier still returns 5.
    if (const auto frame = multiplierFrames.find(factor); frame != multiplierFrames.end())
        badge->setSpriteFrame(frame->second.get());
    else if (const auto rect = multiplierRects.find(factor);
             multiplierFrames.empty() && rect != multiplierRects.end())
        badge->setTextureRect(rect->second);
    else
        badge->setTextureRect({});
}

void SymbolDecorations::hideMultiplier()
{
    if (badge)
        badge->setTextureRect({});
    multiplier = 0;
}
