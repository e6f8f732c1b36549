#pragma once

#include "ui/buttons/ButtonSprite.h"

class FBProfilePictureSprite;

// A button that shows a player's picture in a frame, with a shine over it.
class FBThumbButtonSprite: public ButtonSprite {
public:
    bool init(AtlasTextureReader* reader, stage::SpriteBatch* batchNode,
              const std::string& frameName, const std::string& shineName);

    void setUserId(const std::string& id);

private:
    std::array<FBProfilePictureSprite*, 3> pictures{}; // for each state, children
};
