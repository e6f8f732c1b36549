/*
 * Finds out which numbered sheet holds a frame and fills that number into the pattern of a picture
 * or property list. The numbers are read from all the lists at the first question and kept by the
 * list's pattern, so later questions open no files. A replaced list therefore has to be reported
 * through forgetNumbersOf. The manager adds the device's suffix once and then asks multipackedName
 * for each frame.
 */
#include "ui/sheets/MultipackedTextureManager.h"

#include "base/Paths.h"
#include "stage/device/Files.h"
#include "ui/sheets/AssetNames.h"
#include "ui/text/FillText.h"

#include <unordered_map>

namespace {

using SheetNumbers = std::unordered_map<std::string, int>; // by frame name

std::unordered_map<std::string, SheetNumbers> numbersByPattern;

SheetNumbers readSheetNumbers(const std::string& propertyListPattern)
{
    SheetNumbers numbers;
    for (int sheet = 0;; ++sheet) {
        const std::string path = fillText(propertyListPattern, {sheet});
        if (!stage::files().exists(path))
            return numbers;
        const ValueMap list = stage::files().readMap(path);
        // A list without frames adds nothing, but the counting goes on to the next number.
        if (const auto frames = list.find("frames"); frames != list.end())
            for (const auto& [name, frame] : frames->second.asMap())
                numbers[name] = sheet;
    }
}

int sheetNumberOf(const std::string& propertyListPattern, const std::string& frameName)
{
    SheetNumbers& numbers = numbersByPattern[propertyListPattern];
    if (numbers.empty()) // also where the sheets weren't there yet
        numbers = readSheetNumbers(propertyListPattern);
    const auto found = numbers.find(frameName);
    return found == numbers.end() ? 0 : found->second;
}

}

MultipackedTextureManager*
MultipackedTextureManager::textureManagerWithAsset(const std::string& name)
{
    auto* const manager = stage::create<MultipackedTextureManager>();
    return manager && manager->initPaths(name) ? manager : nullptr;
}

bool MultipackedTextureManager::initPaths(const std::string& name)
{
    // The suffix goes before the extension and leaves the "%d" alone: on a dense phone "a%d"
    // becomes "a%d-hd.png".
    texturePattern = Hdname(name + ".png");
    propertyListPattern = Hdname(name + ".plist");
    return true;
}

AtlasTextureReader* MultipackedTextureManager::getReaderFor(const std::string& frameName)
{
    return AtlasTextureReader::readerFor(multipackedName(propertyListPattern, frameName));
}

stage::SpriteBatch* MultipackedTextureManager::getManagerFor(const std::string& frameName)
{
    return createSpriteBatchNode(multipackedName(texturePattern, frameName));
}

std::string multipackedName(const std::string& pattern, const std::string& frameName)
{
    // Pictures and lists share one set of numbers: "a%d-hd.png" is looked up under "a%d-hd.plist",
    // and a list's pattern stays what it is.
    const std::string list
        = stringByAppendingPathExtension(stringByDeletingPathExtension(pattern), "plist");
    return fillText(pattern, {sheetNumberOf(list, frameName)});
}

void forgetNumbersOf(const std::string& propertyList)
{
    const std::string folder = stringByDeletingLastPathComponent(propertyList);
    // A list's name has a number where the key has "%d", so the folders are compared instead.
    // Other sheets of the folder are forgotten too and simply read again when next needed.
    std::erase_if(numbersByPattern, [&folder](const auto& sheets) {
        return stringByDeletingLastPathComponent(sheets.first) == folder;
    });
}

void forgetMultipackedSheets() { numbersByPattern.clear(); }
