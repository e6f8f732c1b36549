/*
 * Keeps the upper four bits of each channel, red highest: the bytes ff 80 40 ff become 0xF84F.
 */
#include "ui/sheets/PixelFormats.h"

#include <cstring>

void convertRGBA8888DataToRGBA4444(std::uint8_t* pixels, std::size_t length)
{
    for (std::size_t at = 0; at + 4 <= length; at += 4) {
        const std::uint8_t* const rgba = pixels + at;
        const auto packed = static_cast<std::uint16_t>(rgba[0] >> 4 << 12 | rgba[1] >> 4 << 8
                                                       | rgba[2] >> 4 << 4 | rgba[3] >> 4);
        // Writing at half the reading position never reaches unread pixels.
        std::memcpy(pixels + at / 2, &packed, sizeof packed);
    }
}
