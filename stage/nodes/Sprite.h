#pragma once

#include "stage/Node.h"
#include "stage/drawing/Canvas.h"
#include "stage/drawing/SpriteFrame.h"

#include <string>

namespace stage {

// A picture: a frame of a sheet, a file, or a part of a texture. The anchor is its middle.
class Sprite: public Node {
public:
    Sprite();
    bool init() override; // shows nothing yet
    bool init(SpriteFrame* frame);
    bool init(const std::string& file); // false when it can't be loaded
    bool init(Texture* texture);
    bool init(Texture* texture, const Rect& rect, bool rotated = false);

    // A new frame or rectangle resets the content size to that of the picture. A frame without a
    // texture is drawn from the one that the sprite has.
    virtual void setSpriteFrame(SpriteFrame* frame);
    // The frame shown, also when only texture and rectangle were set.
    SpriteFrame* getSpriteFrame() const;
    void setTexture(Texture* texture);
    Texture* getTexture() const { return texture.get(); }
    // In points from the texture's top left. An empty one draws nothing; one larger than the
    // texture repeats the edge.
    void setTextureRect(const Rect& rect) { setTextureRect(rect, false, rect.size); }
    void setTextureRect(const Rect& rect, bool rotated, Size untrimmedSize);
    const Rect& getTextureRect() const { return textureRect; }
    bool isTextureRectRotated() const { return rectRotated; }

    // Mirrors the picture and leaves box and anchor alone.
    void setFlippedX(bool flipped) { flippedX = flipped; }
    void setFlippedY(bool flipped) { flippedY = flipped; }

    // Nine-slice: the middle part, in fractions of the frame from its top left corner. From now
    // on the content size stretches it and the corners keep their size. An empty one ends it.
    void setCenterRect(const Rect& fractions);
    const Rect& getCenterRect() const { return centerRect; }
    bool isNineSlice() const { return !centerRect.isEmpty(); }

    void setBlend(Blend blend) { this->blend = blend; }
    Blend getBlend() const { return blend; }
    void setProgram(Program* program) { this->program = program; }
    Program* getProgram() const { return program.get(); } // null: the standard one
    // This sprite's own numbers for its program.
    void setUniform(const std::string& name, std::vector<float> numbers)
    {
        if (!uniforms)
            uniforms = create<Uniforms>();
        uniforms->set(name, std::move(numbers));
    }
    // The corners of the whole picture in this sprite's space, as it would be drawn without
    // nine slices.
    Quad getQuad() const;

    void draw(Canvas& canvas) override;

protected:
    // Writes the texture coordinates for a rectangle in points. The standard one insets them by
    // half a texel on every edge.
    virtual void setTextureCoords(const Rect& rect, Quad& quad) const;
    void fillTextureCoords(const Rect& rect, Quad& quad, float insetPixels) const;

private:
    void addNineSlices(Canvas& canvas, const Look& look) const;
    Rect pictureBox() const;
    // `part` is a part of the visible picture, in fractions from its bottom left corner.
    Rect texturePart(const Rect& part) const;
    Quad quadFor(const Rect& box, const Rect& part) const;

    mutable Ref<SpriteFrame> frame; // null: made when somebody asks
    Ref<Texture> texture;
    Ref<Program> program;
    Ref<Uniforms> uniforms;
    Rect textureRect;
    Vec2 trimOffset;
    Size pictureSize; // untrimmed
    bool rectRotated = false;
    Rect centerRect;
    bool flippedX = false;
    bool flippedY = false;
    Blend blend = Blend::Normal;
};

}
