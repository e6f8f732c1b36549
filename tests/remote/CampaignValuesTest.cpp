/*
 * Checks how a later campaign's values are merged into those already collected, by a rule that
 * depends on the key. Keys that aren't there yet are simply added.
 */
#include "remote/CampaignValues.h"

#include <gtest/gtest.h>

TEST(CampaignValues, LaterCampaignsReplaceValuesButNeverTakeCoinsAway)
{
    struct Case {
        const char* key;
        Value existing;
        Value later;
        Value merged;
    };
    // Credits are compared place by place and the larger one stays: "10,10,30" with "5,20" gives
    // "10,20,30". In GameParameters it is the existing entry that wins.
    const Case cases[] = {
        {"XPMultiplier", 2, 3, 3},
        {"IAPCredits", "10,10,30", "5,20", "10,20,30"},
        {"IAPCredits", "5000000000", "1,2", "5000000000,2"},
        {"IAPPercentFree", "", "5, 7x", "5,7"},
        {"IAPBestOption", "1", 3, "3,1"},
        {"GameParameters", ValueMap{{"a", "z"}}, ValueMap{{"a", "x"}, {"b", "y"}},
         ValueMap{{"a", "z"}, {"b", "y"}}},
    };
    for (const Case& test : cases) {
        ValueMap values{{test.key, test.existing}};
        addEntriesFromDictionary({{test.key, test.later}, {"new", 1}}, values);
        EXPECT_EQ(values[test.key], test.merged) << test.key << ": " << values[test.key].asString();
        EXPECT_EQ(values["new"], Value(1));
    }
}
