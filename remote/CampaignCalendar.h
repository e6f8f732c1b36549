#pragma once

#include "base/Value.h"

#include <cstdint>
#include <string>
#include <vector>

// When a campaign runs, worked out from its schedule alone. Times are seconds since 1970.
//
// A schedule names the start and the end of the first time ("StartDateTime", "EndDateTime"). It
// comes again after every "RepeatWithInterval" seconds, but for times that end on a day of
// "ExcludeDates"; or else at each date of "RepeatAt". With "ConvertToLocalDateTime" all dates are
// meant by the device's clock: 12:00 in the file is noon wherever the player is.

// One time that a campaign runs.
struct Occurrence {
    double start = 0;
    double end = 0;
    bool isAt(double time) const { return start < time && time < end; }
};

// The one that runs now, or else the next one; the first one when there is none to come.
Occurrence currentOccurrence(const ValueMap& schedule);
// Its end.
double endDateFutureRepetition(const ValueMap& schedule);

// A date of the schedule; 1970 when it is missing.
double readDate(const std::string& key, const ValueMap& schedule);
// Days and weeks have their usual length here, also where the clocks change.
double addTimeOffset(std::int64_t seconds, double time);
// The days are given by their starts.
bool dateIsExcludedFrom(double time, const std::vector<double>& days);
