#pragma once

#include <map>
#include <string>
#include <string_view>

// The text of a key in the device's language, or the key itself when there is none. A language
// without its file gets the English texts. Texts with places for numbers or names go through
// `fillText`, never through printf.
std::string LocalizedString(const std::string& key);

// Forgets the texts: the next look-up reads the file of the device's language.
void purgeLocalizedStringCache();

// The texts of a strings file by their keys: lines of the form
//     "KEY" = "The text\nin two lines";
// The last character before "=" always goes, whatever it is. The first entry of a key holds.
std::map<std::string, std::string> readStrings(std::string_view file);
