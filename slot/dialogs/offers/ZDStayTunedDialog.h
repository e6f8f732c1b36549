#pragma once

#include "shell/dialogs/ZDDialog.h"

// Asks whether the game may send push notifications, before the device does.
class ZDStayTunedDialog: public ZDDialog {
public:
    bool init() override;
    const char* dialogName() const override { return "ZDStayTunedDialog"; }

    void btnYes();
    // No more asking in this run of the app.
    void btnNo();
    void btnLater() { close(); }
};
