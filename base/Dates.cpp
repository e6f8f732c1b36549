/*
 * Converts times in seconds to calendar fields and back with the C library. Whatever needs the
 * present goes through currentDate(), so a clock given to setClock() also decides which offset
 * getGMTOffset() reports. The functions on days start from calendar(), and two of them go on from
 * its local midnight.
 */
#include "base/Dates.h"

#include "base/Value.h"

#include <chrono>
#include <cstdio>
#include <ctime>

namespace {

std::function<double()>& otherClock()
{
    static std::function<double()> clock;
    return clock;
}

std::tm calendar(double time, bool local)
{
    // Beyond any calendar the fields stay as they are.
    std::tm fields{};
    // tm_mday counts from 1 and tm_year from 1900, so this is 1 January 1970.
    fields.tm_mday = 1;
    fields.tm_year = 70;
    const std::time_t seconds = Value(time).asInt64();
    if (local)
        localtime_r(&seconds, &fields);
    else
        gmtime_r(&seconds, &fields);
    return fields;
}

std::tm localMidnight(double time)
{
    std::tm day = calendar(time, true);
    day.tm_hour = day.tm_min = day.tm_sec = 0;
    return day;
}

}

double currentDate()
{
    if (const auto& clock = otherClock())
        return clock();
    const auto now = std::chrono::system_clock::now().time_since_epoch();
    return std::chrono::duration<double>(now).count();
}

void setClock(std::function<double()> clock) { otherClock() = std::move(clock); }

double getGMTOffset() { return static_cast<double>(calendar(currentDate(), true).tm_gmtoff); }

double toLocalDate(double time) { return time - getGMTOffset(); }

double toUTCDate(double time) { return time + getGMTOffset(); }

double removeTimeInfo(double time)
{
    std::tm day = localMidnight(time);
    // Midnight may lie on the other side of a clock change.
    day.tm_isdst = -1;
    return static_cast<double>(std::mktime(&day));
}

std::int64_t dayNumber(double time)
{
    // The local date is read as if it were UTC, where each day has 86400 seconds, so the division
    // comes out even.
    std::tm day = localMidnight(time);
    return timegm(&day) / 86400;
}

std::string asDate(double time, bool local)
{
    const std::tm day = calendar(time, local);
    char text[64];
    std::snprintf(text, sizeof text, "%04d/%02d/%02d", day.tm_year + 1900, day.tm_mon + 1,
                  day.tm_mday);
    return text;
}

double parseDate(const std::string& text)
{
    int month = 0;
    int day = 0;
    int year = 0;
    // Nine digits at most fit an int, and a part that isn't there stays 0.
    std::sscanf(text.c_str(), "%9d/%9d/%9d", &month, &day, &year);
    std::tm fields{};
    fields.tm_year = year - 1900;
    fields.tm_mon = month - 1;
    fields.tm_mday = day;
    return static_cast<double>(timegm(&fields));
}
