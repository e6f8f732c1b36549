#pragma once

#include "base/Value.h"
#include "platform/android/Jni.h"

// A Java object as a value: texts, boxed numbers, booleans, dates (whole seconds), ArrayList and
// HashMap. Null and every other class, subclasses included, give nothing.
Value convertJniToValue(JNIEnv* environment, jobject object);

// A new Java object, a local reference of the caller's; null for nothing and for unsigned numbers
// and integer-keyed maps, which Java lacks. A list or map leaves out what is nothing.
jobject convertValueToJni(JNIEnv* environment, const Value& value);

// The same, held for as long as a scope or a call.
inline jni::Local toJava(const Value& value)
{
    return jni::Local(convertValueToJni(jni::environment(), value));
}

// Texts as an ArrayList.
inline jni::Local toJavaList(const std::vector<std::string>& texts)
{
    return toJava(ValueList(texts.begin(), texts.end()));
}

// Calls `take` with each element of a Java list or set; the element lives for the call.
template<class Take>
void forEachElement(jobject collection, const char* classPath, Take take)
{
    const jni::Local iterator
        = jni::call(collection, classPath, "iterator", "()Ljava/util/Iterator;").take();
    while (jni::call(iterator.get(), "java/util/Iterator", "hasNext", "()Z").asBool())
        take(
            jni::call(iterator.get(), "java/util/Iterator", "next", "()Ljava/lang/Object;").take());
}
