#pragma once

#include "stage/Geometry.h"
#include "stage/nodes/Sprite.h"
#include "ui/Sounds.h"

#include <array>
#include <cstdint>
#include <functional>
#include <string>
#include <vector>

namespace stage {
class Action;
class EventListener;
class SpriteBatch;
class Touch;
class TouchListener;
}

class AtlasTextureReader;

// A push button: a sprite with a picture for each of its states, which calls back on a tap and,
// where asked, when a finger rests on it for a second. It claims a touch that begins in its area
// while it and all its ancestors are visible; a finger may slide a little before the press is
// given up.
class ButtonSprite: public stage::Sprite {
public:
    using Callback = std::function<void(ButtonSprite*)>;
    using Frames = std::vector<stage::Ref<stage::SpriteFrame>>;

    enum State : std::uint8_t { Normal = 0, Disabled = 1, Pressed = 2 };

    ButtonSprite();
    ~ButtonSprite() override;
    // One picture for all states.
    bool init(stage::SpriteFrame* frame);
    // Exactly three: normal, disabled, pressed.
    bool init(const Frames& frames);
    // From the frames that the pattern ("zd_b_close_%s.png") names with "u", "x" and "d"; only
    // the first has to be there.
    bool init(const std::string& pattern, AtlasTextureReader* reader, stage::SpriteBatch* batch);

    // A press without this callback shows and sounds like nothing.
    Callback clickCallback;
    int clickSound = noSound;
    // When not 0, a touch has to hit a pixel that is more opaque than this.
    std::uint8_t alphaHitThreshold = 0;
    // Dims the picture while it is pressed where there is no other one for that.
    bool dimsUniformPressedFrame = true;

    void setFrames(const Frames& frames);
    void setState(State state);
    State getState() const { return state; }

    // A disabled button takes no touches; one that is disabled during a press looks so after it.
    bool isEnabled() const;
    void setEnable(bool enabled);
    void setEnabled(bool enabled) { setEnable(enabled); }

    // Called once when a finger has rested on the button for a second; its lifting is no click.
    void setHoldCallback(Callback callback);
    // Makes the timer of the hold anew.
    void setClickAction();

    // What runs when a press begins, on the target, or on the button and its decorations. The
    // target has to live as long as the button.
    void setClickEffect(stage::Action* effect, stage::Node* target);

    // A tap by the program: the player sees and hears a press. A disabled button shows none and
    // still calls back. Several clicks within a frame call back once.
    void click();
    void clickDown();
    void clickUp();
    // Ends a press without a click.
    void cancelTouch();

    // Nodes that show only while the button is in a state, or always. Whoever adds one gives it a
    // parent.
    void addDecoration(stage::Node* node, State state);
    void addDecoration(stage::Node* node);
    void removeDecoration(stage::Node* node, State state);
    const std::vector<stage::Ref<stage::Node>>& decorationsForState(State state) const
    {
        return decorations[state];
    }

    // In the parent's space; the bounding box unless something else is set.
    stage::Rect getClickableArea() const;
    void setClickableArea(const stage::Rect& area) { clickableArea = area; }
    // 0 for dy means as much as dx.
    void enlargeClickableAreaBy(float dx, float dy = 0);

    void setVisible(bool visible) override;
    void onEnter() override;
    void onLeft() override;

protected:
    virtual bool onTouchBegan(stage::Touch* touch);
    virtual void onTouchMoved(stage::Touch* touch);
    virtual void onTouchEnded(stage::Touch* touch);
    virtual void onTouchCancelled(stage::Touch* touch);
    // The pictures have to be made anew: the drawing context is another one.
    virtual void listenRendererRecreated() {}

private:
    void hold();
    void stopHolding();
    void runClickEffect();
    void endPress();
    void callClicked();

    Frames frames;
    State state = Normal;
    Callback holdCallback;
    stage::Ref<stage::Action> holdAction;
    stage::Ref<stage::Action> clickEffect;
    stage::Node* clickEffectTarget = nullptr;
    std::array<std::vector<stage::Ref<stage::Node>>, 3> decorations;
    stage::Rect clickableArea;
    stage::Color savedColor;
    bool colorDimmed = false;
    stage::Ref<stage::TouchListener> touchListener;
    stage::Ref<stage::EventListener> rendererListener;
    const stage::Touch* currentTouch = nullptr;
    stage::Vec2 touchStart;
    std::int64_t lastClickFrame = -1;
};
