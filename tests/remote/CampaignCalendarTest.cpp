/*
 * Checks when a campaign runs, given the dates, repetitions and exclusions in its schedule. runsAt
 * sets the game's clock to a moment, asks for the occurrence that is current then, and tests
 * whether that occurrence covers the same moment. The time zone and the clock belong to the whole
 * process, so the fixture sets the zone first and undoes both at the end.
 */
#include "remote/CampaignCalendar.h"

#include "base/Dates.h"

#include <cstdlib>
#include <ctime>
#include <gtest/gtest.h>

namespace {

constexpr double hour = 3600;
constexpr double day = 24 * hour;
// 1,800,000,000 falls on 08:00 UTC, so taking off 8 hours gives midnight.
constexpr double noon = 1'800'000'000 - 8 * hour + 12 * hour; // of 2027-01-15 in UTC

class CampaignCalendar: public testing::Test {
protected:
    CampaignCalendar() { use("UTC"); }
    ~CampaignCalendar() override
    {
        unsetenv("TZ");
        tzset();
        setClock({});
    }
    static void use(const char* timeZone)
    {
        // Changing TZ isn't enough by itself: tzset makes the C library take it over.
        setenv("TZ", timeZone, 1);
        tzset();
    }
    static bool runsAt(const ValueMap& schedule, double time)
    {
        // The time is captured by value, because this clock stays in place after the method has
        // returned.
        setClock([time] { return time; });
        return currentOccurrence(schedule).isAt(time);
    }
};

Value date(double time) { return DateTime{time}; }

TEST_F(CampaignCalendar, ACampaignRunsBetweenItsDates)
{
    const ValueMap sale{{"StartDateTime", date(noon)}, {"EndDateTime", date(noon + 2 * hour)}};
    // Both ends are excluded: at noon sharp the sale isn't on yet, and at its end date it is
    // already over.
    EXPECT_FALSE(runsAt(sale, noon));
    EXPECT_TRUE(runsAt(sale, noon + 1));
    EXPECT_FALSE(runsAt(sale, noon + 2 * hour));
    EXPECT_FALSE(runsAt({}, noon));
}

TEST_F(CampaignCalendar, LocalDatesAreThoseOfThePlayersClock)
{
    // In this notation the sign is reversed: EET-2 lies two hours east of UTC.
    use("EET-2");
    ValueMap sale{{"StartDateTime", date(noon)}, {"EndDateTime", date(noon + hour)}};
    EXPECT_TRUE(runsAt(sale, noon + 1));
    // The dates are now read as wall clock time. 12:00 in this zone is 10:00 UTC, so the sale
    // starts two hours earlier and is over by noon UTC.
    sale["ConvertToLocalDateTime"] = true;
    EXPECT_FALSE(runsAt(sale, noon + 1));
    EXPECT_TRUE(runsAt(sale, noon - 2 * hour + 1));
}

TEST_F(CampaignCalendar, ARepeatedCampaignComesAgainUnlessTheDayIsExcluded)
{
    ValueMap sale{{"StartDateTime", date(noon)},
                  {"EndDateTime", date(noon + 2 * hour)},
                  {"RepeatWithInterval", 86400},
                  {"ExcludeDates", ValueList{date(noon), date(noon + 3 * day)}}};
    struct Case {
        double time;
        bool runs;
    };
    const Case cases[] = {
        {noon + hour, true}, // the first time comes even on an excluded day
        {noon + 3 * hour, false},
        {noon + 2 * day + hour, true},
        {noon + 3 * day + hour, false},
        {noon + 4 * day + hour, true},
        {noon + 900 * day + hour, true},
    };
    for (const Case& test : cases)
        EXPECT_EQ(runsAt(sale, test.time), test.runs) << (test.time - noon) / day;

    // Every third day from the start: day 4 falls between two occurrences, day 6 is the second
    // repetition.
    sale["RepeatWithInterval"] = 3 * 86400;
    sale["ExcludeDates"] = ValueList{};
    EXPECT_FALSE(runsAt(sale, noon + 4 * day + hour));
    EXPECT_TRUE(runsAt(sale, noon + 6 * day + hour));
}

TEST_F(CampaignCalendar, ACampaignComesAgainAtFurtherDatesInTheirOrder)
{
    const ValueMap sale{{"StartDateTime", date(noon)},
                        {"EndDateTime", date(noon + 2 * hour)},
                        {"RepeatAt", ValueList{date(noon + 20 * day), date(noon + 10 * day)}}};
    EXPECT_TRUE(runsAt(sale, noon + 20 * day + hour));
    // On day 10 the entry for day 20 is still ahead and stands first in the list, so it is chosen
    // and day 10 passes without a sale.
    EXPECT_FALSE(runsAt(sale, noon + 10 * day + hour)) << "the first date to come counts";
    EXPECT_FALSE(runsAt(sale, noon + 30 * day));
}

TEST_F(CampaignCalendar, AScheduleThatNeverComesBackIsGivenUp)
{
    // Going from 1970 to 2027 in steps of one second would take 1.8 billion of them, so the search
    // has to end without a result.
    const ValueMap sale{
        {"StartDateTime", date(0)}, {"EndDateTime", date(hour)}, {"RepeatWithInterval", 1}};
    EXPECT_FALSE(runsAt(sale, noon));
}

}
