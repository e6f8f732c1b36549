/*
 * Checks how a local record and one from the server are merged, and when two values count as
 * equal. mergeState picks one record as a whole, by XP first and Money second, and takes only the
 * tags from the server. It returns a reference to one of its arguments, so mixed has to live as
 * long as the result.
 */
#include "game/record/RecordMerge.h"

#include <gtest/gtest.h>

namespace {

ValueMap record(std::int64_t xp, std::int64_t money, const ValueList& tags = {})
{
    return {{"XP", xp}, {"Money", money}, {"Tags", tags}};
}

}

TEST(RecordMerge, TheRicherRecordStaysWhole)
{
    struct Case {
        ValueMap local;
        ValueMap server;
        bool serverWins;
    };
    // Equal records keep the local one, and an empty record loses even to one full of zeros.
    const Case cases[] = {
        {record(99, 900), record(100, 5), true},
        {record(100, 5), record(99, 900), false},
        {record(100, 500), record(100, 501), true},
        {record(100, 500), record(100, 500), false},
        {record(100, 500), {}, false},
        {{}, record(0, 0), true},
    };
    for (const Case& row : cases) {
        ValueMap mixed;
        const ValueMap& result = mergeState(row.local, row.server, mixed);
        // Comparing addresses shows that the record itself was chosen, not a blend of both.
        EXPECT_EQ(&result == &row.server, row.serverWins) << &row - cases;
        EXPECT_EQ(result.at("Money"), (row.serverWins ? row.server : row.local).at("Money"));
    }
}

TEST(RecordMerge, TagsAreTheServers)
{
    const ValueMap local = record(100, 500);
    ValueMap mixed;
    EXPECT_EQ(&mergeState(local, record(1, 1), mixed), &local);
    // The server's record is gone after this line, so the result must lie in mixed, which holds
    // the local values with the new tags.
    const ValueMap& tagged = mergeState(local, record(1, 1, {"VIP"}), mixed);
    EXPECT_EQ(tagged, record(100, 500, {"VIP"}));
    EXPECT_FALSE(mergeState(local, {{"XP", 1}}, mixed).contains("Tags"));
}

TEST(RecordMerge, OnlyRealChangesCount)
{
    EXPECT_TRUE(compareValues(std::int64_t{5}, 5));
    EXPECT_TRUE(compareValues(0.5f, 0.5));
    // The width of a number doesn't matter, but a floating-point value and an integer differ even
    // when both are zero.
    EXPECT_FALSE(compareValues(0.0, 0));
    // Dates are compared by whole seconds, so a saved date that lost its fraction is no change.
    EXPECT_TRUE(compareValues(DateTime{10.7}, DateTime{10}));
    const ValueList bought{ValueMap{{"Coins", std::int64_t{5000}}, {"Date", DateTime{10.5}}}};
    const ValueList back{ValueMap{{"Coins", 5000}, {"Date", DateTime{10}}}};
    EXPECT_TRUE(compareValues(bought, back));
    EXPECT_FALSE(
        compareValues(bought, ValueList{ValueMap{{"Coins", 5001}, {"Date", DateTime{10}}}}));
    EXPECT_FALSE(compareValues(bought, ValueList{}));
}
