/*
 * Takes paths apart and joins them purely as text; only mkDir() touches the disk. The getters and
 * the deleting functions all cut at the last mark, through after() and before().
 */
#include "base/Paths.h"

#include "base/Strings.h"

#include <filesystem>

namespace {

std::string after(std::string_view path, char mark)
{
    // Without a mark npos + 1 is 0: the whole path.
    return std::string(path.substr(path.rfind(mark) + 1));
}

std::string before(std::string_view path, char mark)
{
    // Without a mark the count is npos, which again gives the whole path.
    return std::string(path.substr(0, path.rfind(mark)));
}

// What the file system would see of a path.
std::string_view beforeZero(std::string_view path) { return path.substr(0, path.find('\0')); }

}

std::string getLastPathComponent(std::string_view path) { return after(path, '/'); }

std::string stringByDeletingLastPathComponent(std::string_view path) { return before(path, '/'); }

std::string getPathExtension(std::string_view path, bool lowerCase)
{
    const std::string extension = after(path, '.');
    return lowerCase ? toLower(extension) : extension;
}

std::string stringByDeletingPathExtension(std::string_view path) { return before(path, '.'); }

std::string stringByAppendingPathExtension(std::string_view path, std::string_view extension)
{
    std::string whole(path);
    if (!extension.empty())
        (whole += '.') += extension;
    return whole;
}

std::string stringByAppendingPathComponent(std::string_view path, std::string_view component)
{
    // Both parts end at their first zero byte, so that the joined text doesn't go on behind a
    // point where the system would stop reading.
    std::string whole(beforeZero(path));
    if (!path.ends_with('/'))
        whole += '/';
    return whole += beforeZero(component);
}

bool isFileName(std::string_view name)
{
    // The length is given because a plain literal would end before the zero, which would then not
    // be searched for.
    return !name.empty() && name != "." && name != ".."
        && name.find_first_of(std::string_view("/\0", 2)) == name.npos;
}

void mkDir(const std::string& path)
{
    // With an error code the call reports failure there instead of throwing.
    std::error_code ignored;
    std::filesystem::create_directories(path, ignored);
}

std::string getFilenameByPlatform(std::string_view name)
{
    const std::string extension = getPathExtension(name, true);
    // The extension was lowered for this test, so "Click.CAF" becomes "Click.ogg".
    const bool replaced = extension == "caf" || extension == "m4a";
    return replaced ? stringByDeletingPathExtension(name) + ".ogg" : std::string(name);
}
