/*
 * Finds files by name in a list of folders and reads, writes and removes them. Reading and asking
 * go through one look-up: an absolute path stands for itself, then come the search folders in
 * order, then an index of earlier finds, then the packaged folder. Writing, removing and renaming
 * take the path as it is given. Failures come back as empty or false results.
 */
#include "stage/device/Files.h"

#include "base/Digest.h"
#include "base/Files.h"
#include "base/Log.h"
#include "base/Paths.h"
#include "base/PropertyList.h"
#include "stage/Stage.h"

#include <filesystem>

namespace stage {
namespace {

// From the root, so that a path that was found is found again.
std::string asFolder(const std::string& given)
{
    std::error_code none;
    std::string path = std::filesystem::absolute(given, none);
    if (!path.ends_with('/'))
        path += '/';
    return path;
}

bool isFile(const std::string& path)
{
    std::error_code none;
    return std::filesystem::is_regular_file(path, none);
}

bool removeFile(const std::string& path)
{
    std::error_code failure;
    // The check keeps folders out: `remove` alone would also delete an empty one.
    return isFile(path) && std::filesystem::remove(path, failure);
}

bool renameFile(const std::string& from, const std::string& to)
{
    std::error_code failure;
    std::filesystem::rename(from, to, failure);
    return !failure;
}

}

Files& files() { return *Stage::current().filesPart; }

Files::Files(const std::string& packagedFolder, const std::string& writablePath)
    : packagedFolder(asFolder(packagedFolder)), writablePath(asFolder(writablePath))
{
    // The member and not the parameter of the same name: only the member surely ends in "/".
    makeFolder(this->writablePath + "Documents/");
}

std::string Files::find(const std::string& name) const
{
    if (name.empty())
        return {};
    if (name.front() == '/')
        return isFile(name) ? name : std::string();
    // Asked before the index, so that a folder added later, or a file that arrives in one, wins
    // over a packaged file already found.
    for (const std::string& folder : searchFolders)
        if (isFile(folder + name))
            return folder + name;
    if (const auto known = index.find(name); known != index.end())
        return known->second;
    const std::string path = packagedFolder + name;
    if (!isFile(path))
        return {};
    // Only finds in the packaged folder are kept. They are not checked again until `forgetIndex`.
    index.emplace(name, path);
    return path;
}

std::string Files::getFullPath(const std::string& name) const
{
    const std::string path = find(name);
    // An empty name gives an empty path too, but is not worth a line in the log.
    if (path.empty() && !name.empty() && missingReported)
        logLine("No such file: " + name);
    return path;
}

void Files::addSearchFolder(const std::string& folder)
{
    searchFolders.push_back(asFolder(folder));
}

bool Files::exists(const std::string& file) const { return !find(file).empty(); }

bool Files::folderExists(const std::string& path) const
{
    std::error_code none;
    return std::filesystem::is_directory(path, none);
}

bool Files::makeFolder(const std::string& path) const
{
    mkDir(path);
    return folderExists(path);
}

std::int64_t Files::getSize(const std::string& file) const
{
    std::error_code none;
    // A missing file gives an empty path here, whose size is an error and so becomes -1.
    const auto size = std::filesystem::file_size(find(file), none);
    return none ? -1 : static_cast<std::int64_t>(size);
}

std::string Files::read(const std::string& file) const { return readFile(getFullPath(file)); }

bool Files::write(const std::string& path, const std::string& content) const
{
    return writeFile(path, content);
}

bool Files::remove(const std::string& path) const { return removeFile(path); }

bool Files::rename(const std::string& from, const std::string& to) const
{
    return renameFile(from, to);
}

std::string Files::md5(const std::string& file) const { return ::md5(read(file)); }

ValueMap Files::readMap(const std::string& file) const
{
    // Looked up once by name, so that a missing file is logged once. The path is absolute and is
    // then read as it stands.
    const std::string path = getFullPath(file);
    if (path.empty())
        return {};
    const std::string text = read(path);
    ValueMap map = propertylist::parse(text);
    // An empty map can be just what the file holds; only a text without one is reported.
    if (map.empty() && !propertylist::holdsMap(text))
        logLine("Nothing could be read from the property list " + file);
    return map;
}

bool Files::writeMap(const std::string& path, const ValueMap& map) const
{
    return write(path, propertylist::write(map));
}

}
