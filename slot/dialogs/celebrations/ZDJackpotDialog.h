#pragma once

#include "slot/dialogs/ZDDialogWithFBShare.h"

#include <cstdint>
#include <functional>
#include <string>

// Tells what the jackpot wheel has paid, in a rain of coins. OK shares it if the player wants that;
// the back key closes it without.
class ZDJackpotDialog: public ZDDialogWithFBShare {
public:
    using ZDDialogWithFBShare::init;
    // The level's name is a key, or empty for a prize that has none. The action runs just before
    // the dialog closes.
    bool init(std::int64_t amount, const std::string& levelName, std::function<void()> closeAction);

    // What OK does. The dialog stays when the player is asked to sign in first.
    void checkAndClose();
    void close() override;
    const char* dialogName() const override { return "ZDJackpotDialog"; }

private:
    void createDialogContent(const std::string& levelName);

    std::int64_t jackpotAmount = 0;
    std::function<void()> closeAction;
};
