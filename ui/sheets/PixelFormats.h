#pragma once

#include "stage/drawing/Texture.h"

#include <cstddef>
#include <cstdint>

// What a picture file's pixels become.
constexpr stage::PixelFormat detectTexturePixelFormat(const char* /*file*/)
{
    return stage::PixelFormat::RGBA8888;
}

// Packs each pixel of 4 bytes into 16 bits, in place: the first half of the buffer is the result.
void convertRGBA8888DataToRGBA4444(std::uint8_t* pixels, std::size_t length);
