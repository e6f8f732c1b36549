/*
 * Builds rows of pictures, texts, bars and buttons from short descriptions and checks where they
 * stand and whether long texts fit. builder() puts them into the scene, placed within an optional
 * box. The design is that of a phone, so the phone's part of each length counts.
 */
#include "ui/Design.h"

#include "stage/Scenes.h"
#include "stage/text/Label.h"
#include "tests/support/DrawnStage.h"
#include "ui/buttons/TTFButtonSprite.h"

namespace {

using namespace design;

class DesignRows: public DrawnStage {
protected:
    DesignRows()
    {
        setDesign({568, 320}, 2);
        packContent();
    }
    ~DesignRows() override { AtlasTextureReader::forgetAll(); }

    Builder builder(const stage::Rect& box = {})
    {
        return {scene, TextureManager::textureManagerWithAsset("zd_t_general"), box};
    }
    const std::string wordy = "a translation that has come out much longer than anybody thought";
};

TEST_F(DesignRows, standByTheirShareOfTheBoxAndLeaveOutWhatIsMissing)
{
    const auto nodes
        = builder({100, 50, 200, 100})
              .add({
                  Picture{.frame = "zd_s_missing.png"},
                  Text{.key = "A", .share = {0.25f, -0.5f}, .at = halved(8, 20), .size = both(30)},
                  Bar{.frames = "zd_s_missing", .width = both(100)},
              });
    // The picture and the bar have no frames and are left out without a gap in the list. The test
    // must stop here if the text is missing too, as nodes[0] is used next.
    ASSERT_EQ(nodes.size(), 1u);
    EXPECT_EQ(nodes[0]->getParent(), scene);
    // The share is measured from the middle of the box, (200, 100): 200 + 0.25 * 200 + 8 / 2 = 254
    // and 100 - 0.5 * 100 + 20 / 2 = 60.
    EXPECT_EQ(nodes[0]->getPosition(), (stage::Vec2{254, 60}));
}

TEST_F(DesignRows, longTranslationsStayInTheirRoom)
{
    const stage::Label* label = builder().add(
        Text{.key = wordy, .size = both(40), .wrap = both(120), .room = {.phone = {0, 50}}});
    EXPECT_LE(label->getBoundingBox().size.width, 120);
    // The wrapped text is too high for its room, so it is scaled down until it is just 50 high.
    EXPECT_NEAR(label->getBoundingBox().size.height, 50, 0.01);

    const TTFButtonSprite* button
        = builder().add(Button{.pattern = "zd_b_dok_%s.png", .key = wordy, .size = both(40)});
    // If the text stuck out of the button, the box of all would be larger.
    EXPECT_EQ(button->getBoundingBoxOfAll().size, button->getBoundingBox().size);
}

TEST_F(DesignRows, linesEndBetweenWordsAlsoWhereOneIsMostOfTheText)
{
    const auto sizeOf = [this](const std::string& text, Length wrap) {
        return builder().add(Text{.key = text, .size = both(40), .wrap = wrap})->getContentSize();
    };
    const stage::Size word = sizeOf("extraordinarily", {});
    // Five points more than the long word leave no room for the second one beside it, so two lines
    // are due. A word broken in the middle would make the lines narrower than the word.
    const stage::Size lines = sizeOf("extraordinarily lucky", both(word.width + 5));
    EXPECT_EQ(lines.height, 2 * word.height);
    EXPECT_GE(lines.width, word.width) << "the word is broken";
}

}
