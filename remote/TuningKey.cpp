/*
 * Reads tuning values according to the type of their key, and makes texts of them. Each key enters
 * itself in a table, through which keys of different types can be handled alike. The base value
 * and the campaign's are read by the same steps but kept apart, and the text comes from the one in
 * force. The templates are defined here, so a new type of key needs its own line at the end, or it
 * won't link.
 */
#include "remote/TuningKey.h"

#include "base/Formats.h"

#include <type_traits>

namespace {

std::string shown(std::int64_t amount) { return formatNum(amount); }

template<class Whole>
std::string shown(const std::vector<Whole>& amounts, std::size_t piece)
{
    return piece < amounts.size() ? shown(amounts[piece]) : "";
}

// Amounts and plain texts can be shown; dates, switches, factors by status and nested values have
// no text.
template<class Type>
std::string valueAsString(const Type&, std::size_t)
{
    return {};
}
// These overloads win over the template only for their exact type: a bool goes to the template and
// gives "", not "1".
std::string valueAsString(int amount, std::size_t) { return shown(amount); }
std::string valueAsString(float amount, std::size_t) { return shown(Value(amount).asInt64()); }
std::string valueAsString(const std::string& text, std::size_t) { return text; }
std::string valueAsString(const std::vector<int>& amounts, std::size_t piece)
{
    return shown(amounts, piece);
}
std::string valueAsString(const std::vector<std::int64_t>& amounts, std::size_t piece)
{
    return shown(amounts, piece);
}

template<class Type>
void raiseToZero(Type&)
{
}
template<class Number>
requires std::is_arithmetic_v<Number>
void raiseToZero(Number& number)
{
    // A bool counts as arithmetic as well, and passes through unchanged.
    if (!(number > 0)) // also when it is none
        number = 0;
}
template<class Number>
requires std::is_arithmetic_v<Number>
void raiseToZero(std::vector<Number>& numbers)
{
    // Pieces keep their places: 5, -3, 7 becomes 5, 0, 7.
    for (Number& number : numbers)
        raiseToZero(number);
}

template<class Type>
void take(const TuningKey& key, const ValueMap& values, const std::string& form, Type& value)
{
    // mayBeNegative has to be set before the reading; a value already taken isn't looked at again.
    if (map_get(values, form, value) && !key.mayBeNegative)
        raiseToZero(value);
}

}

TuningKey::TuningKey(std::vector<TuningKey*>& table, const char* name): name(name)
{
    // The table keeps a bare pointer, so the key must live as long as the table is used. The
    // derived part isn't built yet at this point.
    table.push_back(this);
}

template<class Type>
bool Tuned<Type>::mayBeBlank() const
{
    // A list of texts isn't among these: like the numbers, it may not be blank.
    constexpr bool isNested = std::is_same_v<Type, ValueList> || std::is_same_v<Type, ValueMap>;
    return isNested || std::is_same_v<Type, std::string>;
}

template<class Type>
void Tuned<Type>::readBase(const ValueMap& values, const std::string& form)
{
    take(*this, values, form, base);
}

template<class Type>
void Tuned<Type>::readCampaign(const ValueMap& values, const std::string& form)
{
    take(*this, values, form, campaign);
}

template<class Type>
std::string Tuned<Type>::text(std::size_t piece) const
{
    return valueAsString(inForce(), piece);
}

template class Tuned<bool>;
template class Tuned<int>;
template class Tuned<std::int64_t>;
template class Tuned<float>;
template class Tuned<double>;
template class Tuned<std::string>;
template class Tuned<std::vector<int>>;
template class Tuned<std::vector<std::int64_t>>;
template class Tuned<std::vector<float>>;
template class Tuned<std::vector<std::string>>;
template class Tuned<ValueList>;
template class Tuned<ValueMap>;
