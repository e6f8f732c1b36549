/*
 * Makes labels through the factory functions and checks their sizes, texts and failure results,
 * using both real fonts and small packed pictures. The fixture puts the test's own string table
 * ahead of the game's, so translated keys have known texts. One test builds a full screen of
 * labels and keeps its picture, with a rolling number stopped halfway. Others work out widths from
 * cell sizes and place a picture on a marker character inside a text.
 */
#include "ui/text/Labels.h"

#include "stage/Scenes.h"
#include "stage/device/Files.h"
#include "tests/support/DrawnStage.h"
#include "ui/numbers/LabelFormatters.h"
#include "ui/numbers/RampUpdateStrategy.h"
#include "ui/text/LabelAtlasWithGap.h"
#include "ui/text/LabelText.h"
#include "ui/text/LocalizedString.h"

namespace {

using namespace stage;

constexpr const char* bold = "RobotoCondensed-Bold.ttf";
constexpr const char* digital = "zd_f_digital50.fnt";
constexpr Vec2 middle{0.5f, 0.5f};

class LabelFactories: public DrawnStage {
protected:
    LabelFactories()
    {
        setDesign({568, 320}, 2);
        files().addSearchFolder(packagedFiles()); // before the game's own texts
        packContent();
        // Strings cached by an earlier test would hide the table packed next. The destructor
        // clears the cache again so that these texts don't reach later tests.
        purgeLocalizedStringCache();
        pack("Localized_en", "\"WIN\" = \"You won %d coins, 100%\";\n\"TWO\" = \"One\\nTwo\";\n");
    }
    ~LabelFactories() override { purgeLocalizedStringCache(); }
};

TEST_F(LabelFactories, MakeEveryLabelOfAScreen)
{
    scene->addChild(GetLabel("Half of forty points", bold, 40, {120, 290}, middle, Color::white));
    scene->addChild(AddShadow(GetLabel("WIN", 1500, bold, 40, {120, 260}, middle, Color::yellow)));
    scene->addChild(GetLabel("A text in a box breaks between its words and starts at the top", bold,
                             28, {120, 200}, middle, Size{150, 60}, Color::white));
    scene->addChild(
        GetBMLabel("Golden Title", "dialogtitles.fnt", 0.5f, {400, 280}, middle, Color::white));
    scene->addChild(GetMultiLabel({{"Several", bold, 40, {0, 16}},
                                   {"123", digital, 0.8f, {0, -10}},
                                   {"kinds together", bold, 24, {0, -34}}},
                                  Color{255, 210, 0}, {400, 210}, middle));
    scene->addChild(splitToMultiLabel("TWO", bold, 36, -20, {500, 210}, middle, Color::white));
    // The text is eleven characters long, as long as nine digits with their two separators.
    DigitalLabelAt(scene, digital, {120, 120}, 9, labelFormatterWithSeparator, middle,
                   Color{255, 60, 40}, 2)
        ->setString("      1,234");

    auto strategy = std::make_unique<RampUpdateStrategy>();
    std::int64_t coins = 0;
    auto* rolling = create<NumericLabelSprite>(std::move(strategy));
    rolling->setBitmapFont("dialogtitles.fnt");
    rolling->setScale(0.6f);
    rolling->setPosition(400, 120);
    // The selector holds a reference to a local variable, so the label may be updated and stepped
    // only while this test body runs.
    rolling->setSelector([&coins] { return coins; });
    rolling->setFormatter(labelFormatterWithSeparator);
    scene->addChild(rolling);
    coins = 1'000'000;
    // The roll is asked to last two seconds; twenty steps of 0.05 are one of them, which gives
    // 500,000 of the million.
    rolling->update(0, 2);
    for (int i = 0; i < 20; ++i)
        step(0.05f);
    EXPECT_EQ(rolling->getString(), "500,000") << "halfway";
    keepPicture(picture(), "label-factories");
}

TEST_F(LabelFactories, SizesAreTwiceThePointsDrawn)
{
    // Label takes points, while GetLabel takes twice as many, so 20 here and 40 below give the
    // same size.
    const Size drawn = create<Label>("Text", bold, 20.0f)->getContentSize();
    EXPECT_EQ(GetLabel("Text", bold, 40, {}, {}, Color::white)->getContentSize(), drawn);
    // The number fills %d, and the percent sign at the end of the text stays as it is.
    EXPECT_EQ(GetLabel("WIN", 5, bold, 40, {}, {}, Color::white)->getString(),
              "You won 5 coins, 100%");
}

TEST_F(LabelFactories, AMissingFontGivesNoLabelAndNoCrash)
{
    EXPECT_EQ(LabelAt(scene, "no.fnt", {}, {}, Color::white), nullptr);
    EXPECT_EQ(DigitalLabelAt(scene, "no.fnt", {}, 3, formatNum, {}, Color::white, 1), nullptr);
    EXPECT_EQ(AddLabel(scene, [] { return 0; }, "no.fnt", {}), nullptr);
    EXPECT_EQ(AddAtlasLabel(scene, [] { return 0; }, "no.png", {}), nullptr);
    // A factory that fails must not leave an unfinished label on the scene either.
    EXPECT_TRUE(scene->getChildren().empty());
    // A group with an unusable part is still made, just without that child, so callers get a node
    // and not null.
    EXPECT_EQ(GetMultiLabel({{"a", "no.fnt", 1, {}}}, Color::white, {}, {})->getChildren().size(),
              0u);
}

TEST_F(LabelFactories, ACharMapWithoutSizesHasTenCells)
{
    // At two pixels a point the picture is 300 by 40 points. Ten cells across make each 30 wide,
    // and the two digits of 12 take 60.
    pack("cells.png", solidImage(600, 80, Color::white));
    const NumericLabelSprite* label = AddAtlasLabel(scene, [] { return 12; }, "cells.png", {});
    EXPECT_EQ(label->charWidth, 30);
    EXPECT_EQ(label->charHeight, 40);
    EXPECT_EQ(label->getContentSize(), (Size{60, 40}));

    auto* gap = create<LabelAtlasWithGap>("123", textures().get("cells.png"), 20, 40, '0', -4.0f);
    // Three cells of 20 make 60, and a gap of -4 between neighbours takes off 8. The third
    // character starts after two advances of 16, at 32.
    EXPECT_EQ(gap->getContentSize(), (Size{52, 40}));
    EXPECT_NEAR(gap->getQuads()[2].bottomLeft.position.x, 32, 0.5f);
    // The limit takes effect with the next text: 52 has to fit into 26, so the scale becomes 0.5.
    gap->maxWidth = 26;
    gap->setString("456");
    EXPECT_EQ(gap->getScaleX(), 0.5f);
}

TEST_F(LabelFactories, PicturesStandOnTheMarkersOfATranslatedLine)
{
    auto* picture = create<Node>();
    scene->addChild(picture);
    Label* drawn = GetBMLabel("12,4", digital, 1, {200, 100}, middle, Color::white);
    scene->addChild(drawn);
    placeOnMarker(drawn, picture, ',');
    // The comma is letter 2 of the text. The picture lies directly on the scene, so the letter's
    // position is converted to stage coordinates before comparing.
    EXPECT_EQ(picture->getPositionX(), drawn->toWorld(drawn->getLetter(2)->getPosition()).x);
    EXPECT_FALSE(drawn->getLetter(2)->isVisible());

    // The accents before it count as one character each.
    Label* plain
        = GetLabel("\u00e9\u00e9\u00e9\u00e9|ab\ncd|", bold, 40, {200, 100}, {}, Color::white);
    scene->addChild(plain);
    const Rect box = plain->getBoundingBox();
    placeOnMarker(plain, picture, '|');
    // The marker follows four of the seven characters in its line, so it is placed at 4/7 of the
    // width, whatever the real widths of the letters are.
    EXPECT_NEAR(picture->getPositionX(), box.minX() + box.size.width * 4 / 7, 0.01f);
    EXPECT_EQ(plain->getString(), "\u00e9\u00e9\u00e9\u00e9 ab\ncd|");
    // The first marker has become a space, so the box is measured again before the next check.
    const Rect changed = plain->getBoundingBox();
    placeOnYMarker(plain, picture, '|');
    // Of two equal lines the marker is on the lower one, whose middle is a quarter of the height
    // up. This call takes the marker out without leaving a space.
    EXPECT_NEAR(picture->getPositionY(), changed.minY() + changed.size.height / 4, 0.01f);
    EXPECT_EQ(plain->getString(), "\u00e9\u00e9\u00e9\u00e9 ab\ncd");
    // No marker is left in the text now, and the call still has to return normally.
    placeOnMarker(plain, picture, '|');
}

TEST_F(LabelFactories, DisplaysDropWhatTheirFontLacks)
{
    Label* label = LabelAt(scene, digital, {}, {}, Color::white);
    EXPECT_EQ(stringByRemovingCharsNotDefined("1\u00e9,2\n", label), "1,2");
    EXPECT_TRUE(atlasFontSupportsText(digital, ""));
    EXPECT_TRUE(atlasFontSupportsText(digital, "1,000 2"));
    EXPECT_FALSE(atlasFontSupportsText(digital, "1\u5e78"));
    // A byte that isn't valid UTF-8 makes the text unsupported, just like a character missing from
    // the font.
    EXPECT_FALSE(atlasFontSupportsText(digital, "1\xff"));
}

}
