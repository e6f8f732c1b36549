/*
 * Reads values of many kinds as numbers, truths and texts, loops over the content of temporary
 * values, and reads lists of numbers from text. A kind without a fitting form gives 0, false or an
 * empty text instead of an error.
 */
#include "base/Value.h"

#include <gtest/gtest.h>

namespace {

TEST(Value, ReadsEveryKindAsNumberAndText)
{
    struct Row {
        Value value;
        int number;
        bool truth;
        std::string text;
    };
    // 2^40 stops at the largest int, and fractions are cut toward zero. A text gives its leading
    // number, so 12,5 is 12. The texts false and 0 are false, yet an empty one is true.
    const Row rows[] = {
        {Value(), 0, false, ""},
        {Value(-7), -7, true, "-7"},
        {Value(std::int64_t(1) << 40), 2147483647, true, "1099511627776"},
        {Value(2.75f), 2, true, "2.7500000"},
        {Value(-2.75), -2, true, "-2.7500000000000000"},
        {Value(true), 1, true, "true"},
        {Value(" 12,5 coins"), 12, true, " 12,5 coins"},
        {Value("false"), 0, false, "false"},
        {Value("0"), 0, false, "0"},
        {Value(""), 0, true, ""},
        {Value(DateTime{1.25}), 1, true, "1970-01-01T00:00:01.250Z"},
        {Value(DateTime{951782400}), 951782400, true, "2000-02-29T00:00:00.000Z"},
        {Value(DateTime{-0.5}), 0, true, "1969-12-31T23:59:59.500Z"},
        {Value(ValueList{1, 2}), 0, false, ""},
    };
    for (const Row& row : rows) {
        EXPECT_EQ(row.value.asInt(), row.number) << row.text;
        EXPECT_EQ(row.value.asBool(), row.truth) << row.text;
        EXPECT_EQ(row.value.asString(), row.text);
    }
}

TEST(Value, ALoopGoesOverTheContentOfAnAnswer)
{
    const auto answer = [] {
        return Value(ValueMap{{"pots", ValueList{"a text that is too long for its string", 2}}});
    };
    std::string read;
    // A temporary in the range of a loop can die before the body runs, so asMap has to hand over
    // its content by value. The long text lies on the heap, where reading freed memory could show.
    for (const auto& [key, pots] : answer().asMap())
        for (const Value& pot : Value(pots).asList())
            read += key + ":" + pot.asString() + " ";
    EXPECT_EQ(read, "pots:a text that is too long for its string pots:2 ");
    for (const auto& [number, value] : Value(IntValueMap{{5, "five"}}).asIntMap())
        EXPECT_EQ(value.asString(), "five") << number;
}

TEST(Value, AListOfNumbersIsReadFromCommaText)
{
    const ValueMap map{{"bets", "1, 2,"}, {"empty", ""}};
    std::vector<int> bets;
    EXPECT_TRUE(map_get(map, "bets", bets));
    // The piece after the last comma is empty and reads as 0, as does a wholly empty text. A
    // missing key leaves the vector as it was.
    EXPECT_EQ(bets, (std::vector<int>{1, 2, 0}));
    EXPECT_TRUE(map_get(map, "empty", bets));
    EXPECT_EQ(bets, (std::vector<int>{0}));
    EXPECT_FALSE(map_get(map, "missing", bets));
    EXPECT_EQ(bets, (std::vector<int>{0}));
}

}
