#include "slot/engine/Expression.h"

#include <charconv>
#include <cmath>
#include <limits>

namespace {

constexpr int deepestNesting = 100;

class Parser {
public:
    explicit Parser(std::string_view text): text(text) {}

    double result(int& errorPosition)
    {
        const double value = sum();
        const bool good = !failed && next() == 0 && std::isfinite(value);
        errorPosition = good ? 0 : static_cast<int>(place) + 1;
        return good ? value : std::numeric_limits<double>::quiet_NaN();
    }

private:
    double sum()
    {
        double value = product();
        while (!failed) {
            if (take('+'))
                value += product();
            else if (take('-'))
                value -= product();
            else
                break;
        }
        return value;
    }

    double product()
    {
        double value = power();
        while (!failed) {
            if (take('*'))
                value *= power();
            else if (take('/'))
                value /= power();
            else if (take('%'))
                value = std::fmod(value, power());
            else
                break;
        }
        return value;
    }

    double power()
    {
        double value = signedValue();
        while (!failed && take('^'))
            value = std::pow(value, signedValue());
        return value;
    }

    double signedValue()
    {
        bool negative = false;
        while (next() == '-' || next() == '+')
            negative ^= text[place++] == '-';
        const double value = number();
        return negative ? -value : value;
    }

    double number()
    {
        if (take('(')) {
            if (++depth > deepestNesting)
                return fail();
            const double value = sum();
            depth--;
            return failed || take(')') ? value : fail();
        }
        double value = 0;
        const char first = next();
        if (first != '.' && (first < '0' || first > '9'))
            return fail();
        const auto read = std::from_chars(text.data() + place, text.data() + text.size(), value);
        if (read.ec != std::errc())
            return fail();
        place = read.ptr - text.data();
        return value;
    }

    double fail()
    {
        failed = true;
        return 0;
    }

    // The next character that is no blank; 0 at the end.
    char next()
    {
        while (place < text.size()
               && (text[place] == ' ' || (text[place] >= 9 && text[place] <= 13)))
            place++;
        return place < text.size() ? text[place] : '\0';
    }

    bool take(char wanted)
    {
        if (next() != wanted)
            return false;
        place++;
        return true;
    }

    std::string_view text;
    std::size_t place = 0;
    int depth = 0;
    bool failed = false;
};

}

double evaluateExpression(std::string_view text, int& errorPosition)
{
    return Parser(text).result(errorPosition);
}
