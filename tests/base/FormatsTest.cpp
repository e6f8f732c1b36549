/*
 * Compares the texts for amounts, times left and places, and the order of versions, with tables of
 * expected results. The rows sit at the edges where a unit, a rounding or a sign changes the form.
 */
#include "base/Formats.h"

#include <gtest/gtest.h>

namespace {

TEST(Formats, AmountsAreGroupedAndShortened)
{
    struct Row {
        std::int64_t amount;
        std::string grouped, label, exact;
    };
    // The label of a shortened amount keeps up to three significant digits, and its unit is chosen
    // before rounding, so 999999 becomes 1000k and not 1M. The exact form shortens only what loses
    // nothing: 1000 is 1k, but 1001 stays. Negative amounts are not shortened. The largest label
    // shows single-precision digits, which lie 1048576 apart at that size.
    const Row rows[] = {
        {0, "0", "0", "0M"},
        {999, "999", "999", "999"},
        {1000, "1,000", "1k", "1k"},
        {1001, "1,001", "1k", "1001"},
        {1234, "1,234", "1.23k", "1234"},
        {9999, "9,999", "10k", "9999"},
        {12345, "12,345", "12.3k", "12345"},
        {999999, "999,999", "1000k", "999999"},
        {2000000, "2,000,000", "2M", "2M"},
        {123456789, "123,456,789", "123M", "123456789"},
        {9223372036854775807, "9,223,372,036,854,775,807", "9223372013568M", "9223372036854775807"},
        {1500000000, "1,500,000,000", "1500M", "1500M"},
        {-1234, "-1,234", "-1234", "-1234"},
        {-100, "-100", "-100", "-100"},
    };
    for (const Row& row : rows) {
        EXPECT_EQ(formatNum(row.amount), row.grouped);
        EXPECT_EQ(formatSize(row.amount, true), row.label);
        EXPECT_EQ(formatSize(row.amount, false), row.exact);
    }
    EXPECT_EQ(labelSizeFormat(1000, 2), "1.00k");
    EXPECT_EQ(labelSizeFormat(999, 2), "999.00");
}

TEST(Formats, ACountUpKeepsTheDecimalsOfItsEnd)
{
    const Formatter formatter = sizeRampFormatterFactory()(0, 1500000);
    // 1.25 lies halfway between two results and goes to the even digit. The 1234 below is too
    // small for the unit of the end and keeps decimals of its own.
    EXPECT_EQ(formatter(1250000), "1.2M");
    EXPECT_EQ(formatter(1000000), "1.0M");
    EXPECT_EQ(formatter(1500000), "1.5M");
    EXPECT_EQ(formatter(1234), "1.23k");
}

TEST(Formats, TimeLeftIsRoundedUp)
{
    struct Row {
        double seconds;
        std::string full, compact;
    };
    // Rounding up comes before the choice of form, so 59.5 is a full minute. From an hour on, the
    // compact form drops the seconds, so its 1:00 can be a minute or an hour.
    const Row rows[] = {
        {-3, "0 secs", "0:00"},          {45.2, "46 secs", "0:46"},
        {59.5, "1:00", "1:00"},          {90, "1:30", "1:30"},
        {3600, "1:00:00", "1:00"},       {3661, "1:01:01", "1:01"},
        {360000, "100:00:00", "100:00"},
    };
    for (const Row& row : rows) {
        EXPECT_EQ(formatTime(row.seconds, false), row.full);
        EXPECT_EQ(formatTime(row.seconds, true), row.compact);
    }
}

TEST(Formats, PlacesCountAsInEnglishUpToThree)
{
    const char* places[] = {"0", "1st", "2nd", "3rd", "4th"};
    for (int place = 0; place < 5; ++place)
        EXPECT_EQ(formatOrd(place), places[place]);
    EXPECT_EQ(formatOrd(21), "21th");
}

TEST(Formats, VersionsCompareByNumbersNotByLetters)
{
    struct Row {
        std::string a, b;
        int result;
    };
    // Missing parts count as 0, and letters after a number are passed over.
    const Row rows[] = {{"1.10", "1.9", 1}, {"2.0", "10.0", -1}, {"1.2", "1.2.0", 0},
                        {"2b", "2", 0},     {"", "0", 0},        {"1.2.0.1", "1.2", 1}};
    for (const Row& row : rows) {
        EXPECT_EQ(compareVersions(row.a, row.b), row.result) << row.a << " " << row.b;
        EXPECT_EQ(compareVersions(row.b, row.a), -row.result) << row.a << " " << row.b;
    }
}

}
