#pragma once

#include "base/Singleton.h"
#include "devtools/runner/ATResult.h"
#include "devtools/runner/AutomaticTest.h"

#include <functional>
#include <vector>

class ATRunningBlock;

namespace stage {
class EventListener;
}

// Runs the automatic tests. It knows those that the current scene offers, and plays their sentences
// as a stack of blocks: a new block pauses the one below until it has finished, which is how a test
// answers a dialog in the middle of its script.
//
// A result, a step of the game that fails, the back key and the background stop everything, and the
// game has its own speed again. Nothing in the game starts a test; the desktop host does.
class ATManager: public AbstractSingleton<ATManager> {
public:
    ATManager();
    ~ATManager() override;

    const std::vector<TestData>& availableTests() const { return tests; }
    // In place of a test that runs; an index outside the list does nothing.
    void runTestAt(int index);
    bool isRunningTest() const;
    // Without a result.
    void stopRunningTest();
    void terminateWithResult(const ATResult& result);
    // Hears every result, when everything has stopped.
    std::function<void(const ATResult&)> resultObserver;

    void run(const Sentences& sentences);
    void runBlock(ATRunningBlock* block);
    void blockFinished(ATRunningBlock* block, const ATResult& result);
    ATRunningBlock* runningBlock() const; // null when there is none

private:
    void sceneChanged(CommonScene* scene);
    void addListeners();
    void appDidEnterBackground() { stopRunningTest(); }
    bool backButtonHandler();

    std::vector<TestData> tests;
    std::vector<stage::Ref<ATRunningBlock>> blocks; // the bottom one first
    stage::Ref<stage::EventListener> backgroundListener;
    stage::Ref<stage::EventListener> sceneListener;
};
