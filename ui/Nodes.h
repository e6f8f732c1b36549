#pragma once

#include "stage/Geometry.h"

#include <functional>

namespace stage {
class FiniteTimeAction;
class Node;
class Particles;
class RectClip;
class ShapeClip;
class Sprite;
}

// What screens do with nodes of any kind.

// Calls the function on the node and on all its descendants, each before its children. What the
// function adds or removes doesn't disturb the walk.
void applyToHierarchy(stage::Node* node, const std::function<void(stage::Node*)>& function);
// Actions and timers of the whole tree stand still, or go on.
void stopRunning(stage::Node* node);
void resumeRunning(stage::Node* node);

// True when the node and everything above it is visible.
bool hierarchicallyVisible(const stage::Node* node);
// The node's scale with that of everything above it.
float worldScaleX(const stage::Node* node);
float worldScaleY(const stage::Node* node);
// Where the node stands on the screen, in the layout's own points: without the margin of a tall
// phone.
stage::Vec2 worldPosition(const stage::Node* node);

// These keep the node where it is on the screen. The second puts the anchor on a point of the
// parent's space.
void changeAnchorPoint(stage::Node* node, stage::Vec2 anchor);
void changeAnchorPointToPos(stage::Node* node, stage::Vec2 point);
// Its actions and timers end.
void changeParent(stage::Node* node, stage::Node* newParent);

// A node that shows the given one inside the rectangle only; to be added in its place.
stage::RectClip* clippedNode(stage::Node* node, const stage::Rect& rect);
// Gives the clip the shape of a rectangle.
stage::Sprite* setClippingRegion(stage::ShapeClip* clip, const stage::Rect& rect);

stage::FiniteTimeAction* actionWithDelay(stage::FiniteTimeAction* action, float seconds);
void delayParticleSystemStart(stage::Particles* system, float seconds);

// Runs the action once the condition holds, at the latest after the time limit; looks ten times a
// second, and at once. The polling belongs to the node (to the running scene, where there is none):
// it stands still and ends with it. With `disableInput` nobody hears a touch or key while it goes
// on.
void runWhenConditionHolds(const std::function<bool()>& condition,
                           const std::function<void()>& action, stage::Node* node,
                           bool disableInput, float timeLimit);

// On a circle around (0, 0): 0 degrees is straight up, clockwise.
stage::Vec2 posForAngle(float degrees, float radius);
// An arc that bulges upwards by a quarter of the way; flipped, downwards.
stage::Curve oneCurvePath(stage::Vec2 start, stage::Vec2 end, bool flip);
// An S whose bends grow with `bend`.
stage::Curve twoCurvesPath(stage::Vec2 start, stage::Vec2 end, float bend);
