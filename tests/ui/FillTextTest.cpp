/*
 * Fills values into texts with placeholders like those of printf and compares the results. The
 * first table holds well-formed texts, the second those where a placeholder is unknown, has no
 * value or is just a percent sign.
 */
#include "ui/text/FillText.h"

#include <gtest/gtest.h>

namespace {

// The list does not own its values; they live as long as the table that is initialized with them.
struct FillCase {
    const char* text;
    std::initializer_list<TextValue> values;
    const char* filled;
};

TEST(FillText, PutsValuesWhereTheTranslatorWantsThem)
{
    // The type of the value decides, not the letter: %s takes 7 and %d takes "Ann". A number
    // before $ picks the value by its place, counted from 1.
    const FillCase cases[] = {
        {"You won %d coins!", {1500}, "You won 1500 coins!"},
        {"%i of %d", {3, 10}, "3 of 10"},
        {"%lld coins in %02d:%02d", {9'000'000'000, 5, 59}, "9000000000 coins in 05:59"},
        {"%s won in %s", {"Ann", "Duv"}, "Ann won in Duv"},
        {"%s: %d", {7, "Ann"}, "Ann: 7"},
        {"%2$d %1$s", {"Ann", 7}, "7 Ann"},
        {"[%5d][%-5d][%+d]", {12, 12, 12}, "[   12][12   ][+12]"},
        {"%03d", {-5}, "-05"},
    };
    for (const auto& [text, values, filled] : cases)
        EXPECT_EQ(fillText(text, values), filled) << text;
}

TEST(FillText, NoTranslationCanMakeItReadOrWriteForeignMemory)
{
    // What cannot be filled stays as it is and uses up no value, so %d after %n still gets the 5.
    // A filled-in value is not searched again for placeholders.
    const FillCase cases[] = {
        {"%s %n %d", {5}, "%s %n 5"},
        {"50% off, 100% discount, 20%", {5}, "50% off, 100% discount, 20%"},
        {"50%% of %d", {5}, "50% of 5"},
        {"%d and %d", {5}, "5 and %d"},
        {"%9$d %0$d", {5}, "%9$d %0$d"},
        {"%", {5}, "%"},
        {"%%%", {5}, "%%"},
        {"%s", {"%d"}, "%d"},
    };
    for (const auto& [text, values, filled] : cases)
        EXPECT_EQ(fillText(text, values), filled) << text;
    // A width too large for any integer must not turn into endless padding.
    EXPECT_LT(fillText("%99999999999999999999d", {5}).size(), 100u);
}

}
