#pragma once

#include "shell/dialogs/ZDDialog.h"

namespace stage {
class Label;
}

// Covers the lobby with the launch picture while the game asks the backend what is new. Its bar
// only tells the time; the game closes it.
class ZDConnectionDialog: public ZDDialog {
public:
    bool init() override;
    const char* dialogName() const override { return "ZDConnectionDialog"; }
    bool showPopUpsOnClose() const override { return false; }
    void update(float seconds) override;

private:
    stage::Label* percentLabel = nullptr; // these are children
    stage::Node* loadBar = nullptr;
    float loadBarWidth = 0;
    double elapsed = 0;
};
