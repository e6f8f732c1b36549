/*
 * Brings the backend's answers from Java back to the completions that wait for them. Each native
 * entry point picks the table for its kind of request and passes on the id that went out with it.
 * The `answer` overloads secure the Java objects and post the rest, so errors are read and
 * completions run in the posted function. That function gives the table the id, the result and the
 * error, which is null on success.
 */
#include "platform/android/BackendRequests.h"

// The tables keep this object's address, so it has to live as long as they do.
const ParseError noConnection{100, "Parse", "There is no connection", {}};

namespace {

using Results = BackendRequests::Results;
using Answers = BackendRequests::Answers;
using Lists = BackendRequests::Lists;

// The entry points run on Java's threads: they only take hold of the objects.

void answer(Results& table, jint id, jboolean succeeded, jobject exception)
{
    // The capture is made here, before Java's call returns and its local references end; a global
    // reference stays valid on the other thread. The error is a temporary, so its pointer holds
    // only while the completion runs.
    stage::post([&table, id, succeeded, exception = jni::makeGlobal(exception)] {
        table.answer(id, succeeded, getParseError(exception.get()).get());
    });
}

void answer(Answers& table, jint id, jobject object, jobject exception)
{
    stage::post(
        [&table, id, object = jni::makeGlobal(object), exception = jni::makeGlobal(exception)] {
            // The closure owns the object, so the handle ends with it unless the completion takes
            // one of its own.
            table.answer(id, object.get(), getParseError(exception.get()).get());
        });
}

void answer(Lists& table, jint id, jobjectArray objects, jobject exception)
{
    stage::post(
        [&table, id, objects = jni::elementsOf(objects), exception = jni::makeGlobal(exception)] {
            // These are borrowed handles: `objects` owns the references and has to outlive the
            // call to the table.
            std::vector<ParseHandle> handles;
            for (const jni::Global& object : objects)
                handles.push_back(object.get());
            table.answer(id, handles, getParseError(exception.get()).get());
        });
}

}

int getParseCallbackId()
{
    // One counter for every table, made at first use, so it is ready whenever the first request
    // asks.
    static CallbackIds ids;
    return ids.next();
}

// Never destroyed: at the end of the process the completions' nodes have lost their stage.
BackendRequests& backendRequests()
{
    // Posted answers hold references to these tables, which this lifetime keeps valid.
    static auto& requests = *new BackendRequests;
    return requests;
}

std::unique_ptr<ParseError> getParseError(ParseHandle exception)
{
    constexpr const char* type = "com/parse/ParseException";
    if (!exception)
        return nullptr;
    // Only the code and the message come from Java; the domain is fixed and the user info stays
    // empty. The object must be a ParseException, because the methods are looked up in that class.
    return std::make_unique<ParseError>(ParseError{
        jni::call(exception, type, "getCode", "()I").asInt(),
        "Parse",
        jni::call(exception, type, "getMessage", "()Ljava/lang/String;").asText(),
        {},
    });
}

extern "C" {

// The JVM finds these functions by name, made of package, class and method. Renaming either side
// alone breaks the link, and the compiler doesn't notice.
JNIEXPORT void JNICALL Java_net_pellwyn_zumora_ZumoraActivity_parseCallbackLogInAsGuest(
    JNIEnv*, jobject, jint id, jboolean succeeded, jobject exception)
{
    answer(backendRequests().callbackLoginAsGuest, id, succeeded, exception);
}

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_ZumoraActivity_parseCallbackBecome(
    JNIEnv*, jobject, jint id, jboolean succeeded, jobject exception)
{
    answer(backendRequests().callbackBecome, id, succeeded, exception);
}

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_ZumoraActivity_parseCallbackLoginWithFacebook(
    JNIEnv*, jobject, jint id, jboolean succeeded, jobject exception)
{
    answer(backendRequests().callbackLoginWithFacebook, id, succeeded, exception);
}

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_ZumoraActivity_parseCallbackLinkUser(
    JNIEnv*, jobject, jint id, jboolean succeeded, jobject exception)
{
    answer(backendRequests().callbackLinkUser, id, succeeded, exception);
}

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_ZumoraActivity_parseCallbackSaveEventually(
    JNIEnv*, jobject, jint id, jboolean succeeded, jobject exception)
{
    answer(backendRequests().callbackSaveEventually, id, succeeded, exception);
}

// Requests for objects come without a success flag: a null exception is what stands for success.
JNIEXPORT void JNICALL Java_net_pellwyn_zumora_ZumoraActivity_parseCallbackCallFunc(
    JNIEnv*, jobject, jint id, jobject result, jobject exception)
{
    answer(backendRequests().callbackCallFunc, id, result, exception);
}

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_ZumoraActivity_parseCallbackQueryCurrentUser(
    JNIEnv*, jobject, jint id, jobject user, jobject exception)
{
    answer(backendRequests().callbackQueryCurrentUser, id, user, exception);
}

// Has the same shape as its neighbours, but its own table: an id is looked up only among the
// questions of its kind.
JNIEXPORT void JNICALL
Java_net_pellwyn_zumora_ZumoraActivity_parseCallbackGetObjectInBackgroundWithId(JNIEnv*, jobject,
                                                                                jint id,
                                                                                jobject object,
                                                                                jobject exception)
{
    answer(backendRequests().callbackGetObjectInBackgroundWithId, id, object, exception);
}

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_ZumoraActivity_parseCallbackFetchInBackground(
    JNIEnv*, jobject, jint id, jobject object, jobject exception)
{
    answer(backendRequests().callbackFetchInBackground, id, object, exception);
}

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_ZumoraActivity_parseCallbackFindObjects(
    JNIEnv*, jobject, jint id, jobjectArray objects, jobject exception)
{
    // The elements are taken out of the Java array before this returns, since the array reference
    // ends here as well.
    answer(backendRequests().callbackFindObjects, id, objects, exception);
}
}
