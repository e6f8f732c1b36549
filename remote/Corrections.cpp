/*
 * Finds files that are older than the tuning values demand and puts their newer copies in place.
 * All state is in the files: a title's newer copy lies beside the current one under a longer name,
 * and modification dates tell which is new enough. missing() lists what to fetch, placeOf() says
 * where it goes, and takeFor() moves a title's waiting copies over the old ones once awaitedFor()
 * is empty.
 */
#include "remote/Corrections.h"

#include "base/Lookup.h"
#include "platform/android/CurrentDevice.h"
#include "remote/Defaults.h"
#include "remote/GameDownloader.h"
#include "remote/StorageNames.h"
#include "stage/device/Files.h"
#include "ui/LoadedFiles.h"

#include <algorithm>

namespace corrections {
namespace {

constexpr const char* titles = "games/";

std::string waitingPlace(const std::string& name) { return udocs(name + ".corrected"); }

// The copy that the game uses, downloaded or packaged; "" without one.
std::string currentPlace(const std::string& name)
{
    if (stage::files().exists(udocs(name)))
        return udocs(name);
    return stage::files().exists(name) ? stage::files().getFullPath(name) : "";
}

// A file of exactly the wanted date is new enough.
bool isOlder(const std::string& path, std::int64_t date)
{
    return CurrentDevice::fileModificationDate(path) < date;
}

// A file that the device doesn't have is not missing, as there is nothing to correct. With a
// wanted date of 1000 and a current copy of 900, a waiting copy of 950 is still too old, while one
// of 1000 settles it.
bool isMissing(const std::string& name, std::int64_t date)
{
    const std::string current = currentPlace(name);
    const std::string waiting = waitingPlace(name);
    return !current.empty() && isOlder(current, date)
        && !(stage::files().exists(waiting) && !isOlder(waiting, date));
}

void take(const std::string& name)
{
    // What was loaded from the old copy is dropped only when a new one has really taken its place.
    if (stage::files().rename(waitingPlace(name), udocs(name)))
        forgetLoaded(udocs(name));
}

bool isOnItsWay(const std::string& path)
{
    return GameDownloader::getInstance().isFileSchedulle({.path = path});
}

}

std::vector<std::string> filesOf(const std::string& gameName)
{
    std::vector<std::string> paths = GameDownloader::collectFiles(gameName);
    // For a title "abc" this is "games/abc/abc-math.plist". It is added only if the list lacks it,
    // so no path comes twice.
    const std::string definition = titles + gameName + "/" + gameName + "-math.plist";
    if (std::ranges::count(paths, definition) == 0)
        paths.push_back(definition);
    return paths;
}

std::vector<GDFile> missing()
{
    std::vector<GDFile> files;
    for (const Value& entry : Defaults::getInstance().updateFilesToDate()) {
        std::string path;
        DateTime date;
        // An entry without a path or a date is passed over.
        if (!map_get(entry.asMap(), "File", path) || !map_get(entry.asMap(), "Date", date))
            continue;
        const auto seconds = static_cast<std::int64_t>(date.seconds);
        if (!isMissing(nameOnDevice(path), seconds))
            continue;
        // A path that is named several times is fetched once, for the latest date: 100 and 200
        // give one file with 200.
        const auto listed = std::ranges::find(files, path, &GDFile::path);
        if (listed == files.end())
            files.push_back(
                {.path = path, .taskDescription = miscellaneous, .correctedOn = seconds});
        else
            listed->correctedOn = std::max(listed->correctedOn, seconds);
    }
    return files;
}

bool isCorrected(const std::string& path)
{
    return std::ranges::any_of(
        Defaults::getInstance().updateFilesToDate(),
        [&path](const Value& entry) { return textOf(entry.asMap(), "File") == path; });
}

std::string placeOf(const GDFile& correction)
{
    const std::string name = nameOnDevice(correction.path);
    // Only files of titles wait; others go straight to the place where the game looks first.
    return correction.path.starts_with(titles) ? waitingPlace(name) : udocs(name);
}

std::vector<GDFile> awaitedFor(const std::string& gameName)
{
    const std::vector<std::string> paths = filesOf(gameName);
    std::vector<GDFile> files = missing();
    // By a clock that is behind, a copy that has come still seems too old.
    std::erase_if(files, [&paths](const GDFile& file) {
        // Drops files of other titles, and those with a waiting copy unless a fetch for them is
        // still under way.
        return std::ranges::count(paths, file.path) == 0
            || (stage::files().exists(placeOf(file)) && !isOnItsWay(file.path));
    });
    return files;
}

// All or nothing: a single file that is awaited or being fetched leaves every waiting copy where
// it is, and the title opens with its old files.
void takeFor(const std::string& gameName)
{
    const std::vector<std::string> paths = filesOf(gameName);
    // Also one that the tuning values no longer name.
    if (std::ranges::any_of(paths, isOnItsWay) || !awaitedFor(gameName).empty())
        return;
    // Goes through all files of the title; those with no waiting copy stay as they are.
    for (const std::string& path : paths)
        take(nameOnDevice(path));
}

// Removes the waiting copy only; the one in use is untouched.
void forget(const std::string& name) { stage::files().remove(waitingPlace(name)); }

}
