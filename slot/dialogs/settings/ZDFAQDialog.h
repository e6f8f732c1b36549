#pragma once

#include "shell/dialogs/FAQDialog.h"

// The help page in this edition's box, with its questions about the bonuses and the jackpot.
class ZDFAQDialog: public FAQDialog {
public:
    bool init() override;
    const char* dialogName() const override { return "ZDFAQDialog"; }
    // By mail where the device can and the tuning values allow it; else the form takes its place.
    void feedback() override;

protected:
    void loadFAQText() override;
};
