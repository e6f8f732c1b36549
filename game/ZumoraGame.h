#pragma once

#include "base/Singleton.h"

#include <functional>
#include <string>
#include <vector>

// One step of the start-up; each runs in a frame of its own.
struct RunTask {
    std::string label;
    std::function<void()> action;
};

// The game behind all screens: it starts up, logs the player in, and keeps everything that lives
// longer than a screen. What differs between editions is virtual and stands in the edition's
// class, `ZumoraDovelGame` here.
//
// Its operations are many; each subject has a source of its own in this folder, and rules that
// are only numbers stand apart as plain functions.
class ZumoraGame: public AbstractSingleton<ZumoraGame> {
public:
    // Makes the other singletons. Then `run` shows the loading screen, switches input off and runs
    // the start-up tasks.
    virtual void createInstances() = 0;
    virtual void addRunTasks(std::vector<RunTask>& tasks);
    void run();
    void runTasks(std::vector<RunTask> tasks);

    // The store: a purchase was started, and the flow waits for the store's answer.
    bool purchaseInProgress = false;
    bool waitingForStoreTransaction = false;
    void finishIAPTransactionWait(); // input is on again

    // The silent mode of the automatic tests: no start-up pop-ups.
    bool popUpsSuppressed = false;
};
