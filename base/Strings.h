#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

// Texts are bytes here: UTF-8 passes through, and a separator of several bytes is one separator.

// The pieces between the separators, one more than there are separators: empty pieces stay, and
// an empty text is one empty piece.
std::vector<std::string> tokenize(std::string_view text, std::string_view separator);
std::string componentsJoinedByString(const std::vector<std::string>& components,
                                     std::string_view separator);
std::string stringByReplacingOccurrencesOfString(std::string_view text, std::string_view target,
                                                 std::string_view replacement);
// Without the blanks, tabs and line ends around it.
std::string_view trimmed(std::string_view text);

// Only A to Z and a to z change, whatever the device's language.
std::string toLower(std::string text);
std::string toUpper(std::string text);

// Escapes everything but ASCII letters, digits and "-._~".
std::string url_encode(std::string_view text);
// A "%" without two hexadecimal digits after it stays as it is, and so does "+".
std::string url_decode(std::string_view text);

// A number in plain digits with so many decimals, and a point before them whatever the device's
// language.
std::string decimalText(double number, int decimals);

// The number that a text starts with, after blanks and a sign; 0 when there is none. The nearest
// number that fits when it is a whole number and too large.
namespace utils {
double atof(std::string_view text);
std::int64_t atoll(std::string_view text);
int atoi(std::string_view text);
}
