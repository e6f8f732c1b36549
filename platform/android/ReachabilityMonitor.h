#pragma once

// Knows whether there is a network. Every change is told with
// "kNetworkReachabilityChangedNotification"; who hears it asks for the status.
class ReachabilityMonitor {
public:
    static ReachabilityMonitor* getInstance();

    void startNotifier();
    void stopNotifier();
    int currentReachabilityStatus(); // 0 without a network
    void handleNotification();

private:
    ReachabilityMonitor() = default;
};
