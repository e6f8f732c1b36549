#pragma once

#include "base/Formats.h"

#include <cstdint>
#include <string>

// How numbers read on labels and displays. A display has room for so many characters: texts are
// filled with blanks to that width and never cut.

std::string labelFormatterWithoutSeparator(std::int64_t value); // "1234567"
std::string labelFormatterWithSeparator(std::int64_t value); // "1,234,567"
std::string timeLabelFormatter(std::int64_t value); // 12345 is "1:23:45"
std::string condensedNumberFormatter(std::int64_t value); // "1.23M"

// Before every group of so many characters, counted from the right.
void insertSeparator(std::string& text, const std::string& separator, std::size_t groupSize);

std::string alignLeftText(const std::string& text, int width);
std::string alignRightText(const std::string& text, int width);
// One character wider than asked when a single blank is missing: it stands on both sides.
std::string alignCenterText(const std::string& text, int width);

template<int Width>
std::string alignRightFormatter(const std::string& text)
{
    return alignRightText(text, Width);
}

// "x 5": a sign and the number right-aligned in a field of its own.
template<int Width, char Sign>
std::string multiplierLabelFormatter(std::int64_t value)
{
    return Sign + alignRightText(std::to_string(value), Width);
}

// The formatter x -> outer(inner(x)).
template<class Outer, class Inner>
Formatter composeFormatters(Outer outer, Inner inner)
{
    return [outer, inner](std::int64_t value) { return outer(inner(value)); };
}
