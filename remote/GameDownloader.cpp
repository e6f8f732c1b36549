/*
 * Keeps the queue of files to fetch and a set of workers that empty it, and records for each title
 * which files are still missing. Collected files go to the back, those of a title to the front,
 * and each push wakes the workers. They come back here for the next file and to report success or
 * failure. Nothing is fetched before initializationComplete(); afterwards a return to the
 * foreground collects anew, and a regained connection wakes the workers.
 */
#include "remote/GameDownloader.h"

#include "base/Dates.h"
#include "base/Paths.h"
#include "edition/AppInfo.h"
#include "game/ZumoraDovelGame.h"
#include "platform/android/CurrentDevice.h"
#include "platform/android/ReachabilityMonitor.h"
#include "remote/Corrections.h"
#include "remote/Defaults.h"
#include "remote/FileDamage.h"
#include "remote/GDWorker.h"
#include "remote/StorageNames.h"
#include "stage/Events.h"
#include "stage/device/Files.h"
#include "ui/text/FillText.h"

#include <algorithm>

namespace {

constexpr unsigned fewestWorkers = 2;
constexpr unsigned mostWorkers = 8;
// The third failure is one too many, so a file gets three tries.
constexpr int mostErrors = 2;
// A file on its way counts for this much of its progress until it is in place.
constexpr float shareOfTransfer = 0.9f;

void tell(const char* event, ValueMap data) { CurrentDevice::forceDispatchEvent(event, &data); }

// The size of a file that came by download or with the game; -1 without it.
std::int64_t sizeOnDevice(const std::string& path)
{
    // The downloaded copy goes before the one that came with the game, even when their sizes
    // differ.
    const std::string name = nameOnDevice(path);
    const std::int64_t size = stage::files().getSize(udocs(name));
    return size >= 0 ? size : stage::files().getSize(name);
}

}

bool GameDownloader::isDamaged(const std::string& path)
{
    // The colons are needed: without them the name would mean this method, not the function that
    // judges the content.
    return ::isDamaged(getLastPathComponent(path), stage::files().read(path));
}

GameDownloader::GameDownloader()
    : foregroundListener(stage::events().listen("ApplicationWillEnterForeground",
                                                [this](void*) { downloadMissingFiles(true); })),
      reachabilityListener(stage::events().listen("kNetworkReachabilityChangedNotification",
                                                  [this](void*) { reachabilityChanged(); })),
      playerListener(
          stage::events().listen("STATE_UPDATED", [this](void*) { fetchNewTuningFiles(); }))
{
    // One core still gives 2 workers, and 16 cores give 8.
    const unsigned count = std::clamp(CurrentDevice::cpuCoreCount(), fewestWorkers, mostWorkers);
    while (workers.size() < count)
        workers.push_back(std::make_unique<GDWorker>(*this));
    ReachabilityMonitor::getInstance()->startNotifier();
}

GameDownloader::~GameDownloader()
{
    stage::events().remove(foregroundListener);
    stage::events().remove(reachabilityListener);
    stage::events().remove(playerListener);
}

void GameDownloader::initializationComplete()
{
    // Set before the download begins, because the workers refuse to start without it.
    initialized = true;
    downloadMissingFiles(true);
}

bool GameDownloader::internetConnectionStatus() const
{
    return ReachabilityMonitor::getInstance()->currentReachabilityStatus() != 0;
}

void GameDownloader::reachabilityChanged()
{
    // Losing the connection needs no step here: running transfers fail or time out, and their
    // files return to the queue.
    if (internetConnectionStatus())
        startWorkers();
}

void GameDownloader::startWorkers()
{
    for (const auto& worker : workers)
        worker->start();
}

void GameDownloader::downloadMissingFiles(bool recollect)
{
    if (recollect) {
        // Titles on their way are asked for again, so that files given up after too many errors
        // get another chance. The ids are copied first, since the pointers of currentFiles() don't
        // survive the changes that collect() makes to the queue.
        std::set<int> wantedGames;
        for (const GDFile* file : currentFiles())
            if (file->gameId)
                wantedGames.insert(*file->gameId);
        collect(true);
        for (const int gameId : wantedGames)
            downloadGame(gameId, false);
    }
    startWorkers();
}

void GameDownloader::collect(bool tuningFilesToo)
{
    const stage::MissingFilesUnreported quiet;
    // Tuning files are listed at each collection. If the arrival of one queued them all again, the
    // downloads would never end, so fileDownloaded() leaves them out.
    for (GDFile& file : collectFilesToDownload())
        if (tuningFilesToo || !isTuningFile(file.path))
            pushFileAtBack(std::move(file));
}

// The player may have another tag than at the start.
void GameDownloader::fetchNewTuningFiles()
{
    // Unlike a full collection this asks only for files without a sound copy; the others aren't
    // fetched again at each update of the player's state.
    for (const std::string& name : Defaults::getInstance().fileNames())
        if (!hasSoundCopy(name))
            pushFileAtBack({name, miscellaneous});
}

// --- the queue

std::vector<const GDFile*> GameDownloader::currentFiles() const
{
    // The queue comes first, then the workers' files; currentTaskSummary() counts on this order.
    // The pointers hold only until the queue or a worker changes.
    std::vector<const GDFile*> files;
    for (const GDFile& file : queue)
        files.push_back(&file);
    for (const auto& worker : workers)
        if (const GDFile* file = worker->downloadingFile())
            files.push_back(file);
    return files;
}

bool GameDownloader::isFileSchedulle(const GDFile& file) const
{
    // Only the path is compared, so a correction that waits also keeps out an ordinary download of
    // the same path.
    return std::ranges::any_of(
        currentFiles(), [&file](const GDFile* current) { return current->path == file.path; });
}

void GameDownloader::schedule(GDFile file, Place place)
{
    // A path without a name on the device could not be stored. The check doesn't change the queue,
    // so the place given by the caller stays valid.
    if (nameOnDevice(file.path).empty() || isFileSchedulle(file))
        return;
    queue.insert(place, std::move(file));
    startWorkers();
}

// Of several files pushed one after the other the last stands first.
void GameDownloader::pushFileAtFront(GDFile file) { schedule(std::move(file), queue.begin()); }

void GameDownloader::pushFileAtBack(GDFile file) { schedule(std::move(file), queue.end()); }

void GameDownloader::pushFileAfterError(GDFile file)
{
    // Goes behind the first waiting file, so that a failing one doesn't hold up the rest.
    // schedule() wouldn't do: the worker still holds the file here, and it would be refused as a
    // duplicate. The count isn't reset by a success, so a file queued again after it was given up
    // has just one try.
    if (++errorCountByFile[file.path] <= mostErrors)
        queue.insert(queue.begin() + (queue.empty() ? 0 : 1), std::move(file));
}

std::optional<GDFile> GameDownloader::getNextFile()
{
    // Files of one name from different folders have one place on the device.
    const auto isFree = [this](const GDFile& file) {
        // The asking worker has no file at this point, so it can't block itself. A file whose name
        // is taken stays in the queue, and the next free one goes ahead of it.
        return std::ranges::none_of(workers, [&file](const auto& worker) {
            const GDFile* busy = worker->downloadingFile();
            return busy && nameOnDevice(busy->path) == nameOnDevice(file.path);
        });
    };
    const auto found = std::ranges::find_if(queue, isFree);
    if (found == queue.end())
        return {};
    GDFile next = std::move(*found);
    queue.erase(found);
    return next;
}

void GameDownloader::fileDownloaded(const GDFile& file)
{
    // Titles may share a path, so the file is struck from every set, not only from that of the
    // title that asked for it.
    for (auto& [gameId, missing] : missingFilesByGame)
        missing.erase(file.path);
    tell("GD_FILE_DOWNLOADED_NOTIFICATION",
         {{"FileName", getLastPathComponent(file.path)},
          {"FilePath", stringByDeletingLastPathComponent(file.path)},
          {"TaskDescription", file.taskDescription}});
    // New tuning values may name other adverts, skins or titles.
    if (isTuningFile(file.path))
        collect(false);
}

void GameDownloader::fileIsMissing(const GDFile& file)
{
    tell("GD_FILE_MISSING_NOTIFICATION", {{"FileName", getLastPathComponent(file.path)}});
}

bool GameDownloader::hasSoundCopy(const std::string& name)
{
    const std::string path = udocs(name);
    if (!stage::files().exists(path))
        return false;
    // Each name is inspected once, as reading and decoding a file is slow. A copy that comes later
    // in place of a removed one isn't read again here; its worker has checked it before moving it.
    if (inspected.insert(name).second && isDamaged(path)) {
        stage::files().remove(path);
        return false;
    }
    return true;
}

std::string GameDownloader::currentTaskDescriptions() const
{
    std::string lines;
    for (const auto& worker : workers)
        lines += worker->currentTaskDescription() + "\n";
    return lines;
}

std::string GameDownloader::currentTaskSummary() const
{
    const auto files = currentFiles();
    // Equal sizes mean that no worker has a file. With 5 waiting and 2 on their way, files[5] is
    // the first worker's, and the text says 7 files left.
    if (files.size() == queue.size())
        return {};
    return fillText("Downloading %s (%d files left)",
                    {files[queue.size()]->taskDescription, files.size()});
}

// --- titles

void GameDownloader::countFilesOfGames()
{
    // Counted once; from then on arrivals, removals and repairs keep the sets up to date, and
    // counting again would read all the lists anew.
    if (!fileCountByGame.empty())
        return;
    for (int gameId = 0; gameId < ZumoraGame::noGame; ++gameId) {
        const std::vector<std::string> paths = collectFiles(gameName(gameId));
        fileCountByGame[gameId] = paths.size();
        std::set<std::string>& missing = missingFilesByGame[gameId];
        missing.clear();
        std::ranges::copy_if(paths, std::inserter(missing, missing.end()),
                             [](const std::string& path) { return sizeOnDevice(path) < 0; });
    }
}

void GameDownloader::dropCorrection(const std::string& path)
{
    const auto isIt = [&path](const GDFile& file) { return file.correctedOn && file.path == path; };
    // A correction may wait in the queue, be on its way, or be complete but not yet used. All
    // three must go, or it could later count beside the ordinary copy.
    std::erase_if(queue, isIt);
    for (const auto& worker : workers)
        if (const GDFile* const file = worker->downloadingFile(); file && isIt(*file))
            worker->drop();
    corrections::forget(nameOnDevice(path));
}

void GameDownloader::removeOutdatedFiles(int gameId)
{
    for (const GDFile& file : corrections::awaitedFor(gameName(gameId))) {
        // By a clock that is behind, what has just come seems too old.
        if (static_cast<double>(file.correctedOn) > currentDate())
            continue;
        // The old copy goes and its path counts as missing, so that downloadGame() fetches it
        // along with the rest.
        stage::files().remove(udocs(nameOnDevice(file.path)));
        missingFilesByGame[gameId].insert(file.path);
    }
}

void GameDownloader::downloadGame(int gameId, bool announce)
{
    const std::string title = gameTitle(gameId);
    // If one missing file has been corrected, the older copies of the title's other corrected
    // files are given up too, so that old and new don't mix.
    if (std::ranges::any_of(missingFilesByGame[gameId], corrections::isCorrected))
        removeOutdatedFiles(gameId);
    // A copy: an arriving file leaves the set.
    for (const std::string& path : std::set(missingFilesByGame[gameId])) {
        if (shouldSkipFilename(path))
            continue;
        // Needed before the push: a correction with this path would make schedule() refuse the
        // file.
        dropCorrection(path);
        pushFileAtFront({path, title, gameId});
    }
    if (announce)
        tell("GD_DOWNLOAD_GAME_STARTED_NOTIFICATION", {{"Game", gameId}});
}

void GameDownloader::removeGame(int gameId)
{
    for (const std::string& path : collectFiles(gameName(gameId))) {
        if (shouldSkipFilename(path))
            continue;
        stage::files().remove(udocs(nameOnDevice(path)));
        dropCorrection(path);
        // Keeps the progress right: without this the title would still seem complete after its
        // files are gone.
        missingFilesByGame[gameId].insert(path);
    }
    startWorkers(); // those that had a correction of it rest
    tell("GD_GAME_REMOVED_NOTIFICATION", {{"Game", gameId}});
}

bool GameDownloader::repairGame(int gameId)
{
    std::set<std::string>& missing = missingFilesByGame[gameId];
    for (const std::string& path : corrections::filesOf(gameName(gameId))) {
        const std::string file = udocs(nameOnDevice(path));
        // Removed before the size is asked for, so that a sound copy that came with the game can
        // take over; only without one does the file count as missing.
        if (stage::files().exists(file) && isDamaged(file))
            stage::files().remove(file);
        if (sizeOnDevice(path) < 0)
            missing.insert(path);
    }
    if (missing.empty())
        return false;
    downloadGame(gameId, true);
    return true;
}

bool GameDownloader::isDownloadInProgress(int gameId) const
{
    // Files without a title, such as adverts, have no id and never match.
    return std::ranges::any_of(currentFiles(),
                               [gameId](const GDFile* file) { return file->gameId == gameId; });
}

float GameDownloader::downloadProgressForGame(int gameId) const
{
    const auto count = fileCountByGame.find(gameId);
    // A title without files, or one not counted yet, passes as complete.
    if (count == fileCountByGame.end() || count->second == 0)
        return 1;
    const std::set<std::string>& missing = missingFilesByGame.at(gameId);
    // With 10 files, 3 of them missing and one of these half transferred, this gives (7 + 0.9 *
    // 0.5) / 10 = 0.745.
    float arrived = static_cast<float>(count->second) - static_cast<float>(missing.size());
    for (const auto& worker : workers)
        if (const GDFile* file = worker->downloadingFile(); file && missing.contains(file->path))
            arrived += shareOfTransfer * worker->downloadProgress();
    return std::min(arrived / static_cast<float>(count->second), 1.0f);
}

std::function<bool()> GameDownloader::gameIsUpToDateCondition(int) const
{
    return [] { return true; };
}

float GameDownloader::getResourcesSize(int gameId)
{
    float size = 0;
    // Missing files have size -1 and count as 0.
    for (const std::string& path : collectFiles(gameName(gameId)))
        size += static_cast<float>(std::max<std::int64_t>(sizeOnDevice(path), 0));
    return size;
}

void GameDownloader::gameFilesUpToDate(int gameId, const std::function<void(bool)>& callback)
{
    struct Comparison {
        std::size_t open = 0;
        bool isDone = false;
    };
    const auto comparison = std::make_shared<Comparison>();
    std::map<std::string, std::int64_t> sizes;
    for (const std::string& path : collectFiles(gameName(gameId)))
        if (const std::int64_t size = sizeOnDevice(path); size > 0)
            sizes.emplace(path, size);
    if (sizes.empty())
        return callback(true);

    // Set in full before the first request; if it grew with each one, an early answer could bring
    // it to 0 and end the comparison too soon.
    comparison->open = sizes.size();
    for (const auto& [path, localSize] : sizes) {
        const auto compare = [comparison, callback, localSize](std::int64_t remoteSize) {
            --comparison->open;
            // A negative remote size means no answer and doesn't count as a difference. The first
            // real difference calls back with false at once; otherwise the last answer calls back
            // with true. isDone keeps it to one call.
            const bool isOther = remoteSize >= 0 && remoteSize != localSize;
            if (comparison->isDone || !(isOther || comparison->open == 0))
                return;
            comparison->isDone = true;
            callback(!isOther);
        };
        const StoredObject object = hash_prefix(path, AppInfo::getInstance().assetFolder);
        AWSDownloader().remoteFileSize(object.bucket, object.key, compare);
    }
}

// --- this edition

bool ZDGameDownloader::isRemovable(int gameId)
{
    // Title 0 can't be removed. The exact comparison works because the progress is 1 only when
    // nothing is missing: a file on its way adds at most 0.9.
    return gameId > 0 && gameId < ZumoraGame::noGame && downloadProgressForGame(gameId) == 1;
}

std::string ZDGameDownloader::gameTitle(int gameId)
{
    return ZumoraGame::getInstance().gameTitle(gameId);
}

std::string ZDGameDownloader::gameName(int gameId)
{
    return ZumoraGame::getInstance().gameName(gameId);
}
