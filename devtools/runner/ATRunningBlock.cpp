/*
 * Plays a queue of sentences one by one: run takes the first and has itself called again behind
 * it, until the queue is empty and finished reports ATTestContinue to the manager. As run looks at
 * the queue anew each time, sentences pushed meanwhile are played too.
 */
#include "devtools/runner/ATRunningBlock.h"

#include "devtools/runner/ATManager.h"
#include "devtools/runner/SentenceSequence.h"
#include "stage/GameThread.h"
#include "stage/actions/Actions.h"

bool ATRunningBlock::init(const Sentences& sentences)
{
    stage::scenes().getNotificationNode()->addChild(this);
    pushAll(sentences);
    return true;
}

void ATRunningBlock::pushAll(const Sentences& sentences)
{
    for (stage::Action* sentence : sentences)
        push(sentence);
}

stage::Action* ATRunningBlock::nextSentence()
{
    if (queue.empty())
        return nullptr;
    // The queue may own the last reference, so the sentence is held before it is popped.
    stage::Action* const sentence = queue.front().get();
    stage::holdForThisFrame(sentence);
    queue.pop_front();
    return sentence;
}

// The manager hears of a failure here as of any other in the game, and ends the test.
void ATRunningBlock::run()
{
    stage::Action* const sentence = nextSentence();
    if (!sentence)
        return finished(ATTestContinue());
    const Sentences thenGoOn{sentence, stage::call([this] { run(); })};
    stage::runSafely([&] { runAction(stage::create<SentenceSequence>(thenGoOn)); });
}

void ATRunningBlock::finished(const ATResult& result)
{
    stop();
    ATManager::getInstance().blockFinished(this, result);
}

void ATRunningBlock::stop()
{
    // Leaving the parent and the manager's stack may drop the last references while finished still
    // uses this object.
    stage::holdForThisFrame(this);
    queue.clear();
    removeFromParent();
}
