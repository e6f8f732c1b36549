#pragma once

#include <string>

struct IAPProduct;

// What the game tells the analytics service. Nothing answers.
void googleAnalytics_appOpen();
void googleAnalytics_appClose();
void googleAnalytics_setUserId(const std::string& userId);
void googleAnalytics_stateUpdated();
void googleAnalytics_levelUp(int level);
void googleAnalytics_login(const std::string& method);
void googleAnalytics_screenView(const std::string& scene);
void googleAnalytics_tutorialComplete();
void googleAnalytics_dialogOpen(const std::string& dialog);
void googleAnalytics_dialogClose(const std::string& dialog);

// What it tells the attribution service, by the event's name.
void adjust_Init();
void adjust_LogEvent(const std::string& event);
void adjust_LogPurchase(const IAPProduct& product, bool flag);
std::string getEventToken(const std::string& event);
