/*
 * Builds the screen on which the player scrolls to a year and confirms it. The base class supplies
 * the years, their container and the handlers; this code adds the pictures, wires three buttons to
 * those handlers and stacks one label for each year. It fills `buttons`, `labels` and `baseScale`
 * for the base class, so the labels must keep the order of `items`.
 */
#include "slot/scenes/ZDAgeSelectorScene.h"

#include "shell/SoundManager.h"
#include "stage/text/Label.h"
#include "ui/Design.h"
#include "ui/Layout.h"
#include "ui/buttons/Buttons.h"
#include "ui/pictures/Images.h"
#include "ui/sheets/AssetNames.h"
#include "ui/text/Labels.h"

using design::condensedFont;
using design::middle;

namespace {

const int clickSnd = SoundManager::newSoundId("Menu", "zd_generic_button.caf");
const int yearSnd = SoundManager::newSoundId("Menu", "zd_ds_numberzoom.caf");

}

void ZDAgeSelectorScene::createUI()
{
    const float centerX = layoutSize().width / 2;
    // The screen still works without its background, hence the test. Each `pick` holds the values
    // for two layouts; the second font size is 0.56 of the first throughout, as 42 is of 75.
    if (stage::Sprite* background = SpriteAt(this, HDname("zd_s_jtransback.jpg"),
                                             pick(stage::Vec2(512, 384), stage::Vec2(284, 160)))) {
        background->setAnchorPoint(middle);
        // Behind the title, buttons and years, whatever the order in which they are added.
        background->setLocalZ(-1);
    }
    addChild(GetLabel("AGE_SCENE_TITLE", condensedFont, pick(75.0f, 42.0f),
                      {centerX, pick(700.0f, 291.0f)}, middle, stage::Color::white));

    TextureManager* sheet = TextureManager::textureManagerWithAsset("zd_t_general");
    addChild(sheet->getBatchNode());
    ButtonSprite* ok = mkTextButton(
        sheet, pick(stage::Vec2(512, 50), stage::Vec2(284, 12)), "zd_b_dok_%s.png",
        [this](ButtonSprite*) { ageSelected(); }, clickSnd,
        TextLine("AGE_SCENE_OK", condensedFont, pick(60.0f, 33.6f), {}), stage::Color::white);
    ok->setAnchorPoint({0.5f, 0});
    addChild(ok);
    buttons.push_back(ok);

    // `change` is a pointer to a member function, so both arrows share one callback that calls it
    // on this scene.
    const auto addArrow = [this](stage::Vec2 position, bool down, auto change) {
        // The sprite made here just lends its frame to the button and isn't added to the scene.
        auto* arrow = stage::create<ButtonSprite>(
            createSprite(Hdname("zd_b_nextyear_u.png"))->getSpriteFrame());
        arrow->setAnchorPoint(middle);
        arrow->setPosition(position);
        // One picture serves both arrows, upside down for the lower one.
        arrow->setFlippedY(down);
        arrow->clickCallback = [this, change](ButtonSprite*) { (this->*change)(); };
        addChild(arrow);
        buttons.push_back(arrow);
    };
    addArrow(pick(stage::Vec2(512, 175), stage::Vec2(284, 83)), true,
             &ZDAgeSelectorScene::prevYear);
    addArrow(pick(stage::Vec2(512, 593), stage::Vec2(284, 237)), false,
             &ZDAgeSelectorScene::nextYear);

    baseScale = 1;
    // Starts so far down that item `baseIndex` lands on `centerY`: with an index of 3, the first
    // label stands three rows below it. Later items stand higher, which is why the upper arrow
    // leads to the next year.
    float y = centerY - rowHeight * static_cast<float>(baseIndex);
    for (const std::string& year : items) {
        stage::Label* label = GetLabel(year, condensedFont, pick(80.0f, 44.8f), {centerX, y},
                                       middle, stage::Color::white);
        container->addChild(label);
        labels.push_back(label);
        y += rowHeight;
    }
}

int ZDAgeSelectorScene::scrollAgeSnd() { return yearSnd; }
