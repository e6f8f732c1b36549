/*
 * Keeps a stack of blocks, of which the top one plays, and ends the whole test from several sides.
 * Entering a scene replaces the list of tests; runTestAt makes one of them, which comes back
 * through run to lay the bottom block. A block that ends reports to blockFinished, which either
 * resumes the one below or goes on to terminateWithResult. Results, the back key, the background
 * and the destructor all go through stopRunningTest.
 */
#include "devtools/runner/ATManager.h"

#include "base/Log.h"
#include "devtools/runner/ATRunningBlock.h"
#include "shell/ApplicationShell.h"
#include "stage/Events.h"
#include "stage/GameThread.h"
#include "stage/Stage.h"

namespace {

constexpr int backKeyPriority = 4;

}

ATManager::ATManager()
    : sceneListener(stage::events().listen(
        "SCENE_ENTERED", [this](void* scene) { sceneChanged(static_cast<CommonScene*>(scene)); }))
{
    stage::setFailureObserver([this](const std::exception&) {
        if (isRunningTest())
            terminateWithResult(ATTestFailed());
    });
}

ATManager::~ATManager()
{
    stopRunningTest();
    stage::setFailureObserver({});
    stage::timers().cancelAll(this);
    stage::events().remove(sceneListener.get());
    // Before the first scene addListeners hasn't been called, so there is neither a listener nor a
    // back key handler to remove.
    if (!backgroundListener)
        return;
    stage::events().remove(backgroundListener.get());
    ApplicationShell::getInstance().removeBackBtnHandler(this);
}

void ATManager::sceneChanged(CommonScene* scene)
{
    // Added once, at the first scene; doing it at every scene would register the handlers again.
    if (!backgroundListener)
        addListeners();
    tests = scene->getAvailableTests();
}

void ATManager::addListeners()
{
    backgroundListener = stage::events().listen("ApplicationDidEnterBackground",
                                                [this](void*) { appDidEnterBackground(); });
    ApplicationShell::getInstance().addBackBtnHandler(
        this, [this] { return backButtonHandler(); }, backKeyPriority);
}

bool ATManager::backButtonHandler()
{
    if (!isRunningTest())
        return false;
    stopRunningTest();
    return true;
}

// --- tests

void ATManager::runTestAt(int index)
{
    if (index < 0 || index >= std::ssize(tests))
        return;
    stopRunningTest();
    if (AutomaticTest* const test = tests[index].make())
        test->run();
}

// Both are asked: a test whose blocks have run out still counts until a result ends it, and blocks
// can also run without a test.
bool ATManager::isRunningTest() const { return !blocks.empty() || AutomaticTest::isRunningTest(); }

void ATManager::stopRunningTest()
{
    // The stack is empty before the first block stops, so runningBlock no longer answers any of
    // them; the exchanged list keeps them alive through the loop.
    for (const auto& block : std::exchange(blocks, {}))
        block->stop();
    AutomaticTest::stopRunningTest();
    stage::Stage::current().setTimeScale(1);
}

void ATManager::terminateWithResult(const ATResult& result)
{
    stopRunningTest();
    logLine("An automatic test has ended: " + result.message);
    // The copy lets the observer replace resultObserver while it is being called.
    if (const auto observer = resultObserver)
        observer(result);
}

// --- blocks

void ATManager::run(const Sentences& sentences)
{
    runBlock(stage::create<ATRunningBlock>(sentences));
}

void ATManager::runBlock(ATRunningBlock* block)
{
    if (!blocks.empty())
        blocks.back()->pause();
    blocks.emplace_back(block);
    block->run();
}

void ATManager::blockFinished(ATRunningBlock* block, const ATResult& result)
{
    // When the upper of two blocks ends with ATTestContinue, it is erased and the lower one
    // resumes. When the last one does, the stack is empty and the test goes on running until a
    // result comes.
    std::erase(blocks, block);
    if (result.mustStopExecution())
        terminateWithResult(result);
    else if (!blocks.empty())
        blocks.back()->resume();
}

ATRunningBlock* ATManager::runningBlock() const
{
    return blocks.empty() ? nullptr : blocks.back().get();
}
