#pragma once

#include "shell/NotificationManager.h"

#include <cstdint>
#include <functional>

// The banner that tells the level which the player has reached, and the coins that it brings.
class ZDLevelUpNotification: public NotificationBanner {
public:
    using Node::init;
    bool init(int level, std::int64_t coins);

    // When its turn has come; the scene that fired it may be gone by then.
    std::function<void()> shownCallback;

    void fire() override { NotificationManager::queueNotification(this); }
    void fired() override;
};
