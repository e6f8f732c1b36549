#pragma once

#include "base/Singleton.h"

#include <functional>

// Fetches what the game needs while it runs. Everything ships with the game here.
class GameDownloader: public AbstractSingleton<GameDownloader> {
public:
    // The start-up is done: transfers may begin.
    void initializationComplete() {}

    bool internetConnectionStatus();

    bool isDownloadInProgress(int) { return false; }
    float downloadProgressForGame(int) { return 1; }
    virtual bool isRemovable(int) { return false; }
    void removeGame(int) {}
    std::function<bool()> gameIsUpToDateCondition(int)
    {
        return [] { return true; };
    }
};

class ZDGameDownloader: public SingletonImpl<ZDGameDownloader, GameDownloader> {};
