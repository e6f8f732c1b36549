/*
 * Pairs the batch node that draws a sheet's picture with the shared reader of its frames. Each
 * factory makes an empty manager and runs one init on it; the inits here differ in how they derive
 * the two file names and all end in initWithImage. The pair is then handed out by getManagerFor
 * and getReaderFor.
 */
#include "ui/sheets/TextureManager.h"

#include "base/Paths.h"
#include "ui/sheets/AssetNames.h"

namespace {

// Takes the init as a member pointer, so that making and checking stand in one place for those
// with a single name. Null comes back when either step fails.
TextureManager* made(bool (TextureManager::*init)(const std::string&), const std::string& name)
{
    auto* const manager = stage::create<TextureManager>();
    return manager && (manager->*init)(name) ? manager : nullptr;
}

}

TextureManager* TextureManager::textureManagerWithAsset(const std::string& name)
{
    return made(&TextureManager::initWithAsset, name);
}

TextureManager* TextureManager::textureManagerWithPNG(const std::string& name)
{
    return made(&TextureManager::initWithPNG, name);
}

TextureManager* TextureManager::textureManagerWithJPG(const std::string& name)
{
    return made(&TextureManager::initWithJPG, name);
}

TextureManager* TextureManager::textureManagerWithFilename(const std::string& image)
{
    return made(&TextureManager::initWithFilename, image);
}

TextureManager* TextureManager::textureManagerWithImage(const std::string& image,
                                                        const std::string& propertyList)
{
    auto* const manager = stage::create<TextureManager>();
    return manager && manager->initWithImage(image, propertyList) ? manager : nullptr;
}

// Picture and list get the same suffix: on a dense phone "a" gives "a-hd.png" and "a-hd.plist".
bool TextureManager::initWithPNG(const std::string& name)
{
    return initWithImage(Hdname(name + ".png"), Hdname(name + ".plist"));
}

bool TextureManager::initWithJPG(const std::string& name)
{
    return initWithImage(Hdname(name + ".jpg"), Hdname(name + ".plist"));
}

// Takes the name as it stands, without a suffix for the device: "b.png" goes with "b.plist".
bool TextureManager::initWithFilename(const std::string& image)
{
    return initWithImage(
        image, stringByAppendingPathExtension(stringByDeletingPathExtension(image), "plist"));
}

// Succeeds even when the list isn't there yet; the reader is then empty.
bool TextureManager::initWithImage(const std::string& image, const std::string& propertyList)
{
    batchNode = createSpriteBatchNode(image);
    reader = AtlasTextureReader::readerFor(propertyList);
    return true;
}

// One sheet holds all the frames here, so the name doesn't matter. A manager of several sheets
// overrides this and chooses by it.
AtlasTextureReader* TextureManager::getReaderFor(const std::string&) { return reader.get(); }

// The same node with each call, so what is added to it is drawn together.
stage::SpriteBatch* TextureManager::getManagerFor(const std::string&) { return batchNode.get(); }

stage::SpriteBatch* createSpriteBatchNode(const std::string& file)
{
    return stage::create<stage::SpriteBatch>(file);
}
