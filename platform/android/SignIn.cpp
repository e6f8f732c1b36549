/*
 * Runs sign-ins with Google and Amazon through one Java helper and hands each result to the
 * completion that waits for it. `start` registers the completion under a new number and remembers
 * that number as the service's latest. Java's callbacks then post to the game's thread, where the
 * latest number finds the completion. Both services share one run of numbers and one table of
 * waiting completions.
 */
#include "platform/android/SignIn.h"

#include "platform/android/BackendRequests.h"

namespace {

constexpr const char* helperClass = "net/pellwyn/zumora/SignInHelper";

using UserData = std::unordered_map<std::string, std::string>;

int getSignInId()
{
    static CallbackIds ids;
    return ids.next();
}

// Never destroyed: at the end of the process the completions' nodes have lost their stage.
using SignIns = Questions<const ParseError*, const UserData&>;
SignIns& signIns = *new SignIns(getSignInId, &noConnection, {});

// Java's answers carry no number: they belong to the latest sign-in with their service.
int callbackGoogleSignIn = -1;
// -1 until the first sign-in. Numbers start at 0, so an answer to -1 finds nobody waiting.
int callbackAmazonSignIn = -1;

jni::Answer ask(const char* method, const char* signature, jni::Arguments arguments = {})
{
    return jni::call(getSignInHelper().get(), helperClass, method, signature, arguments);
}

// Ends the service's earlier sign-in and begins a new one. `latest` is the service's own variable,
// changed here so that the callbacks find the new number.
void start(int& latest, const SignInAnswer& completion, bool isAvailable, const char* method)
{
    // `earlier` is copied now, because `latest` is overwritten below before this task runs. If
    // that sign-in has had its answer already, `Questions` no longer knows the number and nothing
    // happens.
    stage::post([earlier = latest] { signIns.answer(earlier, &noConnection, {}); });
    // Capturing by reference is sound, since `ask` runs this function before it returns. The
    // number is kept before Java is called. Without the service Java isn't asked at all, and an
    // empty `jni::Answer` goes back in place of the call's.
    signIns.ask(completion, [&](int id) {
        latest = id;
        return isAvailable ? ask(method, "()V") : jni::Answer();
    });
}

}

bool googleSignIn_isAvailable() { return ask("isGoogleSignInAvailable", "()Z").asBool(); }

bool googleSignIn_isLinked(ParseHandle user)
{
    return ask("isLinkedWithGoogle", "(Lcom/parse/ParseUser;)Z", {user}).asBool();
}

void googleSignIn_unlink(ParseHandle user)
{
    ask("unlinkFromGoogle", "(Lcom/parse/ParseUser;)V", {user});
}

void googleSignIn_logInInBackground(const SignInAnswer& completion)
{
    start(callbackGoogleSignIn, completion, googleSignIn_isAvailable(), "signInWithGoogle");
}

bool amazonSignIn_isAvailable() { return ask("isAmazonSignInAvailable", "()Z").asBool(); }

bool amazonSignIn_isLinked(ParseHandle user)
{
    return ask("isLinkedWithAmazon", "(Lcom/parse/ParseUser;)Z", {user}).asBool();
}

void amazonSignIn_unlink(ParseHandle user)
{
    ask("unlinkFromAmazon", "(Lcom/parse/ParseUser;)V", {user});
}

void amazonSignIn_logInInBackground(const SignInAnswer& completion)
{
    start(callbackAmazonSignIn, completion, amazonSignIn_isAvailable(), "signInWithAmazon");
}

extern "C" {

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_SignInHelper_onGoogleSignInSuccess(JNIEnv*, jobject,
                                                                                  jstring firstName,
                                                                                  jstring lastName,
                                                                                  jstring email)
{
    const UserData user{{"firstname", jni::textOf(firstName)},
                        {"lastname", jni::textOf(lastName)},
                        {"email", jni::textOf(email)}};
    // The number is read when the task runs, not here, because `callbackGoogleSignIn` belongs to
    // the game's thread. A null error means success.
    stage::post([user] { signIns.answer(callbackGoogleSignIn, nullptr, user); });
}

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_SignInHelper_onGoogleSignInError(JNIEnv*, jobject,
                                                                                jobject exception)
{
    // Java's own reference ends with this call and holds for this thread alone; the global one
    // keeps the exception alive until the task has run.
    stage::post([exception = jni::makeGlobal(exception)] {
        // `error` owns what the completion gets as a pointer, so the completion must not keep that
        // pointer after it returns.
        const auto error = getParseError(exception.get());
        signIns.answer(callbackGoogleSignIn, error.get(), {});
    });
}

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_SignInHelper_onAmazonSignInSuccess(JNIEnv*, jobject,
                                                                                  jstring name,
                                                                                  jstring email)
{
    // Amazon's name comes in one piece under "name", where Google's is split into "firstname" and
    // "lastname".
    const UserData user{{"name", jni::textOf(name)}, {"email", jni::textOf(email)}};
    stage::post([user] { signIns.answer(callbackAmazonSignIn, nullptr, user); });
}

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_SignInHelper_onAmazonSignInError(JNIEnv*, jobject,
                                                                                jobject exception)
{
    stage::post([exception = jni::makeGlobal(exception)] {
        const auto error = getParseError(exception.get());
        signIns.answer(callbackAmazonSignIn, error.get(), {});
    });
}
}
