#include "slot/dialogs/ZDNotEnoughDialog.h"

#include "shell/SoundManager.h"
#include "stage/Label.h"
#include "ui/Buttons.h"
#include "ui/Images.h"
#include "ui/Labels.h"
#include "ui/Layout.h"

using namespace stage;

namespace {

const int clickSnd = SoundManager::newSoundId("Menu", "zd_generic_button.caf");

constexpr const char* font = "RobotoCondensed-Bold.ttf";
constexpr Color subtitleColor{255, 220, 0};

// One above and one below their common place.
std::vector<TextLine> twoLines(const char* upper, const char* lower, float size, float offset)
{
    return {{upper, font, size, {0, offset}}, {lower, font, size, {0, -offset}}};
}

}

bool ZDNotEnoughDialog::init()
{
    if (!ZDDialog::init())
        return false;
    TextureManager* sheet = TextureManager::textureManagerWithAsset("zd_t_general");
    addChild(sheet->getBatchNode());
    createDialogBase(sheet, false, false);
    createDialogContent(sheet);
    return true;
}

void ZDNotEnoughDialog::createDialogContent(TextureManager* sheet)
{
    const auto level
        = [this](float share) { return Vec2(boxCenterX, boxCenterY + share * boxHeight); };
    addChild(GetLabel("DIALOG_NOTENOUGH_TITLE", font, pick(90.0f, 50.4f), level(0.25f), {0.5f, 0},
                      Color::white));
    addChild(GetMultiLabel(twoLines("DIALOG_NOTENOUGH_SUBTITLE_L1", "DIALOG_NOTENOUGH_SUBTITLE_L2",
                                    pick(70.0f, 39.2f), pick(20.0f, 10.0f)),
                           subtitleColor, level(0.15f), {0.5f, 0}));
    Sprite* picture = GetImage(sheet, level(0), "zd_s_dnotenoughcoins.png");
    picture->setAnchorPoint({0.5f, 1});
    addChild(picture);

    const float textSize = pick(50.0f, 28.0f);
    const Vec2 apart{pick(20.0f, 10.0f), 0};
    Node* back = mkTextButton(
        sheet, level(-0.22f) - apart, "zd_b_dreturntogame_%s.png",
        [this](ButtonSprite*) { leaveBy(returnToGameCallback); }, clickSnd,
        twoLines("DIALOG_NOTENOUGH_RETURN1_BTN", "DIALOG_NOTENOUGH_RETURN2_BTN", textSize,
                 pick(14.0f, 7.0f)),
        Color::black);
    back->setAnchorPoint({1, 1});
    addChild(back);
    Node* buy = mkTextButton(
        sheet, level(-0.22f) + apart, "zd_b_dok_%s.png",
        [this](ButtonSprite*) { leaveBy(buyCoinsCallback); }, clickSnd,
        TextLine("DIALOG_NOTENOUGH_GET_BTN", font, textSize, {}), Color::white);
    buy->setAnchorPoint({0, 1});
    addChild(buy);
}

void ZDNotEnoughDialog::leaveBy(std::function<void()> choice)
{
    if (!isOpen())
        return;
    const Ref<Node> held(this);
    if (choice)
        choice();
    close();
}
