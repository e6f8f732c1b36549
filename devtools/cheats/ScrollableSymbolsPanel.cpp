/*
 * Builds a clipped row whose content node slides sideways behind a fixed window. Whatever is added
 * reports its right edge to extendTo, which decides whether the row overflows, shows the arrows
 * and sets the window's width. scroll then moves the content within those two widths.
 */
#include "devtools/cheats/ScrollableSymbolsPanel.h"

#include "devtools/cheats/ToolLabel.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/DrawNode.h"
#include "stage/nodes/SpriteBatch.h"
#include "ui/pictures/Images.h"

#include <algorithm>

using design::halved;
using stage::Color;

namespace {

constexpr Color rowColors[] = {Color::green, Color::red, Color::blue, Color::yellow, {255, 0, 255}};
constexpr int rowColorCount = std::size(rowColors);

}

// The row must not be negative; row 5 gets the colour of row 0 again.
Color symbolsRowColor(int row) { return rowColors[row % rowColorCount]; }

int ScrollableSymbolsPanel::PanelIndex = 0;

ScrollableSymbolsPanel::ScrollableSymbolsPanel() { ++PanelIndex; }
ScrollableSymbolsPanel::~ScrollableSymbolsPanel() { --PanelIndex; }

bool ScrollableSymbolsPanel::init(stage::Texture* texture, stage::Size itemSize)
{
    this->itemSize = itemSize;
    visibleWidth = screenArea().size.width;
    const stage::Rect area{0, -itemSize.height / 2, visibleWidth, itemSize.height};
    clip = stage::create<stage::RectClip>(area);
    addChild(clip);

    // The constructor has counted this panel already, so the first gets shade 0, black, and the
    // second shade 1, the colour of row 0.
    const int shade = (PanelIndex - 1) % (rowColorCount + 1);
    auto* const background = stage::create<stage::ColorBox>(
        shade == 0 ? Color::black : symbolsRowColor(shade - 1), 128, area.size);
    background->setPosition(area.origin);
    clip->addChild(background);
    content = stage::create<stage::Node>();
    clip->addChild(content);
    batch = stage::create<stage::SpriteBatch>(texture);
    content->addChild(batch);

    arrows = stage::create<stage::Node>();
    arrows->setVisible(false);
    addChild(arrows);
    addArrow(-1);
    addArrow(1);
    return batch != nullptr;
}

void ScrollableSymbolsPanel::addArrow(int direction)
{
    const stage::Sprite* const picture = createSprite("zd_b_nextyear_u.png");
    if (!picture)
        return;
    auto* const arrow = stage::create<ButtonSprite>(picture->getSpriteFrame());
    arrow->clickCallback = [this, direction](ButtonSprite*) { scroll(direction); };
    arrow->setFlippedY(direction > 0);
    arrow->setAnchorPoint(direction > 0 ? design::top : design::bottom);
    // Both arrows stand at one point, held by opposite edges, so they lie side by side.
    arrow->setPosition(visibleWidth - halved(20), 0);
    arrow->setRotation(90);
    arrow->setScale(halved(0.66f));
    arrows->addChild(arrow);
}

void ScrollableSymbolsPanel::addScrollable(stage::Node* node, stage::Node* parent)
{
    parent->addChild(node);
    extendTo(node->getBoundingBox().maxX());
}

void ScrollableSymbolsPanel::extendTo(float x)
{
    // The edge replaces the old one even if it is smaller, which is why things must be added from
    // left to right.
    contentWidth = x;
    const bool overflows = contentWidth > visibleWidth;
    if (overflows && !arrows->isVisible()) {
        // Room for the arrows is taken off just once, when they first appear.
        visibleWidth -= halved(40);
        arrows->setVisible(true);
    }
    stage::Rect region = clip->getClippingRegion();
    // A row that fits is cut off shortly after its content, and its background with it.
    region.size.width = overflows ? visibleWidth : contentWidth + halved(6);
    clip->setClippingRegion(region);
}

void ScrollableSymbolsPanel::addSymbol(stage::Node* image, const std::string& name)
{
    addScrollable(image);
    auto* const caption = stage::create<stage::Node>();
    caption->setPosition(image->getPosition() + stage::Vec2(itemSize.width, -itemSize.height) / 2);
    content->addChild(caption);
    // The caption ends at the corner of the item's cell, which may lie beyond a smaller picture.
    extendTo(std::max(contentWidth, caption->getPositionX()));
    const stage::Rect box
        = addToolLabel(caption, name, {}, design::bottomRight, Color::white, 30)->getBoundingBox();
    auto* const backing = stage::create<stage::ColorBox>(Color::black, 255, box.size);
    backing->setPosition(box.origin);
    caption->addChild(backing, -1);
}

void ScrollableSymbolsPanel::scroll(int direction)
{
    // Negative when the row overflows. With 900 visible of 1500, x stays between -600 and 0, so a
    // first step of -742.5 ends at -600. The min and max keep the bounds in the order that clamp
    // requires.
    const float spare = visibleWidth - contentWidth;
    const float x = std::clamp(content->getPositionX()
                                   + 0.825f * visibleWidth * static_cast<float>(direction),
                               std::min(spare, 0.0f), std::max(spare, 0.0f));
    // A second tap starts from wherever the first movement has got to.
    content->stopAllActions();
    content->runAction(stage::easeOut(stage::moveTo(0.3f, {x, 0}), 2));
}
