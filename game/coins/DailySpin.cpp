#include "game/coins/DailySpin.h"

#include "base/Dates.h"
#include "base/KeptTime.h"

bool isDailySpinDue(double last, double now)
{
    return dayNumber(keptTime(last, now)) < dayNumber(now);
}

double secondsUntilDailySpin(double last, double now)
{
    if (isDailySpinDue(last, now))
        return 0;
    // A day and a half after midnight it is tomorrow, however long today is.
    constexpr double dayAndHalf = 36 * 3600;
    return removeTimeInfo(removeTimeInfo(now) + dayAndHalf) - now;
}

bool isDailySpinStreakAlive(double last, double now)
{
    return dayNumber(now) - dayNumber(keptTime(last, now)) <= 1;
}
