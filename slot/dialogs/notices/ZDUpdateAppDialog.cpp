/*
 * Announces a new version in one of two forms, chosen by `forced`. A forced update gets its own
 * message and a single button, which calls updateApp(); otherwise a second button closes the
 * dialog.
 */
#include "slot/dialogs/notices/ZDUpdateAppDialog.h"

#include "edition/AppInfo.h"
#include "ui/Design.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

using namespace design;

namespace {

std::string withAppName(const char* key)
{
    // The result is a finished text, not a key, though it is passed on as title and `key`.
    return fillText(LocalizedString(key), {AppInfo::getInstance().appName});
}

}

bool ZDUpdateAppDialog::init(bool forced)
{
    if (!UpdateAppDialog::init(forced))
        return false;
    // A lone button stays in the middle. With two, one moves to halved(160, 0) and the other to
    // halved(-160, 0), which keeps the pair symmetrical.
    const float aside = forced ? 0 : 160;
    Builder box = createBox(withAppName("DIALOG_NEW_VERSION_TITLE"), CloseButton::None);
    box.add({
        Text{.key
             = withAppName(forced ? "DIALOG_NEW_VERSION_MESSAGE2" : "DIALOG_NEW_VERSION_MESSAGE1"),
             .anchor = {0.5f, 0.25f},
             .size = shrunk(80),
             .color = gold,
             .wrap = shrunk(720)},
        Button{.pattern = "zd_b_dok_%s.png",
               .key = "DIALOG_NEW_VERSION_OK",
               .share = {0, -0.4f},
               .at = halved(aside, 0),
               .anchor = bottom,
               .size = shrunk(60),
               .clicked = [this] { updateApp(); }},
    });
    // The box has no close button, so leaving this one out is what takes away the way back from a
    // forced update.
    if (!forced)
        box.add(Button{.pattern = "zd_b_dreturntogame_%s.png",
                       .key = "DIALOG_NEW_VERSION_CANCEL",
                       .share = {0, -0.4f},
                       .at = halved(-aside, 0),
                       .anchor = bottom,
                       .size = shrunk(60),
                       .color = stage::Color::black,
                       .clicked = [this] { close(); }});
    return true;
}
