/*
 * Reads and writes property lists in XML. Reader walks the parsed elements recursively and keeps
 * one flag, refused, that any depth or character problem sets and that discards the result at the
 * end. Writer walks a map the same way and appends elements to one text. Both follow the same rule
 * for characters: Writer leaves out those that Reader would refuse.
 */
#include "base/PropertyList.h"

#include "base/Strings.h"
#include "base/Utf8.h"

#include <cstring>
#include <pugixml.hpp>

namespace propertylist {
namespace {

// Zero isn't allowed either; Reader relies on that, as it puts 0 in the place of broken UTF-8.
bool isAllowedInXml(char32_t character)
{
    return character == '\t' || character == '\n' || character == '\r'
        || (character >= 0x20 && character != 0xfffe && character != 0xffff);
}

// Reads the elements of a parsed document. Once something is wrong the whole list counts for
// nothing: half a tuning file or half a player record does more harm than none.
class Reader {
public:
    Value root(std::string_view xml)
    {
        pugi::xml_document document;
        // Normally pugixml drops text that is only white space. This option keeps it where it is
        // the sole content, so that a string of one space survives.
        const unsigned options = pugi::parse_default | pugi::parse_ws_pcdata_single;
        if (!document.load_buffer(xml.data(), xml.size(), options))
            return {};
        Value value = read(document.child("plist").first_child(), 0);
        // The flag may have been set deep inside, after outer containers had already taken in
        // values, so it is asked once more at the end.
        return refused ? Value() : value;
    }

private:
    // Never reset, so each document needs a Reader of its own.
    bool refused = false;

    // None for an element that stands for no value.
    Value read(const pugi::xml_node& element, int depth)
    {
        refused = refused || depth > deepestNesting;
        if (refused)
            return {};
        const std::string_view kind = element.name();
        if (kind == "dict")
            return readMap(element, depth);
        if (kind == "array")
            return readList(element, depth);
        if (kind == "string")
            return readText(element);
        if (kind == "integer")
            return readInteger(element);
        if (kind == "real")
            return utils::atof(readText(element));
        if (kind == "true" || kind == "false")
            return kind == "true";
        if (kind == "date")
            return dateFromText(readText(element));
        // Unknown elements end up here, and so do comments, whose name is empty; the containers
        // leave them out.
        return {};
    }

    // Keys and values are siblings in turn. A key is remembered until the next element that isn't
    // one uses it up. Of two keys in a row the second counts, a value without a key is skipped,
    // and a repeated key keeps its last value.
    Value readMap(const pugi::xml_node& element, int depth)
    {
        ValueMap map;
        pugi::xml_node key;
        for (const pugi::xml_node& child : element.children()) {
            // A comment between a key and its value mustn't use up the key.
            if (child.type() != pugi::node_element)
                continue;
            if (std::strcmp(child.name(), "key") == 0) {
                key = child;
                continue;
            }
            Value value = key ? read(child, depth + 1) : Value();
            if (!value.isNone())
                map.insert_or_assign(readText(key), std::move(value));
            key = {};
        }
        return map;
    }

    Value readList(const pugi::xml_node& element, int depth)
    {
        ValueList list;
        for (const pugi::xml_node& child : element.children()) {
            Value value = read(child, depth + 1);
            if (!value.isNone())
                list.push_back(std::move(value));
        }
        return list;
    }

    Value readInteger(const pugi::xml_node& element)
    {
        const std::int64_t number = utils::atoll(readText(element));
        // If the number survives the way through int it becomes an Integer, otherwise an Int64: 5
        // is small, 3'000'000'000 isn't.
        const int small = static_cast<int>(number);
        return small == number ? Value(small) : Value(number);
    }

    // A comment can split a text into several pieces.
    std::string readText(const pugi::xml_node& element)
    {
        std::string text;
        for (const pugi::xml_node& piece : element.children())
            text += piece.value();
        // takeCharacter() must stay to the left of the "or": it shortens the rest, and behind a
        // flag that is already set it would be skipped and the loop would never end.
        for (std::string_view rest = text; !rest.empty();)
            refused = !isAllowedInXml(takeCharacter(rest).value_or(0)) || refused;
        return text;
    }
};

class Writer {
public:
    std::string text;

    void writeMap(const ValueMap& map)
    {
        text += "<dict>\n";
        for (const auto* entry : entriesInOrder(map)) {
            if (!hasElement(entry->second))
                continue;
            writeText("key", entry->first);
            writeValue(entry->second);
        }
        text += "</dict>\n";
    }

private:
    // Kinds that have no element in a property list. writeMap() asks first, because a key must not
    // be written without its value.
    static bool hasElement(const Value& value)
    {
        switch (value.kind()) {
        case Value::Kind::None:
        case Value::Kind::Byte:
        case Value::Kind::Unsigned:
        case Value::Kind::IntMap: return false;
        default: return true;
        }
    }

    void writeValue(const Value& value)
    {
        switch (value.kind()) {
        case Value::Kind::Integer:
        case Value::Kind::Int64: return writeText("integer", value.asString());
        case Value::Kind::Float:
        case Value::Kind::Double: return writeText("real", value.asString());
        case Value::Kind::Date: return writeText("date", value.asString());
        case Value::Kind::String: return writeText("string", value.asString());
        case Value::Kind::Boolean: text += value.asBool() ? "<true/>\n" : "<false/>\n"; return;
        case Value::Kind::List: return writeList(value.asList());
        case Value::Kind::Map: return writeMap(value.asMap());
        default: return;
        }
    }

    void writeList(const ValueList& list)
    {
        text += "<array>\n";
        // Values without an element write nothing here, so those after them move up in the list.
        for (const Value& value : list)
            writeValue(value);
        text += "</array>\n";
    }

    void writeText(std::string_view element, std::string_view content)
    {
        ((text += '<') += element) += '>';
        while (!content.empty()) {
            // takeCharacter() cuts one character off the front, and the difference in length tells
            // how many bytes it had: from 5 down to 3 means two. Dropping a character that isn't
            // allowed keeps the rest of the list readable.
            const std::string_view from = content;
            const auto character = takeCharacter(content);
            if (character && isAllowedInXml(*character))
                writeCharacter(from.substr(0, from.size() - content.size()));
        }
        ((text += "</") += element) += ">\n";
    }

    void writeCharacter(std::string_view character)
    {
        // One byte is enough to decide: in UTF-8 every byte of a longer character is above the
        // ASCII range.
        switch (character.front()) {
        case '&': text += "&amp;"; break;
        case '<': text += "&lt;"; break;
        case '>': text += "&gt;"; break;
        // A bare one would be read back as a line feed.
        case '\r': text += "&#13;"; break;
        default: text += character;
        }
    }
};

}

ValueMap parse(std::string_view xml) { return std::move(Reader().root(xml).editMap()); }

// Tells an empty dictionary at the root, which counts as a map, from a text that was refused.
bool holdsMap(std::string_view xml) { return Reader().root(xml).kind() == Value::Kind::Map; }

std::string write(const ValueMap& root)
{
    Writer writer;
    // The head is in place before writeMap() appends to the same text; the closing tag follows
    // after it.
    writer.text = "<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n"
                  "<!DOCTYPE plist PUBLIC \"-//Apple//DTD PLIST 1.0//EN\" "
                  "\"http://www.apple.com/DTDs/PropertyList-1.0.dtd\">\n"
                  "<plist version=\"1.0\">\n";
    writer.writeMap(root);
    return writer.text + "</plist>\n";
}

}
