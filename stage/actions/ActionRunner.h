#pragma once

#include <memory>

namespace stage {

class Action;
class Node;

// Runs the actions of all nodes, in the order in which they were started. What a callback starts,
// stops or destroys on the way is safe: an action and its node live until the call has returned.
// Every action that leaves, however it ends, gets its `stop`.
class ActionRunner {
public:
    ActionRunner();
    ~ActionRunner();

    // Starts it. One that runs already is stopped first: an action runs once at a time.
    void add(Action* action, Node* target);
    void remove(Action* action);
    void removeByTag(const Node* target, int tag);
    void removeAll(const Node* target);
    Action* find(const Node* target, int tag) const;
    // The target's actions, present and coming, stand still or go on.
    void setPaused(Node* target, bool paused);

    void step(float seconds);
    void clear();

private:
    struct Table;
    std::unique_ptr<Table> table;
};

ActionRunner& actions();

}
