#pragma once

#include <concepts>
#include <cstdint>
#include <initializer_list>
#include <string>
#include <variant>

// A number or a text that stands in a translated sentence.
class TextValue {
public:
    template<std::integral T>
    TextValue(T number): held(static_cast<std::int64_t>(number))
    {
    }
    TextValue(std::string text): held(std::move(text)) {}
    TextValue(const char* text): held(std::string(text)) {}

    const std::int64_t* number() const { return std::get_if<std::int64_t>(&held); }
    const std::string* text() const { return std::get_if<std::string>(&held); }

private:
    std::variant<std::int64_t, std::string> held;
};

// Puts values into a translated text, whatever its translator wrote: each "%d" or "%i" takes the
// next number and each "%s" the next text; "%2$d" asks for the second value of all. A width and
// "0", "-" or "+" before it count as in printf. "%%" is a percent sign. Everything else stays as
// it is written: a percent sign before any other letter, and places that no value is left for.
std::string fillText(const std::string& text, std::initializer_list<TextValue> values);
