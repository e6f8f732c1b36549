/*
 * Lays out and draws the frame that the other dialogs fill. `init` adds the backdrop and sets a
 * provisional box, then `createBox` draws the base, the close button and the title and returns a
 * builder for the content. These steps share the box fields: `createDialogBase` replaces
 * `boxHeight` by the height of the drawn picture, so the title and the builder have to come after
 * it.
 */
#include "shell/dialogs/ZDDialog.h"

#include "game/ZumoraGame.h"
#include "shell/SoundManager.h"
#include "stage/nodes/DrawNode.h"
#include "stage/text/Label.h"
#include "ui/Design.h"
#include "ui/Layout.h"
#include "ui/buttons/Buttons.h"
#include "ui/pictures/Boxes.h"
#include "ui/pictures/Images.h"
#include "ui/text/Labels.h"
#include "ui/text/LocalizedString.h"

#include <cmath>

namespace {

const int clickSnd = SoundManager::newSoundId("Menu", "zd_generic_button.caf");
const int closeSnd = SoundManager::newSoundId("Menu", "zd_button_back.caf");

constexpr stage::Color subtitleColor{0, 216, 255};

stage::Node* makeBackdrop(stage::ColorF color)
{
    // Colour parts from 0 to 1 become bytes by rounding: 0.5 gives 127.5 and so 128.
    const auto byte = [](float part) { return static_cast<std::uint8_t>(std::lround(part * 255)); };
    const stage::Rect area = screenArea();
    auto* backdrop = stage::create<stage::ColorBox>(
        stage::Color{byte(color.r), byte(color.g), byte(color.b)}, byte(color.a), area.size);
    backdrop->setPosition(area.minX(), area.minY());
    return backdrop;
}

bool canBePressed(const stage::Node* button)
{
    // A button that is fading in counts as soon as its opacity is above 0.
    return button && button->isVisible() && button->getOpacity() > 0;
}

}

bool ZDDialog::init()
{
    if (!Dialog::init())
        return false;
    backdropLayer = makeBackdrop(backgroundColor());
    addChild(backdropLayer, -1);
    // The close button is made after `init`, so the handler looks for it when the key is pressed.
    // Without one the key does nothing here.
    setBackBtnHandler([this] {
        if (closeButton)
            close();
    });
    initDialogBounds();
    return true;
}

void ZDDialog::initDialogBounds()
{
    const stage::Size layout = layoutSize();
    // On a layout 1000 wide the box is 800 wide and runs from x 100 to 900. The height is a first
    // value, until the box is drawn.
    boxWidth = 0.8f * layout.width;
    boxHeight = pick(550.0f, 275.0f);
    boxCenterX = layout.width / 2;
    boxCenterY = layout.height / 2;
    boxRect = {boxCenterX - boxWidth / 2, boxCenterY - boxHeight / 2, boxWidth, boxHeight};
}

void ZDDialog::createDialogBase(TextureManager* sheet, bool hasTitleBar, bool hasCloseButton)
{
    const stage::Vec2 center{boxCenterX, boxCenterY};
    const stage::Sprite* box
        = mkBoxWithSides(sheet, center, boxWidth, "zd_s_dbasec.png", "zd_s_dbasel.png", true, true);
    boxHeight = box->getContentSize().height;
    stage::Sprite* glow = ImageAt(sheet, center, "zd_s_dglow.png");
    glow->setAnchorPoint(design::middle);
    glow->setScale(2);
    if (hasTitleBar)
        mkBoxWithSides(sheet, {boxCenterX, boxCenterY + boxHeight / 2 - pick(70.0f, 35.0f)},
                       0.98f * boxWidth, "zd_s_dtitlebasec.png", "zd_s_dtitlebasel.png", true,
                       false);
    // Forgets an earlier button, so that the back key doesn't close a box drawn without one.
    closeButton = nullptr;
    if (hasCloseButton)
        addCloseButton();
}

void ZDDialog::addCloseButton()
{
    TextureManager* sheet = TextureManager::textureManagerWithAsset("zd_t_general");
    addChild(sheet->getBatchNode(), 1);
    // `boxRect` keeps the height from `initDialogBounds`, so this corner doesn't follow the height
    // of the drawn box. Whoever changes either has to look at the offsets below.
    const stage::Vec2 corner{boxRect.maxX(), boxRect.maxY()};
    closeButton = mkButton(
        sheet, corner + pick(stage::Vec2(-32.5f, 24), stage::Vec2(-18.25f, 22)),
        "zd_b_close_%s.png", [this](ButtonSprite*) { close(); }, closeSnd);
}

void ZDDialog::createDialogTitle(const std::string& title, const std::string& subtitle)
{
    const float top = boxCenterY + boxHeight / 2;
    stage::Label* label
        = LabelAt(this, LocalizedString(title), "dialogtitles.fnt",
                  {boxCenterX, top - pick(8.0f, 5.0f)}, design::top, stage::Color::white);
    if (label) {
        // The scale is set before the fitting, which then narrows a long title to 0.74 of the box:
        // 592 for a width of 800.
        label->setScale(displayScale(0.56f));
        design::shrinkToFit(label, {0.74f * boxWidth, 0}); // clear of a hostess at the edge
    }
    if (!subtitle.empty())
        addChild(GetLabel(subtitle, design::regularFont, pick(50.0f, 28.0f),
                          {boxCenterX, top - pick(66.0f, 33.0f)}, design::top, subtitleColor));
}

design::Builder ZDDialog::createBox(const std::string& title, CloseButton button,
                                    const std::string& subtitle)
{
    TextureManager* sheet = TextureManager::textureManagerWithAsset("zd_t_general");
    // The backdrop has the same z of -1 but was added earlier, so the box comes above the dimming
    // and still below content at 0.
    addChild(sheet->getBatchNode(), -1);
    createDialogBase(sheet, !title.empty(), button == CloseButton::AtCorner);
    // A subtitle is drawn along with a title; without a title it is dropped.
    if (!title.empty())
        createDialogTitle(title, subtitle);
    return builder();
}

design::Builder ZDDialog::builder()
{
    // The rectangle is worked out anew from `boxHeight`, since `boxRect` may still have the
    // provisional height. A drawn height of 300 around a centre at 400 puts the bottom at 250.
    return {this,
            TextureManager::textureManagerWithAsset("zd_t_general"),
            {boxCenterX - boxWidth / 2, boxCenterY - boxHeight / 2, boxWidth, boxHeight},
            clickSnd};
}

int ZDDialog::clickSound() { return clickSnd; }

std::string ZDDialog::getCurrentStatusName()
{
    return ZumoraGame::zrStatusName(ZumoraGame::getInstance().zrStatus());
}

std::string ZDDialog::getStatusSubtitle() { return "BENEFITS_" + getCurrentStatusName(); }

// False unless a subclass overrides `okButton`, which gives null here.
bool ZDDialog::readyToOk() { return canBePressed(okButton()); }
bool ZDDialog::readyToClose() { return canBePressed(closeButton); }
