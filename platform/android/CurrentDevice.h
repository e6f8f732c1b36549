#pragma once

#include "stage/Geometry.h"

#include <cstdint>
#include <functional>
#include <string>
#include <vector>

// The path of a file that the game has downloaded or written: the documents folder and the name.
std::string udocs(const std::string& name);

// Java gets the number.
enum class NotificationCategory : int { Reminder = 0, Campaign = 1 };

// What the game needs to know of the device it runs on, and the services that the device's
// activity does for it. Game thread only.
//
// Without a Java side the facts are empty texts and the services do nothing, so a test of a screen
// needs none.
class CurrentDevice {
public:
    // Which layout a screen takes. Decided once, from the window's size at launch; until the
    // window has a size every answer is false. Tablet and phone exclude each other.
    static bool isRunningOniPad();
    static bool isRunningOniPadWide(); // no device of this platform is one
    static bool isRunningOniPhoneX(); // a tall phone, whose screens leave a margin at the sides
    static bool isRunningOniPhoneWide() { return !isRunningOniPad(); } // any phone
    static bool retinaDisplay();
    // Where the design layout starts inside the window, and by how much its art is scaled, both in
    // window pixels.
    static stage::Vec2 winOffset();
    static float artScale();

    // Brings an event of the game's own to its listeners even while the dispatcher is switched off
    // for start-up or a transition; touches stay off. The data is valid during the call.
    static void forceDispatchEvent(const std::string& name, void* userData = nullptr);

    // Who and what this device is.
    static std::string deviceID();
    static std::string generateUUID(); // a new one each time
    static std::string deviceModel();
    static std::string nativeModel() { return deviceModel(); }
    static std::string nativeCPUABI();
    static std::string nativeManufacturer();
    static std::string nativeSystemVersion();
    // Of a 32-bit ARM processor; a 64-bit one has it without saying so.
    static std::string neonSupport() { return "NO"; }
    static std::string platform() { return "Android"; }
    static std::string store() { return "Samsung"; }
    static std::string deviceFamily() { return "Mobile"; }
    static std::string systemName() { return platform(); }
    static std::string versionCode();
    static std::vector<std::string> supportedResolutions() { return {"iPad"}; }
    static unsigned cpuCoreCount(); // 0 when unknown

    // Local notifications. The sound goes without its extension.
    static void scheduleNotificationWithMessage(const std::string& message, float delaySeconds,
                                                const std::string& soundFile,
                                                NotificationCategory category);
    static void cancelAllNotifications();

    // Push notifications: registering takes the channel of the player's loyalty status.
    static bool isRegisterForRemoteNotifications();
    static void registerForRemoteNotifications();

    // Mail. When no account is set up, an alert can say so.
    static bool canSendMail(bool showAlert);
    // The completion is kept until the next mail replaces it.
    static void sendEmail(const std::vector<std::string>& recipients, const std::string& subject,
                          const std::string& body, const std::string& extraText,
                          std::function<void()> completion, bool extraFlag);

    static bool canOpenURL(const std::string& url);
    static std::vector<std::string> getFolderContent(const std::string& path); // bare names
    static std::int64_t fileModificationDate(const std::string& path); // seconds since 1970
    // Answers true at once.
    static void
    requestTrackingAuthorizationWithCompletionHandler(const std::function<void(bool)>& completion);
    static void restartApp();
};

// Leaves the game for the device's home screen.
void moveToBackground();

void dump_memory_usage(float);
