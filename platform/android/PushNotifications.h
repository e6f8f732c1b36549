#pragma once

#include <functional>
#include <map>
#include <string>

// The outside service for push notifications. Registering a device belongs to `CurrentDevice`.
void OneSignal_init();
void OneSignal_registerForPushNotifications();
void OneSignal_setEmail(const std::string& email);
void OneSignal_setExternalUserId(const std::string& userId);

// A post to the service's own interface, such as "notifications".
void OneSignal_postRestAPI(std::map<std::string, std::string> params, const std::string& endpoint,
                           const std::function<void(bool succeeded, const std::string& body,
                                                    const std::string& error)>& completion);
