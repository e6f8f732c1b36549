#pragma once

#include "stage/Node.h"

namespace stage {
class FiniteTimeAction;
class RectClip;
class Sprite;
}

class ZDReelsNode;

// The meter beside the reels with the jack-o'-lantern at its foot, and all that flies there. Its
// points are those of the reels.
class LanternBar: public stage::Node {
public:
    static constexpr float flightTime = 0.8f;

    using Node::init;
    bool init(ZDReelsNode* title);

    stage::Node* lantern() const;
    void showProgress(float share, float seconds = 0);
    // Fills up and falls back, to show a player what there is to win.
    void preview(float share);

    // The first two only while the lantern rests.
    void idle();
    void cheer();
    void bounce();
    void flash();
    void resetPotAnim();

    // So many coins leave the symbol, a tenth of a second apart, each with a swarm of bats.
    void showCoinsAnimationOfReel(int reel, int row, int count);

private:
    void buildProgressBar();
    void buildBats();
    void flyCoin(int reel, int row, int coinsAfter);
    void releaseBats(int reel, stage::Vec2 start, float delay);
    stage::FiniteTimeAction* winFrames(float perSecond) const;

    ZDReelsNode* title = nullptr; // the parent
    float emptyHeight = 0;
    float span = 0;
    // Below this node.
    stage::RectClip* clip = nullptr;
    stage::Sprite* jack = nullptr;
    std::vector<std::vector<stage::Sprite*>> bats; // by reel
};
