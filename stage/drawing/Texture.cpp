/*
 * Turns PNG, JPEG or raw bytes into RGBA pixels in memory and keeps one texture for each file
 * path. A file asked for goes from its full path through the cache to decoding, and is stored only
 * if it passes both the limits on decoding and the cache's own limit on the longer side. Decoders
 * and raw input give the same layout, 4 bytes a pixel without gaps between rows, which edits,
 * opacity tests and PNG writing count on. An edit changes memory only and widens a range of rows
 * for the painter to take over.
 */
#include "stage/drawing/Texture.h"

#include "base/Log.h"
#include "stage/Stage.h"
#include "stage/device/Files.h"
#include "stage/device/View.h"
#include "stage/drawing/Painter.h"

#include <algorithm>
#include <png.h>
#include <turbojpeg.h>

namespace stage {
namespace {

// Larger pictures are no picture of ours: whoever made them wants the memory.
constexpr int largestSide = 8192;
// 33,554,432 pixels, or 128 MiB at 4 bytes each: 8192 by 4096 just passes, 8192 by 8192 passes the
// side limit but fails here.
constexpr std::size_t mostPixels = 32u << 20;

// Takes 64-bit sides, so that a PNG header's unsigned sizes fit without turning negative. The
// sides are checked before their product is used.
bool isReasonable(std::int64_t width, std::int64_t height)
{
    return width > 0 && height > 0 && width <= largestSide && height <= largestSide
        && static_cast<std::size_t>(width * height) <= mostPixels;
}

Image emptyImage(int width, int height)
{
    // One side is widened before multiplying, so that the product isn't worked out in int. The
    // pixels start as transparent black.
    return {width, height, std::vector<std::uint8_t>(static_cast<std::size_t>(width) * height * 4)};
}

Image decodePng(const std::string& data)
{
    png_image png = {};
    // libpng wants the version set and the rest zero before it reads the header.
    png.version = PNG_IMAGE_VERSION;
    if (!png_image_begin_read_from_memory(&png, data.data(), data.size()))
        return {};
    Image image;
    // Only the header has been read by now, so an oversized picture is refused before memory is
    // taken for it.
    if (isReasonable(png.width, png.height)) {
        image = emptyImage(static_cast<int>(png.width), static_cast<int>(png.height));
        // Set after the header is read, which fills in the file's own format; this asks for a
        // conversion to 8-bit RGBA.
        png.format = PNG_FORMAT_RGBA;
        if (!png_image_finish_read(&png, nullptr, image.pixels.data(), 0, nullptr))
            image = {};
    }
    // Also needed when the size was refused, since the reading begun above still holds memory
    // then.
    png_image_free(&png);
    return image;
}

Image decodeJpeg(const std::string& data)
{
    const std::unique_ptr<void, int (*)(void*)> decoder(tjInitDecompress(), tjDestroy);
    const auto* bytes = reinterpret_cast<const unsigned char*>(data.data());
    int width = 0;
    int height = 0;
    int subsampling = 0;
    int colorSpace = 0;
    if (!decoder
        || tjDecompressHeader3(decoder.get(), bytes, data.size(), &width, &height, &subsampling,
                               &colorSpace)
            != 0
        || !isReasonable(width, height))
        return {};
    Image image = emptyImage(width, height);
    // The 0 after the width is the row pitch and means rows without gaps. TJFLAG_LIMITSCANS makes
    // the call fail on a progressive JPEG with an unreasonable number of scans.
    const int failed = tjDecompress2(decoder.get(), bytes, data.size(), image.pixels.data(), width,
                                     0, height, TJPF_RGBA, TJFLAG_LIMITSCANS);
    return failed ? Image() : image;
}

void readPixel(const std::uint8_t* from, PixelFormat format, std::uint8_t* rgba)
{
    // Repeats the upper bits in the lower ones, so that the full range is reached: 31 gives 248 |
    // 7 = 255, 16 gives 128 | 4 = 132 and 0 stays 0.
    const auto widen
        = [](int fiveBits) { return static_cast<std::uint8_t>(fiveBits << 3 | fiveBits >> 2); };
    if (format == PixelFormat::RGBA8888) {
        std::copy_n(from, 4, rgba);
    } else if (format == PixelFormat::A8) {
        // Opacity alone becomes white with that opacity.
        std::fill_n(rgba, 3, 255);
        rgba[3] = *from;
    } else {
        // Two bytes, the low one first: 5 bits each of red, green and blue from the top, then 1
        // bit of opacity. The bytes 01 F8 make 0xF801, which is opaque red.
        const int bits = from[0] | from[1] << 8;
        rgba[0] = widen(bits >> 11 & 31);
        rgba[1] = widen(bits >> 6 & 31);
        rgba[2] = widen(bits >> 1 & 31);
        rgba[3] = bits & 1 ? 255 : 0;
    }
}

}

Image Image::decode(const std::string& data)
{
    if (data.starts_with("\x89PNG"))
        return decodePng(data);
    if (data.starts_with("\xff\xd8"))
        return decodeJpeg(data);
    return {};
}

bool Image::writePng(const std::string& path) const
{
    png_image png = {};
    png.version = PNG_IMAGE_VERSION;
    png.width = static_cast<png_uint_32>(width);
    png.height = static_cast<png_uint_32>(height);
    png.format = PNG_FORMAT_RGBA;
    return !isEmpty()
        && png_image_write_to_file(&png, path.c_str(), 0, pixels.data(), 0, nullptr) != 0;
}

bool Texture::init(Image content)
{
    if (content.isEmpty())
        return false;
    // The sizes below come from the member, because content has been moved from.
    image = std::move(content);
    contentPixels = {static_cast<float>(image.width), static_cast<float>(image.height)};
    return true;
}

bool Texture::init(const void* bytes, std::size_t length, PixelFormat format, int width, int height,
                   Size contentSize)
{
    const std::size_t pixelBytes = format == PixelFormat::RGBA8888 ? 4
        : format == PixelFormat::RGB5A1                            ? 2
                                                                   : 1;
    // The sides are checked first, so the product is of sound numbers. 100 by 50 pixels of RGB5A1
    // need at least 10,000 bytes; bytes beyond that are ignored.
    if (!bytes || !isReasonable(width, height)
        || length < static_cast<std::size_t>(width) * height * pixelBytes)
        return false;
    image = emptyImage(width, height);
    const auto* from = static_cast<const std::uint8_t*>(bytes);
    for (std::size_t at = 0; at < image.pixels.size(); at += 4, from += pixelBytes)
        readPixel(from, format, &image.pixels[at]);
    contentPixels = contentSize;
    return true;
}

Texture::~Texture() { Painter::forget(gl); }

Size Texture::getContentSize() const { return contentPixels / view().getContentScaleFactor(); }

void Texture::write(const Image& part, int x, int y)
{
    const int left = std::max(x, 0);
    const int right = std::min(x + part.width, image.width);
    const int top = std::max(y, 0);
    const int bottom = std::min(y + part.height, image.height);
    // Nothing overlaps, so no rows are marked as changed.
    if (left >= right || top >= bottom)
        return;
    // A part 10 pixels wide written at x = -3 fills columns 0 to 6, and left - x = 3 skips the
    // first three pixels of each of its rows.
    for (int row = top; row < bottom; ++row)
        std::copy_n(&part.pixels[(std::size_t(row - y) * part.width + left - x) * 4],
                    (right - left) * 4, &image.pixels[(std::size_t(row) * image.width + left) * 4]);
    // The range runs from changedTop up to but not including changedBottom, and is empty when they
    // are equal. Rows 2 to 5 and then 10 to 12 become 2 to 12, the untouched rows between
    // included.
    changedTop = changedTop < changedBottom ? std::min(changedTop, top) : top;
    changedBottom = std::max(changedBottom, bottom);
}

std::uint8_t Texture::alphaAt(int x, int y) const
{
    if (x < 0 || y < 0 || x >= image.width || y >= image.height)
        return 0;
    return image.pixels[(static_cast<std::size_t>(y) * image.width + x) * 4 + 3];
}

Textures& textures() { return *Stage::current().texturesPart; }

Texture* Textures::get(const std::string& file)
{
    // The full path is the key, so a packaged name and the full path of the same file share one
    // entry.
    const std::string path = files().getFullPath(file);
    if (path.empty())
        return nullptr; // said by the look-up
    if (const auto known = byPath.find(path); known != byPath.end())
        return known->second.get();

    Image image = Image::decode(files().read(path));
    // A failure is not remembered: the next call reads and decodes the file again.
    if (image.isEmpty() || std::max(image.width, image.height) > largestSize) {
        logLine("Not a picture, damaged or too large: " + path);
        return nullptr;
    }
    Texture* const texture = create<Texture>(std::move(image));
    texture->path = path;
    // The map holds the texture from here on. The plain pointer returned holds nothing, so a
    // caller who needs it beyond a drop must keep a Ref.
    byPath.emplace(path, texture);
    return texture;
}

Texture* Textures::find(const std::string& file) const
{
    const auto known = byPath.find(files().getFullPath(file));
    return known == byPath.end() ? nullptr : known->second.get();
}

void Textures::drop(const std::string& file) { byPath.erase(files().getFullPath(file)); }

void Textures::dropUnused()
{
    // A count of 1 is the map's own hold, so nobody else uses the texture.
    std::erase_if(byPath, [](const auto& entry) { return entry.second->holderCount() == 1; });
}

// Made on first use and kept outside the map, so dropUnused never takes it away.
Texture* Textures::getWhite()
{
    if (!white)
        white = create<Texture>(Image{1, 1, {255, 255, 255, 255}});
    return white.get();
}

}
