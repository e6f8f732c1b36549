/*
 * Starts, stops and asks Java's network watcher, and turns its callback into an event for the
 * game. The event says only that something changed; the status is asked from Java anew each time.
 */
#include "platform/android/ReachabilityMonitor.h"

#include "platform/android/CurrentDevice.h"
#include "platform/android/Jni.h"
#include "stage/GameThread.h"

ReachabilityMonitor* ReachabilityMonitor::getInstance()
{
    static ReachabilityMonitor monitor;
    return &monitor;
}

void ReachabilityMonitor::startNotifier() { jni::callActivity("startReachabilityNotifier", "()V"); }

void ReachabilityMonitor::stopNotifier() { jni::callActivity("stopReachabilityNotifier", "()V"); }

int ReachabilityMonitor::currentReachabilityStatus()
{
    return jni::callActivity("getReachabilityStatus", "()I").asInt();
}

void ReachabilityMonitor::handleNotification()
{
    CurrentDevice::forceDispatchEvent("kNetworkReachabilityChangedNotification");
}

extern "C" JNIEXPORT void JNICALL
Java_net_pellwyn_zumora_ZumoraActivity_callbackNetworkStatusChanged(JNIEnv*, jobject)
{
    // Java may call from a thread of its own, so the event is sent from the game's.
    stage::post([] { ReachabilityMonitor::getInstance()->handleNotification(); });
}
