/*
 * Answers questions about the device and passes requests on to the Android activity. Most
 * functions make one call by method name and JNI signature through jni::callActivity and convert
 * the answer; the model, processor and system version come from system properties instead. Sending
 * mail is the exception that spans two moments: the completion waits in mailCallback until Java
 * reports back through the exported function at the end, which posts to the game's thread.
 */
#include "platform/android/CurrentDevice.h"

#include "base/Paths.h"
#include "platform/android/AlertView.h"
#include "platform/android/Jni.h"
#include "platform/android/Settings.h"
#include "stage/Events.h"
#include "stage/GameThread.h"
#include "stage/device/Files.h"
#include "stage/device/View.h"

#include <thread>

namespace {

// Never destroyed: at the end of the process the completion's nodes have lost their stage.
std::function<void()>& mailCallback = *new std::function<void()>;

}

std::string udocs(const std::string& name)
{
    // The parts are joined as they are, so the name comes without a leading slash: "a.png" ends up
    // as "Documents/a.png" below the writable path.
    return stage::files().getWritablePath() + "Documents/" + name;
}

void CurrentDevice::forceDispatchEvent(const std::string& name, void* userData)
{
    stage::events().dispatchEvenWhenOff(name, userData);
}

std::string CurrentDevice::deviceID()
{
    // Reads a field of the activity and runs no Java method, so the activity must have filled it
    // in before.
    return getStringField(jni::activityClass, jni::activity(), "deviceId");
}

std::string CurrentDevice::generateUUID()
{
    return jni::callActivity("generateUUID", "()Ljava/lang/String;").asText();
}

std::string CurrentDevice::deviceModel() { return getSystemProperty("ro.product.model"); }

std::string CurrentDevice::nativeCPUABI() { return getSystemProperty("ro.product.cpu.abi"); }

std::string CurrentDevice::nativeManufacturer()
{
    return getSystemProperty("ro.product.manufacturer");
}

std::string CurrentDevice::nativeSystemVersion()
{
    return getSystemProperty("ro.build.version.release");
}

std::string CurrentDevice::versionCode() { return std::to_string(getAppVersionCode()); }

unsigned CurrentDevice::cpuCoreCount() { return std::thread::hardware_concurrency(); }

void CurrentDevice::scheduleNotificationWithMessage(const std::string& message, float delaySeconds,
                                                    const std::string& soundFile,
                                                    NotificationCategory category)
{
    // The signature lists text, float, text and int in the order of the arguments. The check
    // before the call walks both side by side, so a new parameter has to be added to the
    // signature, the arguments and the Java method together.
    jni::callActivity("scheduleNotificationWithMessage",
                      "(Ljava/lang/String;FLjava/lang/String;I)V",
                      {message, delaySeconds, stringByDeletingPathExtension(soundFile),
                       static_cast<int>(category)});
}

void CurrentDevice::cancelAllNotifications() { jni::callActivity("cancelAllNotifications", "()V"); }

bool CurrentDevice::canSendMail(bool showAlert)
{
    const bool canSend = jni::callActivity("canSendMail", "()Z").asBool();
    if (!canSend && showAlert)
        showNotice("", "You must first configure an e-mail account in Settings app", "OK");
    return canSend;
}

void CurrentDevice::sendEmail(const std::vector<std::string>& recipients,
                              const std::string& subject, const std::string& body,
                              const std::string& extraText, std::function<void()> completion,
                              bool extraFlag)
{
    // Stored before Java is asked, so that the report finds it. An empty completion replaces the
    // earlier one too, and then the report calls nothing.
    mailCallback = std::move(completion);
    jni::callActivity(
        "sendEmail",
        "([Ljava/lang/String;Ljava/lang/String;Ljava/lang/String;Ljava/lang/String;Z)V",
        {recipients, subject, body, extraText, extraFlag});
}

bool CurrentDevice::canOpenURL(const std::string& url)
{
    return jni::callActivity("canOpenURL", "(Ljava/lang/String;)Z", {url}).asBool();
}

std::vector<std::string> CurrentDevice::getFolderContent(const std::string& path)
{
    // Java answers with a String array, which asTexts copies element by element.
    return jni::callActivity("getFolderContent", "(Ljava/lang/String;)[Ljava/lang/String;", {path})
        .asTexts();
}

std::int64_t CurrentDevice::fileModificationDate(const std::string& path)
{
    return jni::callActivity("getFileModificationDate", "(Ljava/lang/String;)J", {path}).asInt64();
}

void CurrentDevice::restartApp() { jni::callActivity("restartApp", "()V"); }

void moveToBackground()
{
    // With false, Android moves the task back only if this activity is the root of its task.
    jni::call(jni::activity(), "android/app/Activity", "moveTaskToBack", "(Z)Z", {false});
    stage::view().hideWindow(); // where the window isn't Java's
}

void CurrentDevice::requestTrackingAuthorizationWithCompletionHandler(
    const std::function<void(bool)>& completion)
{
    // The completion runs inside this call, before it returns to the caller; an empty one is
    // skipped.
    if (completion)
        completion(true);
}

void dump_memory_usage(float) {}

extern "C" JNIEXPORT void JNICALL
Java_net_pellwyn_zumora_ZumoraActivity_deviceCallbackEmailSent(JNIEnv*, jobject)
{
    // mailCallback has no lock, so it is read on the game's thread, where sendEmail writes it. It
    // isn't cleared afterwards: a second report for the same mail calls the same completion again.
    stage::post([] {
        const auto completion = mailCallback; // it may write the next mail
        if (completion)
            completion();
    });
}
