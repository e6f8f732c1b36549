#pragma once

#include "shell/dialogs/ZDDialog.h"

class TTFButtonSprite;

namespace stage {
class Label;
}

// Asks the player to accept new terms of service. The button works once the box is ticked; closing
// the dialog otherwise accepts nothing.
class TermsOfServiceDialog: public ServiceDialog {
public:
    bool init() override;
    const char* dialogName() const override { return "TermsOfServiceDialog"; }

    void showTermsOfService();
    void acceptTermsOfService();
    void toggleCheckbox();
    void setButtonState(bool enabled);

protected:
    // The parts that the edition draws, in this order; each returns what it has added.
    virtual stage::Node* addTitle(const std::string& text) = 0;
    virtual stage::Label* addText(const std::string& text) = 0;
    virtual stage::Label* addLink(const std::string& text) = 0;
    virtual TTFButtonSprite* addButton(const std::string& text) = 0;
    // The tick. A tap on the box calls `toggleCheckbox`.
    virtual stage::Node* addCheckbox(const std::string& text) = 0;

private:
    void addLinkWithCode(const std::string& url);

    TTFButtonSprite* acceptButton = nullptr; // these are children
    stage::Node* checkMark = nullptr;
};
