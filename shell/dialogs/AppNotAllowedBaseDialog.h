#pragma once

#include "shell/dialogs/ZDDialog.h"

enum class AppNotAllowedMode : int { Usage = 0, Purchases = 1 };

// Tells a player that the game, or buying in it, is not to be had where he is. The first can't be
// closed: the game core takes it away by `Dialog::close` when it looks again.
class AppNotAllowedBaseDialog: public ServiceDialog {
public:
    virtual bool init(AppNotAllowedMode mode);
    const char* dialogName() const override { return "AppNotAllowedDialog"; }
    void close() override;

protected:
    // What the edition shows.
    virtual void setTitle(const std::string& title) = 0;
    virtual void setText(const std::string& text) = 0;
    virtual void setTermsOfService(const std::string& terms) = 0;

private:
    AppNotAllowedMode mode = AppNotAllowedMode::Usage;
};
