/*
 * Writes files where it can work and where it must fail, then counts what is left in the folder.
 */
#include "base/Files.h"

#include "tests/support/TemporaryFolder.h"

#include <filesystem>
#include <gtest/gtest.h>

namespace {

TEST(Files, AFailedWriteSaysSoAndLeavesNothingBehind)
{
    const TemporaryFolder own;
    const std::string& folder = own.path();
    std::filesystem::create_directories(folder + "/taken/by");
    const std::string content("a\0\r\n", 4);
    EXPECT_TRUE(writeFile(folder + "/a", content));
    EXPECT_EQ(readFile(folder + "/a"), content);
    EXPECT_FALSE(writeFile(folder + "/taken", content));
    EXPECT_FALSE(writeFile(folder + "/missing/a", content));
    // The new text goes to a.new first. Writing to /dev/full fails as on a full disk, so this link
    // makes the write fail.
    std::filesystem::create_symlink("/dev/full", folder + "/a.new");
    EXPECT_FALSE(writeFile(folder + "/a", "more than the disk has room for"));
    EXPECT_EQ(readFile(folder + "/taken"), "");
    // Only a and taken remain, so a.new has been removed after the failure.
    EXPECT_EQ(std::distance(std::filesystem::directory_iterator(folder), {}), 2);
}

}
