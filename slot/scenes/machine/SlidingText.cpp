/*
 * Works out what a fixed-width display shows at each step of a text sliding through it, from the
 * step count alone.
 */
#include "slot/scenes/machine/SlidingText.h"

#include "ui/numbers/LabelFormatters.h"

#include <algorithm>

std::string textSlidIn(const std::string& text, int steps, int width)
{
    const int length = static_cast<int>(text.size());
    if (steps <= length) {
        const int first = std::max(steps - width, 0);
        return alignRightText(text.substr(first, steps - first), width);
    }
    if (length >= width)
        return {};
    // In a width of 6, "AB" after 4 steps gives "  AB  ": `stepsToMiddle()` yields 2 + (6 - 2) / 2
    // = 4.
    return alignRightText(text + std::string(steps - length, ' '), width);
}

std::string textSlidOut(const std::string& text, int steps, int width)
{
    return alignLeftText(text.substr(std::min<std::size_t>(steps, text.size())), width);
}

int stepsToMiddle(const std::string& text, int width)
{
    const int length = static_cast<int>(text.size());
    return length + std::max((width - length) / 2, 0);
}
