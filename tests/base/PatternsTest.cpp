/*
 * A pattern has to fit the whole text; a broken one, or a text of a million letters, gives false.
 */
#include "base/Patterns.h"

#include <gtest/gtest.h>

TEST(Patterns, MatchWholeTextsAndSurviveWhatIsNoPattern)
{
    EXPECT_TRUE(matchesPattern("US - Washington", "US - (Washington|Utah)"));
    EXPECT_FALSE(matchesPattern("US - Washington", "Washington"));
    EXPECT_FALSE(matchesPattern("US", "(US"));
    EXPECT_FALSE(matchesPattern(std::string(1'000'000, 'a'), "(a|b)*"));
}
