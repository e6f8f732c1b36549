#pragma once

#include "shell/dialogs/TermsOfServiceDialog.h"

// The request to accept new terms, in this edition's box.
class ZDTermsOfServiceDialog: public TermsOfServiceDialog {
protected:
    stage::Node* addTitle(const std::string& title) override;
    stage::Label* addText(const std::string& text) override;
    stage::Label* addLink(const std::string& link) override;
    TTFButtonSprite* addButton(const std::string& text) override;
    stage::Node* addCheckbox(const std::string& text) override;
};
