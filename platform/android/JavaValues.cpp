/*
 * Converts between the game's Value and Java objects, in both directions and to any depth. Reading
 * picks a function by the object's exact class name; writing switches on the kind of the value.
 * Lists and maps call the two conversions again for their contents, so containers that contain
 * themselves would never end. References made on the way are released element by element, and only
 * the finished object is passed to the caller.
 */
#include "platform/android/JavaValues.h"

#include <functional>

namespace {

using Reader = Value (*)(jobject);

Value readList(jobject object)
{
    ValueList list;
    forEachElement(object, "java/util/ArrayList", [&list](const jni::Local& element) {
        // An element that can't be converted is kept as an empty value, so the positions stay the
        // same as in Java.
        list.push_back(convertJniToValue(jni::environment(), element.get()));
    });
    return list;
}

Value readMap(jobject object)
{
    // The interface, not the class of HashMap's own entries, because the kind check accepts
    // whatever implements it.
    constexpr const char* entryClass = "java/util/Map$Entry";
    const jni::Local entries
        = jni::call(object, "java/util/HashMap", "entrySet", "()Ljava/util/Set;").take();
    ValueMap map;
    forEachElement(entries.get(), "java/util/Set", [&map](const jni::Local& entry) {
        // Keys are read as texts; one that isn't a String becomes the empty text.
        const std::string key
            = jni::call(entry.get(), entryClass, "getKey", "()Ljava/lang/Object;").asText();
        const jni::Local value
            = jni::call(entry.get(), entryClass, "getValue", "()Ljava/lang/Object;").take();
        map.insert_or_assign(key, convertJniToValue(jni::environment(), value.get()));
    });
    return map;
}

Value readDate(jobject object)
{
    const std::int64_t milliseconds
        = jni::call(object, "java/util/Date", "getTime", "()J").asInt64();
    // The integer division comes before the cast and drops the fraction: 1999 milliseconds become
    // 1 second. convertJniDate keeps it and gives 1.999.
    return DateTime{static_cast<double>(milliseconds / 1000)};
}

const std::unordered_map<std::string, Reader>& readers()
{
    // The keys have dots, as Class.getName returns them, whereas the JNI calls take slashes. A
    // LinkedHashMap isn't found here although it is a HashMap.
    static const std::unordered_map<std::string, Reader> byClass{
        {"java.lang.String", [](jobject text) { return Value(jni::textOf(text)); }},
        {"java.util.ArrayList", readList},
        {"java.util.HashMap", readMap},
        {"java.lang.Boolean",
         [](jobject boxed) {
             return Value(jni::call(boxed, "java/lang/Boolean", "booleanValue", "()Z").asBool());
         }},
        {"java.lang.Byte",
         [](jobject boxed) {
             return Value(jni::call(boxed, "java/lang/Byte", "byteValue", "()B").asInt());
         }},
        {"java.lang.Double",
         [](jobject boxed) {
             return Value(jni::call(boxed, "java/lang/Double", "doubleValue", "()D").asDouble());
         }},
        {"java.lang.Long",
         [](jobject boxed) {
             return Value(jni::call(boxed, "java/lang/Long", "longValue", "()J").asInt64());
         }},
        {"java.lang.Float",
         [](jobject boxed) {
             return Value(jni::call(boxed, "java/lang/Float", "floatValue", "()F").asFloat());
         }},
        {"java.lang.Integer",
         [](jobject boxed) {
             return Value(jni::call(boxed, "java/lang/Integer", "intValue", "()I").asInt());
         }},
        {"java.util.Date", readDate},
    };
    return byClass;
}

jobject makeList(JNIEnv* environment, const ValueList& list)
{
    jni::Local made = jni::construct("java/util/ArrayList", "()V");
    for (const Value& value : list) {
        // Skipping shortens the list: of 1, nothing, 3 Java gets two elements, with 3 at index 1.
        if (value.isNone())
            continue;
        // Released at the end of each round, so a long list doesn't fill the table of local
        // references.
        const jni::Local element(convertValueToJni(environment, value));
        jni::call(made.get(), "java/util/ArrayList", "add", "(Ljava/lang/Object;)Z", {element});
    }
    // Gives up ownership: from here on the caller has to delete the local reference.
    return made.release();
}

jobject makeMap(JNIEnv* environment, const ValueMap& map)
{
    jni::Local made = jni::construct("java/util/HashMap", "()V");
    for (const auto& [key, value] : map) {
        if (value.isNone())
            continue;
        const jni::Local element(convertValueToJni(environment, value));
        jni::call(made.get(), "java/util/HashMap", "put",
                  "(Ljava/lang/Object;Ljava/lang/Object;)Ljava/lang/Object;", {key, element});
    }
    return made.release();
}

}

Value convertJniToValue(JNIEnv* environment, jobject object)
{
    // A null object has an empty class name, which matches no reader and so gives an empty value.
    const auto reader = readers().find(getJavaClassName(environment, object));
    return reader == readers().end() ? Value() : reader->second(object);
}

jobject convertValueToJni(JNIEnv* environment, const Value& value)
{
    using Kind = Value::Kind;
    const auto box = [](const char* classPath, const char* signature, jni::Argument content) {
        return jni::construct(classPath, signature, {std::move(content)}).release();
    };
    switch (value.kind()) {
    // Java's byte is signed: 200 arrives there as -56.
    case Kind::Byte: return box("java/lang/Byte", "(B)V", static_cast<std::int8_t>(value.asByte()));
    case Kind::Integer: return box("java/lang/Integer", "(I)V", value.asInt());
    case Kind::Int64: return box("java/lang/Long", "(J)V", value.asInt64());
    case Kind::Float: return box("java/lang/Float", "(F)V", value.asFloat());
    case Kind::Double: return box("java/lang/Double", "(D)V", value.asDouble());
    case Kind::Date:
        // Value holds seconds and Java wants whole milliseconds, so 1.5 becomes 1500.
        return box("java/util/Date", "(J)V", Value(value.asDouble() * 1000.0).asInt64());
    case Kind::Boolean: return box("java/lang/Boolean", "(Z)V", value.asBool());
    case Kind::String: return getJString(environment, value.asString());
    case Kind::List: return makeList(environment, value.asList());
    case Kind::Map: return makeMap(environment, value.asMap());
    // These have no counterpart here and end in null. They are listed rather than covered by a
    // default, so that a compiler can warn when a new kind is forgotten.
    case Kind::None:
    case Kind::Unsigned:
    case Kind::IntMap: break;
    }
    return nullptr;
}
