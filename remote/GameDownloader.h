#pragma once

#include "base/Singleton.h"
#include "base/Value.h"
#include "remote/GDFile.h"

#include <cstdint>
#include <deque>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <set>
#include <string>
#include <vector>

namespace stage {
class EventListener;
}

class GDWorker;

// Fetches what the game needs while it runs: tuning values, campaigns, skins, adverts, and the
// files of a title when the player wants it. Several workers take their files from one queue.
//
// A file that has arrived is told with "GD_FILE_DOWNLOADED_NOTIFICATION" and a `ValueMap` that has
// its "FileName", "FilePath" (the remote folder) and "TaskDescription"; every progress with
// "GD_DOWNLOAD_PROGRESS_NOTIFICATION". "GD_FILE_MISSING_NOTIFICATION" has the "FileName" of one
// that the storage hasn't, each time that it says so.
//
// Game ids are those of `ZumoraGame`.
class GameDownloader: public AbstractSingleton<GameDownloader> {
public:
    GameDownloader();
    ~GameDownloader() override;

    // The start-up is done: transfers may begin.
    void initializationComplete();
    bool isInitializationComplete() const { return initialized; }
    bool internetConnectionStatus() const;

    // Puts the workers to work, after a new look at what is missing when asked for.
    void downloadMissingFiles(bool recollect);

    // Titles. One is wanted now: what it misses comes before everything else. Both tell the lobby,
    // with the id as "Game" in a `ValueMap`: "GD_DOWNLOAD_GAME_STARTED_NOTIFICATION", when
    // announced, and "GD_GAME_REMOVED_NOTIFICATION".
    virtual void downloadGame(int gameId, bool announce);
    virtual void removeGame(int gameId);
    virtual bool isRemovable(int gameId) = 0;
    // Downloads again what is damaged or gone of its files; false when all is well. It reads them
    // all, so it is for a title that has given trouble.
    bool repairGame(int gameId);
    bool isDownloadInProgress(int gameId) const;
    // From 0 to 1, which is a title with all its files.
    float downloadProgressForGame(int gameId) const;
    // The paths of all files of a title, as its resource list says.
    static std::vector<std::string> collectFiles(const std::string& gameName);
    // The pictures among them, by their names on the device.
    static std::vector<std::string> pictureNames(const std::string& gameName);
    // Whether a file on the device can't be used; see FileDamage.h.
    static bool isDamaged(const std::string& path);
    // Always holds: nobody waits for newer files of a title that he has.
    std::function<bool()> gameIsUpToDateCondition(int gameId) const;
    // Compares the files on the device with the remote ones by their sizes.
    void gameFilesUpToDate(int gameId, const std::function<void(bool)>& callback);
    float getResourcesSize(int gameId); // bytes on this device

    // Single files. One that is in the queue or on its way already is not taken again.
    void pushFileAtFront(GDFile file);
    void pushFileAtBack(GDFile file);
    bool isFileSchedulle(const GDFile& file) const;

    // What happens now, for people to read: a line for each worker, empty while it rests; and all
    // of it in one line, "" for nothing.
    std::string currentTaskDescriptions() const;
    std::string currentTaskSummary() const;

    // Whether a file needn't be fetched. One that has been damaged since it came, a picture above
    // all, is removed; each is looked at once in a run.
    bool hasSoundCopy(const std::string& name);

    // For the workers. A file that has failed goes behind the next one in the queue; after its
    // third failure it is given up, until somebody wants it again.
    std::optional<GDFile> getNextFile();
    void pushFileAfterError(GDFile file);
    void fileDownloaded(const GDFile& file);
    void fileIsMissing(const GDFile& file);

protected:
    virtual std::string gameTitle(int gameId) = 0;
    virtual std::string gameName(int gameId) = 0;
    virtual bool shouldSkipFilename(const std::string&) { return false; }

    // What there is to fetch now (DownloadSources.cpp).
    virtual std::vector<GDFile> collectFilesToDownload();

private:
    void collect(bool tuningFilesToo);
    void fetchNewTuningFiles();
    using Place = std::deque<GDFile>::const_iterator;
    void schedule(GDFile file, Place place);
    void startWorkers();
    // It would wait beside a file that has gone, and count as that file.
    void dropCorrection(const std::string& path);
    // Of a title that misses a corrected file: they don't go with what comes now.
    void removeOutdatedFiles(int gameId);
    void reachabilityChanged();
    void countFilesOfGames();
    // The files that are queued or on their way.
    std::vector<const GDFile*> currentFiles() const;

    std::map<int, std::set<std::string>> missingFilesByGame; // paths
    std::map<int, std::size_t> fileCountByGame;
    std::map<std::string, int> errorCountByFile;
    std::set<std::string> inspected; // by name, for the whole run
    std::deque<GDFile> queue;
    bool initialized = false;
    std::vector<std::unique_ptr<GDWorker>> workers;
    stage::EventListener* foregroundListener;
    stage::EventListener* reachabilityListener;
    stage::EventListener* playerListener;
};

// The downloads of this edition.
class ZDGameDownloader: public SingletonImpl<ZDGameDownloader, GameDownloader> {
public:
    bool isRemovable(int gameId) override;

protected:
    std::string gameTitle(int gameId) override;
    std::string gameName(int gameId) override;
    std::vector<GDFile> collectFilesToDownload() override;
};
