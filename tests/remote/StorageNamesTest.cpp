/*
 * Pins down how paths become names, in remote storage and on the device. Both tests walk a table
 * of examples: the first expects exact hashes, buckets and keys, because any other result would
 * miss files already stored, and the second takes an empty name as a refusal.
 */
#include "remote/StorageNames.h"

#include <gtest/gtest.h>

namespace {

TEST(StorageNames, FilesAreLookedForWhereTheyWereStored)
{
    EXPECT_EQ(hashOn("a"), 3392050242u);
    EXPECT_EQ(hashOn("\u00e9"), 26298542u) << "bytes above 127 count as negative";
    struct Case {
        std::string path, folder, bucket, key;
    };
    // The key keeps just the part after the last slash, behind four digits padded with zeros, as
    // in 0133-symbols.png.
    const Case cases[] = {
        {"abc", "zk", "x.zk", "3403-abc"},
        {"", "zk", "a.zk", "0000-"},
        {"games/rudirav/symbols.png", "zumoradovel", "w.zk", "0133-symbols.png"},
    };
    for (const Case& test : cases) {
        const StoredObject object = hash_prefix(test.path, test.folder);
        EXPECT_EQ(object.bucket, test.bucket) << test.path;
        EXPECT_EQ(object.key, test.key) << test.path;
    }
}

TEST(StorageNames, NamesFromOutsideReplaceOnlyFilesOfTheirKind)
{
    // The lengths carry the zero byte into the string: 20 characters of path, the zero and 4 of
    // .png make 25. Without them the text would end at the zero.
    const std::pair<std::string, std::string> cases[] = {
        {"zumoradovel-defaults[VIP].plist", "zumoradovel-defaults[VIP].plist"},
        {"campaign/summer/summer-schedulle.plist", "summer-schedulle.plist"},
        {"games/rudirav/rudirav-math.plist", "rudirav-math.plist"},
        {"misc/skins/winter/tap.plist", "tap.plist"},
        {"misc/ads/../../../x.png", "x.png"},

        {"misc/ads/zumoradovel-defaults.plist", ""},
        {"zumoradovel-defaults[x/zumoradovel-defaults.plist", ""},
        {"misc/ads/summer-schedulle.plist", ""},
        {"misc/skins/winter/rudirav-math.plist", ""},
        {"rudirav-math.plist", ""},
        {"misc/ads/options.cfg", ""},
        {"options.cfg", ""},
        {std::string("misc/ads/options.cfg\0.png", 25), ""},
        {std::string("misc/ads/rudirav-math.plist\0.png", 32), ""},
        {"misc/ads/..", ""},
        {"misc/ads/", ""},
        {"", ""},
    };
    for (const auto& [path, name] : cases)
        EXPECT_EQ(nameOnDevice(path), name) << path;
}

}
