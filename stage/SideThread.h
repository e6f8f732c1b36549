#pragma once

#include <condition_variable>
#include <deque>
#include <functional>
#include <mutex>
#include <thread>

namespace stage {

// Does what would take too long for a frame, one piece after the other, on a thread of its own.
class SideThread {
public:
    SideThread() = default;
    // Waits for the piece that it's at; what hasn't begun is dropped.
    ~SideThread();
    SideThread(const SideThread&) = delete;
    SideThread& operator=(const SideThread&) = delete;

    // The work touches nothing of the game's. What it answers is told on the game's thread, in a
    // later frame; false when it failed with an exception.
    void run(std::function<bool()> work, std::function<void(bool)> done);
    // Returns once the answers of all work so far are posted.
    void awaitAnswers();

private:
    void goOn();

    std::mutex mutex;
    std::condition_variable changed;
    std::deque<std::function<void()>> waiting;
    int unanswered = 0;
    bool ended = false;
    std::thread thread; // starts with the first work
};

SideThread& sideThread();

}
