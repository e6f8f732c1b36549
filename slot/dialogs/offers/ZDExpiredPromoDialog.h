#pragma once

#include "shell/dialogs/ZDDialog.h"

// Tells that the gift behind a link or a notification can't be had any more.
class ZDExpiredPromoDialog: public ZDDialog {
public:
    bool init() override;
    const char* dialogName() const override { return "ZDExpiredPromoDialog"; }
};
