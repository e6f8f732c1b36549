/*
 * Runs queued work on one worker thread and posts the answers back to the game's thread. Each run
 * wraps work and done into one piece, which goOn takes out in order. The mutex guards waiting,
 * unanswered and ended; one condition variable wakes both the worker and awaitAnswers.
 */
#include "stage/SideThread.h"

#include "stage/GameThread.h"
#include "stage/Stage.h"

namespace stage {

SideThread& sideThread() { return *Stage::current().sideThreadPart; }

SideThread::~SideThread()
{
    if (!thread.joinable())
        return;
    {
        // Set under the lock, or goOn could miss it between its check and its sleep, and join
        // would hang.
        const std::lock_guard lock(mutex);
        ended = true;
    }
    changed.notify_one();
    thread.join();
}

void SideThread::run(std::function<bool()> work, std::function<void(bool)> done)
{
    // `done` may hold nodes: it is moved back, so that it never ends on the other thread.
    auto piece = [work = std::move(work), done = std::move(done)]() mutable {
        bool answer = false;
        runSafely([&] { answer = work(); });
        post([done = std::move(done), answer] { done(answer); });
    };
    {
        const std::lock_guard lock(mutex);
        waiting.emplace_back(std::move(piece));
        ++unanswered;
    }
    changed.notify_one();
    if (!thread.joinable())
        thread = std::thread([this] { goOn(); });
}

void SideThread::awaitAnswers()
{
    std::unique_lock lock(mutex);
    changed.wait(lock, [this] { return unanswered == 0; });
}

void SideThread::goOn()
{
    std::unique_lock lock(mutex);
    for (;;) {
        changed.wait(lock, [this] { return ended || !waiting.empty(); });
        if (ended)
            return;
        const std::function<void()> work = std::move(waiting.front());
        waiting.pop_front();
        lock.unlock();
        work();
        lock.lock();
        // Lowered only after the piece has posted its answer; done itself may still have to run.
        --unanswered;
        changed.notify_all();
    }
}

}
