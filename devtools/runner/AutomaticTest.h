#pragma once

#include "shell/scenes/CommonScene.h"
#include "stage/actions/Action.h"

#include <vector>

// The steps of a test (Sentences.h); each is played to its end before the next one starts.
using Sentences = std::vector<stage::Action*>;

// A script that plays the running game through its own screens. It runs until a result ends it, not
// when its sentences run out. Each test has a static `name()` and `description()`.
class AutomaticTest: public stage::Counted {
public:
    bool init() { return true; }
    // It becomes the running test, which lives until it is stopped.
    virtual void run();
    virtual void stop();
    virtual Sentences sentences() = 0;

    static void stopRunningTest();
    static bool isRunningTest() { return _runningTest != nullptr; }

protected:
    static void append(Sentences& list, const Sentences& more);

private:
    static AutomaticTest* _runningTest;
};

// An entry of a scene's list.
template<class T>
TestData createTestData()
{
    return {[] { return stage::create<T>(); }, T::name(), T::description()};
}
