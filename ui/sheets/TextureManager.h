#pragma once

#include "stage/nodes/SpriteBatch.h"
#include "ui/sheets/AtlasTextureReader.h"

#include <string>

// A sheet ready for drawing: its frames, and a batch node over its picture that the owner adds
// where the sheet's sprites are to be drawn. Dialogs, scenes and titles make one for each sheet.
class TextureManager: public stage::Counted {
public:
    bool init() { return true; }
    // Name and extension of the files are chosen for the device: "zd_t_general".
    static TextureManager* textureManagerWithAsset(const std::string& name);
    static TextureManager* textureManagerWithPNG(const std::string& name);
    static TextureManager* textureManagerWithJPG(const std::string& name);
    // The very picture, and the property list beside it.
    static TextureManager* textureManagerWithFilename(const std::string& image);
    static TextureManager* textureManagerWithImage(const std::string& image,
                                                   const std::string& propertyList);

    bool initWithAsset(const std::string& name) { return initWithPNG(name); }
    bool initWithPNG(const std::string& name);
    bool initWithJPG(const std::string& name);
    bool initWithFilename(const std::string& image);
    bool initWithImage(const std::string& image, const std::string& propertyList);

    // Those of a single sheet; the batch node is null when the picture can't be loaded.
    AtlasTextureReader* getReader() const { return reader.get(); }
    stage::SpriteBatch* getBatchNode() const { return batchNode.get(); }

    // Those for a frame: where a sheet comes in several pictures, the one that holds it.
    virtual AtlasTextureReader* getReaderFor(const std::string& frameName);
    virtual stage::SpriteBatch* getManagerFor(const std::string& frameName);

private:
    stage::Ref<AtlasTextureReader> reader;
    stage::Ref<stage::SpriteBatch> batchNode;
};

// Null when the picture can't be loaded.
stage::SpriteBatch* createSpriteBatchNode(const std::string& file);
