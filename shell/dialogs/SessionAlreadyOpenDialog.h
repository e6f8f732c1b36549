#pragma once

#include "shell/dialogs/ZDDialog.h"
#include "stage/Events.h"

// Covers the screen while the player plays on another device; it goes when his record could be
// saved here again.
class SessionAlreadyOpenDialog: public ZDDialog {
public:
    // The edition shows the text.
    virtual bool init(const std::string& text);
    stage::ColorF backgroundColor() const override { return stage::Color::black; }

    void onEnter() override;
    void onLeft() override;

private:
    stage::Ref<stage::EventListener> dataSaved;
};
