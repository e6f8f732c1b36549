#include "ui/LocalizedString.h"

#include <gtest/gtest.h>

namespace {

TEST(LocalizedString, ReadsEveryFormInWhichTranslatorsWriteALine)
{
    struct Case {
        const char* line;
        const char* key;
        const char* text;
    };
    const Case cases[] = {
        {R"("HELLO" = "Hi there";)", "HELLO", "Hi there"},
        {R"("HELLO"="Hi there";)", "HELLO", "Hi there"},
        {R"(KEY = line one\nline two)", "KEY", "line one\nline two"},
        {R"(KEY=VALUE)", "KE", "VALUE"},
        {R"("K" = "Say "yes" = agree";;)", "K", R"(Say "yes" = agree)"},
        {"\t\"K\" =\t\" padded \"; ", "K", " padded "},
    };
    for (const auto& [line, key, text] : cases) {
        const auto read = readStrings(line);
        ASSERT_EQ(read.count(key), 1u) << line;
        EXPECT_EQ(read.at(key), text) << line;
    }
}

TEST(LocalizedString, TheFirstEntryOfAKeyHolds)
{
    EXPECT_EQ(readStrings("// notes\n\n\"A\" = \"one\";\n\"A\" = \"two\";").at("A"), "one");
}

}
