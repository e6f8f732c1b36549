#pragma once

#include <string>

class ZDReelsNode;

// Other pictures about the reels than the usual ones.

// Before they are drawn: the borders are "%s_s_reelborderl", "t" and "b" with this ending,
void useBorders(ZDReelsNode& title, const std::string& ending);
// and those that `alternativeBackgroundFadeAction` fades in end with "bonus".
void useBonusBorders(ZDReelsNode& title);

// For `mkReelsArea`: frames and bases of the title's own sheet, whose names go on with "l", "c",
// "r", "basel" and "basec".
void mkOwnReelsArea(ZDReelsNode& title, const std::string& pictures);
