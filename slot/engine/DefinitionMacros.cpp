/*
 * Expands the macros of a machine's definition by walking its tree of values and rewriting it in
 * place. `replaceDefines` turns the defines into one outer scope, adds the built-in macros and
 * hands the value to an `Expander`. A text that is a macro's name or call takes the macro's value,
 * whatever its kind; in other texts, names are replaced as text. A call with parameters lays a
 * scope of its expanded arguments over the others while the macro's value is expanded, and a
 * built-in then computes its result from that. Depth and work are counted across the whole run,
 * and passing either limit throws.
 */
#include "slot/engine/DefinitionMacros.h"

#include "base/Strings.h"
#include "slot/engine/Expression.h"

#include <cstdint>
#include <cstdio>
#include <deque>
#include <functional>
#include <map>
#include <stdexcept>

namespace {

// Far more than any machine needs, and still done in a moment.
constexpr int deepestExpansion = 200;
// The depth limit alone doesn't stop growth in width: thirty macros, each a list that names the
// one before twice, stay within 200 levels yet would expand the first one 2^29 times.
constexpr std::int64_t mostWork = 5'000'000;

// Arguments are stored this way too, with a value only, so a parameter is looked up and expanded
// like a macro without parameters.
struct Definition {
    Value value;
    std::vector<std::string> parameters;
    // What a built-in macro makes of its expanded value.
    std::function<Value(const Value&)> body;
};

using Scope = std::map<std::string, Definition>;

// An expression that can't be read is printed and yields not-a-number; the expansion goes on
// instead of throwing.
Value calculated(const Value& expression)
{
    const std::string text = expression.asString();
    int errorPosition = 0;
    const double result = evaluateExpression(text, errorPosition);
    if (errorPosition != 0)
        std::printf("Error in NUM expression \"%s\" at pos %d\n", text.c_str(), errorPosition);
    return result;
}

Value joined(const Value& arguments)
{
    const ValueList& list = arguments.asList();
    return list[0].asString() + list[1].asString();
}

const Value& elementAt(const ValueList& elements, int index)
{
    const int count = static_cast<int>(elements.size());
    if (index < 0 || index >= count) {
        std::printf("Index %d out of bounds (%d) in GET expression\n", index, count);
        throw std::out_of_range("GET finds no element of that index");
    }
    return elements[index];
}

const Value& elementUnder(const ValueMap& elements, const std::string& key)
{
    const auto found = elements.find(key);
    if (found == elements.end())
        throw std::out_of_range("GET finds no key \"" + key + "\"");
    return found->second;
}

Value picked(const Value& arguments)
{
    const Value& container = arguments.asList()[0];
    const Value& key = arguments.asList()[1];
    switch (container.kind()) {
    case Value::Kind::Map: return elementUnder(container.asMap(), key.asString());
    case Value::Kind::List: return elementAt(container.asList(), key.asInt());
    case Value::Kind::String: {
        const auto pieces = tokenize(container.asString(), ",");
        // Commas split a call before its arguments are expanded, so a comma list reaches GET
        // through a macro: with LIST = 10,20,30, GET(LIST,1) gives the text 20. The list built
        // here is a temporary that lasts until the element is copied into the result.
        return elementAt({pieces.begin(), pieces.end()}, key.asInt());
    }
    default: return {};
    }
}

// Each built-in has its own parameter names as its value, so expanding that value yields the
// expanded arguments for the body. The names begin with an underscore, which `nameLength` takes
// for no name, so they are replaced only where they are the whole text.
void addBuiltInDefines(Scope& scope)
{
    scope["NUM"] = {"_NUM_PARAM_", {"_NUM_PARAM_"}, calculated};
    scope["CONCAT"] = {ValueList{"_CONCAT_PARAM_1_", "_CONCAT_PARAM_2_"},
                       {"_CONCAT_PARAM_1_", "_CONCAT_PARAM_2_"},
                       joined};
    scope["GET"]
        = {ValueList{"_GET_PARAM_1_", "_GET_PARAM_2_"}, {"_GET_PARAM_1_", "_GET_PARAM_2_"}, picked};
}

// What a copy costs: the length of its texts, and as much as a short text for every value.
std::int64_t sizeOf(const Value& value)
{
    // A map that holds "xyz" under the key "a" costs 20 + 1 + (20 + 3) = 44.
    std::int64_t size = 20;
    if (value.kind() == Value::Kind::String)
        size += static_cast<std::int64_t>(value.asString().size());
    for (const Value& element : value.asList())
        size += sizeOf(element);
    for (const auto& [key, element] : value.asMap())
        size += static_cast<std::int64_t>(key.size()) + sizeOf(element);
    return size;
}

bool isLetter(char c) { return (c >= 'A' && c <= 'Z') || (c >= 'a' && c <= 'z'); }
bool isNamePart(char c) { return isLetter(c) || (c >= '0' && c <= '9') || c == '_' || c == '.'; }

// The length of the name that starts here, bare or in braces; 0 when none does.
std::size_t nameLength(const std::string& text, std::size_t start)
{
    const std::size_t first = text[start] == '{' ? start + 1 : start;
    if (first >= text.size() || !isLetter(text[first]))
        return 0;
    std::size_t end = first + 1;
    while (end < text.size() && isNamePart(text[end]))
        end++;
    if (first == start)
        return end - start;
    // The braces count as part of the name: "{BET}" has length 5 and matches only a macro whose
    // key is written with them. Without the closing brace this is no name, and the bare BET after
    // it is tried next.
    return end < text.size() && text[end] == '}' ? end + 1 - start : 0;
}

class Expander {
public:
    explicit Expander(Scope outer) { scopes.push_back(std::move(outer)); }

    void expand(Value& value)
    {
        spend(1);
        // Nested maps and lists use up levels too, not just macros.
        if (++depth > deepestExpansion)
            throw std::out_of_range("a macro expands to itself");
        switch (value.kind()) {
        case Value::Kind::Map: expandMap(value.editMap()); break;
        case Value::Kind::List:
            for (Value& element : value.editList())
                expand(element);
            break;
        case Value::Kind::String: expandText(value); break;
        default: break;
        }
        depth--;
    }

private:
    void expandMap(ValueMap& map)
    {
        // Keys are changed only after the loop, since erasing and inserting would disturb the
        // iteration. A renamed element replaces one that already stands under the new key.
        std::map<std::string, std::string> renamed;
        for (auto& [key, element] : map) {
            if (key == "Define")
                continue;
            Value name = key;
            expand(name);
            if (name.asString() != key)
                renamed[key] = name.asString();
            expand(element);
        }
        for (const auto& [from, to] : renamed) {
            Value element = std::move(map[from]);
            map.erase(from);
            map[to] = std::move(element);
        }
    }

    void expandText(Value& value)
    {
        const std::string text = value.asString();
        spend(text.size());
        std::string name;
        std::vector<std::string> arguments;
        splitNameAndParameters(text, name, arguments);
        // The innermost scope comes first, so a parameter hides an outer macro of the same name.
        for (auto scope = scopes.rbegin(); scope != scopes.rend(); ++scope) {
            const auto found = scope->find(name);
            if (found != scope->end())
                return call(found->second, arguments, value);
        }
        substitute(text, value);
    }

    void call(const Definition& macro, const std::vector<std::string>& arguments, Value& value)
    {
        // Paid before the copy is made, so that a huge value is refused rather than built.
        spend(sizeOf(macro.value));
        value = macro.value;
        if (macro.parameters.empty()) {
            expand(value);
        } else if (macro.parameters.size() == arguments.size()) {
            Scope inner;
            // Arguments are expanded before the new scope is pushed, so a name in them means what
            // it means to the caller, even if this macro has a parameter of that name.
            for (std::size_t i = 0; i < arguments.size(); i++) {
                Value argument = arguments[i];
                expand(argument);
                inner[macro.parameters[i]].value = std::move(argument);
            }
            // While this scope is on the stack, macros called from the value see these parameters
            // as well.
            scopes.push_back(std::move(inner));
            expand(value);
            scopes.pop_back();
        }
        // Only built-ins have a body. Its result is not expanded again here.
        if (macro.body)
            value = macro.body(value);
    }

    // Names inside a text that is no call itself.
    void substitute(std::string text, Value& value)
    {
        bool found = false;
        // Each scope gets one pass, from the innermost outwards. With x = 3 and BET = 5, "x*BET"
        // becomes "3*BET" and then "3*5". Inserted text is not scanned again in the same pass, and
        // gets no parentheses: with BET = 2+3, "BET*2" becomes "2+3*2".
        for (auto scope = scopes.rbegin(); scope != scopes.rend(); ++scope) {
            spend(text.size());
            std::string result;
            for (std::size_t i = 0; i < text.size();) {
                const std::size_t length = nameLength(text, i);
                const auto macro = length > 0 ? scope->find(text.substr(i, length)) : scope->end();
                if (macro != scope->end()) {
                    spend(sizeOf(macro->second.value));
                    result += macro->second.value.asString();
                    found = true;
                } else {
                    // An unknown name is copied whole, so BET is not replaced inside MYBET.
                    result.append(text, i, std::max<std::size_t>(length, 1));
                }
                i += std::max<std::size_t>(length, 1);
            }
            text = std::move(result);
        }
        if (found)
            value = std::move(text);
    }

    void spend(std::int64_t work)
    {
        spent += work;
        if (spent > mostWork)
            throw std::out_of_range("the macros expand without end");
    }

    // The innermost is the last. Growing must not move those that a call is looking at.
    std::deque<Scope> scopes;
    int depth = 0;
    std::int64_t spent = 0;
};

}

void replaceDefines(Value& value, const ValueMap& defines)
{
    Scope outer;
    for (const auto& [key, macro] : defines) {
        Definition definition;
        std::string name;
        splitNameAndParameters(key, name, definition.parameters);
        definition.value = macro;
        outer[name] = std::move(definition);
    }
    // Added last, so a define named NUM, CONCAT or GET gives way to the built-in.
    addBuiltInDefines(outer);
    Expander(std::move(outer)).expand(value);
}

void splitNameAndParameters(const std::string& text, std::string& name,
                            std::vector<std::string>& parameters)
{
    const std::size_t open = text.find('(');
    name = text.substr(0, open);
    if (open == std::string::npos)
        return;
    const std::size_t close = text.rfind(')');
    // Without a closing parenthesis after the opening one, the parameters run to the end of the
    // text.
    const std::size_t end = close == std::string::npos || close < open ? text.size() : close;
    int depth = 0;
    std::string piece;
    for (std::size_t i = open + 1; i < end; i++) {
        if (text[i] == ',' && depth == 0) {
            parameters.push_back(std::move(piece));
            piece.clear();
            continue;
        }
        depth += text[i] == '(' ? 1 : text[i] == ')' ? -1 : 0;
        piece += text[i];
    }
    // An empty last piece is no parameter, so "F()" has none, while "F(,a)" has two, the first
    // empty. Blanks are kept.
    if (!piece.empty())
        parameters.push_back(std::move(piece));
}
