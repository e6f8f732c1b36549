/*
 * Replaces a time more than 600 seconds ahead with 0.
 */
#include "base/KeptTime.h"

double keptTime(double time, double now)
{
    constexpr double fewMinutes = 600;
    return time > now + fewMinutes ? 0 : time;
}
