#pragma once

#include "shell/dialogs/ZDDialog.h"
#include "stage/Events.h"

#include <vector>

// Covers the screen while the player plays on another device; it goes when his record could be
// saved here again, or when somebody else has signed in.
class SessionAlreadyOpenDialog: public ZDDialog {
public:
    // The edition shows the text.
    virtual bool init(const std::string& text);
    stage::ColorF backgroundColor() const override { return stage::Color::black; }

    void onEnter() override;
    void onLeft() override;

private:
    std::vector<stage::Ref<stage::EventListener>> listeners;
};
