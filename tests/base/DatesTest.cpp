/*
 * Pins down days and offsets around clock changes, where a day is not 24 hours long. Each test
 * first sets its time zone by rules, so the results do not depend on the zone of the computer.
 */
#include "base/Dates.h"

#include <cstdlib>
#include <ctime>
#include <gtest/gtest.h>

namespace {

// Holds for its scope. Its end also resets the clock, so a setClock in one test does not reach the
// next.
class TimeZone {
public:
    explicit TimeZone(const char* rules)
    {
        setenv("TZ", rules, 1);
        tzset();
    }
    ~TimeZone()
    {
        unsetenv("TZ");
        tzset();
        setClock({});
    }
};

constexpr double hour = 3600;

// Berlin: 2026-10-25 has 25 hours, 2026-03-29 has 23.
constexpr const char* berlin = "CET-1CEST,M3.5.0,M10.5.0/3";
constexpr double longDay = 1792879200;
constexpr double shortDay = 1774738800;

TEST(Dates, ADayWithAClockChangeIsStillOneDay)
{
    const TimeZone zone(berlin);
    struct Row {
        double start, hours;
    };
    for (const Row& day : {Row{longDay, 25}, Row{shortDay, 23}}) {
        // 24 hours after the start of the long day it is still 23:00 on the same date, hence the
        // true length.
        const double end = day.start + day.hours * hour;
        EXPECT_EQ(removeTimeInfo(day.start), day.start);
        EXPECT_EQ(removeTimeInfo(end - 0.5), day.start);
        EXPECT_EQ(removeTimeInfo(end), end);
        EXPECT_EQ(dayNumber(end - 1), dayNumber(day.start));
        EXPECT_EQ(dayNumber(end), dayNumber(day.start) + 1);
    }
}

TEST(Dates, ADayThatBeginsAtOneStartsThere)
{
    // Clocks go forward at midnight on 2026-10-18.
    const TimeZone zone("<-03>3<-02>,M10.3.0/0,M2.3.0/0");
    // This is 03:00 UTC, when 00:00 is skipped and the local clock shows 01:00.
    constexpr double start = 1792292400;
    EXPECT_EQ(removeTimeInfo(start + 5 * hour), start);
    EXPECT_EQ(removeTimeInfo(start - 1), start - 24 * hour);
}

TEST(Dates, SchedulesShiftByThePresentOffset)
{
    const TimeZone zone(berlin);
    setClock([] { return longDay; });
    EXPECT_EQ(getGMTOffset(), 2 * hour);
    // The two hours of the clock's present moment apply, although the offset on the date itself is
    // one hour.
    EXPECT_EQ(toLocalDate(shortDay), shortDay - 2 * hour);
    EXPECT_EQ(toUTCDate(shortDay), shortDay + 2 * hour);
    setClock([] { return longDay + 24 * hour; });
    EXPECT_EQ(getGMTOffset(), hour);
}

TEST(Dates, AreWrittenYearFirstAndReadMonthFirst)
{
    const TimeZone zone(berlin);
    EXPECT_EQ(asDate(longDay, true), "2026/10/25");
    EXPECT_EQ(asDate(longDay, false), "2026/10/24");
    // The text is read as midnight UTC, which is 02:00 in Berlin.
    EXPECT_EQ(parseDate("10/25/2026"), longDay + 2 * hour);
}

}
