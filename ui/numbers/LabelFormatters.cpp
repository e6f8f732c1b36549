/*
 * Makes label texts out of numbers and pads texts to a display's width. Padding counts decoded
 * characters, not bytes, so a letter that takes two bytes in UTF-8 fills one place.
 */
#include "ui/numbers/LabelFormatters.h"

#include "stage/text/Fonts.h"

#include <algorithm>

namespace {

// How many characters are missing to the width; an empty text stays empty.
int missingTo(int width, const std::string& text)
{
    const int length = static_cast<int>(stage::decodeUtf8(text).size());
    return length == 0 ? 0 : std::max(width - length, 0);
}

std::string blanks(int count) { return std::string(static_cast<std::size_t>(count), ' '); }

}

std::string labelFormatterWithoutSeparator(std::int64_t value) { return std::to_string(value); }

std::string labelFormatterWithSeparator(std::int64_t value) { return formatNum(value); }

// Groups the decimal digits in pairs and converts nothing: 90 stays "90" and does not become a
// minute and a half.
std::string timeLabelFormatter(std::int64_t value)
{
    std::string text = std::to_string(value);
    insertSeparator(text, ":", 2);
    return text;
}

std::string condensedNumberFormatter(std::int64_t value) { return formatSize(value, true, -1); }

void insertSeparator(std::string& text, const std::string& separator, std::size_t groupSize)
{
    if (groupSize == 0)
        return;
    // Works from the right, so an insertion does not shift the places still to come. The strict
    // comparison keeps a separator from the front: "1234" in pairs is "12:34".
    for (std::size_t at = text.size(); at > groupSize;) {
        at -= groupSize;
        text.insert(at, separator);
    }
}

std::string alignLeftText(const std::string& text, int width)
{
    return text + blanks(missingTo(width, text));
}

std::string alignRightText(const std::string& text, int width)
{
    return blanks(missingTo(width, text)) + text;
}

std::string alignCenterText(const std::string& text, int width)
{
    const int missing = missingTo(width, text);
    if (missing == 0)
        return text;
    // The odd blank goes to the right: 3 missing give 1 before and 2 after.
    return blanks(std::max(missing / 2, 1)) + text + blanks((missing + 1) / 2);
}
