/*
 * Hands out fonts from one cache, byName, whose keys differ by kind: the file for a bitmap font,
 * file and size for a system font, the sharp font's address and the radius for a blurred one.
 * System and blurred fonts are given the same atlas, and the sizes of one file share its opened
 * FontFile. The cache holds a reference to each font until dropUnused or drop lets it go.
 */
#include "stage/text/Fonts.h"

#include "base/Log.h"
#include "base/Utf8.h"
#include "stage/Stage.h"
#include "stage/device/Files.h"
#include "stage/device/Language.h"
#include "stage/text/BitmapFont.h"
#include "stage/text/BlurredFont.h"
#include "stage/text/FontFile.h"
#include "stage/text/GlyphAtlas.h"
#include "stage/text/SystemFont.h"

#include <ft2build.h>
#include FT_FREETYPE_H

#include <algorithm>
#include <cmath>

namespace stage {

namespace {

constexpr const char* standardFile = "RobotoCondensed-Bold.ttf";
constexpr const char* fallbackFile = "Fallback.ttf";
// Many letters have a Chinese and a Japanese shape.
constexpr const char* japaneseFile = "ipaexg.ttf";
constexpr float smallestSize = 4;
constexpr float largestSize = 400; // larger texts are drawn from characters of this size
constexpr std::size_t manyFonts = 100; // a window that is resized asks for ever new sizes
constexpr float sizeSteps = 4; // in one pixel, so that nearly equal sizes share their pictures

}

struct Fonts::Library {
    Library()
    {
        FT_Library made = nullptr;
        FT_Init_FreeType(&made);
        freeType = {made, FT_Done_FreeType};
    }

    // Null when the file is missing or no font; that is told once.
    std::shared_ptr<FontFile> open(const std::string& name)
    {
        // The entry is made before the file is opened, so a failure is remembered as null and the
        // next call neither reads nor logs again.
        const auto [known, isNew] = files.try_emplace(name);
        if (isNew) {
            const std::string path = stage::files().getFullPath(name);
            if (path.empty())
                return nullptr;
            known->second = FontFile::open(freeType, stage::files().read(path));
            if (!known->second)
                logLine("font: \"" + name + "\" is damaged");
        }
        return known->second;
    }

    std::shared_ptr<FT_LibraryRec_> freeType;
    Ref<GlyphAtlas> atlas{new GlyphAtlas};
    std::unordered_map<std::string, std::shared_ptr<FontFile>> files;
};

Fonts::Fonts(): library(std::make_unique<Library>()) {}

Fonts::~Fonts() = default;

Font* Fonts::getBitmapFont(const std::string& file)
{
    const auto known = byName.find(file);
    if (known != byName.end())
        return known->second.get();
    Font* font = create<BitmapFont>(file);
    if (font)
        byName[file] = font;
    return font;
}

Font* Fonts::getSystemFont(const std::string& file, float sizeInPixels)
{
    return openSystemFont(file, sizeInPixels, false);
}

// Finds or makes the font for a file, a size and a weight, and links it to the font that stands in
// for characters it lacks.
Font* Fonts::openSystemFont(const std::string& file, float sizeInPixels, bool bolder)
{
    // Clamping can't mend a NaN, and rounding one has no defined result. Infinity takes this way
    // too and gives the smallest size.
    const float clamped = std::isfinite(sizeInPixels)
        ? std::clamp(sizeInPixels, smallestSize, largestSize)
        : smallestSize;
    // 20.1 pixels are 80 steps and share the font of 20 pixels; 20.2 are 81 steps and get one of
    // 20.25.
    const long steps = std::lround(clamped * sizeSteps);
    const std::string key = file + (bolder ? "+" : "@") + std::to_string(steps);
    const auto known = byName.find(key);
    if (known != byName.end())
        return known->second.get();

    // A font that falls back to the standard file is still stored under the name asked for, so the
    // next call finds it at once.
    std::shared_ptr<FontFile> opened = library->open(file);
    if (!opened && file != fallbackFile)
        opened = library->open(standardFile);
    if (!opened)
        return nullptr;
    const float size = static_cast<float>(steps) / sizeSteps;
    SystemFont::Substitute substitute;
    // The chain ends at the fallback font, which gets no substitute. On a Japanese device it runs
    // from the file to the Japanese font and then to the fallback; elsewhere straight to the
    // fallback.
    if (file != fallbackFile) {
        const bool asksJapanese = getDeviceLanguage() == Language::Japanese && file != japaneseFile;
        const char* const next = asksJapanese ? japaneseFile : fallbackFile;
        substitute = [this, next, size](bool bold) { return openSystemFont(next, size, bold); };
    }
    // Done before the new font exists, so the sweep can't take it. Its file is kept too, as opened
    // is a second holder besides the map.
    if (byName.size() > manyFonts)
        dropUnused();
    auto* const font = create<SystemFont>(opened, size, bolder, library->atlas.get(), substitute);
    if (file == japaneseFile)
        font->borrowSigns(); // its own are as wide as its letters
    byName[key] = font;
    return font;
}

Font* Fonts::getBlurredFont(Font* sharp, float radiusInPixels)
{
    // A radius below half a pixel rounds to 0 and gives the sharp font itself; one above 32 counts
    // as 32.
    const int radius = static_cast<int>(std::clamp(std::round(radiusInPixels), 0.0f, 32.0f));
    if (!sharp || radius == 0)
        return sharp;
    // The address can stand for the font because a blurred font holds a reference to its sharp
    // one, so no other font gets that address meanwhile.
    const std::string key
        = std::to_string(reinterpret_cast<std::uintptr_t>(sharp)) + '~' + std::to_string(radius);
    Ref<Font>& font = byName[key];
    if (!font)
        font = create<BlurredFont>(sharp, radius, library->atlas.get());
    return font.get();
}

// A count of 1 means that only the cache still holds the font.
void Fonts::dropUnused()
{
    // A font may be the last holder of another one, so this goes on until nothing more goes.
    while (
        std::erase_if(byName, [](const auto& entry) { return entry.second->holderCount() == 1; }))
        continue;
    // Comes after the fonts, as those that went may have released their files. Remembered failures
    // have a count of 0 and go as well, so they are tried again.
    std::erase_if(library->files, [](const auto& entry) { return entry.second.use_count() <= 1; });
}

void Fonts::drop(const std::string& path)
{
    // Only the cache lets go here: whoever holds such a font keeps it, and the next request loads
    // it anew.
    std::erase_if(byName, [&path](const auto& entry) {
        const Texture* letters = entry.second->getPage(0);
        return entry.first == path || (letters && letters->getPath() == path);
    });
}

Fonts& fonts() { return *Stage::current().fontsPart; }

std::u32string decodeUtf8(const std::string& text)
{
    std::u32string characters;
    std::string_view rest = text;
    // Relies on takeCharacter shortening rest even when it returns nothing.
    while (!rest.empty())
        if (const auto character = takeCharacter(rest))
            characters += *character;
    return characters;
}

std::string encodeUtf8(const std::u32string& text)
{
    std::string bytes;
    for (const char32_t character : text)
        appendCharacter(bytes, character);
    return bytes;
}

}
