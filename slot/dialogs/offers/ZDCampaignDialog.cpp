/*
 * Shows a campaign's picture with the widgets that the campaign's values describe, and runs the
 * action the player picks. Taps on the picture and on widgets both go through executeAction(),
 * which checks that the dialog is open and the offer still stands. Every way of closing here meets
 * in closeManually(), which marks the campaign as shown; its flag tells whether to send the
 * notification as well.
 */
#include "slot/dialogs/offers/ZDCampaignDialog.h"

#include "base/Lookup.h"
#include "remote/CampaignManager.h"
#include "remote/Defaults.h"
#include "remote/DeviceValues.h"
#include "shell/SoundManager.h"
#include "shell/scenes/CommonScene.h"
#include "stage/Touch.h"
#include "stage/nodes/Sprite.h"
#include "ui/Layout.h"
#include "ui/gestures/HitTest.h"
#include "ui/pictures/Images.h"

namespace {

const int openSnd = SoundManager::newSoundId("Menu", "zd_promo_dialog.caf");

constexpr Extent campaignBox{.tablet = {773.12f, 600}, .phone = {437.36f, 285}};
constexpr std::uint8_t alphaChannel = 3;
constexpr std::uint8_t halfOpaque = 128;

CampaignManager& campaigns() { return CampaignManager::getInstance(); }

}

// It is not drawn, and only places the close button.
void ZDCampaignDialog::initDialogBounds()
{
    ZDDialog::initDialogBounds();
    // The box takes the size of the artwork but keeps the centre it has. On a phone its left edge
    // lies 437.36 / 2 = 218.68 left of that centre.
    boxWidth = campaignBox.get().width;
    boxHeight = campaignBox.get().height;
    boxRect = {boxCenterX - boxWidth / 2, boxCenterY - boxHeight / 2, boxWidth, boxHeight};
}

bool ZDCampaignDialog::init(const std::string& bannerPath, const std::string& name)
{
    if (!ZDDialog::init())
        return false;
    campaignName = name;
    Defaults::getInstance().invalidateCache();
    const ValueMap widgets = campaigns().widgetsOf(name);
    const stage::Vec2 corner
        = stage::vec2FromText(map_dget<std::string>(widgets, "zd_s_campaign%s.png"));
    bannerSprite
        = SpriteAt(this, bannerPath, corner + stage::Vec2{CampaignManager::widgetMargin(), 0});
    // Past this point the picture exists; fillScreen() and onTouchBegan() use it without a check.
    if (!bannerSprite)
        return false;
    // Has to come before fillScreen(), which moves this button.
    addCloseButton();
    if (map_dget(widgets, "fullscreen%s", false))
        fillScreen();
    // Without "Contents" the list is empty and no widget is added. Widgets get executeAction() as
    // their callback, so their taps pass the same checks as a tap on the picture.
    for (const Value& widget : valueOr(widgets, "Contents", ValueList()))
        campaigns().addContentOfType(campaignName, textOf(widget.asMap(), "Type"), widget.asMap(),
                                     this,
                                     [this](const ValueMap& action) { executeAction(action); });
    return true;
}

void ZDCampaignDialog::fillScreen()
{
    const stage::Rect screen = screenArea();
    if (screen.size.width > bannerSprite->getContentSize().width)
        CommonScene::addBackgroundGradients(this, bannerSprite->getTexture(), "zk_s_bggradient.png",
                                            0, {});
    const stage::Size button = closeButton->getContentSize();
    // Moves the button from the box to the screen's upper right corner. One 60 wide and 60 high
    // lands 79.8 from the right edge and 20 below the top.
    closeButton->setPosition(screen.maxX() - 1.33f * button.width,
                             screen.maxY() - button.height / 3);
}

void ZDCampaignDialog::onEntered()
{
    ZDDialog::onEntered();
    SoundManager::getInstance().play(openSnd);
}

bool ZDCampaignDialog::onTouchBegan(stage::Touch* touch)
{
    // The picture's alpha is tested, not just its rectangle, so a tap on a see-through part does
    // nothing.
    if (hitTest(bannerSprite, touch->getLocation(), alphaChannel, halfOpaque))
        executeDefaultAction();
    return true;
}

void ZDCampaignDialog::executeDefaultAction() { executeAction(campaigns().actionOf(campaignName)); }

void ZDCampaignDialog::executeAction(const ValueMap& action)
{
    // Once the dialog has closed, a second tap must not run another action.
    if (!isOpen())
        return;
    SoundManager::getInstance().play(clickSound());
    if (!campaigns().isOffered(campaignName))
        return close();
    // Closing may drop the last reference to this dialog, yet campaignName is still read
    // afterwards. This keeps the object alive until the method returns.
    const stage::Ref<Dialog> held(this);
    // Passes false because the player follows an action here, so the notification for the next
    // campaign must not go out.
    closeManually(false);
    campaigns().performAction(action, campaignName);
}

void ZDCampaignDialog::closeManually(bool notify)
{
    if (!isOpen())
        return;
    // A campaign that is no longer offered isn't marked. The mark is set before the dialog closes,
    // while its members are sure to be there.
    if (campaigns().isOffered(campaignName))
        campaigns().markCampaignAsShown(campaignName);
    if (notify)
        campaigns().tellNextFrame("CAMPAIGN_DIALOG_MANUALLY_CLOSED");
    ZDDialog::close();
}
