#pragma once

#include <map>
#include <string>

// "a=1&b=2", in the order of the keys. Nothing is escaped: the services take the values as they
// are.
inline std::string queryText(const std::map<std::string, std::string>& params)
{
    std::string text;
    for (const auto& [key, value] : params)
        text += (text.empty() ? "" : "&") + key + "=" + value;
    return text;
}
