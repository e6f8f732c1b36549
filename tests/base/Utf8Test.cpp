/*
 * Encodes characters of one to four bytes, up to the highest, U+10FFFF, then takes them off the
 * front of a view until it is empty.
 */
#include "base/Utf8.h"

#include <gtest/gtest.h>

TEST(Utf8, CharactersOfEveryLengthAreWrittenAndReadBack)
{
    std::string text;
    for (const char32_t character : {U'a', U'é', U'€', U'\U0001F600', U'\U0010FFFF'})
        appendCharacter(text, character);
    EXPECT_EQ(text, "aé€\U0001F600\U0010FFFF");
    std::string_view rest = text;
    EXPECT_EQ(takeCharacter(rest), U'a');
    EXPECT_EQ(takeCharacter(rest), U'é');
    EXPECT_EQ(takeCharacter(rest), U'€');
    EXPECT_EQ(takeCharacter(rest), U'\U0001F600');
    EXPECT_EQ(takeCharacter(rest), U'\U0010FFFF');
    EXPECT_TRUE(rest.empty());
}
