#include "remote/FileDamage.h"

#include "base/Paths.h"
#include "base/PropertyList.h"
#include "remote/StorageNames.h"
#include "stage/device/Audio.h"
#include "stage/drawing/SpriteFrame.h"
#include "stage/drawing/Texture.h"
#include "stage/text/BitmapFont.h"

namespace {

// Their names have tags and campaigns in them, which may be called anything.
bool isTuningOrSchedule(const std::string& name) { return isTuningFile(name) || isSchedule(name); }

// "zd_t_lobby-hd.plist" lists the frames of the picture beside it.
bool isSheet(const std::string& name)
{
    return name.find("_t_") != std::string::npos && !isTuningOrSchedule(name);
}

// Tuning values and campaigns are withdrawn by emptying their lists; a sheet without frames would
// leave a machine without symbols.
bool isDamagedList(const std::string& name, const std::string& content)
{
    const ValueMap list = propertylist::parse(content);
    if (list.empty())
        return !isTuningOrSchedule(name) || !propertylist::holdsMap(content);
    return (isSheet(name) || list.contains("frames")) && !stage::FrameTable::holdsFrames(list);
}

bool isDamagedFont(const std::string& content)
{
    const auto font = stage::BitmapFont::read(content);
    return font.glyphs.empty() || font.missing > 0;
}

// A sound is a row of pages: a name, in the last byte of the head the number of pieces, their
// lengths, the pieces.
bool isCutOff(std::string_view sound)
{
    constexpr std::size_t head = 27;
    while (sound.starts_with("OggS") && sound.size() >= head) {
        const std::size_t pieces = static_cast<unsigned char>(sound[head - 1]);
        std::size_t length = head + pieces;
        for (const char piece : sound.substr(head, pieces))
            length += static_cast<unsigned char>(piece);
        if (length > sound.size())
            return true;
        sound.remove_prefix(length);
    }
    return sound.starts_with("OggS");
}

}

bool isDamaged(const std::string& name, const std::string& content)
{
    const std::string kind = getPathExtension(name, true);
    if (kind == "png" || kind == "jpg")
        return stage::Image::decode(content).isEmpty();
    if (kind == "plist")
        return isDamagedList(name, content);
    if (kind == "fnt")
        return isDamagedFont(content);
    if (kind == "ogg")
        return !stage::isPlayable(content) || isCutOff(content);
    return content.empty();
}
