#pragma once

#include "platform/android/AWSDownloader.h"
#include "remote/GDFile.h"

#include <cstdint>
#include <memory>
#include <optional>
#include <string>

namespace stage {
class EventListener;
}

class GameDownloader;

// Fetches one file after the other: it takes the next one of the queue, transfers it under another
// name, checks it and moves it into place. A file that fails goes back into the queue.
//
// Titles' definitions, tuning values and campaign schedules come from the cloud storage, everything
// else from the content network.
class GDWorker: public AWSDelegate {
public:
    explicit GDWorker(GameDownloader& gameDownloader);
    ~GDWorker();
    GDWorker(const GDWorker&) = delete;
    GDWorker& operator=(const GDWorker&) = delete;

    // Takes the next file, unless it has one already.
    void start();
    // Ends the transfer. The file stays with the worker.
    void stop();
    // Ends the transfer and forgets the file.
    void drop();

    // Null when it has nothing to do.
    const GDFile* downloadingFile() const { return file ? &*file : nullptr; }
    float downloadProgress() const; // 0 to 1
    std::string currentTaskDescription() const; // "" when it has nothing to do

    // What the cloud storage says.
    void successCallback(std::map<std::string, std::string> headers) override;
    void progressCallback(std::int64_t transferred, std::int64_t total) override
    {
        receiveResponse(transferred, total);
    }
    void errorCallback(const std::string& message) override;

private:
    std::string localpath() const;
    bool shouldUseCloudFrontFor(const GDFile& file) const;
    void createDownloader(const std::string& url);
    void receiveResponse(std::int64_t received, std::int64_t total); // of either network
    bool isAlreadyThere(std::int64_t size) const;
    void processDownloadedFile();
    void retryWithError();
    void setTimeOut();
    void removeTimeOut();

    GameDownloader& gameDownloader;
    std::optional<GDFile> file;
    std::int64_t bytesExpected = 0;
    std::int64_t bytesReceived = 0;
    AWSDownloader storageDownloader{this};
    int contentTransfer = 0; // of the content network
    // Lives as long as the transfer; what comes too late finds it gone.
    std::shared_ptr<bool> transfer;
    stage::EventListener* terminateListener;
};
