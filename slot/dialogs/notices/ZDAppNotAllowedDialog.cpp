/*
 * Gives the notice its look: the box with its title, the message, and the terms of service with a
 * link. The base class's `init` takes the mode and has to succeed first; the setters here override
 * the base's and add their part to the dialog. The message stands above its anchor point and the
 * terms hang below theirs, so a longer message grows away from them.
 */
#include "slot/dialogs/notices/ZDAppNotAllowedDialog.h"

#include "edition/AppInfo.h"
#include "shell/dialogs/Hyperlink.h"
#include "stage/device/View.h"
#include "ui/Design.h"
#include "ui/buttons/InvisibleButton.h"

using namespace design;

bool ZDAppNotAllowedDialog::init(AppNotAllowedMode mode)
{
    if (!AppNotAllowedBaseDialog::init(mode))
        return false;
    // The box is made without a close button, so this mode alone gets one here.
    if (mode == AppNotAllowedMode::Purchases)
        addCloseButton();
    return true;
}

void ZDAppNotAllowedDialog::setTitle(const std::string& title)
{
    createBox(title, CloseButton::None);
}

void ZDAppNotAllowedDialog::setText(const std::string& text)
{
    // Anchored at the bottom: wrapped lines push the text upwards, within a limited height.
    builder().add(Text{.key = text,
                       .at = halved(0, -40),
                       .anchor = bottom,
                       .size = shrunk(76),
                       .color = gold,
                       .wrap = shrunk(720),
                       .room = {{0, 205}, {0, 115}}});
}

void ZDAppNotAllowedDialog::setTermsOfService(const std::string& terms)
{
    // Both lines get the same room, so a long address is held to the same limits as the terms
    // above it.
    constexpr Extent line{{740, 40}, {415, 20}};
    const std::string& url = AppInfo::getInstance().termsOfServiceUrl;
    Builder box = builder();
    box.add(Text{.key = terms,
                 .at = halved(0, -160),
                 .anchor = top,
                 .size = shrunk(60),
                 .color = gold,
                 .room = line});
    stage::Label* link = box.add(Text{.key = url,
                                      .at = halved(0, -200),
                                      .anchor = top,
                                      .size = shrunk(50),
                                      .color = {69, 148, 247},
                                      .room = line});
    // The capture copies the string although `url` is a reference, so the link keeps its own
    // address. It also takes over the dialog's click sound.
    makeHyperlink(link, [url] { stage::view().openUrl(url); })->clickSound = clickSound();
}
