#pragma once

#include "slot/engine/Cells.h"
#include "stage/Node.h"

class NumericLabelSprite;
class ZDReelsNode;

// The cat that takes the place of a winning scatter: it waves, and counts its coins meanwhile.
class CatSymbol: public stage::Node {
public:
    // Hidden, over the symbols of that reel.
    bool init(int reel, ZDReelsNode* owner);

    // The cell's symbol stays hidden until the reels spin.
    // Answers for how many seconds.
    float animateAt(Cell cell, std::int64_t share);
    void hide();

private:
    int getHandSwingTimes() const;

    ZDReelsNode* reels = nullptr;
    std::int64_t credits = 0;
    // Children.
    stage::Node* hand = nullptr;
    NumericLabelSprite* label = nullptr; // null without its font
};
