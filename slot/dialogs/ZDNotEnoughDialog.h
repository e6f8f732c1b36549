#pragma once

#include "shell/dialogs/ZDDialog.h"

#include <functional>

// Tells the player that his coins don't cover the bet. He goes back to the game or gets coins;
// there is no other way out.
class ZDNotEnoughDialog: public ZDDialog {
public:
    bool init() override;
    const char* dialogName() const override { return "ZDNotEnoughDialog"; }

    // Each runs before the dialog closes.
    std::function<void()> returnToGameCallback;
    std::function<void()> buyCoinsCallback;

private:
    void addReturnButton(design::Builder& box);
    void leaveBy(std::function<void()> choice);
};
