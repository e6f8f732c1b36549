#include "platform/android/CurrentDevice.h"

#include "stage/Events.h"
#include "stage/Files.h"

#include <thread>

namespace {

// Switches the dispatcher on and puts it back as it was, also when a listener fails.
class DispatcherOn {
public:
    DispatcherOn(): before(stage::events().isEnabled()) { stage::events().setEnabled(true); }
    ~DispatcherOn() { stage::events().setEnabled(before); }
    DispatcherOn(const DispatcherOn&) = delete;
    DispatcherOn& operator=(const DispatcherOn&) = delete;

private:
    const bool before;
};

}

std::string udocs(const std::string& name)
{
    return stage::files().getWritablePath() + "Documents/" + name;
}

void CurrentDevice::forceDispatchEvent(const std::string& name, void* userData)
{
    const DispatcherOn on;
    stage::events().dispatch(name, userData);
}

unsigned CurrentDevice::cpuCoreCount() { return std::thread::hardware_concurrency(); }

void CurrentDevice::requestTrackingAuthorizationWithCompletionHandler(
    const std::function<void(bool)>& completion)
{
    if (completion)
        completion(true);
}

void dump_memory_usage(float) {}
