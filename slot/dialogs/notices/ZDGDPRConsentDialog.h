#pragma once

#include "shell/dialogs/GDPRConsentDialog.h"

// The request for consent to the use of the player's data, in this edition's box.
class ZDGDPRConsentDialog: public GDPRConsentDialog {
public:
    bool init() override;
    const char* dialogName() const override { return "ZDGDPRConsentDialog"; }
};
