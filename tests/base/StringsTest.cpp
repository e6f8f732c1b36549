/*
 * Fixes how texts and paths are cut, joined, escaped and renamed, above all where a separator is
 * missing, repeated or at the end.
 */
#include "base/Strings.h"

#include "base/Paths.h"
#include "tests/support/TemporaryFolder.h"

#include <filesystem>
#include <gtest/gtest.h>

namespace {

using Pieces = std::vector<std::string>;

TEST(Strings, SplittingKeepsEveryEmptyPiece)
{
    EXPECT_EQ(tokenize("a,,b,", ","), (Pieces{"a", "", "b", ""}));
    EXPECT_EQ(tokenize("", ","), Pieces{""});
    // The search goes on behind each hit, so the overlapping second place does not count.
    EXPECT_EQ(tokenize("aaa", "aa"), (Pieces{"", "a"}));
    EXPECT_EQ(tokenize("1·2", "·"), (Pieces{"1", "2"}));
    EXPECT_EQ(componentsJoinedByString({"", "a", ""}, ","), ",a,");
    EXPECT_EQ(componentsJoinedByString({}, ","), "");
    // Inserted text is not searched again, or the <V> in the replacement would never run out.
    EXPECT_EQ(stringByReplacingOccurrencesOfString("<V> of <V>", "<V>", "1.2<V>"),
              "1.2<V> of 1.2<V>");
}

TEST(Strings, OnlyAsciiLettersChangeTheirCase)
{
    // In ASCII these signs stand right beside the letters, so a range that is one too wide would
    // change them.
    EXPECT_EQ(toLower("[AZ] Ünd@"), "[az] Ünd@");
    EXPECT_EQ(toUpper("{az} ünd`"), "{AZ} üND`");
}

TEST(Strings, UrlsAreEscapedByteByByte)
{
    EXPECT_EQ(url_encode("a b/ü+~"), "a%20b%2F%C3%BC%2B~");
    EXPECT_EQ(url_decode(url_encode("a b/ü+~%")), "a b/ü+~%");
    // A % without two hex digits stays as it is, and + does not become a space.
    EXPECT_EQ(url_decode("50% off%2+%"), "50% off%2+%");
}

TEST(Paths, ArePartedAtTheLastMarkWhereverItStands)
{
    struct Row {
        std::string path, last, folder, extension, stem;
    };
    // Where the mark is missing, the whole text comes back. The last dot counts even in a folder's
    // name, so dir.old/file is cut inside dir.old.
    const Row rows[] = {
        {"a/b/c.PNG", "c.PNG", "a/b", "png", "a/b/c"},
        {"/c.png", "c.png", "", "png", "/c"},
        {"a/b/", "", "a/b", "a/b/", "a/b/"},
        {"README", "README", "README", "readme", "README"},
        {"dir.old/file", "file", "dir.old", "old/file", "dir"},
    };
    for (const Row& row : rows) {
        EXPECT_EQ(getLastPathComponent(row.path), row.last);
        EXPECT_EQ(stringByDeletingLastPathComponent(row.path), row.folder);
        EXPECT_EQ(getPathExtension(row.path, true), row.extension);
        EXPECT_EQ(stringByDeletingPathExtension(row.path), row.stem);
    }
    EXPECT_EQ(stringByAppendingPathComponent("docs", "x.plist"), "docs/x.plist");
    EXPECT_EQ(stringByAppendingPathComponent("docs/", "x.plist"), "docs/x.plist");
    EXPECT_EQ(stringByAppendingPathExtension("a/b", ""), "a/b");
}

TEST(Paths, SoundsOfOtherPlatformsAreFoundInOurFormat)
{
    EXPECT_EQ(getFilenameByPlatform("Sounds/Spin.CAF"), "Sounds/Spin.ogg");
    EXPECT_EQ(getFilenameByPlatform("x.M4A"), "x.ogg");
    EXPECT_EQ(getFilenameByPlatform("Sounds/Spin.mp3"), "Sounds/Spin.mp3");
}

TEST(Paths, ADirectoryComesWithItsParents)
{
    const TemporaryFolder own;
    const std::string& root = own.path();
    mkDir(root + "/a/b/c/");
    // The folder exists by now, and asking for it again must do no harm.
    mkDir(root + "/a/b/c");
    EXPECT_TRUE(std::filesystem::is_directory(root + "/a/b/c"));
}

}
