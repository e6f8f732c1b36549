/*
 * Keeps the game's turns and the activity's lifecycle apart with one lock, and frees the Java
 * references that a turn leaves behind. Creation and destruction of the activity are handled on
 * the calling thread under that lock, while a request to free memory is only posted to the game's
 * thread.
 */
#include "platform/android/GameTurn.h"

#include "platform/android/CurrentDevice.h"
#include "platform/android/Jni.h"
#include "stage/GameThread.h"
#include "stage/Stage.h"

#include <mutex>

namespace {

// Held by every turn, and by the activity while it is created and destroyed. Java may call from
// inside a turn.
std::recursive_mutex frameLock;

// A scope for local references. A native thread doesn't return to Java after each turn, so without
// it they would pile up until the thread detaches.
class LocalFrame {
public:
    LocalFrame(): java(jni::environment())
    {
        constexpr int expected = 64; // there may be more
        if (java && java->PushLocalFrame(expected) != JNI_OK) {
            // A failed push leaves an exception pending, which would disturb the next JNI call.
            // With java null the destructor doesn't pop a frame that was never pushed.
            java->ExceptionClear();
            java = nullptr;
        }
    }
    ~LocalFrame()
    {
        if (java)
            java->PopLocalFrame(nullptr);
    }
    LocalFrame(const LocalFrame&) = delete;
    LocalFrame& operator=(const LocalFrame&) = delete;

private:
    JNIEnv* java;
};

}

void runGameTurn(const std::function<void()>& turn)
{
    const std::lock_guard lock(frameLock);
    // Made after the lock, so it is popped before the lock is released.
    const LocalFrame frame;
    turn();
}

extern "C" {

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_ZumoraActivity_nativeOnCreate(JNIEnv*, jobject,
                                                                             jobject activity)
{
    const std::lock_guard lock(frameLock);
    jni::setActivity(activity);
}

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_ZumoraActivity_nativeOnDestroy(JNIEnv*, jobject)
{
    const std::lock_guard lock(frameLock);
    // Dispatched directly rather than posted, so the listeners have run before Java goes on
    // destroying the activity.
    if (stage::Stage::exists())
        stage::runSafely(
            [] { CurrentDevice::forceDispatchEvent("AndroidActivityWillBeDestroyed"); });
}

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_ZumoraActivity_nativeOnTrimMemory(JNIEnv*, jobject)
{
    stage::post([] { stage::Stage::current().purgeCachedData(); });
}
}
