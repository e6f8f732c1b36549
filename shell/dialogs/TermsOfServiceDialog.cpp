/*
 * Puts the dialog together from parts that the subclass draws, and records the player's consent.
 * The visibility of the tick is the one record of whether the box is ticked, and `toggleCheckbox`
 * brings the button in line with it. Accepting writes the time into the saved state before the
 * dialog closes.
 */
#include "shell/dialogs/TermsOfServiceDialog.h"

#include "edition/AppInfo.h"
#include "game/ZumoraGame.h"
#include "game/record/State.h"
#include "platform/android/QRCode.h"
#include "shell/dialogs/Hyperlink.h"
#include "stage/device/View.h"
#include "stage/text/Label.h"
#include "ui/Layout.h"
#include "ui/buttons/TTFButtonSprite.h"
#include "ui/text/LocalizedString.h"

namespace {

constexpr stage::Color disabledColor{128, 128, 128};

}

bool TermsOfServiceDialog::init()
{
    if (!ServiceDialog::init())
        return false;
    addTitle("TERMS OF SERVICE");
    addText(LocalizedString("Our Terms of Service have been updated to reflect recent changes.")
            + "\n"
            + LocalizedString("Please take a moment to review the new terms before continuing to "
                              "use the app."));
    addLinkWithCode(AppInfo::getInstance().termsOfServiceUrl);
    acceptButton = addButton("ACCEPT");
    acceptButton->clickCallback = [this](ButtonSprite*) { acceptTermsOfService(); };
    // Button and tick both start in the off state; were they to differ here, the first tap would
    // set the button to the wrong one.
    setButtonState(false);
    checkMark = addCheckbox("I agree to the updated Terms");
    checkMark->setVisible(false);
    return true;
}

void TermsOfServiceDialog::addLinkWithCode(const std::string& url)
{
    stage::Label* link = addLink(url);
    makeHyperlink(link, [this] { showTermsOfService(); });
    stage::Node* code = generateQR(url, pick(stage::Size(120, 120), stage::Size(60, 60)));
    // Without a picture of the code the dialog still has its link.
    if (!code)
        return;
    // Anchored at its top middle, the code hangs centred below the link, whatever its height.
    code->setAnchorPoint({0.5f, 1});
    code->setPosition(layoutSize().width / 2, link->getPositionY() - pick(13.0f, 10.0f));
    addChild(code);
}

void TermsOfServiceDialog::showTermsOfService()
{
    stage::view().openUrl(AppInfo::getInstance().termsOfServiceUrl);
}

void TermsOfServiceDialog::acceptTermsOfService()
{
    State::getInstance().termsOfServiceConsent = ZumoraGame::currentTime();
    State::getInstance().writeState();
    close();
}

void TermsOfServiceDialog::toggleCheckbox()
{
    checkMark->setVisible(!checkMark->isVisible());
    setButtonState(checkMark->isVisible());
}

void TermsOfServiceDialog::setButtonState(bool enabled)
{
    const stage::Color color = enabled ? stage::Color::white : disabledColor;
    // This comes before the colouring, so that the decorations are looked up for the state it
    // leaves the button in.
    acceptButton->setEnable(enabled);
    acceptButton->setColor(color);
    for (const auto& decoration : acceptButton->decorationsForState(acceptButton->getState()))
        decoration->setColor(color);
}
