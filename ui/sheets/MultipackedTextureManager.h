#pragma once

#include "ui/sheets/TextureManager.h"

#include <string>

// A sheet too large for one picture: its frames lie in several numbered ones, counted from 0
// ("zd_t_moregames%d"). A gap in the numbers ends them.
class MultipackedTextureManager: public TextureManager {
public:
    // The name holds one "%d" where the number goes.
    static MultipackedTextureManager* textureManagerWithAsset(const std::string& name);
    bool initPaths(const std::string& name);

    AtlasTextureReader* getReaderFor(const std::string& frameName) override;
    // A new batch node with each call, to be added where the frame is to be drawn.
    stage::SpriteBatch* getManagerFor(const std::string& frameName) override;

private:
    std::string texturePattern;
    std::string propertyListPattern;
};

// The name of the picture or property list, whichever the pattern is for, that holds the frame. A
// frame that several hold is taken from the last; one that none holds, from number 0.
std::string multipackedName(const std::string& pattern, const std::string& frameName);
// The list of such a sheet has been replaced: where the frames lie is looked for again.
void forgetNumbersOf(const std::string& propertyList);
// For tests: as if no such name had been asked for yet.
void forgetMultipackedSheets();
