/*
 * Turns numbers into short texts for the screen and compares versions. The size functions share
 * one table: sizeFormat() picks the row, labelSizeFormat() writes the amount by it, and the others
 * build on these two.
 */
#include "base/Formats.h"

#include "base/Strings.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdio>
#include <limits>

namespace {

// The rows must stay sorted by limit, as the first one above the amount wins: 1'234 is below
// 10'000 and gets two decimals and "k". Negative amounts fall into the first row and stay
// unshortened.
constexpr std::array<SizeFormat, 7> sizeFormats{{
    {1'000, 0, 0, ""},
    {10'000, 2, 1, "k"},
    {100'000, 1, 1, "k"},
    {1'000'000, 0, 1, "k"},
    {10'000'000, 2, 2, "M"},
    {100'000'000, 1, 2, "M"},
    {std::numeric_limits<std::int64_t>::max(), 0, 2, "M"},
}};

}

std::string formatNum(std::int64_t count)
{
    std::string text = std::to_string(count);
    // Skips the minus sign, so that "-123456" becomes "-123,456" and three digits never get a
    // comma after the sign.
    const std::size_t first = count < 0 ? 1 : 0;
    for (std::size_t place = text.size(); place > first + 3;)
        text.insert(place -= 3, 1, ',');
    return text;
}

const SizeFormat& sizeFormat(std::int64_t amount)
{
    const auto row = std::ranges::find_if(
        sizeFormats, [&](const SizeFormat& format) { return amount < format.limit; });
    // Only the largest possible amount isn't below the last limit.
    return row == sizeFormats.end() ? sizeFormats.back() : *row;
}

int sizeUnit(std::int64_t amount) { return sizeFormat(amount).power; }

std::string labelSizeFormat(std::int64_t amount, int decimals)
{
    const SizeFormat& format = sizeFormat(amount);
    const int precision = decimals < 0 ? format.decimals : decimals;
    const float divided
        = static_cast<float>(amount) / std::pow(1000.0f, static_cast<float>(format.power));
    std::string text = decimalText(divided, precision);
    // Without decimals there is no point, and the zeros of "100" belong to the number. 1'500 goes
    // from "1.50" to "1.5", 2'000 from "2.00" to "2".
    if (decimals < 0 && precision > 0) {
        text.erase(text.find_last_not_of('0') + 1);
        if (text.ends_with('.'))
            text.pop_back();
    }
    return text + format.unit;
}

int sizeDecimals(std::int64_t amount)
{
    const std::string text = labelSizeFormat(amount, -1);
    const std::size_t point = text.rfind('.');
    // Between the point and the letter of the unit.
    return point == text.npos ? 0 : static_cast<int>(text.size() - point - 2);
}

std::string formatSize(std::int64_t amount, bool label, int decimals)
{
    if (label)
        return labelSizeFormat(amount, decimals);
    // Millions come first, because 2'000'000 can be divided by 1'000 as well.
    if (amount % 1'000'000 == 0)
        return std::to_string(amount / 1'000'000) + "M";
    if (amount % 1'000 == 0)
        return std::to_string(amount / 1'000) + "k";
    return std::to_string(amount);
}

Formatter sizeFormatter()
{
    return [](std::int64_t amount) { return labelSizeFormat(amount, -1); };
}

RampFormatterFactory sizeRampFormatterFactory()
{
    return [](std::int64_t, std::int64_t end) -> Formatter {
        // Both are worked out once, from the end. On the way to 1'500'000, which shows one
        // decimal, 1'000'000 reads "1.0M", while 900'000 has another unit and reads "900k".
        return [unit = sizeUnit(end), decimals = sizeDecimals(end)](std::int64_t amount) {
            return labelSizeFormat(amount, sizeUnit(amount) == unit ? decimals : -1);
        };
    };
}

std::string formatOrd(int place)
{
    constexpr const char* suffixes[] = {"", "st", "nd", "rd", "th"};
    return std::to_string(place) + suffixes[std::clamp(place, 0, 4)];
}

std::string formatTime(double seconds, bool compact)
{
    // Rounds up, so that 0 appears only when the time is over. The cap keeps the conversion to int
    // in range.
    const float left = std::ceil(static_cast<float>(seconds));
    const int total = left > 0 ? static_cast<int>(std::min(left, 1e9f)) : 0;
    const int hours = total / 3600;
    const int minutes = total / 60 % 60;
    char text[64];
    if (hours > 0 && compact)
        std::snprintf(text, sizeof text, "%d:%02d", hours, minutes);
    else if (hours > 0)
        std::snprintf(text, sizeof text, "%d:%02d:%02d", hours, minutes, total % 60);
    else if (minutes > 0 || compact)
        std::snprintf(text, sizeof text, "%d:%02d", minutes, total % 60);
    else
        std::snprintf(text, sizeof text, "%d secs", total);
    return text;
}

int compareVersions(const std::string& a, const std::string& b)
{
    std::vector<std::string> ours = tokenize(a, ".");
    std::vector<std::string> theirs = tokenize(b, ".");
    const std::size_t length = std::max(ours.size(), theirs.size());
    // Missing parts become empty texts and count as 0. Parts are compared as numbers, so "1.10" is
    // newer than "1.9".
    ours.resize(length);
    theirs.resize(length);
    for (std::size_t i = 0; i < length; ++i) {
        const int our = utils::atoi(ours[i]);
        const int their = utils::atoi(theirs[i]);
        if (our != their)
            return our > their ? 1 : -1;
    }
    return 0;
}
