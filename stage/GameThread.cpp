/*
 * Hands work to the game's thread: `post` queues it under a lock from any thread, and
 * `runPostedWork` takes it out and runs it piece by piece. A failing piece is logged and told to
 * the observer, and the next one still runs.
 */
#include "stage/GameThread.h"

#include "base/Log.h"

#include <atomic>
#include <deque>
#include <mutex>
#include <string>
#include <thread>

namespace stage {
namespace {

struct Queue {
    std::mutex mutex;
    std::deque<std::function<void()>> posted;
    std::atomic<std::thread::id> gameThread;
};

// Never destroyed: other threads may still post while the program ends.
Queue& queue()
{
    static Queue& queue = *new Queue;
    return queue;
}

std::function<void(const std::exception&)> failureObserver;

std::function<void()> takeNext()
{
    // The lock covers the taking alone; the work runs after its release and so may post more
    // itself.
    const std::lock_guard lock(queue().mutex);
    auto work = std::move(queue().posted.front());
    queue().posted.pop_front();
    return work;
}

}

void post(std::function<void()> work)
{
    const std::lock_guard lock(queue().mutex);
    queue().posted.push_back(std::move(work));
}

bool isGameThread() { return queue().gameThread == std::this_thread::get_id(); }

void becomeGameThread() { queue().gameThread = std::this_thread::get_id(); }

void runPostedWork()
{
    std::size_t count;
    {
        const std::lock_guard lock(queue().mutex);
        count = queue().posted.size();
    }
    for (; count > 0; --count)
        runSafely(takeNext());
}

void dropPostedWork()
{
    // Declared before the lock and so destroyed after its release: what the dropped work held may
    // post as it goes.
    std::deque<std::function<void()>> dropped;
    const std::lock_guard lock(queue().mutex);
    dropped.swap(queue().posted);
}

void reportFailure(const std::exception& error)
{
    logLine(std::string("A step of the game failed and was left out: ") + error.what());
    // A copy, as the observer may replace itself during the call.
    if (const auto observer = failureObserver)
        observer(error);
}

void setFailureObserver(std::function<void(const std::exception&)> observer)
{
    failureObserver = std::move(observer);
}

}
