#pragma once

#include "platform/android/AlertView.h"

#include <vector>

// Sees the alerts in place of a player, and presses their buttons.
class Alerts {
public:
    Alerts()
    {
        showAlertsOn([this](const ShownAlert& alert) { open.push_back(alert); });
    }
    ~Alerts() { showAlertsOn({}); }
    Alerts(const Alerts&) = delete;
    Alerts& operator=(const Alerts&) = delete;

    bool isOpen() const { return !open.empty(); }
    // The one on top.
    const ShownAlert& top() const { return open.back(); }
    void press(int button)
    {
        const ShownAlert pressed = open.back();
        open.pop_back();
        pressed.press(button);
    }

private:
    std::vector<ShownAlert> open;
};
