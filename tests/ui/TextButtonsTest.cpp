/*
 * Puts text buttons on a drawn stage and measures the text that shows in each state. The texts are
 * children of the button and the state decides which one is visible, so sizes are taken from the
 * visible child. Buttons made by add differ only in place and words, which lets the untouched one
 * serve as the measure for the others.
 */
#include "stage/Scenes.h"
#include "tests/support/DrawnStage.h"
#include "ui/buttons/Buttons.h"

namespace {

using stage::Ref;
using stage::Vec2;

class TextButtonsTest: public DrawnStage {
protected:
    TextButtonsTest()
    {
        // The content has to be there before the manager asks for its sheet.
        packContent();
        setDesign({568, 320}, 2);
        manager = TextureManager::textureManagerWithAsset("zd_t_lobby");
        scene->addChild(manager->getBatchNode());
    }
    ~TextButtonsTest() override { AtlasTextureReader::forgetAll(); }

    TTFButtonSprite* add(Vec2 place, const std::string& text)
    {
        auto* button = mkTextButton(
            manager.get(), place, "zd_b_collect_%s.png", [](ButtonSprite*) {}, noSound,
            TextLine(text, "RobotoCondensed-Bold.ttf", 40, {}), stage::Color::white);
        scene->addChild(button);
        return button;
    }
    // The text that shows, measured on the screen.
    static stage::Size shownText(const TTFButtonSprite* button)
    {
        stage::Size size;
        // With several visible children the last would count; with none the size stays empty.
        for (const auto& set : button->getChildren())
            if (set->isVisible())
                size = set->getBoundingBoxOfAll().size;
        return size;
    }

    Ref<TextureManager> manager;
};

TEST_F(TextButtonsTest, EveryStateHasItsText)
{
    auto* normal = add({20, 300}, "Collect");
    auto* disabled = add({20, 240}, "Collect");
    disabled->setEnable(false);
    auto* pressed = add({20, 180}, "Collect");
    pressed->clickDown();
    auto* outlined = add({20, 120}, "Collect");
    outlined->outlineText();
    auto* squeezed = add({220, 300}, "A text that is much too long for its button");
    squeezed->shrinkTextToFit(0.8f, 0);
    keepPicture(picture(), "text-buttons");

    // Pressing shows the same words at 0.9 of their width.
    EXPECT_FLOAT_EQ(shownText(pressed).width, shownText(normal).width * 0.9f);
    EXPECT_EQ(shownText(disabled), shownText(normal));
    EXPECT_LT(shownText(squeezed).width, squeezed->getContentSize().width * 0.8f);
    // Changed while pressed but measured after letting go: the new words must have reached the
    // normal state's text too, not just the one that showed.
    pressed->setLine("Collected");
    pressed->clickUp();
    EXPECT_GT(shownText(pressed).width, shownText(normal).width);
}

}
