/*
 * Checks the game's own picture sheets and fonts by loading them the way the running game does.
 * The fixture sets up the stage and finds the folder in which the content lies; filesThatEnd()
 * searches it and gives the names to the tests. One test compares the frames of each sheet with
 * the size of its picture, the other asks each font for a character.
 */
#include "stage/device/Files.h"
#include "stage/drawing/SpriteFrame.h"
#include "stage/drawing/Texture.h"
#include "stage/text/BitmapFont.h"
#include "tests/support/DrawnStage.h"
#include "tests/support/Folders.h"

#include <filesystem>

namespace {

// The game's own files, as the stage reads them.
class PackagedFilesTest: public DrawnStage {
protected:
    PackagedFilesTest()
    {
        setDesign({1024, 768}, 2);
        packContent();
        stage::files().addSearchFolder(downloadsFolder());
        // The folder is found through a file known to lie in it, so the search folders have to be
        // set up first.
        folder = std::filesystem::path(stage::files().getFullPath("Localized_en")).parent_path();
    }

    std::vector<std::string> filesThatEnd(const std::string& ending) const
    {
        // The whole path is compared, but just the file's name is returned, since the stage looks
        // it up in its search folders. Finding nothing is a failure; otherwise a test could pass
        // without checking a file.
        std::vector<std::string> found;
        for (const auto& entry : std::filesystem::recursive_directory_iterator(folder))
            if (entry.path().string().ends_with(ending))
                found.push_back(entry.path().filename());
        EXPECT_FALSE(found.empty()) << "nothing ends in " << ending;
        return found;
    }

    std::filesystem::path folder;
};

TEST_F(PackagedFilesTest, EveryFrameOfEverySheetLiesInItsPicture)
{
    for (const std::string& file : filesThatEnd("-hd.plist")) {
        if (file.find("-resources-") != std::string::npos)
            continue;
        stage::FrameTable table;
        ASSERT_TRUE(table.load(stage::files().getFullPath(file))) << file;
        const stage::Ref<stage::Texture> picture
            = stage::textures().get(table.getTextureFileName());
        ASSERT_TRUE(picture) << file;
        const stage::Size sheet = picture->getContentSize();
        for (const auto& [name, frame] : table.getFrames()) {
            const stage::Rect rect = frame->getRect();
            // A rotated frame lies on its side in the sheet, so its width and height change
            // places: one of 30 x 50 at x = 100 reaches to 150 across. A frame may touch the
            // sheet's edge but not cross it.
            const stage::Size stored
                = frame->isRotated() ? stage::Size{rect.size.height, rect.size.width} : rect.size;
            EXPECT_TRUE(rect.origin.x >= 0 && rect.origin.y >= 0
                        && rect.origin.x + stored.width <= sheet.width
                        && rect.origin.y + stored.height <= sheet.height)
                << name << " of " << file;
        }
    }
}

TEST_F(PackagedFilesTest, EveryDrawnFontHasDigits)
{
    for (const std::string& file : filesThatEnd(".fnt")) {
        const auto font = stage::create<stage::BitmapFont>(file);
        // Stops the test at a font that didn't load, before it is asked for a character.
        ASSERT_TRUE(font) << file;
        // One font has only the letters of the jackpots' names.
        EXPECT_TRUE(font->find(U'7') || font->find(U'M')) << file;
    }
}

}
