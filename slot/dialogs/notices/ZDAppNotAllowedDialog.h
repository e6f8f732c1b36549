#pragma once

#include "shell/dialogs/AppNotAllowedBaseDialog.h"

// What the tuning values say to a player in a closed region, in this edition's box.
class ZDAppNotAllowedDialog: public AppNotAllowedBaseDialog {
public:
    bool init(AppNotAllowedMode mode) override;

protected:
    void setTitle(const std::string& title) override;
    void setText(const std::string& text) override;
    void setTermsOfService(const std::string& terms) override;
};
