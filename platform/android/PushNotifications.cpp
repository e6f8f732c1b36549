/*
 * Passes push registration and the player's identity on to the Java activity, and posts to the
 * push service's own interface over HTTP. Registration starts in `CurrentDevice`, which first
 * hands Java the listener's channel and then asks OneSignal. The service's user id comes back
 * later through the native callback at the end, which carries it over to the game's thread.
 */
#include "platform/android/PushNotifications.h"

#include "edition/AppInfo.h"
#include "platform/android/CurrentDevice.h"
#include "platform/android/DeviceListener.h"
#include "platform/android/Jni.h"
#include "platform/android/QueryText.h"
#include "platform/android/Settings.h"
#include "stage/GameThread.h"
#include "stage/device/Http.h"

bool CurrentDevice::isRegisterForRemoteNotifications()
{
    return jni::callActivity("isRegisterForRemoteNotifications", "()Z").asBool();
}

void CurrentDevice::registerForRemoteNotifications()
{
    // Stays empty while there is no listener; Java is called all the same, with an empty array.
    std::vector<std::string> channels;
    if (deviceListener())
        channels.push_back(deviceListener()->getPushChannel());
    jni::callActivity("parse_RegisterForRemoteNotifications", "([Ljava/lang/String;)V", {channels});
    OneSignal_registerForPushNotifications();
}

void OneSignal_init()
{
    jni::callActivity("oneSignal_init", "(Ljava/lang/String;)V",
                      {AppInfo::getInstance().pushAppId});
}

void OneSignal_registerForPushNotifications()
{
    jni::callActivity("oneSignal_registerForPushNotifications", "()V");
}

void OneSignal_setEmail(const std::string& email)
{
    jni::callActivity("oneSignal_setEmail", "(Ljava/lang/String;)V", {email});
}

void OneSignal_setExternalUserId(const std::string& userId)
{
    jni::callActivity("oneSignal_seExternalUserId", "(Ljava/lang/String;)V", {userId});
}

// `params` is a copy, so the caller's map stays as it was. The four entries set here replace any
// that the caller gave under the same keys.
void OneSignal_postRestAPI(std::map<std::string, std::string> params, const std::string& endpoint,
                           const std::function<void(bool succeeded, const std::string& body,
                                                    const std::string& error)>& completion)
{
    const AppInfo& edition = AppInfo::getInstance();
    params["app_id"] = edition.pushAppId;
    params["game_version"] = edition.appVersion;
    params["device_model"] = CurrentDevice::deviceModel();
    params["included_segments"] = "All";

    stage::HttpRequest request{
        .method = stage::HttpRequest::Method::Post,
        .url = "https://" + buildSetting("host.push") + "/api/v1/" + endpoint,
        .headers = {"Accept: application/json", "Authorization: Basic " + edition.pushRestKey},
        .body = queryText(params),
    };
    // The body is passed on for status 200 alone, the error for every other status: after a 400
    // the completion gets "" and the answer's error. An empty completion is allowed.
    stage::http().send(std::move(request), [completion](const stage::HttpAnswer& answer) {
        const bool isGood = answer.status == 200;
        if (completion)
            completion(answer.succeeded, isGood ? answer.body : "", isGood ? "" : answer.error);
    });
}

extern "C" JNIEXPORT void JNICALL
Java_net_pellwyn_zumora_ZumoraActivity_oneSignalCallbackRegisterForPushNotifications(JNIEnv*,
                                                                                     jobject,
                                                                                     jstring userId)
{
    // The text is copied before posting, because the `jstring` is valid only during this call. The
    // listener is looked up when the task runs, since it may have changed by then.
    stage::post([id = jni::textOf(userId)] {
        if (deviceListener())
            deviceListener()->setOneSignalUserId(id);
    });
}
