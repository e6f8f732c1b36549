/*
 * Carries the game's calls to Java and their answers back. A call finds the environment of its
 * thread, looks up the class and member in that thread's cache, compares target and arguments with
 * the signature, runs the method and clears an exception if there was one. Whatever goes wrong on
 * this path is answered with an empty result, mostly with a line in the log, so callers needn't
 * handle Java errors. The virtual machine arrives in JNI_OnLoad and the activity through
 * setActivity; before that, calls to them do nothing.
 */
#include "platform/android/Jni.h"

#include "base/Log.h"
#include "base/Strings.h"
#include "base/Utf8.h"

#include <algorithm>
#include <atomic>
#include <unordered_map>

namespace {

// Atomic because any thread may ask for its environment. While it is null, environment() gives
// null.
std::atomic<JavaVM*> machine = nullptr;
// A global reference, or null before the first activity. It has no lock of its own: nativeOnCreate
// replaces it under the lock that each game turn holds.
jobject runningActivity = nullptr;

// Gives a thread of the game's own its environment, and takes it back when the thread ends.
class Attachment {
public:
    Attachment()
    {
        void* attached = nullptr;
        // As a daemon, the thread doesn't hold up the virtual machine when that shuts down.
        if (machine.load()->AttachCurrentThreadAsDaemon(&attached, nullptr) == JNI_OK)
            environment = static_cast<JNIEnv*>(attached);
    }
    ~Attachment()
    {
        if (environment)
            machine.load()->DetachCurrentThread();
    }
    Attachment(const Attachment&) = delete;
    Attachment& operator=(const Attachment&) = delete;

    JNIEnv* environment = nullptr;
};

// What this thread has found. Ids and class references stay good for the whole process.
thread_local std::unordered_map<std::string, jclass> classes;
// One cache for each thread, so lookups need no lock. The keys come from memberKey.
thread_local std::unordered_map<std::string, jmethodID> methods;
thread_local std::unordered_map<std::string, jfieldID> fields;

std::string memberKey(const std::string& classPath, const std::string& name,
                      const std::string& signature)
{
    // For example "java/util/Date::getTime()J". The signature is part of the key because overloads
    // share a name.
    return classPath + "::" + name + signature;
}

// Looks in the cache first and asks Java only for what is new. `find` gets the class and returns
// the id or null. Failures aren't remembered, so a missing member is searched for again at each
// call.
template<class Id, class Find>
Id findMember(std::unordered_map<std::string, Id>& known, JNIEnv* environment,
              const std::string& classPath, const std::string& name, const std::string& signature,
              Find find)
{
    const std::string key = memberKey(classPath, name, signature);
    if (const auto found = known.find(key); found != known.end())
        return found->second;
    const jclass type = getClass(environment, classPath);
    const Id id = type ? find(type) : nullptr;
    if (id)
        known.emplace(key, id);
    else
        environment->ExceptionClear();
    // The failed lookup left an exception pending, such as NoSuchMethodError. It is cleared above
    // because hardly any JNI function may be called while one is pending.
    return id;
}

void reportMissing(const char* classPath, const char* name, const char* signature)
{
    logLine("No such Java member: " + memberKey(classPath, name, signature));
}

// Java itself doesn't look: a text in the place of a date would end the process. What the backend
// answers can be of any kind.
bool isOfKind(JNIEnv* environment, jobject object, const std::string& classPath)
{
    // Null passes, since JNI counts it as an instance of any class. That lets null arguments
    // through, and static calls, which have no target.
    if (jni::isA(object, classPath))
        return true;
    logLine(getJavaClassName(environment, object) + " came in place of "
            + dottedClassName(classPath));
    return false;
}

// Reads the parameters of a signature such as "(ILjava/util/Map;[Z)V".
bool areOfKind(JNIEnv* environment, jni::Arguments arguments, std::string_view signature)
{
    // Drops the opening bracket; each argument then cuts its own type off the front. There must be
    // as many arguments as the signature has parameters, in the same order.
    signature.remove_prefix(1);
    return std::ranges::all_of(arguments, [&](const jni::Argument& argument) {
        const std::size_t kind = signature.find_first_not_of('[');
        // For the example above the types are "I", "Ljava/util/Map;" and "[Z". A class name ends
        // at its semicolon, a primitive is one letter, and the brackets of an array stay in front.
        const std::size_t end = signature[kind] == 'L' ? signature.find(';') : kind;
        const std::string type(signature.substr(0, end + 1));
        signature.remove_prefix(end + 1);
        const bool isClass = type.front() == 'L';
        // A primitive has nothing to check. A class loses its "L" and ";" and becomes
        // "java/util/Map", while an array such as "[Z" is already the name that FindClass takes.
        return type.size() == 1
            || isOfKind(environment, argument.value.l,
                        isClass ? type.substr(1, type.size() - 2) : type);
    });
}

// What an exception says may belong to a player; its class doesn't.
bool hasFailed(JNIEnv* environment, const char* classPath, const char* name)
{
    const jni::Local exception(environment->ExceptionOccurred());
    if (!exception)
        return false;
    // Cleared before the class name is read, because that calls Java again.
    environment->ExceptionClear();
    logLine(std::string(classPath) + "::" + name + " failed with "
            + getJavaClassName(environment, exception.get()));
    return true;
}

// The values are bare copies: references among them still belong to the arguments, which must live
// until the call is over.
std::vector<jvalue> valuesOf(jni::Arguments arguments)
{
    std::vector<jvalue> values;
    for (const jni::Argument& argument : arguments)
        values.push_back(argument.value);
    values.emplace_back(); // so that there is an address without arguments
    return values;
}

// "Z" of "(I)Z".
char resultType(const char* signature)
{
    const std::string_view whole = signature;
    // One letter is enough: a method that returns "[Ljava/lang/String;" gives '[', which is
    // treated as an object.
    return whole[whole.rfind(')') + 1];
}

// Without a target the method is the class's own.
jvalue callMethod(JNIEnv* environment, jobject target, jclass type, jmethodID method, char result,
                  const jvalue* arguments)
{
    // Picks the instance or the static variant of a JNI function. The variants ending in A take an
    // array of jvalue, so any number of arguments goes the same way.
    const auto run = [&](auto ofObject, auto ofClass) {
        return target ? (environment->*ofObject)(target, method, arguments)
                      : (environment->*ofClass)(type, method, arguments);
    };
    using Java = JNIEnv;
    // Zeroed, so a void method leaves a defined value.
    jvalue answer{};
    switch (result) {
    case 'V': run(&Java::CallVoidMethodA, &Java::CallStaticVoidMethodA); break;
    case 'Z': answer.z = run(&Java::CallBooleanMethodA, &Java::CallStaticBooleanMethodA); break;
    // Widened into the int member, because the reader of java.lang.Byte takes its answer as an
    // int.
    case 'B': answer.i = run(&Java::CallByteMethodA, &Java::CallStaticByteMethodA); break;
    case 'I': answer.i = run(&Java::CallIntMethodA, &Java::CallStaticIntMethodA); break;
    case 'J': answer.j = run(&Java::CallLongMethodA, &Java::CallStaticLongMethodA); break;
    case 'F': answer.f = run(&Java::CallFloatMethodA, &Java::CallStaticFloatMethodA); break;
    case 'D': answer.d = run(&Java::CallDoubleMethodA, &Java::CallStaticDoubleMethodA); break;
    default: answer.l = run(&Java::CallObjectMethodA, &Java::CallStaticObjectMethodA);
    }
    return answer;
}

// The common path of instance and static calls; a null target means static. The order matters: the
// id is found first, then the kinds are checked, and only then does Java run, since JNI itself
// doesn't verify what it is given.
jni::Answer callMember(JNIEnv* environment, jobject target, const char* classPath,
                       const char* method, const char* signature, jni::Arguments arguments)
{
    const jmethodID id = getMethod(environment, classPath, method, signature, !target);
    if (!id) {
        reportMissing(classPath, method, signature);
        return {};
    }
    if (!isOfKind(environment, target, classPath) || !areOfKind(environment, arguments, signature))
        return {};
    const char type = resultType(signature);
    const jclass owner = target ? nullptr : getClass(environment, classPath);
    // The vector of values is a temporary that lives until the end of this statement, long enough
    // for the call.
    const jvalue answer
        = callMethod(environment, target, owner, id, type, valuesOf(arguments).data());
    // After an exception the returned value means nothing, so it is dropped.
    return hasFailed(environment, classPath, method) ? jni::Answer() : jni::Answer(answer, type);
}

}

// Java calls this when it loads the library. The result names the JNI version that the code needs,
// the same one that environment() asks for.
extern "C" JNIEXPORT jint JNI_OnLoad(JavaVM* loadedBy, void*)
{
    machine = loadedBy;
    return JNI_VERSION_1_6;
}

namespace jni {

// Local references belong to the thread that made them, so a Local has to be destroyed there.
// makeGlobal is for what must go further.
void DeleteLocal::operator()(jobject reference) const
{
    if (JNIEnv* const here = environment())
        here->DeleteLocalRef(reference);
}

Global makeGlobal(jobject object)
{
    if (!object)
        return nullptr;
    // The deleter asks for the environment at the time it runs, so the reference may be dropped on
    // another thread than the one that made it.
    return {environment()->NewGlobalRef(object), [](jobject reference) {
                if (reference)
                    environment()->DeleteGlobalRef(reference);
            }};
}

JNIEnv* environment()
{
    if (!machine)
        return nullptr;
    void* known = nullptr;
    // Succeeds on Java's own threads and on those already attached. They never reach the
    // attachment below and so aren't detached by it.
    if (machine.load()->GetEnv(&known, JNI_VERSION_1_6) == JNI_OK)
        return static_cast<JNIEnv*>(known);
    // Made at this thread's first request and destroyed with the thread. If attaching failed, the
    // thread gets null from then on.
    thread_local const Attachment attachment;
    return attachment.environment;
}

jobject activity() { return runningActivity; }

void setActivity(jobject activity)
{
    JNIEnv* const here = environment();
    // A second report of the same activity changes nothing. IsSameObject is needed because two
    // references to one object can differ as pointers.
    if (here->IsSameObject(runningActivity, activity))
        return;
    here->DeleteGlobalRef(runningActivity);
    // The parameter is valid only during the native call, so a global reference is kept.
    runningActivity = here->NewGlobalRef(activity);
}

// `made` owns the Java string and `value` only points to it, so the argument must outlive the call
// it is passed to.
Argument::Argument(const char* text): made(getJString(environment(), text))
{
    value.l = made.get();
}

Argument::Argument(const std::string& text): Argument(text.c_str()) {}

Argument::Argument(const std::vector<std::string>& texts)
{
    JNIEnv* const here = environment();
    if (!here)
        return;
    const auto count = static_cast<jsize>(texts.size());
    const jobjectArray array
        = here->NewObjectArray(count, getClass(here, "java/lang/String"), nullptr);
    // Owned before it is filled; `value` borrows the same reference.
    made.reset(array);
    value.l = array;
    for (jsize index = 0; index < count; ++index) {
        // Released in each round: the array holds the text from then on, and a long list doesn't
        // use up local references.
        const Local text(getJString(here, texts[static_cast<std::size_t>(index)]));
        here->SetObjectArrayElement(array, index, text.get());
    }
}

// Only for an object or array is value.l a reference that has to be owned. For a number the same
// bytes aren't a pointer and must not be deleted.
Answer::Answer(jvalue value, char type)
    : value(value), object(type == 'L' || type == '[' ? value.l : nullptr), made(true)
{
}

std::string Answer::asText() const { return textOf(object.get()); }

std::vector<std::string> Answer::asTexts() const { return textsOf(object.get()); }

Answer call(jobject target, const char* classPath, const char* method, const char* signature,
            Arguments arguments)
{
    JNIEnv* const here = environment();
    // A null target ends here, because callMember would take it for a static call.
    return here && target ? callMember(here, target, classPath, method, signature, arguments)
                          : Answer();
}

Answer callStatic(const char* classPath, const char* method, const char* signature,
                  Arguments arguments)
{
    JNIEnv* const here = environment();
    return here ? callMember(here, nullptr, classPath, method, signature, arguments) : Answer();
}

Answer callActivity(const char* method, const char* signature, Arguments arguments)
{
    // Before the first setActivity the target is null, and the answer is empty.
    return call(activity(), activityClass, method, signature, arguments);
}

Local construct(const char* classPath, const char* signature, Arguments arguments)
{
    JNIEnv* const here = environment();
    if (!here)
        return nullptr;
    // "<init>" is JNI's name for a constructor, whose signature returns void, as in "(I)V".
    const jmethodID id = getMethod(here, classPath, "<init>", signature);
    if (!id) {
        reportMissing(classPath, "<init>", signature);
        return nullptr;
    }
    if (!areOfKind(here, arguments, signature))
        return nullptr;
    Local object(here->NewObjectA(getClass(here, classPath), id, valuesOf(arguments).data()));
    // Also asked when the object is null, so that no exception stays pending.
    return hasFailed(here, classPath, "<init>") ? nullptr : std::move(object);
}

Answer readField(jobject target, const char* classPath, const char* field, const char* signature)
{
    JNIEnv* const here = environment();
    if (!here || !target)
        return {};
    const jfieldID id = getField(here, classPath, field, signature);
    if (!id) {
        reportMissing(classPath, field, signature);
        return {};
    }
    if (!isOfKind(here, target, classPath))
        return {};
    jvalue result{};
    // Covers boolean, int and long; everything else is read as an object, so a field of another
    // primitive type needs its own case first.
    switch (*signature) {
    case 'Z': result.z = here->GetBooleanField(target, id); break;
    case 'I': result.i = here->GetIntField(target, id); break;
    case 'J': result.j = here->GetLongField(target, id); break;
    default: result.l = here->GetObjectField(target, id);
    }
    // The first letter of the signature tells Answer whether it holds a reference.
    return {result, *signature};
}

Local readStaticField(const char* classPath, const char* field, const char* signature)
{
    JNIEnv* const here = environment();
    if (!here)
        return nullptr;
    const jfieldID id = getStaticField(here, classPath, field, signature);
    if (!id) {
        reportMissing(classPath, field, signature);
        return nullptr;
    }
    // Reads an object whatever the signature says, so it suits only fields of a class or array
    // type.
    return Local(here->GetStaticObjectField(getClass(here, classPath), id));
}

bool isA(jobject object, const std::string& classPath)
{
    JNIEnv* const here = environment();
    const jclass type = here ? getClass(here, classPath) : nullptr;
    // False without an environment or when the class isn't found, but true for null, which is why
    // textOf and elementsOf test for null themselves.
    return type && here->IsInstanceOf(object, type);
}

std::string textOf(jobject string)
{
    if (!string || !isA(string, "java/lang/String"))
        return {};
    JNIEnv* const here = environment();
    const auto source = static_cast<jstring>(string);
    // The length counts UTF-16 units, not characters. The region is copied into this buffer, so
    // there is nothing to release.
    std::u16string units(static_cast<std::size_t>(here->GetStringLength(source)), u'\0');
    here->GetStringRegion(source, 0, static_cast<jsize>(units.size()),
                          reinterpret_cast<jchar*>(units.data()));

    std::string text;
    for (std::size_t index = 0; index < units.size(); ++index) {
        char32_t character = units[index];
        // 0 at the end, which is no second half, so a lone first half there becomes the
        // replacement character.
        const char32_t next = index + 1 < units.size() ? units[index + 1] : 0;
        if (character >= 0xd800 && character < 0xdc00 && next >= 0xdc00 && next < 0xe000) {
            // 0xd83d and 0xde00 give 0x10000 + (0x3d << 10) + 0x200 = 0x1f600. Both units are used
            // up, hence the extra step.
            character = 0x10000 + ((character - 0xd800) << 10) + (next - 0xdc00);
            ++index;
        } else if (character >= 0xd800 && character < 0xe000) {
            character = 0xfffd; // half of a pair is no character
        }
        appendCharacter(text, character);
    }
    return text;
}

std::vector<std::string> textsOf(jobject array)
{
    std::vector<std::string> texts;
    // An element that isn't a String becomes an empty text, so the positions match the array's.
    for (const Global& element : elementsOf(array))
        texts.push_back(textOf(element.get()));
    return texts;
}

std::vector<Global> elementsOf(jobject array)
{
    // A String array passes as an array of objects, but an int array doesn't and gives an empty
    // list.
    if (!array || !isA(array, "[Ljava/lang/Object;"))
        return {};
    JNIEnv* const here = environment();
    const auto source = static_cast<jobjectArray>(array);
    std::vector<Global> elements;
    // Each local reference is exchanged for a global one at once, so the elements outlast the
    // current frame and can go to another thread.
    for (jsize index = 0; index < here->GetArrayLength(source); ++index)
        elements.push_back(makeGlobal(Local(here->GetObjectArrayElement(source, index)).get()));
    return elements;
}

}

jclass getClass(JNIEnv* environment, const std::string& classPath)
{
    if (const auto known = classes.find(classPath); known != classes.end())
        return known->second;
    const jni::Local found(environment->FindClass(classPath.c_str()));
    if (!found) {
        environment->ExceptionClear();
        return nullptr;
    }
    // FindClass gives a local reference, which would be invalid in later calls; the cache needs a
    // global one.
    const auto type = static_cast<jclass>(environment->NewGlobalRef(found.get()));
    classes.emplace(classPath, type);
    return type;
}

jmethodID getMethod(JNIEnv* environment, const std::string& classPath, const std::string& name,
                    const std::string& signature, bool isStatic)
{
    const auto find = [&](jclass type) {
        // JNI keeps static and instance methods apart: asking with the wrong function finds
        // nothing.
        return isStatic ? environment->GetStaticMethodID(type, name.c_str(), signature.c_str())
                        : environment->GetMethodID(type, name.c_str(), signature.c_str());
    };
    return findMember(methods, environment, classPath, name, signature, find);
}

jmethodID getStaticMethod(JNIEnv* environment, const std::string& classPath,
                          const std::string& name, const std::string& signature)
{
    return getMethod(environment, classPath, name, signature, true);
}

jfieldID getField(JNIEnv* environment, const std::string& classPath, const std::string& name,
                  const std::string& signature, bool isStatic)
{
    const auto find = [&](jclass type) {
        return isStatic ? environment->GetStaticFieldID(type, name.c_str(), signature.c_str())
                        : environment->GetFieldID(type, name.c_str(), signature.c_str());
    };
    // Fields have a cache of their own, as their ids are of another type.
    return findMember(fields, environment, classPath, name, signature, find);
}

jfieldID getStaticField(JNIEnv* environment, const std::string& classPath, const std::string& name,
                        const std::string& signature)
{
    return getField(environment, classPath, name, signature, true);
}

jstring getJString(JNIEnv* environment, const char* text)
{
    // Null becomes the empty Java string, not a null reference.
    return getJString(environment, std::string(text ? text : ""));
}

jstring getJString(JNIEnv* environment, const std::string& text)
{
    if (!environment)
        return nullptr;
    std::u16string units;
    for (std::string_view rest = text; !rest.empty();) {
        const auto character = takeCharacter(rest);
        if (!character) {
            // One malformed place discards the whole text, and Java gets an empty string rather
            // than half of it.
            units.clear();
            break;
        }
        if (*character < 0x10000) {
            units += static_cast<char16_t>(*character);
        } else {
            // The reverse of textOf: 0x1f600 less 0x10000 is 0xf600, whose upper bits give 0xd83d
            // and whose lower ten give 0xde00.
            units += static_cast<char16_t>(0xd800 + ((*character - 0x10000) >> 10));
            units += static_cast<char16_t>(0xdc00 + (*character & 0x3ff));
        }
    }
    // NewStringUTF would expect Java's modified UTF-8, which writes characters above 0xffff
    // differently, so the units are made here.
    return environment->NewString(reinterpret_cast<const jchar*>(units.data()),
                                  static_cast<jsize>(units.size()));
}

// Returns Java's modified UTF-8, where a character above 0xffff takes two groups of three bytes.
// textOf joins such a pair into one character.
std::string getString(JNIEnv* environment, jstring string)
{
    if (!string)
        return {};
    const char* const characters = environment->GetStringUTFChars(string, nullptr);
    std::string text = characters ? characters : "";
    environment->ReleaseStringUTFChars(string, characters);
    return text;
}

std::string getJavaClassName(JNIEnv* environment, jobject object)
{
    if (!object)
        return {};
    const jni::Local type(environment->GetObjectClass(object));
    // The name has dots, as in "java.util.HashMap", and is that of the object's actual class, not
    // of a base class or interface.
    return jni::call(type.get(), "java/lang/Class", "getName", "()Ljava/lang/String;").asText();
}

std::string dottedClassName(const std::string& classPath)
{
    return stringByReplacingOccurrencesOfString(classPath, "/", ".");
}

double convertJniDate(JNIEnv*, jobject date)
{
    const std::int64_t milliseconds = jni::call(date, "java/util/Date", "getTime", "()J").asInt64();
    // Divides as a double and so keeps the milliseconds: 1500 gives 1.5.
    return static_cast<double>(milliseconds) / 1000.0;
}

std::string getStringField(const std::string& classPath, jobject object, const std::string& name)
{
    return jni::readField(object, classPath.c_str(), name.c_str(), "Ljava/lang/String;").asText();
}

void openContextMenu(const std::vector<std::string>& titles)
{
    // The braces make the whole list one argument, a String array.
    jni::callActivity("openContextMenu", "([Ljava/lang/String;)V", {titles});
}

int getAppVersionCode()
{
    return jni::readField(jni::activity(), jni::activityClass, "versionCode", "I").asInt();
}

// The caller owns the local reference and has to use it on this thread. It is null when there is
// no activity; getFbHelper works the same way.
jni::Local getSignInHelper()
{
    return jni::readField(jni::activity(), jni::activityClass, "signInHelper",
                          "Lnet/pellwyn/zumora/SignInHelper;")
        .take();
}

jni::Local getFbHelper()
{
    return jni::readField(jni::activity(), jni::activityClass, "fbHelper",
                          "Lnet/pellwyn/zumora/FbHelper;")
        .take();
}
