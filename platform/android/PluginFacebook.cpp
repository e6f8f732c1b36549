#include "platform/android/PluginFacebook.h"

#include "platform/android/FacebookListener.h"
#include "platform/android/JavaValues.h"
#include "platform/android/QueryText.h"
#include "platform/android/Questions.h"
#include "platform/android/Settings.h"
#include "stage/device/Http.h"

namespace {

constexpr const char* helperClass = "net/pellwyn/zumora/FbHelper";
constexpr const char* noNetwork = "There is no social network";

FacebookListener* listener = nullptr;

int getFBCallbackId()
{
    static CallbackIds ids;
    return ids.next();
}

// Never destroyed: at the end of the process the callbacks' nodes have lost their stage.
using Invites = Questions<const std::vector<std::string>&>;
Invites& inviteCallback = *new Invites(getFBCallbackId, {});

jni::Answer ask(const char* method, const char* signature, jni::Arguments arguments = {})
{
    return jni::call(getFbHelper().get(), helperClass, method, signature, arguments);
}

std::string askText(const char* method) { return ask(method, "()Ljava/lang/String;").asText(); }

stage::HttpRequest::Method methodNamed(const std::string& name)
{
    using Method = stage::HttpRequest::Method;
    return name == "POST"  ? Method::Post
        : name == "PUT"    ? Method::Put
        : name == "DELETE" ? Method::Delete
                           : Method::Get;
}

// An answer that nobody hears is lost.
template<class Tell>
std::function<void()> toListener(Tell tell)
{
    return [tell] {
        if (listener)
            tell();
    };
}

void requestPermissions(const char* method, const std::vector<std::string>& permissions)
{
    answerIfRefused(ask(method, "(Ljava/util/Collection;)V", {toJavaList(permissions)}),
                    toListener([] { listener->onPermission(false, noNetwork); }));
}

void answerInvite(jint id, const std::vector<std::string>& invited)
{
    stage::post([id, invited] { inviteCallback.answer(id, invited); });
}

}

void PluginFacebook::setListener(FacebookListener* newListener) { listener = newListener; }

FacebookListener* PluginFacebook::getListener() { return listener; }

void PluginFacebook::logout() { ask("Facebook_logout", "()V"); }

bool PluginFacebook::isLoggedIn() { return ask("Facebook_isLoggedIn", "()Z").asBool(); }

std::string PluginFacebook::getUserID() { return askText("Facebook_getUserID"); }

std::string PluginFacebook::getAccessToken() { return askText("Facebook_getAccessToken"); }

std::string PluginFacebook::getSDKVersion() { return askText("Facebook_getSDKVersion"); }

std::vector<std::string> PluginFacebook::getPermissionList()
{
    return ask("Facebook_getPermissionList", "()[Ljava/lang/String;").asTexts();
}

void PluginFacebook::requestReadPermissions(const std::vector<std::string>& permissions)
{
    requestPermissions("Facebook_requestReadPermissions", permissions);
}

void PluginFacebook::requestPublishPermissions(const std::vector<std::string>& permissions)
{
    requestPermissions("Facebook_requestPublishPermissions", permissions);
}

std::string PluginFacebook::graphUrl(const std::string& path,
                                     std::map<std::string, std::string> params)
{
    params["access_token"] = getAccessToken();
    return "https://" + buildSetting("host.graph") + "/v10.0/" + path + "?" + queryText(params);
}

void PluginFacebook::api(const std::string& path, const std::string& method,
                         const std::map<std::string, std::string>& params, const std::string& tag)
{
    const auto answered = [tag, token = getAccessToken()](const stage::HttpAnswer& answer) {
        // The session may have ended meanwhile, and the next one be somebody else's.
        const bool isGood = answer.succeeded && token == getAccessToken();
        if (listener)
            listener->onAPI(tag, isGood ? answer.body : "");
    };
    stage::http().send({.method = methodNamed(method), .url = graphUrl(path, params)}, answered);
}

void PluginFacebook::shareDialog(const FBShareInfo& share)
{
    answerIfRefused(ask("Facebook_shareDialog", "(Ljava/lang/String;)V", {share.shareLink}),
                    toListener([] { listener->onSharedFailed(noNetwork); }));
}

void PluginFacebook::inviteFriends(
    const std::function<void(const std::vector<std::string>& ids)>& callback)
{
    inviteCallback.ask(callback, [](int id) { return ask("Facebook_invite", "(I)V", {id}); });
}

void fbAppEvents_LogEvent(const std::string& event)
{
    ask("fbAppEvents_LogEvent", "(Ljava/lang/String;)V", {event});
}

void fbAppEvents_LogPurchase(float amount, const std::string& first, const std::string& second)
{
    ask("fbAppEvents_LogPurchase", "(FLjava/lang/String;Ljava/lang/String;)V",
        {amount, first, second});
}

extern "C" {

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_FbHelper_facebookCallbackRequestPermissions(
    JNIEnv*, jobject, jboolean granted, jstring message)
{
    stage::post(toListener(
        [granted, text = jni::textOf(message)] { listener->onPermission(granted, text); }));
}

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_FbHelper_facebookShareSuccess(JNIEnv*, jobject)
{
    stage::post(toListener([] { listener->onSharedSuccess(""); }));
}

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_FbHelper_facebookShareCancel(JNIEnv*, jobject)
{
    stage::post(toListener([] { listener->onSharedCancel(); }));
}

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_FbHelper_facebookShareFailed(JNIEnv*, jobject,
                                                                            jstring message)
{
    stage::post(toListener([text = jni::textOf(message)] { listener->onSharedFailed(text); }));
}

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_FbHelper_facebookInviteSuccess(JNIEnv*, jobject,
                                                                              jint id,
                                                                              jobjectArray invited)
{
    answerInvite(id, jni::textsOf(invited));
}

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_FbHelper_facebookInviteCancel(JNIEnv*, jobject,
                                                                             jint id)
{
    answerInvite(id, {});
}

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_FbHelper_facebookInviteFailed(JNIEnv*, jobject,
                                                                             jint id)
{
    answerInvite(id, {});
}
}
