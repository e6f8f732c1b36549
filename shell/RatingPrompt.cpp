/*
 * Counts uses and significant events in the stored defaults and asks for a rating when the
 * thresholds are met. Launches and returns to the foreground feed the use count; a significant
 * event is what triggers the check. Either answer marks the version as rated, and a new version
 * clears that mark while the counts go on.
 */
#include "shell/RatingPrompt.h"

#include "base/Dates.h"
#include "base/KeptTime.h"
#include "edition/AppInfo.h"
#include "platform/android/AlertView.h"
#include "shell/StoredValue.h"
#include "stage/device/View.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

namespace {

const char* const firstUseKey = "kRatingPromptFirstUseDate";
const char* const useCountKey = "kRatingPromptUseCount";
const char* const eventCountKey = "kRatingPromptSignificantEventCount";
const char* const versionKey = "kRatingPromptCurrentVersion";
const char* const ratedKey = "kRatingPromptRatedCurrentVersion";

constexpr double secondsPerDay = 86400;
constexpr int yesButton = 1;

// Any count is at least -1, so events set no threshold until another number is given.
int eventsUntilPrompt = -1;
int usesUntilPrompt = 1;
int daysUntilPrompt = 1;

// A missing counter reads as 0 and becomes 1. Callers synchronize afterwards.
void addOne(const char* key) { userDefaults_SetValueForKey(key, getUserDefaults(key, 0) + 1); }

}

void RatingPrompt_SetSignificantEventsUntilPrompt(int events) { eventsUntilPrompt = events; }
void RatingPrompt_SetUsesUntilPrompt(int uses) { usesUntilPrompt = uses; }
void RatingPrompt_SetDaysUntilPrompt(int days) { daysUntilPrompt = days; }
void RatingPrompt_SetTimeBeforeReminding(double) {}

void RatingPrompt_AppLaunched() { RatingPrompt_IncrementAppUse(); }
void RatingPrompt_AppEnteredForeground() { RatingPrompt_IncrementAppUse(); }

void RatingPrompt_IncrementAppUse()
{
    const std::string& version = AppInfo::getInstance().appVersion;
    if (userDefaults_GetValueForKey(firstUseKey).isNone())
        userDefaults_SetValueForKey(firstUseKey, currentDate());
    // The first use of a version stores its name and isn't counted. After a fresh install the
    // second use brings the count to 1, which meets the default threshold.
    if (getUserDefaults(versionKey, std::string()) == version) {
        addOne(useCountKey);
    } else {
        userDefaults_SetValueForKey(versionKey, version);
        userDefaults_SetValueForKey(ratedKey, false);
    }
    userDefaults_Synchronize();
}

void RatingPrompt_UserDidSignificantEvent()
{
    // Counted and saved before the check, so this event already helps to reach the threshold.
    addOne(eventCountKey);
    userDefaults_Synchronize();
    if (RatingPrompt_CanRateCurrentVersion())
        RatingPrompt_RateApp();
}

bool RatingPrompt_CanRateCurrentVersion()
{
    const double now = currentDate();
    const double firstUse = keptTime(getUserDefaults(firstUseKey, 0.0), now);
    // All conditions must hold together. With one day set, the prompt is possible from 86400
    // seconds after the first use.
    return !getUserDefaults(ratedKey, false) && now >= firstUse + daysUntilPrompt * secondsPerDay
        && getUserDefaults(useCountKey, 0) >= usesUntilPrompt
        && getUserDefaults(eventCountKey, 0) >= eventsUntilPrompt;
}

void RatingPrompt_MarkCurrentVersionAsRated()
{
    userDefaults_SetValueForKey(ratedKey, true);
    userDefaults_Synchronize();
}

void RatingPrompt_RateApp() { RatingPrompt_OldReviewMethod(); }

void RatingPrompt_OldReviewMethod()
{
    const std::string& game = AppInfo::getInstance().displayName;
    showQuestion("RATING_PROMPT_TITLE", fillText(LocalizedString("RATING_PROMPT_MESSAGE"), {game}),
                 {"RATING_PROMPT_MESSAGE_NO", "RATING_PROMPT_MESSAGE_YES"}, [](int button) {
                     // The number is the place in the list of labels above: 0 is no, 1 is yes.
                     if (button == yesButton)
                         stage::view().openUrl(AppInfo::getInstance().reviewUrl);
                     RatingPrompt_MarkCurrentVersionAsRated();
                 });
}
