#pragma once

#include "devtools/runner/AutomaticTest.h"
#include "stage/Node.h"

#include <deque>

class ATResult;

// Plays one list of sentences. It stands on the notification node, so that it outlasts scenes;
// while it is paused its sentence stays where it is.
class ATRunningBlock: public stage::Node {
public:
    using Node::init;
    bool init(const Sentences& sentences);

    // Plays the next sentence, and so on; ends with "[Continue]" when there is none.
    void run();
    // Behind all that wait.
    void push(stage::Action* sentence) { queue.emplace_back(sentence); }
    void pushAll(const Sentences& sentences);
    // Takes it off the queue, held for this frame; null when there is none.
    stage::Action* nextSentence();
    void finished(const ATResult& result);
    // It plays nothing more, and leaves the stage.
    void stop();

private:
    std::deque<stage::Ref<stage::Action>> queue;
};
