/*
 * Builds a bubble with its arrow at the node's origin and runs it through fading in, waiting and
 * fading out. init lets the subclass name its pictures, lays out the base and leaves the tip
 * hidden; titles and contents can be added afterwards, since they are placed by the contentRect
 * that makeBase works out. show and hide run tagged actions, and those tags are the state that
 * keeps the two from overlapping. The touch listener is registered between the end of one fade and
 * the end of the other.
 */
#include "ui/HotTip.h"

#include "stage/actions/Actions.h"
#include "stage/nodes/DrawNode.h"
#include "stage/nodes/Sprite.h"
#include "ui/Layout.h"
#include "ui/Nodes.h"
#include "ui/pictures/Images.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

using namespace stage;

namespace {

// Fading in and fading out share this tag, so either one blocks both show and hide while it runs.
constexpr int transitionTag = 14;
constexpr int timeOutTag = 15;
constexpr int shakeTag = 16;
constexpr float fadeSeconds = 0.3f;
constexpr float toggledSeconds = 15;
// Buttons keep a touch to themselves, and some lie above the bubble.
constexpr int beforeAllButtons = -100;

// The bubble's point that is fixed at the arrow, and how the arrow is turned.
struct ArrowPlace {
    Vec2 anchor;
    float rotation = 0;
};

// Indexed by the value of ArrowPosition, so the rows must keep the order of the enum. With no turn
// the arrow points down and the bubble is held by its bottom edge.
constexpr std::array<ArrowPlace, 12> arrowPlaces = {{
    {{0.5f, 0}, 0},
    {{0.8f, 0}, 0},
    {{0.2f, 0}, 0},
    {{0, 0.5f}, 90},
    {{0, 0.8f}, 90},
    {{0, 0.2f}, 90},
    {{0.5f, 1}, 180},
    {{0.85f, 1}, 180},
    {{0.2f, 1}, 180},
    {{1, 0.5f}, 270},
    {{1, 0.8f}, 270},
    {{1, 0.2f}, 270},
}};

ArrowPlace placeOf(ArrowPosition arrow)
{
    // A value outside the table, even a negative one, which the cast makes huge, gets the default
    // place without a turn.
    const auto index = static_cast<std::size_t>(arrow);
    return index < arrowPlaces.size() ? arrowPlaces[index] : ArrowPlace();
}

}

std::map<std::string, int> HotTip::_showCounts;
int HotTip::_openHotTips = 0;

HotTip::~HotTip()
{
    // The listener is null if init did not get that far. From a destructor this call reaches the
    // version of this class, not an override.
    if (touchListener)
        unregisterCallback();
    // A tip that goes away while shown has not been counted down by hide.
    if (open)
        --_openHotTips;
}

bool HotTip::init(const std::string& name, ArrowPosition arrow, float width, const Rect& highlight,
                  float height)
{
    if (!Node::init())
        return false;
    setName(name);
    // This must come before makeBase, which reads the pictures and sizes named here.
    initializeResources();

    const Size screen = layoutSize();
    // Twice the screen, starting one screen to the left and below, covers the screen wherever on
    // it the tip stands. At x = 300 of 1000 the layer reaches from -700 to 1300.
    dimLayer = create<ColorBox>(Color::black, 192, screen * 2);
    dimLayer->setPosition(-screen.width, -screen.height);
    dimLayer->setVisible(false);
    addChild(dimLayer);
    if (textureManager && textureManager->getBatchNode())
        addChild(textureManager->getBatchNode());

    makeBase(arrow, width, height);
    setCascadeOpacity(true);
    if (highlight != Rect() && !highlightImage.empty())
        addHighlight(highlight);

    touchListener = create<TouchListener>();
    touchListener->swallows = true;
    touchListener->began = [this](Touch*) {
        touched();
        return false;
    };
    setVisible(false);
    setOpacity(0);
    return true;
}

void HotTip::initializeResources()
{
    imageScaleDivisor = 1;
    textureManager = nullptr;
    titleOffset = {};
}

void HotTip::makeBase(ArrowPosition arrow, float width, float height)
{
    const auto [anchor, rotation] = placeOf(arrow);
    Sprite* picture = textureManager ? GetImage(textureManager.get(), {}, arrowImage) : nullptr;
    Size size = picture ? picture->getContentSize() : Size();
    // At 90 and 270 degrees, an odd number of quarter turns, the arrow lies on its side and its
    // width and height change places.
    if (static_cast<int>(rotation) / 90 % 2 == 1)
        std::swap(size.width, size.height);
    const float angle = rotation * std::numbers::pi_v<float> / 180;
    // The direction from the arrow's tip to the bubble: 0 degrees gives (0, 1), 90 gives (1, 0),
    // 180 gives (0, -1) and 270 gives (-1, 0). Rounding clears the tiny remainders of sine and
    // cosine, so the other axis is exactly 0.
    const Vec2 outward{std::round(std::sin(angle)), std::round(std::cos(angle))};
    // A picture of 40 by 20 turned by 90 degrees counts as 20 by 40; with an offset of -4 the
    // bubble begins at (16, 0).
    const Vec2 arrowEnd{outward.x * (size.width + arrowOffset.x),
                        outward.y * (size.height + arrowOffset.y)};

    baseNode = create<Node>();
    baseNode->setCascadeOpacity(true);
    addChild(baseNode);
    const Size bubbleSize{width == -1 ? defaultWidth : width,
                          height == -1 ? defaultHeight : height};
    // The origin is chosen so that the anchor falls on arrowEnd: an anchor of (0.5, 0) and a width
    // of 200 spread the bubble from -100 to 100 around it.
    const Rect bubble(arrowEnd.x - anchor.x * bubbleSize.width,
                      arrowEnd.y - anchor.y * bubbleSize.height, bubbleSize.width,
                      bubbleSize.height);
    if (textureManager)
        Add9SliceSprite(baseNode, textureManager->getBatchNode(), textureManager->getReader(),
                        bubbleImage, bubbleSize, capSize, arrowEnd, anchor);
    // For a bubble 200 high this area reaches from 7 below its bottom edge to 179 above it.
    contentRect = Rect(bubble.minX(), bubble.minY() - 0.035f * bubble.size.height,
                       bubble.size.width, 0.93f * bubble.size.height);

    if (picture) {
        picture->setScale(picture->getScale() / imageScaleDivisor);
        picture->setAnchorPoint({0.5f, 0.5f});
        picture->setPosition(outward.x * size.width / 2, outward.y * size.height / 2);
        picture->setRotation(rotation);
        baseNode->addChild(picture);
    }
    baseNode->setContentSize(bubbleSize);
    changeAnchorPoint(baseNode, anchor);
}

void HotTip::addHighlight(const Rect& rect)
{
    // A fifth of the size is added on every side: 100 points from x = 50 become 140 from x = 30.
    const Rect bright(rect.origin - Vec2{rect.size.width, rect.size.height} * 0.2f,
                      rect.size * 1.4f);
    highlightNode = create<Node>();
    highlightNode->setCascadeOpacity(true);
    addChild(highlightNode, -1);
    if (Sprite* glow = createSprite(highlightImage)) {
        glow->setPosition(bright.center());
        glow->setAnchorPoint({0.5f, 0.5f});
        glow->setScale(bright.size.width / glow->getContentSize().width,
                       bright.size.height / glow->getContentSize().height);
        highlightNode->addChild(glow);
    }

    const Size screen = layoutSize();
    // Taking the outer of the two edges keeps the strips below from getting a negative size when
    // the bright area reaches past the screen.
    const float left = std::min(bright.minX(), -sideMargin());
    const float right = std::max(bright.maxX(), screen.width + 2 * sideMargin());
    const float bottom = std::min(bright.minY(), 0.0f);
    const float top = std::max(bright.maxY(), screen.height);
    auto* darkness = create<DrawNode>();
    const auto darken = [darkness](float x0, float y0, float x1, float y1) {
        const ColorF dark(0, 0, 0, 0.8f);
        darkness->drawPolygon({{x0, y0}, {x1, y0}, {x1, y1}, {x0, y1}}, dark, 0, dark);
    };
    // The side strips take the full height, and the other two just the bright width. Overlapping
    // strips would look darker, as they are partly transparent.
    darken(left, bottom, bright.minX(), top);
    darken(bright.maxX(), bottom, right, top);
    darken(bright.minX(), bottom, bright.maxX(), bright.minY());
    darken(bright.minX(), bright.maxY(), bright.maxX(), top);
    highlightNode->addChild(darkness, -1);
}

void HotTip::addTitle(Node* node)
{
    // The position the node came with serves as an offset, so adding the same node twice would
    // shift it twice.
    node->setPosition(node->getPosition() + Vec2{contentRect.center().x, contentRect.maxY()}
                      + titleOffset);
    node->setAnchorPoint({0.5f, 1});
    node->setCascadeOpacity(true);
    addChild(node);
    titleNode = node;
}

void HotTip::addContent(const std::vector<Node*>& nodes)
{
    for (Node* node : nodes) {
        node->setPosition(node->getPosition() + Vec2{contentRect.center().x, contentRect.minY()});
        node->setCascadeOpacity(true);
        addChild(node);
        contentNodes.push_back(node);
    }
}

FiniteTimeAction* HotTip::showAction() { return fadeIn(fadeSeconds); }
FiniteTimeAction* HotTip::hideAction() { return fadeOut(fadeSeconds); }

void HotTip::show(float timeOut)
{
    if (getActionByTag(transitionTag) || isVisible())
        return;
    // Touches count once the fade is over, so the tap that opened the tip can't close it at once.
    runAction(sequence({stage::show(), showAction(), call([this] { registerCallback(); })}))
        ->setTag(transitionTag);
    if (timeOut != 0)
        runAction(sequence({wait(timeOut), call([this] { hide(); })}))->setTag(timeOutTag);
    // Puts the highlight's origin at the world's, because its rectangle is in screen points. This
    // waits until now since the tip may have been moved after init.
    if (highlightNode)
        highlightNode->setPosition(toNode({0, 0}));
    ++_showCounts[getName()];
    ++_openHotTips;
    open = true;
}

void HotTip::hide()
{
    if (getActionByTag(transitionTag) || !isVisible())
        return;
    // A time-out left running could hide the tip too early after it is shown again.
    stopActionsByTag(timeOutTag);
    const auto tellHidden = [this] {
        // The copy stays alive even if the callback replaces hiddenCallback while it runs.
        if (const auto callback = hiddenCallback)
            callback(this);
    };
    runAction(sequence({hideAction(), stage::hide(), call(tellHidden),
                        call([this] { unregisterCallback(); })}))
        ->setTag(transitionTag);
    // The tip stops counting as open when the fade starts, not when it ends.
    --_openHotTips;
    open = false;
}

void HotTip::toggleVisibility()
{
    if (isVisible())
        hide();
    else
        show(toggledSeconds);
}

void HotTip::touched()
{
    if (isVisible())
        hide();
}

void HotTip::shake()
{
    // The end of the first one brings the tip's own scale back.
    if (getActionByTag(shakeTag))
        return;
    // The scale must be read before the squeeze below, as it is what the action returns to. The
    // turns add up to -8 + 16 - 12 + 4 = 0, so the tip also ends at its old angle.
    const float width = getScaleX();
    const float height = getScaleY();
    setScaleX(0.1f);
    runAction(together({sequence({rotateBy(0.07f, -8), rotateBy(0.14f, 16), rotateBy(0.105f, -12),
                                  rotateBy(0.035f, 4)}),
                        sequence({wait(0.01f), scaleTo(0.3f, width, height)})}))
        ->setTag(shakeTag);
}

void HotTip::registerCallback()
{
    // Removing it first keeps the listener from being registered twice.
    unregisterCallback();
    events().add(touchListener.get(), beforeAllButtons);
}

void HotTip::unregisterCallback() { events().remove(touchListener.get()); }

void HotTip::dimmedBackground(bool dimmed) { dimLayer->setVisible(dimmed); }

// A name that was not shown yet gets an entry of 0. Tips with the same name share one count.
int HotTip::getShowCount() const { return _showCounts[getName()]; }
