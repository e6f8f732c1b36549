/*
 * Texts and nested values go through replaceDefines against one shared table of definitions, and
 * the tests compare what comes back with literals. They cover what expands, what is left alone,
 * what is reported on standard output and what ends in an exception. The last two tests work on
 * the pieces below that: splitting a call into its name and parameters, and calculating an
 * arithmetic text.
 */
#include "slot/engine/DefinitionMacros.h"

#include "slot/engine/Expression.h"

#include <cmath>
#include <gtest/gtest.h>
#include <stdexcept>

namespace {

// A key with parentheses takes parameters, which stand in for the names in its body. NUM is a
// built-in call as well as a key here, and the built-in wins. RATE has no entry by itself, just
// "{RATE}" and "RATE.Max". LOOP, SELF, D0, LONG and TWICE are there for the test of definitions
// without end.
const ValueMap defines{
    {"BET", 5},
    {"PI", 3.25},
    {"PAY(x)", "NUM(x*BET)"},
    {"ROW", "7,8,9"},
    {"TABLE", ValueMap{{"a", "first"}, {"b", ValueList{"BET", 2}}}},
    {"PAIR(a,b)", ValueList{"CONCAT(a,b)", "CONCAT(b,a)"}},
    {"{RATE}", 12},
    {"RATE.Max", 99},
    {"KEY", "renamed"},
    {"NUM", "never used"},
    {"LOOP", "CONCAT(LOOP,x)"},
    {"SELF(x)", "SELF(x)"},
    {"D0", "xxxxxxxxxxxxxxxx"},
    {"LONG", std::string(100'000, 'x')},
    {"TWICE(x)", "CONCAT(x,x)"},
};

// replaceDefines edits its argument in place, so the value is taken as a copy and the caller's
// stays as written.
Value expanded(Value value)
{
    replaceDefines(value, defines);
    return value;
}

TEST(DefinitionMacros, ExpandTextsWhereverTheyStand)
{
    // A text that is a definition as a whole takes over its type, so BET becomes the number 5,
    // while "3*BET" stays a text. PAY(3) turns into NUM(3*BET), then 3*5, and ends as the double
    // 15. PAIR has two parameters: one argument, or three with an empty one in the middle, leave
    // its body unfilled and unevaluated. A double joined into a text is written with sixteen
    // decimals.
    const std::pair<const char*, Value> rows[] = {
        {"PAY(3)", 15.0},
        {"BET", 5},
        {"3*BET", "3*5"},
        {"plain text", "plain text"},
        {"TABLE", ValueMap{{"a", "first"}, {"b", ValueList{5, 2}}}},
        {"GET(TABLE,a)", "first"},
        {"GET(ROW,1)", "8"},
        {"GET(GET(TABLE,b),0)", 5},
        {"CONCAT(GET(ROW,1),BET)", "85"},
        {"PAIR(x,y)", ValueList{"xy", "yx"}},
        {"PAIR(x)", ValueList{"CONCAT(a,b)", "CONCAT(b,a)"}},
        {"PAIR(a,,b)", ValueList{"CONCAT(a,b)", "CONCAT(b,a)"}},
        {"{RATE}/RATE/RATE.Max", "12/RATE/99"},
        {"NUM (1)", "_NUM_PARAM_ (1)"},
        {"CONCAT(PAY(1),%)", "5.0000000000000000%"},
        {"NUM(pow(BET,2) + floor(PI))", 28.0},
    };
    for (const auto& [text, result] : rows)
        EXPECT_EQ(expanded(text), result) << text;
}

TEST(DefinitionMacros, ExpandKeysButNotTheDefinitionsThemselves)
{
    // In "inner" the key BET expands to "5", which is already there; the value of the expanded key
    // replaces the old one. Everything under "Define" must stay as it is, or the definitions would
    // rewrite themselves.
    const Value value = expanded(ValueMap{
        {"KEY", ValueList{"BET"}},
        {"Define", ValueMap{{"BET", "BET"}}},
        {"inner", ValueMap{{"BET", "KEY"}, {"5", "overwritten"}}},
    });
    EXPECT_EQ(value,
              Value(ValueMap{
                  {"renamed", ValueList{5}},
                  {"Define", ValueMap{{"BET", "BET"}}},
                  {"inner", ValueMap{{"5", "renamed"}}},
              }));
}

TEST(DefinitionMacros, SayWhatTheyCanNotExpand)
{
    testing::internal::CaptureStdout();
    // A broken expression gives NaN and prints a message each time it is expanded, hence the same
    // line twice below. Position 3 is just past the two characters of "2*". The missing key c
    // throws without printing.
    EXPECT_TRUE(std::isnan(expanded("NUM(2*)").asDouble()));
    EXPECT_EQ(expanded("NUM(2*)").asInt(), 0) << "a broken prize pays nothing";
    EXPECT_THROW(expanded("GET(ROW,3)"), std::out_of_range);
    EXPECT_THROW(expanded("GET(TABLE,c)"), std::out_of_range);
    EXPECT_EQ(testing::internal::GetCapturedStdout(),
              "Error in NUM expression \"2*\" at pos 3\n"
              "Error in NUM expression \"2*\" at pos 3\n"
              "Index 3 out of bounds (3) in GET expression\n");
}

TEST(DefinitionMacros, GiveUpOnDefinitionsWithoutEnd)
{
    // Sixty nested calls of TWICE would double 16 characters to 16 times 2^60, so expansion has to
    // stop on size and not just on depth.
    std::string bomb = "D0";
    for (int i = 0; i < 60; i++)
        bomb = "TWICE(" + bomb + ")";
    // Fourteen doublings put 16384 copies of LONG side by side, about 1.6 billion characters once
    // expanded, with no nesting at all.
    std::string many = "LONG";
    for (int i = 0; i < 14; i++)
        many += "+" + many;
    // A thousand lists inside one another hold no text to expand; here the depth of the value
    // itself must end the walk.
    Value nested;
    for (int i = 0; i < 1000; i++)
        nested = ValueList{nested};
    for (const Value& value : {Value("LOOP"), Value("SELF(1)"), Value(bomb), Value(many), nested})
        EXPECT_THROW(expanded(value), std::out_of_range);
}

TEST(DefinitionMacros, TakeCallsApart)
{
    // Commas inside inner parentheses don't split. An empty parameter in the middle is kept, one
    // at the end is dropped, spaces stay, and a missing closing parenthesis is forgiven.
    const std::tuple<const char*, const char*, std::vector<std::string>> rows[] = {
        {"CONCAT(GET(a,1),b)", "CONCAT", {"GET(a,1)", "b"}},
        {"f(a,,b)", "f", {"a", "", "b"}},
        {"f(a,)", "f", {"a"}},
        {"f( a ", "f", {" a "}},
        {"bare", "bare", {}},
        {")(", ")", {}},
    };
    for (const auto& [text, expectedName, expectedParameters] : rows) {
        std::string name;
        std::vector<std::string> parameters;
        splitNameAndParameters(text, name, parameters);
        EXPECT_EQ(name, expectedName) << text;
        EXPECT_EQ(parameters, expectedParameters) << text;
    }
}

TEST(Expression, Calculates)
{
    // The sign binds tighter than the power, so -2^2 is 4, and powers group from the left: 2^3^2
    // is 8^2. A function without parentheses takes just the next operand, so "sqrt 16 + 1" is 4 +
    // 1.
    const std::pair<std::string, double> good[] = {
        {"1+2*3-4/2", 5},
        {" ( 1 + 2 ) * 3 ", 9},
        {"-2^2", 4},
        {"2^3^2", 64},
        {"7%4*2", 6},
        {"--.5+1e2", 100.5},
        {"10-3-2", 5},
        {"3.0000000000000000", 3},
        {"floor(7/2)", 3},
        {"sqrt 16 + 1", 5},
        {"abs(-3)*2", 6},
        {"2*pi", 6.283185307179586},
        {"pow(2, 3) - ln(e)", 7},
        {"log 1000", 3},
        {"ncr(5,2) + fac 4", 34},
        {"npr(5,2)", 20},
        {"ceil(floor(2.5) / 4)", 1},
    };
    for (const auto& [text, value] : good) {
        // Starts off as a failure, so that success has to write the 0.
        int error = -1;
        EXPECT_DOUBLE_EQ(evaluateExpression(text, error), value) << text;
        EXPECT_EQ(error, 0) << text;
    }
    // A parser that goes one call deeper for each parenthesis would run out of stack here; the
    // text must be refused like any other.
    const std::string deep(100000, '(');
    for (const std::string& text :
         {std::string(), std::string("2 2"), std::string("(1"), std::string("x"),
          std::string("1/0"), std::string("nan"), std::string("sqrt(-1)"), std::string("floor"),
          std::string("pow(2)"), std::string("pow 2"), std::string("floors(2)"), deep}) {
        int error = 0;
        EXPECT_TRUE(std::isnan(evaluateExpression(text, error)));
        EXPECT_NE(error, 0) << text.substr(0, 10);
    }
}

}
