#pragma once

#include "shell/dialogs/UpdateAppDialog.h"

// The news of a new version in this edition's box; only one that isn't forced has a way back.
class ZDUpdateAppDialog: public UpdateAppDialog {
public:
    bool init(bool forced) override;
    const char* dialogName() const override { return "ZDUpdateAppDialog"; }
};
