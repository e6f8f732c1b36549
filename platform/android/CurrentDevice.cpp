#include "platform/android/CurrentDevice.h"

#include "stage/Events.h"
#include "stage/Files.h"

#include <thread>

std::string udocs(const std::string& name)
{
    return stage::files().getWritablePath() + "Documents/" + name;
}

void CurrentDevice::forceDispatchEvent(const std::string& name, void* userData)
{
    stage::events().dispatchEvenWhenOff(name, userData);
}

unsigned CurrentDevice::cpuCoreCount() { return std::thread::hardware_concurrency(); }

void CurrentDevice::requestTrackingAuthorizationWithCompletionHandler(
    const std::function<void(bool)>& completion)
{
    if (completion)
        completion(true);
}

void dump_memory_usage(float) {}
