/*
 * Draws a sheet of captioned pictures and shrinks pictures to half their size. add() only settles
 * places, moving a pen to the right and starting a new line at the right edge; whole() then copies
 * the pixels, four bytes each, into one image.
 */
#include "tests/titles/playthrough/Sheet.h"

#include <algorithm>
#include <cstring>
#include <utility>

namespace {

constexpr int gap = 4;
constexpr int channels = 4;

}

void Sheet::add(stage::Image caption, stage::Image picture)
{
    // With the pen at 1500 a picture 600 wide would end at 2100, past 2000, so it starts a new
    // line below the lowest picture so far. No picture may be wider than the sheet, since whole()
    // copies rows without clipping.
    if (penX + picture.width > width) {
        penX = 0;
        penY = height;
    }
    const int x = std::exchange(penX, penX + picture.width + gap);
    const int y = penY + caption.height;
    height = std::max(height, y + picture.height);
    pictures.push_back({std::move(caption), x, penY});
    pictures.push_back({std::move(picture), x, y});
}

stage::Image Sheet::whole() const
{
    stage::Image sheet{width, height, std::vector<std::uint8_t>(width * height * channels)};
    std::uint8_t* const pixels = sheet.pixels.data();
    for (const auto& [image, x, y] : pictures)
        for (int row = 0; row < image.height; ++row)
            std::memcpy(pixels + ((y + row) * width + x) * channels,
                        &image.pixels[row * image.width * channels], image.width * channels);
    // Every fourth byte, from index 3 on, becomes 255, so the empty places turn out black and
    // opaque.
    for (int opacity = channels - 1; opacity < width * height * channels; opacity += channels)
        pixels[opacity] = 255;
    return sheet;
}

stage::Image halved(const stage::Image& image, const stage::Rect& part)
{
    const int left = std::max(static_cast<int>(part.minX()), 0);
    const int top = std::max(static_cast<int>(part.minY()), 0);
    // Dividing whole numbers drops an odd last column or row: 101 pixels become 50.
    stage::Image half{std::min(static_cast<int>(part.size.width), image.width - left) / 2,
                      std::min(static_cast<int>(part.size.height), image.height - top) / 2};
    half.pixels.resize(half.width * half.height * channels);
    std::uint8_t* to = half.pixels.data();
    for (int y = 0; y < half.height; ++y) {
        const std::uint8_t* upper = &image.pixels[((top + 2 * y) * image.width + left) * channels];
        const std::uint8_t* lower = upper + image.width * channels;
        // The inner loop moves both pointers by one pixel and this step by another, so each round
        // passes two pixels.
        for (int x = 0; x < half.width; ++x, upper += channels, lower += channels)
            for (int channel = 0; channel < channels; ++channel, ++upper, ++lower)
                *to++ = (upper[0] + upper[channels] + lower[0] + lower[channels]) / 4;
    }
    return half;
}
