#pragma once

#include "stage/Node.h"

// A short banner, such as a new level or a jackpot that somebody has won.
class NotificationBanner: public stage::Node {
public:
    // Queues the banner.
    virtual void fire() = 0;
    // It begins to show.
    virtual void fired() = 0;
};

// Shows banners above whatever scene is there, one at a time: in from the side, still for three
// seconds, out again.
class NotificationManager {
public:
    static void queueNotification(NotificationBanner* banner);
    static void processNotificationQueue();
    static void processNextNotification();
    // For tests: as if the game had just started.
    static void forgetAll();
};
