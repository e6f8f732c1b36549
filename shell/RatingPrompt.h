#pragma once

// Asks the player once per version to rate the app, after some days of use. The thresholds are
// set at launch; every use and every big win is counted on the device.
void RatingPrompt_SetSignificantEventsUntilPrompt(int events);
void RatingPrompt_SetUsesUntilPrompt(int uses);
void RatingPrompt_SetDaysUntilPrompt(int days);
void RatingPrompt_SetTimeBeforeReminding(double days); // there is no reminder

void RatingPrompt_AppLaunched();
void RatingPrompt_AppEnteredForeground();
void RatingPrompt_IncrementAppUse();
// Shows the prompt when its time has come.
void RatingPrompt_UserDidSignificantEvent();
bool RatingPrompt_CanRateCurrentVersion();
void RatingPrompt_MarkCurrentVersionAsRated();

// Asks now, whatever the counters say.
void RatingPrompt_RateApp();
void RatingPrompt_OldReviewMethod();
