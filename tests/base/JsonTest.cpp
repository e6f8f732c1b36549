/*
 * Covers reading and writing JSON text, and the digests and encoded credentials of base/Digest.h.
 * Refused text is read as an empty map, so a caller cannot tell it from an empty object. Written
 * keys come in sorted order, whatever order the map was given in.
 */
#include "base/Json.h"

#include "base/Digest.h"

#include <gtest/gtest.h>
#include <limits>

namespace {

std::string written(const Value& value)
{
    std::string text;
    valueToJSON(value, text);
    return text;
}

TEST(Json, ReadsEveryKind)
{
    // Of two equal keys the last one counts. The huge number is 2^64 - 1, too large for a signed
    // 64-bit integer, and so becomes a double.
    const ValueMap expected{
        {"a", 2},
        {"big", std::int64_t(1) << 40},
        {"whole", 1.0},
        {"none", Value()},
        {"list", ValueList{true, "ü\"", ValueMap{}}},
        {"huge", 18446744073709551615.0},
    };
    EXPECT_EQ(parseValueFromJsonString(
                  R"({"a": 1, "a": 2, "big": 1099511627776, "whole": 1.0, "none": null,
                      "list": [true, "\u00fc\"", {}], "huge": 18446744073709551615} )"),
              expected);
}

TEST(Json, BadTextIsAnEmptyMap)
{
    const std::string endless(1000000, '[');
    // This list is closed properly, but 1000 levels are more than the reader accepts.
    const std::string deep = std::string(1000, '[') + std::string(1000, ']');
    const std::string bad[] = {"",
                               "[1]",
                               "5",
                               "{\"a\": 1} x",
                               "{\"a\": 1",
                               "{\"a\": 1,}",
                               "{\"a\":" + endless,
                               "{\"a\":" + deep + "}"};
    for (const std::string& text : bad)
        EXPECT_TRUE(parseValueFromJsonString(text).empty()) << text.substr(0, 50);
}

TEST(Json, WritesTheSameTextForTheSameValue)
{
    // Infinity has no form in JSON and becomes null. Doubles get six decimals, and a date is
    // written as its plain seconds.
    const ValueMap map{
        {"b", ValueList{true, 0.1, Value(), "a\"b\\\n"}},
        {"a\"", std::numeric_limits<double>::infinity()},
        {"c", IntValueMap{{10, ValueMap{}}, {-9, DateTime{3.5}}}},
        {"d", std::numeric_limits<std::int64_t>::min()},
    };
    EXPECT_EQ(written(map),
              R"({"a\"":null,"b":[1,0.100000,null,"a\"b\\\n"],)"
              R"("c":{"-9":3.500000,"10":{}},"d":-9223372036854775808})");
}

TEST(Digest, KnownBytesHaveTheirKnownDigests)
{
    EXPECT_EQ(md5(""), "d41d8cd98f00b204e9800998ecf8427e");
    EXPECT_EQ(md5("message digest"), "f96b697d7cb7938d525a2f31aaf161d0");
    const std::string digits = "1234567890";
    std::string eighty;
    for (int i = 0; i < 8; ++i)
        eighty += digits;
    EXPECT_EQ(md5(eighty), "57edf4a22be3c955ac49da2e2107b67a");
    // 56 bytes leave no room for the 8-byte length in the first 64-byte block, so the padding runs
    // into a second one.
    EXPECT_EQ(md5(eighty.substr(0, 56)), "49f193adce178490e34d1b3a4ec0064c");
}

TEST(Digest, CredentialsArePaddedToFullGroups)
{
    EXPECT_EQ(basicAuthorizationHeaderFor(""), "Authorization: Basic ");
    EXPECT_EQ(base64("f"), "Zg==");
    EXPECT_EQ(base64("fo"), "Zm8=");
    EXPECT_EQ(base64("foo"), "Zm9v");
    EXPECT_EQ(base64("\xff\xfe\xfd\xfc"), "//79/A==");
}

}
