#pragma once

#include "stage/Counted.h"
#include "stage/Geometry.h"

#include <cstdint>
#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

namespace stage {

enum class PixelFormat { RGBA8888, RGB5A1, A8 };

// A decoded picture; rows from the top.
struct Image {
    int width = 0;
    int height = 0;
    std::vector<std::uint8_t> pixels; // RGBA, 4 bytes each, colours not premultiplied

    bool isEmpty() const { return pixels.empty(); }
    // PNG or JPEG, told by the content. Empty when the data is neither, cut off or too large.
    static Image decode(const std::string& data);
    // False when the file can't be written.
    bool writePng(const std::string& path) const;
};

// A GL object as the painter knows it. A name of another painter's context counts for nothing.
struct GlName {
    unsigned name = 0;
    unsigned painter = 0;
};

// A picture ready for drawing. Its pixels stay in memory, so that touch tests and a new GL
// context can use them. Sizes are pixels; in points through the view's content scale factor.
class Texture: public Counted {
public:
    bool init(Image image);
    // From raw bytes, colours not premultiplied; the content may be smaller than the pixels.
    bool init(const void* bytes, std::size_t length, PixelFormat format, int width, int height,
              Size contentSize);
    ~Texture() override;

    int getPixelWidth() const { return image.width; }
    int getPixelHeight() const { return image.height; }
    Size getContentSizeInPixels() const { return contentPixels; }
    Size getContentSize() const; // in points
    const Image& getImage() const { return image; }
    // Replaces a part of the picture, (x, y) being its top left pixel; what lies outside is left
    // out. The painter takes the changed rows over before it draws with them again.
    void write(const Image& part, int x, int y);
    // The opacity of one pixel, 0 outside; rows from the top.
    std::uint8_t alphaAt(int x, int y) const;
    const std::string& getPath() const { return path; }

private:
    friend class Textures;
    friend class Painter;
    Image image;
    Size contentPixels;
    std::string path;
    // The painter's own notes: its copy of the picture, and the rows that it hasn't taken yet.
    mutable GlName gl;
    mutable int changedTop = 0;
    mutable int changedBottom = 0;
};

// Every picture file once: the same file gives the same texture.
class Textures {
public:
    // By packaged name or full path; null when it can't be loaded.
    Texture* get(const std::string& file);
    // Only when it is there already.
    Texture* find(const std::string& file) const;
    void drop(const std::string& file);
    void dropUnused();
    int getLargestSize() const { return largestSize; }
    void setLargestSize(int pixels) { largestSize = pixels; }

    // One opaque white pixel, for blocks of colour.
    Texture* getWhite();

private:
    std::unordered_map<std::string, Ref<Texture>> byPath;
    Ref<Texture> white;
    int largestSize = 4096;
};

Textures& textures();

}
