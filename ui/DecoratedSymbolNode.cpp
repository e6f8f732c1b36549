/*
 * Draws one symbol of a reel and lays a value, a mark or a multiplier's badge over or under it. An
 * init() sets the symbol's sprite first; the other parts are optional, and the methods that show,
 * hide or change them do nothing to a part that was never added. The badge borrows the texture of
 * the symbol's sprite, so it can't be made before init(). Symbol and badge are blanked with an
 * empty rectangle, label and mark by their visibility.
 */
#include "ui/DecoratedSymbolNode.h"

#include "stage/Sprite.h"
#include "stage/TextHolder.h"

DecoratedSymbolNode::~DecoratedSymbolNode() = default;

// The other overloads go through this one and add their part after it succeeds. Without a sprite
// it fails before anything is stored.
bool DecoratedSymbolNode::init(RectForSymbol rects, stage::Sprite* sprite)
{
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
    // Ids count from 1, pictures from 0. The subtraction is done in int, so id 0 gives -1 and not
    // 255.
    const int index = id - 1;
    if (!frameForSymbol) {
        symbolSprite->setTextureRect(rectForSymbol(index));
        return;
    }
    // When there is no frame for the symbol, the picture before it stays.
    if (stage::SpriteFrame* const frame = frameForSymbol(index)) {
        // Set before the frame is used, so that the sprite keeps drawing from its own sheet.
        frame->setTexture(symbolSprite->getTexture());
        symbolSprite->setSpriteFrame(frame);
    }
}

void DecoratedSymbolNode::cleanSymbol()
{
    // The sprite itself stays visible, so the next setSymbol() is enough to bring a picture back.
    // The multiplier isn't touched; hideMultiplier() is there for that.
    symbolSprite->setTextureRect({});
    showLabel(false);
    showMark(false);
}

void DecoratedSymbolNode::addLabel(stage::Node* label)
{
    valueLabel = label;
    addChild(label, 1);
}

void DecoratedSymbolNode::setLabelValue(const std::string& text,
                                        const std::function<void(stage::Node*)>& refit)
{
    // A label that can't hold text is left as it is, but refit still gets it and it is still
    // shown.
    if (auto* const holder = dynamic_cast<stage::TextHolder*>(valueLabel))
        holder->setString(text);
    if (refit && valueLabel)
        refit(valueLabel);
    showLabel(true);
}

void DecoratedSymbolNode::showLabel(bool shown)
{
    if (valueLabel)
        valueLabel->setVisible(shown);
}

void DecoratedSymbolNode::addMark(stage::Sprite* sprite, bool onTop)
{
    mark = sprite;
    addChild(sprite, onTop ? 1 : 0);
    showMark(false);
}

void DecoratedSymbolNode::showMark(bool shown, stage::Program* program)
{
    if (!mark)
        return;
    mark->setVisible(shown);
    // Without a program the mark keeps the one it has; null doesn't reset it.
    if (program)
        mark->setProgram(program);
}

void DecoratedSymbolNode::addMultipliers(const Rects& pictures, stage::Vec2 position)
{
    multiplierRects = pictures;
    createMultiplierSprite(position);
}

void DecoratedSymbolNode::addMultipliers(const Frames& pictures, stage::Vec2 position)
{
    // Adds to the frames already there and replaces those of the same factor, whereas the overload
    // with rectangles replaces its whole map.
    for (const auto& [factor, frame] : pictures)
        multiplierFrames[factor] = frame;
    createMultiplierSprite(position);
}

void DecoratedSymbolNode::createMultiplierSprite(stage::Vec2 position)
{
    badge = stage::create<stage::Sprite>();
    badge->setTexture(symbolSprite->getTexture());
    badge->setPosition(position);
    addChild(badge, 1);
    multiplier = 0;
}

void DecoratedSymbolNode::setMultiplier(int factor)
{
    // Stored even without a badge, so getMultiplier() answers for symbols that show none.
    multiplier = factor;
    if (!badge)
        return;
    // Once there are frames, rectangles no longer count: with frames for 2 and 3, a factor of 5
    // leaves the badge empty even if a rectangle for 5 exists.
    if (const auto frame = multiplierFrames.find(factor); frame != multiplierFrames.end())
        badge->setSpriteFrame(frame->second.get());
    else if (const auto rect = multiplierRects.find(factor);
             multiplierFrames.empty() && rect != multiplierRects.end())
        badge->setTextureRect(rect->second);
    else
        badge->setTextureRect({});
}

void DecoratedSymbolNode::hideMultiplier()
{
    if (badge)
        badge->setTextureRect({});
    multiplier = 0;
}
