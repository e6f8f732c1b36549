/*
 * Turns keys into texts through a map that the first look-up fills from the strings file of the
 * device's language. Later look-ups use the map as it stands, so a change of language shows only
 * after a purge. A key with no text, or an empty one, comes back unchanged.
 */
#include "ui/text/LocalizedString.h"

#include "base/Strings.h"
#include "stage/device/Files.h"
#include "stage/device/Language.h"

namespace {

constexpr const char* englishTexts = "Localized_en";

// Empty means not loaded: while no file yields an entry, each look-up tries again.
std::map<std::string, std::string> texts;

std::string fileOfDeviceLanguage()
{
    using enum stage::Language;
    switch (stage::getDeviceLanguage()) {
    case Chinese: return "Localized_zh";
    case French: return "Localized_fr";
    case Italian: return "Localized_it";
    case German: return "Localized_ge";
    case Spanish: return "Localized_sp";
    case Russian: return "Localized_ru";
    case Korean: return "Localized_ko";
    case Japanese: return "Localized_jp";
    case Hungarian: return "Localized_hu";
    case English:
    case Dutch:
    case Other: break;
    }
    return englishTexts;
}

std::string_view withoutLeading(std::string_view text, std::string_view characters)
{
    // If all characters are to go, the search gives npos, which substr would reject; the size
    // gives an empty view.
    return text.substr(std::min(text.find_first_not_of(characters), text.size()));
}

std::string_view withoutTrailing(std::string_view text, std::string_view characters)
{
    // If all characters are to go, npos + 1 wraps to 0 and nothing is left.
    return text.substr(0, text.find_last_not_of(characters) + 1);
}

}

std::map<std::string, std::string> readStrings(std::string_view file)
{
    std::map<std::string, std::string> found;
    for (const std::string& line : tokenize(file, "\n")) {
        const std::size_t equals = line.find('=');
        if (equals == line.npos)
            continue;
        const std::string_view whole = line;
        // With "=" at 0, equals - 1 would wrap and make the whole line the key.
        std::string_view key = trimmed(whole.substr(0, equals == 0 ? 0 : equals - 1));
        key = withoutTrailing(withoutLeading(key, "\""), "\"");
        std::string_view text = withoutLeading(trimmed(whole.substr(equals + 1)), "\"");
        // The semicolon goes first because it hides the quote: Hi"; becomes Hi" and then Hi.
        text = withoutTrailing(withoutTrailing(text, ";"), "\"");
        found.try_emplace(std::string(key),
                          stringByReplacingOccurrencesOfString(text, "\\n", "\n"));
    }
    return found;
}

std::string LocalizedString(const std::string& key)
{
    if (texts.empty()) {
        std::string path = stage::files().getFullPath(fileOfDeviceLanguage());
        if (path.empty())
            path = stage::files().getFullPath(englishTexts);
        if (!path.empty())
            texts = readStrings(stage::files().read(path));
    }
    const auto found = texts.find(key);
    return found == texts.end() || found->second.empty() ? key : found->second;
}

void purgeLocalizedStringCache() { texts.clear(); }
