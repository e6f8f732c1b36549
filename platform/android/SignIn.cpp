#include "platform/android/SignIn.h"

#include "platform/android/BackendRequests.h"
#include "platform/android/GameTurn.h"
#include "platform/android/Jni.h"

#include <utility>

namespace {

constexpr const char* helperClass = "net/pellwyn/zumora/SignInHelper";

using UserData = std::unordered_map<std::string, std::string>;

// Never destroyed: at the end of the process the completions' nodes have lost their stage.
SignInAnswer& callbackGoogleSignIn = *new SignInAnswer;
SignInAnswer& callbackAmazonSignIn = *new SignInAnswer;

jni::Answer ask(const char* method, const char* signature, jni::Arguments arguments = {})
{
    return jni::call(getSignInHelper().get(), helperClass, method, signature, arguments);
}

void start(SignInAnswer& pending, const SignInAnswer& completion, const char* method)
{
    pending = completion;
    ask(method, "()V");
}

void answer(const SignInAnswer& pending, const ParseError* error, const UserData& user)
{
    const SignInAnswer completion = pending; // it may start the next sign-in
    if (completion)
        completion(error, user);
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
    start(callbackGoogleSignIn, completion, "signInWithGoogle");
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
    start(callbackAmazonSignIn, completion, "signInWithAmazon");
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
    answerOnGameThread([user] { answer(callbackGoogleSignIn, nullptr, user); });
}

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_SignInHelper_onGoogleSignInError(JNIEnv*, jobject,
                                                                                jobject exception)
{
    answerOnGameThread([exception = jni::makeGlobal(exception)] {
        const auto error = getParseError(exception.get());
        answer(std::exchange(callbackGoogleSignIn, nullptr), error.get(), {});
    });
}

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_SignInHelper_onAmazonSignInSuccess(JNIEnv*, jobject,
                                                                                  jstring name,
                                                                                  jstring email)
{
    const UserData user{{"name", jni::textOf(name)}, {"email", jni::textOf(email)}};
    answerOnGameThread([user] { answer(callbackAmazonSignIn, nullptr, user); });
}

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_SignInHelper_onAmazonSignInError(JNIEnv*, jobject,
                                                                                jobject exception)
{
    answerOnGameThread([exception = jni::makeGlobal(exception)] {
        const auto error = getParseError(exception.get());
        answer(callbackAmazonSignIn, error.get(), {});
    });
}
}
