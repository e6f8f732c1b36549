/*
 * Has Java compute a QR code as a square of booleans, and paints it pixel by pixel into a texture
 * for a new sprite. The code is made at the screen's resolution and shown at the size in points,
 * so its edges stay sharp.
 */
#include "platform/android/QRCode.h"

#include "platform/android/Jni.h"
#include "stage/device/View.h"
#include "stage/nodes/Sprite.h"

namespace {

// Column by column; true is black.
std::vector<jboolean> matrixOf(const std::string& text, int side)
{
    const jni::Local array
        = jni::callActivity("qr_generateQR", "(Ljava/lang/String;II)[Z", {text, side, side}).take();
    if (!array)
        return {};
    JNIEnv* const java = jni::environment();
    const auto source = static_cast<jbooleanArray>(array.get());
    std::vector<jboolean> matrix(static_cast<std::size_t>(java->GetArrayLength(source)));
    java->GetBooleanArrayRegion(source, 0, static_cast<jsize>(matrix.size()), matrix.data());
    return matrix;
}

}

stage::Sprite* generateQR(const std::string& text, stage::Size size)
{
    // From points to pixels: a width of 100 at a scale factor of 2 gives a side of 200.
    const int side = static_cast<int>(size.width * stage::view().getContentScaleFactor());
    const auto length = static_cast<std::size_t>(side);
    const std::vector<jboolean> matrix = matrixOf(text, side);
    if (matrix.empty() || matrix.size() != length * length)
        return nullptr;

    std::vector<std::uint32_t> pixels;
    // Textures go row by row but the matrix column by column, hence the swapped index: with a side
    // of 200, row 3 of column 2 is element 403. On a little-endian device 0xff000000 lies in
    // memory as 0, 0, 0, 255, which is opaque black.
    for (std::size_t row = 0; row < length; ++row)
        for (std::size_t column = 0; column < length; ++column)
            pixels.push_back(matrix[column * length + row] ? 0xff000000 : 0xffffffff);
    auto* const texture = stage::create<stage::Texture>(
        pixels.data(), pixels.size() * 4, stage::PixelFormat::RGBA8888, side, side, size);
    if (!texture)
        return nullptr;
    auto* const sprite = stage::create<stage::Sprite>();
    sprite->setTexture(texture);
    sprite->setTextureRect({0, 0, size.width, size.height});
    return sprite;
}
