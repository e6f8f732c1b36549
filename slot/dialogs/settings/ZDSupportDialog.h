#pragma once

#include "shell/dialogs/SupportDialog.h"

// The form for a message to the support in this edition's box. While the address is typed, it is
// red, or green with a tick.
class ZDSupportDialog: public SupportDialog {
public:
    const char* dialogName() const override { return "ZDSupportDialog"; }

protected:
    void createDialogContent() override;
    void setEmailValidated(bool valid) override;

private:
    stage::TextField* addField(const char* placeholder, float fontSize, stage::Size size,
                               float height);

    stage::Node* emailCheckMark = nullptr; // a child
};
