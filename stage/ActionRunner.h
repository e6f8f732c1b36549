#pragma once

#include <memory>

namespace stage {

class Action;
class Node;

// Runs the actions of all nodes, in the order in which they were started. What a callback starts,
// stops or destroys on the way is safe: an action and its node live until the call has returned.
class ActionRunner {
public:
    ActionRunner();
    ~ActionRunner();

    void add(Action* action, Node* target, bool paused);
    void remove(Action* action);
    void removeByTag(const Node* target, int tag);
    void removeAll(const Node* target);
    Action* find(const Node* target, int tag) const;
    int count(const Node* target) const;
    void setPaused(const Node* target, bool paused);

    void step(float seconds);

private:
    struct Table;
    std::unique_ptr<Table> table;
};

ActionRunner& actions();

}
