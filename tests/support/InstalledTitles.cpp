/*
 * Links each published file of a title into the documents folder under its name on the device, so
 * a test has the title without a download.
 */
#include "tests/support/InstalledTitles.h"

#include "game/ZumoraDovelGame.h"
#include "platform/android/CurrentDevice.h"
#include "remote/GameDownloader.h"
#include "remote/StorageNames.h"
#include "tests/support/Folders.h"

#include <filesystem>

void installTitle(int gameId)
{
    namespace fs = std::filesystem;
    fs::create_directories(udocs(""));
    const std::string title = ZumoraDovelGame::getInstance().gameName(gameId);
    for (const std::string& path : GameDownloader::collectFiles(title)) {
        const std::string name = nameOnDevice(path);
        const fs::path published = fs::path(downloadsFolder()) / name;
        std::error_code failure;
        // A file that isn't published is skipped and leaves the error code clear.
        if (fs::exists(published))
            fs::create_symlink(published, udocs(name), failure);
        // A link from an earlier install is fine; other failures throw.
        if (failure && failure != std::errc::file_exists)
            throw fs::filesystem_error("A title can't be installed", udocs(name), failure);
    }
}
