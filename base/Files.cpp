#include "base/Files.h"

#include <cstdio>
#include <fcntl.h>
#include <filesystem>
#include <fstream>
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
    content.resize(static_cast<std::size_t>(file.gcount()));
    return content;
}

bool writeFile(const std::string& path, std::string_view content)
{
    const std::string temporary = path + ".new";
    const int file = open(temporary.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0644);
    if (file < 0)
        return false;
    ssize_t written = 0;
    while (!content.empty() && (written = write(file, content.data(), content.size())) > 0)
        content.remove_prefix(static_cast<std::size_t>(written));
    // On the disk before it takes the old one's place: the device may lose its power.
    const bool isWhole = content.empty() && fsync(file) == 0;
    if (close(file) == 0 && isWhole && std::rename(temporary.c_str(), path.c_str()) == 0)
        return true;
    std::remove(temporary.c_str());
    return false;
}
