/*
 * Runs the file look-up, reading and property list code against real folders on disk. Each test
 * gets a stage over two subfolders of its own temporary folder, one packaged and one private,
 * writes files there with put and then asks the stage's Files object for them by bare name or by
 * full path. Expected failures show as empty or negative answers, and two tests also read what was
 * written to stderr.
 */
#include "base/Files.h"

#include "stage/Stage.h"
#include "stage/device/Files.h"
#include "tests/support/TemporaryFolder.h"

#include <filesystem>
#include <gtest/gtest.h>

namespace {

class FilesTest: public testing::Test {
protected:
    const TemporaryFolder own;
    const std::filesystem::path root = own.path();
    // The order of these members matters: makeFolder needs root, root needs own, and files is
    // taken once the stage exists.
    stage::Stage stage{{makeFolder("packaged"), makeFolder("private"), true}};
    stage::Files& files = stage::files();

    std::string makeFolder(const std::string& name) const
    {
        std::filesystem::create_directories(root / name);
        return (root / name).string();
    }
    void put(const std::string& path, const std::string& content) const
    {
        // A failed ASSERT leaves only this helper; the test that called it goes on.
        ASSERT_TRUE(writeFile((root / path).string(), content));
    }
};

TEST_F(FilesTest, AFileIsFoundAsSoonAsItIsThere)
{
    // This miss comes first on purpose: if misses were remembered, the read after put would still
    // find nothing.
    EXPECT_EQ(files.getFullPath("late.txt"), "");
    put("packaged/late.txt", "packaged");
    EXPECT_EQ(files.read("late.txt"), "packaged");

    files.addSearchFolder(makeFolder("skin"));
    put("skin/late.txt", "skin");
    EXPECT_EQ(files.read("late.txt"), "skin") << "a further folder comes first";
}

TEST_F(FilesTest, DownloadedFilesAreFoundByTheirPathOnly)
{
    put("private/Documents/d.txt", "documents");
    const std::string path = files.getWritablePath() + "Documents/d.txt";
    EXPECT_FALSE(files.exists("d.txt"));
    EXPECT_EQ(files.getFullPath(path), path);
    EXPECT_EQ(files.getSize(path), 9);
    EXPECT_EQ(files.md5(path), "21f64da1e5792c8295b964d159a14491");
}

TEST_F(FilesTest, AFolderIsNoFile)
{
    std::filesystem::create_directories(root / "packaged/sub.plist");
    EXPECT_FALSE(files.exists("sub.plist"));
    EXPECT_EQ(files.getSize("sub.plist"), -1);
    EXPECT_EQ(files.read("sub.plist"), "");
    EXPECT_TRUE(files.folderExists(files.getWritablePath() + "Documents/"));
    EXPECT_TRUE(files.folderExists((root / "packaged/sub.plist").string()));
}

TEST_F(FilesTest, AMissingFileIsReportedOnlyWhereSomebodyWantsToKnow)
{
    const auto linesOf = [this] {
        // Both calls miss inside one capture, so the single line expected below is the output of
        // the two together.
        testing::internal::CaptureStderr();
        files.exists("missing");
        files.read("missing");
        return testing::internal::GetCapturedStderr();
    };
    EXPECT_EQ(linesOf(), "No such file: missing\n");
    files.setMissingFilesReported(false);
    EXPECT_EQ(linesOf(), "");
}

TEST_F(FilesTest, BadPropertyListsAreEmptyAndSaySo)
{
    const std::string whole = "<plist><dict><key>a</key><integer>5</integer></dict></plist>";
    put("packaged/good.plist", whole);
    EXPECT_EQ(files.readMap("good.plist").at("a").asInt(), 5);

    put("packaged/empty.plist", "");
    // Thirty characters end in the middle of the opening integer tag.
    put("packaged/cut.plist", whole.substr(0, 30));
    put("packaged/garbage.plist", "\x01\xff{[");
    for (const std::string file : {"missing.plist", "empty.plist", "cut.plist", "garbage.plist"}) {
        testing::internal::CaptureStderr();
        EXPECT_TRUE(files.readMap(file).empty()) << file;
        const std::string log = testing::internal::GetCapturedStderr();
        EXPECT_NE(log.find(file), log.npos) << file << " leaves no line in the log";
    }
}

}
