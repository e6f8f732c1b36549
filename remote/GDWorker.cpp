/*
 * Carries one file at a time from the network to its place on the device. start() asks the
 * GameDownloader for a file and picks a route; both networks then report to receiveResponse() and
 * successCallback(), and failures end in retryWithError(). The held file marks the worker as busy,
 * and the transfer token tells a result of the side thread whether it is still wanted. After a
 * success the next file follows at once, after a failure only after a pause.
 */
#include "remote/GDWorker.h"

#include "base/Dates.h"
#include "base/Digest.h"
#include "base/Files.h"
#include "base/Paths.h"
#include "base/Strings.h"
#include "edition/AppInfo.h"
#include "platform/android/CurrentDevice.h"
#include "platform/android/Settings.h"
#include "remote/Corrections.h"
#include "remote/FileDamage.h"
#include "remote/GameDownloader.h"
#include "remote/StorageNames.h"
#include "stage/Events.h"
#include "stage/SideThread.h"
#include "stage/Timers.h"
#include "stage/device/Files.h"
#include "stage/device/Http.h"
#include "ui/LoadedFiles.h"
#include "ui/text/FillText.h"

#include <algorithm>

namespace {

// Counted from the last sign of progress, not from the start, so a large file may take longer as
// long as bytes keep coming.
constexpr float secondsWithoutProgress = 60;
constexpr float secondsBeforeRetry = 2;

std::string temporary(const std::string& path) { return path + ".tmp"; }

std::string contentAddress(const StoredObject& object)
{
    // The bucket's first letter chooses the host: for a bucket "a-files" the "%c" of the setting
    // becomes "a".
    const std::string host = stringByReplacingOccurrencesOfString(buildSetting("host.content"),
                                                                  "%c", object.bucket.substr(0, 1));
    return "https://" + host + "/" + url_encode(object.key);
}

// What the content network says that the file's digest is; "" when it says nothing.
std::string digestIn(const std::map<std::string, std::string>& headers)
{
    // Header names may come in any case, and the digest stands in quotation marks, which md5()
    // doesn't give.
    for (const auto& [name, value] : headers)
        if (toLower(name) == "etag")
            return stringByReplacingOccurrencesOfString(value, "\"", "");
    return {};
}

// Without a digest and without an announced size nobody can tell.
bool isWhole(const std::string& content, const std::string& digest, std::int64_t size)
{
    // A digest decides alone, whatever the size. Without one, 500 announced bytes need exactly 500
    // in the file, and an announced 0 never passes.
    return digest.empty() ? size > 0 && std::ssize(content) == size : md5(content) == digest;
}

}

GDWorker::GDWorker(GameDownloader& gameDownloader)
    : gameDownloader(gameDownloader),
      terminateListener(
          stage::events().listen("ApplicationWillTerminateNotification", [this](void*) { stop(); }))
{
}

GDWorker::~GDWorker()
{
    // The transfers, timers and the listener all call back into this object, so each has to end
    // before it goes.
    stop();
    stage::timers().cancelAll(this);
    stage::events().remove(terminateListener);
}

void GDWorker::start()
{
    if (!gameDownloader.isInitializationComplete() || file)
        return;
    // Clears the counts and ends what is left of the last transfer, such as one that
    // receiveResponse() found needless while it was still running.
    stop();
    file = gameDownloader.getNextFile();
    if (!file)
        return;

    transfer = std::make_shared<bool>();
    // Should this one fail, the earlier one must not count with later ones of other files.
    if (file->correctedOn)
        corrections::forget(nameOnDevice(file->path));
    const std::string path = localpath();
    mkDir(stringByDeletingLastPathComponent(path));
    const StoredObject object = hash_prefix(file->path, AppInfo::getInstance().assetFolder);
    if (file->isFullURL)
        createDownloader(file->path);
    else if (shouldUseCloudFrontFor(*file))
        createDownloader(contentAddress(object));
    else
        storageDownloader.downloadFile(object.bucket, object.key, temporary(path));
    // Set before anything has arrived, so that a server that never answers also leads to a retry.
    setTimeOut();
}

void GDWorker::stop()
{
    bytesExpected = 0;
    bytesReceived = 0;
    storageDownloader.cancelRequest();
    stage::http().cancel(contentTransfer);
    // A check that is still running on the side thread can't be cancelled; without its token its
    // result is ignored.
    transfer.reset();
    removeTimeOut();
}

void GDWorker::drop()
{
    file.reset();
    stop();
}

std::string GDWorker::localpath() const
{
    if (!file)
        return {};
    return file->correctedOn ? corrections::placeOf(*file) : udocs(nameOnDevice(file->path));
}

bool GDWorker::shouldUseCloudFrontFor(const GDFile& file) const
{
    const auto holds
        = [&file](const char* part) { return file.path.find(part) != std::string::npos; };
    // The whole path is searched, folders included. Of a campaign only the property list comes
    // from the storage; its pictures take the content network.
    return !holds("math") && !holds("zumoradovel-defaults")
        && !(holds("campaign") && getPathExtension(file.path, true) == "plist");
}

void GDWorker::createDownloader(const std::string& url)
{
    // The number is kept for stop(). A failure here is retried whatever its code, and only
    // errorCallback() reports a file as missing.
    contentTransfer = stage::http().fetch(
        url, temporary(localpath()),
        {.progress = [this](std::int64_t received,
                            std::int64_t expected) { receiveResponse(received, expected); },
         .succeeded =
             [this](const stage::Headers& headers) {
                 successCallback({headers.begin(), headers.end()});
             },
         .failed = [this](int, const std::string&) { retryWithError(); }});
}

void GDWorker::receiveResponse(std::int64_t received, std::int64_t total)
{
    if (!file)
        return;
    // Asked only before the first bytes are counted. On a match the file counts as downloaded, and
    // the start() that follows cancels the running transfer.
    if (bytesReceived == 0 && isAlreadyThere(total))
        return processDownloadedFile();
    bytesExpected = total;
    bytesReceived = received;
    setTimeOut();
    CurrentDevice::forceDispatchEvent("GD_DOWNLOAD_PROGRESS_NOTIFICATION");
}

// Property lists change without changing their size.
bool GDWorker::isAlreadyThere(std::int64_t size) const
{
    const std::string path = localpath();
    return size > 0 && !file->correctedOn && getPathExtension(path, true) != "plist"
        && stage::files().getSize(path) == size;
}

void GDWorker::successCallback(std::map<std::string, std::string> headers)
{
    if (!file)
        return;
    removeTimeOut();
    // One that will only be corrected is fetched again then.
    const std::int64_t date
        = static_cast<double>(file->correctedOn) <= currentDate() ? file->correctedOn : 0;
    // Runs on the side thread, so it takes copies of all it needs and doesn't touch the worker,
    // which may have another file by then.
    const auto take = [path = localpath(), name = nameOnDevice(file->path),
                       digest = digestIn(headers), size = bytesExpected, date] {
        const std::string arrived = temporary(path);
        const std::string content = readFile(arrived);
        // What was published damaged arrives whole.
        if (!isWhole(content, digest, size) || isDamaged(name, content))
            return false;
        // The date is set before the move, so the file never stands in its place with a wrong one.
        if (date > 0)
            setModificationDate(arrived, date);
        return moveIntoPlace(arrived, path);
    };
    stage::sideThread().run(take, [this, current = std::weak_ptr(transfer)](bool isInPlace) {
        if (current.expired())
            return;
        if (!isInPlace)
            return retryWithError();
        // Has to come before processDownloadedFile(), which lets go of the file and so changes
        // what localpath() gives.
        forgetLoaded(localpath());
        processDownloadedFile();
    });
}

void GDWorker::errorCallback(const std::string& message)
{
    if (file && message == noSuchObject)
        gameDownloader.fileIsMissing(*file);
    retryWithError();
}

void GDWorker::processDownloadedFile()
{
    // The file is still held during this call, so that a new collection started by it neither
    // queues the same file again nor gives this worker another.
    gameDownloader.fileDownloaded(*file);
    file.reset();
    start();
}

void GDWorker::retryWithError()
{
    // The queue gets a copy before drop() forgets the file.
    if (file)
        gameDownloader.pushFileAfterError(*file);
    drop();
    stage::timers().setOnce(this, "RetryCallback", secondsBeforeRetry, [this] { start(); });
}

void GDWorker::setTimeOut()
{
    removeTimeOut();
    stage::timers().setOnce(this, "TimeoutCallback", secondsWithoutProgress,
                            [this] { retryWithError(); });
}

void GDWorker::removeTimeOut() { stage::timers().cancel(this, "TimeoutCallback"); }

float GDWorker::downloadProgress() const
{
    // The added 1 avoids a division by zero: 50 of 99 bytes give 0.5, and all 99 give 0.99. An
    // unknown size, reported as negative, counts as 0.
    const auto all = static_cast<float>(std::max<std::int64_t>(bytesExpected, 0) + 1);
    return std::min(static_cast<float>(bytesReceived) / all, 1.0f);
}

std::string GDWorker::currentTaskDescription() const
{
    if (!file)
        return {};
    return fillText("Downloading %s [%s] (%d%%)",
                    {file->taskDescription, getLastPathComponent(file->path),
                     static_cast<int>(100 * downloadProgress())});
}
