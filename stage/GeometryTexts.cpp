/*
 * Reads vectors, sizes and rectangles from text by walking the text and a pattern side by side.
 * The three public functions differ only in their pattern and in how they spread the numbers over
 * the result. A text that fails at any place gives zeros throughout, never half a result.
 */
#include "stage/Geometry.h"

#include <array>
#include <charconv>
#include <cmath>
#include <string_view>

namespace stage {
namespace {

// The numbers that stand where the pattern has "#"; all zeros when the text has another shape.
// Blanks count for nothing.
std::array<float, 4> numbersIn(std::string text, std::string_view pattern)
{
    // Blanks go even from inside a number, so "{1 2,3}" reads as 12 and 3.
    std::erase_if(text, [](char c) { return c == ' ' || c == '\t' || c == '\n' || c == '\r'; });
    std::array<float, 4> numbers{};
    std::size_t count = 0;
    const char* place = text.data();
    const char* end = place + text.size();
    for (const char expected : pattern) {
        if (expected != '#') {
            if (place == end || *place++ != expected)
                return {};
            continue;
        }
        // There is room for four numbers, so a pattern may hold at most four "#".
        float& number = numbers[count++];
        const auto read = std::from_chars(place, end, number);
        // from_chars also accepts "inf" and "nan", which the second test turns away.
        if (read.ec != std::errc() || !std::isfinite(number))
            return {};
        place = read.ptr;
    }
    // Text left over spoils the whole: "{1,2}x" gives zeros.
    return place == end ? numbers : std::array<float, 4>{};
}

}

Vec2 vec2FromText(const std::string& text)
{
    const auto numbers = numbersIn(text, "{#,#}");
    return {numbers[0], numbers[1]};
}

Size sizeFromText(const std::string& text)
{
    const auto numbers = numbersIn(text, "{#,#}");
    return {numbers[0], numbers[1]};
}

Rect rectFromText(const std::string& text)
{
    const auto numbers = numbersIn(text, "{{#,#},{#,#}}");
    return {numbers[0], numbers[1], numbers[2], numbers[3]};
}

}
