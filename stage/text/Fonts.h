#pragma once

#include "stage/Counted.h"
#include "stage/Geometry.h"

#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

namespace stage {

class Texture;

// One character of a font: its part of a texture and how it sits on the line, all in pixels;
// offsets from the pen's place at the top of the line, y downwards.
struct Glyph {
    Rect rect; // from the texture's top left
    int page = 0;
    Vec2 offset;
    float advance = 0;
};

// Characters drawn from textures: a ".fnt" file, or a font file at one size.
class Font: public Counted {
public:
    // Null when the font doesn't define the character.
    virtual const Glyph* find(char32_t character) = 0;
    virtual float getKerning(char32_t before, char32_t after) const = 0;
    virtual Texture* getPage(int page) const = 0;
    bool defines(char32_t character) { return find(character) != nullptr; }
    float getLineHeight() const { return lineHeight; } // pixels
    float getBaseline() const { return baseline; } // pixels below the line's top
    float getSize() const { return size; } // pixels that a font file was asked for, 0 if drawn

protected:
    float size = 0;
    float lineHeight = 0;
    float baseline = 0;
};

// Fonts by file and, for font files, by size.
class Fonts {
public:
    Fonts();
    ~Fonts();
    // Null when it can't be loaded.
    Font* getBitmapFont(const std::string& file);
    // An unknown font gives the packaged standard one; a character that it lacks comes from the
    // packaged fallback font.
    Font* getSystemFont(const std::string& file, float sizeInPixels);
    // The same font out of focus, for soft shadows; itself for a radius of 0.
    Font* getBlurredFont(Font* sharp, float radiusInPixels);
    void dropUnused();
    // By a ".fnt" file, or the picture of its letters.
    void drop(const std::string& path);

private:
    Font* openSystemFont(const std::string& file, float sizeInPixels, bool bolder);

    struct Library;
    std::unique_ptr<Library> library;
    std::unordered_map<std::string, Ref<Font>> byName;
};

Fonts& fonts();

// The code points of a text; broken bytes are skipped.
std::u32string decodeUtf8(const std::string& text);
std::string encodeUtf8(const std::u32string& text);

}
