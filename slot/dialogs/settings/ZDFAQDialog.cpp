/*
 * Fills the FAQ page with three translated topics inside a box, and sends feedback either to the
 * base class or to the support form.
 */
#include "slot/dialogs/settings/ZDFAQDialog.h"

#include "platform/android/CurrentDevice.h"
#include "remote/Defaults.h"
#include "slot/dialogs/settings/ZDSupportDialog.h"
#include "ui/Design.h"
#include "ui/text/LocalizedString.h"

bool ZDFAQDialog::init()
{
    constexpr PerLayout<stage::Rect> page{.tablet = {111, 119.5f, 802.5f, 533.5f},
                                          .phone = {69.5f, 11.5f, 432.5f, 299}};
    if (!FAQDialog::init(page))
        return false;
    createBox("", CloseButton::AtCorner);
    return true;
}

void ZDFAQDialog::loadFAQText()
{
    for (const std::string topic : {"FAQ_DAILY_BONUS", "FAQ_INCREASE_DAILY_BONUS", "FAQ_JACKPOT"}) {
        // The keys are built from the topic: "FAQ_JACKPOT" gives "FAQ_JACKPOT_TITLE" and
        // "FAQ_JACKPOT_P1".
        addItem(LocalizedString(topic + "_TITLE"));
        addParagraph(LocalizedString(topic + "_P1"));
    }
}

void ZDFAQDialog::feedback()
{
    // The base class takes over only if the device can send mail and the form isn't enabled.
    // Otherwise the form opens and this dialog closes, even if the form couldn't be created.
    if (CurrentDevice::canSendMail(false) && !Defaults::getInstance().enableSupportForm())
        return FAQDialog::feedback();
    if (Dialog* form = stage::create<ZDSupportDialog>())
        form->open();
    close();
}
