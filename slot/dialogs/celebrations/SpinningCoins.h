#pragma once

#include "stage/Node.h"
#include "stage/actions/Animation.h"
#include "ui/sheets/TextureManager.h"

namespace stage {
class Sprite;
}

// The coins of a celebration: a layer that covers the layout and draws all of them in one batch.
// Whoever has it calls for coins at his own pace; each leaves by itself when its flight is over.
class SpinningCoins: public stage::Node {
public:
    bool init() override;

    // Two coins fall straight through the screen.
    void dropTwo();
    // One leaps up from below the middle and falls to the bottom edge.
    void tossOne();
    // One is thrown high and wide from there, and falls out of the screen.
    void spoutOne(stage::Vec2 origin);
    // A small one hops out of there and drops to the bottom edge.
    void spillOne(stage::Vec2 origin);
    int coinsInFlight() const;

private:
    stage::Sprite* addCoin(const stage::Animation* turn, stage::Vec2 place);

    stage::Ref<TextureManager> sheet;
    stage::Ref<stage::Animation> wholeTurn;
};
