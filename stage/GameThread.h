#pragma once

#include <exception>
#include <functional>

namespace stage {

// The one thread on which the game lives. Game state is touched only there, so the game's code
// knows no locks; whoever answers on another thread posts the answer.

// Runs the work on the game's thread, in a later frame, first in, first out; never inside this
// call. What posted work posts waits for the frame after. Any thread may call it, also before a
// stage exists and while its animation is stopped: nothing is dropped.
void post(std::function<void()> work);

bool isGameThread();

// Runs the work at once on the game's thread; from any other thread it is posted.
inline void runOnGameThread(const std::function<void()>& work)
{
    if (isGameThread())
        work();
    else
        post(work);
}

// The calling thread becomes the game's thread; the stage calls it when it is made.
void becomeGameThread();

// Runs what was posted before this call. The stage calls it first in every frame.
void runPostedWork();

// A stage that ends takes along what still waited for it.
void dropPostedWork();

// Logs it, and tells the one observer, where there is one.
void reportFailure(const std::exception& error);
void setFailureObserver(std::function<void(const std::exception&)> observer);

// Calls a piece of the game's own code. Where a look-up fails that had to succeed, only that
// piece ends, with a line in the log; the frame goes on, and nothing reaches whoever runs it.
// False when it failed.
template<class Function>
bool runSafely(Function function)
{
    try {
        function();
        return true;
    } catch (const std::exception& error) {
        reportFailure(error);
        return false;
    }
}

}
