#include "stage/text/TextLines.h"

#include "base/Utf8.h"

#include <algorithm>

namespace stage {

namespace {

bool isSpace(char32_t character)
{
    return character == ' ' || character == '\t' || character == 0x3000;
}

// Chinese and Japanese are written without spaces: a line may end after any character of theirs.
bool isWrittenWithoutSpaces(char32_t character)
{
    return (character >= 0x2e80 && character < 0xa000)
        || (character >= 0xf900 && character < 0xfb00)
        || (character >= 0xff00 && character < 0xff66) || character >= 0x20000;
}

// Closing marks and small letters that no line starts with.
bool staysWithPrevious(char32_t character)
{
    static constexpr std::u32string_view marks
        = U"!),.:;?]}、。〉》」』】〕’”…ー々ぁぃぅぇぉっゃゅょァィゥェォッャュョ！），．：；？］｝";
    return marks.find(character) != marks.npos;
}

bool mayBreakBetween(char32_t before, char32_t after)
{
    if (isSpace(before))
        return !isSpace(after);
    return (isWrittenWithoutSpaces(before) || isWrittenWithoutSpaces(after)) && !isSpace(after)
        && !staysWithPrevious(after);
}

}

void TextLines::set(const std::string& text, Font& font)
{
    characters.clear();
    glyphs.clear();
    pens.clear();
    float pen = 0;
    char32_t previous = 0;
    std::string_view rest = text;
    while (!rest.empty()) {
        const auto character = takeCharacter(rest);
        if (!character)
            continue;
        const Glyph* glyph = *character == '\n' ? nullptr : font.find(*character);
        if (!glyph && (*character == 0xa0 || *character == '\t' || *character == 0x3000))
            glyph = font.find(' ');
        if (glyph && previous)
            pen += font.getKerning(previous, *character);
        characters += *character;
        glyphs.push_back(glyph);
        pens.push_back(pen);
        if (glyph)
            pen += glyph->advance;
        previous = glyph ? *character : 0;
    }
    pens.push_back(pen);
}

void TextLines::endLine(int first, int end)
{
    lines.push_back({first, end, pens[end] - pens[first]});
    widest = std::max(widest, lines.back().width);
}

void TextLines::breakBy(const Rules& rules)
{
    lines.clear();
    widest = 0;
    const int count = static_cast<int>(characters.size());
    int first = 0;
    int breakAt = 0; // the last place where the line may end; none while it is the line's start
    for (int i = 0; i < count; ++i) {
        if (characters[i] == '\n') {
            endLine(first, i);
            first = breakAt = i + 1;
            continue;
        }
        if (rules.width <= 0)
            continue;
        if (i > first && mayBreakBetween(characters[i - 1], characters[i]))
            breakAt = i;
        // A blank may stand over the edge: it is dropped with the break.
        const bool tooWide = !isSpace(characters[i]) && pens[i + 1] - pens[first] > rules.width;
        if (!tooWide || i == first)
            continue;
        if (breakAt == first && !rules.splitsWords)
            continue;
        const int next = breakAt > first ? breakAt : i;
        int end = next;
        while (end > first && isSpace(characters[end - 1]))
            --end;
        endLine(first, end);
        first = breakAt = next;
        i = next - 1; // what moved to the new line is measured again
    }
    endLine(first, count);
}

}
