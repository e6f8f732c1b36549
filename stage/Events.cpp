/*
 * Keeps listeners in registers sorted by priority and brings touches, keys and named events to
 * them. A new touch is offered to the listeners in order; those that claim it are kept under the
 * finger's id, and its later phases go to them alone until an end or a cancel frees the id. Each
 * round works on a copy of its listeners and looks each one up again just before its call, so
 * callbacks may change the registers. Listeners that belong to a node are also counted in that
 * node, and the count must stay in step with the register.
 */
#include "stage/Events.h"

#include "stage/GameThread.h"
#include "stage/Node.h"
#include "stage/Scenes.h"
#include "stage/Stage.h"
#include "stage/Touch.h"

#include <algorithm>
#include <unordered_map>
#include <utility>
#include <vector>

namespace stage {
namespace {

// The listeners of one kind, by priority, equal ones in the order of registration.
template<class Listener>
class Register {
public:
    struct Entry {
        Ref<Listener> listener;
        int priority = 0;
        // Not held, yet its count is lowered when the entry is taken, so the listeners must go
        // before their node does.
        Node* owner = nullptr;
    };

    void add(Listener* listener, int priority, Node* owner = nullptr)
    {
        // Finds the first entry of a higher number, so a new 0 among -1, 0, 5 goes in right before
        // the 5, behind its equal.
        const auto place = std::upper_bound(
            entries.begin(), entries.end(), priority,
            [](int priority, const Entry& other) { return priority < other.priority; });
        entries.insert(place, {listener, priority, owner});
    }

    const Entry* find(const Counted* listener) const
    {
        for (const Entry& entry : entries)
            if (static_cast<const Counted*>(entry.listener.get()) == listener)
                return &entry;
        return nullptr;
    }

    // What went is answered, so that it is let go when the register is in order again.
    template<class Condition>
    std::vector<Entry> take(Condition condition)
    {
        const auto first = std::find_if(entries.begin(), entries.end(), condition);
        if (first == entries.end())
            return {};
        // Stable for the sake of those that stay: their order here is the order of calling.
        const auto taken = std::stable_partition(
            first, entries.end(), [&](const Entry& entry) { return !condition(entry); });
        std::vector<Entry> going(std::make_move_iterator(taken),
                                 std::make_move_iterator(entries.end()));
        entries.erase(taken, entries.end());
        return going;
    }

    // Those who are to hear an event: they may come and go while it is told.
    template<class Condition>
    std::vector<Ref<Listener>> select(Condition condition) const
    {
        std::vector<Ref<Listener>> selected;
        for (const Entry& entry : entries)
            if (condition(entry))
                selected.push_back(entry.listener);
        return selected;
    }

private:
    std::vector<Entry> entries;
};

struct Finger {
    Ref<Touch> touch;
    // In the order of claiming, which is also the order in which they hear the later phases.
    std::vector<Ref<TouchListener>> claimers;
};

}

struct Events::Table {
    Register<TouchListener> touches;
    Register<KeyListener> keys;
    Register<EventListener> named;
    std::unordered_map<int, Finger> fingers;

    // Who is asked about a new touch, in that order.
    std::vector<Ref<TouchListener>> listenersForTouch() const
    {
        using Entry = Register<TouchListener>::Entry;
        auto all
            = touches.select([](const Entry& entry) { return !entry.owner && entry.priority < 0; });
        // Nodes that draw later lie higher; the notification node's tree lies above the scene.
        for (const Node* root :
             {scenes().getNotificationNode(), static_cast<Node*>(scenes().getRunning())}) {
            std::vector<const Node*> owners;
            if (root)
                collectOwners(*root, owners);
            // Stable, so owners of one global z keep their drawing order; the backward walk below
            // then puts the topmost first. Drawn as A, B, C with global z 0, 1, 0, they sort to A,
            // C, B and are asked as B, C, A.
            std::stable_sort(owners.begin(), owners.end(), [](const Node* one, const Node* other) {
                return one->getGlobalZ() < other->getGlobalZ();
            });
            for (auto owner = owners.rbegin(); owner != owners.rend(); ++owner)
                for (auto& listener :
                     touches.select([=](const Entry& entry) { return entry.owner == *owner; }))
                    all.push_back(std::move(listener));
        }
        for (auto& listener :
             touches.select([](const Entry& entry) { return !entry.owner && entry.priority >= 0; }))
            all.push_back(std::move(listener));
        return all;
    }

    // In drawing order, hidden ones too.
    static void collectOwners(const Node& node, std::vector<const Node*>& owners)
    {
        // A node without listeners counts as already in: it is left out, but its children are
        // still searched.
        bool isIn = node.listenerCount == 0;
        for (const Ref<Node>& child : node.children) {
            // The node takes its place ahead of the first child at local z 0 or more, or after all
            // children when there is none.
            if (!isIn && child->localZ >= 0) {
                owners.push_back(&node);
                isIn = true;
            }
            collectOwners(*child, owners);
        }
        if (!isIn)
            owners.push_back(&node);
    }

    // What went hears no more of the touches that it has claimed either.
    template<class Condition>
    void takeTouchListeners(Condition condition)
    {
        // The taken entries live until the loop is over, so erasing a claimer is not its last
        // release, and no listener is destroyed in the midst of the finger map.
        for (const auto& gone : touches.take(condition)) {
            if (gone.owner)
                --gone.owner->listenerCount;
            for (auto& [id, finger] : fingers)
                std::erase(finger.claimers, gone.listener);
        }
    }

    // A listener that went hears nothing, nor does a node's while the node is outside. What it
    // does may take its node off the stage, which lives until it is done.
    template<class Call>
    void callBack(const Ref<TouchListener>& listener, Call call) const
    {
        // The entry points into the register, which the call may change, so nothing reads it once
        // the call has begun; the node is held separately.
        const auto* entry = touches.find(listener.get());
        const Ref<Node> owner = entry ? entry->owner : nullptr;
        if (entry && (!owner || owner->isRunning()))
            runSafely(call);
    }

    // Tells the claimers of a finger.
    void tell(int id, Vec2 location, std::function<void(Touch*)> TouchListener::*phase, bool isLast,
              bool enabled)
    {
        const auto place = fingers.find(id);
        if (place == fingers.end())
            return;
        // A copy, as callbacks may begin or end touches and so change the map. The last phase
        // frees the id before anyone hears of it, and does so with the switch off too.
        const Finger finger = place->second;
        if (isLast)
            fingers.erase(place);
        finger.touch->moveTo(location);
        for (const Ref<TouchListener>& listener : finger.claimers) {
            // Copied, so that a callback may replace the very function that is running.
            const auto heard = (*listener).*phase;
            if (enabled && heard)
                callBack(listener, [&] { heard(finger.touch.get()); });
        }
    }
};

Events& events() { return *Stage::current().eventsPart; }

Events::Events(): table(std::make_unique<Table>()) {}

Events::~Events() = default;

void Events::setEnabled(bool enable)
{
    // Cancels while the switch is still on, or the claimers would hear nothing. The loop walks a
    // copy of the map because each cancel erases from it.
    if (enabled && !enable)
        for (const auto& [id, finger] : std::unordered_map(table->fingers))
            cancelTouch(id, finger.touch->getLocation());
    enabled = enable;
}

void Events::add(TouchListener* listener, Node* owner)
{
    // Held first: for a listener that is already registered, `remove` may drop the last other hold
    // and destroy it before it is added again.
    const Ref<TouchListener> held(listener);
    remove(listener);
    table->touches.add(listener, 0, owner);
    ++owner->listenerCount;
}

void Events::add(TouchListener* listener, int priority)
{
    const Ref<TouchListener> held(listener);
    remove(listener);
    table->touches.add(listener, priority);
}

void Events::add(KeyListener* listener, int priority)
{
    const Ref<KeyListener> held(listener);
    remove(listener);
    table->keys.add(listener, priority);
}

void Events::add(EventListener* listener, int priority)
{
    const Ref<EventListener> held(listener);
    remove(listener);
    table->named.add(listener, priority);
}

EventListener* Events::listen(const std::string& name, std::function<void(void* data)> heard,
                              int priority)
{
    auto* listener = create<EventListener>(name, std::move(heard));
    add(listener, priority);
    return listener;
}

void Events::remove(const Counted* listener)
{
    // The plain pointer does not tell the kind of listener, so all three registers are searched
    // for it.
    const auto isIt = [listener](const auto& entry) {
        return static_cast<const Counted*>(entry.listener.get()) == listener;
    };
    table->takeTouchListeners(isIt);
    table->keys.take(isIt);
    table->named.take(isIt);
}

void Events::removeAllOf(const Node* owner)
{
    table->takeTouchListeners([owner](const auto& entry) { return entry.owner == owner; });
}

void Events::dispatch(const std::string& name, void* data)
{
    if (!enabled)
        return;
    for (const auto& listener :
         table->named.select([&](const auto& entry) { return entry.listener->name == name; }))
        if (const auto heard = listener->heard; heard && table->named.find(listener.get()))
            runSafely([&] { heard(data); });
}

void Events::dispatchEvenWhenOff(const std::string& name, void* data)
{
    const bool before = std::exchange(enabled, true);
    dispatch(name, data); // nothing that a listener throws gets out of it
    enabled = before;
}

void Events::beginTouch(int id, Vec2 location)
{
    cancelTouch(id, location); // a finger whose lifting was never told
    if (!enabled)
        return;
    const Ref<Touch> touch(new Touch(location));
    table->fingers[id] = {touch, {}};
    for (const Ref<TouchListener>& listener : table->listenersForTouch()) {
        const auto began = listener->began;
        if (!listener->enabled || !began)
            continue;
        // Stays false when the listener is gone, its node is outside or the callback fails, so
        // none of these claims the touch.
        bool claims = false;
        table->callBack(listener, [&] { claims = began(touch.get()); });
        if (!claims)
            continue;
        // Looked up afresh, since the callback may have lifted the finger or begun another under
        // the same id; comparing the touch tells the two apart.
        const auto finger = table->fingers.find(id);
        if (finger == table->fingers.end() || finger->second.touch != touch)
            return; // the callback has lifted it already
        finger->second.claimers.push_back(listener);
        if (listener->swallows)
            return;
    }
}

void Events::moveTouch(int id, Vec2 location)
{
    table->tell(id, location, &TouchListener::moved, false, enabled);
}

void Events::endTouch(int id, Vec2 location)
{
    table->tell(id, location, &TouchListener::ended, true, enabled);
}

void Events::cancelTouch(int id, Vec2 location)
{
    table->tell(id, location, &TouchListener::cancelled, true, enabled);
}

namespace {

void tellKey(const Register<KeyListener>& keys, Key key,
             std::function<void(KeyEvent&)> KeyListener::*phase)
{
    // One event goes through all listeners, so a `stop` by one of them keeps those of later
    // priority from hearing the key.
    KeyEvent event(key);
    for (const auto& listener : keys.select([](const auto&) { return true; })) {
        if (const auto heard = (*listener).*phase; heard && keys.find(listener.get()))
            runSafely([&] { heard(event); });
        if (event.isStopped())
            return;
    }
}

}

void Events::pressKey(Key key)
{
    if (enabled)
        tellKey(table->keys, key, &KeyListener::pressed);
}

void Events::releaseKey(Key key)
{
    if (enabled)
        tellKey(table->keys, key, &KeyListener::released);
}

void Events::clear()
{
    const auto all = [](const auto&) { return true; };
    // Goes through the table's own function so that the owners' counts fall too. The fingers are
    // then forgotten without a cancel being told.
    table->takeTouchListeners(all);
    table->keys.take(all);
    table->named.take(all);
    table->fingers.clear();
}

}
