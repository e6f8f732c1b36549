#pragma once

#include "shell/NotificationManager.h"

#include <cstdint>
#include <string>

// The banner that tells everybody of a jackpot that somebody has won.
class ZDWonJackpotNotification: public NotificationBanner {
public:
    using Node::init;
    // A winner without an account is shown by the picture of his machine; he needs no name.
    bool init(const std::string& facebookId, const std::string& winnerName, std::int64_t amount,
              int game);

    void fire() override { NotificationManager::queueNotification(this); }
    void fired() override;
};
