/*
 * Checks which file name is chosen for a picture on a phone, on a tablet and before there is a
 * window, and how a name is split into stem and extension. The suffixes go between the two parts,
 * so the naming depends on the splitting.
 */
#include "ui/sheets/AssetNames.h"

#include "platform/android/DeviceLayout.h"
#include "stage/device/View.h"
#include "tests/support/DrawnStage.h"

namespace {

class AssetNames: public DrawnStage {};

TEST_F(AssetNames, eachDeviceGetsItsOwnPictures)
{
    // HDname adds -wd even before there is a window, but not on the tablet. Iname is the one that
    // never gets -ipad.
    const struct {
        const char* device;
        stage::Size window;
        const char* dname;
        const char* Hdname;
        const char* HDname;
        const char* Sname;
        const char* Iname;
    } devices[] = {
        {"no window yet", {0, 0}, "a.png", "a.png", "a-wd.png", "a.png", "a.png"},
        {"phone", {1136, 640}, "a.png", "a-hd.png", "a-wd-hd.png", "a-hd.png", "a-hd.png"},
        {"tablet",
         {2048, 1536},
         "a-ipad.png",
         "a-ipad-hd.png",
         "a-ipad-hd.png",
         "a-ipad-hd.png",
         "a-hd.png"},
    };
    for (const auto& device : devices) {
        SCOPED_TRACE(device.device);
        // The layout of the row before must be dropped, or the new window size would not count.
        forgetDeviceLayout();
        stage::view().setWindowPixels(device.window);
        EXPECT_EQ(dname("a.png"), device.dname);
        EXPECT_EQ(Hdname("a.png"), device.Hdname);
        EXPECT_EQ(HDname("a.png"), device.HDname);
        EXPECT_EQ(Sname("a.png"), device.Sname);
        EXPECT_EQ(Iname("a.png"), device.Iname);
    }
}

TEST_F(AssetNames, namesAreSplitAtTheLastDotOfAll)
{
    // An outer .ccz or .gz is taken off first, so a.pvr.ccz gives a and pvr. Folders are not
    // recognised: a dot in one counts like any other.
    const struct {
        std::string name;
        std::string stem;
        std::string extension;
    } names[] = {{"a.png", "a", "png"},
                 {"a.b.png", "a.b", "png"},
                 {"a", "a", ""},
                 {"a.pvr.ccz", "a", "pvr"},
                 {"a.plist.gz", "a", "plist"},
                 {"res.dir/logo", "res", "dir/logo"}};
    for (const auto& [name, stem, extension] : names) {
        std::string foundStem = name;
        std::string foundExtension;
        // The same string is input and output here, so the function may not write the stem before
        // it has finished reading the name.
        splitFileName(foundStem, foundStem, foundExtension);
        EXPECT_EQ(foundStem, stem) << name;
        EXPECT_EQ(foundExtension, extension) << name;
    }
    setDesign({1024, 768}, 2);
    EXPECT_EQ(Sname("sheet"), "sheet-ipad-hd") << "no dot without an extension";
    EXPECT_EQ(Hdname("sheet"), "sheet-ipad-hd.");
}

}
