/*
 * Turns a sheet's property list into named frames, converting pixels to points on the way. Loading
 * reads the file and passes its map to read, which refills the table and skips entries with an
 * unusable rectangle. Frames from a sheet start without a texture, so one has to be set on them
 * before they can show a picture.
 */
#include "stage/drawing/SpriteFrame.h"

#include "base/Log.h"
#include "base/Lookup.h"
#include "stage/device/Files.h"
#include "stage/device/View.h"

#include <algorithm>

namespace stage {
namespace {

// A part of a picture of a size that can exist; false also where the numbers are none.
bool isSound(const Rect& rect)
{
    constexpr float largest = 16384;
    // The far edges are limited, not just the size: a width of 200 at x 16300 ends at 16500 and
    // fails.
    return rect.minX() >= 0 && rect.minY() >= 0 && rect.size.width > 0 && rect.size.height > 0
        && rect.maxX() <= largest && rect.maxY() <= largest;
}

}

bool SpriteFrame::init(std::string name, Rect rect, bool rotated, Vec2 offset, Size untrimmedSize,
                       Texture* texture)
{
    this->name = std::move(name);
    this->rect = rect;
    this->rotated = rotated;
    this->offset = offset;
    this->untrimmedSize = untrimmedSize;
    this->texture = texture;
    return true;
}

bool SpriteFrame::init(Texture* texture)
{
    if (!texture)
        return false;
    const Size size = texture->getContentSize();
    return init("", {{0, 0}, size}, false, {0, 0}, size, texture);
}

SpriteFrame* SpriteFrame::clone() const
{
    // The clone shares the texture, but setting another on it leaves this frame's as it was.
    return create<SpriteFrame>(name, rect, rotated, offset, untrimmedSize, texture.get());
}

bool FrameTable::load(const std::string& path)
{
    const ValueMap sheet = files().readMap(path);
    const bool found = read(sheet, view().getContentScaleFactor());
    if (!found && !sheet.empty()) // else the files have said so
        logLine("No frames in the sheet " + path);
    return found;
}

bool FrameTable::read(const ValueMap& sheet, float pixelsPerPoint)
{
    // Emptied first, so a failed read leaves no frames of an earlier sheet behind.
    frames.clear();
    textureFileName.clear();

    ValueMap metadata;
    map_get(sheet, "metadata", metadata);
    // Set before the frames are looked for, so it is filled in even when the list has none.
    textureFileName = textOf(metadata, "textureFileName");

    const auto listed = sheet.find("frames");
    if (listed == sheet.end())
        return false;
    for (const auto& [name, value] : listed->second.asMap()) {
        const ValueMap& entry = value.asMap();
        const Rect rect = rectFromText(textOf(entry, "rect"));
        const Size untrimmed = sizeFromText(textOf(entry, "size"));
        const Vec2 offset = vec2FromText(textOf(entry, "offset"));
        bool rotated = false;
        map_get(entry, "rotated", rotated);
        // Checked while the numbers are still pixels, as the limit is in pixels; one bad entry
        // doesn't stop the others.
        if (!isSound(rect))
            continue;
        frames[name] = create<SpriteFrame>(
            name, Rect(rect.origin / pixelsPerPoint, rect.size / pixelsPerPoint), rotated,
            offset / pixelsPerPoint,
            (untrimmed == Size() ? rect.size : untrimmed) / pixelsPerPoint);
    }
    // An entry without an untrimmed size counts as untrimmed and takes the rectangle's: 200 by 100
    // pixels at 2 pixels per point give 100 by 50 points for both.
    return !frames.empty();
}

bool FrameTable::holdsFrames(const ValueMap& sheet)
{
    const auto listed = sheet.find("frames");
    // Uses the same test as read, so the two agree, but stops at the first usable entry and
    // creates no frames.
    return listed != sheet.end()
        && std::ranges::any_of(listed->second.asMap(), [](const auto& frame) {
               return isSound(rectFromText(textOf(frame.second.asMap(), "rect")));
           });
}

SpriteFrame* FrameTable::find(const std::string& name) const
{
    const auto found = frames.find(name);
    return found == frames.end() ? nullptr : found->second.get();
}

}
