/*
 * Calculates an arithmetic expression while reading it, without building a tree. `Parser` has a
 * method for each rank of operators, and each calls the next tighter one: `sum`, `product`,
 * `power`, `signedValue`, `number`, which returns to `sum` inside parentheses. They share the
 * reading place and a failure flag; once that is set, the loops stop and the place stays at the
 * fault. `result` then turns the place into the error position.
 */
#include "slot/engine/Expression.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <limits>
#include <numbers>

namespace {

// Parentheses and functions recurse, so this bounds the use of the call stack.
constexpr int deepestNesting = 100;

struct Constant {
    std::string_view name;
    double value;
};
constexpr Constant constants[] = {{"e", std::numbers::e}, {"pi", std::numbers::pi}};

using Function = double (*)(double);
struct NamedFunction {
    std::string_view name;
    Function function;
};

// Works with logarithms of factorials, as the factorials themselves overflow a double from 171!
// on. For 5 over 2 it is exp(ln 120 - ln 2 - ln 6) = 10, and rounding removes the error of the
// logarithms. The condition is negated so that not-a-number fails it too.
double choose(double all, double taken)
{
    if (!(taken >= 0 && all >= taken))
        return std::numeric_limits<double>::quiet_NaN();
    return std::round(
        std::exp(std::lgamma(all + 1) - std::lgamma(taken + 1) - std::lgamma(all - taken + 1)));
}

// `fac` drops the fraction first: fac(4.7) is 24. Not-a-number from any of these makes `result`
// report an error.
constexpr NamedFunction functions[] = {
    {"abs", [](double x) { return std::abs(x); }},
    {"acos", [](double x) { return std::acos(x); }},
    {"asin", [](double x) { return std::asin(x); }},
    {"atan", [](double x) { return std::atan(x); }},
    {"ceil", [](double x) { return std::ceil(x); }},
    {"cos", [](double x) { return std::cos(x); }},
    {"cosh", [](double x) { return std::cosh(x); }},
    {"exp", [](double x) { return std::exp(x); }},
    {"fac", [](double x) { return x < 0 ? NAN : std::round(std::tgamma(std::floor(x) + 1)); }},
    {"floor", [](double x) { return std::floor(x); }},
    {"ln", [](double x) { return std::log(x); }},
    {"log", [](double x) { return std::log10(x); }},
    {"log10", [](double x) { return std::log10(x); }},
    {"sin", [](double x) { return std::sin(x); }},
    {"sinh", [](double x) { return std::sinh(x); }},
    {"sqrt", [](double x) { return std::sqrt(x); }},
    {"tan", [](double x) { return std::tan(x); }},
    {"tanh", [](double x) { return std::tanh(x); }},
};

using PairFunction = double (*)(double, double);
struct NamedPairFunction {
    std::string_view name;
    PairFunction function;
};
// `npr` multiplies the combinations by the orders of those taken: npr(5,2) is 10 * 2! = 20.
constexpr NamedPairFunction pairFunctions[] = {
    {"atan2", [](double y, double x) { return std::atan2(y, x); }},
    {"ncr", choose},
    {"npr", [](double all, double taken) { return choose(all, taken) * std::tgamma(taken + 1); }},
    {"pow", [](double base, double exponent) { return std::pow(base, exponent); }},
};

template<class Row, std::size_t count>
const Row* named(const Row (&table)[count], std::string_view name)
{
    const auto* found = std::ranges::find(table, name, &Row::name);
    return found == std::end(table) ? nullptr : found;
}

// Small letters only, so a macro name in capitals that was left unexpanded is an error, not a
// constant or function.
bool isLetter(char c) { return c >= 'a' && c <= 'z'; }
bool isDigit(char c) { return c >= '0' && c <= '9'; }

class Parser {
public:
    explicit Parser(std::string_view text): text(text) {}

    double result(int& errorPosition)
    {
        const double value = sum();
        // The whole text must be used up: "2 3" fails at position 3. A value that isn't finite is
        // found only at the end, so "1/0" reports 4, one past the last character.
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

    // Goes from left to right, so 2^3^2 is 64, not 512. The exponent may have a sign: 2^-1 is 0.5.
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
        // Each minus flips the sign, so --3 is 3. `next` has already moved the place onto the
        // sign.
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
            // After a failure nothing more is taken, which keeps the place at the first fault.
            return failed || take(')') ? value : fail();
        }
        double value = 0;
        const char first = next();
        if (isLetter(first))
            return nameValue();
        if (first != '.' && !isDigit(first))
            return fail();
        // Reads an exponent too: 1e3 is 1000. A lone point or a number too large for a double
        // fails.
        const auto read = std::from_chars(text.data() + place, text.data() + text.size(), value);
        if (read.ec != std::errc())
            return fail();
        place = read.ptr - text.data();
        return value;
    }

    // A constant; a function of the next number, in parentheses or not; or one of two numbers.
    double nameValue()
    {
        const std::size_t start = place;
        while (place < text.size() && (isLetter(text[place]) || isDigit(text[place])))
            place++;
        const std::string_view name = text.substr(start, place - start);
        if (const Constant* constant = named(constants, name))
            return constant->value;
        if (++depth > deepestNesting)
            return fail();
        double value = 0;
        if (const NamedFunction* single = named(functions, name)) {
            // The argument is a signed value, which binds tighter than any operator: sqrt 16+9 is
            // 13. It may be another function, as in sqrt sqrt 16, hence the depth count above.
            value = single->function(signedValue());
        } else if (const NamedPairFunction* pair = named(pairFunctions, name)) {
            const double first = take('(') ? sum() : fail();
            const double second = !failed && take(',') ? sum() : fail();
            value = !failed && take(')') ? pair->function(first, second) : fail();
        } else {
            // Goes back so that the error points at the start of the unknown name: position 3 in
            // "2*foo".
            place = start;
            return fail();
        }
        depth--;
        return value;
    }

    // The 0 only lets the callers finish their arithmetic; the flag makes `result` discard it.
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
