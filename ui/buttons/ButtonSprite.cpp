#include "ui/buttons/ButtonSprite.h"

#include "stage/Events.h"
#include "stage/Stage.h"
#include "stage/Touch.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/SpriteBatch.h"
#include "ui/Colors.h"
#include "ui/Layout.h"
#include "ui/Nodes.h"
#include "ui/gestures/HitTest.h"
#include "ui/sheets/AtlasTextureReader.h"
#include "ui/text/FillText.h"

#include <algorithm>

namespace {

constexpr int holdTag = 1;
constexpr int effectTag = 15;
constexpr std::uint8_t alphaChannel = 3;

}

ButtonSprite::ButtonSprite() = default;

ButtonSprite::~ButtonSprite()
{
    if (rendererListener)
        stage::events().remove(rendererListener.get());
}

bool ButtonSprite::init(stage::SpriteFrame* frame) { return init(Frames(3, frame)); }

bool ButtonSprite::init(const std::string& pattern, AtlasTextureReader* reader,
                        stage::SpriteBatch* batch)
{
    Frames found;
    for (const char* suffix : {"u", "x", "d"}) {
        stage::Ref<stage::SpriteFrame> frame
            = bindFrame(batch, reader, fillText(pattern, {suffix}));
        if (!frame && found.empty())
            return false;
        found.push_back(frame ? frame : found.front());
    }
    setName(pattern);
    return init(found);
}

bool ButtonSprite::init(const Frames& frames)
{
    if (!Sprite::init(frames.front().get()))
        return false;
    this->frames = frames;

    touchListener = stage::create<stage::TouchListener>();
    touchListener->swallows = true;
    touchListener->began = [this](stage::Touch* touch) { return onTouchBegan(touch); };
    touchListener->moved = [this](stage::Touch* touch) { onTouchMoved(touch); };
    touchListener->ended = [this](stage::Touch* touch) { onTouchEnded(touch); };
    touchListener->cancelled = [this](stage::Touch* touch) { onTouchCancelled(touch); };
    rendererListener = stage::events().listen("event_renderer_recreated",
                                              [this](void*) { listenRendererRecreated(); });
    return true;
}

void ButtonSprite::setFrames(const Frames& frames)
{
    if (frames == this->frames)
        return;
    this->frames = frames;
    setSpriteFrame(frames[state].get());
}

void ButtonSprite::setState(State next)
{
    if (next == state)
        return;
    for (const auto& node : decorations[state])
        node->setVisible(false);
    for (const auto& node : decorations[next])
        node->setVisible(isVisible());
    state = next;

    const stage::Size size = getContentSize();
    setSpriteFrame(frames[state].get());
    if (isNineSlice())
        setContentSize(size);

    const bool showsNormalPicture = frames[Normal]->getTexture() == frames[Pressed]->getTexture()
        && frames[Normal]->getRect() == frames[Pressed]->getRect();
    if (state == Pressed && dimsUniformPressedFrame) {
        if (showsNormalPicture) {
            savedColor = getColor();
            colorDimmed = true;
            setColor(dimmedColor(savedColor));
        }
    } else if (std::exchange(colorDimmed, false)) {
        setColor(savedColor);
    }
}

bool ButtonSprite::isEnabled() const { return touchListener->enabled; }

void ButtonSprite::setEnable(bool enabled)
{
    if (enabled == isEnabled())
        return;
    touchListener->enabled = enabled;
    if (state != Pressed) // the end of the press sees to it
        setState(enabled ? Normal : Disabled);
}

void ButtonSprite::setHoldCallback(Callback callback)
{
    holdCallback = std::move(callback);
    setClickAction();
}

void ButtonSprite::setClickAction()
{
    stopHolding();
    holdAction = nullptr;
    if (!holdCallback)
        return;
    // A second of the player's time, however fast the game's runs.
    const float second = stage::Stage::current().getTimeScale();
    holdAction = stage::sequence({stage::wait(second), stage::call([this] { hold(); })});
    holdAction->setTag(holdTag);
}

void ButtonSprite::hold()
{
    if (!isEnabled() || !holdCallback)
        return;
    endPress(); // the lifting is no click any more
    const Callback callback = holdCallback;
    callback(this);
}

void ButtonSprite::stopHolding()
{
    if (holdAction)
        stopAction(holdAction.get());
}

void ButtonSprite::setClickEffect(stage::Action* effect, stage::Node* target)
{
    clickEffect = effect;
    clickEffectTarget = target;
    if (effect)
        effect->setTag(effectTag);
}

void ButtonSprite::runClickEffect()
{
    stage::Node* target = clickEffectTarget ? clickEffectTarget : this;
    if (!clickEffect || target->getActionByTag(effectTag))
        return;
    target->runAction(clickEffect.get());
    if (clickEffectTarget)
        return;
    for (const auto& ofState : decorations)
        for (const auto& node : ofState)
            node->runAction(clickEffect->clone());
}

void ButtonSprite::click()
{
    clickDown();
    clickUp();
}

void ButtonSprite::clickDown()
{
    if (!isEnabled() || state == Pressed || !clickCallback)
        return;
    setState(Pressed);
    playSound(clickSound);
    if (holdAction)
        runAction(holdAction.get());
    runClickEffect();
}

void ButtonSprite::clickUp()
{
    endPress();
    callClicked();
}

void ButtonSprite::cancelTouch() { endPress(); }

void ButtonSprite::endPress()
{
    currentTouch = nullptr;
    stopHolding();
    setState(isEnabled() ? Normal : Disabled);
}

void ButtonSprite::callClicked()
{
    const std::int64_t frame = stage::Stage::current().getFrameNumber();
    if (std::exchange(lastClickFrame, frame) == frame)
        return;
    if (const Callback callback = clickCallback)
        callback(this);
}

bool ButtonSprite::onTouchBegan(stage::Touch* touch)
{
    const stage::Vec2 place = touch->getLocation();
    if (!isEnabled() || !hierarchicallyVisible(this))
        return false;
    if (alphaHitThreshold > 0 && !hitTest(this, place, alphaChannel, alphaHitThreshold))
        return false;
    if (!getClickableArea().contains(getParent() ? getParent()->toNode(place) : place))
        return false;
    currentTouch = touch;
    touchStart = place;
    clickDown();
    return true;
}

void ButtonSprite::onTouchMoved(stage::Touch* touch)
{
    if (touch == currentTouch && touch->getLocation().distanceTo(touchStart) > pick(100.0f, 50.0f))
        endPress();
}

void ButtonSprite::onTouchEnded(stage::Touch* touch)
{
    if (touch != currentTouch)
        return;
    endPress();
    const float lastStep = touch->getLocation().distanceTo(touch->getPreviousLocation());
    if (isEnabled() && lastStep <= pick(20.0f, 10.0f))
        callClicked();
}

void ButtonSprite::onTouchCancelled(stage::Touch*) { endPress(); }

void ButtonSprite::addDecoration(stage::Node* node, State state)
{
    decorations[state].emplace_back(node);
    node->setVisible(state == this->state);
}

void ButtonSprite::addDecoration(stage::Node* node)
{
    for (auto& ofState : decorations)
        ofState.emplace_back(node);
    node->setVisible(true);
}

void ButtonSprite::removeDecoration(stage::Node* node, State state)
{
    auto& ofState = decorations[state];
    const auto place = std::find(ofState.begin(), ofState.end(), node);
    if (place != ofState.end())
        ofState.erase(place);
}

stage::Rect ButtonSprite::getClickableArea() const
{
    return clickableArea == stage::Rect() ? getBoundingBox() : clickableArea;
}

void ButtonSprite::enlargeClickableAreaBy(float dx, float dy)
{
    if (dy == 0)
        dy = dx;
    const stage::Rect area = getClickableArea();
    clickableArea
        = {area.minX() - dx, area.minY() - dy, area.size.width + 2 * dx, area.size.height + 2 * dy};
}

void ButtonSprite::setVisible(bool visible)
{
    Sprite::setVisible(visible);
    for (const auto& node : decorations[state])
        node->setVisible(visible);
    if (!visible && currentTouch && state == Pressed)
        endPress();
}

void ButtonSprite::onEnter()
{
    Sprite::onEnter();
    setClickAction();
    if (state == Pressed)
        endPress();
    stage::events().add(touchListener.get(), this);
}

void ButtonSprite::onLeft()
{
    Sprite::onLeft();
    stopHolding();
    holdAction = nullptr;
    stage::events().remove(touchListener.get());
}
