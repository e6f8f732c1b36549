#pragma once

#include "shell/dialogs/ZDDialog.h"
#include "stage/text/TextField.h"

// The form for a message to the support. What the player has typed is there again when the form
// opens the next time, until the message was sent.
class SupportDialog: public ServiceDialog, public stage::TextFieldDelegate {
public:
    bool init() override;
    void close() override;

    // For when the player is another one.
    static void forgetMessage();

    // Sends the message and closes the form; asks for another address when that is none.
    virtual void submit();

    bool textInserted(stage::TextField* field, const std::string& text) override;
    bool textDeleted(stage::TextField* field, const std::string& text) override;

protected:
    // The edition draws the form and makes the two fields.
    virtual void createDialogContent() {}
    virtual void setEmailValidated(bool /*valid*/) {}

    stage::TextField* emailField = nullptr; // children
    stage::TextField* bodyField = nullptr;

private:
    // The address without blanks, or "" for none; the form shows which.
    std::string validateEmail(const std::string& text);
    void prepare(stage::TextField* field, const std::string& text);
};
