#pragma once

#include "stage/actions/Action.h"

#include <vector>

// Plays actions one after another, also those whose length nobody knows. Each gets a first step
// without time as it starts; its end is noticed in the frame after.
class SentenceSequence: public stage::Action {
public:
    bool init(const std::vector<stage::Action*>& actions);

    void startWithTarget(stage::Node* target) override;
    void step(float seconds) override;
    bool isDone() override { return index >= actions.size(); }
    void stop() override;

private:
    void startActionAt(std::size_t place);

    std::vector<stage::Ref<stage::Action>> actions;
    std::size_t index = 0;
};
