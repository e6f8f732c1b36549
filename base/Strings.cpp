/*
 * Splits, joins, trims, escapes and converts texts byte by byte, without consulting the locale.
 * Replacing is splitting at the target and joining with the replacement, so it takes its edge
 * cases from `tokenize`. Number reading strips blanks and a plus first and leaves the digits to
 * `std::from_chars`; `atoi` then narrows what `atoll` returns.
 */
#include "base/Strings.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <limits>

namespace {

bool isLower(char c) { return c >= 'a' && c <= 'z'; }
bool isUpper(char c) { return c >= 'A' && c <= 'Z'; }
bool isDigit(char c) { return c >= '0' && c <= '9'; }

bool staysInUrl(char c)
{
    return isLower(c) || isUpper(c) || isDigit(c) || c == '-' || c == '.' || c == '_' || c == '~';
}

// `std::from_chars` accepts neither leading blanks nor a plus, so both go here; a minus stays,
// because it reads that itself.
std::string_view withoutLeadingBlanks(std::string_view text)
{
    // A text of blanks alone gives `npos`, which `min` turns into the whole length.
    text.remove_prefix(std::min(text.find_first_not_of(" \t\n\v\f\r"), text.size()));
    if (text.starts_with('+'))
        text.remove_prefix(1);
    return text;
}

}

std::vector<std::string> tokenize(std::string_view text, std::string_view separator)
{
    std::vector<std::string> pieces;
    // An empty separator would match at 0 forever, so it counts as not found and the text stays
    // one piece.
    std::size_t match = separator.empty() ? text.npos : text.find(separator);
    while (match != text.npos) {
        pieces.emplace_back(text.substr(0, match));
        text.remove_prefix(match + separator.size());
        match = text.find(separator);
    }
    // What follows the last separator is a piece even when empty: "a,b," gives "a", "b" and "".
    pieces.emplace_back(text);
    return pieces;
}

std::string componentsJoinedByString(const std::vector<std::string>& components,
                                     std::string_view separator)
{
    std::string joined;
    for (const std::string& component : components) {
        // Compares addresses, not contents, so a later component equal to the first still gets its
        // separator.
        if (&component != &components.front())
            joined += separator;
        joined += component;
    }
    return joined;
}

std::string stringByReplacingOccurrencesOfString(std::string_view text, std::string_view target,
                                                 std::string_view replacement)
{
    return componentsJoinedByString(tokenize(text, target), replacement);
}

std::string_view trimmed(std::string_view text)
{
    constexpr std::string_view blanks = " \t\r\n";
    text.remove_prefix(std::min(text.find_first_not_of(blanks), text.size()));
    // When nothing is left, `npos + 1` wraps to 0 and the result is empty.
    return text.substr(0, text.find_last_not_of(blanks) + 1);
}

std::string toLower(std::string text)
{
    std::ranges::transform(text, text.begin(),
                           [](char c) { return isUpper(c) ? static_cast<char>(c + 32) : c; });
    return text;
}

std::string toUpper(std::string text)
{
    std::ranges::transform(text, text.begin(),
                           [](char c) { return isLower(c) ? static_cast<char>(c - 32) : c; });
    return text;
}

std::string url_encode(std::string_view text)
{
    std::string encoded;
    for (const char c : text) {
        if (staysInUrl(c)) {
            encoded += c;
            continue;
        }
        // A plain char may be negative, and its shifted value would then index before the digits.
        // Byte 0xC3 becomes "%C3".
        const auto byte = static_cast<unsigned char>(c);
        constexpr char digits[] = "0123456789ABCDEF";
        encoded += {'%', digits[byte >> 4], digits[byte & 15]};
    }
    return encoded;
}

std::string url_decode(std::string_view text)
{
    std::string decoded;
    while (!text.empty()) {
        unsigned char byte = 0;
        const std::string_view digits = text.substr(1, 2);
        const char* end = digits.data() + digits.size();
        // Both digits must be consumed: "%4G" stops after the 4, so its "%" is copied and the rest
        // is read as ordinary text.
        const bool escaped = text.front() == '%' && digits.size() == 2
            && std::from_chars(digits.data(), end, byte, 16).ptr == end;
        decoded += escaped ? static_cast<char>(byte) : text.front();
        text.remove_prefix(escaped ? 3 : 1);
    }
    return decoded;
}

std::string decimalText(double number, int decimals)
{
    // The longest double has 309 digits before its point.
    std::string text(static_cast<std::size_t>(decimals) + 320, '\0');
    const auto end = std::to_chars(text.data(), text.data() + text.size(), number,
                                   std::chars_format::fixed, decimals);
    text.resize(static_cast<std::size_t>(end.ptr - text.data()));
    return text;
}

double utils::atof(std::string_view text)
{
    text = withoutLeadingBlanks(text);
    double number = 0;
    const auto result = std::from_chars(text.data(), text.data() + text.size(), number);
    // `std::from_chars` also accepts "inf" and "nan"; these give 0, as does a number too large for
    // a double.
    return result.ec == std::errc() && std::isfinite(number) ? number : 0;
}

std::int64_t utils::atoll(std::string_view text)
{
    text = withoutLeadingBlanks(text);
    std::int64_t number = 0;
    const auto result = std::from_chars(text.data(), text.data() + text.size(), number);
    // On overflow `number` is left untouched, so the sign in the text decides which limit is
    // returned.
    if (result.ec == std::errc::result_out_of_range)
        return text.starts_with('-') ? std::numeric_limits<std::int64_t>::min()
                                     : std::numeric_limits<std::int64_t>::max();
    return number;
}

int utils::atoi(std::string_view text)
{
    // Reading in 64 bits first lets "3000000000" end at 2147483647.
    return static_cast<int>(std::clamp<std::int64_t>(atoll(text), std::numeric_limits<int>::min(),
                                                     std::numeric_limits<int>::max()));
}
