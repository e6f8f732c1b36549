#include "slot/dialogs/ZDDialogWithFBShare.h"

#include "shell/Config.h"
#include "slot/dialogs/ShareCheckBox.h"
#include "stage/Events.h"
#include "stage/text/Label.h"
#include "ui/Design.h"
#include "ui/Layout.h"
#include "ui/Sounds.h"
#include "ui/buttons/Buttons.h"
#include "ui/buttons/InvisibleButton.h"
#include "ui/pictures/Images.h"
#include "ui/text/Labels.h"

#include <utility>

namespace {

constexpr stage::Color captionColor{128, 128, 196};

}

ZDDialogWithFBShare::ZDDialogWithFBShare() = default;
ZDDialogWithFBShare::~ZDDialogWithFBShare() { stage::events().remove(shareStoriesListener.get()); }

bool ZDDialogWithFBShare::init()
{
    if (!ZDDialog::init())
        return false;
    static bool firstDialogIsPast = false;
    ShareCheckBox::tickAsTheTuningSays(firstDialogIsPast);
    shareStoriesListener
        = stage::events().listen("Config.shareStories", [this](void*) { updateCheckBox(); });
    return true;
}

void ZDDialogWithFBShare::mkCheckBox(TextureManager* sheet, const std::string& captionKey,
                                     stage::Node* parent)
{
    const float y = boxCenterY - 0.43f * boxHeight;
    shareOnImage = GetImage(sheet, {}, "zd_b_dcheckbox_d.png");
    shareOffImage = GetImage(sheet, {}, "zd_b_dcheckbox_u.png");
    shareLabel
        = GetLabel(captionKey, design::condensedFont, pick(40.0f, 22.4f), {}, {1, 0}, captionColor);
    const float width
        = shareOnImage->getBoundingBox().size.width + shareLabel->getBoundingBox().size.width;
    for (stage::Node* image : {shareOnImage, shareOffImage}) {
        image->setAnchorPoint({0, 0});
        image->setPosition(boxCenterX - 0.51f * width, y);
        parent->addChild(image);
    }
    shareLabel->setPosition(boxCenterX + 0.51f * width, y);
    parent->addChild(shareLabel);
}

void ZDDialogWithFBShare::onEnter()
{
    ZDDialog::onEnter();
    if (!shareLabel)
        return;
    stage::Rect row = shareOnImage->getBoundingBox().unitedWith(shareLabel->getBoundingBox());
    row.size.width += shareLabel->getBoundingBox().size.width;
    shareTouchButton = AddInvisibleBtn(
        this, [this](ButtonSprite*) { toggleShareStories(); }, row, noSound);
    updateCheckBox();
}

void ZDDialogWithFBShare::onLeft()
{
    if (shareTouchButton)
        std::exchange(shareTouchButton, nullptr)->removeFromParent();
    ZDDialog::onLeft();
}

void ZDDialogWithFBShare::updateCheckBox()
{
    if (!shareLabel)
        return;
    shareOnImage->setVisible(Config::getInstance().shareStories());
    shareOffImage->setVisible(!shareOnImage->isVisible());
}

void ZDDialogWithFBShare::toggleShareStories()
{
    Config& options = Config::getInstance();
    options.setShareStories(!options.shareStories());
    options.writeConfig();
    playSound(clickSound());
}

bool ZDDialogWithFBShare::shareIfTicked(const std::function<bool()>& share)
{
    return !Config::getInstance().shareStories() || share();
}
