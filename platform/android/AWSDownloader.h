#pragma once

#include <cstdint>
#include <functional>
#include <map>
#include <string>

// What the Java side says of a file that the storage hasn't. Any other error leaves that open.
constexpr const char* noSuchObject = "There is no such object";

// Hears of one transfer after the other, on the game's thread.
class AWSDelegate {
public:
    // Files from here come without headers.
    virtual void successCallback(std::map<std::string, std::string> headers) = 0;
    virtual void progressCallback(std::int64_t transferred, std::int64_t total) = 0;
    virtual void errorCallback(const std::string& message) = 0;

protected:
    ~AWSDelegate() = default;
};

// Fetches files from the cloud storage, one at a time. Nothing arrives for a transfer that was
// cancelled or whose downloader has gone.
class AWSDownloader {
public:
    explicit AWSDownloader(AWSDelegate* delegate = nullptr);
    ~AWSDownloader();
    AWSDownloader(const AWSDownloader&) = delete;
    AWSDownloader& operator=(const AWSDownloader&) = delete;

    // Ends the transfer that still runs.
    void downloadFile(const std::string& bucket, const std::string& key,
                      const std::string& localPath);
    void cancelRequest();
    // The size of a stored file in bytes, -1 for none.
    void remoteFileSize(const std::string& bucket, const std::string& key,
                        const std::function<void(std::int64_t size)>& completion);

private:
    static constexpr int none = -1;
    AWSDelegate* const delegate;
    int transferId = none;
    int callbackId = none;
};

// Once, before the first transfer.
void aws_Init();
