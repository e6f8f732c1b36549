#include "host/java/JavaSide.h"

#include "base/Strings.h"
#include "platform/android/CurrentDevice.h"
#include "platform/android/Jni.h"
#include "platform/android/Settings.h"

#include <SDL.h>
#include <cstdlib>
#include <dlfcn.h>
#include <filesystem>
#include <optional>
#include <stdexcept>

namespace {

constexpr const char* launcher = "net/pellwyn/zumora/Launcher";
constexpr const char* script = "net/pellwyn/zumora/Script";

// The file that this process has loaded already, so that Java and the game share one.
std::string gameLibrary()
{
    Dl_info info;
    if (!dladdr(reinterpret_cast<void*>(&readBuildSettings), &info))
        throw std::runtime_error("The game's library isn't loaded from a file");
    return std::filesystem::absolute(info.dli_fname);
}

// A VM takes the encoding of file names from the locale in which it starts. The game's are UTF-8,
// whatever the desktop's locale is.
class Utf8Locale {
public:
    Utf8Locale()
    {
        if (const char* value = std::getenv(variable))
            before = value;
        setenv(variable, "C.UTF-8", true);
    }
    ~Utf8Locale()
    {
        if (before)
            setenv(variable, before->c_str(), true);
        else
            unsetenv(variable);
    }
    Utf8Locale(const Utf8Locale&) = delete;
    Utf8Locale& operator=(const Utf8Locale&) = delete;

private:
    static constexpr const char* variable = "LC_ALL";
    std::optional<std::string> before;
};

JNIEnv* startMachine(const JavaSide::Setup& setup)
{
    std::vector<std::string> texts = {
        "-Djava.class.path=" ZUMORA_JAVA_SIDE,
        "-Dzumora.files=" + setup.files,
        "-Dzumora.settings=" + setup.settings,
        "-Dzumora.storage=" + componentsJoinedByString(setup.storage, ":"),
        "-XX:ErrorFile=" + setup.files + "/crash-%p.log",
        "-Xrs", // the window's owner hears the signals
        // A small companion of the game: little memory, few threads.
        "-Xmx64m",
        "-XX:+UseSerialGC",
        "-XX:TieredStopAtLevel=1",
    };
    if (setup.headless)
        texts.emplace_back("-Djava.awt.headless=true");
    texts.insert(texts.end(), setup.options.begin(), setup.options.end());

    std::vector<JavaVMOption> options;
    for (std::string& text : texts)
        options.push_back({.optionString = text.data(), .extraInfo = nullptr});
    JavaVMInitArgs arguments{.version = JNI_VERSION_1_8,
                             .nOptions = static_cast<jint>(options.size()),
                             .options = options.data(),
                             .ignoreUnrecognized = JNI_FALSE};
    const Utf8Locale locale;
    JavaVM* machine = nullptr;
    void* environment = nullptr;
    if (JNI_CreateJavaVM(&machine, &environment, &arguments) != JNI_OK)
        throw std::runtime_error("No Java VM starts here");
    return static_cast<JNIEnv*>(environment);
}

// The bridge can't be asked: its library may be what wasn't loaded.
std::string messageOf(JNIEnv* java, jthrowable failure)
{
    const jclass type = java->FindClass("java/lang/Throwable");
    // With its class: the message of a file's failure is the bare path.
    const jmethodID toString = java->GetMethodID(type, "toString", "()Ljava/lang/String;");
    return getString(java, static_cast<jstring>(java->CallObjectMethod(failure, toString)));
}

}

JavaSide::JavaSide(const Setup& setup)
{
    readBuildSettings(setup.settings);
    JNIEnv* const java = startMachine(setup);
    const jclass type = java->FindClass(launcher);
    const jmethodID start = java->GetStaticMethodID(
        type, "start", "(Ljava/lang/String;)Lnet/pellwyn/zumora/ZumoraActivity;");
    java->CallStaticObjectMethod(type, start, java->NewStringUTF(gameLibrary().c_str()));
    if (const jthrowable failure = java->ExceptionOccurred()) {
        java->ExceptionClear();
        throw std::runtime_error("The phone doesn't start: " + messageOf(java, failure));
    }
}

JavaSide::~JavaSide() { jni::callStatic(launcher, "stop", "()V"); }

int JavaSide::webPort() const
{
    return jni::callStatic(launcher, "webPort", "()I").asInt();
}

// Links also come with downloaded campaigns, and the desktop would open any file or program.
bool JavaSide::openLink(const std::string& url)
{
    return CurrentDevice::canOpenURL(url) && SDL_OpenURL(url.c_str()) == 0;
}

bool JavaSide::lastSaveFailed() const
{
    awaitAnswers();
    return jni::callStatic(launcher, "lastSaveFailed", "()Z").asBool();
}

void JavaSide::awaitAnswers() const { jni::callStatic(script, "settle", "()V"); }

void JavaSide::passTime(int seconds) const
{
    jni::callStatic(script, "passTime", "(J)V", {std::int64_t{seconds}});
}

std::vector<std::string> JavaSide::openAlerts() const
{
    return jni::callStatic(script, "alerts", "()[Ljava/lang/String;").asTexts();
}
