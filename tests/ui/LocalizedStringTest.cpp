/*
 * Checks how lines of a string table are read and which table answers for a device language. The
 * first tests parse text directly; the others pack whole tables, switch the language and look keys
 * up, clearing the cache in between.
 */
#include "ui/text/LocalizedString.h"

#include "stage/device/Language.h"
#include "tests/support/DrawnStage.h"

namespace {

TEST(LocalizedString, ReadsEveryFormInWhichTranslatorsWriteALine)
{
    struct Case {
        const char* line;
        const char* key;
        const char* text;
    };
    // The line splits at its first equals sign, and only the outer quotes and closing semicolons
    // go, so inner quotes and padding stay. An unquoted key gives up the character before the
    // sign: a space in "KEY = ", but the Y in "KEY=VALUE".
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
        // Asserting stops the test here, since at() would throw for a key that wasn't read.
        ASSERT_EQ(read.count(key), 1u) << line;
        EXPECT_EQ(read.at(key), text) << line;
    }
}

TEST(LocalizedString, TheFirstEntryOfAKeyHolds)
{
    EXPECT_EQ(readStrings("// notes\n\n\"A\" = \"one\";\n\"A\" = \"two\";").at("A"), "one");
}

class DeviceLanguages: public DrawnStage {
protected:
    ~DeviceLanguages() override
    {
        stage::setDeviceLanguage("en");
        purgeLocalizedStringCache();
    }
    static std::string textIn(const std::string& language, const std::string& key)
    {
        stage::setDeviceLanguage(language);
        // Without this, a text cached for the previous language could be returned for the new one.
        purgeLocalizedStringCache();
        return LocalizedString(key);
    }
};

TEST_F(DeviceLanguages, FallBackToEnglishAndThenToTheKey)
{
    // Asked before a table with this key is packed, so the key itself comes back.
    EXPECT_EQ(textIn("en", "HELLO"), "HELLO");
    pack("Localized_en", "\"HELLO\" = \"Hello\";\n\"EMPTY\" = \"\";");
    pack("Localized_ge", "\"HELLO\" = \"Hallo\";");
    pack("Localized_jp", "\"HELLO\" = \"\u3053\u3093\u306b\u3061\u306f\";");
    // Language codes and table names differ: de reads the ge table and ja the jp one. Region and
    // encoding are ignored, and languages without a table here get English.
    const std::pair<const char*, const char*> cases[] = {{"en_US.UTF-8", "Hello"},
                                                         {"de-AT", "Hallo"},
                                                         {"ja", "\u3053\u3093\u306b\u3061\u306f"},
                                                         {"nl", "Hello"},
                                                         {"pt_BR", "Hello"},
                                                         {"fr", "Hello"},
                                                         {"", "Hello"}};
    for (const auto& [language, text] : cases)
        EXPECT_EQ(textIn(language, "HELLO"), text) << language;
    EXPECT_EQ(textIn("en", "EMPTY"), "EMPTY");
}

}
