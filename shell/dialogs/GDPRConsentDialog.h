#pragma once

#include "shell/dialogs/ZDDialog.h"

// Asks for the player's consent to the use of his data. The edition draws all of it.
class GDPRConsentDialog: public ServiceDialog {
public:
    void giveConsent();
    void showPrivacyPolicy();
};
