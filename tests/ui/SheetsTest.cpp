/*
 * Writes small sheets, pictures and fonts into the packaged files and checks how they are found,
 * shared and read again. Readers are kept by name and shared between managers, so the tests watch
 * both what stays the same object and what has to be read anew. A multipacked name is a pattern
 * with a number in it, resolved by looking for the frame in the numbered lists.
 */
#include "base/Paths.h"
#include "stage/device/Files.h"
#include "stage/text/Fonts.h"
#include "tests/support/DrawnStage.h"
#include "ui/LoadedFiles.h"
#include "ui/sheets/MultipackedTextureManager.h"

namespace {

using namespace stage;

// Gives each frame the same rect and names sheet.png as the picture, whatever the list's own file
// is called.
std::string sheetOf(const std::vector<std::string>& frames)
{
    std::string list;
    for (const std::string& name : frames)
        list += "<key>" + name + "</key><dict><key>rect</key><string>{{2,4},{8,6}}</string></dict>";
    return "<plist><dict><key>frames</key><dict>" + list
        + "</dict><key>metadata</key><dict><key>textureFileName</key>"
          "<string>sheet.png</string></dict></dict></plist>";
}

class Sheets: public DrawnStage {
protected:
    // Readers outlive a test, and several tests write different lists under the same name.
    ~Sheets() override { AtlasTextureReader::forgetAll(); }
};

TEST_F(Sheets, frameCopiesKnowNothingOfEachOther)
{
    pack("sheet.png", solidImage(16, 16, Color::red));
    pack("sheet.plist", sheetOf({"a.png"}));
    auto* const manager = TextureManager::textureManagerWithFilename("sheet.png");
    ASSERT_NE(manager->getBatchNode(), nullptr);
    AtlasTextureReader* const reader = manager->getReaderFor("a.png");
    // Both managers share one reader, so a change to its frames would reach the users of either.
    EXPECT_EQ(reader, TextureManager::textureManagerWithFilename("sheet.png")->getReader());

    const SpriteFrame* const bound = bindFrame(manager->getBatchNode(), reader, "a.png");
    EXPECT_EQ(bound->getTexture(), manager->getBatchNode()->getTexture());
    // Checked after binding: the texture went into a copy, and the reader's own frame still has
    // none.
    EXPECT_EQ(reader->getSpriteFrame("a.png")->getTexture(), nullptr);
    EXPECT_EQ(reader->getSpriteRect("a.png"), Rect(2, 4, 8, 6));
    EXPECT_EQ(bindFrame(manager->getBatchNode(), reader, "missing.png"), nullptr);
    EXPECT_FALSE(reader->hasSprite("missing.png"));
}

// A title's sheets are downloaded while the game runs.
TEST_F(Sheets, aSheetThatArrivesLateIsFound)
{
    AtlasTextureReader* const early = AtlasTextureReader::readerFor("late.plist");
    EXPECT_FALSE(early->hasSprite("a.png"));
    // With no list there yet, the answer falls back to number 0.
    EXPECT_EQ(multipackedName("late%d.png", "a.png"), "late0.png");
    EXPECT_EQ(TextureManager::textureManagerWithAsset("late")->getBatchNode(), nullptr);

    pack("late.plist", sheetOf({"a.png"}));
    // Empty, so that late1 below is a real find and not the fallback.
    pack("late0.plist", sheetOf({}));
    pack("late1.plist", sheetOf({"a.png"}));
    // The reader made before the file existed has to find the frame now, so an earlier miss must
    // not be final.
    EXPECT_EQ(AtlasTextureReader::readerFor("late.plist"), early);
    EXPECT_TRUE(early->hasSprite("a.png"));
    EXPECT_EQ(multipackedName("late%d.png", "a.png"), "late1.png");
}

TEST_F(Sheets, aReplacedFileIsReadAgainWhileItsUsersKeepTheOldOne)
{
    pack("sheet.png", solidImage(16, 16, Color::red));
    const std::string folder = stringByDeletingLastPathComponent(files().getFullPath("sheet.png"));
    const auto write = [&](const std::string& frame, int letterWidth) {
        pack("sheet.plist", sheetOf({frame}));
        // The frame is kept out of number 0, as that is also the answer when nothing is found.
        pack("many0.plist", sheetOf({}));
        pack("many1.plist", sheetOf({frame}));
        pack("font.fnt",
             "common lineHeight=4\npage file=\"sheet.png\"\nchar id=48 height=4 width="
                 + std::to_string(letterWidth) + "\n");
    };
    const auto load
        = [&] { return TextureManager::textureManagerWithFilename(folder + "/sheet.png"); };
    const auto letterWidth
        = [&] { return fonts().getBitmapFont(folder + "/font.fnt")->find('0')->rect.size.width; };
    const auto sheetWith = [&](const std::string& frame) {
        return multipackedName(folder + "/many%d.plist", frame);
    };
    write("old.png", 4);
    // Holds on to the first manager while the files change beneath it.
    const Ref<TextureManager> user = load();
    EXPECT_EQ(letterWidth(), 4);
    EXPECT_EQ(sheetWith("old.png"), folder + "/many1.plist");

    write("new.png", 8);
    // The font's own file is not in this list. Its letters are read again all the same, because
    // their picture was forgotten.
    for (const char* name : {"sheet.plist", "sheet.png", "many1.plist"})
        forgetLoaded(folder + "/" + name);
    EXPECT_TRUE(user->getReader()->hasSprite("old.png"));
    EXPECT_TRUE(load()->getReader()->hasSprite("new.png"));
    EXPECT_NE(load()->getBatchNode()->getTexture(), user->getBatchNode()->getTexture());
    EXPECT_EQ(letterWidth(), 8) << "its letters' picture is another one";
    EXPECT_EQ(sheetWith("new.png"), folder + "/many1.plist");
}

TEST_F(Sheets, theHighestNumberedSheetHoldsTheFrameUpToTheFirstGap)
{
    pack("many0.plist", sheetOf({"a.png", "b.png"}));
    pack("many1.plist", sheetOf({"c.png"}));
    pack("many2.plist", sheetOf({"a.png"}));
    pack("many4.plist", sheetOf({"a.png", "d.png"}));
    // There is no number 3, so the search ends at 2: a.png comes from 2 although 4 has it too, and
    // d.png, which is only in 4, gets the fallback 0.
    const std::pair<const char*, const char*> expected[]
        = {{"a.png", "2"}, {"b.png", "0"}, {"c.png", "1"}, {"d.png", "0"}};
    for (const auto& [frame, number] : expected) {
        EXPECT_EQ(multipackedName("many%d.plist", frame), std::string("many") + number + ".plist");
        // A pattern for pictures is answered through the lists as well; this test writes no
        // picture at all.
        EXPECT_EQ(multipackedName("many%d.png", frame), std::string("many") + number + ".png");
    }
}

TEST_F(Sheets, aSheetIsToldWhichPictureLiesBesideIt)
{
    pack("copied.plist", sheetOf({"a.png"}));
    const std::string path = packagedFiles() + "/copied.plist";
    // The list says sheet.png until this call, which makes the name follow the list's own file
    // name. It has to come before the reader is asked.
    AtlasTextureReader::fixPlistMetadata(path);
    EXPECT_EQ(AtlasTextureReader::readerFor("copied.plist")->getTextureFileName(), "copied.png");
    pack("nameless.plist", "<plist><dict><key>frames</key><dict/></dict></plist>");
    // This list has no metadata entry to put the name in.
    EXPECT_THROW(AtlasTextureReader::fixPlistMetadata(packagedFiles() + "/nameless.plist"),
                 std::out_of_range);
}

}
