#include "shell/dialogs/GDPRConsentDialog.h"

#include "edition/AppInfo.h"
#include "game/ZumoraGame.h"
#include "game/record/State.h"
#include "stage/device/View.h"

void GDPRConsentDialog::giveConsent()
{
    State::getInstance().gdprConsent = ZumoraGame::currentTime();
    State::getInstance().writeState();
    close();
}

// The terms of service tell of the player's data, too.
void GDPRConsentDialog::showPrivacyPolicy()
{
    stage::view().openUrl(AppInfo::getInstance().termsOfServiceUrl);
}
