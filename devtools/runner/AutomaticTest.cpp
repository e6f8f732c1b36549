#include "devtools/runner/AutomaticTest.h"

#include "devtools/runner/ATManager.h"

AutomaticTest* AutomaticTest::_runningTest = nullptr;

// Its very first sentence may end it.
void AutomaticTest::run()
{
    retain();
    _runningTest = this;
    ATManager::getInstance().run(sentences());
}

void AutomaticTest::stop()
{
    if (_runningTest != this)
        return;
    _runningTest = nullptr;
    stage::holdForThisFrame(this); // it may be in the middle of an operation
    release();
}

void AutomaticTest::stopRunningTest()
{
    if (_runningTest)
        _runningTest->stop();
}

void AutomaticTest::append(Sentences& list, const Sentences& more)
{
    list.insert(list.end(), more.begin(), more.end());
}
