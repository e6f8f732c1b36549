/*
 * Copies a text piece by piece and replaces each printf-like place with a value of the right kind.
 * readPlace parses what follows a percent sign, the take lambda finds the value, and written
 * formats it. Values are held as variants and checked by kind, so a wrong place in a translation
 * leaves text standing instead of reading a wrong argument.
 */
#include "ui/text/FillText.h"

#include <algorithm>
#include <optional>
#include <string_view>
#include <utility>
#include <vector>

namespace {

constexpr std::size_t widest = 64; // characters; wider is a slip of the translator's

// What stands after a percent sign.
struct Place {
    std::size_t length = 0; // of the whole, the percent sign included
    std::size_t position = 0; // from 1; 0: the next value of its kind
    bool zeros = false;
    bool left = false;
    bool plus = false;
    std::size_t width = 0;
    bool wantsNumber = false;
};

// Moves `at` past all digits and returns 0 if there are none. Stopping at 1000 keeps a long row of
// digits from overflowing.
std::size_t takeNumber(std::string_view text, std::size_t& at)
{
    std::size_t number = 0;
    for (; at < text.size() && text[at] >= '0' && text[at] <= '9'; ++at)
        number = std::min<std::size_t>(number * 10 + (text[at] - '0'), 1000);
    return number;
}

// A blank is no flag here: "100% discount" is not a place for a number.
std::optional<Place> readPlace(std::string_view text)
{
    Place place;
    std::size_t at = 1;
    std::size_t afterNumber = at;
    // A number is a position only if "$" follows; otherwise `at` stays at 1 and the digits are
    // read again as flags and width. So "%2$d" asks for value 2, while "%05d" gives the zero flag
    // and width 5.
    const std::size_t position = takeNumber(text, afterNumber);
    if (position > 0 && text.substr(afterNumber, 1) == "$") {
        place.position = position;
        at = afterNumber + 1;
    }
    for (; at < text.size(); ++at) {
        if (text[at] == '0')
            place.zeros = true;
        else if (text[at] == '-')
            place.left = true;
        else if (text[at] == '+')
            place.plus = true;
        else
            break;
    }
    place.width = std::min(takeNumber(text, at), widest);
    // Length modifiers as in "%lld" mean nothing here, since every number is held in 64 bits.
    while (at < text.size() && (text[at] == 'l' || text[at] == 'h'))
        ++at;
    const std::string_view kind = text.substr(at, 1);
    place.wantsNumber = kind == "d" || kind == "i";
    place.length = at + 1;
    return place.wantsNumber || kind == "s" ? std::optional(place) : std::nullopt;
}

std::string written(const TextValue& value, const Place& place)
{
    std::string text = value.text() ? *value.text() : std::to_string(*value.number());
    if (place.plus && value.number() && *value.number() >= 0)
        text.insert(0, 1, '+');
    const std::size_t missing = place.width > text.size() ? place.width - text.size() : 0;
    if (place.left)
        return text + std::string(missing, ' ');
    if (!place.zeros || !place.wantsNumber)
        return std::string(missing, ' ') + text;
    // Zeros go behind the sign: -42 in "%05d" becomes "-0042".
    const std::size_t signs = text[0] == '-' || text[0] == '+';
    return text.insert(signs, missing, '0');
}

}

std::string fillText(const std::string& text, std::initializer_list<TextValue> values)
{
    std::vector<const TextValue*> left;
    for (const TextValue& value : values)
        left.push_back(&value);

    // A numbered place reads the full list and uses nothing up. Others take the first unused value
    // of their kind, so "%d %s" works with the text given before the number; a taken entry becomes
    // null and no longer fits.
    const auto take = [&](const Place& place) -> const TextValue* {
        const auto fits = [&](const TextValue* value) {
            return value && (value->number() != nullptr) == place.wantsNumber;
        };
        if (place.position > 0) {
            const TextValue* value
                = place.position <= values.size() ? values.begin() + place.position - 1 : nullptr;
            return fits(value) ? value : nullptr;
        }
        const auto next = std::ranges::find_if(left, fits);
        return next == left.end() ? nullptr : std::exchange(*next, nullptr);
    };

    std::string filled;
    for (std::string_view rest = text; !rest.empty();) {
        const std::size_t plain = std::min(rest.find('%'), rest.size());
        filled += rest.substr(0, plain);
        rest.remove_prefix(plain);
        if (rest.empty())
            break;
        const std::optional<Place> place = readPlace(rest);
        const TextValue* value = place ? take(*place) : nullptr;
        // Without a value only the percent sign is passed, and the rest of the place follows as
        // plain text. "%%" passes both signs, so "%%d" ends as "%d" and takes no value.
        const std::size_t length = value ? place->length : rest.starts_with("%%") ? 2 : 1;
        filled += value ? written(*value, *place) : "%";
        rest.remove_prefix(length);
    }
    return filled;
}
