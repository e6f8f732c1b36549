#pragma once

#include "base/Value.h"

#include <string>

// The data of the last push notification or link that opened the app, until the game has dealt
// with it: a gift waits there under "code".
ValueMap& notificationData();

// What the device asks of the game, on the game's thread. The game hands itself in when it starts;
// until then nobody is asked.
class DeviceListener {
public:
    // There is new notification data to look at.
    virtual bool checkNotificationData() = 0;
    // The push service knows this device by the id.
    virtual void setOneSignalUserId(const std::string& id) = 0;
    // The name of the player's loyalty status, which is the channel of his push notifications.
    virtual std::string getPushChannel() = 0;
    // The player comes back from rating the app.
    virtual void onAppRated() = 0;

protected:
    ~DeviceListener() = default;
};

void setDeviceListener(DeviceListener* listener);
DeviceListener* deviceListener();
