/*
 * Keeps one reader for each property list in a table and hands out copies of its frames. The
 * table's frames are shared by all users of a sheet, so bindFrame sets the texture on a copy.
 * Control runs from readerFor, which loads, through getSpriteFrame, which copies, to bindFrame,
 * which makes the copy fit for one batch.
 */
#include "ui/sheets/AtlasTextureReader.h"

#include "base/Log.h"
#include "base/Paths.h"
#include "stage/device/Files.h"
#include "stage/nodes/Sprite.h"
#include "stage/nodes/SpriteBatch.h"

#include <unordered_map>

namespace {

// A static inside the function is made at the first call, so the table is ready even for callers
// that run while other globals are being set up.
std::unordered_map<std::string, stage::Ref<AtlasTextureReader>>& instances()
{
    static std::unordered_map<std::string, stage::Ref<AtlasTextureReader>> readers;
    return readers;
}

}

AtlasTextureReader* AtlasTextureReader::readerFor(const std::string& propertyList)
{
    stage::Ref<AtlasTextureReader>& reader = instances()[propertyList];
    if (!reader)
        reader = new AtlasTextureReader;
    // A reader that stayed empty is filled in place, so those who already hold it get the frames
    // too.
    if (reader->isEmpty())
        if (const std::string path = stage::files().getFullPath(propertyList); !path.empty())
            reader->load(path);
    return reader.get();
}

void AtlasTextureReader::forget(const std::string& propertyList)
{
    // The next readerFor makes a new reader and reads the list again.
    instances().erase(propertyList);
}

void AtlasTextureReader::forgetAll() { instances().clear(); }

stage::SpriteFrame* AtlasTextureReader::getSpriteFrame(const std::string& frameName) const
{
    const stage::SpriteFrame* const frame = find(frameName);
    return frame ? frame->clone() : nullptr;
}

stage::Sprite* AtlasTextureReader::getSprite(const std::string& frameName) const
{
    return stage::create<stage::Sprite>(getSpriteFrame(frameName));
}

stage::Rect AtlasTextureReader::getSpriteRect(const std::string& frameName) const
{
    const stage::SpriteFrame* const frame = find(frameName);
    return frame ? frame->getRect() : stage::Rect();
}

stage::Vec2 AtlasTextureReader::getSpriteOffset(const std::string& frameName) const
{
    const stage::SpriteFrame* const frame = find(frameName);
    return frame ? frame->getOffset() : stage::Vec2();
}

void AtlasTextureReader::fixPlistMetadata(const std::string& path)
{
    ValueMap sheet = stage::files().readMap(path);
    // For "sheets/a.plist" this is "a.png", without the folder.
    const std::string expected = stringByAppendingPathExtension(
        stringByDeletingPathExtension(getLastPathComponent(path)), "png");
    if (required(required(sheet, "metadata").asMap(), "textureFileName").asString() == expected)
        return;
    // Both keys exist by now, since required would have thrown, so this only replaces a value. A
    // sheet that is already right isn't written.
    sheet["metadata"].editMap()["textureFileName"] = expected;
    stage::files().writeMap(path, sheet);
}

void logMissingFrame(const std::string& frameName) { logLine("No such frame: " + frameName); }

stage::SpriteFrame* bindFrame(const stage::SpriteBatch* batchNode, const AtlasTextureReader* reader,
                              const std::string& frameName)
{
    stage::SpriteFrame* const frame = reader ? reader->getSpriteFrame(frameName) : nullptr;
    if (!frame || !batchNode)
        return nullptr;
    frame->setTexture(batchNode->getTexture());
    return frame;
}
