#pragma once

#include <cstdint>
#include <initializer_list>
#include <jni.h>
#include <memory>
#include <string>
#include <vector>

// The one road to the app's Java classes. Members are found by name and signature and remembered;
// a call that can't be made (no Java side, no such member, an object of another kind, an exception)
// does nothing and answers false, 0, "" or null.
namespace jni {

struct DeleteLocal {
    void operator()(jobject reference) const;
};
// A Java object for as long as this scope. The thread's own.
using Local = std::unique_ptr<_jobject, DeleteLocal>;
// A Java object for as long as somebody holds it, on any thread.
using Global = std::shared_ptr<_jobject>;
Global makeGlobal(jobject object);

// The calling thread's environment; null without a Java side. A thread that has none gets one.
JNIEnv* environment();

// The running activity.
constexpr const char* activityClass = "net/pellwyn/zumora/ZumoraActivity";
jobject activity();
void setActivity(jobject activity);

// An argument of a call. A text or a list of texts becomes a Java object for the call.
class Argument {
public:
    Argument(bool argument) { value.z = argument; }
    Argument(std::int8_t argument) { value.b = argument; }
    Argument(std::int32_t argument) { value.i = argument; }
    Argument(std::int64_t argument) { value.j = argument; }
    Argument(float argument) { value.f = argument; }
    Argument(double argument) { value.d = argument; }
    Argument(jobject argument) { value.l = argument; }
    Argument(const Local& argument) { value.l = argument.get(); }
    Argument(const char* text);
    Argument(const std::string& text);
    Argument(const std::vector<std::string>& texts);

    jvalue value{};

private:
    Local made;
};
using Arguments = std::initializer_list<Argument>;

// What a call has given back; the caller knows of which type it is.
class Answer {
public:
    Answer() = default;
    Answer(jvalue value, char type);

    // False when the call couldn't be made.
    bool wasMade() const { return made; }
    bool asBool() const { return value.z; }
    std::int32_t asInt() const { return value.i; }
    std::int64_t asInt64() const { return value.j; }
    float asFloat() const { return value.f; }
    double asDouble() const { return value.d; }
    std::string asText() const;
    std::vector<std::string> asTexts() const;
    jobject get() const { return object.get(); }
    Local take() { return std::move(object); }

private:
    jvalue value{};
    Local object;
    bool made = false;
};

Answer call(jobject target, const char* classPath, const char* method, const char* signature,
            Arguments arguments = {});
Answer callStatic(const char* classPath, const char* method, const char* signature,
                  Arguments arguments = {});
Answer callActivity(const char* method, const char* signature, Arguments arguments = {});
Local construct(const char* classPath, const char* signature, Arguments arguments = {});
Local readStaticField(const char* classPath, const char* field, const char* signature);
Answer readField(jobject target, const char* classPath, const char* field, const char* signature);

// Whether the object is of that class, "[Z" or an heir of it. Null is of every class.
bool isA(jobject object, const std::string& classPath);

// A Java string or an array of them as UTF-8; empty for null and every other object.
std::string textOf(jobject string);
std::vector<std::string> textsOf(jobject array);
std::vector<Global> elementsOf(jobject array);

}

// Look-ups; each is made once for each thread. Null for what isn't there, and no exception stays.
jclass getClass(JNIEnv* environment, const std::string& classPath);
jmethodID getMethod(JNIEnv* environment, const std::string& classPath, const std::string& name,
                    const std::string& signature, bool isStatic = false);
jmethodID getStaticMethod(JNIEnv* environment, const std::string& classPath,
                          const std::string& name, const std::string& signature);
jfieldID getField(JNIEnv* environment, const std::string& classPath, const std::string& name,
                  const std::string& signature, bool isStatic = false);
jfieldID getStaticField(JNIEnv* environment, const std::string& classPath, const std::string& name,
                        const std::string& signature);

// A new Java string; empty for a text that is no UTF-8.
jstring getJString(JNIEnv* environment, const char* text);
jstring getJString(JNIEnv* environment, const std::string& text);
// Java's own form, which is UTF-8 only without emoji and the like: use `jni::textOf` for whatever
// is shown, kept or sent.
std::string getString(JNIEnv* environment, jstring string);

std::string getJavaClassName(JNIEnv* environment, jobject object); // "java.util.HashMap"
std::string dottedClassName(const std::string& classPath);
double convertJniDate(JNIEnv* environment, jobject date); // seconds since 1970

std::string getStringField(const std::string& classPath, jobject object, const std::string& name);

void openContextMenu(const std::vector<std::string>& titles);
int getAppVersionCode();
jni::Local getSignInHelper();
jni::Local getFbHelper();
