/*
 * Builds the congratulation on the player's current status: a headline, the medal with its "ref"
 * picture below, a strip with the points and an OK button. Everything is read from the game once,
 * in `init`, so the status has to be up to date before that. Closing runs `onClose` first and the
 * base's own closing after it.
 */
#include "slot/dialogs/loyalty/ZDNewStatusDialog.h"

#include "game/ZumoraGame.h"
#include "slot/dialogs/loyalty/LoyaltyDisplay.h"
#include "ui/Design.h"
#include "ui/buttons/TTFButtonSprite.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

#include <utility>

using namespace design;

bool ZDNewStatusDialog::init()
{
    if (!ZDDialog::init())
        return false;
    // The name becomes part of a text key and of two picture names, so a new status needs all
    // three.
    const std::string status = getCurrentStatusName();
    Builder box = createBox("DIALOG_NEWSTATUS_TITLE", CloseButton::None);
    box.add({
        Text{.key = "DIALOG_NEWSTATUS_YOUVE_REACHED_" + status,
             .share = {0, 0.23f},
             .anchor = bottom,
             .size = shrunk(80),
             .color = gold,
             .room = {{740, 0}, {415, 0}}},
        Picture{.frame = "zd_s_dzr" + status + ".png", .at = shrunk(0, -20), .anchor = bottom},
        Picture{.frame = "zd_s_dzr" + status + "ref.png", .at = shrunk(0, -20), .anchor = top},
        Bar{.frames = "zd_s_ilabelb", .at = shrunk(0, -66), .width = halved(500)},
        Picture{.frame = "zd_s_dzrgold.png",
                .at = {{190, -66}, {95, -36.96f}},
                .anchor = left,
                .scale = both(0.4f)},
    });
    // The points are put into the localized sentence before it goes to the display, so sentence
    // and number share the 22 cells, starting at the left.
    addLoyaltyDisplay(this,
                      fillText(LocalizedString("DIALOG_NEWSTATUS_ZR_POINTS"),
                               {ZumoraGame::getInstance().zrPoints()}),
                      22, box.place({}, {{-240, -69}, {-120, -38.64f}}), left);
    ok = box.add(Button{.pattern = "zd_b_dok_%s.png",
                        .key = "DIALOG_NEWSTATUS_OK",
                        .share = {0, -0.33f},
                        .anchor = bottom,
                        .size = shrunk(60),
                        .clicked = [this] { close(); }});
    return true;
}

void ZDNewStatusDialog::close()
{
    // Taken out of the member before the call, so it runs once even if `close` is called again,
    // also from within the callback. An empty one is skipped.
    if (const auto closed = std::exchange(onClose, {}))
        closed();
    ZDDialog::close();
}
