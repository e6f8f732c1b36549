#pragma once

#include "shell/dialogs/ZDDialog.h"

#include <functional>

// Congratulates on a new status of Zumora Rewards. This edition never opens it.
class ZDNewStatusDialog: public ZDDialog {
public:
    bool init() override;
    const char* dialogName() const override { return "ZDNewStatusDialog"; }
    stage::Node* okButton() override { return ok; }
    void close() override;

    std::function<void()> onClose; // may be empty

private:
    stage::Node* ok = nullptr; // a child
};
