/*
 * Reads and replaces whole files. writeFile() fills a neighbour of the file and hands it to
 * moveIntoPlace(), which flushes it and then renames it over the old one.
 */
#include "base/Files.h"

#include <cerrno>
#include <cstdio>
#include <fcntl.h>
#include <filesystem>
#include <fstream>
#include <sys/stat.h>
#include <unistd.h>

std::string readFile(const std::string& path)
{
    std::error_code none;
    const auto size = std::filesystem::file_size(path, none);
    if (none)
        return {};
    std::string content(size, '\0');
    std::ifstream file(path, std::ios::binary);
    file.read(content.data(), static_cast<std::streamsize>(size));
    // The file may have shrunk since its size was taken, or may not open at all; only what was
    // read counts.
    content.resize(static_cast<std::size_t>(file.gcount()));
    return content;
}

bool moveIntoPlace(const std::string& from, const std::string& to)
{
    const int file = open(from.c_str(), O_RDONLY | O_CLOEXEC);
    if (file < 0)
        return false;
    // Without this the new name could reach the disk before the content does.
    const bool isStored = fsync(file) == 0;
    close(file);
    return isStored && std::rename(from.c_str(), to.c_str()) == 0;
}

void setModificationDate(const std::string& path, std::int64_t seconds)
{
    const timespec dates[] = {{.tv_nsec = UTIME_OMIT}, {.tv_sec = seconds}}; // read, changed
    utimensat(AT_FDCWD, path.c_str(), dates, 0);
}

bool writeFile(const std::string& path, std::string_view content)
{
    const std::string temporary = path + ".new";
    const int file = open(temporary.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600);
    if (file < 0)
        return false;
    // One call may take only a part. An error ends the loop with content left over, which counts
    // as failure below.
    ssize_t written = 0;
    while (!content.empty() && (written = write(file, content.data(), content.size())) > 0)
        content.remove_prefix(static_cast<std::size_t>(written));
    if (close(file) == 0 && content.empty() && moveIntoPlace(temporary, path))
        return true;
    // Removing the temporary file may change errno.
    const int reason = errno;
    std::remove(temporary.c_str());
    errno = reason;
    return false;
}
