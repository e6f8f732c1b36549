#pragma once

#include "shell/dialogs/ZDDialog.h"

#include <functional>

// Asks whether a downloaded title shall leave the device.
class ZDRemoveGameDialog: public ZDDialog {
public:
    // `remove` is called when the player agrees.
    bool init(int gameId, std::function<void()> remove);
    const char* dialogName() const override { return "ZDRemoveGameDialog"; }
    stage::Node* okButton() override { return okButtonSprite; }

    void removeGame();

private:
    std::function<void()> doRemoveGame;
    stage::Node* okButtonSprite = nullptr; // a child
};
