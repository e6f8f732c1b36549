/*
 * Forwards the game's events to methods of the Java activity, without keeping any state or waiting
 * for a result. Analytics events go out under fixed method names, while attribution events are
 * first translated into tokens by the edition's table.
 */
#include "platform/android/Analytics.h"

#include "edition/AppInfo.h"
#include "platform/android/IAPProduct.h"
#include "platform/android/Jni.h"

namespace {

// The descriptor has to match the Java method exactly, or JNI doesn't find it; the overload below
// serves methods with one string.
void tell(const char* method) { jni::callActivity(method, "()V"); }

void tell(const char* method, const std::string& text)
{
    jni::callActivity(method, "(Ljava/lang/String;)V", {text});
}

}

void googleAnalytics_appOpen() { tell("ga_appOpen"); }

void googleAnalytics_appClose() { tell("ga_appClose"); }

void googleAnalytics_setUserId(const std::string& userId) { tell("ga_setUserId", userId); }

void googleAnalytics_stateUpdated() { tell("ga_stateUpdated"); }

void googleAnalytics_levelUp(int level) { jni::callActivity("ga_levelUp", "(I)V", {level}); }

void googleAnalytics_login(const std::string& method) { tell("ga_login", method); }

void googleAnalytics_screenView(const std::string& scene) { tell("ga_screenView", scene); }

void googleAnalytics_tutorialComplete() { tell("ga_tutorialComplete"); }

void googleAnalytics_dialogOpen(const std::string& dialog) { tell("ga_dialogOpen", dialog); }

void googleAnalytics_dialogClose(const std::string& dialog) { tell("ga_dialogClose", dialog); }

void adjust_Init() {}

void adjust_LogEvent(const std::string& event)
{
    // The event must be in the table: `at` throws for an unknown name, where `getEventToken` gives
    // the name back.
    tell("adjust_LogEvent", AppInfo::getInstance().attributionEventTokens.at(event));
}

void adjust_LogPurchase(const IAPProduct& product, bool)
{
    const AppInfo& edition = AppInfo::getInstance();
    // The table must hold "Purchase"; the price goes over as a double, the D of the descriptor.
    jni::callActivity("adjust_LogPurchase", "(Ljava/lang/String;Ljava/lang/String;D)V",
                      {edition.attributionEventTokens.at("Purchase"), product.productId,
                       edition.priceValue(product.productId)});
}

std::string getEventToken(const std::string& event)
{
    const auto& tokens = AppInfo::getInstance().attributionEventTokens;
    const auto token = tokens.find(event);
    return token == tokens.end() ? event : token->second;
}
