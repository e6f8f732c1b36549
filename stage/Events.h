#pragma once

#include "stage/Counted.h"
#include "stage/Geometry.h"

#include <functional>
#include <memory>
#include <string>

namespace stage {

class Node;
class Touch;

// Hears one finger at a time. `began` answering true claims the touch: only its claimers see the
// rest, and a claimer that swallows keeps later listeners from being asked. The functions may be
// replaced at any time.
class TouchListener: public Counted {
public:
    bool init() { return true; }

    std::function<bool(Touch*)> began;
    std::function<void(Touch*)> moved;
    std::function<void(Touch*)> ended;
    std::function<void(Touch*)> cancelled;
    bool swallows = false;
    // Counts when a touch begins: who claimed one still gets its end.
    bool enabled = true;
};

// A key of the keyboard. Back and escape are one; letters are told apart by their capitals.
enum class Key : int {
    None = 0,
    Back = 6,
    Backspace = 7,
    Tab = 8,
    Enter = 9,
    // A typing key has the code of its ASCII character.
    Space = 32,
};

class KeyEvent {
public:
    explicit KeyEvent(Key key): key(key) {}
    const Key key;
    void stop() { stopped = true; }
    bool isStopped() const { return stopped; }

private:
    bool stopped = false;
};

class KeyListener: public Counted {
public:
    bool init() { return true; }

    std::function<void(KeyEvent&)> pressed;
    std::function<void(KeyEvent&)> released;
};

// Hears a named event of the game's own.
class EventListener: public Counted {
public:
    bool init(std::string name, std::function<void(void* data)> heard)
    {
        this->name = std::move(name);
        this->heard = std::move(heard);
        return true;
    }

    std::string name;
    std::function<void(void* data)> heard;
};

// Brings touches, keys and the game's own events to their listeners.
//
// Order: fixed priorities below 0, ascending; then touch listeners that belong to nodes, the
// topmost drawn first, the notification node's tree above the scene; then priorities above 0.
// Equal priorities in the order of registration. Listeners may come, go and die during a
// dispatch: a removed one is not called any more, a new one hears the next event.
class Events {
public:
    Events();
    ~Events();

    // One plain switch for everything: while it is off nothing reaches anyone. Fingers that rest
    // on something are taken off it first, as nobody would hear of their lifting.
    void setEnabled(bool enabled);
    bool isEnabled() const { return enabled; }

    // The dispatcher holds its listeners. A node's listener hears nothing while the node is
    // outside the running scene and the notification node, and goes with its node.
    void add(TouchListener* listener, Node* owner);
    void add(TouchListener* listener, int priority);
    void add(KeyListener* listener, int priority);
    void add(EventListener* listener, int priority = 1);
    // Makes and adds one.
    EventListener* listen(const std::string& name, std::function<void(void* data)> heard,
                          int priority = 1);

    // Removing what is not registered does no harm.
    void remove(const Counted* listener);
    void removeAllOf(const Node* owner);

    // All listeners have heard it when this returns; the data is valid during the call. Both
    // sides must agree on the data's type to the letter.
    void dispatch(const std::string& name, void* data = nullptr);
    // The same with the switch on for as long as it takes; afterwards it is as it was before,
    // whatever a listener did to it.
    void dispatchEvenWhenOff(const std::string& name, void* data = nullptr);

    // Touches in design points. The end frees the finger's id even while the dispatcher is off.
    void beginTouch(int id, Vec2 location);
    void moveTouch(int id, Vec2 location);
    void endTouch(int id, Vec2 location);
    void cancelTouch(int id, Vec2 location);

    void pressKey(Key key);
    void releaseKey(Key key);

    void clear();

private:
    bool enabled = true;
    struct Table;
    std::unique_ptr<Table> table;
};

Events& events();

}
