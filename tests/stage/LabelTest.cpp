/*
 * Checks how labels lay out and draw text from system fonts, bitmap fonts and character maps. The
 * Labels fixture sets the stage's design size and packs the content, and DrawnFonts adds a font of
 * plain blocks whose sizes and pixels can be worked out by hand. Tests either ask a label for its
 * size, letters and quads, or draw the scene with picture and look at single pixels. Further tests
 * cover damaged fonts, fallback, shrinking to a box and the release of unused fonts.
 */
#include "stage/text/Label.h"

#include "stage/Scenes.h"
#include "stage/Stage.h"
#include "stage/device/Files.h"
#include "stage/device/Language.h"
#include "stage/device/View.h"
#include "stage/drawing/Painter.h"
#include "stage/drawing/Program.h"
#include "stage/text/CharMapLabel.h"
#include "tests/support/DrawnStage.h"

namespace {

using namespace stage;
using namespace std::string_literals;

constexpr const char* boldFont = "RobotoCondensed-Bold.ttf";

class Labels: public DrawnStage {
protected:
    Labels()
    {
        // Two pixels go to each point, and pictures count rows from the top: the point {100, 100}
        // is found at pixel 200, 440.
        setDesign({568, 320}, 2);
        packContent();
    }

    // The scene holds the label from here on, so the returned pointer stays usable as long as the
    // label is in it.
    Label* add(Label* label, Vec2 position)
    {
        label->setPosition(position);
        scene->addChild(label);
        return label;
    }
    Label* text(const std::string& text, float size, Vec2 position, Size box = {})
    {
        return add(create<Label>(text, boldFont, size, box), position);
    }
};

TEST_F(Labels, EveryKindShows)
{
    text("Zumora Dovel", 24, {110, 295});
    text("Ein größerer Gewinn", 12, {110, 270})->setColor(Color::yellow);
    text("Большой выигрыш · Nagy nyeremény", 12, {110, 250});
    text("幸运转盘 恭喜你赢了", 14, {110, 230});
    text("ラッキースピン おめでとう！", 14, {110, 210});
    text("축하합니다! 큰 승리", 14, {110, 190});
    text("tiny text of eight points, as in a foot note", 8, {110, 170});
    Label* soft = text("Soft shadow", 24, {110, 140});
    // The last argument tells the two kinds apart: 2 without an offset for the soft shadow, 0 with
    // an offset for the hard one.
    soft->setShadow(Color::red, 255, {0, 0}, 2);
    Label* hard = text("Hard shadow", 24, {110, 110});
    hard->setShadow(Color::blue, 255, {2, -2}, 0);

    Label* box = text("A longer text breaks between its words and stands in the middle of its box",
                      14, {320, 260}, {150, 80});
    box->setAlignment(TextAlign::Center, TextVAlign::Center);
    Label* squeezed = text("This text is much too long for its box and gets smaller", 20,
                           {480, 260}, {100, 40});
    squeezed->setShrinksToFit(true);

    auto* digital = create<Label>();
    ASSERT_TRUE(digital->setBitmapFont("zd_f_digital50.fnt"));
    digital->setString("1,234,567");
    add(digital, {400, 180});
    auto* title = create<Label>();
    ASSERT_TRUE(title->setBitmapFont("dialogtitles.fnt"));
    title->setString("Title\nTwo lines");
    title->setAlignment(TextAlign::Center);
    title->setScale(0.5f);
    add(title, {400, 80});
    // The look of the texts is not compared with anything here; the drawn picture is handed on
    // under a name.
    keepPicture(picture(), "labels");
}

TEST_F(Labels, JapaneseReadersGetTheirOwnShapesOfLetters)
{
    // Stands in for the shape by the size of the glyph's rectangle, empty if there is no glyph.
    // Each call makes its own Fonts after setting the language, so no glyph chosen for another
    // language can be reused.
    const auto shape = [](const char* language, char32_t letter) {
        setDeviceLanguage(language);
        Fonts fresh;
        const Glyph* glyph = fresh.getSystemFont(boldFont, 60)->find(letter);
        return glyph ? glyph->rect.size : Size();
    };
    EXPECT_NE(shape("ja", U'骨'), shape("zh", U'骨'));
    EXPECT_EQ(shape("ja", U'한'), shape("ko", U'한')) << "its font has no Korean";
    EXPECT_EQ(shape("ja", U'●'), shape("en", U'●')) << "signs stand beside Latin letters, too";
    EXPECT_NE(shape("ja", U'♫'), Size()) << "no other font has it";
    // The language is not part of the fixture, so it is put back for whatever runs next.
    setDeviceLanguage("en");
}

// "0" to "9" and ":" as white blocks of 10 x 20 pixels, 12 apart on a line of 24.
constexpr const char* blockFont = "blocks.fnt";

class DrawnFonts: public Labels {
protected:
    DrawnFonts()
    {
        // Eleven blocks side by side, 10 pixels each, make the 110.
        pack("blocks.png", solidImage(110, 20, Color::white));
        std::string font = "common lineHeight=24 base=20\npage id=0 file=\"blocks.png\"\n";
        // '0' + i is an int, so to_string writes the character code: 48 for "0" with its block at
        // x 0, up to 58 for ":" at x 100. The offsets of 1 and 2 centre each block in its cell of
        // 12 by 24.
        for (int i = 0; i <= 10; ++i)
            font += "char id=" + std::to_string('0' + i) + " x=" + std::to_string(10 * i)
                + " y=0 width=10 height=20 xoffset=1 yoffset=2 xadvance=12 page=0\n";
        pack(blockFont, font);
    }

    Label* drawn(const std::string& text, Vec2 position = {})
    {
        auto* label = create<Label>();
        EXPECT_TRUE(label->setBitmapFont(blockFont));
        label->setString(text);
        return add(label, position);
    }
};

TEST_F(DrawnFonts, SizesAreRightAtOnceAndCountInPoints)
{
    Label* label = drawn("123");
    // Three advances of 12 make 36 pixels by a line of 24, which is 18 by 12 points.
    EXPECT_EQ(label->getContentSize(), (Size{18, 12}));
    label->setString("12345\n1");
    // The longer line counts: 5 times 12 is 60 pixels or 30 points, and two lines make 24 points.
    // The box starts at -15, -12 because the label stands at zero with its anchor in the middle.
    EXPECT_EQ(label->getBoundingBox(), Rect(-15, -12, 30, 24));
    label->setString("");
    EXPECT_EQ(label->getContentSize(), Size());
}

TEST_F(DrawnFonts, LettersCountLineBreaksAndStandWhereTheyShow)
{
    Label* label = drawn("1\n23", {100, 100});
    label->setAlignment(TextAlign::Center);
    // Index 1 is the line break, which takes a number but has no letter.
    EXPECT_EQ(label->getLetter(1), nullptr);
    ASSERT_NE(label->getLetter(2), nullptr);
    // The text is 12 by 24 points around {100, 100}. "1" is centred in the upper line, at 106; "2"
    // fills the left half of the lower one, from 94 to 100, so its middle is 97, 94.
    EXPECT_EQ(label->toWorld(label->getLetter(0)->getPosition()), (Vec2{100, 106}));
    EXPECT_EQ(label->toWorld(label->getLetter(2)->getPosition()), (Vec2{97, 94}));
    EXPECT_EQ(text("12", 20, {})->getLetter(0), nullptr) << "a system font has no letters";
}

TEST_F(DrawnFonts, ALetterShowsWhatWasDoneToIt)
{
    Label* label = drawn("1234", {100, 100});
    label->setColor(Color::red);
    label->getLetter(0)->setVisible(false);
    label->getLetter(1)->setColor(Color::green);
    label->getLetter(2)->setPosition(label->getLetter(2)->getPosition() + Vec2{0, 50});
    // Set after the letters were changed, yet expected to dim all that are shown, including the
    // one with its own colour.
    label->setOpacity(128);
    const Image shown = picture();
    // Takes points counted from the bottom left. The four letters are 6 points apart, with their
    // middles at 91, 97, 103 and 109.
    const auto at = [&](int x, int y) { return pixelAt(shown, 2 * x, 2 * (320 - y)); };
    EXPECT_EQ(at(91, 100), (Pixel{0, 0, 0, 255}));
    EXPECT_TRUE(isNear(at(97, 100), {0, 128, 0, 255}));
    // The third letter has left its place and is looked for 50 points higher up.
    EXPECT_EQ(at(103, 100), (Pixel{0, 0, 0, 255}));
    EXPECT_TRUE(isNear(at(103, 150), {128, 0, 0, 255}));
    EXPECT_TRUE(isNear(at(109, 100), {128, 0, 0, 255}));

    label->setString("5678");
    // This is the place of the first letter, hidden before. It shows again, while the red and the
    // half opacity belong to the label and stay.
    EXPECT_TRUE(isNear(pixelAt(picture(), 2 * 91, 2 * 220), {128, 0, 0, 255}))
        << "a new text starts with whole letters";
}

TEST_F(DrawnFonts, GrayPotAmountsStayGrayWhenTheyChange)
{
    Label* label = drawn("1");
    label->setProgram(programs().getGrayScale());
    // Setting a text lays the label out anew, which must not put back the default program.
    label->setString("2");
    EXPECT_EQ(label->getProgram(), programs().getGrayScale());
}

// Counts how often the text is laid out.
class CountingLabel: public Label {
public:
    int layouts = 0;

protected:
    void updateContent() override
    {
        // The base class builds the quads and the size first; the changes below would otherwise be
        // overwritten.
        Label::updateContent();
        ++layouts;
        for (Quad& quad : getQuads())
            quad.topLeft.position.x += 1;
        contentSize.width += 1;
    }
};

TEST_F(DrawnFonts, OnlyAChangedTextIsLaidOut)
{
    auto* label = create<CountingLabel>();
    label->setString("12");
    label->setBitmapFont(blockFont);
    // Two letters of 6 points plus the 1 added by updateContent, so asking for the size already
    // includes what a subclass does.
    EXPECT_EQ(label->getContentSize().width, 13);
    add(label, {});
    label->setString("12");
    step(0);
    // Text and font were set one after the other, and the same text once more, all for a single
    // layout: it is put off until someone asks for the result, and an equal text does not count as
    // a change.
    EXPECT_EQ(label->layouts, 1);
    label->setString("3");
    step(0);
    EXPECT_EQ(label->layouts, 2);
}

TEST_F(DrawnFonts, CharMapsHaveCellsBeyondTheNine)
{
    Image cells = solidImage(110, 20, Color::blue);
    // Adds red to the eleventh cell only, four bytes to a pixel, so ":" turns from blue to magenta
    // and a wrong cell would show.
    for (int row = 0; row < 20; ++row)
        for (int column = 100; column < 110; ++column)
            cells.pixels[(row * 110 + column) * 4] = 255;
    pack("cells.png", cells);
    // The same cells are given here as 5 by 10 points and to setCharMap below as 10 by 20 pixels;
    // both have to give equal sizes.
    auto* map = create<CharMapLabel>("1:", "cells.png", 5, 10, '0');
    ASSERT_NE(map, nullptr);
    map->setPosition(100, 100);
    scene->addChild(map);
    auto* label = create<Label>();
    ASSERT_TRUE(label->setCharMap("cells.png", 10, 20, '0'));
    label->setString("1:");
    add(label, {100, 50});
    EXPECT_EQ(map->getContentSize(), (Size{10, 10}));
    EXPECT_EQ(label->getContentSize(), (Size{10, 10}));
    const Image shown = picture();
    for (const int y : {100, 50}) {
        EXPECT_TRUE(isNear(pixelAt(shown, 2 * 97, 2 * (320 - y)), {0, 0, 255, 255})) << y;
        EXPECT_TRUE(isNear(pixelAt(shown, 2 * 103, 2 * (320 - y)), {255, 0, 255, 255})) << y;
    }
}

TEST_F(DrawnFonts, AFetchedFontFindsThePictureThatItSharesWithOthers)
{
    // Only the font is copied. The picture it names stays among the packaged files, so the look-up
    // must not stop at the font's own folder.
    const std::string fetched = files().getWritablePath() + "own.fnt";
    ASSERT_TRUE(files().write(fetched, files().read(blockFont)));
    EXPECT_TRUE(create<Label>()->setBitmapFont(fetched));
}

TEST_F(DrawnFonts, DamagedFontsGiveNothingAndNeverACrash)
{
    const std::string whole = files().read(blockFont);
    pack("empty.fnt", std::string());
    // Thirty characters reach just past the first line, to the first letter of "page", so no
    // picture and no letters are left.
    pack("cut.fnt", whole.substr(0, 30));
    // The s suffix keeps the text whole; as a plain literal it would end at the leading zero byte.
    pack("garbage.fnt", "\0\xff char id=\nchar char=\"\n"s);
    pack("lost.fnt", std::string("common lineHeight=9\npage file=\"no.png\"\nchar id=48\n"));
    for (const char* file : {"missing.fnt", "empty.fnt", "cut.fnt", "garbage.fnt", "lost.fnt"})
        EXPECT_FALSE(create<Label>()->setBitmapFont(file)) << file;
    EXPECT_FALSE(create<Label>()->setCharMap("no.png", 10, 10, '0'));
    EXPECT_EQ(create<CharMapLabel>("1", "no.png", 10, 10, '0'), nullptr);

    pack("garbage.ttf", "true\0\1garbage"s);
    // Missing and unreadable font files are replaced, and the substitute has to measure the same
    // as boldFont.
    const Size standard = text("Text", 20, {})->getContentSize();
    for (const char* file : {"missing.ttf", "garbage.ttf"})
        EXPECT_EQ(create<Label>("Text", file, 20.0f)->getContentSize(), standard) << file;
}

TEST_F(Labels, ATextIsAsLargeAtEveryWindowSize)
{
    Label* label = text("Zumora Dovel", 20, {});
    const Size before = label->getContentSize();
    EXPECT_NEAR(before.height, 23.4f, 0.5f);
    // 1420 by 800 makes 2.5 pixels to the point instead of 2. Sizes are in points and should stay,
    // apart from a small difference.
    view().setWindowPixels({1420, 800});
    EXPECT_NEAR(label->getContentSize().width, before.width, 0.2f);
    EXPECT_NEAR(label->getContentSize().height, before.height, 0.2f);
}

TEST_F(Labels, ALongTextShrinksUntilItFitsItsBoxAndAShortOneStays)
{
    Label* label = text("Short", 20, {}, {100, 40});
    label->setShrinksToFit(true);
    // Quad 4 belongs to the "t" of "Short", so its right edge tells how large the letters are.
    const float width = label->getQuads()[4].bottomRight.position.x;
    label->setString("A much longer text that can never stand in so small a box at its own size");
    for (const Quad& quad : label->getQuads()) {
        EXPECT_GE(quad.bottomLeft.position.y, -1);
        EXPECT_LE(quad.bottomRight.position.x, 101);
    }
    EXPECT_EQ(label->getContentSize(), (Size{100, 40}));
    label->setString("Short");
    // The reduced size must not stick: the short text comes back exactly as wide as before.
    EXPECT_EQ(label->getQuads()[4].bottomRight.position.x, width);
}

TEST_F(Labels, TextsOfDifferentSizesLeaveInOneDrawCall)
{
    for (int size = 10; size < 20; ++size)
        text("Text " + std::to_string(size), static_cast<float>(size), {100, 20.0f * size - 180});
    picture();
    // The count is read after picture has drawn the ten labels, sizes 10 to 19.
    EXPECT_EQ(Stage::current().getPainter()->getDrawCallCount(), 1);
}

TEST_F(Labels, ForgettingUnusedFontsLeavesTheTextsThatShow)
{
    text("Kept text", 20, {100, 100});
    Label* other = text("Another one, 幸运", 30, {300, 200});
    picture();
    other->removeFromParent();
    // Taken with the second label already gone, so the two pictures may differ only through what
    // dropUnused and the new text do.
    const Image before = picture();
    fonts().dropUnused();
    // Hidden, so it can change the picture only by spoiling glyphs that the kept text still uses.
    text("New text that takes the free room", 31, {300, 300})->setVisible(false);
    EXPECT_EQ(picture().pixels, before.pixels);
    // Asked for too early on purpose: a remembered miss would make the look-up after packing fail.
    EXPECT_EQ(fonts().getBitmapFont("late.fnt"), nullptr);
    pack("late.png", solidImage(4, 4, Color::white));
    pack("late.fnt", "common lineHeight=4\npage file=\"late.png\"\nchar id=48 width=4 height=4\n"s);
    EXPECT_NE(fonts().getBitmapFont("late.fnt"), nullptr) << "it arrived while the game runs";
}

}
