#pragma once

#include "base/Value.h"
#include "stage/Counted.h"
#include "stage/Geometry.h"
#include "stage/drawing/Texture.h"

#include <string>
#include <unordered_map>

namespace stage {

// A part of a sheet that is one picture. Lengths are points; the rectangle's origin is its top
// left corner, rows counting down from the top of the sheet.
class SpriteFrame: public Counted {
public:
    bool init(std::string name, Rect rect, bool rotated, Vec2 offset, Size untrimmedSize,
              Texture* texture = nullptr);
    // A whole texture.
    bool init(Texture* texture);
    // A frame of its own with the same content; its texture can be set apart.
    SpriteFrame* clone() const;

    const std::string& getName() const { return name; }
    // The picture's size is that of the rectangle, also where it is stored turned by 90 degrees.
    const Rect& getRect() const { return rect; }
    bool isRotated() const { return rotated; }
    // From the middle of the untrimmed picture to that of the rectangle.
    Vec2 getOffset() const { return offset; }
    Size getUntrimmedSize() const { return untrimmedSize; }
    Texture* getTexture() const { return texture.get(); }
    void setTexture(Texture* texture) { this->texture = texture; }

private:
    std::string name;
    Rect rect;
    bool rotated = false;
    Vec2 offset;
    Size untrimmedSize;
    Ref<Texture> texture;
};

// The frames of a sheet by their names, read from its property list without needing its picture.
class FrameTable {
public:
    virtual ~FrameTable() = default;

    // By full path; a missing or damaged file gives an empty table and false.
    virtual bool load(const std::string& path);
    // From the list's content, whose numbers are pixels.
    bool read(const ValueMap& sheet, float pixelsPerPoint);
    // Whether `read` would find any.
    static bool holdsFrames(const ValueMap& sheet);
    // Null when there is none of that name.
    SpriteFrame* find(const std::string& name) const;
    bool isEmpty() const { return frames.empty(); }
    const std::unordered_map<std::string, Ref<SpriteFrame>>& getFrames() const { return frames; }
    // The picture file that the list names.
    const std::string& getTextureFileName() const { return textureFileName; }

protected:
    std::unordered_map<std::string, Ref<SpriteFrame>> frames;
    std::string textureFileName;
};

}
