#pragma once

#include <cstdint>
#include <functional>
#include <string>

// How amounts, places, durations and versions are written on the screen.

using Formatter = std::function<std::string(std::int64_t)>;
// Makes the formatter of a count-up from its start and its end.
using RampFormatterFactory = std::function<Formatter(std::int64_t start, std::int64_t end)>;

// "1,234,567"
std::string formatNum(std::int64_t count);

// How amounts below a limit are shortened: divided by 1000 to a power, with a unit after them.
struct SizeFormat {
    std::int64_t limit;
    int decimals;
    int power;
    const char* unit;
};
const SizeFormat& sizeFormat(std::int64_t amount);
// 0 for plain amounts, 1 for thousands, 2 for millions.
int sizeUnit(std::int64_t amount);

// Shortened and rounded, "1.23k"; with a negative number of decimals as many as the size deserves,
// without trailing zeros.
std::string labelSizeFormat(std::int64_t amount, int decimals);
// How many decimals a shortened amount shows by itself.
int sizeDecimals(std::int64_t amount);
// Shortened for a label, or else exact with the largest unit that divides it: "5k", but "1500".
std::string formatSize(std::int64_t amount, bool label, int decimals = -1);

Formatter sizeFormatter();
// A count-up keeps the decimals of its end, so that the text doesn't flicker on the way.
RampFormatterFactory sizeRampFormatterFactory();

// "1st", "2nd", "3rd", "4th"; every later place ends in "th".
std::string formatOrd(int place);

// The time left: "1:01:05", "1:05", "5 secs"; compact "1:01" for hours and minutes, "0:05".
std::string formatTime(double seconds, bool compact);

// 1 when version a is newer than b, -1 when it is older, 0 when they are equal: "1.2" and "1.2.0".
int compareVersions(const std::string& a, const std::string& b);
