/*
 * Checks when the daily spin is due, how long it is until the next one and whether a streak goes
 * on, all by calendar days in local time. The fixture sets a time zone with clock changes, because
 * days of 23 and 25 hours tell calendar days from spans of 24 hours.
 */
#include "game/coins/DailySpin.h"

#include <cstdlib>
#include <ctime>
#include <gtest/gtest.h>

namespace {

// In Berlin the clocks went back on 2026-10-25, a day of 25 hours, and forward on 2026-03-29.
class DailySpin: public testing::Test {
protected:
    DailySpin() { use("Europe/Berlin"); }
    // The zone belongs to the whole process, so it is set back for the tests that follow.
    ~DailySpin() override { use("UTC"); }

    static void use(const char* zone)
    {
        setenv("TZ", zone, 1);
        tzset();
    }
    static double at(int month, int day, int hour, int minute = 0)
    {
        // Years count from 1900, so 126 is 2026; the -1 below lets mktime find out whether summer
        // time applies.
        std::tm time{};
        time.tm_year = 126;
        time.tm_mon = month - 1;
        time.tm_mday = day;
        time.tm_hour = hour;
        time.tm_min = minute;
        time.tm_isdst = -1;
        return static_cast<double>(std::mktime(&time));
    }
    static constexpr double hour = 3600;
};

}

TEST_F(DailySpin, ComesOncePerDayOfTheCalendar)
{
    EXPECT_TRUE(isDailySpinDue(0, at(6, 1, 12)));
    EXPECT_EQ(secondsUntilDailySpin(at(6, 1, 23, 59), at(6, 1, 23, 59)), 60);
    EXPECT_TRUE(isDailySpinDue(at(6, 1, 23, 59), at(6, 2, 0)));
}

TEST_F(DailySpin, ComesOnceOnDaysOfOtherLengths)
{
    // The last hour of the long day gave spins without end.
    const double morning = at(10, 25, 8);
    EXPECT_EQ(secondsUntilDailySpin(morning, morning), 16 * hour);
    EXPECT_FALSE(isDailySpinDue(morning, at(10, 25, 23, 30)));
    EXPECT_EQ(secondsUntilDailySpin(morning, at(10, 25, 23, 30)), hour / 2);
    // From one o'clock to midnight are 23 hours by the clock, but the hour from two to three is
    // skipped.
    EXPECT_EQ(secondsUntilDailySpin(at(3, 29, 1), at(3, 29, 1)), 22 * hour);
}

TEST_F(DailySpin, IsNotLostToAClockThatWasAYearAhead)
{
    const double now = at(6, 1, 12);
    EXPECT_TRUE(isDailySpinDue(now + 365 * 24 * hour, now));
    EXPECT_EQ(secondsUntilDailySpin(now + 365 * 24 * hour, now), 0);
    EXPECT_FALSE(isDailySpinStreakAlive(now + 365 * 24 * hour, now));
    // Nobody spins twice by going back over midnight.
    EXPECT_FALSE(isDailySpinDue(at(6, 2, 0, 1), at(6, 1, 23, 58)));
}

TEST_F(DailySpin, StreaksEndWithTheFirstDayLeftOut)
{
    EXPECT_TRUE(isDailySpinStreakAlive(at(10, 24, 8), at(10, 25, 23)));
    EXPECT_TRUE(isDailySpinStreakAlive(at(10, 25, 8), at(10, 26, 23)));
    // Only 26 hours lie between these two, against 40 in the first case: the day left out decides,
    // not the time gone by.
    EXPECT_FALSE(isDailySpinStreakAlive(at(10, 25, 23), at(10, 27, 1)));
}
