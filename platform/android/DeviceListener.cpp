/*
 * Receives push data, opened links and the report of a rating from the Java activity and hands
 * them to the game. The Java objects are converted at once, on the calling thread, and the result
 * is posted to the game's thread. There it replaces the shared notification data, and the
 * registered listener is told if it should look immediately.
 */
#include "platform/android/DeviceListener.h"

#include "base/Lookup.h"
#include "platform/android/JavaValues.h"
#include "shell/RatingPrompt.h"
#include "stage/GameThread.h"

namespace {

DeviceListener* listener = nullptr;

void take(ValueMap data, bool checkNow)
{
    // The listener is looked up when the task runs, not when Java calls, so one registered in
    // between is still told. Without a listener the data stays for the game to find later.
    stage::post([data = std::move(data), checkNow] {
        notificationData() = data;
        if (checkNow && listener)
            listener->checkNotificationData();
    });
}

}

ValueMap& notificationData()
{
    static ValueMap data;
    return data;
}

// Only the pointer is kept. The listener must outlive its registration or be replaced by null
// first.
void setDeviceListener(DeviceListener* newListener) { listener = newListener; }

DeviceListener* deviceListener() { return listener; }

extern "C" {

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_ZumoraActivity_setPushNotification(JNIEnv* java,
                                                                                  jobject,
                                                                                  jobject payload,
                                                                                  jboolean checkNow)
{
    take(convertJniToValue(java, payload).asMap(), checkNow);
}

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_ZumoraActivity_setUrlData(JNIEnv* java, jobject,
                                                                         jobject link)
{
    const Value value = convertJniToValue(java, link);
    std::string code = textOf(value.asMap(), "p");
    // "p" has precedence, and "f" counts only when "p" is empty or absent. With neither, the link
    // is dropped and the earlier notification data stays.
    if (code.empty())
        code = textOf(value.asMap(), "f");
    if (code.empty())
        return;
    // A link with p = "AB12" becomes type "Link" and code "AB12", with the email added only if
    // there is one.
    ValueMap data{{"type", "Link"}, {"code", code}};
    if (const std::string email = textOf(value.asMap(), "email"); !email.empty())
        data.emplace("email", email);
    take(std::move(data), true);
}

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_ZumoraActivity_rateAppRated(JNIEnv*, jobject)
{
    stage::post([] {
        if (listener)
            listener->onAppRated();
        // Runs without a listener too, so the rating is recorded even if the game hasn't
        // registered yet.
        RatingPrompt_MarkCurrentVersionAsRated();
    });
}
}
