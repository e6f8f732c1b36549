/*
 * Maps a rectangle of a texture to one quad, or to as many as nine when the middle is stretched.
 * The setters store rectangle, trim and flips, and draw works the corners out anew from them. Both
 * ways of drawing go through quadFor, which takes a box in the node's space and the matching part
 * of the visible picture. Positions count from the bottom, texture coordinates from the top;
 * texturePart converts between them.
 */
#include "stage/nodes/Sprite.h"

#include "stage/device/View.h"
#include "stage/text/GlyphQuad.h"

#include <algorithm>
#include <array>

namespace stage {

Sprite::Sprite() { anchor = {0.5f, 0.5f}; }

bool Sprite::init() { return Node::init(); }

bool Sprite::init(SpriteFrame* frame)
{
    if (!frame || !Node::init())
        return false;
    setSpriteFrame(frame);
    return true;
}

bool Sprite::init(const std::string& file) { return init(textures().get(file)); }

bool Sprite::init(Texture* texture)
{
    return texture && init(texture, {{0, 0}, texture->getContentSize()});
}

bool Sprite::init(Texture* texture, const Rect& rect, bool rotated)
{
    if (!texture || !Node::init())
        return false;
    setTexture(texture);
    setTextureRect(rect, rotated, rect.size);
    return true;
}

void Sprite::setSpriteFrame(SpriteFrame* shown)
{
    if (!shown)
        return;
    // The caller may pass this sprite's own frame, whose reference setTextureRect drops; this one
    // keeps it alive until it is stored again.
    const Ref<SpriteFrame> kept = shown;
    if (shown->getTexture())
        setTexture(shown->getTexture());
    setTextureRect(shown->getRect(), shown->isRotated(), shown->getUntrimmedSize());
    // setTextureRect has just cleared the offset and the frame, so these two come after it.
    trimOffset = shown->getOffset();
    frame = kept;
}

SpriteFrame* Sprite::getSpriteFrame() const
{
    if (!frame)
        frame = create<SpriteFrame>("", textureRect, rectRotated, trimOffset, pictureSize,
                                    texture.get());
    // setTexture leaves the frame as it is, so the frame may name another texture or none. Others
    // may share it, therefore a copy takes the new texture.
    if (frame->getTexture() != texture.get()) {
        frame = frame->clone();
        frame->setTexture(texture.get());
    }
    return frame.get();
}

void Sprite::setTexture(Texture* texture) { this->texture = texture; }

void Sprite::setTextureRect(const Rect& rect, bool rotated, Size untrimmedSize)
{
    frame = nullptr;
    trimOffset = {};
    textureRect = rect;
    rectRotated = rotated;
    pictureSize = untrimmedSize;
    Node::setContentSize(untrimmedSize);
}

void Sprite::setCenterRect(const Rect& fractions) { centerRect = fractions; }

// Where the untrimmed picture's visible part lies, from its bottom left corner.
Rect Sprite::pictureBox() const
{
    const Size size = textureRect.size;
    // The offset goes from middle to middle, so mirroring turns its sign. A part 60 wide in a
    // picture of 100 with offset 5 starts at 25, flipped at 15.
    const Vec2 offset{flippedX ? -trimOffset.x : trimOffset.x,
                      flippedY ? -trimOffset.y : trimOffset.y};
    return {Vec2{(pictureSize.width - size.width) / 2, (pictureSize.height - size.height) / 2}
                + offset,
            size};
}

void Sprite::setTextureCoords(const Rect& rect, Quad& quad) const
{
    fillTextureCoords(rect, quad, 0.5f);
}

void Sprite::fillTextureCoords(const Rect& rect, Quad& quad, float insetPixels) const
{
    if (!texture)
        return;
    const float scale = view().getContentScaleFactor();
    const auto width = static_cast<float>(texture->getPixelWidth());
    const auto height = static_cast<float>(texture->getPixelHeight());
    // The rectangle's size is that of the upright picture; a rotated one lies on the sheet with
    // its sides swapped.
    const Size stored = rectRotated ? Size{rect.size.height, rect.size.width} : rect.size;
    // With scale 2, a texture 100 pixels wide and an inset of 0.5, a rectangle from 10 to 30 gives
    // 0.205 to 0.595. The inset keeps linear filtering off the neighbours on a sheet.
    const float left = (rect.minX() * scale + insetPixels) / width;
    const float right = ((rect.minX() + stored.width) * scale - insetPixels) / width;
    const float top = (rect.minY() * scale + insetPixels) / height;
    const float bottom = ((rect.minY() + stored.height) * scale - insetPixels) / height;
    if (rectRotated) { // by 90 degrees clockwise
        // The picture's top edge lies along the stored right edge, its left edge along the stored
        // top.
        quad.topLeft.texture = {right, top};
        quad.topRight.texture = {right, bottom};
        quad.bottomLeft.texture = {left, top};
        quad.bottomRight.texture = {left, bottom};
    } else {
        quad.topLeft.texture = {left, top};
        quad.topRight.texture = {right, top};
        quad.bottomLeft.texture = {left, bottom};
        quad.bottomRight.texture = {right, bottom};
    }
}

// The texture's part behind a part of the picture, both mirrored and turned as they are shown.
Rect Sprite::texturePart(const Rect& part) const
{
    const Size size = textureRect.size;
    // quadFor swaps the corners of a flipped picture, so the part is looked up on the opposite
    // side: flipped, 0 to 0.25 of a width of 40 starts at 30.
    const float left = (flippedX ? 1 - part.maxX() : part.minX()) * size.width;
    const float bottom = (flippedY ? 1 - part.maxY() : part.minY()) * size.height;
    const Size shown{part.size.width * size.width, part.size.height * size.height};
    const Vec2 from
        = rectRotated ? Vec2{bottom, left} : Vec2{left, size.height - bottom - shown.height};
    // The size stays upright here, since fillTextureCoords swaps the sides itself.
    return {textureRect.origin + from, shown};
}

Quad Sprite::quadFor(const Rect& box, const Rect& part) const
{
    Quad quad;
    setTextureCoords(texturePart(part), quad);
    // Mirroring swaps texture corners and leaves the positions alone, so the box stays where it
    // is.
    if (flippedX) {
        std::swap(quad.topLeft.texture, quad.topRight.texture);
        std::swap(quad.bottomLeft.texture, quad.bottomRight.texture);
    }
    if (flippedY) {
        std::swap(quad.topLeft.texture, quad.bottomLeft.texture);
        std::swap(quad.topRight.texture, quad.bottomRight.texture);
    }
    quad.bottomLeft.position = {box.minX(), box.minY()};
    quad.bottomRight.position = {box.maxX(), box.minY()};
    quad.topLeft.position = {box.minX(), box.maxY()};
    quad.topRight.position = {box.maxX(), box.maxY()};
    colorQuad(quad, color);
    return quad;
}

Quad Sprite::getQuad() const { return quadFor(pictureBox(), {0, 0, 1, 1}); }

void Sprite::draw(Canvas& canvas)
{
    if (textureRect.isEmpty())
        return;
    const Look look{texture.get(), program.get(), uniforms.get(), blend};
    if (isNineSlice())
        addNineSlices(canvas, look);
    else
        canvas.addQuad(getQuad(), look);
}

namespace {

// One side of a nine-slice picture: where its pieces are cut, and where the cuts come to lie when
// only the middle is stretched. The margins shrink evenly where there is no room for them.
struct Cuts {
    std::array<float, 4> from; // from the picture's start, as a fraction of its visible part
    std::array<float, 4> to; // points

    Cuts(float start, float length, float whole, float middleFrom, float middleTo, float shown)
    {
        const float before = middleFrom * whole;
        const float after = (1 - middleTo) * whole;
        const float margins = before + after;
        // A picture of 30 with its middle from 10 to 20, shown at 50, keeps margins of 10 and
        // stretches the middle by (50 - 20) / 10 = 3: the cuts come to 0, 10, 40 and 50. Shown at
        // 10, the squeeze is 0.5, the middle vanishes and the cuts are 0, 5, 5 and 10.
        const float squeeze = margins > shown && margins > 0 ? shown / margins : 1;
        const float middleStretch
            = whole > margins ? std::max(shown - margins, 0.0f) / (whole - margins) : 0;
        // Trimming may have taken some of a margin, so the cuts are held inside the visible part;
        // where two fall together, their slice is empty.
        const std::array<float, 4> at{start, std::clamp(before, start, start + length),
                                      std::clamp(whole - after, start, start + length),
                                      start + length};
        for (int cut = 0; cut < 4; ++cut) {
            from[cut] = (at[cut] - start) / length;
            if (at[cut] <= before)
                to[cut] = at[cut] * squeeze;
            else if (at[cut] <= whole - after)
                to[cut] = before * squeeze + (at[cut] - before) * middleStretch;
            else
                to[cut] = shown - (whole - at[cut]) * squeeze;
        }
    }
};

}

void Sprite::addNineSlices(Canvas& canvas, const Look& look) const
{
    const Rect box = pictureBox();
    // The center rectangle counts from the top left, the rows below from the bottom. One from 0.1
    // to 0.4 down starts at 0.6 here, or at 0.1 when flipped.
    const float left = flippedX ? 1 - centerRect.maxX() : centerRect.minX();
    const float bottom = flippedY ? centerRect.minY() : 1 - centerRect.maxY();
    const Cuts x(box.minX(), box.size.width, pictureSize.width, left, left + centerRect.size.width,
                 contentSize.width);
    const Cuts y(box.minY(), box.size.height, pictureSize.height, bottom,
                 bottom + centerRect.size.height, contentSize.height);

    for (int row = 0; row < 3; ++row)
        for (int column = 0; column < 3; ++column) {
            const Rect slice(x.to[column], y.to[row], x.to[column + 1] - x.to[column],
                             y.to[row + 1] - y.to[row]);
            const Rect part(x.from[column], y.from[row], x.from[column + 1] - x.from[column],
                            y.from[row + 1] - y.from[row]);
            if (!slice.isEmpty() && !part.isEmpty())
                canvas.addQuad(quadFor(slice, part), look);
        }
}

}
