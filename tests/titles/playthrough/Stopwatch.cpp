/*
 * Reads this thread's processor time in milliseconds, less the time spent in pauses.
 */
#include "tests/titles/playthrough/Stopwatch.h"

#include <ctime>

double Stopwatch::now()
{
    timespec used{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &used);
    return 1e3 * static_cast<double>(used.tv_sec) + static_cast<double>(used.tv_nsec) / 1e6
        - leftOut;
}
