#pragma once

#include <string>

namespace stage {

// Whatever shows a text that can be set: all labels, and nodes made of several.
class TextHolder {
public:
    virtual ~TextHolder() = default;
    virtual void setString(const std::string& text) = 0;
    virtual const std::string& getString() const = 0;
};

enum class TextAlign { Left, Center, Right };
enum class TextVAlign { Top, Center, Bottom };

}
