#include "base/Strings.h"

#include <algorithm>
#include <charconv>

namespace {

bool isLower(char c) { return c >= 'a' && c <= 'z'; }
bool isUpper(char c) { return c >= 'A' && c <= 'Z'; }
bool isDigit(char c) { return c >= '0' && c <= '9'; }

bool staysInUrl(char c)
{
    return isLower(c) || isUpper(c) || isDigit(c) || c == '-' || c == '.' || c == '_' || c == '~';
}

}

std::vector<std::string> tokenize(std::string_view text, std::string_view separator)
{
    std::vector<std::string> pieces;
    std::size_t match = separator.empty() ? text.npos : text.find(separator);
    while (match != text.npos) {
        pieces.emplace_back(text.substr(0, match));
        text.remove_prefix(match + separator.size());
        match = text.find(separator);
    }
    pieces.emplace_back(text);
    return pieces;
}

std::string componentsJoinedByString(const std::vector<std::string>& components,
                                     std::string_view separator)
{
    std::string joined;
    for (const std::string& component : components) {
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
        const bool escaped = text.front() == '%' && digits.size() == 2
            && std::from_chars(digits.data(), end, byte, 16).ptr == end;
        decoded += escaped ? static_cast<char>(byte) : text.front();
        text.remove_prefix(escaped ? 3 : 1);
    }
    return decoded;
}
