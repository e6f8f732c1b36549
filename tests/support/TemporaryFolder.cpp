/*
 * Makes a uniquely named folder under the system's temporary one and removes it with its contents.
 */
#include "tests/support/TemporaryFolder.h"

#include <cerrno>
#include <cstdlib>
#include <filesystem>
#include <system_error>

TemporaryFolder::TemporaryFolder()
    : folder(std::filesystem::temp_directory_path() / "zumora-test-XXXXXX")
{
    // Writes the unique letters over the X's in place.
    if (!mkdtemp(folder.data()))
        throw std::system_error(errno, std::generic_category(), folder);
}

TemporaryFolder::~TemporaryFolder()
{
    // Taking an error code keeps a failed removal from throwing out of the destructor.
    std::error_code ignored;
    std::filesystem::remove_all(folder, ignored);
}
