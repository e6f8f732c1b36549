#pragma once

#include <string>

// An empty folder that nobody else uses, however many tests run side by side. It goes with all
// that is in it.
class TemporaryFolder {
public:
    TemporaryFolder();
    ~TemporaryFolder();
    TemporaryFolder(const TemporaryFolder&) = delete;
    TemporaryFolder& operator=(const TemporaryFolder&) = delete;

    // Without a slash at its end.
    const std::string& path() const { return folder; }

private:
    std::string folder;
};
