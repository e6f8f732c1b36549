#pragma once

#include "stage/Counted.h"
#include "stage/Geometry.h"
#include "stage/Timers.h"

#include <functional>
#include <string>
#include <vector>

namespace stage {

class Action;
class Canvas;

// A thing on the stage: it has a place, children that move with it, actions that change it over
// time, and whatever a subclass draws.
//
// Children count from the bottom left corner of their parent's content box, whatever its anchor.
// The drawing, the conversions and the actions read the node's own fields, never the virtual
// getters, which a subclass may answer as it likes.
class Node: public Counted {
public:
    Node();
    ~Node() override;
    virtual bool init();

    // Place and shape.
    virtual void setPosition(Vec2 position);
    void setPosition(float x, float y) { setPosition({x, y}); }
    void setPosition3D(Vec3 position) { setPosition({position.x, position.y}); }
    void setPositionX(float x);
    void setPositionY(float y);
    virtual Vec2 getPosition() const { return position; }
    float getPositionX() const { return getPosition().x; }
    float getPositionY() const { return getPosition().y; }
    virtual void setScale(float scale);
    void setScale(float x, float y);
    void setScaleX(float x) { setScale(x, scaleY); }
    void setScaleY(float y) { setScale(scaleX, y); }
    virtual float getScale() const { return scaleX; }
    float getScaleX() const { return scaleX; }
    float getScaleY() const { return scaleY; }
    void setRotation(float degrees);
    float getRotation() const { return rotation; }
    // Turned about x, y and z; a picture on edge shows nothing.
    void setRotation3D(Vec3 degrees);
    Vec3 getRotation3D() const { return {rotationX, rotationY, rotation}; }
    // The point, as a fraction of the content size, that lies on the position; the pivot of
    // scale and rotation. Without a size it has no effect.
    virtual void setAnchorPoint(Vec2 anchor);
    virtual Vec2 getAnchorPoint() const { return anchor; }
    virtual void setContentSize(Size size);
    virtual Size getContentSize() const { return contentSize; }

    // The upright box around the node in its parent's space, exact after every setter.
    virtual Rect getBoundingBox() const;
    // The same around the node and all its descendants, hidden ones too.
    Rect getBoundingBoxOfAll() const;

    // Conversions between the node's own space and the world's design points.
    Transform getNodeToParentTransform() const;
    Transform getNodeToWorldTransform() const;
    Vec2 toWorld(Vec2 inNode) const { return getNodeToWorldTransform().apply(inNode); }
    Vec2 toNode(Vec2 inWorld) const { return getNodeToWorldTransform().inverse().apply(inWorld); }

    // Looks. Colour never passes to children, opacity only where it is switched on.
    virtual void setVisible(bool visible);
    bool isVisible() const { return visible; }
    virtual void setOpacity(int opacity);
    int getOpacity() const { return opacity; }
    void setCascadeOpacity(bool passesOn) { cascadesOpacity = passesOn; }
    bool cascadesOpacityToChildren() const { return cascadesOpacity; }
    // What shows after all parents that pass theirs on, 0 to 255.
    int getShownOpacity() const;
    virtual void setColor(Color color);
    Color getColor() const { return color; }

    // Names.
    void setName(std::string name) { this->name = std::move(name); }
    const std::string& getName() const { return name; }
    void setTag(int tag) { this->tag = tag; }
    int getTag() const { return tag; }

    // The family. The parent holds its children; they stand in drawing order: by z, then by the
    // order of adding.
    // Adding null does nothing: a picture that is missing leaves its place empty.
    void addChild(Node* child) { addChild(child, child ? child->getLocalZ() : 0); }
    virtual void addChild(Node* child, int z);
    // Names the child and adds it by the operation above.
    virtual void addChild(Node* child, int z, const std::string& name);
    Node* getChildByName(const std::string& name) const;
    const std::vector<Ref<Node>>& getChildren() const { return children; }
    Node* getParent() const { return parent; }
    // Called with null while the old parent can still be read.
    virtual void setParent(Node* parent) { this->parent = parent; }
    // With clean-up the actions and timers of the whole subtree end; without it they wait.
    void removeFromParent(bool cleanUp = true);
    void removeChild(Node* child, bool cleanUp = true);
    void removeAllChildren(bool cleanUp = true);
    // Even to the same z it moves the node in front of its equals.
    void setLocalZ(int z);
    int getLocalZ() const { return localZ; }
    // Sorts above everything: a higher one is drawn later, wherever it stands in the tree.
    void setGlobalZ(float z) { globalZ = z; }
    float getGlobalZ() const { return globalZ; }

    // True while the node stands in a running scene (or on the notification node).
    bool isRunning() const { return running; }
    // The four moments of a stay in a running scene; overrides run the base first.
    virtual void onEnter();
    virtual void onEntered(); // when the scene's own transition has ended
    virtual void onLeave(); // before the scene's transition out begins
    virtual void onLeft();
    // Ends the actions and timers of the whole subtree.
    virtual void cleanUp();

    // Actions: they start at once, take their first step in the next pass, and wait while the
    // node is not running.
    Action* runAction(Action* action);
    void stopAction(Action* action);
    void stopActionsByTag(int tag); // all of that tag
    void stopAllActions();
    Action* getActionByTag(int tag) const;
    int getRunningActionCount() const;

    // The node's own timers; as in Timers::set, but they wait for the scene and end with
    // `cleanUp`.
    void schedule(const std::string& key, std::function<void(float seconds)> tick, float interval,
                  int repeats = Timers::forever, float delay = 0);
    void scheduleOnce(const std::string& key, float seconds, std::function<void()> call);
    bool isScheduled(const std::string& key) const;
    void unschedule(const std::string& key);
    void unscheduleAll();
    // Calls `update` in every frame.
    void scheduleUpdate();
    void unscheduleUpdate();
    virtual void update(float seconds);

    // Its actions and timers stand still, as they do outside a running scene; entering one resumes
    // them in any case.
    virtual void pause();
    virtual void resume();

    // Adds the node's own picture to the frame. The canvas already stands in its space.
    virtual void draw(Canvas& canvas);
    // Draws the node and its children in their order; for nodes that change how these are drawn.
    virtual void visit(Canvas& canvas);

protected:
    void lastHolderLeft() override;

    // For nodes that work out their size late: brings the fields below up to date. Runs before
    // a transform is made from them.
    virtual void settle() const {}

    Vec2 position;
    float scaleX = 1;
    float scaleY = 1;
    float rotation = 0;
    float rotationX = 0;
    float rotationY = 0;
    Vec2 anchor;
    Size contentSize;
    Color color;
    int opacity = 255;
    bool visible = true;
    bool cascadesOpacity = false;

private:
    friend class ActionRunner;
    friend class Timers;
    friend class Events;

    void letGo(const Ref<Node>& child, bool cleanUp);
    void insertInOrder(Ref<Node> child);
    bool areTimersWaiting() const { return timersPaused || !running; }

    std::string name;
    int tag = -1;
    int localZ = 0;
    float globalZ = 0;
    bool running = false;
    bool entered = false; // running, and the scene's own transition has ended
    // Kept by the action runner, the timers and the events, so that idle nodes cost them nothing.
    bool actionsPaused = false;
    bool timersPaused = false;
    int actionCount = 0;
    int timerCount = 0;
    bool updating = false;
    mutable int listenerCount = 0;
    Node* parent = nullptr;
    std::vector<Ref<Node>> children;
};

}
