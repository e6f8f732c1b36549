#pragma once

#include <cstdint>
#include <functional>
#include <string>

// Times are seconds since 1970-01-01 UTC. "Local" is the device's time zone.

// Now, by the device's clock.
double currentDate();
// Lets a test or a host live in a time of its own; an empty function gives the device's clock back.
void setClock(std::function<double()> clock);

// The device's present offset in seconds east of UTC, daylight saving included.
double getGMTOffset();
// Less and plus the present offset: a schedule written in wall-clock time becomes a time of this
// device, and back.
double toLocalDate(double time);
double toUTCDate(double time);

// The start of the local day that contains a time.
double removeTimeInfo(double time);
// Counts local days: the next day is one more, also when a clock change makes it 23 or 25 hours
// long.
std::int64_t dayNumber(double time);

// "2026/12/26", by local time or UTC.
std::string asDate(double time, bool local);
// The start, in UTC, of a day written "12/26/2026".
double parseDate(const std::string& text);
