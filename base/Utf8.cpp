/*
 * Decodes and encodes single UTF-8 characters. The decoder moves the caller's view forward on each
 * call, by a whole character when it is valid and by one byte when it is not, so a loop until the
 * text is empty comes to an end. The encoder picks one to four bytes by the character's size.
 */
#include "base/Utf8.h"

#include <bit>

std::optional<char32_t> takeCharacter(std::string_view& text)
{
    const auto first = static_cast<unsigned char>(text.front());
    const std::string_view rest = text.substr(1);
    // Set before the checks, so each failure below has consumed just the first byte.
    text = rest;
    if (first < 0x80)
        return first;

    // The lead byte says by its leading ones how many bytes the character has.
    const auto length = static_cast<std::size_t>(std::countl_one(first));
    if (length < 2 || length > 4 || rest.size() < length - 1)
        return std::nullopt;
    // Keeps the payload bits of the lead byte: the low four for a length of 3.
    char32_t character = first & (0x7fu >> length);
    for (const char next : rest.substr(0, length - 1)) {
        const auto byte = static_cast<unsigned char>(next);
        if ((byte & 0xc0u) != 0x80u)
            return std::nullopt;
        character = character << 6 | (byte & 0x3fu);
    }
    // Rejects characters written with more bytes than they need, such as 0xC0 0x80 for 0.
    constexpr char32_t smallestOfLength[] = {0, 0, 0x80, 0x800, 0x10000};
    const bool surrogate = character >= 0xd800 && character < 0xe000;
    if (character < smallestOfLength[length] || character > 0x10ffff || surrogate)
        return std::nullopt;
    text.remove_prefix(length - 1);
    return character;
}

void appendCharacter(std::string& text, char32_t character)
{
    if (character < 0x80) {
        text += static_cast<char>(character);
        return;
    }
    const int following = character < 0x800 ? 1 : character < 0x10000 ? 2 : 3;
    // With two following bytes the shift gives 0x1fe0, whose low byte is the lead 0xe0.
    const char32_t lead = 0xff00u >> (following + 1); // as many ones as there are bytes
    text += static_cast<char>((lead & 0xffu) | character >> (6 * following));
    for (int left = following - 1; left >= 0; --left)
        text += static_cast<char>(0x80u | (character >> (6 * left) & 0x3fu));
}
