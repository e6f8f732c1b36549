/*
 * Reads a font description line by line and answers lookups of glyphs and kerning from it.
 * BitmapFont::read picks a reader by a line's first word; the readers pull pairs from Line and
 * fill one Description, skipping keys they don't know. init checks the result and then finds the
 * picture.
 */
#include "stage/text/BitmapFont.h"

#include "base/Log.h"
#include "stage/device/Files.h"
#include "stage/drawing/Texture.h"

#include <charconv>
#include <cmath>

namespace stage {

namespace {

constexpr float largestNumber = 1 << 16; // beyond any sheet or advance

// One line: a word, then key=value pairs. Values in double quotes may hold blanks.
class Line {
public:
    // word is declared before rest, so it is taken in the body, when rest already holds the text.
    explicit Line(std::string_view text): rest(text) { word = takeUntil(" \t\r"); }

    std::string_view getWord() const { return word; }

    // False at the line's end.
    bool next(std::string_view& key, std::string_view& value)
    {
        rest.remove_prefix(std::min(rest.find_first_not_of(" \t\r"), rest.size()));
        if (rest.empty())
            return false;
        // A key without an equals sign comes back with an empty value. A stray equals sign gives
        // an empty key but is used up, so a loop over next() comes to an end.
        key = takeUntil("= \t\r");
        value = {};
        if (rest.empty() || rest.front() != '=')
            return true;
        rest.remove_prefix(1);
        if (!rest.empty() && rest.front() == '"') {
            rest.remove_prefix(1);
            value = takeUntil("\"");
            // The closing quote may be absent; the value then ran to the line's end and nothing is
            // left to remove.
            rest.remove_prefix(std::min<std::size_t>(1, rest.size()));
        } else {
            value = takeUntil(" \t\r");
        }
        return true;
    }

private:
    std::string_view takeUntil(std::string_view ends)
    {
        const std::string_view taken = rest.substr(0, rest.find_first_of(ends));
        rest.remove_prefix(taken.size());
        return taken;
    }

    std::string_view word;
    std::string_view rest;
};

float numberOf(std::string_view text)
{
    double number = 0;
    // from_chars leaves the 0 when it finds no number, and stops at the first character that
    // doesn't fit: "12px" gives 12.
    std::from_chars(text.data(), text.data() + text.size(), number);
    // Infinity and not-a-number fail this comparison as well and become 0.
    return std::abs(number) <= largestNumber ? static_cast<float>(number) : 0;
}

std::uint32_t wholeNumberOf(std::string_view text)
{
    std::uint32_t number = 0;
    // An unsigned type takes no minus sign, so "-1" gives 0, as does a number too large for 32
    // bits.
    std::from_chars(text.data(), text.data() + text.size(), number);
    return number;
}

void readCharacter(Line& line, BitmapFont::Description& font)
{
    char32_t character = 0;
    Glyph glyph;
    std::string_view key;
    std::string_view value;
    while (line.next(key, value)) {
        if (key == "id")
            character = wholeNumberOf(value);
        else if (key == "x")
            glyph.rect.origin.x = numberOf(value);
        else if (key == "y")
            glyph.rect.origin.y = numberOf(value);
        else if (key == "width")
            glyph.rect.size.width = numberOf(value);
        else if (key == "height")
            glyph.rect.size.height = numberOf(value);
        else if (key == "xoffset")
            glyph.offset.x = numberOf(value);
        else if (key == "yoffset")
            glyph.offset.y = numberOf(value);
        else if (key == "xadvance") {
            // An advance marks a character as delivered, and readCount adds those announced: 3
            // announced and 2 read leave 1. The tally is signed, so the lines may come in either
            // order.
            glyph.advance = numberOf(value);
            --font.missing;
        }
    }
    // 0 stands for a line without a usable id. A later line with the same id replaces the earlier
    // one.
    if (character)
        font.glyphs[character] = glyph;
}

void readCount(Line& line, BitmapFont::Description& font)
{
    std::string_view key;
    std::string_view value;
    while (line.next(key, value))
        if (key == "count")
            font.missing += wholeNumberOf(value);
}

void readKerning(Line& line, BitmapFont::Description& font)
{
    char32_t first = 0;
    char32_t second = 0;
    float amount = 0;
    std::string_view key;
    std::string_view value;
    while (line.next(key, value)) {
        if (key == "first")
            first = wholeNumberOf(value);
        else if (key == "second")
            second = wholeNumberOf(value);
        else if (key == "amount")
            amount = numberOf(value);
    }
    // A pair without an amount needs no entry, since getKerning gives 0 for what it doesn't find.
    if (amount != 0)
        font.kerning[BitmapFont::pairOf(first, second)] = amount;
}

void readCommon(Line& line, BitmapFont::Description& font)
{
    std::string_view key;
    std::string_view value;
    while (line.next(key, value)) {
        if (key == "lineHeight")
            font.lineHeight = numberOf(value);
        else if (key == "base")
            font.baseline = numberOf(value);
    }
}

void readPage(Line& line, BitmapFont::Description& font)
{
    std::string_view key;
    std::string_view value;
    // The first picture named is kept, and getPage returns it whatever page is asked for.
    while (line.next(key, value))
        if (key == "file" && font.picture.empty())
            font.picture = value;
}

}

BitmapFont::Description BitmapFont::read(std::string_view text)
{
    Description font;
    while (!text.empty()) {
        const std::size_t end = std::min(text.find('\n'), text.size());
        Line line(text.substr(0, end));
        // One more than the line takes the newline too; the last line may lack it, hence the
        // limit.
        text.remove_prefix(std::min(end + 1, text.size()));
        if (line.getWord() == "char")
            readCharacter(line, font);
        else if (line.getWord() == "chars")
            readCount(line, font);
        else if (line.getWord() == "kerning")
            readKerning(line, font);
        else if (line.getWord() == "common")
            readCommon(line, font);
        else if (line.getWord() == "page")
            readPage(line, font);
    }
    return font;
}

bool BitmapFont::init(const std::string& file)
{
    const std::string path = files().getFullPath(file);
    if (path.empty())
        return false; // the files have said so
    // Description owns its strings, so nothing in it points into the file's text afterwards.
    description = read(files().read(path));
    if (description.glyphs.empty() || description.picture.empty() || description.lineHeight <= 0) {
        logLine("font: \"" + file + "\" is damaged");
        return false;
    }
    // The picture lies beside the file, whatever folder the file names. One that many fonts share
    // comes with the app.
    const std::string name = description.picture.substr(description.picture.rfind('/') + 1);
    const std::string beside = path.substr(0, path.rfind('/') + 1) + name;
    picture = textures().get(files().exists(beside) ? beside : name);
    lineHeight = description.lineHeight;
    baseline = description.baseline;
    return static_cast<bool>(picture);
}

const Glyph* BitmapFont::find(char32_t character)
{
    // Nothing but init changes the map, so the pointer returned stays good until then or until the
    // font goes.
    const auto found = description.glyphs.find(character);
    return found == description.glyphs.end() ? nullptr : &found->second;
}

float BitmapFont::getKerning(char32_t before, char32_t after) const
{
    if (description.kerning.empty())
        return 0;
    const auto found = description.kerning.find(pairOf(before, after));
    return found == description.kerning.end() ? 0 : found->second;
}

}
