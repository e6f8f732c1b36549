/*
 * Checks what becomes of values and objects that cross between C++ and Java: which come back
 * unchanged, which turn into nothing, and that a failed lookup or call leaves the next one
 * working. The JNI work runs inside turn(), where the results are mostly compared at once. Only
 * the save answers later through a callback, so its test settles before it looks.
 */
#include "platform/android/JavaValues.h"

#include "tests/phone/OnPhone.h"

namespace {

using JavaValues = OnPhone;

Value thereAndBack(const Value& value)
{
    JNIEnv* const java = jni::environment();
    // The Local lives to the end of the statement, so the Java object is still held while it is
    // converted back.
    return convertJniToValue(java, jni::Local(convertValueToJni(java, value)).get());
}

}

TEST_F(JavaValues, ComeBackFromJavaAsTheyWent)
{
    const std::int64_t large = std::int64_t{1} << 40;
    const ValueMap nested{{"list", ValueList{ValueMap{{"deep", 1}}, ValueList(), ValueMap()}}};
    // The two differ where something is lost on the way: 200 comes back as 200 - 256 = -56, dates
    // are cut towards zero, so -1.5 gives -1 and not -2, and entries without a value drop out of
    // lists and maps.
    const struct {
        Value there;
        Value back;
    } cases[] = {
        {Value(), Value()},
        {true, true},
        {-5, -5},
        {large, large},
        {std::int64_t{5}, std::int64_t{5}},
        {1.5f, 1.5f},
        {0.1, 0.1},
        {"", ""},
        {"Zoë \U0001F600", "Zoë \U0001F600"},
        {"\xff no text", ""},
        {std::uint8_t{200}, -56}, // Java's bytes have a sign
        {DateTime{1.999}, DateTime{1}},
        {DateTime{-1.5}, DateTime{-1}},
        {std::uint32_t{5}, Value()}, // Java has none
        {ValueList{"a", Value(), 3}, ValueList{"a", 3}},
        {ValueMap{{"a", Value()}, {"b", 1}}, ValueMap{{"b", 1}}},
        {nested, nested},
    };
    turn([&cases] {
        for (const auto& test : cases)
            EXPECT_EQ(thereAndBack(test.there), test.back)
                << static_cast<int>(test.there.kind()) << " " << test.there.asString();
    });
}

TEST_F(JavaValues, OfOtherClassesAreNothing)
{
    turn([] {
        JNIEnv* const java = jni::environment();
        // The first two are a Map and a List in Java, yet they give nothing as well: implementing
        // the interface is not enough.
        for (const char* type :
             {"java/util/LinkedHashMap", "java/util/LinkedList", "java/lang/Object"})
            EXPECT_TRUE(convertJniToValue(java, jni::construct(type, "()V").get()).isNone())
                << type;
    });
}

TEST_F(JavaValues, AMissingMemberDoesNothingAndLeavesNoExceptionBehind)
{
    turn([] {
        JNIEnv* const java = jni::environment();
        // The method exists but returns an int, so asking for a long finds nothing. JNI raises an
        // exception for each of these misses, and one left pending would spoil the calls that
        // follow.
        EXPECT_FALSE(getMethod(java, "java/lang/String", "length", "()J"));
        EXPECT_FALSE(getMethod(java, "no/such/Class", "length", "()I"));
        EXPECT_FALSE(getField(java, "java/lang/String", "length", "I"));
        EXPECT_FALSE(java->ExceptionCheck());
        EXPECT_EQ(jni::call(jni::Local(getJString(java, "abc")).get(), "java/lang/String", "length",
                            "()I")
                      .asInt(),
                  3);
    });
}

// The backend answers with whatever it likes.
TEST_F(JavaValues, AnObjectOfAnotherKindIsNothingToWhoeverWantsItsOwn)
{
    // Starts as true, so only a callback that reports a failure can make the last check pass.
    bool wasSaved = true;
    turn([&wasSaved] {
        const jni::Local text = toJava("tomorrow");
        const jni::Local number = toJava(5);
        EXPECT_EQ(parse_AsDate(text.get()), 0);
        EXPECT_EQ(parse_GetObjectId(text.get()), "");
        EXPECT_TRUE(parse_GetValue(number.get(), "coins").isNone());
        EXPECT_TRUE(parse_AsVector(number.get()).empty());
        EXPECT_EQ(jni::textOf(number.get()), "");
        EXPECT_TRUE(jni::elementsOf(text.get()).empty());
        EXPECT_EQ(getStringField("net/pellwyn/zumora/IAPProduct", text.get(), "sku"), "");
        parse_SaveEventually(text.get(), [&wasSaved](bool saved, auto) { wasSaved = saved; });
    });
    settle();
    EXPECT_FALSE(wasSaved);
}

TEST_F(JavaValues, AnExceptionEndsOnlyTheCallThatThrewIt)
{
    turn([] {
        const jni::Local text(getJString(jni::environment(), "abc"));
        const auto from = [&text](int start) {
            return jni::call(text.get(), "java/lang/String", "substring", "(I)Ljava/lang/String;",
                             {start})
                .asText();
        };
        // Java throws for a start of 10 in a text of three letters. The same object must then
        // still answer the next call.
        EXPECT_EQ(from(10), "");
        EXPECT_EQ(from(1), "bc");
    });
}
