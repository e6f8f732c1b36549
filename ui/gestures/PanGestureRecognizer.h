#pragma once

#include "stage/Node.h"

#include <deque>
#include <functional>

namespace stage {
class Touch;
class TouchListener;
}

// Makes a finger's drag into steps for a view that scrolls. It swallows nothing, so the buttons on
// what is scrolled keep working.
//
// The drag area is in the recogniser's own space; start, translation and velocity are in the
// view's, where y grows downwards.
class PanGestureRecognizer: public stage::Node {
public:
    using Callback = std::function<void(PanGestureRecognizer*)>;
    enum State : int { Began = 0, Changed = 1, Ended = 2, Cancelled = 3 };

    static PanGestureRecognizer* create();
    bool init() override;

    // Called when a finger comes down (the state still that of the last drag, which is over), and
    // at every step once it has moved far enough.
    Callback panCallback;
    stage::Rect dragArea; // where a drag may begin; anywhere without a width
    int state = Ended;
    stage::Vec2 startLocation; // of the drag, once it is one
    stage::Vec2 velocity; // points a second since the drag began
    stage::Vec2 translation;
    // Other than 0: asked in this order instead of that of drawing. Set before entering a scene.
    int listenerPriority = 0;

    bool isDragging() const { return state == Began || state == Changed; }
    bool isEnabled() const;
    // Disabling cancels a drag that is going on.
    void setEnabled(bool enabled);

    // Where the finger was going when it lifted: each of its last steps by its length in time and
    // how recent it is. For the callback that hears the end.
    stage::Vec2 inertiaDirection() const;

    void onEnter() override;
    void onLeft() override;

private:
    struct Sample {
        stage::Vec2 location;
        double time;
    };

    bool onTouchBegan(stage::Touch* touch);
    void onTouchMoved(stage::Touch* touch);
    void onTouchEnded(stage::Touch* touch);
    void onTouchCancelled(stage::Touch* touch);
    bool isTouchInDragArea(stage::Vec2 point) const;
    void addLastTouch(stage::Touch* touch);
    void tell();

    bool dragging = false;
    double startTime = 0;
    const stage::Touch* currentTouch = nullptr;
    std::deque<Sample> samples;
    stage::Ref<stage::TouchListener> touchListener;
};

// Where something stands that a finger wants at this place: beyond its ends it follows half as
// fast. Where the ends cross, the lowest holds.
float withResistance(float wanted, float lowest, float highest);
