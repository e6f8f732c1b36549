/*
 * Checks how text is cut into lines and measured, with a font whose widths are simple enough to
 * reckon by hand. Text is first set with a font, which fixes the characters and their places, and
 * then broken by rules; only then are lines and widths read. The tests of UTF-8 cover the decoding
 * and encoding that the line tests use for their own results.
 */
#include "stage/text/TextLines.h"

#include <gtest/gtest.h>

namespace stage { namespace {

// Every character is 10 pixels wide; "AV" stand 3 pixels closer.
class PlainFont: public Font {
public:
    const Glyph* find(char32_t character) override { return character < ' ' ? nullptr : &glyph; }
    float getKerning(char32_t before, char32_t after) const override
    {
        return before == 'A' && after == 'V' ? -3.0f : 0.0f;
    }
    Texture* getPage(int) const override { return nullptr; }

private:
    Glyph glyph{{}, 0, {}, 10};
};

std::vector<std::string> linesOf(const std::string& text, TextLines::Rules rules)
{
    const Ref<Font> font(new PlainFont);
    TextLines lines;
    lines.set(text, *font);
    lines.breakBy(rules);
    std::vector<std::string> found;
    for (const TextLines::Line& line : lines.getLines())
        found.push_back(
            encodeUtf8(lines.getCharacters().substr(line.first, line.end - line.first)));
    return found;
}

struct BreakCase {
    const char* text;
    TextLines::Rules rules;
    std::vector<std::string> lines;
};

class TextBreaks: public testing::TestWithParam<BreakCase> {};

TEST_P(TextBreaks, PutEveryWordOnTheLineWhereItFits)
{
    EXPECT_EQ(linesOf(GetParam().text, GetParam().rules), GetParam().lines);
}

// At 10 pixels a character, "one two" takes exactly 70 and still fits a limit of 70, while "
// three" would not. With the second rule set, a word that is too long is cut every seven
// characters; without it, the word stays whole and sticks out. A limit of 0 breaks nothing.
INSTANTIATE_TEST_SUITE_P(
    Texts, TextBreaks,
    testing::Values(
        BreakCase{"", {100}, {""}}, BreakCase{"one two three", {0}, {"one two three"}},
        BreakCase{"one two three", {70}, {"one two", "three"}},
        // The blank that the line ends with needs no room.
        BreakCase{"one two   three", {70}, {"one two", "three"}},
        BreakCase{"one\n\ntwo\n", {70}, {"one", "", "two", ""}},
        BreakCase{"to incomprehensible", {70, true}, {"to", "incompr", "ehensib", "le"}},
        BreakCase{"to incomprehensible", {70, false}, {"to", "incomprehensible"}},
        BreakCase{"\xd0\x94\xd0\xb0 \xd0\xbd\xd0\xb5\xd1\x82",
                  {30, false},
                  {"\xd0\x94\xd0\xb0", "\xd0\xbd\xd0\xb5\xd1\x82"}},
        // Chinese has no spaces, but a full stop never starts a line.
        BreakCase{
            "\u5e78\u8fd0\u8f6c\u76d8\u3002", {40, false}, {"\u5e78\u8fd0\u8f6c", "\u76d8\u3002"}},
        BreakCase{"ab", {1, true}, {"a", "b"}}));

TEST(TextLines, BlanksAtTheEndCountBecauseDisplaysFillTheirWidthWithThem)
{
    const Ref<Font> font(new PlainFont);
    TextLines lines;
    lines.set("12  ", *font);
    lines.breakBy({});
    EXPECT_EQ(lines.getWidth(), 40);
}

TEST(TextLines, PairsStandAsCloseAsTheFontSays)
{
    const Ref<Font> font(new PlainFont);
    TextLines lines;
    lines.set("AVA", *font);
    lines.breakBy({});
    // V starts at 10 - 3 = 7. The pair "VA" has no kerning, so the last A starts at 17 and ends at
    // 27.
    EXPECT_EQ(lines.getPen(1), 7);
    EXPECT_EQ(lines.getWidth(), 27);
}

TEST(Utf8, BrokenBytesAreLeftOut)
{
    // The byte ff never occurs in UTF-8, and e5 b9 begins a character of three bytes that z cuts
    // short. The z itself must survive.
    EXPECT_EQ(decodeUtf8("a\xff\xe5\xb9z"), U"az");
    const std::string text = "a\u00e9\u5e78\U0001f600";
    EXPECT_EQ(encodeUtf8(decodeUtf8(text)), text);
}

}}
