/*
 * Asks about notifications on a picture laid over the middle of the screen, without the usual box.
 * Three buttons give the answers: yes registers for remote notifications, no stores the refusal in
 * Config, and later changes nothing. All three then close the dialog.
 */
#include "slot/dialogs/offers/ZDStayTunedDialog.h"

#include "edition/AppInfo.h"
#include "game/ZumoraGame.h"
#include "shell/Config.h"
#include "ui/Design.h"
#include "ui/text/Labels.h"

using namespace design;

namespace {

constexpr const char* golden = "zd_f_whyfont.fnt";
constexpr stage::Color navy{8, 16, 127};
// Must match the texts that exist: the loop below asks for the keys "DIALOG_STAYTUNED_ITEM_0" to
// "DIALOG_STAYTUNED_ITEM_2".
constexpr int sellingPoints = 3;

}

bool ZDStayTunedDialog::init()
{
    if (!ZDDialog::init())
        return false;
    // Texts in the bitmap font get a factor from displayScale() as their size, while the buttons
    // get lengths from halved().
    const Length large = both(displayScale(0.4f));
    const Length small = both(displayScale(0.22f));
    constexpr Extent line{{680, 0}, {340, 0}};

    // Places count from the middle of the screen.
    Builder screen = builder().from(TextureManager::textureManagerWithAsset("zd_t_rate"));
    // The background comes first so that the rest lies on it. The two lower buttons are anchored
    // by their outer corners at -201 and 201, so they stay symmetrical and grow inwards if their
    // pictures get wider.
    screen.add({
        Picture{.frame = "zk_s_notifbackground.png", .at = halved(0, 5), .scale = both(1.25f)},
        Text{.key = "DIALOG_STAYTUNED_TITLE",
             .at = halved(0, 175),
             .size = large,
             .font = golden,
             .room = line},
        Text{.key = "DIALOG_STAYTUNED_HEADING",
             .at = halved(0, 130),
             .size = small,
             .font = golden,
             .room = line},
        Button{.pattern = "zk_b_rateus_%s.png",
               .key = "DIALOG_STAYTUNED_YES",
               .at = halved(0, -4),
               .anchor = top,
               .size = halved(70),
               .color = navy,
               .clicked = [this] { btnYes(); }},
        Button{.pattern = "zk_b_later_%s.png",
               .key = "DIALOG_STAYTUNED_NO",
               .at = halved(-201, -134),
               .anchor = topLeft,
               .size = halved(50),
               .color = navy,
               .clicked = [this] { btnNo(); }},
        Button{.pattern = "zk_b_later_%s.png",
               .key = "DIALOG_STAYTUNED_LATER",
               .at = halved(201, -134),
               .anchor = topRight,
               .size = halved(50),
               .color = navy,
               .clicked = [this] { btnLater(); }},
    });
    for (int point = 0; point < sellingPoints; ++point) {
        // The rows go downwards at 90, 55 and 20. In each, the star ends at -62 and the text
        // begins at -47, which leaves a gap of 15 between them.
        const float y = 90 - 35 * static_cast<float>(point);
        screen.add({
            Text{.key = "DIALOG_STAYTUNED_ITEM_" + std::to_string(point),
                 .at = halved(-47, y),
                 .anchor = left,
                 .size = small,
                 .font = golden,
                 .room = {{390, 0}, {195, 0}}},
            Picture{.frame = "zd_s_notifstar.png", .at = halved(-62, y), .anchor = right},
        });
    }
    return true;
}

void ZDStayTunedDialog::btnYes()
{
    constexpr float atOnce = -1;
    ZumoraGame::getInstance().registerForRemoteNotifications(atOnce);
    close();
}

void ZDStayTunedDialog::btnNo()
{
    // Stores the present version rather than a plain yes or no, so the refusal is tied to it:
    // after an update, appVersion no longer equals the stored value.
    Config::getInstance().noNotificationsForVersion = AppInfo::getInstance().appVersion;
    close();
}
