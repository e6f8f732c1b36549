/*
 * Dresses the general hot tip in its own sheet, images and measures, and adds a heading or a
 * notification button from that sheet. The helpers draw on the sheet that initializeResources
 * sets, so that has to run before them.
 */
#include "slot/scenes/bars/ZDHotTip.h"

#include "game/ZumoraGame.h"
#include "platform/android/CurrentDevice.h"
#include "shell/SoundManager.h"
#include "stage/nodes/Sprite.h"
#include "ui/Design.h"
#include "ui/buttons/TTFButtonSprite.h"
#include "ui/pictures/Images.h"
#include "ui/sheets/AssetNames.h"

namespace {

const int clickSnd = SoundManager::newSoundId("Menu", "zd_generic_button.caf");

}

void ZDHotTip::initializeResources()
{
    // The base goes first, so that the values set below replace its own.
    HotTip::initializeResources();
    textureManager = TextureManager::textureManagerWithImage(Sname("zd_t_hottip.png"),
                                                             Sname("zd_t_hottip.plist"));
    bubbleImage = "zd_s_hottip.png";
    arrowImage = "zd_s_hottiparrow.png";
    defaultWidth = pick(350.0f, 157.0f);
    defaultHeight = pick(181.5f, 90.5f);
    const float scale = pick(1.0f, 0.5f);
    arrowOffset = stage::Vec2{-14.5f, -14.5f} * scale;
    titleOffset = stage::Vec2{0, 8} * scale;
    capSize = stage::Size{27.5f, 30} * scale;
}

void ZDHotTip::addTitlePicture(const std::string& frame, stage::Vec2 offset)
{
    // Without a picture the tip simply gets no title.
    if (stage::Sprite* const picture = GetImage(sheet(), offset, frame))
        addTitle(picture);
}

void ZDHotTip::addNotifyButton(float y, float textSize)
{
    using namespace design;
    // The tip hides right after the request, without waiting for the player's answer.
    const auto agree = [this] {
        CurrentDevice::registerForRemoteNotifications();
        hide();
    };
    addContent({Builder(nullptr, sheet(), {}, clickSnd)
                    .add(Button{.pattern = "zd_b_getnotified_%s.png",
                                .key = "HOTTIP_TOURNAMENT_NOTIFICATIONS_BUTTON",
                                .at = both(0, y),
                                .anchor = top,
                                .size = both(textSize),
                                .clicked = agree})});
}

void ZDHotTip::showOnceToNewcomer()
{
    // Days 0, 1 and 2 after the install pass, day 3 does not. A tip that has been shown before
    // stays away.
    if (getShowCount() == 0 && ZumoraGame::getInstance().daysSinceInstall() < 3)
        show(15);
}
