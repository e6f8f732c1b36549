/*
 * Writes maps as XML property lists and reads them back, then gives the reader foreign and damaged
 * text. Single values without a form in such a list are left out, while damage to the text as a
 * whole makes the result empty.
 */
#include "base/PropertyList.h"

#include <gtest/gtest.h>

namespace {

std::string listOf(const std::string& content)
{
    return "<?xml version=\"1.0\"?><plist version=\"1.0\">" + content + "</plist>";
}

TEST(PropertyList, EverythingWrittenIsReadBack)
{
    // The fractions are exact in binary, so they can be compared with ==. XML reads a raw \r\n as
    // \n, so the \r in the name survives only if the writer escapes it.
    const ValueMap kept{
        {"coins", std::int64_t(1) << 40},
        {"level", -12},
        {"factor", 0.0625},
        {"bought", true},
        {"seen", DateTime{1700000000.25}},
        {"name", "<Zoë> & \"co\"\r\n\t "},
        {"blank", " "},
        {"none", ""},
        {"bets", ValueList{1, 2.5, ValueMap{{"deep", ValueList{}}}}},
    };
    EXPECT_EQ(propertylist::parse(propertylist::write(kept)), kept);
}

TEST(PropertyList, WhatHasNoPlaceInAListIsLeftOutWithoutHarmToItsNeighbours)
{
    // The explicit length of 6 keeps the zero byte in the text. It is dropped along with \x01 and
    // \xff, and xyz remains.
    const ValueMap mixed{
        {"a", 1},
        {"b", Value()},
        {"c", std::uint32_t(7)},
        {"d", ValueList{Value(), 2, IntValueMap{{1, 1}}}},
        {"e", std::string("x\x01\xffy\0z", 6)},
    };
    const ValueMap expected{{"a", 1}, {"d", ValueList{2}}, {"e", "xyz"}};
    EXPECT_EQ(propertylist::parse(propertylist::write(mixed)), expected);
}

TEST(PropertyList, ReadsWhatPeopleAndOtherToolsWrite)
{
    // The key lost is followed by another key instead of a value, so it goes. 2147483648 is one
    // more than an int holds and needs 64 bits.
    const std::string written = "<dict>"
                                "<key>lost</key><key>kept</key><integer> +5 </integer>"
                                "<key>data</key><data>AAAA</data>"
                                "<key>wide</key><integer>2147483648</integer>"
                                "<key>text</key><string>a<!-- note -->b<![CDATA[<c>]]></string>"
                                "<key>day</key><date>2024-02-29T12:00:00Z</date>"
                                "</dict>";
    const ValueMap expected{{"kept", 5},
                            {"wide", std::int64_t(2147483648)},
                            {"text", "ab<c>"},
                            {"day", DateTime{1709208000}}};
    EXPECT_EQ(propertylist::parse(listOf(written)), expected);
}

TEST(PropertyList, DamagedTextIsAnEmptyList)
{
    const std::string good = listOf("<dict><key>coins</key><integer>5</integer></dict>");
    // Without this, a reader that refuses everything would pass the loop below.
    ASSERT_FALSE(propertylist::parse(good).empty());
    for (std::size_t length = 0; length < good.size(); ++length)
        EXPECT_TRUE(propertylist::parse(good.substr(0, length)).empty()) << length;

    std::string deep;
    for (int level = 0; level < 100000; ++level)
        deep += "<array>";
    std::string deepClosed = deep;
    for (int level = 0; level < 100000; ++level)
        deepClosed += "</array>";
    // Apart from the deep ones, these lack the plist element, are no XML, have an array at the
    // root or break UTF-8, as \xc3 needs a second byte.
    const std::string damaged[] = {
        "<dict><key>coins</key><integer>5</integer></dict>",
        "{\"coins\": 5}",
        listOf("<array><integer>5</integer></array>"),
        listOf("<dict><key>name</key><string>\xc3</string></dict>"),
        listOf("<dict><key>deep</key>" + deep),
        listOf("<dict><key>deep</key>" + deepClosed + "</dict>"),
    };
    for (const std::string& text : damaged)
        EXPECT_TRUE(propertylist::parse(text).empty()) << text.substr(0, 100);
}

}
