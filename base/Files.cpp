#include "base/Files.h"

#include <filesystem>
#include <fstream>
#include <iterator>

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
    std::ofstream file(temporary, std::ios::binary);
    file.write(content.data(), static_cast<std::streamsize>(content.size()));
    file.close();
    std::error_code failure;
    if (file)
        std::filesystem::rename(temporary, path, failure);
    if (file && !failure)
        return true;
    std::filesystem::remove(temporary, failure);
    return false;
}
