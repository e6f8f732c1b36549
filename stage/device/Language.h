#pragma once

#include <string>

namespace stage {

enum class Language {
    English,
    Chinese,
    French,
    Italian,
    German,
    Spanish,
    Dutch,
    Russian,
    Korean,
    Japanese,
    Hungarian,
    Other
};

// Of the device. Whoever runs the stage tells it by a locale's name such as "fr", "de_AT" or
// "ja-JP"; until then it is English.
void setDeviceLanguage(const std::string& locale);
Language getDeviceLanguage();

}
