/*
 * Records drawing into a temporary canvas and has the stage's painter play it into a texture at
 * once. Sizes come in as points and become pixels in init, which must succeed before anything is
 * painted. Reading and saving go through the painter when there is one.
 */
#include "stage/drawing/RenderTexture.h"

#include "stage/Stage.h"
#include "stage/device/View.h"
#include "stage/drawing/Painter.h"

#include <cmath>

namespace stage {

bool RenderTexture::init(float width, float height)
{
    const float scale = view().getContentScaleFactor();
    Image image;
    // Rounded up so that a part of a pixel still gets room: 10.3 points at scale 2 are 20.6, so 21
    // pixels.
    image.width = static_cast<int>(std::ceil(width * scale));
    image.height = static_cast<int>(std::ceil(height * scale));
    if (image.width <= 0 || image.height <= 0)
        return false;
    image.pixels.resize(static_cast<std::size_t>(image.width) * image.height * 4);
    size = {width, height};
    texture = create<Texture>(std::move(image));
    return texture.get() != nullptr;
}

void RenderTexture::paint(const std::function<void(Canvas&)>& draw, ColorF background, bool clear)
{
    Painter* const painter = Stage::current().getPainter();
    if (!painter)
        return;
    Canvas canvas;
    draw(canvas);
    painter->paintToTexture(canvas, {{0, 0}, size}, texture.get(), background, clear);
}

void RenderTexture::paint(Node* node, ColorF background)
{
    paint([node](Canvas& canvas) { node->visit(canvas); }, background);
}

Image RenderTexture::toImage() const
{
    const Painter* const painter = Stage::current().getPainter();
    // Painting leaves the texture's own pixels unchanged, so only the painter can return what was
    // drawn.
    return painter ? painter->readTexture(*texture) : texture->getImage();
}

bool RenderTexture::save(const std::string& path) const { return toImage().writePng(path); }

}
