#pragma once

#include <optional>
#include <string>
#include <string_view>

// Takes the first character off a text that is not empty. Bytes that are no UTF-8 go one by one
// and give nothing, so a caller sees every character of a damaged text that is still whole.
std::optional<char32_t> takeCharacter(std::string_view& text);

void appendCharacter(std::string& text, char32_t character);
