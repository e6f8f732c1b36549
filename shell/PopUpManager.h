#pragma once

#include "base/Singleton.h"
#include "stage/Counted.h"
#include "stage/Events.h"

#include <functional>
#include <map>
#include <set>
#include <string>

namespace stage {
class Scene;
}

// The pop-ups that want to show after log-in or on coming back: consents, updates, gifts, the
// daily spin, campaigns. It collects them for a few seconds, lets some wait for an answer from
// elsewhere, and then shows one after the other, the next when the dialog of the last has closed.
class PopUpManager: public Singleton<PopUpManager> {
public:
    PopUpManager();
    ~PopUpManager() override;

    // Begins a new collection; `onStart` is called when the first pop-up is about to show.
    void start(std::function<void()> onStart);
    // Lower priorities show first. One that waits shows only once its conditions are fulfilled.
    void registerPopUp(const std::string& name, int priority, bool waitForConditions);
    // The action shows the pop-up; false when there was nothing to show.
    void setPopUpAction(const std::string& name, std::function<bool()> action);
    // Without `fulfilled` the pop-up is dropped. The last answer starts the showing at once.
    void setConditionsFulfilled(const std::string& name, bool fulfilled);
    // The same for what may happen before the pop-up is registered: then that one won't wait.
    void fulfilConditionsNowOrAhead(const std::string& name);

    bool isReadyToRun() const;
    bool isCollecting() const { return collecting; }
    bool isRunning() const { return running; }

    bool run();
    // True when one shows now, or will once the screen is free: never over a dialog that is open.
    bool showNextPopUp();

    // Calls the function once after some seconds; the number cancels it.
    int postCallback(std::function<void()> function, float delay);
    void cancelCallback(int number);

private:
    struct PopUpInfo {
        int priority;
        bool waiting;
        std::function<bool()> action;
    };
    void postShowNext();
    bool isLastPopUpInTheWay() const;
    void watchScene(const stage::Scene* topBefore);
    void forgetScene();

    bool running = false;
    bool collecting = false;
    int startTimer = 0;
    int nextTimer = 0;
    const stage::Scene* shownOn = nullptr; // of what the queue waits for; only to be compared
    std::size_t shownAtDepth = 0; // in the stack of scenes
    bool isScreenOfItsOwn = false;
    std::function<void()> startCallback;
    std::map<std::string, PopUpInfo> popUps;
    std::set<std::string> fulfilledAhead;
    stage::Ref<stage::EventListener> dialogClosed;
    stage::Ref<stage::EventListener> dailySpinClosed;
};
