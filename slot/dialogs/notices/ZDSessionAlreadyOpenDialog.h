#pragma once

#include "shell/dialogs/SessionAlreadyOpenDialog.h"

// The backend's word that the player plays on another device, in this edition's box.
class ZDSessionAlreadyOpenDialog: public SessionAlreadyOpenDialog {
public:
    bool init(const std::string& message) override;
    const char* dialogName() const override { return "ZDSessionAlreadyOpenDialog"; }
};
