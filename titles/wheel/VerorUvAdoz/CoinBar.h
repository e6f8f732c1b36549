#pragma once

#include "stage/Node.h"

namespace stage {
class RectClip;
}

class ZDReelsNode;

// The bar beside the reels that coins fill up to the wheel, and their flight into it. Its points
// are those of the reels.
class CoinBar: public stage::Node {
public:
    static constexpr float flightSeconds = 0.66f;

    using Node::init;
    bool init(ZDReelsNode& reels);
    // What is grey below the minimum bet.
    const std::vector<stage::Node*>& greyable() const { return greyParts; }

    // A share from 0 to 1: at once, or when a coin that leaves now is about to arrive.
    void showProgress(float share, float seconds = 0);
    // Fills up and falls back, to show a player what there is to win.
    void tease(float share);
    // A trail of confetti; it is thinner from the reels further right.
    void showCoinFrom(int reel, int row);

private:
    void setLevel(float share, float seconds);
    void showArrival();

    ZDReelsNode* title = nullptr;
    float fullHeight = 0;
    std::vector<stage::Node*> greyParts;
    stage::RectClip* clip = nullptr;
    stage::Node* emitters = nullptr;
    stage::Node* glow = nullptr;
};
