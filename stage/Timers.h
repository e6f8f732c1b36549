#pragma once

#include <functional>
#include <memory>
#include <string>

namespace stage {

class Node;

// Timed calls, each known by its target (any object's address) and a text key: one key may run
// for many targets. Timers of plain objects start at once and outlive scenes; the object cancels
// them when it goes. A node's timers follow the node: see Node::schedule.
class Timers {
public:
    // Gets the seconds since its last call (since it was set, in the first one).
    using Tick = std::function<void(float seconds)>;
    static constexpr int forever = 0x7fffffff;
    // As an interval or delay: in the next frame, never in the one in which it was set.
    static constexpr float nextFrame = 1.1920929e-7f;

    Timers();
    ~Timers();

    // Calls `tick` 1 + `repeats` times: first after `delay` when there is one, else after one
    // interval. Interval 0 means every frame. Late calls are caught up and left-over time is
    // carried. While the key is pending for this target, setting it again changes nothing; in
    // its own last call it is not pending any more.
    void set(const void* target, const std::string& key, Tick tick, float interval,
             int repeats = forever, float delay = 0);
    void set(const Node*, const std::string&, Tick, float, int = 0, float = 0) = delete;

    // One call after some seconds, or in the next frame.
    void setOnce(const void* target, const std::string& key, float seconds,
                 std::function<void()> call);
    void setOnce(const Node*, const std::string&, float, std::function<void()>) = delete;

    bool isPending(const void* target, const std::string& key) const;
    void cancel(const void* target, const std::string& key);
    void cancelAll(const void* target);

    // The stage tells where it is in its frame. What asks for the next frame before the timers had
    // their turn, input between two frames included, waits for the one after that turn: by then a
    // scene change that was asked for with it has come.
    void beginFrame();
    void endFrame();
    // Calls what is due, then takes the nodes' own steps.
    void step(float seconds);
    void clear();

private:
    friend class Node;
    void add(const void* target, Node* node, const std::string& key, Tick tick, float interval,
             int repeats, float delay);
    void setUpdating(Node* node, bool updating);

    struct Table;
    std::unique_ptr<Table> table;
};

Timers& timers();

}
